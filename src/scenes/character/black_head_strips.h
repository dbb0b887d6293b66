#pragma once
// A strip waits beside black heads. One swipe that way pushes it on, and it takes them along. It
// goes with the finger; the swipe counts when that lifts.
//
//   <NewCharacterBlackHeadRemoverController strip="..." swipe="down" .../>
#include "engine/sprite/sprite.h"
#include "scenes/character/module_step.h"

class NewCharacterBlackHeadRemoverController : public ModuleStep {
 public:
  Ref<Object> strip;           // where it lies in the end; not seen until it comes
  Ref<Sprite> blackHeadLayer;  // what it has pulled out
  Ref<Sprite> blackLayer;      // the skin's
  Ref<Sprite> whiteLayer;      // flashes
  std::string swipe;           // "left", "right", "up" or "down"
  static void Describe(auto& d) {
    ModuleStep::Describe(d);
    d.Field("strip", &NewCharacterBlackHeadRemoverController::strip);
    d.Field("blackHeadLayer", &NewCharacterBlackHeadRemoverController::blackHeadLayer);
    d.Field("blackLayer", &NewCharacterBlackHeadRemoverController::blackLayer);
    d.Field("whiteLayer", &NewCharacterBlackHeadRemoverController::whiteLayer);
    d.Field("swipe", &NewCharacterBlackHeadRemoverController::swipe);
  }

 protected:
  Routine Script() override;
  Routine GoAlong(vec2 place, vec2 to);
  Routine PullOut(vec2 place);
};
