/*
 * Shapes the right brow and then the left, each by shaving and painting, or by painting alone when
 * the old brows stay. Both sides share one razor and one brush, whose home is mirrored before they
 * come in. The side's name also picks the view, layers and hints.
 */
#include "scenes/character/brows.h"

#include <cmath>

#include "treatment/eyes_manager.h"

namespace {
constexpr float kShaved = 0.85f, kPainted = 0.9f;
constexpr float kToolLeaves = 1;

void ComeTo(const std::string& side, HeldTool& tool) {
  // Sets the sign whatever it was before: 8 or -8 becomes -8 for the left and 8 for the right, so
  // repeated calls do no harm.
  tool.home.x = std::copysign(tool.home.x, side == "left" ? -1 : 1);
}
}  // namespace

Routine EyeBrowManager::Script() {
  const bool shaves = !eyeBrowsCuttingSkipCheckForCharacter6;
  PanTo(defaultView);
  co_await Choose();
  if (shaves) EyesManager::Instance->ManageEyes(false);
  co_await Shape("right");
  // Offered only once the right brow is done; skipping leads to the same finish as painting the
  // left.
  if (shaves) OfferSkip([this] { return FinishBothSides(); });
  co_await Shape("left");
  co_await FinishBothSides();
}

Routine EyeBrowManager::Shape(std::string side) {
  PanTo(ViewOf(side));
  if (!eyeBrowsCuttingSkipCheckForCharacter6) co_await Shave(side);
  ComeTo(side, *brush);
  Load(brush, side + "-brow-#");
  co_await BringIn(brush);
  co_await Paint(brush, side + "-brow-#", "hint-" + side + "-brow-#", kPainted);
  Layer(side + "-brow-shaved").SetActive(false);
  SendOut(brush);
  co_await Seconds(kToolLeaves);
}

Routine EyeBrowManager::Shave(std::string side) {
  ComeTo(side, *razor);
  co_await BringIn(razor);
  // The right side comes first, so the razor is opened there and not again for the left.
  if (side == "right") {
    Play("razorOpen");
    co_await PlayClip(razor->Get<Animator>(), "Open");
  }
  const Ref<Object> old = &Layer(side + "-brow-old");
  {
    const Outline place(Layer("hint-" + side + "-brow-old"));
    co_await Rub(razor, old, ScratchSurface::Mode::Wipe, kShaved);
  }
  SendOut(razor);
  co_await Seconds(kToolLeaves);
}

void EyeBrowManager::Wear() {
  MakeupStep::Wear();
  if (!eyeBrowsCuttingSkipCheckForCharacter6) return;
  for (const char* old : {"left-brow-old", "right-brow-old"}) Layer(old).SetActive(true);
}
