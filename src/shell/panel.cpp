/*
 * Replays a panel's entrance on each enabling: closing timer, sound, then the growth of the frame.
 */
#include "shell/panel.h"

#include "engine/motion/tween.h"
#include "engine/sound/sound.h"
#include "engine/world/world.h"

namespace {
constexpr float kSmall = 0.7f, kGrowing = 0.35f;
}

void Panel::OnEnable() {
  World& world = World::Live();
  // Otherwise, with seconds at 1, a panel reopened after 0.8 would be closed 0.2 seconds later.
  CancelCalls("Close");  // of an earlier showing
  if (seconds > 0) CallLater("Close", seconds);
  if (!sound.empty()) world.sounds->PlayOnce(sound);
  if (!frame) return;
  // An unfinished growth would go on changing the scale set below.
  world.tweens->StopPlace(*frame);
  frame->SetScale(kSmall);
  Scale(*frame, 1, kGrowing).Easing(Ease::OutBack);
}
