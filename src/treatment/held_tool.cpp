/*
 * Brings a tool in from its place out of sight, lends it to the finger while it is armed, and
 * takes it out again. ComeIn only moves it; Arm switches on the colliders and the grip, and Disarm
 * takes both back, which also ends a hold. Grip does the carrying and calls Taken, Carried and
 * Released, where the pictures, the effect and the touch under the finger are handled. WithTip
 * tells whether a collider is the tip of a tool that is being led.
 */
#include "treatment/held_tool.h"

#include <algorithm>

#include "engine/control/controls.h"
#include "engine/motion/tween.h"
#include "engine/sprite/sprite.h"
#include "engine/touch/contacts.h"
#include "engine/view/camera.h"
#include "engine/view/input.h"
#include "engine/world/world.h"
#include "shell/input_gates.h"
#include "shell/vibration_manager.h"
#include "treatment/errand.h"
#include "treatment/touch_spot.h"
#include "treatment/tray.h"

namespace {
// The tip must reach all places, however far the handle sticks out.
constexpr vec2 kPassesTheEdge{-9};
constexpr float kBrought = 0.03f;  // of the view's height; who moves less has only pressed
constexpr float kWaits = 0.6f;     // then the finger has not only passed
}  // namespace

HeldTool::HeldTool() {
  reach = Reach::OnObject;
  atRelease = AtRelease::Snap;
  margin = kPassesTheEdge;
}

void HeldTool::OnCreate() {
  homeParent = Owner().Parent();
  // Where it stands when it is created is its place out of sight, to which GoOut returns it.
  away = Owner().Position();
  homeTurn = Owner().Turn();
  homeScale = Owner().Scale();
  if (!armed) Disarm();
  Show(false);
  mouseDown.Add(this, [this] {
    if (vibrates && VibrationManager::instance) VibrationManager::instance->VibrateLight();
  });
}

float HeldTool::ComeIn() {
  Owner().SetActive(true);
  // Comes first, since turn and scale change the bounds that are measured below.
  GoHome();
  if (restOnView != vec2(0)) {
    const vec2 middle = BoundsOf(Owner()).Centre() - Flat(Owner().WorldPosition());
    // It is the middle of the picture that shall rest there, so the distance from the object's own
    // place to that middle is taken off. Then the place becomes local to the home parent, as home
    // is.
    const vec3 place(Camera::Main()->ToWorld(restOnView) - middle, 0);
    home = vec3(Flat(homeParent ? homeParent->FromWorld(place) : place), Owner().Position().z);
  }
  if (comesIn.empty()) {
    const float seconds = comeSeconds > 0 ? comeSeconds : glideSeconds;
    Move(Owner(), Flat(home), seconds).Easing(Ease::OutBack);
    return seconds;
  }
  PlayTweens(Owner(), comesIn);
  float seconds = 0;
  for (const TweenAnimation* way : Owner().GetAll<TweenAnimation>()) {
    if (way->id != comesIn) continue;
    // The tweens run side by side, so the one that ends last counts: 0.2 of delay and 0.5 of way
    // outlast 0.6 without delay, and 0.7 is returned.
    seconds = std::max(seconds, way->delay + way->seconds);
    if (way->kind == TweenAnimation::Kind::Move)
      home = vec3(way->to.x, way->to.y, Owner().Position().z);
  }
  return seconds;
}

void HeldTool::GoOut() {
  // The finger must lose it first, or Carry would set its place against the tween.
  Disarm();
  GoHome();
  if (comesOut.empty()) Move(Owner(), Flat(away), comeSeconds > 0 ? comeSeconds : glideSeconds);
  else PlayTweens(Owner(), comesOut);
}

void HeldTool::GoHome() {
  // Stops what still moves it, so that an older tween does not work against the next one. Its
  // parent, turn and scale are restored here, but no position is set.
  Owner().Home().tweens->StopPlace(Owner());
  if (homeParent && Owner().Parent() != homeParent.Get()) Owner().SetParent(homeParent.Get());
  Owner().SetTurn(homeTurn);
  Owner().SetScale(homeScale);
}

void HeldTool::Arm() {
  armed = true;
  // Emptied before it runs, so it runs once and may itself set the next one.
  std::exchange(firstFree, {})();
  SwitchColliders();
  SetEnabled(true);
  // Comes last, as MayTake asks for armed. A locked tool is not given back to a waiting finger.
  if (!locked) TakeAgain();
}

void HeldTool::Disarm() {
  // Must come before the grip is switched off, which ends the hold. If the same finger gets the
  // tool back, takenAt stays, so IsLedAway counts from here.
  if (IsHeld()) takenAt = Owner().Home().input->WorldPlace();  // it may go on while a script works
  armed = false;
  SwitchColliders();
  SetEnabled(false);
}

