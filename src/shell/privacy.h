#pragma once
#include "engine/world/component.h"
#include "shell/links.h"
#include "simulated/phone.h"

// For a button of its own that opens the privacy page.
class Privacy : public Component {
 public:
  static void Describe(auto& d) { d.Operation("Pri", &Privacy::Pri); }
  void Pri() { Phone::Live().OpenUrl(links::kPrivacy); }
};
