// The bare finger, clips, and what the player chooses.
#include <algorithm>
#include <optional>

#include "engine/control/controls.h"
#include "engine/view/input.h"
#include "engine/world/world.h"
#include "shell/input_gates.h"
#include "shell/vibration_manager.h"
#include "treatment/black_screen.h"
#include "treatment/clock.h"
#include "treatment/step.h"

namespace {
constexpr float kStillAfter = 0.1f;  // a moving finger is not seen to move in every frame
constexpr float kSeen = 0.5f;        // a hint, before a finger that was down already answers it

// At rest again however the script ends.
class Playing {
 public:
  explicit Playing(Ref<Animator> animator) : animator(std::move(animator)) {}
  ~Playing() {
    if (animator) animator->SetEnabled(false);
  }
  Playing(const Playing&) = delete;

 private:
  Ref<Animator> animator;
};

// Animators that go on and stand still together, at another speed.
class Driven {
 public:
  Driven(std::vector<Ref<Animator>> animators, float speed) : animators(std::move(animators)) {
    // The factor is multiplied in here and divided out at the end, so it must not be 0. At a speed
    // of 2 an animator of 1.5 runs at 3, and is back at 1.5 afterwards.
    for (const Ref<Animator>& one : this->animators) one->speed *= speed;
    this->speed = speed;
  }
  ~Driven() {
    for (const Ref<Animator>& one : animators) {
      if (one) one->speed /= speed;
    }
  }
  Driven(const Driven&) = delete;
  void GoOn(bool on) {
    for (const Ref<Animator>& one : animators) {
      if (one && one->Enabled() != on) one->SetEnabled(on);
    }
  }

 private:
  std::vector<Ref<Animator>> animators;
  float speed = 1;
};

bool IsFree(vec2 place) {
  return !InputGates::Closed(kLoadingPanel) && !World::Live().controls->OverControl(place);
}

// Fingers over a button do not count: of two fingers, one on a button, only one is left, which is
// too few for 2. Unless `byAnyTouch` is given, at least one free touch must also have begun in
// this very frame; the others may have been down before.
bool IsSqueezed(int fingers, bool byAnyTouch) {
  const Input& input = *World::Live().input;
  if (input.KeyDown('S')) return true;
  int free = 0;
  for (const ::Touch& touch : input.Touches()) {
    if (!IsFree(touch.place)) continue;
    free += touch.id == ::Touch::kMouse ? fingers : 1;  // who has only a mouse squeezes, too
    byAnyTouch = byAnyTouch || touch.phase == TouchPhase::Began;
  }
  return byAnyTouch && free >= fingers;
}
}  // namespace

Routine Step::Press(Ref<PressSpot> thing) {
  const Armed armed(thing);
  const Errand errand(thing);
  // A thing that has been destroyed counts as pressed, otherwise the script would wait for ever.
  const Until pressed{[thing] { return !thing || thing->WasPressed(); }};
  co_await pressed;
}

Routine Step::PressEach(std::vector<Ref<PressSpot>> things, Answer<Object&> answer) {
  const auto armed = ArmAll(things);
  // The condition looks at `things` itself, by reference, so it follows the list as the loop below
  // shortens it.
  const Until one{[&things] {
    return std::ranges::any_of(things,
                               [](const auto& thing) { return !thing || thing->WasPressed(); });
  }};
  while (!things.empty()) {
    // Made anew in each round, so that the hand moves on to the first of those that are left.
    const Errand errand(things.front());
    co_await one;
    // Backwards, because erasing shifts only what stands behind. Several things pressed in one
    // frame are all answered in the same pass.
    for (size_t i = things.size(); i-- > 0;) {
      const Ref<PressSpot> thing = things[i];
      if (thing && !thing->WasPressed()) continue;
      things.erase(things.begin() + i);
      // One that was destroyed leaves the list without an answer.
      if (!thing) continue;
      // `armed` lasts until the last thing is done, so one that has answered must be disarmed
      // here.
      thing->Disarm();
      answer(thing->Owner());
    }
  }
}

Routine Step::HoldThrough(Ref<PressSpot> thing, Ref<Animator> animator, std::string clip,
                          Ref<Object> gesture) {
  const Armed armed(thing);
  Errand errand(gesture, IsFirst(gesture));
  const Playing playing(animator);
  // The clip is set to its start and stopped at once; it moves only in frames in which the thing
  // is held, and stands where it was when the finger lifts.
  animator->Play(clip);
  animator->SetEnabled(false);
  while (animator->Part() < 1) {
    errand.goesOn = thing->IsHeld();
    if (animator->Enabled() != errand.goesOn) animator->SetEnabled(errand.goesOn);
    co_await NextFrame();
  }
}

Routine Step::Squeeze(Ref<Object> gesture, int fingers) {
  const Errand errand(gesture, IsFirst(gesture));
  co_await NextFrame();  // the touch that led here is not a new one
  const World& world = Owner().Home();
  // A finger that rests on the screen counts only half a second after the hint came: begun at
  // 10.0, it answers from 10.5 on. A new touch answers earlier.
  const Until squeezed{[&world, fingers, seen = world.now + kSeen] {
    return IsSqueezed(fingers, world.now >= seen);
  }};
  co_await squeezed;
}

