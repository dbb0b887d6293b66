#pragma once
// A panel that pops up whenever its object is switched on. Buttons open and close it by its
// operations.
#include <string>

#include "engine/component.h"

class Panel : public Component {
 public:
  Ref<Object> frame;  // grows into place; none: the panel is simply there
  std::string sound = "panel-open";
  static void Describe(auto& d) {
    d.Field("frame", &Panel::frame);
    d.Field("sound", &Panel::sound);
    d.Operation("Open", &Panel::Open);
    d.Operation("Close", &Panel::Close);
  }
  void Open() { Owner().SetActive(true); }
  void Close() { Owner().SetActive(false); }
  void OnEnable() override;
};
