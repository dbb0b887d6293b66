#pragma once
// A place for a dab of cream: a tube is led here, squeezes, and there it is.
#include "engine/sound/sound.h"
#include "scenes/character/activities.h"

class TubeTrigger : public ListedSpot {
 public:
  vec3 toolOffset{0};  // of the tube to the dab
  static void Describe(auto& d) {
    ListedSpot::Describe(d);
    d.Field("toolOffset", &TubeTrigger::toolOffset);
  }
  void OnItemTrigger(Object& tool) override { StartAnimation(&tool); }

 protected:
  struct Cream {
    const char* clip;  // of the tube
    float seconds;     // from its sound to the dab; kUntilResumed: the clip's end tells
    Ref<Object> indication;
    Ref<AudioSource> sound;
    ActivityCount& count;
  };
  static constexpr float kUntilResumed = -1;
  virtual Cream Uses() const = 0;
  virtual void Begun(Object& /*tool*/) {}  // the tube's clip runs
  bool resumed = false;

 private:
  Routine StartAnimation(Ref<Object> tool);
};
