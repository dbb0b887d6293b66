#pragma once
// A tube lays glue on a strip of lashes, which is led onto her shut eye: first the left one, then
// the right.
#include "scenes/character/makeup_step.h"

class EyeLashManager : public MakeupStep {
 protected:
  Routine Script() override;
  Routine PutOn(std::string side);
  void Cut(Sprite& strip) const;
};
