/*
 * Washes through the steps in their order, after a dip in the bowl where there is one.
 * Hair_Brush_Controller runs ShowFirst() beside that, which watches the first step's count to show
 * a layer of hair early.
 */
#include "scenes/old_face/washes.h"

namespace {
constexpr float kDips = 0.4f, kCombed = 0.5f;
constexpr vec2 kAboveBowl{0.3f, 1.2f}, kInBowl{0.1f, 0.1f};
}  // namespace

Routine Washes::Treat() {
  // With a bowl there must be at least one step, whose brush dips.
  if (bowl) co_await Dip(steps.front().tool);
  // Created after the dip, so the bar and the edges don't show during it.
  const Shown shownBar(bar);
  std::vector<std::unique_ptr<Shown>> edges;
  for (const Ref<Object>& guide : guides) edges.push_back(std::make_unique<Shown>(guide));
  for (const WashStep& step : steps) co_await Wash(&step);
}

Routine Washes::Dip(Ref<HeldTool> brush) {
  {
    const Visit visit(bowl, "Bowl");
    co_await BringIn(brush);
    const LoopingSound stirring("Lips Masking");
    co_await Reach(brush, bowl, kDips, kAboveBowl);
    co_await Reach(brush, bowl, kDips, kInBowl);
    if (load) load->SetActive(true);
    co_await Reach(brush, bowl, kDips, kAboveBowl);
  }
  co_await Move(*brush, brush->home, kDips);
}

Routine Hair_Brush_Controller::Treat() {
  ShowFirst();
  co_await Washes::Treat();
  // If the washing ends before `firstAt` places were counted, the first layer is still off and
  // comes now.
  if (!dirtyHai1->ActiveSelf()) FadeIn(dirtyHai1, kCombed);
  co_await FadeIn(dirtyHai2, kCombed);
}

Routine Hair_Brush_Controller::ShowFirst() {
  const Until mostIsDone{[this] { return steps.front().Done() >= firstAt; }};
  co_await mostIsDone;
  FadeIn(dirtyHai1, kCombed);
}
