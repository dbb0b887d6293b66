#pragma once
// The eyes of a treated person. Each of their looks is a clip of the animator beside this, and
// stays until another is asked for.
//
//   <object name="eyes"><Animator clips="character/eyes-1"/><CharacterEyes/> ...
//   CharacterEyes::Instance->Look("SimpleEyeClose");
#include "services/sole_instance.h"

class CharacterEyes : public Sole<CharacterEyes> {
 public:
  void Look(const std::string& look);  // by none they stay as they are
};

// Pupils that look at the tool in use. Stands at the origin, their pictures below it.
class EyeBall : public Component {
 public:
  Ref<Object> target;  // without one they go back to their middle
  float speed = 1;     // world units a second
  static void Describe(auto& d) {
    d.Field("target", &EyeBall::target);
    d.Field("speed", &EyeBall::speed);
  }
  void OnFrame() override;
};
