#include "treatment/indication_manager.h"

#include <glm/geometric.hpp>

#include "engine/control/controls.h"
#include "engine/motion/tween.h"
#include "engine/touch/contacts.h"
#include "engine/view/camera.h"
#include "engine/view/input.h"
#include "engine/world/world.h"
#include "treatment/camera_transition_manager.h"
#include "treatment/tray.h"

namespace {
constexpr float kSettles = 0.3f, kHesitates = 1;  // before a hand comes: to what is new, and known
constexpr float kTrembles = 20;                   // no movement yet; on the view
constexpr float kTakes = 0.4f, kGlides = 0.8f, kRests = 0.7f;  // one round
constexpr float kPressed = 0.86f;
constexpr Box kRoomForHand{{-540, -560}, {330, 960}};  // to the lower right of its fingertip
constexpr float kCorner = 0.3f;                        // of what is tapped, from its middle
constexpr float kAside = 0.03f;  // at most, from the middle of what is tapped; of the view's height
constexpr float kLeans = 0.15f;  // of its width; what stands upright hides under neither hand

// The hand lies to the lower right of its fingertip, as many tools do: these are shown by a left
// one.
bool HidesUnderRightHand(const HeldTool& tool) {
  const Box all = BoundsOf(tool.Owner());
  const vec2 tip = tool.TipPlace() - all.Centre();
  const float lean = tip.y > 0 ? -tip.x : tip.x;
  return lean > kLeans * all.Size().x;
}

// Small things stay seen beside the fingertip. At the right and at the foot of the view the hand
// comes from the other side.
void Tap(Object& hand, const Object& thing) {
  const Camera& camera = *Camera::Main();
  const Collider* collider = thing.Get<Collider>();
  vec2 size = BoundsOf(thing).Size();
  if (size == vec2(0) && collider) size = collider->Bounds().Size();  // its picture is elsewhere
  const vec2 middle = PlaceOf(thing), seen = camera.ToView(middle);
  const bool isRight = seen.x > kRoomForHand.high.x, isLow = seen.y < kRoomForHand.low.y;
  const vec2 aside = glm::min(size * kCorner, vec2(kAside * camera.View().Size().y));
  hand.SetWorldPosition(middle + aside * vec2(isRight ? -1 : 1, isLow ? 1 : -1));
  hand.SetTurn(vec3(isLow ? 180 : 0, isRight ? 180 : 0, 0));
}

// Where the hand is when the tip is at those places: it holds the tool's handle, and ends where a
// finger must be. A tool that comes under the finger it holds by the tip.
std::vector<vec2> Hands(const Errand& errand, const std::vector<vec2>& way) {
  const HeldTool* tool = errand.tool.Get();
  if (!tool || tool->underFinger || way.front() != tool->TipPlace()) return way;
  const vec2 handle = tool->IsHeld() ? tool->Owner().Home().input->WorldPlace() : tool->Handle();
  std::vector<vec2> hands{handle};
  for (size_t i = 1; i < way.size(); ++i) hands.push_back(tool->FingerFor(way[i]));
  return hands;
}

float Patience(const Errand& errand) {
  return !errand.IsNew() ? kHesitates : errand.gesture ? 0 : kSettles;
}
}  // namespace

void IndicationManager::OnLateFrame() {
  const Errand* errand = Errand::Live();
  const int now = errand ? errand->number : 0;
  const bool isOther = now != std::exchange(number, now);
  if (isOther) Hide();
  if (!errand) return;
  rests += Owner().Home().frameSeconds;
  const bool isAtWork = IsFingerAtWork(*errand);
  if (isAtWork || (isOther && !errand->IsNew())) rests = 0;
  if (isAtWork || rests < Patience(*errand)) Hide();
  else Show(*errand);
}

bool IndicationManager::IsFingerAtWork(const Errand& errand) {
  if (Owner().Home().controls->OverControl(vec2(0))) return true;  // on a panel
  if (errand.gesture) return errand.goesOn;
  if (errand.tool && errand.tool->IsGliding()) return true;  // soon it can be taken
  const Input& input = *Owner().Home().input;
  const bool moves = input.Held() && glm::distance(input.Place(), restsAt) > kTrembles;
  if (!moves && !input.Down() && !input.Up()) return false;
  restsAt = input.Place();
  return true;
}

void IndicationManager::Show(const Errand& errand) {
  if (errand.gesture) {
    shownGesture = errand.gesture;
    return shownGesture->SetActive(true);
  }
  const int legs = int(way.size()) - 1;
  if (legs > 0 && gone >= kTakes + kGlides * legs + kRests) Hide();
  if (!lastIndicationHand) {  // from where the tool is by now
    way = errand.Way();
    if (way.empty()) return;
    hands = Hands(errand, way);
    const std::string& hand = way.size() > 1 ? handIndicationPrefab : tapIndicationPrefab;
    lastIndicationHand = Owner().Home().Instantiate(hand, &Owner());
    if (lastIndicationHand) lastIndicationHand->SetActive(true);
  }
  if (lastIndicationHand) Lead(errand);
}

void IndicationManager::Lead(const Errand& errand) {
  gone += Owner().Home().frameSeconds;
  const float size =
      CameraTransitionManager::Live() ? CameraTransitionManager::Live()->SameOnScreen() : 1;
  if (way.size() == 1) {
    lastIndicationHand->SetScale(size);
    return Tap(*lastIndicationHand, *errand.pressed);
  }
  const float legs = glm::clamp((gone - kTakes) / kGlides, 0.0f, float(way.size() - 1));
  const size_t leg = std::min(size_t(legs), way.size() - 2);
  const float part = Eased(Ease::InOutQuad, legs - leg);
  const vec2 place = glm::mix(way[leg], way[leg + 1], part);
  lastIndicationHand->SetScale(size * glm::mix(1.0f, kPressed, Clamp01(gone / kTakes)));
  const HeldTool* tool = errand.tool.Get();
  lastIndicationHand->SetWorldPosition(glm::mix(hands[leg], hands[leg + 1], part));
  if (tool) lastIndicationHand->SetTurn(vec3(0, HidesUnderRightHand(*tool) ? 180 : 0, 0));
  if (!ghost) {
    ghost = &Owner().Home().Create("ghost", &Owner()).Add<Ghost>();
    ghost->layer = "Hints";
    ghost->order = -1;
    if (tool) ghost->Copy(tool->Owner(), tool->inHand.Get(), tool->idle.Get());
    else ghost->Copy(*errand.pressed);
  }
  ghost->beside = place - (tool ? tool->TipPlace() : way.front());
}

void IndicationManager::Hide() {
  if (lastIndicationHand) lastIndicationHand->Destroy();
  if (ghost) ghost->Owner().Destroy();
  if (shownGesture) shownGesture->SetActive(false);
  lastIndicationHand = shownGesture = nullptr;
  ghost = nullptr;
  way.clear();
  gone = 0;
}
