#include "scenes/foot/bandages.h"

#include "engine/sprite/sprite.h"
#include "treatment/trail.h"

namespace {
constexpr float kSlides = 1, kRolls = 1;
}

Routine PressedOff::Script() {
  if (waits > 0) co_await WaitOnClock(waits);
  Hint(pieces.front());
  const auto slide = [this](Object& piece) {
    Play("patch-off");
    VibrateSoftly();
    Move(piece, Flat(piece.Position()) + way, kSlides);
  };
  co_await PressEach(pieces, slide);
  co_await Seconds(kSlides);
  if (paysCoins) co_await Reward();
}

void PressedOff::Ended() {
  for (const Ref<PressSpot>& piece : pieces) piece->Owner().SetActive(false);
}

Routine BandageMovement_FootASMR::Script() {
  co_await Pick(tray, "finger-bandage");
  Play("patch-on");
  Cheer(bandage);
}

void BandageMovement_FootASMR::Ended() {
  for (const Ref<Object>& covered : covers) covered->SetActive(false);
  bandage->SetActive(true);
}

Routine BandageRollMovement_FootASMR::Script() {
  const Ref<Object> roll = &BandageRoll->Owner();
  roll->SetActive(true);
  co_await Move(*roll, rest, kRolls);
  Hint(roll);
  co_await Press(BandageRoll);
  VibrateSoftly();
  co_await Move(*roll, begins, kRolls);
  Hint(roll);
  co_await Press(BandageRoll);
  {
    const LoopingSound unrolling("bandage");
    Bandage->SetActive(true);
    Bandage->Get<Sprite>()->mask = MaskUse::Inside;
    BandageRoll->Get<Trail>()->InitLine();
    co_await Move(*roll, ends, kRolls).Easing(Ease::Linear);
    BandageRoll->Get<Trail>()->ResetLine();
  }
  Bandage->Get<Sprite>()->mask = MaskUse::None;
  Cheer(Bandage);
  co_await MoveX(*roll, 10, kRolls);
}

void BandageRollMovement_FootASMR::Ended() {
  BandageRoll->Owner().SetActive(false);
  Wound->SetActive(false);
  Bandage->SetActive(true);
  Bandage->Get<Sprite>()->mask = MaskUse::None;
}
