/*
 * Shared moves for the makeover treatments: holding the eyes, sliding things in and out, dripping,
 * and serving patches one by one. Some calls are awaited and others left running beside the next
 * step, so durations have to fit together.
 */
#include "scenes/makeover/makeover_step.h"

namespace {
constexpr float kSlides = 1;
constexpr float kDrips = 0.5f;
constexpr float kServesAfter = 0.25f, kReachesPatch = 0.5f, kPatchGrows = 0.5f;
constexpr vec2 kOverPatch{0.28f, 0.32f};
}  // namespace

Looking::Looking(Eyes how) : eyes(EyesManager::Instance) {
  // Blink leaves the eyes as they are; the destructor starts blinking again whichever was asked
  // for.
  if (eyes && how != Eyes::Blink) eyes->ManageEyes(how == Eyes::Open);
}
Looking::~Looking() {
  if (eyes && eyes->Running()) eyes->StartBlinking();
}

Routine MakeoverStep::SwipeAsShown(Way way, Thing at, vec2 beside) {
  const char* name = way.left ? "left" : way.right ? "right" : way.up ? "up" : "down";
  co_await Swipe(way, Gesture(name, at, beside));
}

Routine MakeoverStep::SlideIn(Ref<Object> thing) {
  thing->SetActive(true);
  PlayTweens(*thing, "In");
  // Waits a fixed second, not for the tweens themselves, so an "In" tween that takes longer is
  // still moving when the caller goes on.
  co_await Seconds(kSlides);
}

void MakeoverStep::SlideOut(Ref<Object> thing) { PlayTweens(*thing, "Out"); }

Routine MakeoverStep::Drip(Ref<Object> drop, Thing from, Thing to) {
  drop->SetActive(true);
  drop->SetWorldPosition(Flat(from->WorldPosition()));
  co_await MoveWorld(*drop, Flat(to->WorldPosition()), kDrips).Easing(Ease::InQuad);
  drop->SetActive(false);
}

Routine MakeoverStep::Serve(Ref<HeldTool> tool, std::vector<Ref<Object>> patches, Ref<Object> drop,
                            std::string sound) {
  for (const Ref<Object>& patch : patches) {
    co_await Seconds(kServesAfter);
    co_await Reach(tool, patch, kReachesPatch, kOverPatch);
    if (Object* pump = tool->Owner().Find("pump")) PlayTweens(*pump, "Pour");
    if (!sound.empty()) Play(sound);
    VibrateSoftly();
    // Not awaited: it falls while the patch grows. One drop can serve all patches, because the
    // next fall starts about 1.25 seconds later (0.5 + 0.25 + 0.5) and a fall takes 0.5.
    Drip(drop, tool->tip, patch);
    patch->SetActive(true);
    patch->SetScale(0);
    co_await Scale(*patch, 1, kPatchGrows).Easing(Ease::OutBack);
  }
}
