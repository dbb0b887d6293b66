#pragma once
// Pupils that look at the tool in use.
#include "services/sole_instance.h"

// Stands at the origin, the pupils' pictures below it.
class Pupils : public Component {
 public:
  Ref<Object> target;  // looked at; without one the pupils go back to their middle
  float speed = 1;     // world units a second

  static void Describe(auto& d) {
    d.Field("target", &Pupils::target);
    d.Field("speed", &Pupils::speed);
  }
  void OnFrame() override;
};

class EyeBall : public Pupils {
 public:
  static inline Ref<EyeBall> Instance;
  void OnCreate() override { ClaimOrRemoveSelf(Instance, *this); }
};

// Those of the reddened eyes.
class RedEyeBall : public Pupils {
 public:
  static inline Ref<RedEyeBall> Instance;
  void OnCreate() override { ClaimOrRemoveSelf(Instance, *this); }
};
