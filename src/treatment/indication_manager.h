#pragma once
// The hand that shows what to do: from here to there, again and again. At most one is seen. The
// scene file has a table of its ways; both places the same: it taps there.
//
//   <IndicationManager>
//     <indicationsData id="Soap" startPosition="0.8 -3.4" endPosition="0.8 -3.4"/>
//     <indicationsData id="Soap Dust" startPosition="-1.4 1" endPosition="1.4 0.4"/>
//   </IndicationManager>
//
// A step shows them by its word Hint(id). Hints that are objects of the scene (templates/hints) are
// seen as long as a Shown lives, see shown.h.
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
  std::string handIndicationPrefab = "hints/hand";  // the hand's template
  static void Describe(auto& d) {
    d.Field("indicationsData", &IndicationManager::indicationsData);
    d.Field("handIndicationPrefab", &IndicationManager::handIndicationPrefab);
  }

  // No id: nothing is shown; an unknown one is also logged. `from`, `to`: the hand glides between these instead, such as from
  // where a tool was left to the spot that is next.
  void PlayIndication(std::string_view id, const Object* from = nullptr,
                      const Object* to = nullptr);
  void StopIndication();
  const IndicationsData* GetIndicationData(std::string_view id) const;

 private:
  Ref<Object> lastIndicationHand;
};
