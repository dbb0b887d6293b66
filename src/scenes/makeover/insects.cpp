/*
 * Spraying time is added up frame by frame, and each full second sends the next insect off in list
 * order. The tool then leaves, and a last second lets the final jump of half a second finish.
 */
#include "scenes/makeover/insects.h"

#include "engine/view/input.h"
#include "engine/world/world.h"
#include "treatment/errand.h"

namespace {
constexpr float kEach = 1, kJumps = 0.5f, kLasts = 1;
}

Routine SprayInsectRemoval::Script() {
  co_await BringIn(spray);
  co_await Spray();
  SendOut(spray);
  co_await Seconds(kLasts);
}

Routine SprayInsectRemoval::Spray() {
  const World& world = Owner().Home();
  size_t gone = 0;
  // The count is captured by reference, so the target moves on to the next insect as each one
  // leaves.
  const Errand errand(spray,
                      [this, &gone] { return std::vector{BoundsOf(*insects[gone]).Centre()}; });
  float sprayed = 0;
  while (gone < insects.size()) {
    co_await NextFrame();
    if (!spray->IsHeld() || world.input->Moved() == vec2(0)) continue;
    sprayed += world.frameSeconds;
    // With one second each, the first leaves at 1 second sprayed in total, the second at 2.
    if (sprayed >= kEach * (gone + 1)) Leave(gone++);
  }
}

void SprayInsectRemoval::Leave(size_t number) {
  const Ref<Object> insect = insects[number];
  VibrateSoftly();
  Cheer(insect);
  const vec2 to = Flat(insect->WorldPosition()) + insectsJumpPos.at(number);
  JumpWorld(*insect, vec3(to, 0), 1, 1, kJumps).Then(this, [this, insect] { LetFall(insect); });
}

void SprayInsectRemoval::Ended() {
  for (const Ref<Object>& insect : insects) {
    if (insect && insect->Parent()) insect->SetActive(false);
  }
}
