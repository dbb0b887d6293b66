/*
 * After the inherited rubbing, swaps the black head layers and awaits the drying clip.
 */
#include "scenes/character/nose_mask.h"

Routine NewNoseMaskController::Script() {
  co_await RubRun::Script();
  SendOut(tool);
  beforeNoseBlackHeadLayers->SetActive(false);
  afterNoseBlackHeadLayers->SetActive(true);
  co_await PlayClip(noseMask, "Dries");
}
