/*
 * Cleans an eye with a bud or heals it with drops. Both scripts bring the tool, wait for it to be
 * led to its spot and send it out at the end. The bud takes one swipe for each stage of mucus,
 * while the bottle needs one press for all its drops.
 */
#include "scenes/makeover/eye_care.h"

namespace {
constexpr float kSettles = 0.5f, kStrokes = 0.35f, kWipes = 0.7f;
constexpr vec2 kAboveEye{0.1f, 1.3f}, kBelow{0, -2.6f};
constexpr float kTiltsOver = 160, kTilts = 1, kHeals = 0.5f;
constexpr int kDrops = 2;
}  // namespace

Routine MucusRemoval::Script() {
  const Looking guest(eyes);
  co_await BringIn(bud);
  co_await Touch(bud, spot);
  co_await Reach(bud, spot, kSettles);
  for (int i = 0; i < int(mucus.size()); ++i) {
    // Left is the way when neither flag is set.
    const Way way{.left = !swipesRight && !swipesDown, .right = swipesRight, .down = swipesDown};
    co_await SwipeAsShown(way, spot, kBelow);
    co_await Stroke(i);
  }
  if (dirt) dirt->SetActive(true);
  Cheer(spot);
  SendOut(bud);
}

Routine MucusRemoval::Stroke(int number) {
  VibrateSoftly();
  const LoopingSound wiping(sound);
  const Ref<Object> gone = mucus[number];
  // The next stage appears before this one fades, so the eye never looks clean too early. With
  // three stages the last stroke finds none to show.
  if (number + 1 < int(mucus.size())) mucus[number + 1]->SetActive(true);
  Fade(*gone, 0, kWipes);
  co_await Move(*bud, stroke, kStrokes).Relative();
  // Out and back cancel out, so each stroke starts from the same place.
  co_await Move(*bud, -stroke, kStrokes).Relative();
  gone->SetActive(false);
}

void MucusRemoval::Ended() {
  for (const Ref<Object>& one : mucus) one->SetActive(false);
}

Routine EyedropsControllerGirlAsmr::Script() {
  const Looking guest(Eyes::Open);
  co_await BringIn(bottle);
  co_await Touch(bottle, rightEye);
  // Tilting and reaching take the same second, so the bottle arrives already tipped.
  Turn(*bottle, kTiltsOver, kTilts);
  co_await Reach(bottle, rightEye, kTilts, kAboveEye);
  co_await Press(tap);
  for (int i = 0; i < kDrops; ++i) {
    Play("EyeDropSound");
    VibrateSoftly();
    co_await Drip(drop, bottle->tip, rightEye);
    co_await Seconds(kHeals);
  }
  // Called here so that the eye is healed before the cheer; running it again only sets the same
  // states.
  Ended();
  Cheer(rightEye);
  SendOut(bottle);
  co_await Seconds(kHeals);
}

void EyedropsControllerGirlAsmr::Ended() {
  sickEye->SetActive(false);
  if (correctRightEye) correctRightEye->SetActive(true);
}
