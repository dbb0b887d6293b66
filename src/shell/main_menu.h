#pragma once
// The main menu: Play starts the next level at once, the list starts any unlocked one behind the
// loading bar.
#include <vector>

#include "engine/world/component.h"
#include "shell/level_information.h"

class UiManager_MainMenu : public Component {
 public:
  static inline Ref<UiManager_MainMenu> Instance;

  Ref<Object> selectionPanel;  // the list of levels
  Ref<Object> loadingPanel;
  Ref<Object> notice;                          // a level could not be started; it goes by itself
  std::vector<Ref<Level_Information>> levels;  // one for each level, in the order of their siblings
  static void Describe(auto& d) {
    d.Field("selectionPanel", &UiManager_MainMenu::selectionPanel);
    d.Field("loadingPanel", &UiManager_MainMenu::loadingPanel);
    d.Field("notice", &UiManager_MainMenu::notice);
    d.Field("levels", &UiManager_MainMenu::levels);
    d.Operation("PlayButton", &UiManager_MainMenu::PlayButton);
    d.Operation("OnSettingButtonClicked", &UiManager_MainMenu::OnSettingButtonClicked);
    d.Operation("OnLevelButtonPressed", &UiManager_MainMenu::OnLevelButtonPressed);
  }

  // ---- its buttons
  void PlayButton();
  void OnSettingButtonClicked();
  void OnLevelButtonPressed();

  void LevelPlay(const Level_Information& levelInformation);
  void ShowNotice();  // for a short while
  // Starts the level that "LevelIndex" says, for the loading bar after a level's Next.
  static void LoadNextLevel();

  // Interstitials shown in the current level.
  static int& InterstitialCount();

  void OnCreate() override;
  void OnEnable() override;
  void OnStart() override;
  void OnCheck(std::vector<std::string>& faults) const override;

 private:
  void PlayButtonPressed();
  void LevelUnlocking();
};
