/*
 * Plays a treatment by looking at what is armed at the moment, without knowing which treatment it
 * is. Each call of Act makes one move: an armed tool is led to the nearest goal, else an armed
 * press spot is tapped, else the middle of the view is pressed. The caller repeats Act until the
 * step ends. A tool stays in hand between calls, so the next move goes on from where the last one
 * stopped.
 */
#pragma once
// A finger that understands at once what to do: what lies there is taken and led to the nearest
// place that waits, what can be tapped is tapped, and else it presses the middle of the picture.
//
//   KnowingFinger player(world, finger);
//   while (step->Runs()) player.Act();
#include <algorithm>
#include <functional>
#include <string>
#include <vector>

#include "engine/touch/contacts.h"
#include "engine/view/camera.h"
#include "finger.h"
#include "treatment/held_tool.h"
#include "treatment/press_spot.h"
#include "treatment/rub_fade.h"
#include "treatment/touch_spot.h"

class KnowingFinger {
 public:
  std::function<void(const std::string&)> picture = [](const std::string&) {};  // of what it does

  KnowingFinger(World& world, Finger& finger) : world(world), finger(finger) {}
  void Act() {
    if (HeldTool* tool = AnyArmed<HeldTool>()) return Use(*tool);
    // With no tool armed, a touch left over from the last tool has to end before anything can be
    // tapped.
    finger.Release();
    if (const Ref<PressSpot> thing = AnyArmed<PressSpot>()) {
      finger.Hold(0.3f);
      // The world ran on during the hold, so the thing may be gone, stopped or out of view by now.
      // Act then gives up this turn and the next call looks afresh.
      if (!thing || !thing->Running() || !IsSeen(thing->Place())) return;
      picture("press-" + thing->Name());
      finger.Tap(thing->Owner());
      return finger.Hold(0.3f);
    }
    finger.Hold(0.5f);
    // Half a second may have brought a tool or something to tap; pressing blindly would get in its
    // way.
    if (AnyArmed<HeldTool>() || AnyArmed<PressSpot>()) return;
    picture("anywhere");
    finger.Press(Camera::Main()->View().Centre());
    finger.Hold(0.6f);
    picture("pressed");
    finger.Release();
  }

  void Use(HeldTool& tool) {
    const std::vector<vec2> goals = Goals();
    if (goals.empty()) return finger.Hold(0.1f);
    if (!tool.IsHeld()) {
      const Ref<HeldTool> held(&tool);
      finger.Release();
      finger.Hold(0.2f);
      picture(tool.Name());
      // Checked again after the pause, for the tool may have gone, been disarmed or left the view
      // before the finger reaches its handle.
      if (!held || !tool.IsArmed() || !IsSeen(tool.Handle())) return;
      finger.Press(tool.Handle());
      if (tool.tip) finger.Aim(tool.tip);
    }
    // Nearness is measured from the tip, which does the work, and from the tool itself if it has
    // no tip.
    const vec2 from = Flat((tool.tip ? *tool.tip : tool.Owner()).WorldPosition());
    const vec2 goal =
        *std::ranges::min_element(goals, {}, [&](vec2 place) { return glm::length(place - from); });
    const Box view = Camera::Main()->View();
    // A goal beyond the left or right edge cannot be reached yet, so the tool is carried towards
    // that edge at its present height. In a view from -3 to 3, a goal at 4 sends it to 2.7.
    if (goal.x < view.low.x + 0.1f || goal.x > view.high.x - 0.1f) {
      finger.DragTo(vec2(goal.x < 0 ? view.low.x + 0.3f : view.high.x - 0.3f, from.y), 0.2f);
      finger.Hold(1);  // the camera follows
      return;
    }
    finger.DragTo(goal, 0.25f);
    finger.Hold(0.05f);
    // Takes a picture at the 6th, 18th, 30th move and so on, and when the tool is done.
    if (++ways % 12 == 6 || !tool.IsArmed()) picture(tool.Name() + "-works");
  }

  template <class T>
  T* AnyArmed() {
    for (T* thing : world.FindEvery<T>()) {
      if (thing->IsArmed()) return thing;
    }
    return nullptr;
  }

 private:
  static bool IsSeen(vec2 place) { return Camera::Main()->View().Holds(place); }  // or still comes
  std::vector<vec2> Goals() {
    std::vector<vec2> goals;
    for (TouchSpot* spot : world.FindEvery<TouchSpot>()) {
      // A touched spot may stay armed, and without the second test the finger would keep returning
      // to it. Patches that are rubbed away remain goals until they are disarmed.
      if (spot->IsArmed() && !spot->WasTouched())
        goals.push_back(Flat(spot->Owner().WorldPosition()));
    }
    for (RubFade* patch : world.FindEvery<RubFade>()) {
      if (patch->IsArmed()) goals.push_back(Flat(patch->Owner().WorldPosition()));
    }
    return goals;
  }

  World& world;
  Finger& finger;
  int ways = 0;
};