bool Step::Swiped(Way way) const {
  const Input& input = *Owner().Home().input;
  return input.Held() && way.Follows(input.Moved()) && IsFree(input.Place());
}

Routine Step::Swipe(Way way, Ref<Object> gesture) {
  const Errand errand(gesture, IsFirst(gesture));
  const Until swiped{[this, way] { return Swiped(way); }};
  co_await swiped;
}

Routine Step::AtEachPress(Answer<> answer) {
  const Input& input = *Owner().Home().input;
  // It has no end of its own and goes on until the step's routines are stopped. Waiting a frame
  // before the first look keeps the press that led here from being answered.
  for (;;) {
    co_await NextFrame();
    if (input.Down() && IsFree(input.Place())) answer();
  }
}

Routine Step::Scrub(Ref<Animator> animator, std::string clip, const Scrubbing& how) {
  const World& world = Owner().Home();
  const Playing playing(animator);
  std::vector<Ref<Animator>> all = how.along;
  all.push_back(animator);
  Driven driven(all, how.speed);
  animator->Play(clip);
  driven.GoOn(false);
  // When a new press is asked for, a finger that is down already moves nothing until the number
  // has changed, that is, until it has been lifted and set down again.
  const int pressBefore = world.input->pressNumber;
  double until = -1;
  std::optional<Shown> atWork;
  std::optional<LoopingSound> heard;
  Errand errand(how.hint, IsFirst(how.hint));
  while (animator->Part() < 1) {
    const bool isDown = world.input->Held() && IsFree(world.input->Place()) &&
                        !(how.newPress && world.input->pressNumber == pressBefore);
    // Each movement seen buys a little time: one at 5.00 keeps the clip going until 5.10, which
    // bridges frames without movement. Lifting the finger, or sliding onto a button, takes that
    // time away at once.
    if (isDown && Swiped(how.way)) until = world.now + kStillAfter;
    if (!isDown) until = -1;
    const bool moves = world.now <= until;
    // With `runsOn` a finger that rests keeps a running clip going, but cannot start one that
    // stands still: for that it has to move.
    const bool goesOn = moves || (how.runsOn && isDown && animator->Enabled());
    driven.GoOn(goesOn);
    if (!goesOn) atWork.reset();
    else if (!atWork) atWork.emplace(how.atWork);
    errand.goesOn = goesOn;
    // The sound follows the movement alone, so it is silent while a resting finger merely keeps
    // the clip running.
    if (!moves) heard.reset();
    else if (!heard) heard.emplace(how.sound);
    if (goesOn && how.vibrates && VibrationManager::instance)
      VibrationManager::instance->VibrateLight();
    co_await NextFrame();
  }
}

Routine Step::PlayClip(Ref<Animator> animator, std::string clip) {
  // Switches the animator off again also when the script is stopped in the middle of the clip.
  const Playing playing(animator);
  animator->SetEnabled(true);
  animator->Play(clip);
  const Until over{[animator] { return !animator || !animator->IsPlaying(); }};
  co_await over;
}

Routine Step::WaitOnClock(float seconds) { return Clock::Instance->Run(seconds); }

Routine Step::BehindBlack(Answer<> unseen, float seconds) {
  return BlackScreen::Instance->Cover({this, [unseen] { unseen(); }}, seconds);
}

// ---- choices and ways on

Routine Step::Pick(Ref<ToolTray> tray, std::string item) {
  // The tray goes away however this ends, also when the script is stopped while it slides in or
  // waits for the tap.
  const AtLast away([tray] {
    if (tray) tray->PutAway();
  });
  const Ref<PressSpot> icon = tray->Bring(item);
  co_await Seconds(tray->slideSeconds);
  // Press arms the icon only now that the tray has had its time to slide in.
  co_await Press(icon);
  VibrateSoftly();
  Play("buttonClickOrItemSelect");
}

Routine Step::Choose(std::vector<Choice> choices, std::string key, int worn) {
  const AtLast away([this] {
    if (ChoiceBar::Instance) ChoiceBar::Instance->PutAway(*this);
  });
  // A number left from an earlier row would end the wait below at once. Choices count from 1, so 0
  // can stand for none yet.
  choice = 0;
  OfferChoices(
      choices, key, [this](int taken) { choice = taken; }, worn);
  const Until taken{[this] { return choice > 0; }};
  co_await taken;
}

void Step::OfferChoices(std::vector<Choice> choices, std::string key, Answer<int> taken, int worn) {
  const Callback<int> take{this, [taken](int number) { taken(number); }};
  ChoiceBar::Instance->Offer(std::move(choices), std::move(key), take, worn);
}

Routine Step::PressNext() { return UiManager::Instance->PressNext(); }

void Step::OfferSkip(std::function<Routine()> rest, SkipFor price) {
  UiManager::Instance->OfferSkip(price, {this, [this, rest] {
                                           if (rest) SkipTo(rest);
                                           else End();
                                         }});
}

void Step::OfferReward(const Gift& gift, Action reward, Action declined) {
  UiManager::Instance->OfferReward(gift, std::move(reward), std::move(declined));
}

void Step::WithdrawOffers() {
  // StopScript comes through here at every end, so a missing manager must do no harm, while the
  // words that make an offer need one.
  if (UiManager::Instance) UiManager::Instance->WithdrawOffers(*this);
}
