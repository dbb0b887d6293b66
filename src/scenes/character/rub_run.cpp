/*
 * Runs one rubbing step, in which the Rub over the surfaces decides when it is over. Beside it run
 * a second Rub for what nobody waits for and a MarkUntilDone for each surface, with its ring and
 * hint.
 */
#include "scenes/character/rub_run.h"

namespace {
constexpr float kAppears = 0.4f;
constexpr float kNever = 2;  // a share that is never reached

void SwitchOff(const std::vector<Ref<Object>>& things) {
  for (const Ref<Object>& thing : things) thing->SetActive(false);
}
}  // namespace

Routine RubRun::Script() {
  for (const Ref<Object>& picture : appearing) FadeIn(picture, kAppears);
  co_await BringIn(tool);
  SwitchOff(covered);
  Routine beside;
  if (!along.empty()) beside = Rub(tool, along, mode, kNever);
  // Kept and awaited further down, so that the markers and the face's rim can be set up first.
  const Routine rubbing = Rub(tool, surfaces, mode, share, untilLifted);
  for (int i = 0; i < int(surfaces.size()); ++i) MarkUntilDone(i);
  for (const Ref<Object>& surface : surfaces) {
    surface->Get<ScratchSurface>()->middle = faceMiddle;
    surface->Get<ScratchSurface>()->rim = faceRim;
  }
  co_await rubbing;
  // Its share is kNever, so it would not end by itself.
  beside.Stop();
  for (const Ref<Object>& picture : fading) {
    Fade(*picture, 0, fadeSeconds).Then(picture.Get(), [gone = picture.Get()] {
      gone->SetActive(false);
    });
  }
  for (const Ref<Animator>& animator : then) animator->SetEnabled(true);
  if (!isLastTreatment) co_return;
  SendOut(tool);
  co_await Seconds(kWayOut);
  co_await ShowMadeUp();
}

// Also when it was skipped.
void RubRun::Ended() {
  // Paint stays on, while a wiped surface goes even if some of it was left.
  for (const Ref<Object>& surface : surfaces)
    surface->SetActive(mode == ScratchSurface::Mode::Paint);
  SwitchOff(offAtEnd);
  ModuleStep::Ended();
}

Routine RubRun::MarkUntilDone(int number) {
  const Ref<Object> surface = surfaces[number];
  const auto ring = ringed ? std::make_unique<Marker>(surface) : nullptr;
  // Either empty or one for each surface: with two hints, at() throws for a third surface.
  const auto place =
      indications.empty() ? nullptr : std::make_unique<Shown>(indications.at(number));
  const Until isDone{[this, surface, &ring] {
    const ScratchSurface* rubbed = surface->Get<ScratchSurface>();  // as long as it is rubbed
    // A surface without its ScratchSurface counts as done, so null is tested before Touched.
    if (!rubbed || rubbed->Touched() >= share) return true;
    if (ring) ring->Follow(rubbed->Untouched());
    return false;
  }};
  co_await isDone;
}
