/*
 * Lets hands come in one by one and scrub the face, with the parts in `moving` going along. Rest
 * stops these before the first hand and again after each.
 */
#include "scenes/character/massage.h"

#include "engine/base/log.h"

namespace {
constexpr float kComes = 0.5f;
constexpr float kOutside = 20;  // beside the picture
}  // namespace

Routine FaceMassageController::Script() {
  Log("Face Massage Activity is Started");
  Rest();
  for (const Ref<Object>& hand : hands) co_await Massage(hand);
  co_await ShowMadeUp();
}

Routine FaceMassageController::Massage(Ref<Object> hand) {
  // The place is read before the hand is moved out, because it is also the goal: a hand at x -2
  // starts at -20 and comes back to -2.
  const vec2 place = Flat(hand->Position());
  hand->SetPosition(vec2(place.x < 0 ? -kOutside : kOutside, place.y));
  hand->SetActive(true);
  Play("Any Object Comes in Screen");
  co_await Move(*hand, place, kComes).Easing(Ease::OutBack);
  const Scrubbing how{
      .way = kHold, .sound = "handMassageSound", .hint = indication, .along = moving};
  co_await Scrub(hand->Get<Animator>(), "Massage", how);
  Rest();
}

void FaceMassageController::Rest() {
  for (const Ref<Animator>& one : moving) one->SetEnabled(false);
}
