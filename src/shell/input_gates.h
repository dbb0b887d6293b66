#pragma once
// Panels that keep tools from being touched. A tool names the gates that it respects:
//
//   if (InputGates::Closed(kLoadingPanel | kSettingPanel)) return;
//
// The last panel that comes or goes decides: with two of a kind, hiding one opens the gate.
#include "engine/world/component.h"

enum Gate : unsigned { kLoadingPanel = 1, kSettingPanel = 2, kUIPanel = 4 };

class InputGates {
 public:
  static bool Closed(unsigned gates) { return (closed & gates) != 0; }
  static void Set(Gate gate, bool isClosed) { closed = isClosed ? closed | gate : closed & ~gate; }

 private:
  static inline unsigned closed = 0;
};

template <Gate gate>
class GatePanel : public Component {
 public:
  void OnEnable() override { InputGates::Set(gate, true); }
  void OnDisable() override { InputGates::Set(gate, false); }
};

// On loading panels.
class CheckLoadingScreen : public GatePanel<kLoadingPanel> {
 public:
  static bool isLoadingPanelOpen() { return InputGates::Closed(kLoadingPanel); }
};

// On other panels that cover tools.
class UIScreen : public GatePanel<kUIPanel> {
 public:
  static bool IsUIPanelActive() { return InputGates::Closed(kUIPanel); }
};
