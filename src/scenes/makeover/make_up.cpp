/*
 * A look is chosen, the tool is filled to match it, and rubbing paints that look on. The tool
 * comes before or after the choice, as choosesFirst says. The lipstick variant only swaps the
 * lists and then runs the same script.
 */
#include "scenes/makeover/make_up.h"

#include <optional>

#include "scenes/makeover/rewarded_change.h"
#include "treatment/mean_colour.h"

namespace {
constexpr float kCapMoves = 0.5f, kOffScreen = 50;
constexpr float kComesNear = 1;
}  // namespace

Routine MakeUpStep::Script() {
  const Looking guest(eyes);
  std::optional<CloseUp> camera;
  // Held in an optional so that the close-up lasts to the end of the script, and is made only when
  // near is above zero.
  if (near > 0) camera.emplace(View{.place = {0, near}}, kComesNear);
  if (kit) co_await SlideIn(kit);
  if (!choosesFirst) co_await BringTool();
  // Choices count from 1, so choice 3 takes looks[2]; with no choices this 1 stands and the first
  // look is used.
  choice = 1;
  if (!choices.empty()) co_await Choose(choices);
  Play("MakeupSelectionButton");
  VibrateSoftly();
  const Ref<Object> look = looks.at(choice - 1);
  Fill(*look);
  if (choosesFirst) co_await BringTool();
  if (kit) co_await FillBrush();
  rub.inside.push_back(look);
  co_await Wash(&rub);
  if (!alongside.empty()) alongside.at(choice - 1)->SetActive(true);
}

void MakeUpStep::Fill(const Object& look) {
  if (!load) return;
  load->Owner().SetActive(true);
  if (loads.empty()) load->colour = MeanColour(*look.GetBelow<Sprite>()->picture);
  else load->picture = loads.at(choice - 1);
}

Routine MakeUpStep::BringTool() {
  co_await BringIn(rub.tool);
  if (cap) co_await OpenCap();
}

Routine MakeUpStep::OpenCap() {
  co_await Press(cap);
  Vibrate();
  Play(capSound);
  co_await Move(*cap, capGoes, kCapMoves).Relative().Easing(Ease::Linear);
  co_await MoveX(*cap, kOffScreen, kCapMoves).Easing(Ease::InQuad);
  cap->Owner().SetActive(false);
}

Routine LipstickControllerGirlAsmr::Script() {
  // Must come before the base script, which reads choices, looks and rub.
  if (damagedLips && !IsChanged(Feature::Lips)) {
    choices = lipsSticksDamagedIcons;
    looks = lipsSpritesBlackLadyDamaged;
    rub.outside = {damagedLips};
  }
  return MakeUpStep::Script();
}
