/*
 * Takes things off the guest in one of two ways: with a tweezer set, TreatAll runs Carry for the
 * places; without one, a pressed spot leads to Pull. Both get the object to move from Grown, so
 * the number of a spot or place is also the index into items. The lash step has a script of its
 * own that goes through places first and spots after them, and the last step only fades marks and
 * tubes.
 */
#include "scenes/makeover/pulling.h"

#include <algorithm>

namespace {
constexpr float kFalls = 0.6f, kFades = 0.5f, kHeals = 2, kGrips = 0.5f;
// An offset, not a place: Carry moves the tweezer by it, so from (1, 1) it goes to (0.7, 1.4).
constexpr vec2 kLifts{-0.3f, 0.4f};
}  // namespace

Routine PullingStep::Script() {
  const Looking guest(eyes);
  if (tweezer) {
    co_await BringTweezer();
    co_await TreatAll(tweezer, places, &PullingStep::Carry);
    co_await PutAway();
    co_return;
  }
  co_await PressEach(spots, [this](Object& pressed) {
    // PressEach hands over the object alone, so its number is found by comparing owners: the third
    // spot gives 2, and Pull then takes items[2].
    const auto spot =
        std::ranges::find(spots, &pressed, [](const auto& one) { return &one->Owner(); });
    Pull(spot - spots.begin());
  });
  // Pull does not wait for the fall it starts, so the last item gets this time before the script
  // ends.
  co_await Seconds(kFalls);
}

void PullingStep::Pull(size_t number) {
  VibrateSoftly();
  Play("WormSound");
  Cheer(spots[number]);
  LetFall(Grown(number));
}

// With whole empty the item itself is returned. Otherwise it is swapped for the entry with the
// same number, so whole must then be as long as items.
Object& PullingStep::Grown(size_t number) {
  if (whole.empty()) return *items[number];
  items[number]->SetActive(false);
  whole[number]->SetActive(true);
  return *whole[number];
}

Routine PullingStep::BringTweezer() {
  tray->ComeIn();
  co_await BringIn(tweezer);
}

Routine PullingStep::Carry(int number) {
  VibrateSoftly();
  co_await Reach(tweezer, places[number], kGrips);
  Play("WormSound");
  const Ref<Object> item = &Grown(number);
  tweezer->Hang(*item);
  co_await Move(*tweezer, kLifts, kGrips).Relative();
  co_await LayDown(tweezer, item, tray);
  Play("WormOnTraySound");
  VibrateSoftly();
}

Routine PullingStep::PutAway() {
  SendOut(tweezer);
  const Routine away = tray->GoOut();
  co_await away;
}

void PullingStep::Ended() {
  for (const Ref<Object>& item : items) {
    if (item && item->Parent()) item->SetActive(false);  // it has not fallen
  }
}

Routine TweezerMovementsForLashRemoval::Script() {
  const Looking guest(eyes);
  if (tweezer) co_await BringTweezer();
  for (size_t i = 0; i < places.size(); ++i) {
    co_await Touch(tweezer, places[i]);
    co_await Carry(int(i));
  }
  if (tweezer) co_await PutAway();
  for (size_t i = 0; i < spots.size(); ++i) {
    // The marker lives for one turn of the loop, so the next spot is marked only after this one
    // has been pressed.
    const Marker next(spots[i]);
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
    // None of these fades is awaited; all last kHeals, so tubes and marks go together and the one
    // wait below covers them.
    Fade(*tube, 0, kHeals).Easing(Ease::Linear);
  }
  for (const Ref<Object>& mark : marks) Fade(*mark, 0, kHeals).Easing(Ease::Linear);
  co_await Seconds(kHeals);
}

void PiercingMarksRemoving::Ended() {
  for (const Ref<Object>& tube : tubes) tube->SetActive(false);
  for (const Ref<Object>& mark : marks) mark->SetActive(false);
}
