/*
 * Runs two treatments over the same kind of PimpleData. The first lets the player press and
 * squeeze each pimple that has a hole layer, then makes the rest vanish by themselves. The second
 * opens a box with a swipe, lays a patch on one pimple after another, and peels them all off
 * together. Steps that are not awaited run alongside the next ones, and each Ended sets the final
 * picture whatever step the script had reached.
 */
#include "scenes/character/pimple_patches.h"

#include <algorithm>
#include <glm/geometric.hpp>

#include "engine/base/log.h"
#include "engine/touch/contacts.h"
#include "engine/view/input.h"
#include "engine/world/world.h"
#include "scenes/character/pimples.h"

namespace {
constexpr float kStroke = 0.5f;
constexpr float kPusComes = 1, kPusGoes = 1;
constexpr vec2 kBeforeIt{0.7f, -0.9f};
constexpr float kPatchesWork = 1;
constexpr float kPeels = 0.5f;
constexpr vec2 kFarBelow{0, -50};
}  // namespace

Routine Character7PimplePinchController::Script() {
  Log("Activity Start");
  co_await BringIn(tool);
  // Two passes over one list: those with a hole layer need the tool, which is sent out before the
  // others go.
  for (const Ref<PimpleData>& pimple : pimples) {
    if (!pimple->pimpleHoleLayer) continue;
    co_await Press(pimple);
    co_await PressOut(pimple);
  }
  SendOut(tool);
  for (const Ref<PimpleData>& pimple : pimples) {
    if (!pimple->pimpleHoleLayer) co_await GoByItself(pimple);
  }
}

Routine Character7PimplePinchController::Press(Ref<PimpleData> pimple) {
  const Ref<TouchSpot> spot = pimple->pimpleLayer;
  co_await LeadTo(spot);
  const Shown ring(pimple->bufferObject);
  // Not awaited, so the ring fills during the strokes below.
  FillRing(pimple->bufferInnerObject, 2 * kStroke);
  co_await Reach(tool, spot, kStroke, kBeforeIt);
  Play("pimpleSound");
  pimple->pimpleHoleLayer->SetActive(true);
  co_await Reach(tool, spot, kStroke);
  co_await Reach(tool, spot, kStroke, kBeforeIt);
}

Routine Character7PimplePinchController::PressOut(Ref<PimpleData> pimple) {
  const Ref<TouchSpot> spot = pimple->pimpleLayer;
  co_await Squeeze(pimple->pinchIndication);
  Play("pimplePusSound");
  // Both fades run while the pus grows, all over the same second; only then does the pus fade.
  Fade(*spot, 0, kPusComes);
  Fade(*pimple->pimpleHoleLayer, 0, kPusComes);
  co_await Scale(*pimple->pusLayer, 1, kPusComes);
  co_await Fade(*pimple->pusLayer, 0, kPusGoes);
  Cheer(spot);
}

Routine Character7PimplePinchController::GoByItself(Ref<PimpleData> pimple) {
  if (!soundByThemselves.empty()) Play(soundByThemselves);
  Fade(*pimple->pimpleLayer, 0, kStroke);
  co_await Scale(*pimple->pusLayer, 1, kStroke);
  co_await Seconds(kStroke);
  // Not awaited: the next pimple begins while this pus still fades.
  Fade(*pimple->pusLayer, 0, kStroke);
}

// Also when it was skipped.
void Character7PimplePinchController::Ended() {
  for (const Ref<PimpleData>& pimple : pimples) {
    pimple->pimpleLayer->Owner().SetActive(false);
    Fade(*pimple->pusLayer, 0, kStroke);
    // Pimples that go by themselves have no hole layer.
    if (pimple->pimpleHoleLayer) pimple->pimpleHoleLayer->SetActive(false);
  }
  ModuleStep::Ended();
}

