#pragma once
// What is washed, rinsed, brushed, painted or shaved: a tool is rubbed over counted places, and its
// strokes uncover some pictures and hide others. All that differs is data:
//
//   <steps tool="soap" areas="areas" inside="foam"/>
//   <steps tool="shower" areas="areas" leftOut="3" outside="foam, dust"/>
//
//   for (const WashStep& step : steps) co_await Wash(&step);
//
// The tool has a Trail beside it, whose strokes cut the pictures of its `lineParent`'s MaskGroup.
// An area is an object with a TouchSpot and a collider.
#include <string>
#include <vector>

#include "engine/control/controls.h"
#include "engine/sprite/sprite.h"
#include "treatment/held_tool.h"
#include "treatment/touch_spot.h"

struct WashStep {
  Ref<HeldTool> tool;
  Ref<Object> areas;                         // what lies below is counted, each once
  int leftOut = 2;                           // so many may be missing
  bool untilLifted = false;                  // goes on until the finger has lifted, too
  std::vector<Ref<Object>> inside;           // seen where the tool has been, and whole at the end
  std::vector<Ref<Object>> outside;          // seen where it has not, and gone at the end
  std::vector<Ref<Object>> offAtEnd;         // gone at the end, too
  std::vector<Ref<Sprite>> growing, fading;  // all of them as far as it is done
  Ref<Image> bar;                            // is as full
  static void Describe(auto& d) {
    d.Field("tool", &WashStep::tool);
    d.Field("areas", &WashStep::areas);
    d.Field("leftOut", &WashStep::leftOut);
    d.Field("untilLifted", &WashStep::untilLifted);
    d.Field("inside", &WashStep::inside);
    d.Field("outside", &WashStep::outside);
    d.Field("offAtEnd", &WashStep::offAtEnd);
    d.Field("growing", &WashStep::growing);
    d.Field("fading", &WashStep::fading);
    d.Field("bar", &WashStep::bar);
  }

  std::vector<Ref<TouchSpot>> Spots() const;
  int Needed() const;
  int Done() const;
  bool IsEnough() const { return Done() >= Needed(); }
};
