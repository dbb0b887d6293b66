#pragma once
// A finger that has never seen the game and trusts the hand of each hint: it presses where the hand
// begins, goes where it goes, and lifts. It may take a tool elsewhere than the hand does.
//
//   TrustingFinger player(world, finger);
//   if (player.SeesHand()) EXPECT_TRUE(player.Follow()) << "it leads nowhere";
#include <glm/geometric.hpp>
#include <optional>

#include "engine/control/controls.h"
#include "engine/touch/contacts.h"
#include "engine/view/camera.h"
#include "finger.h"
#include "treatment/held_tool.h"
#include "treatment/indication_manager.h"
#include "treatment/tray.h"

class TrustingFinger {
 public:
  vec2 hold{0};  // where it takes a tool, from -1 to 1 of its size

  TrustingFinger(World& world, Finger& finger) : world(world), finger(finger) {}

  bool SeesHand() const {  // and no panel over it
    const auto hand = Hand();
    return hand && !world.controls->OverControl(Camera::Main()->ToView(*hand));
  }
  // False when the hand has never gone meanwhile and still leads there.
  bool Follow() {
    finger.Release();
    const auto shown = Watch();
    if (!shown) return true;
    const vec2 taken = OnTool(shown->from);
    finger.Press(taken);
    const auto way = Watch();  // from the first press on it may lead on, or go
    const Box view = Camera::Main()->View();
    const vec2 to = way ? way->to : shown->to + taken - shown->from;
    finger.DragTo(glm::clamp(to, view.low + kEdge, view.high - kEdge), 0.5f);
    finger.Hold(0.3f);
    bool isSeen = way && Hand();
    finger.Release();
    finger.Hold(0.2f);
    isSeen = isSeen && Hand();
    const auto next = Watch();
    return !isSeen || !next || glm::distance(next->to, shown->to) > kElsewhere;
  }

 private:
  static constexpr float kFrame = 1 / 60.0f, kElsewhere = 0.3f, kEdge = 0.05f;
  static constexpr int kTwoRounds = 70;
  struct Way {
    vec2 from, to;
  };

  std::optional<vec2> Hand() const {
    const IndicationManager* hints = IndicationManager::Instance.Get();
    const Object* hand = hints ? hints->Owner().Find("hand") : nullptr;
    if (!hand) return {};
    const Box view = Camera::Main()->View();
    return glm::clamp(Flat(hand->WorldPosition()), view.low + kEdge, view.high - kEdge);
  }
  vec2 OnTool(vec2 shown) const {
    for (const HeldTool* tool : world.FindEvery<HeldTool>()) {
      if (!tool->IsArmed() || glm::distance(tool->Handle(), shown) > kElsewhere) continue;
      const Collider* area = tool->Get<Collider>();
      const Box all = area ? area->Bounds() : BoundsOf(tool->Owner());
      const vec2 place = all.Centre() + hold * all.Size() * 0.48f;
      const vec2 seen = Camera::Main()->ToView(place);
      const bool isFree =
          std::abs(seen.x) < 530 && seen.y > -830 && !world.controls->OverControl(seen);
      if (isFree && (!area || world.contacts->AnswersAt(place) == area)) return place;
    }
    return shown;
  }
  // Its widest step is the one back to where it begins.
  std::optional<Way> Watch() {
    Way way;
    float widest = -1;
    for (int frame = 0; frame < kTwoRounds; ++frame) {
      const auto before = Hand();
      finger.Hold(kFrame);
      const auto now = Hand();
      if (!before || !now) return {};
      if (const float step = glm::distance(*before, *now); step > widest)
        widest = step, way = {*now, *before};
    }
    return way;
  }

  World& world;
  Finger& finger;
};
