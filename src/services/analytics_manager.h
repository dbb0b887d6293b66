#pragma once
// Brings up analytics and sends named events. It stands in the start scene and lives across scenes.
#include <string>

#include "engine/world/component.h"
#include "simulated/analytics_service.h"

class AnalyticsManager : public Component {
 public:
  enum class AnalyticsEnvironment { Development, Release };
  AnalyticsEnvironment analyticsEnvironment = AnalyticsEnvironment::Development;

  static inline bool FirebaseInitialized = false;
  static inline Event<> OnFirebaseInitialized;  // once, when the service has become ready

  // Sends one event. Blanks, "-" and ":" in its name become "_"; a name of more than 40 characters
  // is not sent; only a release sends at all. Before the service is ready nothing happens.
  static void TriggerFirebaseEvent(const std::string& name);
  static void TriggerFirebaseEvent(const std::string& name, const EventParameters& parameters);

  static void Describe(auto& d);

  void OnCreate() override;
  void OnStart() override;
  void OnDestroy() override;

 private:
  Routine CheckDependencies();
  void OnDependenciesChecked(DependencyStatus status);
  void InitializeFirebase();
  void AnalyticsLogin();

  static inline bool _canTriggerFirebaseEvent = false;
  DependencyStatus _dependencyStatus = DependencyStatus::UnavailableOther;
};

template <>
inline const EnumNames<AnalyticsManager::AnalyticsEnvironment>
    namesOf<AnalyticsManager::AnalyticsEnvironment> = {
        {"Development", AnalyticsManager::AnalyticsEnvironment::Development},
        {"Release", AnalyticsManager::AnalyticsEnvironment::Release}};

void AnalyticsManager::Describe(auto& d) {
  d.Field("analyticsEnvironment", &AnalyticsManager::analyticsEnvironment);
}
