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

void RegisterShell() {
  Register<UiManager_MainMenu, Level_Information, LoadingCanvas, Panel>();
  Register<CoinReward, CoinRemoveReward, RewardCoinManager, CoinBreak, AdCountdown>();
  Register<CheckLoadingScreen, UIScreen, Bg, AudioManager, ScreenShotManagerNew, TestingColor>();
  Register<InternetConnectivityManager, InternetConnectivityDialog, InternetCheckInGame>();
  Register<RemoteConfig, NewLevelsRemoteConfigCheck>();
  Register<SettingPanel, VibrationManager, Privacy, LevelLabel, FinalScreen>();
  Register<AdNotAvaliable, disableNoRewardPanel, RewardPanelController, ItemLockStatus_personal>();
  Register<VideoOffer>();
  Register<RewardPanelActivationFootASMR, RewardPanelActivationHandASMR>();
}
