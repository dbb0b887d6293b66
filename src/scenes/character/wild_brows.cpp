#include "scenes/character/wild_brows.h"

namespace {
constexpr float kStroke = 0.5f;
constexpr float kLiesFlat = 2, kFades = 1;
constexpr vec2 kAway{1.5f, 3};
}  // namespace

Routine NewCharacter13EyeStraightnerController::Script() {
  co_await BringIn(tool, brows.front()->straight);
  for (const Ref<NewCharacter13EyeStraightnerData>& brow : brows) co_await Comb(brow);
  SendOut(tool);
  co_await Run(cutting);
}

Routine NewCharacter13EyeStraightnerController::Comb(Ref<NewCharacter13EyeStraightnerData> brow) {
  co_await LeadTo(brow->straight);
  Fade(*brow->straight, 1, kLiesFlat);
  co_await Reach(tool, brow->first, kStroke);
  {
    const LoopingSound heard("combSound");
    co_await Reach(tool, brow->second, kStroke);
    co_await Reach(tool, brow->first, kStroke);
    co_await Reach(tool, brow->second, kStroke);
  }
  brow->wild->SetActive(false);
  brow->layer->SetActive(true);
  Cheer(brow->straight);
  tool->GlideHome();
}

Routine NewCharacter13EyeCuttingController::Script() {
  co_await BringIn(tool, brows.front()->straight);
  for (const Ref<NewCharacter13EyeStraightnerData>& brow : brows) co_await Cut(brow);
  for (const Ref<NewCharacter13EyeStraightnerData>& brow : brows) Fade(*brow->straight, 0, kFades);
}

Routine NewCharacter13EyeCuttingController::Cut(Ref<NewCharacter13EyeStraightnerData> brow) {
  co_await Touch(tool, brow->straight);
  for (size_t i = 0; i < brow->pieces.size(); ++i) {
    const Ref<Object> piece = brow->pieces[i];
    co_await Reach(tool, brow->cuts.at(i), kStroke);
    Play("hairCutSound");
    co_await PlayClip(tool->Get<Animator>(), "Eye Brown Cutting");
    tool->Hang(*piece);
    co_await Move(*tool, kAway, kStroke).Relative();
    LetFall(piece);
    co_await Seconds(kStroke);
  }
  Cheer(brow->straight);
  tool->GlideHome();
}
