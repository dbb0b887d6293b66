#pragma once
// What the player has to do with a tool while a word waits for it. As long as this lives he may
// take the tool, and whenever he leaves it lying the hint's hand leads him to what is left.
//
//   const Errand errand(sponge, WhatWaits(spots));                  its tip goes over them
//   const Errand errand(tweezers, WhatWaits(spots), Errand::By::Finger);
//
// Some lead the tip to a place, some the finger. Where a tool is brought to a single spot both are
// right: it also counts as touched when the finger lets the tool go on it, or waits there.
#include <functional>
#include <optional>
#include <vector>

#include "treatment/armed.h"
#include "treatment/held_tool.h"
#include "treatment/spot.h"

class Errand {
 public:
  using Places = std::function<std::vector<vec2>()>;  // in the world
  enum class By { Tip, Finger };

  Errand(Ref<HeldTool> tool, Places left, By by = By::Tip);
  ~Errand();
  Errand(const Errand&) = delete;
  static const Errand* Live();  // the last one begun; null when the player has none

  const Ref<HeldTool> tool;
  const By by;
  // The nearest place that is left: if there is one, in sight and a clear way off.
  std::optional<vec2> Next() const;
  vec2 FingerFor(vec2 place) const;  // where a finger that has taken the tool must go for that

 private:
  const Armed<HeldTool> inHand;
  const Places left;
};

template <std::derived_from<Spot> T>
Errand::Places WhatWaits(std::vector<Ref<T>> spots) {
  return [spots] {
    std::vector<vec2> places;
    for (const Ref<T>& spot : spots) {
      if (spot && spot->IsArmed()) places.push_back(spot->Place());
    }
    return places;
  };
}
