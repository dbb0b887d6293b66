/*
 * Takes the hands of the list one after the other: each slides in from its own side, is scrubbed
 * with, and leaves while the next already comes. Massage() runs MoveAlong() beside the scrubbing
 * and stops it at the end of the inner scope, which puts the rubbed pictures back before the fades
 * begin.
 */
#include "scenes/old_face/massage.h"

namespace {
constexpr float kComes = 0.5f, kFades = 0.2f;
constexpr float kOutside = 12;
constexpr float kMovesAlong = 0.25f;  // of the hand's way: skin is not loose
}  // namespace

Routine Face_Massage_Controller::Treat() {
  AtEachPress([this] { VibrateSoftly(); });  // also while a hand comes
  for (const MassageHand& next : hands) co_await Massage(&next);
}

Routine Face_Massage_Controller::Massage(const MassageHand* next) {
  const Ref<Object> hand = next->hand;
  const vec2 place = Flat(hand->Position());
  // A hand placed at x = -3 starts from x = -12, one at x = 3 from x = 12; the height stays.
  const vec2 outside{place.x < 0 ? -kOutside : kOutside, place.y};
  hand->SetPosition(outside);
  hand->SetActive(true);
  Play("Any Object Comes in Screen");
  co_await Move(*hand, place, kComes).Easing(Ease::OutBack);
  {
    Routine along = MoveAlong(next);
    // Declared after `along`, so it goes first and stops a routine that still exists.
    const AtLast rests([&along] { along.Stop(); });
    const Scrubbing how{
        .way = kHold, .sound = "Hand Massage", .hint = indication, .newPress = true};
    co_await Scrub(hand->Get<Animator>(), "Massage", how);
  }
  for (const Ref<Object>& gone : next->fades) Fade(*gone, 0, kFades);
  Cheer(hand);
  Move(*hand, outside, kComes);
}

Routine Face_Massage_Controller::MoveAlong(const MassageHand* next) {
  const vec2 begin = Flat(next->hand->Position());
  std::vector<vec2> places;
  for (const Ref<Object>& rubbed : next->rubs) places.push_back(Flat(rubbed->Position()));
  // The loop below has no end, so this runs when the routine is torn down; `places` is declared
  // earlier and still lives then.
  const AtLast back([next, &places] {
    for (size_t i = 0; i < places.size(); ++i) next->rubs[i]->SetPosition(places[i]);
  });
  for (;;) {
    co_await NextFrame();
    // Measured from the beginning, not from the last frame, so nothing adds up: a hand 2 to the
    // right puts each picture 0.5 to the right.
    const vec2 way = (Flat(next->hand->Position()) - begin) * kMovesAlong;
    for (size_t i = 0; i < places.size(); ++i) next->rubs[i]->SetPosition(places[i] + way);
  }
}
