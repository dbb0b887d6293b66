/*
 * Plays one make-up step through the finger of the test. PlayMakeUp finds the way for a name in a
 * table and runs it on a MakeUp, which reads the live scene afresh at most turns. Painting goes
 * through Work: it waits for a tool and an outline, treats that place, and repeats until the
 * choices are back or the step is gone. The step must be the current activity when the MakeUp is
 * made.
 */
#include "play/character_makeup.h"

#include <algorithm>
#include <map>

#include "engine/sprite/sprite.h"
#include "engine/view/camera.h"
#include "scenes/character/new_level_manager.h"
#include "shell/coin_break.h"
#include "treatment/choice_bar.h"
#include "treatment/touch_spot.h"

namespace {
constexpr float kEnough = 3.5f;  // seconds for the largest place

struct MakeUp {
  PlayTest& play;
  const std::string name;
  // Taken when the MakeUp is made. It turns empty when the step's object goes, which the methods
  // below read as the end of the step.
  const Ref<Object> module = NewLevelManager::Instance->currentActivity;

  void Pick(int number) {
    const Ref<Object> button = ChoiceBar::Instance->row->Find(std::to_string(number));
    // Leaves Pick alone; the caller goes on after the failure.
    ASSERT_TRUE(button) << "no choice " << number << " of " << name;
    play.finger.Tap(*button);
  }
  // Men have only two to choose from, and the second has a price.
  int AnotherFree() const { return ChoiceBar::Instance->row->Children().size() > 2 ? 2 : 1; }
  void AwaitBar() {
    play.Await([] { return ChoiceBar::Instance->bar->Active(); }, 3, "the choices of " + name);
    play.finger.Hold(0.7f);
  }
  void PressNext() {
    play.TakePicture(name + "-3");
    play.finger.Tap("More/next");
    // Either will do: the step is gone, or the coins stand before the next one.
    play.Await([&] { return !module || CoinBreak::Live().IsShown(); }, 4, "the end of " + name);
  }

  bool BarIsUp() const { return ChoiceBar::Instance->bar->Active(); }

  // The outline that shows where something is painted or put on; null when nothing waits.
  Object* Outline() const {
    for (Sprite* sprite : play.world.FindNamed("made-up")->GetAllBelow<Sprite>())
      if (sprite->Name().starts_with("hint-") && sprite->Owner().Active()) return &sprite->Owner();
    return nullptr;
  }
  HeldTool* Tool() const {
    for (HeldTool* tool : module->GetAllBelow<HeldTool>())
      if (tool->IsArmed()) return tool;
    return nullptr;
  }

  // To each place that waits, with whatever tool is there.
  void Work() {
    for (std::string last; AwaitPlace();) {
      const std::string place = Outline()->name + "-" + Tool()->Name();
      // If the same outline waits with the same tool again, the work did not count. Stopping here
      // keeps the loop from going round for ever.
      ASSERT_NE(place, last) << "it was not enough";
      last = place;
      play.finger.Hold(0.3f);
      WorkThere(kEnough);
    }
  }
  // False: the step goes on without a tool.
  bool AwaitPlace() {
    const auto isOver = [&] { return !module || BarIsUp(); };
    // A tool without an outline, or the reverse, is not yet a place to work at.
    play.Await([&] { return isOver() || (Tool() && Outline()); }, 8, "the next tool of " + name);
    return !isOver();
  }
  void WorkThere(float seconds) {
    const std::string picture = name + "-" + Outline()->name + "-" + Tool()->Name();
    // The bounds are taken before the finger goes down, because an outline may hide while the tool
    // is in the hand.
    const Box area = Outline()->Get<Sprite>()->Bounds();
    play.TakePicture(picture + "-1");
    // Down in the lower part of the view, 4 units below the middle at a camera size of 10. The tip
    // is aimed with after that.
    play.finger.Press(vec2(Camera::Main()->View().Centre() - vec2(0, Camera::Main()->size * 0.4f)));
    play.finger.Aim(Tool()->tip);
    // With a touch spot armed, reaching the middle is enough; other places have to be rubbed.
    if (IsLed()) {
      play.finger.DragTo(area.Centre());
    } else {
      // The left half first, for a picture of the work half done, then the whole area: 1.05 and
      // 2.45 of 3.5 seconds.
      play.finger.Rub(Box{area.low, vec2(area.Centre().x, area.high.y)}, 0.3f * seconds);
      play.TakePicture(picture + "-2");
      play.finger.Rub(area, 0.7f * seconds);
    }
    play.finger.Release();
    play.finger.Hold(0.1f);
  }
  bool IsLed() const {
    return std::ranges::any_of(module->GetAllBelow<TouchSpot>(), &TouchSpot::IsArmed);
  }

  // She chooses, it is put on, she chooses anew.
  void PutOn() {
    AwaitBar();
    play.TakePicture(name + "-0");
    Pick(AnotherFree());
    Work();
    if (!module) return;  // goes straight on
    play.finger.Hold(0.8f);
    play.TakePicture(name + "-2");
    EXPECT_FALSE(play.world.Find("More/skip")->Active());
    // Another look after the work is done needs no new painting: a tap and the next button finish
    // the step.
    Pick(1);
    play.finger.Hold(0.5f);
    PressNext();
  }
  // Begins without a choice and without waiting for the bar, unlike PutOn.
  void PutOnTheSame() {
    Work();
    play.finger.Hold(0.8f);
    EXPECT_FALSE(play.world.Find("More/skip")->Active());
    PressNext();
  }

  void TryOn() {
    AwaitBar();
    play.TakePicture(name + "-1");
    // The next button must stay away until something has been picked.
    EXPECT_FALSE(play.world.Find("More/next")->Active());
    Pick(AnotherFree());
    play.finger.Hold(0.7f);
    play.TakePicture(name + "-2");
    Pick(1);
    play.finger.Hold(0.7f);
    PressNext();
  }
};

}  // namespace

bool PlayMakeUp(PlayTest& play, const std::string& name) {
  static const std::map<std::string, std::function<void(MakeUp&)>> ways{
      {"Brows", &MakeUp::PutOn},     {"Lenses", &MakeUp::PutOn},
      {"Right lid", &MakeUp::PutOn}, {"Left lid", &MakeUp::PutOnTheSame},
      {"Lashes", &MakeUp::PutOn},    {"Blush", &MakeUp::PutOn},
      {"Lipstick", &MakeUp::PutOn},  {"Dress", &MakeUp::TryOn},
      {"Necklace", &MakeUp::TryOn},  {"Earrings", &MakeUp::TryOn},
      {"Hair", &MakeUp::TryOn}};
  const auto way = ways.find(name);
  if (way == ways.end()) return false;
  MakeUp step{play, name};
  way->second(step);
  return true;
}

// Makes a new MakeUp for a single place, so calls can be strung together. If the step is over or
// the choices are back, nothing is painted.
void PaintNextPlace(PlayTest& play, float seconds) {
  MakeUp step{play, NewLevelManager::Instance->currentActivity->name};
  if (step.AwaitPlace()) step.WorkThere(seconds);
}
