#pragma once
// The popup with the switches for sounds, music and vibration, and three links. A scene's settings
// button opens it:
//
//   SettingPanel::instance->OpenSettingPanel();
//
// Nothing is stored: a switch lasts as long as the program.
#include <vector>

#include "engine/control/controls.h"
#include "engine/motion/tween.h"
#include "engine/world/component.h"
#include "shell/input_gates.h"

class SettingPanel : public Component {
 public:
  static inline Ref<SettingPanel> instance;
  static bool settingPanelOpen() { return InputGates::Closed(kSettingPanel); }

  Ref<Object> soundButton, musicButton, vibrationButton;  // each with an image and a button
  std::vector<const Picture*> buttonSprites;              // a switch that is on, one that is off
  Ref<Object> settingPanel;                               // the popup
  Ref<TweenAnimation> settingPanelFrame;                  // plays whenever it opens
  Ref<Button> privacyButton, moreGameButton;
  static void Describe(auto& d) {
    d.Field("soundButton", &SettingPanel::soundButton);
    d.Field("musicButton", &SettingPanel::musicButton);
    d.Field("vibrationButton", &SettingPanel::vibrationButton);
    d.Field("buttonSprites", &SettingPanel::buttonSprites);
    d.Field("settingPanel", &SettingPanel::settingPanel);
    d.Field("settingPanelFrame", &SettingPanel::settingPanelFrame);
    d.Field("privacyButton", &SettingPanel::privacyButton);
    d.Field("moreGameButton", &SettingPanel::moreGameButton);
    d.Operation("OpenSettingPanel", &SettingPanel::OpenSettingPanel);
    d.Operation("CloseSettingPanel", &SettingPanel::CloseSettingPanel);
    d.Operation("RateUsButton", &SettingPanel::RateUsButton);
    d.Operation("OffSoundMusic", &SettingPanel::OffSoundMusic);
    d.Operation("OnSoundMusic", &SettingPanel::OnSoundMusic);
  }

  void OpenSettingPanel();
  void CloseSettingPanel();
  void OffSoundMusic();
  void OnSoundMusic();

  // ---- its buttons
  void SoundButton();
  void MusicButton();
  void VibrationButton();
  void RateUsButton();
  void MoreGameButton();
  void PrivacyButton();

  void OnCreate() override;
  void OnStart() override;
  void OnDisable() override;

 private:
  void ShowWhatIsOn();
  enum class Flip { None, On, Off };
  Flip FlipSwitch(const Ref<Object>& button);  // what it was flipped to, if it is a switch
  void FlipVolume(const Ref<Object>& button, const char* group);
};
