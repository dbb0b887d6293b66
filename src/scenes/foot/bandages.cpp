/*
 * Four steps that take bandages off or put them on, by a tap, a roll or a scrubbing finger. In
 * each, Script plays what the player sees, and Ended sets the objects to their final state
 * directly, without relying on how far the animation came. Trails and masks make the rolled
 * bandage appear bit by bit.
 */
#include "scenes/foot/bandages.h"

#include "engine/sprite/sprite.h"
#include "treatment/trail.h"

namespace {
constexpr float kSlides = 1, kRolls = 1, kOutOfSight = 10;
constexpr float kWraps = 2;  // as fast as the clip
constexpr vec2 kBelowWound{1.6f, -1.9f};
}  // namespace

Routine PressedOff::Script() {
  if (waits > 0) co_await WaitOnClock(waits);
  // The move is started but not awaited, so another piece can be pressed while this one still
  // slides. With the default way a piece at x 2 ends at x 17.
  const auto slide = [this](Object& piece) {
    Play("patch-off");
    VibrateSoftly();
    Move(piece, Flat(piece.Position()) + way, kSlides);
  };
  co_await PressEach(pieces, slide);
  // Gives the piece pressed last its full slide before the step goes on to coins or its end.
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

// The swap of pictures happens here alone; Script only waits for the pick and plays the effects.
void BandageMovement_FootASMR::Ended() {
  for (const Ref<Object>& covered : covers) covered->SetActive(false);
  bandage->SetActive(true);
}

Routine BandageRollMovement_FootASMR::Script() {
  const Ref<Object> roll = &BandageRoll->Owner();
  roll->SetActive(true);
  co_await Move(*roll, rest, kRolls);
  co_await Press(BandageRoll);
  VibrateSoftly();
  co_await Move(*roll, begins, kRolls);
  co_await Press(BandageRoll);
  {
    const LoopingSound unrolling("bandage");
    Bandage->SetActive(true);
    // From here the bandage shows only where the roll's trail has passed, so the line must be
    // begun before the roll moves.
    Bandage->Get<Sprite>()->mask = MaskUse::Inside;
    BandageRoll->Get<Trail>()->InitLine();
    co_await Move(*roll, ends, kRolls).Easing(Ease::Linear);
    BandageRoll->Get<Trail>()->ResetLine();
  }
  // The line has just been reset, and a bandage still masked by it would have nothing left to show
  // it.
  Bandage->Get<Sprite>()->mask = MaskUse::None;
  Cheer(Bandage);
  co_await MoveX(*roll, kOutOfSight, kRolls);
}

void BandageRollMovement_FootASMR::Ended() {
  BandageRoll->Owner().SetActive(false);
  Wound->SetActive(false);
  Bandage->SetActive(true);
  // Set again so that the whole bandage shows even if Script stopped halfway through the rolling.
  Bandage->Get<Sprite>()->mask = MaskUse::None;
}

Routine BandageControllerForWound2::Script() {
  BandageRoll->SetActive(true);
  co_await Move(*BandageRoll, begins, kRolls);
  const Scrubbing how{.way = kRight,
                      .speed = kWraps,
                      .sound = "bandage",
                      .hint = Gesture("right", BandageRoll, kBelowWound)};
  co_await Scrub(Get<Animator>(), "Wrap", how);
  // The wound is exchanged for its healed picture after the wrapping and before the roll leaves.
  for (const Ref<Object>& wound : hides) wound->SetActive(false);
  for (const Ref<Object>& healed : shows) healed->SetActive(true);
  Cheer(BandageRoll);
  co_await MoveX(*BandageRoll, kOutOfSight, kRolls);
}

void BandageControllerForWound2::Ended() { BandageRoll->SetActive(false); }
