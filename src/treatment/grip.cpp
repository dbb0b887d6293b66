/*
 * Ties an object to a finger from the press to the lift. A press comes through OnFrame or OnPress,
 * depending on reach, to Take and Hold; from then on Carry sets the place in each frame until
 * Release. Hold keeps the number of the press, which tells the finger that has the object from a
 * later one. What follows a lift waits for OnLateFrame, so that a script can have the object
 * first.
 */
#include "treatment/grip.h"

#include <algorithm>
#include <glm/geometric.hpp>

#include "engine/control/controls.h"
#include "engine/touch/contacts.h"
#include "engine/view/camera.h"
#include "engine/view/input.h"
#include "engine/world/world.h"
#include "treatment/tray.h"

namespace {
constexpr float kCatchUp = 15;  // a second; the finger went on while a script had the tool
constexpr float kCaughtUp = 0.05f;
// Where a handle can be seen and pressed: above the banner, below the buttons and Skip.
constexpr Box kInSight{{-480, -780}, {480, 600}};  // on the view
constexpr float kUnseen = 1;                       // too little to move for
}  // namespace

void Grip::OnFrame() {
  World& world = Owner().Home();
  const Input& input = *world.input;
  // Under a full-screen ad nobody saw it lift.
  if (held && !HasFinger()) Release();
  if (reach == Reach::Anywhere && input.Down() && input.Held() && !world.controls->OverControl() &&
      MayTake())
    Take(input.WorldPlace());
  if (held) Carry();
  if (!input.Up()) return;
  // In the frame of the lift HasFinger is still true, so the object has just been carried to the
  // last place and is still held here.
  if (held) world.contacts->FeelNow();
  Release();
}

void Grip::OnLateFrame() {
  // Hold and OnDisable clear this, so an object that is taken again or switched off before the
  // frame ends neither snaps nor glides.
  if (std::exchange(dropped, false)) {
    if (atRelease == AtRelease::Snap) Owner().SetPosition(home);
    if (atRelease == AtRelease::Glide) GlideHome();
  }
  const vec2 place = Flat(Owner().WorldPosition());
  // An object that moved since the last late frame is left alone, so this does not interfere with
  // a tween or script that is moving it.
  const bool rests = std::exchange(lastPlace, place) == place;
  if (rests && !held) ComeIntoSight();
}

void Grip::ComeIntoSight() {
  const Camera* camera = Camera::Main();
  if (!camera || glide.Running()) return;
  const vec2 handle = camera->ToView(Handle());
  const vec2 seen = glm::clamp(handle, kInSight.low, kInSight.high);
  if (glm::distance(seen, handle) < kUnseen) return;
  // The object moves by what its handle lacks: a handle at 500 across the view is brought to 480,
  // so the way is 20 to the left, turned into world units.
  const vec2 way = camera->ToWorld(seen) - camera->ToWorld(handle);
  glide = MoveWorld(Owner(), lastPlace + way, glideSeconds);
}

vec2 Grip::Handle() const {
  const Collider* collider = Get<Collider>();
  return reach == Reach::OnObject && collider ? collider->Centre() : BoundsOf(Owner()).Centre();
}

vec2 Grip::TipPlace() const { return Flat(Owner().WorldPosition()); }

FullReach Grip::TakenAt(vec2 finger, vec2 by) const {
  const Camera* camera = Camera::Main();
  if (!camera) return {};
  // Where the tip will be once the object keeps this distance to the finger, not where it is while
  // it still catches up.
  const vec2 tip = finger + by + TipPlace() - Flat(Owner().WorldPosition());
  return {camera->ToView(finger), camera->ToView(tip)};
}

vec2 Grip::FingerFor(vec2 tipPlace) const {
  const Camera& camera = *Camera::Main();
  const vec2 by = underFinger ? vec2(0) : Flat(Owner().WorldPosition()) - Handle();
  // A finger that holds it has gathered room on its way, which counts here; otherwise a fresh take
  // by the handle is assumed.
  const FullReach taken = held && isOnIt ? reaches : TakenAt(Handle(), by);
  return camera.ToWorld(taken.FingerFor(camera.ToView(tipPlace)));
}

void Grip::OnPress() {
  if (reach == Reach::OnObject && MayTake()) Take(Owner().Home().input->WorldPlace());
}

void Grip::OnDisable() {
  LetGo();
  dropped = false;
}

// By a finger that has not had it before, as that was there.
void Grip::Take(vec2 finger) {
  isOnIt =
      reach == Reach::OnObject || BoundsOf(Owner()).Overlaps(Owner().Home().contacts->Fingertip());
  takenAt = finger;
  Hold(underFinger ? vec2(0) : Flat(Owner().WorldPosition()) - finger);
  mouseDown();
}

void Grip::TakeAgain() {
  const Input& input = *Owner().Home().input;
  if (held || !input.Held() || !MayTake()) return;
  // The same finger goes on with its old grasp. Hold does not raise mouseDown; Take does.
  if (HasFinger()) return Hold(grasp);
  // This press has already taken a tool. Only one that works under the finger may still have it.
  if (!underFinger && input.usedPress == input.pressNumber) return;
  if (reach == Reach::Anywhere) return Take(input.WorldPlace());
  for (const vec2 finger : {input.WorldPlace(), input.WorldPlacePressed()}) {
    if (IsUnder(finger)) return Take(finger);
  }
}

bool Grip::IsUnder(vec2 finger) const {
  const Collider* area = Get<Collider>();
  const vec2 size = Owner().Home().contacts->Fingertip().Size();
  return area && area->Bounds().Overlaps(Box{finger - size / 2.0f, finger + size / 2.0f});
}

void Grip::Hold(vec2 by) {
  dropped = false;
  held = true;
  Input& input = *Owner().Home().input;
  press = input.usedPress = input.pressNumber;
  grasp = by;
  // It starts from the distance it has now, so that nothing jumps; Carry then brings it to the
  // grasp.
  distance = FromFinger();
  reaches = isOnIt ? TakenAt(input.WorldPlace(), by) : FullReach();
  glide.Stop();
  if (sound) sound->PlayIfSilent();
  Taken();
}

bool Grip::HasFinger() const {
  const Input& input = *Owner().Home().input;
  return input.pressNumber == press && (input.Held() || input.Up());
}

vec2 Grip::FromFinger() const {
  return Flat(Owner().WorldPosition()) - Owner().Home().input->WorldPlace();
}

void Grip::Carry() {
  World& world = Owner().Home();
  if (distance != grasp) {
    // At 60 frames a second this closes a quarter of the gap in each frame. The end is set
    // exactly, because IsLed compares the two for equality.
    distance = glm::mix(distance, grasp, Clamp01(world.frameSeconds * kCatchUp));
    if (glm::distance(distance, grasp) < kCaughtUp) distance = grasp;
  }
  vec2 place = world.input->WorldPlace() + distance;
  if (const Camera* camera = Camera::Main()) {
    const vec2 nearer = reaches.Nearer(world.input->Place());
    // Nearer gives a way, not a place: taking off the world place of the view's zero leaves only
    // the way.
    place += camera->ToWorld(nearer) - camera->ToWorld(vec2(0));
    const Box view = camera->View();
    const vec2 low = view.low + margin, high = view.high - margin;
    // Margins that leave no room would put low above high, for which clamp has no defined result.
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

void Grip::GlideHome() {
  glide.Stop();
  glide = Move(Owner(), home, glideSeconds);
}

void Grip::Release() {
  // Must be read before LetGo clears held. After a lift that held nothing it is false, yet the
  // hook and the event still run.
  dropped = held;
  LetGo();
  Released();
  mouseUp();
}
