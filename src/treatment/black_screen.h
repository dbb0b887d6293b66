#pragma once
// The picture turns black, something changes unseen, and it clears again. Nothing can be pressed
// meanwhile. It comes with common/play.
//
//   co_await BlackScreen::Instance->Cover({this, &HandLevel::TurnHand});
#include "engine/control/controls.h"
#include "services/sole_instance.h"

class BlackScreen : public Sole<BlackScreen> {
 public:
  Ref<Image> picture;
  static void Describe(auto& d) { d.Field("picture", &BlackScreen::picture); }

  Routine Cover(Action change, float seconds = 0.5f);  // each way
};
