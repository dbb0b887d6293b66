/*
 * Passes three strengths of vibration on to the phone, but only while the switch is on; on
 * creation it competes to be the sole instance.
 */
#include "shell/vibration_manager.h"

#include "services/sole_instance.h"
#include "simulated/phone.h"

void VibrationManager::OnCreate() { ClaimOrRemoveSelf(instance, *this); }

void VibrationManager::VibrateLight() {
  if (_isVibrate) Phone::Live().Vibrate(Impact::Light);
}
void VibrationManager::VibrateMedium() {
  if (_isVibrate) Phone::Live().Vibrate(Impact::Medium);
}
void VibrationManager::VibrateHeavy() {
  if (_isVibrate) Phone::Live().Vibrate(Impact::Heavy);
}
