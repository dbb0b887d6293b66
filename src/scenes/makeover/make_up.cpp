#include "scenes/makeover/make_up.h"

#include <optional>

#include "scenes/makeover/rewarded_change.h"

namespace {
constexpr float kCapMoves = 0.5f, kOffScreen = 50;
constexpr float kShakes = 0.6f;
constexpr vec3 kShaken{0.15f, 0, 0};
constexpr int kSwings = 9;
constexpr float kComesNear = 1;
}  // namespace

Routine MakeUpStep::Script() {
  const Looking guest(eyes);
  std::optional<CloseUp> camera;
  if (near > 0) camera.emplace(View{.place = {0, near}}, kComesNear);
  if (kit) co_await SlideIn(kit);
  if (!choosesFirst) co_await BringTool();
  choice = 1;
  if (!choices.empty()) co_await Choose(choices);
  Play("MakeupSelectionButton");
  VibrateSoftly();
  if (choosesFirst) co_await BringTool();
  if (load) load->picture = loads.at(choice - 1);
  if (kit) {
    co_await Shake(*rub.tool, kShakes, kShaken, kSwings).Loops(2, Loop::Incremental);
    SlideOut(kit);
  }
  rub.inside.push_back(looks.at(choice - 1));
  HintRubbing(rub);
  co_await Wash(&rub);
  if (!alongside.empty()) alongside.at(choice - 1)->SetActive(true);
}

Routine MakeUpStep::BringTool() {
  co_await BringIn(rub.tool);
  if (cap) co_await OpenCap();
}

Routine MakeUpStep::OpenCap() {
  Hint(cap);
  co_await Press(cap);
  Vibrate();
  Play(capSound);
  co_await Move(*cap, capGoes, kCapMoves).Relative().Easing(Ease::Linear);
  co_await MoveX(*cap, kOffScreen, kCapMoves).Easing(Ease::InQuad);
  cap->Owner().SetActive(false);
}

Routine LipstickControllerGirlAsmr::Script() {
  if (damagedLips && !IsChanged(Feature::Lips)) {
    choices = lipsSticksDamagedIcons;
    looks = lipsSpritesBlackLadyDamaged;
    rub.outside = {damagedLips};
  }
  return MakeUpStep::Script();
}
