#pragma once
// A finger that has never seen the game and trusts its hints: it watches the hand for a round, then
// presses where that begins, goes where it goes, and lifts. It may take a tool elsewhere than the
// hand does; then it leads the tip where the pale tool has its own.
//
//   TrustingFinger player(world, finger);
//   if (player.SeesHand()) player.Follow();
#include <algorithm>
#include <glm/geometric.hpp>
#include <optional>

#include "engine/control/controls.h"
#include "engine/sprite/ghost.h"
#include "engine/touch/contacts.h"
#include "engine/view/camera.h"
#include "engine/view/input.h"
#include "finger.h"
#include "treatment/errand.h"
#include "treatment/tray.h"

class TrustingFinger {
 public:
  vec2 hold{0};  // where it takes a tool, from -1 to 1 of its size

  TrustingFinger(World& world, Finger& finger) : world(world), finger(finger) {}

  bool SeesHand() const { return Hand().has_value(); }
  // Returns where the hand has led: the tool's tip, or the finger itself.
  vec2 Follow() {
    const std::vector<Seen> way = WatchRound();
    if (way.empty()) return {};
    const Ref<HeldTool> tool = way.back().beside && Errand::Live() ? Errand::Live()->tool : nullptr;
    const vec2 tip = tool ? tool->TipPlace() : vec2(0);
    if (way.front().isPinch) world.input->Key('S');  // there is only one finger
    if (!tool || !tool->IsHeld()) {
      finger.Release();
      finger.Press(tool ? OnTool(*tool, way.front().place) : way.front().place);
    }
    for (size_t i = 0; i < way.size(); i += kStep) {
      if (tool && !tool->IsHeld()) break;
      const vec2 goal =
          tool ? tool->FingerFor(tip + way[i].beside.value_or(vec2(0))) : way[i].place;
      finger.DragTo(InView(goal), kStep * kFrame);
    }
    finger.Hold(0.6f);
    finger.Release();
    finger.Hold(0.2f);
    return way.back().beside ? tip + *way.back().beside : way.back().place;
  }

 private:
  static constexpr float kFrame = 1 / 60.0f, kEdge = 0.05f;
  static constexpr float kJump = 0.03f;  // of the view's height; no hand goes so far in a frame
  static constexpr int kLongest = 360, kStill = 30, kStep = 6;  // frames
  struct Seen {
    vec2 place;  // of its fingertip, in the world
    bool isPinch;
    std::optional<vec2> beside;  // from the tool to its pale copy
  };

  // Any picture of a hint's hand that no panel covers; its origin is the fingertip.
  std::optional<Seen> Hand() const {
    const auto isHand = [](const auto* one) {
      return one->Running() && one->picture && one->picture->name.starts_with("hints:hand");
    };
    const auto seen = [this](vec2 place, const Picture& hand) {
      const std::vector<Ghost*> pale = world.FindEvery<Ghost>();
      const bool isPinch = hand.name.find("pinch") != std::string::npos;
      return Seen{InView(place), isPinch,
                  pale.empty() ? std::nullopt : std::optional(pale.front()->beside)};
    };
    const Camera& camera = *Camera::Main();
    for (const Image* one : world.FindEvery<Image>()) {
      if (!isHand(one)) continue;
      return seen(camera.ToWorld(Flat(one->Owner().WorldPosition())), *one->picture);
    }
    for (const Sprite* one : world.FindEvery<Sprite>()) {
      const vec2 place = InView(Flat(one->Owner().WorldPosition()));
      if (isHand(one) && !world.controls->OverControl(camera.ToView(place)))
        return seen(place, *one->picture);
    }
    return {};
  }
  // A pale tool comes back to its real one, a hand alone jumps.
  static bool BeginsAnew(const Seen& before, const Seen& now) {
    if (now.beside) return now.beside == vec2(0) && before.beside != vec2(0);
    return glm::distance(now.place, before.place) > kJump * Camera::Main()->View().Size().y;
  }
  // From one beginning to the next; all that is seen, when there is none.
  std::vector<Seen> WatchRound() {
    std::vector<Seen> way;
    bool isWhole = false;
    for (int frame = 0; frame < kLongest; ++frame) {
      const auto hand = Hand();
      if (!hand) {
        if (isWhole || way.empty()) break;
        finger.Hold(kFrame);  // between two rounds
        continue;
      }
      if (!way.empty() && BeginsAnew(way.back(), *hand)) {
        if (isWhole) break;
        isWhole = true;
        way.clear();
      }
      way.push_back(*hand);
      finger.Hold(kFrame);
    }
    const auto rests = [&way](const Seen& one) { return one.place == way.front().place; };
    if (way.size() > kStill && std::ranges::all_of(way, rests)) way.resize(kStill);
    return way;
  }
  vec2 OnTool(const HeldTool& tool, vec2 shown) const {
    const Collider* area = tool.Get<Collider>();
    const Box all = area ? area->Bounds() : BoundsOf(tool.Owner());
    const vec2 place = all.Centre() + hold * all.Size() * 0.48f;
    const vec2 seen = Camera::Main()->ToView(place);
    const bool isFree =
        std::abs(seen.x) < 530 && seen.y > -830 && !world.controls->OverControl(seen);
    return isFree && (!area || world.contacts->AnswersAt(place) == area) ? place : shown;
  }
  vec2 InView(vec2 place) const {
    const Box view = Camera::Main()->View();
    return glm::clamp(place, view.low + kEdge, view.high - kEdge);
  }

  World& world;
  Finger& finger;
};
