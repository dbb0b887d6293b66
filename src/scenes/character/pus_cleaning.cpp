/*
 * Opens the first or second pus surface for rubbing and dirties the cotton bud as the share grows.
 * The end switches both surfaces off, whichever was open, and puts the eye's animator on its
 * Default clip.
 */
#include "scenes/character/pus_cleaning.h"

#include <algorithm>

#include "scenes/character/injection.h"

namespace {
constexpr float kDirtSeconds = 0.1f;
}

void PimplePusCleaningController::PlayIndication() {
  const InjectionData::InjectionAsset& eye = InjectionData::Instance->injectionAsset;
  const Ref<ScratchSurface> pus =
      isSecondEnabled ? eye.pus2ScratchCardObject : eye.pus1ScratchCardObject;
  pus->Owner().SetActive(true);
  Open(pus, eye.cleaningIndication);
}

void PimplePusCleaningController::Rubbed(float touched) {
  // The share is the bud's opacity, so one below zero counts as 0.
  Fade(*dirtyCottonBud, std::max(touched, 0.0f), kDirtSeconds);
}

void PimplePusCleaningController::Ending() {
  const InjectionData::InjectionAsset& eye = InjectionData::Instance->injectionAsset;
  eye.pus1ScratchCardObject->Owner().SetActive(false);
  eye.pus2ScratchCardObject->Owner().SetActive(false);
  eye.swellEyePimplePusAnimator->Play("Default");
}
