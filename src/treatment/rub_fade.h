#pragma once
// A patch that is rubbed away, or rubbed in: each contact step with the right tool changes its
// value and its look, twice as fast while the finger moves; below the threshold it is done. Without
// a collider of its own it gets a box around its picture when it is armed.
#include <vector>

#include "engine/sprite/sprite.h"
#include "engine/world/component.h"

class RubFade : public Component {
 public:
  std::string toolTag;  // only tools of this tag, when one is named
  float value = 1, step = 0.01f, threshold = 0;
  float fadeSeconds = 0.1f;            // each change is shown by a short fade
  float smears = 1;                    // grows so much at the first touch: seen beside a tissue
  std::vector<Ref<Sprite>> linked;     // fade along
  std::vector<Ref<Sprite>> appearing;  // become what this one loses
  bool armed = true;
  bool needsMoving = false;  // a resting finger rubs nothing
  Event<> onDone;

  static void Describe(auto& d) {
    d.Field("toolTag", &RubFade::toolTag);
    d.Field("value", &RubFade::value);
    d.Field("step", &RubFade::step);
    d.Field("threshold", &RubFade::threshold);
    d.Field("fadeSeconds", &RubFade::fadeSeconds);
    d.Field("smears", &RubFade::smears);
    d.Field("linked", &RubFade::linked);
    d.Field("appearing", &RubFade::appearing);
    d.Field("armed", &RubFade::armed);
    d.Field("needsMoving", &RubFade::needsMoving);
    d.Field("onDone", &RubFade::onDone);
  }

  void Arm();  // with its collider
  void Disarm();
  bool IsArmed() const { return armed; }
  bool IsDone() const { return done; }
  void Rub();  // one step
  void OnCreate() override;
  void OnContactStay(Collider& tool) override;

 private:
  void Show();
  bool begun = false, done = false;
};
