#pragma once
// The caps of a lens box open, and each lens is led onto its eye: first the right, then the left.
#include "scenes/character/makeup_step.h"

class EyeBallManager : public MakeupStep {
 public:
  Ref<Object> lensBox;  // holds "right-lens", "right-cap" and the same of the left
  static void Describe(auto& d) {
    MakeupStep::Describe(d);
    d.Field("lensBox", &EyeBallManager::lensBox);
  }

 protected:
  Routine Script() override;
  Routine PutIn(std::string side);
  void OpenCap(const std::string& side);
  void CloseCap(const std::string& side);
};
