/*
 * Wears a patch down step by step while a tool's tip touches it, and shows the value as the
 * opacity of its sprites. Contact leads to Rub, which lowers the value or, once it is below the
 * threshold, finishes the patch for good.
 */
#include "treatment/rub_fade.h"

#include <algorithm>

#include "engine/motion/tween.h"
#include "engine/touch/contacts.h"
#include "engine/view/input.h"
#include "engine/world/world.h"
#include "treatment/held_tool.h"

namespace {
constexpr int kWhileMoving = 2;  // steps at once: who rubs is done sooner than who rests
}  // namespace

void RubFade::Arm() {
  if (!done) Spot::Arm();
}

void RubFade::OnContactStay(Collider& tool) {
  if (!HeldTool::WithTip(tool)) return;  // patches that overlap don't rub each other
  const bool moves = Owner().Home().input->Moved() != vec2(0);
  if ((needsMoving && !moves) || (!toolTag.empty() && tool.Owner().tag != toolTag)) return;
  const int steps = moves && !needsMoving ? kWhileMoving : 1;
  // The first step may finish and disarm the patch, and then the second is left out.
  for (int i = 0; i < steps && armed; ++i) Rub();
}

void RubFade::Rub() {
  if (done) return;
  // The value is checked before it is lowered: from 1 with a step of 0.25 and a threshold of 0,
  // five rubs bring it to -0.25 and the sixth finishes.
  if (value >= threshold) {
    value -= step;
    Show();
    return;
  }
  done = true;
  value = std::min(value, 0.0f);  // what the threshold has left goes too
  Show();
  Disarm();
  onDone();
}

void RubFade::Show() {
  World& world = Owner().Home();
  const float seen = Clamp01(value);
  const auto fade = [&](Sprite& sprite, float alpha) {
    // A fade still under way is stopped, or two would pull at the same sprite.
    world.tweens->Stop(sprite, true);
    Fade(sprite, alpha, fadeSeconds);
  };
  if (Sprite* own = Get<Sprite>()) fade(*own, seen);
  for (const Ref<Sprite>& sprite : linked) {
    if (sprite) fade(*sprite, seen);
  }
  for (const Ref<Sprite>& sprite : appearing) {
    if (sprite) fade(*sprite, 1 - seen);
  }
}
