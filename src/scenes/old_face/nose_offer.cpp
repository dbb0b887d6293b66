#include "scenes/old_face/nose_offer.h"

#include "engine/base/log.h"
#include "shell/global_script.h"
#include "shell/reward_panel_controller.h"
#include "shell/vibration_manager.h"
#include "treatment/activity_level.h"

namespace {
constexpr float kArrival = 0.5f, kEmpties = 1;
}

void NoseOffer::OnStart() { RewardPanelController::OnNoseChange().Add(this, &NoseOffer::Rewarded); }

// It waits until it is answered; an answer leads on.
Routine NoseOffer::Script() {
  isAnswered = false;
  const Visit visit(crown, "Crown");
  glow->SetActive(true);
  co_await Seconds(kArrival);
  Play("Any Object Comes in Screen");
  Owner().GetAbove<ActivityLevel>()->ReportStart();
  Log("Reward Eye Activity is Started");
  const Shown cross(noseSkipButton);
  // Never true by itself: the script stays here until SkipTo() leads elsewhere.
  const Until answered{[] { return false; }};
  co_await answered;
}

void NoseOffer::ComeForward() { PlayTweens(*crown, "Crown Come Forward"); }

void NoseOffer::OpenOffer() {
  if (isAnswered) return;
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
  GoOn();
}

void NoseOffer::GoOn() {
  // From here on the crown's button does nothing, until Script() runs again and clears this.
  isAnswered = true;
  SkipTo([this] { return TreatNose(); });
}

// Only once: the offer may come again.
Routine NoseOffer::TreatNose() {
  Owner().GetAbove<ActivityLevel>()->ReportEnd();
  Log("Reward Eye Activity is Completed");
  // Reads the old flag and sets it in one step: false the first time, so the nose is changed; true
  // later, so it is passed over.
  if (!std::exchange(GlobalScript::Live().isNoseChangeSkipped, true)) co_await ChangeNose();
}

Routine NoseOffer::ChangeNose() {
  const CloseUp close(near);
  {
    // The bottle's visit ends with this block, before the syringe is brought in for the player.
    const Visit filling(bottle, "Bottle");
    co_await Seconds(kArrival);
    co_await BringIn(syringe);
    co_await Reach(syringe, mouth);
    co_await PlayClip(syringe->Get<Animator>(), "Fill_Injection_Animation");
  }
  co_await BringIn(syringe);
  co_await Touch(syringe, prick);
  co_await Reach(syringe, prick);
  Play("Injection");
  // Not awaited: the nose fades while the syringe empties, and is switched off only after the
  // clip.
  Fade(*nose, 0, kEmpties);
  co_await PlayClip(syringe->Get<Animator>(), "Empty_Injection_Animation");
  nose->SetActive(false);
  Log("Nose Change Activity is Completed");
  Cheer(prick);
  SendOut(syringe);
  co_await Seconds(kArrival);
}
