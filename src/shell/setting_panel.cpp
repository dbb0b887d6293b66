/*
 * Runs the settings popup: switches for sound, music and vibration, and buttons that open web
 * pages. The picture on a switch doubles as its state, so ShowWhatIsOn first sets the pictures
 * from the real volumes and vibration setting, and FlipSwitch later reads them to decide which way
 * to turn. While the popup is open the kSettingPanel gate is set, and closing or disabling clears
 * it.
 */
#include "shell/setting_panel.h"

#include "engine/sound/sound.h"
#include "engine/world/world.h"
#include "services/sole_instance.h"
#include "shell/links.h"
#include "shell/vibration_manager.h"
#include "simulated/phone.h"

namespace {
// Silence is a very low volume rather than a separate mute, and ShowWhatIsOn compares against the
// same value.
constexpr float kFull = 0, kSilent = -80;  // decibels

void SetVolumeOfAll(float decibels) {
  for (const char* group : {"GameSound", "GameMusic"})
    World::Live().sounds->SetGroupVolume(group, decibels);
}
}  // namespace

void SettingPanel::OnCreate() { ClaimOrRemoveObject(instance, *this); }

void SettingPanel::OnStart() {
  // A control that is not given, or has no Button, is passed over, so a scene may leave some out.
  const auto listen = [this](const Ref<Object>& control, void (SettingPanel::*pressed)()) {
    if (Button* button = control ? control->Get<Button>() : nullptr)
      button->onClick.Add(this, pressed);
  };
  listen(soundButton, &SettingPanel::SoundButton);
  listen(musicButton, &SettingPanel::MusicButton);
  listen(vibrationButton, &SettingPanel::VibrationButton);
  if (privacyButton) privacyButton->onClick.Add(this, &SettingPanel::PrivacyButton);
  if (moreGameButton) moreGameButton->onClick.Add(this, &SettingPanel::MoreGameButton);
  ShowWhatIsOn();
}

// The last scene's switches may have changed it.
void SettingPanel::ShowWhatIsOn() {
  if (buttonSprites.size() < 2) return;
  const auto show = [this](const Ref<Object>& button, bool on) {
    if (Image* image = button ? button->Get<Image>() : nullptr)
      image->picture = buttonSprites[on ? 0 : 1];
  };
  const Sounds& sounds = *World::Live().sounds;
  // Anything above -80 counts as on: a group at 0 gets the first picture, one at -80 the second.
  show(soundButton, sounds.GroupVolume("GameSound") > kSilent);
  show(musicButton, sounds.GroupVolume("GameMusic") > kSilent);
  show(vibrationButton, VibrationManager::instance && VibrationManager::instance->IsOn());
}

// A scene that is left with the popup open must not keep the next one's tools from being touched.
void SettingPanel::OnDisable() {
  // A panel that is not the current instance leaves the gate alone, as the real one may have its
  // popup open.
  if (!instance || instance == this) InputGates::Set(kSettingPanel, false);
}

void SettingPanel::OpenSettingPanel() {
  InputGates::Set(kSettingPanel, true);
  settingPanel->SetActive(true);
  if (settingPanelFrame) settingPanelFrame->Play();
}

void SettingPanel::CloseSettingPanel() {
  InputGates::Set(kSettingPanel, false);
  settingPanel->SetActive(false);
}

// The first of buttonSprites means on and the second off. Any other picture gives None, and the
// callers then change nothing, so picture and setting do not drift apart.
SettingPanel::Flip SettingPanel::FlipSwitch(const Ref<Object>& button) {
  Image* image = button->Get<Image>();
  if (!image || buttonSprites.size() < 2) return Flip::None;
  if (image->picture == buttonSprites[0]) {
    image->picture = buttonSprites[1];
    return Flip::Off;
  }
  if (image->picture == buttonSprites[1]) {
    image->picture = buttonSprites[0];
    return Flip::On;
  }
  return Flip::None;
}

void SettingPanel::FlipVolume(const Ref<Object>& button, const char* group) {
  const Flip flipped = FlipSwitch(button);
  if (flipped == Flip::None) return;
  // The result is the new state, not the old one: a switch that showed on returns Off and its
  // group goes to -80.
  World::Live().sounds->SetGroupVolume(group, flipped == Flip::On ? kFull : kSilent);
}

void SettingPanel::SoundButton() { FlipVolume(soundButton, "GameSound"); }
void SettingPanel::MusicButton() { FlipVolume(musicButton, "GameMusic"); }

void SettingPanel::VibrationButton() {
  const Flip flipped = FlipSwitch(vibrationButton);
  if (flipped == Flip::None || !VibrationManager::instance) return;
  // The new state has to be set before the pulse below, which would otherwise follow the old one.
  VibrationManager::instance->SetVibrationState(flipped == Flip::On);
  VibrationManager::instance->VibrateLight();  // felt only when it is on now
}

void SettingPanel::OffSoundMusic() { SetVolumeOfAll(kSilent); }
void SettingPanel::OnSoundMusic() { SetVolumeOfAll(kFull); }

void SettingPanel::RateUsButton() {
  Phone& phone = Phone::Live();
  // The store page is the fixed address followed by the package name that the phone reports for
  // this app.
  phone.OpenUrl(links::kStorePage + phone.ownPackage);
}
void SettingPanel::MoreGameButton() { Phone::Live().OpenUrl(links::kMoreGames); }
void SettingPanel::PrivacyButton() { Phone::Live().OpenUrl(links::kPrivacy); }
