#include "treatment/indication_manager.h"

#include "engine/motion/tween.h"
#include "engine/touch/contacts.h"
#include "engine/world/world.h"
#include "treatment/camera_transition_manager.h"
#include "treatment/held_tool.h"
#include "treatment/press_spot.h"
#include "treatment/touch_spot.h"
#include "treatment/tray.h"

namespace {
constexpr float kOneWay = 0.5f;
constexpr vec2 kTapped{0.22f, -0.22f};
constexpr float kLeans = 0.15f;  // of its width; what stands upright hides under neither hand

vec2 PlaceOf(const Object& thing) {
  const Collider* collider = thing.Get<Collider>();
  return collider ? collider->Centre() : Flat(thing.WorldPosition());
}

vec2 MiddleOf(const Object& thing) {
  return thing.Get<Collider>() ? PlaceOf(thing) : BoundsOf(thing).Centre();
}

// Where a finger would take it and hide little of it: what is tapped near its corner.
vec2 HandleOf(const Object& thing) {
  if (const HeldTool* tool = thing.Get<HeldTool>()) return tool->Handle();
  return thing.Get<PressSpot>() ? PlaceOf(thing) + kTapped * BoundsOf(thing).Size() : PlaceOf(thing);
}

// The hand lies to the lower right of its fingertip, as many tools do: these, and their caps, are
// shown by a left one.
bool HidesUnderRightHand(const Object& thing) {
  const HeldTool* tool = thing.GetAbove<HeldTool>();
  if (!tool) return false;
  const Box all = BoundsOf(tool->Owner());
  const vec2 tip = PlaceOf(tool->tip ? *tool->tip : tool->Owner()) - all.Centre();
  const float lean = tip.y > 0 ? -tip.x : tip.x;
  return lean > kLeans * all.Size().x;
}

// Where it begins and ends. A spot answers to the finger that brings a tool; what is rubbed needs
// the tip, so the hand stays as far from it as the finger does that leads the tool.
std::pair<vec2, vec2> WayOf(const Object& at, const Object& to) {
  const HeldTool* tool = at.Get<HeldTool>();
  const std::pair<vec2, vec2> direct{HandleOf(at), HandleOf(to)};
  if (tool && to.Get<TouchSpot>()) return direct;
  for (const HeldTool* led : at.Home().FindEvery<HeldTool>()) {
    if (tool ? led != tool : !led->IsHeld()) continue;
    const vec2 finger = led->underFinger ? Flat(led->Owner().WorldPosition()) : led->Handle();
    const vec2 beside = finger - PlaceOf(led->tip ? *led->tip : led->Owner());
    return {direct.first + (tool ? vec2(0) : beside), MiddleOf(to) + beside};
  }
  return direct;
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
  lastIndicationHand->SetWorldPosition(HandleOf(*at));
  if (HidesUnderRightHand(*at)) lastIndicationHand->SetTurn(vec3(0, 180, 0));
  if (to) Lead(at, to);
}

// Each time from where the thing is by now: a tool may have left the hand.
Routine IndicationManager::Lead(Ref<Object> at, Ref<Object> to) {
  while (at && to) {
    const auto [from, goal] = WayOf(*at, *to);
    lastIndicationHand->SetWorldPosition(from);
    co_await MoveWorld(*lastIndicationHand, goal, kOneWay);
  }
  StopIndication();
}

void IndicationManager::StopIndication() {
  StopRoutines();
  if (lastIndicationHand) lastIndicationHand->Destroy();
  lastIndicationHand = nullptr;
}
