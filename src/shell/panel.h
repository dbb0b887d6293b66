#pragma once
// A panel that pops up whenever its object is switched on. Buttons open and close it by its
// operations.
#include <string>

#include "engine/world/component.h"

class Panel : public Component {
 public:
  Ref<Object> frame;  // grows into place; none: the panel is simply there
  std::string sound = "panel-open";
  float seconds = 0;  // after which it goes by itself; 0: it stays
  static void Describe(auto& d) {
    d.Field("frame", &Panel::frame);
    d.Field("sound", &Panel::sound);
    d.Field("seconds", &Panel::seconds);
    d.Operation("Open", &Panel::Open);
    d.Operation("Close", &Panel::Close);
  }
  void Open() { Owner().SetActive(true); }
  void Close() { Owner().SetActive(false); }
  void OnEnable() override;
};

// Only hides what it stands on, a second after each showing.
class disableNoRewardPanel : public Panel {
 public:
  disableNoRewardPanel() {
    sound.clear();
    seconds = 1;
  }
  static void Describe(auto& d) { Panel::Describe(d); }
};
