/*
 * Fills the character scene's coin bar and panels and passes button presses on to the level, the
 * video offer or the level progress. A panel that holds up the level gets an Action to go on with.
 * The coin break is handed it at once, while the gift keeps it in afterBundle until claim or
 * refusal closes the gift.
 */
#include "scenes/character/new_ui_manager.h"

#include <algorithm>

#include "engine/base/preferences.h"
#include "engine/world/world.h"
#include "scenes/character/new_level_manager.h"
#include "shell/ad_not_avaliable.h"
#include "shell/coin_break.h"
#include "shell/coins_manager.h"
#include "shell/firebase_event_controller.h"
#include "shell/level_progress.h"
#include "treatment/choice_bar.h"

void NewUiManager::OnStart() {
  // Without icons the upper bound below would be -1, under the lower one, which std::clamp does
  // not allow. With three icons, number 5 shows the last, index 2.
  if (!characterIcons.empty()) {
    const int number = Owner().Home().preferences->Get("NewLevelNumber");
    const Picture* icon = characterIcons[std::clamp(number, 0, int(characterIcons.size()) - 1)];
    for (const Ref<Image>& image : {characterImageForWomen, characterImageForMen}) {
      if (image) image->picture = icon;
    }
  }
  UpdateCoinBar();
}

void NewUiManager::UpdateCoinBar() { coinBarText->SetNumber(CoinsManager::GetCoins()); }

void NewUiManager::OpenFinalScreen() { finalScreen->SetActive(true); }

void NewUiManager::OpenActivityProgressionPanel(const Picture* before, const Picture* after,
                                                Action next) {
  const auto show = [](const Ref<Image>& icon, const Picture* picture) {
    if (!icon) return;
    icon->picture = picture;
    // A null picture hides the whole icon instead of leaving an empty frame.
    icon->Owner().SetActive(picture);
  };
  show(startIcon, before);
  show(endIcon, after);
  CoinBreak::Live().Show(std::move(next));
}

void NewUiManager::OpenPremiumFreeBundle(bool forMen, Action next) {
  afterBundle = std::move(next);
  premiumFreeBundle->SetActive(true);
  (forMen ? premiumFreeBundleForMen : premiumFreeBundleForWomen)->SetActive(true);
}

void NewUiManager::OnClaimPressedOfPremiumFreeBundle() {
  // Which gift is open is not stored: the active panel tells, so this has to be read before
  // CloseBundle hides both.
  const bool forMen = premiumFreeBundleForMen->ActiveSelf();
  const VideoOffer& bundle =
      *(forMen ? premiumFreeBundleForMen : premiumFreeBundleForWomen)->GetBelow<VideoOffer>();
  const Action claim{this, [this] {
                       // Both flags are set before CloseBundle, which runs the kept Action at
                       // once; what that starts already finds the items free.
                       NewLevelManager::Instance->premiumFreeBundleClaimed = true;
                       ChoiceBar::Instance->videosAreFree = true;
                       CloseBundle();
                     }};
  AdNotAvaliable::instance->Offer({bundle.words->text, bundle.picture->picture}, claim);
}

void NewUiManager::OnCrossPressedOfPremiumFreeBundle() { CloseBundle(); }

void NewUiManager::CloseBundle() {
  for (const Ref<Object>& panel :
       {premiumFreeBundle, premiumFreeBundleForWomen, premiumFreeBundleForMen}) {
    panel->SetActive(false);
  }
  // The member is emptied before the call, so the Action may open another gift and store its own
  // follow-up.
  std::exchange(afterBundle, {})();
}

void NewUiManager::OnHomeButtonPressed() { LevelProgress::Home(); }

void NewUiManager::Next() {
  finalScreen->SetActive(false);
  FirebaseEventController::NextPressed(NewLevelManager::Instance->ReportedLevel());
  LevelProgress::Next(LevelProgress::PlayButton::Newest);
}

void NewUiManager::OnCheck(std::vector<std::string>& faults) const {
  if (!coinBarText) faults.push_back("there is no coinBarText");
  if (!finalScreen) faults.push_back("there is no finalScreen");
}
