/*
 * Straightens the lashes one after another with a single tool, which at one level asks for a video
 * at its first press. Straighten swaps a lash's tangled picture for the straight one; Ended hides
 * both for all lashes, whether or not they were reached.
 */
#include "scenes/face/eyelashes.h"

#include <algorithm>

#include "engine/motion/tween.h"
#include "shell/global_script.h"
#include "shell/level_progress.h"
#include "shell/watch_ad.h"

namespace {
constexpr float kTakesHold = 1, kToolReturns = 0.5f;
}

Routine EyeLashesManager::Script() {
  OfferSkip();
  if (LevelProgress::LevelIndex() == rewardedAtLevel && !GlobalScript::Live().isRewardSeen) {
    eyelashTool->locked = {this, &EyeLashesManager::AskForVideo};
  } else {
    toolLock->SetActive(false);
  }
  co_await BringIn(eyelashTool);
  for (size_t i = 0; i < lashes.size(); ++i) {
    // The clips count from 1, so lash 0 plays those ending in "1".
    co_await Straighten(&lashes[i], std::to_string(i + 1));
    if (i + 1 == lashes.size()) break;
    eyelashTool->ComeIn();
    co_await Seconds(kToolReturns);
  }
  SendOut(eyelashTool);
  AllIsTreated();
  const bool paysCoins = std::ranges::count(coinsAtLevels, LevelProgress::LevelIndex()) > 0;
  if (paysCoins) co_await PayCoins();
}

Routine EyeLashesManager::Straighten(const EyeLash* lash, std::string number) {
  {
    Object& bundle = lash->tangled->Owner();
    const Pulse pulse(bundle);
    co_await Touch(eyelashTool, lash->tangled);
  }
  // Compares addresses, so lash must point into lashes itself, not to a copy. From the touch of
  // the last lash on, skipping is no longer offered.
  if (lash == &lashes.back()) WithdrawOffers();  // the end pays
  // Not awaited: it runs beside the move below, which takes the same 1 s, so the tool is turned
  // and in place when the clips start.
  Turn(*eyelashTool, lash->toolTurn, kTakesHold);
  co_await Move(*eyelashTool, lash->tool, kTakesHold);
  const LoopingSound pulling("Remove Dirt Single");
  lash->tangled->Get<Animator>()->Play("Eye_Lashes_Tangle_Aniamtion_" + number);
  co_await PlayClip(eyelashTool->Get<Animator>(), "Eye_Lashes_animation_" + number);
  lash->tangled->Owner().SetActive(false);
  lash->straight->SetActive(true);
  Cheer(lash->straight);
}

// The eyes open, however it ended.
void EyeLashesManager::Ended() {
  eyeClose->SetActive(false);
  for (const EyeLash& lash : lashes) {
    lash.tangled->Owner().SetActive(false);
    lash.straight->SetActive(false);
  }
  ActivityRun::Ended();
}

// Whatever the answer, the tool is the player's own after it.
void EyeLashesManager::AskForVideo() {
  eyelashTool->locked = {};
  toolLock->SetActive(false);
  // With no video to show, the press is passed on to the tool, so the player needn't press twice.
  // The lock is cleared first so that this press doesn't lead back here.
  if (!WatchAd::IsAvailable()) return eyelashTool->OnPress();
  OfferReward(gift, {this, [this] {
                       GlobalScript::Live().isRewardSeen = true;
                       WithdrawOffers();
                     }});
}
