/*
 * Washes the hair in steps that each bring in a tool and wait for the player to use it. Foam fades
 * its blobs to a set alpha, so the same code can lay foam on or take it off; the others rub a wet
 * patch away or pour shampoo.
 */
#include "scenes/old_face/hair_wash.h"

namespace {
constexpr float kShampooGoes = 1;
constexpr float kReaches = 0.5f, kPumps = 0.5f, kFalls = 0.7f, kSpreads = 0.7f;
constexpr vec2 kAboveHair{0.2f, 0.8f}, kPumped{0.1f, -0.15f};
}  // namespace

Routine Foam::Treat() {
  if (shows) shows->SetActive(true);
  std::vector<Ref<TouchSpot>> blobs;
  for (TouchSpot* blob : foam->GetAllBelow<TouchSpot>()) blobs.push_back(blob);
  co_await BringIn(tool);
  co_await TouchEach(
      tool, blobs, [this](Object& blob) { Touched(blob); }, leftOut);
  SendOut(tool);
  Cheer(tool->tip);
  // Gives the blob touched last the time to finish its fade.
  co_await Seconds(fadeSeconds);
}

void Foam::Touched(Object& blob) {
  Fade(blob, alpha, fadeSeconds);
  // The exchange empties the reference, so only the first touch starts this fade.
  if (fades) Fade(*std::exchange(fades, nullptr), 0, kShampooGoes);
}

Routine Hair_Tissue_Controller::Treat() {
  co_await BringIn(tool);
  co_await Wipe(tool, wet);
}

Routine Hair_Shampoo_Controller::Treat() {
  co_await BringIn(tool);
  co_await Touch(tool, place);
  Turn(*tool, leans, kReaches);
  co_await Reach(tool, place, kReaches, kAboveHair);
  const vec2 rest = Flat(shampooPin->Position());
  co_await Move(*shampooPin, rest + kPumped, kPumps);
  if (!sound.empty()) Play(sound);
  // The drop is placed only now, because the tip has moved with the bottle as it turned and
  // reached the hair.
  shampooDrops->SetWorldPosition(Flat(tool->tip->WorldPosition()));
  shampooDrops->SetActive(true);
  co_await MoveWorld(*shampooDrops, Flat(place->Owner().WorldPosition()), kFalls)
      .Easing(Ease::InQuad);
  shampooDrops->SetActive(false);
  // Not awaited: the pump rises while the shampoo spreads.
  Move(*shampooPin, rest, kPumps);
  co_await FadeIn(shampooLayer, kSpreads);
  Cheer(place);
}
