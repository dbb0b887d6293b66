#pragma once
// What the treatments of the makeover scenes say besides the words of step.h.
#include "treatment/eyes_manager.h"
#include "treatment/step.h"

// How a guest looks during a treatment; afterwards he blinks.
enum class Eyes { Blink, Open, Shut };
template <>
inline const EnumNames<Eyes> namesOf<Eyes> = {
    {"Blink", Eyes::Blink}, {"Open", Eyes::Open}, {"Shut", Eyes::Shut}};

class Looking {
 public:
  explicit Looking(Eyes how);
  ~Looking();
  Looking(const Looking&) = delete;

 private:
  Ref<EyesManager> eyes;
};

class MakeoverStep : public Step {
 public:
  Eyes eyes = Eyes::Blink;
  static void Describe(auto& d) {
    Step::Describe(d);
    d.Field("eyes", &MakeoverStep::eyes);
  }

 protected:
  // With a hand that shows it at that thing, or so far beside it.
  Routine SwipeAsShown(Way way, Thing at, vec2 beside = vec2(0));
  // They slide in, and out, by tweens "In" and "Out" of theirs.
  Routine SlideIn(Ref<Object> thing);
  void SlideOut(Ref<Object> thing);
  // It is seen at the one, and falls to the other.
  Routine Drip(Ref<Object> drop, Thing from, Thing to);
  // The tool goes from place to place by itself; at each a drop falls and becomes the patch there.
  Routine Serve(Ref<HeldTool> tool, std::vector<Ref<Object>> patches, Ref<Object> drop,
                std::string sound = "");
};
