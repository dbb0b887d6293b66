#include "scenes/old_face/nose_offer.h"

#include "engine/base/log.h"
#include "engine/world/world.h"
#include "scenes/old_face/dress_up.h"
#include "shell/global_script.h"
#include "shell/reward_panel_controller.h"
#include "shell/vibration_manager.h"

namespace {
constexpr float kArrival = 0.5f, kEmpties = 1;
constexpr float kBlack = 0.5f, kBlackAtLast = 0.2f;  // each way; the last one leads to the finish
}  // namespace

void NoseOffer::OnStart() { RewardPanelController::OnNoseChange().Add(this, &NoseOffer::Rewarded); }

// It waits until it is answered; an answer leads on.
Routine NoseOffer::Script() {
  const Visit visit(crown, "Crown");
  glow->SetActive(true);
  co_await Seconds(kArrival);
  Play("Any Object Comes in Screen");
  Owner().GetAbove<ActivityLevel>()->ReportStart();
  Log("Reward Eye Activity is Started");
  OfferSkip([this] { return Answer(false); });
  const Until answered{[] { return false; }};
  co_await answered;
}

void NoseOffer::ComeForward() {
  Begin();  // unless it still waits
  PlayTweens(*crown, "Crown Come Forward");
}

void NoseOffer::OpenOffer() {
  VibrationManager::instance->VibrateLight();
  glow->SetActive(false);
  RewardPanelController* panel = RewardPanelController::InScene();
  panel->noseChangeReward = true;
  VideoOffer::Show(panel->Owner(), gift);
}

void NoseOffer::Rewarded() {
  RewardPanelController* panel = RewardPanelController::InScene();
  panel->noseChangeReward = false;
  panel->Owner().SetActive(false);
  SkipTo([this] { return Answer(true); });
}

Routine NoseOffer::Answer(bool isRewarded) {
  GlobalScript::Live().isNoseChangeSkipped = true;
  Owner().GetAbove<ActivityLevel>()->ReportEnd();
  Log("Reward Eye Activity is Completed");
  const DressUp::Aside aside(dressUp);
  if (nose->ActiveSelf()) co_await ChangeNose();
  if (!isRewarded) co_return;
  Log("Hair Activity is Started");
  co_await BehindBlack([this] { dressUp->WearPrize(); }, dressUp->HasRow() ? kBlack : kBlackAtLast);
  Cheer(dressUp->person);
}

Routine NoseOffer::ChangeNose() {
  const CloseUp close(near);
  {
    const Visit filling(bottle, "Bottle");
    co_await Seconds(kArrival);
    co_await BringIn(syringe);
    co_await Reach(syringe, mouth);
    co_await PlayClip(syringe->Get<Animator>(), "Fill_Injection_Animation");
  }
  co_await BringIn(syringe, prick);
  co_await Touch(syringe, prick);
  co_await Reach(syringe, prick);
  Play("Injection");
  Fade(*nose, 0, kEmpties);
  co_await PlayClip(syringe->Get<Animator>(), "Empty_Injection_Animation");
  nose->SetActive(false);
  Log("Nose Change Activity is Completed");
  Cheer(prick);
  SendOut(syringe);
  co_await Seconds(kArrival);
}
