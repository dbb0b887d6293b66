#include "treatment/indication_manager.h"

#include "engine/log.h"
#include "engine/tween.h"
#include "engine/world.h"

namespace {
constexpr float kOneWay = 0.5f;
}

const IndicationManager::IndicationsData* IndicationManager::GetIndicationData(
    std::string_view id) const {
  for (const IndicationsData& data : indicationsData) {
    if (data.id == id) return &data;
  }
  return nullptr;
}

void IndicationManager::PlayIndication(std::string_view id, const Object* from, const Object* to) {
  StopIndication();
  if (id.empty()) return;
  const IndicationsData* data = GetIndicationData(id);
  if (!data) {
    LogError("there is no hint '" + std::string(id) + "'");
    return;
  }
  lastIndicationHand = Owner().Home().Instantiate(handIndicationPrefab, &Owner());
  lastIndicationHand->SetPosition(data->startPosition);
  if (from) lastIndicationHand->SetWorldPosition(Flat(from->WorldPosition()));
  lastIndicationHand->SetTurn(data->rotation);
  const vec3 goal = to ? vec3(Flat(to->WorldPosition()), 0) : data->endPosition;
  if (from || goal != data->startPosition) {
    Move(*lastIndicationHand, goal, kOneWay).Loops(-1, Loop::Restart);
  }
}

void IndicationManager::StopIndication() {
  if (lastIndicationHand) lastIndicationHand->Destroy();
  lastIndicationHand = nullptr;
}