Routine Character7PimplePatchesController::Script() {
  Log("Activity Start");
  co_await BringIn(tool);
  Play("Any Object Comes in Screen");
  {
    // The inner block ends the errand as soon as the swipe is done, before the box opens.
    const Errand errand(swipe, true);
    co_await SwipeStraight(kLeft);
  }
  Log("left swipe");
  Play("pimplePatchOpen");
  co_await PlayClip(box, "Open");
  for (const Ref<PimpleData>& pimple : pimples) co_await LayOn(pimple);
  SendOut(tool);
  co_await WaitOnClock(kPatchesWork);
  co_await PeelAll();
}

Routine Character7PimplePatchesController::LayOn(Ref<PimpleData> pimple) {
  const Ref<TouchSpot> place = pimple->pimplePatchLayer;
  const vec2 there = place->Place();
  // A patch may already lie over this place, and then the player is not asked to bring one.
  // Otherwise the first of those left is taken.
  const auto early = std::ranges::find_if(patches, [there](const Ref<HeldTool>& patch) {
    return patch->Get<Collider>()->Holds(there);
  });
  const bool isThere = early != patches.end();  // laid on it before its turn
  // A copy of the Ref, not a reference into `patches`, because the entry is erased below while
  // `patch` is still being compared.
  const Ref<HeldTool> patch = isThere ? *early : patches.at(0);
  if (!isThere) co_await Touch(patch, place);
  Play("pimplePatchPlacing");
  co_await MoveWorld(*patch, Flat(place->Owner().WorldPosition()), kStroke);
  patch->Owner().SetActive(false);
  // The carried patch is hidden and struck off, so it can't be found for a later pimple; the
  // pimple's own patch layer is made visible in its place.
  std::erase(patches, patch);
  pimple->backLayer->SetActive(false);
  place->Get<Sprite>()->colour.a = 1;
  Cheer(place);
}

// Whichever the player presses is the next one: they look alike, so the two change places.
void Character7PimplePatchesController::OnFrame() {
  const World& world = Owner().Home();
  if (!world.input->Down() || world.controls->OverControl()) return;
  // The armed patch is the one the script waits for. With none armed a press changes nothing, and
  // finding one also proves that the list is not empty for the search below.
  const auto next = std::ranges::find_if(patches, &HeldTool::IsArmed);
  if (next == patches.end()) return;
  const vec2 finger = world.input->WorldPlace();
  const auto way = [finger](const Ref<HeldTool>& patch) {
    return glm::distance(Flat(patch->Owner().WorldPosition()), finger);
  };
  const auto pressed = std::ranges::min_element(patches, {}, way);
  // The nearest patch and the armed one trade positions, so the armed one comes to where the
  // finger pressed. If they are the same patch, nothing moves.
  const vec3 place = (*pressed)->Owner().Position();
  (*pressed)->Owner().SetPosition((*next)->Owner().Position());
  (*next)->Owner().SetPosition(place);
}

Routine Character7PimplePatchesController::PeelAll() {
  Play("pimplePatchRemove");
  for (const Ref<PimpleData>& pimple : pimples) {
    Animator& peel = *pimple->pimplePatchLayer->Get<Animator>();
    peel.SetEnabled(true);
    peel.Play("Peel");
  }
  // All the clips were started together, so one wait covers them, however many pimples there are.
  co_await Seconds(kPeels);
  for (const Ref<PimpleData>& pimple : pimples)
    Move(*pimple->pimplePatchLayer, kFarBelow, kStroke).Relative().Easing(Ease::InQuad);
  // The moves are not awaited themselves; this wait has their length, so they are over when the
  // routine ends.
  co_await Seconds(kStroke);
}

// Also when it was skipped.
void Character7PimplePatchesController::Ended() {
  // Hides marks and patches even if some were never laid on, so a skip leaves the same face as
  // playing to the end.
  for (const Ref<PimpleData>& pimple : pimples) {
    pimple->backLayer->SetActive(false);
    pimple->pimplePatchLayer->Owner().SetActive(false);
  }
  ModuleStep::Ended();
}
