#include "treatment/indication_manager.h"

#include "engine/motion/tween.h"
#include "engine/touch/contacts.h"
#include "engine/world/world.h"
#include "treatment/camera_transition_manager.h"
#include "treatment/errand.h"
#include "treatment/press_spot.h"
#include "treatment/tray.h"

namespace {
constexpr float kOneWay = 0.5f;
constexpr float kHesitates = 1;
constexpr vec2 kTapped{0.22f, -0.22f};
constexpr float kLeans = 0.15f;  // of its width; what stands upright hides under neither hand

vec2 PlaceOf(const Object& thing) {
  const Collider* collider = thing.Get<Collider>();
  return collider ? collider->Centre() : BoundsOf(thing).Centre();
}

// Where a finger would take it and hide little of it: what is tapped near its corner.
vec2 HandleOf(const Object& thing) {
  if (const HeldTool* tool = thing.Get<HeldTool>()) return tool->Handle();
  if (!thing.Get<PressSpot>()) return PlaceOf(thing);
  vec2 size = BoundsOf(thing).Size();
  if (size == vec2(0)) size = thing.Get<Collider>()->Bounds().Size();  // its picture is elsewhere
  return PlaceOf(thing) + kTapped * size;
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
}  // namespace

void IndicationManager::OnLateFrame() {
  RemindOfErrand();
  const CameraTransitionManager* camera = CameraTransitionManager::Live();
  if (lastIndicationHand && camera) lastIndicationHand->SetScale(camera->SameOnScreen());
}

void IndicationManager::PlayIndication(Thing at, Thing to) {
  ShowHand(*at);
  if (lastIndicationHand && to) Lead(at, to);
}

void IndicationManager::ShowHand(const Object& at) {
  StopIndication();
  lastIndicationHand = Owner().Home().Instantiate(handIndicationPrefab, &Owner());
  if (!lastIndicationHand) return;
  lastIndicationHand->SetWorldPosition(HandleOf(at));
  if (HidesUnderRightHand(at)) lastIndicationHand->SetTurn(vec3(0, 180, 0));
}

// Each time from where the thing is by now: a tool may have left the hand.
Routine IndicationManager::Lead(Ref<Object> at, Ref<Object> to) {
  co_await NextFrame();  // the word that follows tells what has to get there
  while (at && to) {
    const Errand* errand = Errand::Live();
    const auto fingerAt = [errand](const Object& thing) {
      return errand ? errand->FingerFor(PlaceOf(thing)) : PlaceOf(thing);
    };
    const vec2 goal = fingerAt(*to);
    lastIndicationHand->SetWorldPosition(at->Get<HeldTool>() ? HandleOf(*at) : fingerAt(*at));
    co_await MoveWorld(*lastIndicationHand, goal, kOneWay);
  }
  StopIndication();
}

void IndicationManager::RemindOfErrand() {
  const Errand* errand = Errand::Live();
  const bool isLying = errand && errand->tool && !errand->tool->IsHeld();
  isLeftLying = isLying ? isLeftLying + Owner().Home().frameSeconds : 0;
  if (!isLying && reminds) StopIndication();
  const bool isToldToTakeIt = lastIndicationHand && isLying && errand->tool->firstPress;
  if (isLeftLying < kHesitates || reminds || isToldToTakeIt || !errand->Next()) return;
  ShowHand(errand->tool->Owner());
  reminds = true;
  LeadOn(errand);
}

Routine IndicationManager::LeadOn(const Errand* errand) {
  while (errand == Errand::Live() && errand->Next()) {
    const vec2 goal = errand->FingerFor(*errand->Next());
    lastIndicationHand->SetWorldPosition(errand->tool->Handle());
    co_await MoveWorld(*lastIndicationHand, goal, kOneWay);
  }
  StopIndication();
}

void IndicationManager::StopIndication() {
  StopRoutines();
  if (lastIndicationHand) lastIndicationHand->Destroy();
  lastIndicationHand = nullptr;
  reminds = false;
}
