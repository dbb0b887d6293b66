#pragma once
// Haptics. Silent until the player switches vibration on in the settings.
//
//   VibrationManager::instance->VibrateLight();
//
// One lives with the services across all scenes; those of play scenes, there for a scene that is
// started by itself, give way to it.
#include "engine/world/component.h"

class VibrationManager : public Component {
 public:
  static inline Ref<VibrationManager> instance;
  static void Describe(auto& d) {
    d.Operation("VibrateLight", &VibrationManager::VibrateLight);
    d.Operation("VibrateMedium", &VibrationManager::VibrateMedium);
    d.Operation("VibrateHeavy", &VibrationManager::VibrateHeavy);
    d.Operation("SetVibrationState", &VibrationManager::SetVibrationState);
  }
  void VibrateLight();
  void VibrateMedium();
  void VibrateHeavy();
  void SetVibrationState(bool state) { _isVibrate = state; }
  bool IsOn() const { return _isVibrate; }
  void OnCreate() override;

 private:
  bool _isVibrate = false;
};
