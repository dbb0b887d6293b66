/*
 * Cuts a seam open: the player brings the scissors to the stitches and holds for the first cut,
 * then a loop plays the rest and thins the stitches out.
 */
#include "scenes/foot/scissors.h"

#include "engine/sprite/effects.h"

namespace {
constexpr float kReaches = 0.5f, kFirstCut = 2, kFades = 0.2f;
}

Routine ScissorController_FootASMR::Script() {
  if (Shine* shine = Stiches->Get<Shine>()) shine->SetEnabled(true);
  co_await Pick(tray, "scissors");
  co_await BringIn(Scissor);
  co_await Touch(Scissor, Stiches);
  const Ref<Animator> blades = Scissor->Get<Animator>();
  co_await Reach(Scissor, Stiches, kReaches, begins);
  const Scrubbing how{.way = kHold,
                      .speed = kFirstCut,
                      .sound = "scissors",
                      .hint = Gesture("hold", Scissor),
                      .vibrates = true};
  co_await Scrub(blades, "Scissor_FootASMR_Animation", how);
  // Left is lowered before the body runs: with 10 cuts the stitches fade to 0.9, 0.8 and so on,
  // down to 0. With no cuts the loop is skipped, and Ended still hides them.
  for (int left = cuts; left-- > 0;) {
    co_await PlayClip(blades, "Scissor_CutLoop_FootASMR");
    Play("snip");
    VibrateSoftly();
    Fade(*Stiches, float(left) / float(cuts), kFades);
  }
  SendOut(Scissor);
}

void ScissorController_FootASMR::Ended() { Stiches->Owner().SetActive(false); }
