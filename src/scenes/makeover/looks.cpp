/*
 * Three ways to change a look: by the player's choice, by a swap behind a black screen, and by
 * spraying whichever hair is on.
 */
#include "scenes/makeover/looks.h"

#include "treatment/wear.h"

namespace {
constexpr float kComesNear = 1, kIsAdmired = 1;
}

Routine ChosenLook::Script() {
  co_await Choose(choices);
  VibrateSoftly();
  Play("MakeupSelectionButton");
  Wear(*guest, families, choice);
  for (const Ref<Object>& one : old) one->SetActive(false);
  for (const Ref<Object>& one : alongside) one->SetActive(true);
  Cheer(guest);
  co_await Seconds(kIsAdmired);
}

Routine HairChangeGirlAsmr::Script() {
  const Looking guest(Eyes::Open);
  PanTo(View{.place = {0, near}}, kComesNear);
  // The swap is the same code as the ending, so running it again changes nothing.
  co_await BehindBlack([this] { Ended(); });
  co_await Seconds(kIsAdmired);
}

void HairChangeGirlAsmr::Ended() {
  for (const Ref<Object>& one : old) one->SetActive(false);
  for (const Ref<Object>& one : hairs) one->SetActive(true);
}

Routine HairSpraying::Script() {
  for (size_t i = 0; i < hairs.size(); ++i) {
    // Both lists share an index: if only hairs[2] is on, only sprayed[2] is added to what the
    // rubbing works on.
    if (hairs[i]->ActiveSelf()) rub.inside.push_back(sprayed[i]);
  }
  return MaskingControllerGirlAsmr::Script();
}
