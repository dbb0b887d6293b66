#pragma once
// A treatment of the old-face scene.
#include <optional>

#include "treatment/step.h"

class OldFaceStep : public Step {
 public:
  std::string title;   // in the log
  std::string begins;  // another title there when it begins
  float zoom = 0;      // the camera's size while a tool works at a spot; 0: it stays
  static void Describe(auto& d) {
    Step::Describe(d);
    d.Field("title", &OldFaceStep::title);
    d.Field("begins", &OldFaceStep::begins);
    d.Field("zoom", &OldFaceStep::zoom);
  }

 protected:
  Routine Script() final;
  virtual Routine Treat() = 0;
  void Ended() override;

  // As near as `zoom` tells, while this lives: const auto near = Near(pimple);
  std::optional<CloseUp> Near(Thing spot) const;
  // A picture of the person that waits, switched off, for its treatment.
  Tween GrowIn(Thing picture, float seconds);
};
