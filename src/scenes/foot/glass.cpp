/*
 * Pulls splinters out one by one with tweezers that are turned to fit each. The script makes a
 * list of touch spots from the splinters for TreatAll, which runs PullOut for the one that was
 * reached. Tweezers and splinter then move together: by the finger while it is stuck, and as one
 * object once it hangs on the tweezers.
 */
#include "scenes/foot/glass.h"

namespace {
constexpr float kTakesPlace = 1, kTurnsBack = 0.3f, kGripSpeed = 0.5f;
}

Routine GlassPluckingController_FootASMR::Script() {
  std::vector<Ref<TouchSpot>> glass;
  // Same order as splinters, so the number given to PullOut fits both lists.
  for (const GlassInfo_GlassWoundRepairing_FootASMR& one : splinters) glass.push_back(one.glass);
  // Needs at least one splinter, as front() does.
  co_await BringIn(Tweezer, glass.front());
  co_await TreatAll(Tweezer, glass, &GlassPluckingController_FootASMR::PullOut);
  SendOut(Tweezer);
}

Routine GlassPluckingController_FootASMR::PullOut(int number) {
  // Points into splinters and is used across the waits below, so the list must not change size
  // meanwhile.
  const GlassInfo_GlassWoundRepairing_FootASMR* one = &splinters[number];
  const Ref<Object> splinter = &one->glass->Owner();
  const Ref<Animator> tweezers = Tweezer->Get<Animator>(), wobble = splinter->Get<Animator>();
  VibrateSoftly();
  Play("tweezers");
  Turn(*Tweezer, one->tweezerRot, kTakesPlace).Easing(Ease::Linear);
  co_await Reach(Tweezer, splinter, kTakesPlace).Easing(Ease::Linear);
  tweezers->speed = kGripSpeed;
  co_await PlayClip(tweezers, "Grip");
  // The grip ran at half speed; the animator is set back before the finger drives it.
  tweezers->speed = 1;
  wobble->SetEnabled(true);
  wobble->Play("Pluck");
  const Scrubbing how{.way = kSideways,
                      .sound = "pull-stuck",
                      .hint = FirstGesture("sideways", splinter),
                      .along = {wobble}};
  co_await Scrub(tweezers, "Pluck", how);
  Play("pluck");
  VibrateSoftly();
  one->wound->SetEnabled(true);
  one->wound->Play("Relax");
  // Hung on before the tweezers turn back, so that the splinter turns with them.
  Tweezer->Hang(*splinter);
  Turn(*Tweezer, 0, kTurnsBack);
  co_await PutOnDish(Tweezer, splinter);
}
