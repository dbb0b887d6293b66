#pragma once
// A patch that is rubbed away, or rubbed in: each contact step with the right tool changes its
// value and its look, twice as fast while the finger moves; below the threshold it is done.
#include <vector>

#include "engine/sprite/sprite.h"
#include "treatment/spot.h"

class RubFade : public Spot {
 public:
  std::string toolTag;  // only tools of this tag, when one is named
  float value = 1, step = 0.01f, threshold = 0;
  float fadeSeconds = 0.1f;            // each change is shown by a short fade
  std::vector<Ref<Sprite>> linked;     // fade along
  std::vector<Ref<Sprite>> appearing;  // become what this one loses
  bool needsMoving = false;            // a resting finger rubs nothing
  Event<> onDone;

  static void Describe(auto& d) {
    d.Field("toolTag", &RubFade::toolTag);
    d.Field("value", &RubFade::value);
    d.Field("step", &RubFade::step);
    d.Field("threshold", &RubFade::threshold);
    d.Field("fadeSeconds", &RubFade::fadeSeconds);
    d.Field("linked", &RubFade::linked);
    d.Field("appearing", &RubFade::appearing);
    d.Field("armed", &RubFade::armed);
    d.Field("needsMoving", &RubFade::needsMoving);
    d.Field("onDone", &RubFade::onDone);
  }

  RubFade() { armed = true; }
  void Arm() override;  // nothing when it is done
  bool IsDone() const { return done; }
  void Rub();  // one step
  void OnContactStay(Collider& tool) override;

 private:
  void Show();
  bool done = false;
};
