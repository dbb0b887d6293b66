#pragma once
// The settings of the simulated services in the playable game, assets/settings/simulated.xml: how
// often and how fast ads load, whether there is internet, what the remote configuration holds.
#include <string>

#include "engine/world/component.h"

void ReadSimulatedSettings(const DataNode& settings);

// Stands in the start scene and reads the file before any service answers.
class SimulatedServices : public Component {
 public:
  std::string settings = "simulated";
  static void Describe(auto& d) { d.Field("settings", &SimulatedServices::settings); }
  void OnCreate() override;
};
