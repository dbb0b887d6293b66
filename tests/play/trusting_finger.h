#pragma once
// A finger that has never seen the game and trusts the hand of each hint: it presses where the hand
// begins, goes where it goes, and lifts.
//
//   TrustingFinger player(world, finger);
//   if (player.SeesHand()) EXPECT_TRUE(player.Follow()) << "it leads nowhere";
#include <glm/geometric.hpp>
#include <optional>

#include "engine/control/controls.h"
#include "engine/view/camera.h"
#include "finger.h"
#include "treatment/indication_manager.h"

class TrustingFinger {
 public:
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
    finger.Press(shown->from);
    const auto way = Watch();  // from the first press on it may lead on
    if (way) finger.DragTo(way->to, 0.5f);
    finger.Hold(0.3f);
    bool isSeen = way && Hand();
    finger.Release();
    finger.Hold(0.2f);
    isSeen = isSeen && Hand();
    const auto next = Watch();
    return !isSeen || !next || glm::distance(next->to, shown->to) > kElsewhere;
  }

 private:
  static constexpr float kFrame = 1 / 60.0f, kElsewhere = 0.3f;
  static constexpr int kTwoRounds = 70;
  struct Way {
    vec2 from, to;
  };

  std::optional<vec2> Hand() const {
    const IndicationManager* hints = IndicationManager::Instance.Get();
    const Object* hand = hints ? hints->Owner().Find("hand") : nullptr;
    if (!hand) return {};
    const Box view = Camera::Main()->View();
    return glm::clamp(Flat(hand->WorldPosition()), view.low + 0.05f, view.high - 0.05f);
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
