/*
 * Stands in for an analytics service: a script decides whether its dependencies are available, and
 * events become lines of text. While collecting is on, each event is kept in memory and, if there
 * is a data folder, also written to a log there.
 */
#include "simulated/analytics_service.h"

#include "engine/world/world.h"

AnalyticsService& AnalyticsService::Live() { return World::Live().Its<AnalyticsService>(); }

std::string NameOf(DependencyStatus status) {
  switch (status) {
    case DependencyStatus::Available:
      return "Available";
    case DependencyStatus::UnavailableUpdating:
      return "UnavailableUpdating";
    case DependencyStatus::UnavailableOther:
      return "UnavailableOther";
  }
  // Only for a number that is none of the enum's values.
  return "unknown";
}

void AnalyticsService::CheckDependencies(Callback<DependencyStatus> answer) {
  dependencies.Answer([answer](Reply::Kind kind) {
    // Any reply but success counts as UnavailableOther; UnavailableUpdating is not answered here.
    answer(kind == Reply::Succeed ? DependencyStatus::Available
                                  : DependencyStatus::UnavailableOther);
  });
}

void AnalyticsService::LogEvent(const std::string& name, const EventParameters& parameters) {
  if (!collecting) return;
  std::string line = name;
  // An event "win" with level 3 and coins 20 might read "win level=3 coins=20".
  for (const auto& [key, value] : parameters) line += " " + key + "=" + value;
  sent.push_back(line);
  const auto& folder = World::Live().options.data;
  if (folder.empty()) return;
  // Opened at the first event that needs it and then left open for the following ones.
  if (!file.is_open()) file.open(folder / "analytics.log");
  file << line << std::endl;  // at once: the program may be killed any time
}
