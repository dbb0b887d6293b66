/*
 * Frames a step as a module of the level. OnStart fits the module to the camera's view, sets the
 * person's eyes and begins the script; Ended gives the eyes their last look and tells
 * NewLevelManager to go on. The other routines are tools for the scripts of derived steps.
 */
#include "scenes/character/module_step.h"

#include <cmath>
#include <glm/geometric.hpp>

#include "engine/base/log.h"
#include "engine/control/controls.h"
#include "engine/view/input.h"
#include "engine/world/world.h"
#include "scenes/character/character_eyes.h"
#include "scenes/character/new_character_manager.h"
#include "scenes/character/new_level_manager.h"

namespace {
constexpr float kMostAside = 0.5f;  // of a swipe's length: 30 degrees

bool IsStraight(vec2 swipe, Way way) {
  const float length = glm::length(swipe);
  const bool isLevel = way.left || way.right;
  const float aside = std::abs(isLevel ? swipe.y : swipe.x);
  // A swipe of (4, 1) is about 4.1 long and may stray by 2.06, so it passes; (4, 3) is 5 long and
  // strays by 3, over 2.5. A mere tap has length 0 and fails, since 0 is not less than 0.
  return way.Follows(swipe) && aside < kMostAside * length;
}
}  // namespace

void ModuleStep::OnStart() {
  ComeNear();
  // This runs beside the script, so the look may change only after Begin, once the tool is armed.
  if (tool) LookAtTool();
  else Look(eyes);
  if (!startLog.empty()) Log(startLog);
  Begin();
  if (canSkip) OfferSkip();
}

void ModuleStep::ComeNear() {
  const View whole = CameraTransitionManager::Live()->whole;
  const View seen = closeUp.size > 0 ? closeUp : whole;
  const float scale = seen.size / whole.size;
  Owner().SetScale(scale);
  // The middle of the whole view must land on the middle of the near one. With a scale of 0.5, a
  // whole view at y 2 and a near one at y 4, the module goes to y 3, and its point 2 comes to 1 +
  // 3 = 4.
  Owner().SetPosition(vec3(seen.place - whole.place * scale, 0));
  PanTo(seen);
}

Routine ModuleStep::LookAtTool() {
  const Until isThere{[this] { return tool->IsArmed(); }};
  co_await isThere;
  Look(eyes);
  LookAt(tool);
}

void ModuleStep::LookAt(Ref<HeldTool> moving) {
  for (EyeBall* pupils : Owner().Home().FindEvery<EyeBall>()) pupils->target = &moving->Owner();
}

Routine ModuleStep::LeadTo(Ref<TouchSpot> place) { return Touch(tool, place); }

void ModuleStep::OnCheck(std::vector<std::string>& faults) const {
  if (!CharacterEyes::Instance) return;
  const ClipSet& looks =
      Owner().Home().animators->Clips(CharacterEyes::Instance->Get<Animator>()->clips);
  for (const std::string& look : {eyes, eyesAfter}) {
    if (!look.empty() && !looks.Find(look))
      faults.push_back(UnknownName("look", look, looks.Names()));
  }
}

void ModuleStep::Look(const std::string& look) {
  if (CharacterEyes::Instance) CharacterEyes::Instance->Look(look);
}

void ModuleStep::Ended() {
  Look(eyesAfter);
  // A tool gets half a second to leave before the level moves on; without one there is nothing to
  // wait for.
  After(tool ? kWayOut : 0, [] { NewLevelManager::Instance->CheckAndLoadNextActivity(); });
}

Routine ModuleStep::ShowMadeUp() {
  co_await BehindBlack([] { NewCharacterManager::Instance->SwitchCharacter(); });
}

Routine ModuleStep::SwipeStraight(Way way) {
  const World& world = Owner().Home();
  const Input& input = *world.input;
  const Until pressed{[&world, &input] { return input.Down() && !world.controls->OverControl(); }};
  const Until lifted{[&input] { return !input.Held(); }};
  for (bool isSwiped = false; !isSwiped;) {
    co_await pressed;
    const vec2 from = input.Place();
    co_await lifted;
    // A crooked swipe counts for nothing, and the next one is measured from its own press.
    isSwiped = IsStraight(input.Place() - from, way);
  }
}
