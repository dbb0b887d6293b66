#pragma once
// The hand that shows what to do: from here to there, again and again. At most one is seen.
#include <string>
#include <string_view>
#include <vector>

#include "services/sole_instance.h"

class IndicationManager : public Sole<IndicationManager> {
 public:
  struct IndicationsData {
    std::string id;
    vec3 startPosition{0}, endPosition{0}, rotation{0};
    static void Describe(auto& d) {
      d.Field("id", &IndicationsData::id);
      d.Field("startPosition", &IndicationsData::startPosition);
      d.Field("endPosition", &IndicationsData::endPosition);
      d.Field("rotation", &IndicationsData::rotation);
    }
  };
  std::vector<IndicationsData> indicationsData;
  std::string handIndicationPrefab;  // the hand's template
  static void Describe(auto& d) {
    d.Field("indicationsData", &IndicationManager::indicationsData);
    d.Field("handIndicationPrefab", &IndicationManager::handIndicationPrefab);
  }

  // An unknown id shows nothing. `from`, `to`: the hand glides between these instead, such as from where a tool
  // was left to the spot that is next.
  void PlayIndication(std::string_view id, const Object* from = nullptr, const Object* to = nullptr);
  void StopIndication();
  const IndicationsData* GetIndicationData(std::string_view id) const;

 private:
  Ref<Object> lastIndicationHand;
};
