/*
 * Runs a tattoo from the choice of a design to the panel with the closing buttons. Script picks
 * the design, ShowSkin creates it, and ColourPart goes through its parts: the colour bar reports
 * through choice and selectedColor, Paint runs beside the waits, and lifted tells IsDone when Next
 * may come. EndTattooPainting then puts the design on the body. Script does not return by itself;
 * EndActivity or ReplayActivity closes the level.
 */
#include "scenes/makeover/tattoo.h"

#include <optional>

#include "engine/world/world.h"
#include "scenes/makeover/activity_controller.h"
#include "shell/coin_break.h"
#include "treatment/errand.h"

namespace {
constexpr float kIsSeen = 2, kMovesToBody = 0.5f;
constexpr int kLiftedUntilNext = 3;  // nobody is stuck on a missed corner
constexpr float kAllColoured = 0.95f;
constexpr vec2 kHintBoxAside{-2.35f, 3.6f};
constexpr float kHintBoxSmall = 0.5f;
constexpr float kEndsAfter = 1, kGoesHomeAfter = 3;
}  // namespace

Routine TattooController::Script() {
  const Looking guest(Eyes::Open);
  // Drawn once and handed on, so that the hint and the skin show the same design.
  const int number = Owner().Home().RandomIndex(int(designs.size()));
  hintBoxRefImage->picture = designs[number].picture;
  hintBox->SetActive(true);
  co_await Seconds(kIsSeen);
  co_await BehindBlack([this, number] { ShowSkin(number); });
  for (int part = 0; part < int(partInformation.size()); ++part) co_await ColourPart(part);
  co_await EndTattooPainting();
  for (;;) co_await NextFrame();  // the level ends by its buttons
}

void TattooController::ShowSkin(int number) {
  skinShow->SetActive(true);
  hintBox->SetPosition(kHintBoxAside);
  hintBox->SetScale(kHintBoxSmall);
  // The template counts from 1 and the list from 0, so designs[1] asks for n = 2.
  design = Owner().Home().Instantiate(
      "makeover/tattoo-design", skinShow->Parent(),
      {{"n", std::to_string(number + 1)}, {"order", designs[number].order}});
}

Routine TattooController::ColourPart(int number) {
  // Part names count from 1 too: number 0 looks for "part-1". The design needs such a part for
  // each entry of partInformation.
  const Ref<PaintedPart> part =
      design->Find("part-" + std::to_string(number + 1))->Get<PaintedPart>();
  const std::vector<TattooColour>& colours = partInformation[number].individualPartColors;
  std::vector<Choice> row;
  for (const TattooColour& one : colours) row.push_back({.picture = one.picture});
  // Zero stands for no choice yet. Without this the choice made for the part before would end the
  // wait below at once.
  choice = 0;
  OfferChoices(row, "", [this, number](int taken) {
    Play("btnClick");
    // The first button reports 1, hence the step back by one. Paint reads selectedColor in each
    // frame, so a new value also reaches a painting under way.
    selectedColor = partInformation[number].individualPartColors[taken - 1].colour;
    Tint(*tattooGunInnerSprite, selectedColor, 0);
    choice = taken;
  });
  const Until chosen{[this] { return choice > 0; }};
  co_await chosen;
  if (number == 0) co_await BringIn(tattooGun);
  // Paint has no end of its own, so it is not awaited; painting can go on while Next is waited
  // for, until Stop.
  Routine painting = Paint(part);
  const Until done{[this, part] { return IsDone(part); }};
  co_await done;
  co_await PressNext();
  painting.Stop();
  VibrateSoftly();
  Cheer(part);
}

// Three lifts are enough whatever is covered. Before that it takes one lift and a share above
// 0.95, so a part at 0.97 in its first stroke is done only when the gun is let go.
bool TattooController::IsDone(Ref<PaintedPart> part) const {
  return lifted >= kLiftedUntilNext || (lifted > 0 && part->Painter().Share() > kAllColoured);
}

Routine TattooController::Paint(Ref<PaintedPart> part) {
  // Gives the places still bare while there is work, and an empty list once the part is done.
  const Errand errand(tattooGun,
                      [this, part] { return IsDone(part) ? std::vector<vec2>() : part->Bare(); });
  std::optional<Pulse> next(part);  // until it is painted
  lifted = 0;
  for (bool wasHeld = false;;) {
    part->Paint(*tattooGun, selectedColor);
    const bool isHeld = tattooGun->IsHeld();
    if (isHeld) next.reset();
    // Counts only the change from held to free, so one long stroke is one lift, however many
    // frames it takes.
    if (wasHeld && !isHeld) ++lifted;
    wasHeld = isHeld;
    co_await NextFrame();
  }
}

Routine TattooController::EndTattooPainting() {
  AllIsTreated();
  AdCountdown::Live().Start();
  ChoiceBar::Instance->PutAway(*this);
  hintBox->SetActive(false);  // the break's sign comes there
  SendOut(tattooGun);
  Cheer(design);
  co_await Seconds(kIsSeen);
  co_await BehindBlack([this] { PutOnBody(); });
}

void TattooController::PutOnBody() {
  // The design was created under the parent of skinShow, not inside it, so it stays in view when
  // the skin goes.
  skinShow->SetActive(false);
  const int place = Owner().Home().RandomIndex(int(tattooPointsReferences.size()));
  MoveWorld(*design, Flat(tattooPointsReferences[place]->WorldPosition()), kMovesToBody)
      .Easing(Ease::Linear);
  Scale(*design, sizeOnBody, kMovesToBody).Easing(Ease::Linear);
  replayNextPanel->SetActive(true);
}

void TattooController::EndActivity() {
  replayNextPanel->SetActive(false);
  EndGame();
}

Routine TattooController::EndGame() {
  co_await Seconds(kEndsAfter);
  // The result is used without a check: the scene must hold an ActivityControllerGirlAsmr.
  ActivityControllerGirlAsmr& level = *Owner().Home().FindAny<ActivityControllerGirlAsmr>();
  level.cheer->Play();
  level.CelebrateLevel();
  co_await Seconds(kGoesHomeAfter);
  level.HomeButton();
}

void TattooController::ReplayActivity() {
  replayNextPanel->SetActive(false);
  // Captures the scene's name and not the controller, so it can run after the ad without this
  // object.
  const Action again{[scene = Owner().Home().sceneName] { World::Live().LoadScene(scene); }};
  if (AdCountdown::AdIsReady()) AdCountdown::Live().ShowNow(again);
  else again();
}
