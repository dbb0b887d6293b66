/*
 * Plays a level by chance until a condition holds. PlayUntil draws, turn by turn, whether
 * PressAnyButton presses what is open or Fumble takes a thing and drags it about, and has ads
 * closed after either. Every draw comes from the one generator that the constructor seeds, so
 * adding or dropping a single draw changes all that follows it for the same seed.
 */
#include "play/restless_finger.h"

#include <cstdlib>

#include "engine/control/controls.h"
#include "engine/sprite/scratch.h"
#include "engine/sprite/sprite.h"
#include "engine/view/camera.h"
#include "engine/view/input.h"
#include "simulated/ad_screen.h"
#include "treatment/step.h"

namespace {
constexpr float kDrawnEvery = 10;  // it plays long; memory is watched as the level is played well
constexpr float kPressesAButton = 0.2f;         // else it fumbles
constexpr float kLikesPictures = 0.7f;          // while there is a row to choose from
constexpr float kMiddle = 0.17f, kWide = 0.4f;  // of the view's height

vec2 PlaceOf(const Component& thing) { return Flat(thing.Owner().WorldPosition()); }
// Wins over the general one for tools, so that they are taken by the handle and not at their
// object's origin.
vec2 PlaceOf(const HeldTool& tool) { return tool.Handle(); }

template <class T>
void AddArmed(std::vector<vec2>& places) {
  for (const T* thing : World::Live().FindEvery<T>()) {
    if (thing->IsArmed()) places.push_back(PlaceOf(*thing));
  }
}

// The topmost control at the button's middle must belong to the button, so one that a panel covers
// does not count, nor one that has slid out of the view.
bool IsOpen(const Button& button) {
  constexpr Box kView{{-540, -960}, {540, 960}};
  const vec2 place = button.Get<Control>()->ViewPlace();
  const Control* top = World::Live().controls->At(place);
  return button.Running() && kView.Holds(place) && top && top->Owner().IsWithin(&button.Owner());
}

// Takes null, as what lies under the finger need not be part of a button.
bool LeadsOut(const Button* button) { return button && button->Name() == "home"; }
bool LeadsOn(const Button& button) {
  return !LeadsOut(&button) && button.Name() != "settings" && button.Name() != "skip";
}
}  // namespace

RestlessFinger::RestlessFinger() {
  // Without SEED the seed is 1, so a plain run draws the same numbers each time.
  const char* seed = std::getenv("SEED");
  random.seed(seed ? unsigned(std::atoi(seed)) : 1);
}

float RestlessFinger::Any(float from, float to) {
  return std::uniform_real_distribution<float>(from, to)(random);
}

// There must be at least one place: with none, size() - 1 wraps round to the largest size_t.
vec2 RestlessFinger::AnyOf(const std::vector<vec2>& places) {
  return places[std::uniform_int_distribution<size_t>(0, places.size() - 1)(random)];
}

// The way counts for each axis by itself; a place beyond the view is brought back to 0.2 inside
// its edge.
vec2 RestlessFinger::Near(vec2 place, float way) {
  const Box view = Camera::Main()->View();
  return glm::clamp(place + vec2(Any(-way, way), Any(-way, way)), view.low + 0.2f,
                    view.high - 0.2f);
}

void RestlessFinger::PlayToTheEnd(double seconds) {
  PlayUntil([this] { return world.Find("/Finish")->Active(); }, seconds);
}

void RestlessFinger::PlayUntil(const std::function<bool()>& condition, double seconds) {
  drawnEvery = kDrawnEvery;
  // Measured on the world's clock, not the real one.
  const double tooLong = world.now + seconds;
  while (!condition()) {
    ASSERT_LT(world.now, tooLong) << (Step::Live() ? Step::Live()->Name() : "the level")
                                  << " hangs";
    const bool canChoose = ChoiceBar::Instance && ChoiceBar::Instance->bar->Active();
    // With choices on show 7 turns in 10 press a button, otherwise 2 in 10.
    if (Any(0, 1) < (canChoose ? kLikesPictures : kPressesAButton)) PressAnyButton();
    else Fumble();
    CloseAds();
  }
}

void RestlessFinger::CloseAds() {
  Await([] { return !AdScreens::Live().shown; }, 5, "the ad's end");
}

void RestlessFinger::Fumble() {
  const Box view = Camera::Main()->View();
  std::vector<vec2> things;
  AddArmed<PressSpot>(things);
  AddArmed<HeldTool>(things);
  const vec2 place =
      things.empty() ? Near(view.Centre(), kMiddle * view.Size().y) : Near(AnyOf(things), 0.6f);
  // A press on "home" would leave the level, so this turn is given up.
  const Control* top = world.controls->At(Camera::Main()->ToView(place));
  if (top && LeadsOut(top->Owner().GetAbove<Button>())) return;
  finger.Press(place);
  // A held tool is led by its tip, or by its object when it has none.
  for (HeldTool* tool : world.FindEvery<HeldTool>()) {
    if (tool->IsHeld()) finger.Aim(tool->tip ? *tool->tip : tool->Owner());
  }
  // A draw of 3.4 gives three drags (3.4, 2.4, 1.4), one below 1 gives none: a mere tap.
  for (float ways = Any(0, 6); ways > 1; --ways) {
    // The first goal is always there, so AnyOf has something to draw from even when nothing is
    // armed.
    std::vector<vec2> goals{Near(view.Centre(), kWide * view.Size().y)};
    AddArmed<TouchSpot>(goals);
    AddArmed<RubFade>(goals);
    for (const ScratchSurface* surface : world.FindEvery<ScratchSurface>()) {
      const Box area = surface->Get<Sprite>()->Bounds();
      goals.emplace_back(Any(area.low.x, area.high.x), Any(area.low.y, area.high.y));
    }
    finger.DragTo(Near(AnyOf(goals), 0.3f), Any(0.05f, 0.6f));
  }
  finger.Release();
  // The key that TrustingFinger sends for a pinch, which one finger cannot do.
  world.input->Key('S');
  finger.Hold(Any(0, 0.5f));
}

// And more of them as long as a panel is open.
bool RestlessFinger::PressAnyButton(bool leadsOn) {
  bool isPressed = false;
  // isPressed is set only after a full pass, so finding nothing open at first returns false.
  for (bool inPanel = true; inPanel; isPressed = true) {
    std::vector<Button*> open;
    for (Button* button : world.FindEvery<Button>()) {
      if ((leadsOn ? LeadsOn(*button) : !LeadsOut(button)) && IsOpen(*button))
        open.push_back(button);
    }
    if (open.empty()) return isPressed;
    // Cutting off the fraction gives the index: three buttons draw from 0 to 2.99, thus 0, 1 or 2.
    // The 0.01 keeps it below the size.
    finger.Tap(*open[size_t(Any(0, float(open.size()) - 0.01f))]);
    finger.Hold(0.5f);  // a panel comes in, or goes
    CloseAds();
    inPanel = IsInPanel();
  }
  return isPressed;
}

// A panel is known by a "close" button that can be pressed right now.
bool RestlessFinger::IsInPanel() const {
  return std::ranges::any_of(world.FindEvery<Button>(), [](const Button* button) {
    return button->Name() == "close" && IsOpen(*button);
  });
}
