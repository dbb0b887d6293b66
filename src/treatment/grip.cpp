#include "treatment/grip.h"

#include <algorithm>

#include "engine/camera.h"
#include "engine/contacts.h"
#include "engine/controls.h"
#include "engine/input.h"
#include "engine/tween.h"
#include "engine/world.h"

namespace {
constexpr float kCatchUp = 15;  // a second; the finger went on while a script had the tool
}  // namespace

void Grip::OnFrame() {
  World& world = Owner().Home();
  const Input& input = *world.input;
  if (reach == Reach::Anywhere && input.Down() && !world.controls->OverControl() && MayTake())
    wanted = true;
  if (input.Up()) wanted = false;
  if (isAnimationPlaying) {
    if (freezingDrops) LetGo();
    if (held && input.Up()) Release();
    if (held) distance = FromFinger();
    return;
  }
  if (wanted) Take();
  if (held) Carry();
  if (input.Up()) Release();
}

void Grip::OnPress() {
  if (reach == Reach::OnObject && !isAnimationPlaying && MayTake()) Take();
}

void Grip::OnDisable() { LetGo(); }

void Grip::Take() {
  wanted = false;
  held = true;
  press = Owner().Home().input->pressNumber;
  grasp = distance = FromFinger();
  if (sound) sound->PlayIfSilent();
  Taken();
  mouseDown();
}

void Grip::TakeAgain() {
  const Input& input = *Owner().Home().input;
  if (held || !input.Held() || input.pressNumber != press || !MayTake()) return;
  const vec2 asBefore = grasp;
  Take();
  grasp = asBefore;
}

vec2 Grip::FromFinger() const {
  return Flat(Owner().WorldPosition()) - Owner().Home().input->WorldPlace();
}

void Grip::Carry() {
  World& world = Owner().Home();
  if (distance != grasp)
    distance = glm::mix(distance, grasp, Clamp01(world.frameSeconds * kCatchUp));
  vec2 place = world.input->WorldPlace() + distance;
  if (const Camera* camera = Camera::Main()) {
    const Box view = camera->View();
    const vec2 low = view.low + margin, high = view.high - margin;
    if (low.x < high.x && low.y < high.y) place = glm::clamp(place, low, high);
  }
  Owner().SetWorldPosition(vec3(place, 0));
  world.contacts->CarriedByFinger(Owner());
  Carried();
}

void Grip::LetGo() {
  if (!held) return;
  held = false;
  if (sound) sound->Stop();
}

void Grip::Release() {
  const bool wasHeld = held;
  LetGo();
  if (wasHeld && atRelease == AtRelease::Snap) Owner().SetPosition(home);
  if (wasHeld && atRelease == AtRelease::Glide) Move(Owner(), home, glideSeconds);
  Released();
  mouseUp();
}
