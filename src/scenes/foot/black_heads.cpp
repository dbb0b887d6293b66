/*
 * Treats black heads one by one with two tools that take turns: the presser brings the core out,
 * the plucker carries it to the dish. TreatAll calls Remove with the number of a head, and that
 * number indexes BlackHeads because Script fills its list in the same order. A counter of finished
 * heads decides when skipping is offered and when the presser need not return.
 */
#include "scenes/foot/black_heads.h"

namespace {
constexpr float kReaches = 0.5f, kPressSpeed = 0.5f, kComesLoose = 1, kPlucks = 1, kCloses = 0.5f;
}

Routine BlackHeadRemoval_FootASMR::Script() {
  std::vector<Ref<TouchSpot>> heads;
  for (const BlackHead& one : BlackHeads) heads.push_back(one.head);
  // front() needs at least one black head in the data.
  co_await BringIn(removalTool, heads.front());
  co_await TreatAll(removalTool, heads, &BlackHeadRemoval_FootASMR::Remove);
}

Routine BlackHeadRemoval_FootASMR::Remove(int number) {
  // A pointer into the vector is kept across waits, so BlackHeads must not grow or shrink while
  // the step runs.
  const BlackHead* one = &BlackHeads[number];
  co_await PressOut(one);
  co_await Pluck(one);
  // After the last head the presser stays away. This also comes before the offer: with three heads
  // and skipAfter 3 none is made, with five it comes after the third.
  if (++blackHeadCounter == int(BlackHeads.size())) co_return;
  if (blackHeadCounter == skipAfter) OfferSkip({}, SkipFor::Ad);
  co_await BringIn(removalTool);
}

Routine BlackHeadRemoval_FootASMR::PressOut(const BlackHead* one) {
  VibrateSoftly();
  co_await Reach(removalTool, one->head, kReaches);
  const Scrubbing how{.way = kHold,
                      .speed = kPressSpeed,
                      .hint = FirstGesture("hold", one->head),
                      .newPress = true};
  co_await Scrub(removalTool->Get<Animator>(), "Blackheadremoval-Press", how);
  Play("squeeze");
  VibrateSoftly();
  // The core starts switched off at size 0, so it has to be on before its growth can be seen. Both
  // scalings run on while the presser leaves.
  one->loose->SetActive(true);
  Scale(*one->plug, 0, kComesLoose);
  Scale(*one->loose, 1, kComesLoose);
  SendOut(removalTool);
}

Routine BlackHeadRemoval_FootASMR::Pluck(const BlackHead* one) {
  co_await BringIn(pluckerTool);
  co_await Reach(pluckerTool, one->loose, kPlucks);
  co_await PlayClip(pluckerTool->Get<Animator>(), "BlackHeadPluck");
  Play("pluck");
  VibrateSoftly();
  Fade(*one->head, 0, kCloses);
  co_await PutOnDish(pluckerTool, one->loose);
  SendOut(pluckerTool);
}

void BlackHeadRemoval_FootASMR::Ended() {
  FootStep::Ended();
  for (const BlackHead& one : BlackHeads) {
    one.head->Owner().SetActive(false);
    if (one.loose) one.loose->Destroy();
  }
}
