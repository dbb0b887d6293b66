#include "scenes/character/rub_run.h"

#include "engine/sprite/sprite.h"

namespace {
constexpr float kAppears = 0.4f;
constexpr float kNever = 2;  // a share that is never reached
constexpr float kToolLeaves = 0.5f;

void SwitchOff(const std::vector<Ref<Object>>& things) {
  for (const Ref<Object>& thing : things) thing->SetActive(false);
}
}  // namespace

Routine RubRun::Script() {
  for (const Ref<Object>& picture : appearing) {
    picture->SetActive(true);
    picture->Get<Sprite>()->colour.a = 0;
    Fade(*picture, 1, kAppears);
  }
  co_await BringIn(tool, surfaces.front());
  SwitchOff(covered);
  Routine beside;
  if (!along.empty()) beside = Rub(tool, along, mode, kNever);
  co_await Rub(tool, surfaces, mode, share, untilLifted);
  beside.Stop();
  Cheer(tool);
  SwitchOff(offAtEnd);
  for (const Ref<Object>& picture : fading) Fade(*picture, 0, fadeSeconds);
  for (const Ref<Animator>& animator : then) animator->SetEnabled(true);
  if (!isLastTreatment) co_return;
  SendOut(tool);
  co_await Seconds(kToolLeaves);
  co_await ShowMadeUp();
}
