#include "treatment/indication_manager.h"

#include "engine/motion/tween.h"
#include "engine/touch/contacts.h"
#include "engine/world/world.h"
#include "treatment/camera_transition_manager.h"

namespace {
constexpr float kOneWay = 0.5f;

// Where a finger would take it.
vec2 PlaceOf(const Object& thing) {
  const Collider* collider = thing.Get<Collider>();
  return collider ? collider->Centre() : Flat(thing.WorldPosition());
}
}  // namespace

void IndicationManager::OnLateFrame() {
  const CameraTransitionManager* camera = CameraTransitionManager::Live();
  if (lastIndicationHand && camera) lastIndicationHand->SetScale(camera->SameOnScreen());
}

void IndicationManager::PlayIndication(Thing at, Thing to) {
  StopIndication();
  lastIndicationHand = Owner().Home().Instantiate(handIndicationPrefab, &Owner());
  if (!lastIndicationHand) return;
  lastIndicationHand->SetWorldPosition(PlaceOf(*at));
  if (to) Lead(at, to);
}

// Each time from where the thing is by now: a tool may have left the hand.
Routine IndicationManager::Lead(Ref<Object> at, Ref<Object> to) {
  while (at && to) {
    lastIndicationHand->SetWorldPosition(PlaceOf(*at));
    co_await MoveWorld(*lastIndicationHand, PlaceOf(*to), kOneWay);
  }
  StopIndication();
}

void IndicationManager::StopIndication() {
  StopRoutines();
  if (lastIndicationHand) lastIndicationHand->Destroy();
  lastIndicationHand = nullptr;
}
