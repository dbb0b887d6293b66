#pragma once
// What the player has to do while a word waits for it. The hint's hand follows from that alone, see
// indication_manager.h. With a tool, he may take it as long as this lives:
//
//   const Errand errand(sponge, WhatWaits(spots));                        its tip goes over them
//   const Errand errand(tweezers, WhatWaits(spots), Errand::How::Brought);  to one of them
//   const Errand errand(cap);                                the bare finger taps it
//   const Errand errand(strip, place);                       or pushes it there
//   Errand errand(arrow, isNew);                             or does what a gesture shows
#include <functional>
#include <vector>

#include "treatment/armed.h"
#include "treatment/held_tool.h"
#include "treatment/spot.h"
#include "treatment/thing.h"

vec2 PlaceOf(const Object& thing);  // the middle of what can be touched; in the world

class Errand {
 public:
  using Places = std::function<std::vector<vec2>()>;  // in the world
  // What is brought to a single spot also counts there when the finger itself lets the tool go on
  // it, or waits there.
  enum class How { Rubbed, Brought };

  Errand(Ref<HeldTool> tool, Places left, How how = How::Rubbed);
  explicit Errand(Thing pressed, Thing to = nullptr);
  Errand(Ref<Object> gesture, bool isNew);
  ~Errand();
  Errand(const Errand&) = delete;
  static const Errand* Live();                    // the last one begun; null when there is none
  static const Errand* Of(const HeldTool& tool);  // null while nothing waits for it

  const int number = ++last;  // each has one of its own
  const Ref<HeldTool> tool;
  const How how = How::Rubbed;
  const Thing pressed = nullptr;
  const Ref<Object> gesture;
  bool goesOn = false;  // the gesture is followed just now
  bool IsNew() const;   // nothing of that kind is done yet
  // Where the tool's tip goes, or the bare finger: from where it is to what is left, and over it.
  // One place is to be tapped; none when nothing is left.
  std::vector<vec2> Way() const;

 private:
  static inline int last = 0;
  std::optional<Armed<HeldTool>> inHand;
  const Places left;
  const Thing to = nullptr;
  const bool isNew = true;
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
