/*
 * Lists the shell's components for the engine in a single call, so that scene files can use them
 * by name. Each type is a template argument, which is why the header of each component is included
 * above.
 */
#include "shell/register.h"

#include "shell/ad_not_avaliable.h"
#include "shell/audio_manager.h"
#include "shell/bg.h"
#include "shell/coin_break.h"
#include "shell/coin_reward.h"
#include "shell/final_screen.h"
#include "shell/input_gates.h"
#include "shell/internet_checks.h"
#include "shell/item_lock_status.h"
#include "shell/level_label.h"
#include "shell/loading_canvas.h"
#include "shell/main_menu.h"
#include "shell/nail_step_lock.h"
#include "shell/panel.h"
#include "shell/privacy.h"
#include "shell/remote_switches.h"
#include "shell/reward_coin_manager.h"
#include "shell/reward_panel_controller.h"
#include "shell/screen_shot_manager_new.h"
#include "shell/setting_panel.h"
#include "shell/testing_color.h"
#include "shell/vibration_manager.h"
#include "shell/video_offer.h"

// A new component goes into one of these lists, together with its header; how they are grouped has
// no effect on the result.
void RegisterShell() {
  Register<UiManager_MainMenu, Level_Information, LoadingCanvas, Panel>();
  Register<CoinReward, CoinRemoveReward, CoinBreak, AdCountdown>();
  Register<CheckLoadingScreen, UIScreen, ScreenShotManagerNew>();
  Register<InternetConnectivityManager, InternetConnectivityDialog>();
  Register<SettingPanel, VibrationManager, LevelLabel, FinalScreen>();
  Register<AdNotAvaliable, VideoOffer, RewardPanelController, ItemLockStatus_personal>();
  // Only the two concrete locks are listed: their base NailStepLock has a pure virtual Flag, so no
  // object of it can be made.
  Register<RewardPanelActivationFootASMR, RewardPanelActivationHandASMR>();
  // These stand in no scene yet.
  Register<AudioManager, Bg, Privacy, RewardCoinManager, TestingColor, disableNoRewardPanel>();
  Register<RemoteConfig, NewLevelsRemoteConfigCheck, InternetCheckInGame>();
}
