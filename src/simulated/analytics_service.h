#pragma once
// Takes the events that the game reports. They can be read in `analytics.log` in the game's data
// folder, one a line, anew at each start.
#include <fstream>
#include <string>
#include <utility>
#include <vector>

#include "engine/world/callback.h"
#include "simulated/script.h"

enum class DependencyStatus { Available, UnavailableUpdating, UnavailableOther };
std::string NameOf(DependencyStatus status);

using EventParameters = std::vector<std::pair<std::string, std::string>>;

class AnalyticsService {
 public:
  static AnalyticsService& Live();
  static constexpr const char* kLoginEvent = "login";

  Script dependencies;  // failing: UnavailableOther
  void CheckDependencies(Callback<DependencyStatus> answer);
  void EnableCollection() { collecting = true; }
  void LogEvent(const std::string& name, const EventParameters& parameters = {});

  bool collecting = false;
  std::vector<std::string> sent;  // "name" or "name key=value", newest last

 private:
  std::ofstream file;
};
