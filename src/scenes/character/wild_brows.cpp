/*
 * Treats the brows in two passes over one list: every brow is combed before the scissors come in,
 * and the combed pictures fade only after the last cut. Comb leaves a brow with its ends showing,
 * which Cut then removes piece by piece, so the passes can't be swapped or merged.
 */
#include "scenes/character/wild_brows.h"

namespace {
constexpr float kStroke = 0.5f;
constexpr float kLiesFlat = 2, kFades = 1;
constexpr vec2 kAway{1.5f, 3};
}  // namespace

Routine NewCharacter13EyeStraightnerController::Script() {
  co_await BringIn(tool);
  for (const Ref<NewCharacter13EyeStraightnerData>& brow : brows) co_await Comb(brow);
  SendOut(tool);
  co_await BringIn(scissors);
  LookAt(scissors);
  for (const Ref<NewCharacter13EyeStraightnerData>& brow : brows) co_await Cut(brow);
  for (const Ref<NewCharacter13EyeStraightnerData>& brow : brows) Fade(*brow->combed, 0, kFades);
}

Routine NewCharacter13EyeStraightnerController::Comb(Ref<NewCharacter13EyeStraightnerData> brow) {
  co_await LeadTo(brow->combed);
  // Not awaited: the picture takes 2 s to appear while the four strokes of 0.5 s run, so the wild
  // one is switched off just when it is covered.
  Fade(*brow->combed, 1, kLiesFlat);
  co_await Reach(tool, brow->strokeFrom, kStroke);
  {
    const LoopingSound heard("combSound");
    co_await Reach(tool, brow->strokeTo, kStroke);
    co_await Reach(tool, brow->strokeFrom, kStroke);
    co_await Reach(tool, brow->strokeTo, kStroke);
  }
  brow->wild->SetActive(false);
  brow->ends->SetActive(true);
  Cheer(brow->combed);
  tool->GlideHome();
}

// What was cut off still falls while they go on.
Routine NewCharacter13EyeStraightnerController::Cut(Ref<NewCharacter13EyeStraightnerData> brow) {
  co_await Touch(scissors, brow->combed);
  for (size_t i = 0; i < brow->pieces.size(); ++i) {
    const Ref<Object> piece = brow->pieces[i];
    // Needs a place in cuts for each of the pieces; at() throws if there are fewer.
    co_await Reach(scissors, brow->cuts.at(i), kStroke);
    Play("hairCutSound");
    co_await PlayClip(scissors->Get<Animator>(), "Eye Brown Cutting");
    scissors->Hang(*piece);
    co_await Move(*scissors, kAway, kStroke).Relative();
    LetFall(piece);
  }
  Cheer(brow->combed);
  scissors->GlideHome();
}
