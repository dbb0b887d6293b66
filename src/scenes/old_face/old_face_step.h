#pragma once
// A treatment of the old-face scene. The camera goes to its view first, since the one before may
// have left it anywhere.
//
//   <SpotTool title="Eye Dropper" ...>
//     <view size="7" place="0 0.6"/>
#include "treatment/step.h"

class OldFaceStep : public Step {
 public:
  View view;           // without a size the camera stays
  std::string title;   // in the log
  std::string begins;  // another title there when it begins
  static void Describe(auto& d) {
    Step::Describe(d);
    d.Field("view", &OldFaceStep::view);
    d.Field("title", &OldFaceStep::title);
    d.Field("begins", &OldFaceStep::begins);
  }

 protected:
  Routine Script() final;
  virtual Routine Treat() = 0;
  void Ended() override;

  // A finger touches the screen, anywhere. One that is down already will do, once the player has
  // had that time to see why.
  Routine TouchAnywhere(float seconds = 0);
  // Pictures of the person that wait, switched off, for their treatment.
  Tween FadeIn(Thing picture, float seconds);
  Tween GrowIn(Thing picture, float seconds);
};
