#include "scenes/makeover/pulling.h"

#include <algorithm>

namespace {
constexpr float kFalls = 0.6f, kFades = 0.5f, kHeals = 2;
}

Routine PullingStep::Script() {
  const Looking guest(eyes);
  Hint(spots.front());
  co_await PressEach(spots, [this](Object& pressed) {
    const auto spot = std::ranges::find(spots, &pressed, [](const auto& one) { return &one->Owner(); });
    Pull(spot - spots.begin());
  });
  co_await Seconds(kFalls);
}

void PullingStep::Pull(size_t number) {
  VibrateSoftly();
  Play("WormSound");
  Cheer(spots[number]);
  if (!whole.empty()) {
    items[number]->SetActive(false);
    whole[number]->SetActive(true);
  }
  LetFall(whole.empty() ? items[number] : whole[number]);
}

void PullingStep::Ended() {
  for (const Ref<Object>& item : items) {
    if (item && item->Parent()) item->SetActive(false);  // it has not fallen
  }
}

Routine TweezerMovementsForLashRemoval::Script() {
  const Looking guest(eyes);
  for (size_t i = 0; i < spots.size(); ++i) {
    const Marker next(spots[i]);
    if (i == 0) Hint(spots[i]);
    co_await Press(spots[i]);
    Pull(i);
  }
  for (const Ref<Object>& one : shortLash) Fade(*one, 0, kFades);
  co_await Seconds(kFades);
}

void TweezerMovementsForLashRemoval::Ended() {
  PullingStep::Ended();
  for (const Ref<Object>& one : shortLash) one->SetActive(false);
  for (const Ref<Object>& one : eyeClose) one->SetActive(false);
}

Routine PiercingMarksRemoving::Script() {
  for (const Ref<Object>& tube : tubes) {
    tube->SetActive(true);
    Fade(*tube, 0, kHeals).Easing(Ease::Linear);
  }
  for (const Ref<Object>& mark : marks) Fade(*mark, 0, kHeals).Easing(Ease::Linear);
  co_await Seconds(kHeals);
}

void PiercingMarksRemoving::Ended() {
  for (const Ref<Object>& tube : tubes) tube->SetActive(false);
  for (const Ref<Object>& mark : marks) mark->SetActive(false);
}
