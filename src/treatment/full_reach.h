#pragma once
// However a tool is held, its tip reaches all of the view. It is beside the finger that holds its
// end, and could not come to the edge that lies behind the finger, seen from the tip. So near that
// edge it comes to the finger. All places are on the view; both axes go by themselves.
#include "engine/base/maths.h"

class FullReach {
 public:
  FullReach() = default;
  FullReach(vec2 finger, vec2 tip);  // as it is taken

  vec2 Nearer(vec2 finger);        // so far the tool comes to a finger that has gone there
  vec2 FingerFor(vec2 tip) const;  // where the finger must go for the tip to be there

 private:
  vec2 Behind(vec2 place) const;
  vec2 Begins() const;  // from there on

  vec2 beside{0};  // the tip to the finger
  vec2 room{0};    // the most that was behind the finger: where it was taken nothing jumps
};