// Two components of this kind may share an object: the one that is armed decides.
void HeldTool::SwitchColliders() {
  bool on = armed;
  for (const HeldTool* beside : Owner().GetAll<HeldTool>()) on = on || beside->armed;
  for (Collider* collider : Owner().GetAll<Collider>()) collider->SetEnabled(on);
  if (!tip) return;
  for (Collider* collider : tip->GetAll<Collider>()) collider->SetEnabled(on);
}

void HeldTool::Hang(Object& thing) {
  Object& holder = grasp ? *grasp : Owner();
  thing.SetParent(&holder);
  const Sprite* front = holder.Get<Sprite>();
  if (!front) front = Owner().GetBelow<Sprite>();
  for (Sprite* sprite : thing.GetAllBelow<Sprite>()) {
    sprite->mask = MaskUse::None;
    // All sprites of the thing get one and the same order; differences they had among themselves
    // are lost.
    if (front) sprite->layer = front->layer, sprite->order = front->order + 1;
  }
}

HeldTool* HeldTool::WithTip(const Collider& collider) {
  for (const Object* at = &collider.Owner(); at; at = at->Parent()) {
    for (HeldTool* tool : at->GetAll<HeldTool>()) {
      // A tool still catching up with the finger is passed over, so its tip is not reported until
      // it is led.
      if (!tool->armed || !tool->IsLed()) continue;
      // The first led tool on the way up decides: for another of its colliders, such as the
      // handle's, the answer is null.
      return &tool->Tip() == &collider.Owner() ? tool : nullptr;
    }
  }
  return nullptr;
}

// Under the loading panel it can only be let go.
void HeldTool::OnFrame() {
  if (!InputGates::Closed(kLoadingPanel) || Owner().Home().input->Up()) Grip::OnFrame();
}

void HeldTool::OnPress() {
  if (locked && MayTake()) locked();
  else Grip::OnPress();
}

vec2 HeldTool::TipPlace() const {
  const Collider* feels = tip ? tip->Get<Collider>() : nullptr;
  return feels ? feels->Centre() : Flat(Tip().WorldPosition());
}

bool HeldTool::MayTake() const {
  return armed && !InputGates::Closed(kLoadingPanel) && !Owner().Home().controls->OverControl();
}

void HeldTool::Taken() {
  inUse = true;
  waits = 0;
  Show(true);
  if (effect) effect->Play();
  std::exchange(firstPress, {})();
}

// The hint's hand stops where the finger must be, and so may the finger.
void HeldTool::Carried() {
  const World& world = Owner().Home();
  // Any movement starts the count anew. Once it is reached, the touch is tried again in each frame
  // until the finger moves.
  waits = world.input->Moved() == vec2(0) ? waits + world.frameSeconds : 0;
  if (waits >= kWaits) TouchUnderFinger();
}

void HeldTool::Released() {
  // Grip calls this at each lift and OnDisable calls it too; inUse lets it work once for each
  // Taken.
  if (!std::exchange(inUse, false)) return;
  Show(false);
  if (effect) effect->Stop();
  // A tool that is switched off while the finger stays down touches nothing here.
  if (Owner().Home().input->Up()) TouchUnderFinger();
}

bool HeldTool::IsLedAway() const {
  const float way = glm::distance(Owner().Home().input->WorldPlace(), takenAt);
  // Measured against the view, so zoom does not matter: with a view 10 high, the finger must have
  // gone more than 0.3.
  return way > kBrought * Camera::Main()->View().Size().y;
}

// A finger that has only pressed it, or that leads it from far off, brings it nowhere.
void HeldTool::TouchUnderFinger() const {
  const Errand* errand = Errand::Of(*this);
  if (!errand || errand->how != Errand::How::Brought) return;
  if (!IsLedAway() || !IsTakenItself()) return;
  const Contacts& contacts = *Owner().Home().contacts;
  for (const Collider* place : contacts.AllIn(contacts.Fingertip())) {
    // Only the first spot found is touched, even if the fingertip covers several.
    if (TouchSpot* spot = place->Get<TouchSpot>()) return spot->Touch();
  }
}

void HeldTool::OnDisable() {
  Grip::OnDisable();
  // Grip lets go here without calling the hook, so the pictures and the effect would stay as in
  // the hand.
  Released();
}

void HeldTool::Show(bool held) {
  if (idle) idle->SetActive(!held);
  if (inHand) inHand->SetActive(held);
}

void HeldTool::OnCheck(std::vector<std::string>& faults) const {
  std::vector<std::string> ways;
  for (const TweenAnimation* way : Owner().GetAll<TweenAnimation>()) ways.push_back(way->id);
  for (const std::string& way : {comesIn, comesOut}) {
    // An empty name is no fault: it stands for the plain glide.
    if (!way.empty() && std::ranges::find(ways, way) == ways.end())
      faults.push_back(UnknownName("tween", way, ways));
  }
  if (reach == Reach::OnObject && !Get<Collider>())
    faults.push_back("without a collider it cannot be taken");
  if (tip && !tip->Get<Collider>()) faults.push_back("without a collider its tip touches nothing");
}
