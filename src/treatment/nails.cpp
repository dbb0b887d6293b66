/*
 * Runs the care of the nails as a chain of awaited steps: the whole treatment starts one step
 * after another, and each step switches its objects, does its own Treat and sends the camera back
 * to rest. Scraping and painting follow the finger, so there OnFrame works beside the script, but
 * only while the step runs. Where a step keeps several lists, one number picks what belongs
 * together in all of them.
 */
#include "treatment/nails.h"

#include <algorithm>

#include "engine/sprite/effects.h"
#include "engine/view/input.h"
#include "engine/world/world.h"
#include "services/ads_manager.h"
#include "treatment/errand.h"
#include "treatment/particles_handler.h"

namespace {
constexpr float kGoesBack = 1;
constexpr float kSnaps = 0.1f, kCuts = 0.3f;
constexpr float kReaches = 1, kPull = 0.1f;
constexpr int kPulls = 3;
constexpr vec3 kPullStrength{0, 0.1f, 0};
constexpr float kSlidesIn = 1, kAside = 7;

// An offset from the middle: a picture 2 wide gives {-1, 0}. Cut negates it to get the right end.
vec2 LeftEdge(const Sprite& picture) { return {-picture.Bounds().Size().x / 2, 0}; }
}  // namespace

Routine NailStep::Script() {
  for (const Ref<Object>& object : shows) object->SetActive(true);
  // This comes second, so an object that is in both lists ends up hidden.
  for (const Ref<Object>& object : hides) object->SetActive(false);
  co_await Treat();
  PanTo(CameraTransitionManager::Live()->rest,
        kGoesBack);  // from the side on which the tool worked
  if (paysCoins) co_await PayCoins();
}

Routine NailTreatment::Script() {
  // Goes round twice at most. If the cutter is opened at once, the nails are cut and painted and
  // the loop ends. If it is skipped, they are painted as they are and the cutter is offered again:
  // opened now, it leads to a second painting; skipped again, it leads to the break.
  for (bool isNailPainted = false, isNailcut = false; !isNailcut;) {
    co_await OfferCutter();
    if (opened) {
      co_await Run(cutter);
      co_await Run(tweezers);
      co_await Run(scraper);
      co_await Run(newNails);
      isNailcut = true;
    } else if (isNailPainted) {
      break;
    }
    co_await Run(polish);
    isNailPainted = true;
    if (!afterwards) AllIsTreated();  // the cutter may be left out when it comes again
    if (paysCoins) co_await PayCoins(false);
  }
  if (afterwards) co_await Run(afterwards);
}

Routine NailTreatment::OfferCutter() {
  // Both are cleared because a second offer would otherwise be answered by the first one's choice.
  opened = skipped = false;
  const AtLast away([tray = tray] {
    if (tray) tray->PutAway();
  });
  lock->Owner().SetActive(true);
  // The offer can come twice in one script; without the removal the handler would be added a
  // second time.
  lock->onOpen.Remove(*this);
  lock->onOpen.Add(this, [this] { opened = true; });
  const Ref<PressSpot> cutterIcon = tray->Bring(icon);
  co_await Seconds(tray->slideSeconds);
  UiManager::Instance->OfferSkip(SkipFor::Free, {this, [this] { skipped = true; }});
  const Until chosen{[this] { return opened || skipped; }};
  {
    // The errand lives only as long as this block, so it is gone before the icon itself is to be
    // pressed.
    std::optional<Errand> errand;
    if (AdsManager::Instance && AdsManager::Instance->CheckRewardIsAvailable())
      errand.emplace(lock);  // without a video only Skip leads on
    co_await chosen;
  }
  WithdrawOffers();
  // A skip ends here with opened still false, which the caller reads as the wish to paint at once.
  if (!opened) co_return;
  co_await Press(cutterIcon);
  VibrateSoftly();
  Play("buttonClickOrItemSelect");
}

// ---- clipped

Routine NailCutter::Treat() {
  co_await BringIn(tool);
  co_await TreatAll(tool, nails, &NailCutter::Cut);
  SendOut(tool);
}

// The number indexes nails, remnants and clippings alike, so the three lists need the same order,
// and the last two must be no shorter than nails.
Routine NailCutter::Cut(int number) {
  const Ref<Object> nail = &nails[number]->Owner(), clipping = clippings[number];
  const Ref<PressSpot> cutterOnIt = nail->GetBelow<PressSpot>();
  const vec2 edge = LeftEdge(*clipping->Get<Sprite>());
  VibrateSoftly();
  {
    // The block ends this before the nail is switched off below.
    const Beneath under(blade, nail);
    co_await Reach(tool, clipping, kSnaps, edge);
    co_await Press(cutterOnIt);
    VibrateSoftly();
    Play("Nail Cutter");
    // From the left end, where the first Reach has put the tool, it runs over to the right end.
    co_await Reach(tool, clipping, kCuts, -edge);
  }
  nail->SetActive(false);
  remnants[number]->SetActive(true);
  clipping->SetActive(true);
  LetFall(clipping);
  Play("smallTaskAchievement");
  ParticlesHandler::Play(&ParticlesHandler::healingParticles, remnants[number]);
}

// ---- pulled off

Routine NailTweezers::Treat() {
  dish->ComeIn();
  co_await BringIn(tool);
  co_await TreatAll(tool, nails, &NailTweezers::PullOff);
  SendOut(tool);
  co_await dish->GoOut();
}

Routine NailTweezers::PullOff(int number) {
  const Ref<Object> nail = &nails[number]->Owner();
  VibrateSoftly();
  co_await Reach(tool, nail, kReaches).Easing(Ease::Linear);
  Play("Tweezer Pick Up Items");
  co_await PlayClip(tool->Get<Animator>(), "Grip");
  for (int i = 0; i < kPulls; ++i) {
    co_await Swipe(kDown, Gesture("down", tool));
    Play("Remove Stuck Worm in Skin");
    VibrateSoftly();
    // Nail and tool shake together: the first isn't awaited, and as both get the same kPull,
    // waiting for the tool covers the nail too.
    Shake(*nail, kPull, kPullStrength);
    co_await Shake(*tool, kPull, kPullStrength);
  }
  co_await Collect(tool, nail, dish);
}

// ---- scraped

Routine NailScraper::Treat() {
  for (const Ref<RubFade>& nail : nails) {
    // Removed first, so that a further run of the step doesn't celebrate each nail twice.
    nail->onDone.Remove(*this);
    nail->onDone.Add(this, [this, done = &nail->Owner()] { IsClean(*done); });
    Shine::SetBelow(nail->Owner(), true);
  }
  co_await BringIn(tool);
  co_await WipeAll(tool, nails);
  SendOut(tool);
}

void NailScraper::IsClean(Object& nail) {
  Shine::SetBelow(nail, false);
  Play("smallTaskAchievement");
  ParticlesHandler::Play(&ParticlesHandler::nailSparkles, nail);
}

void NailScraper::OnFrame() {
  if (!Runs()) return;
  const bool moves = tool->IsHeld() && Owner().Home().input->Moved() != vec2(0);
  const Ref<Animator> scraping = tool->Get<Animator>();
  // The clip follows the finger even beside the nails; only the effect and the sound below also
  // need a nail under the tip. The switch is touched only when the state changes.
  if (scraping->Enabled() != moves) scraping->SetEnabled(moves);
  if (tool->IsHeld() && IsOnNail()) tool->effect->Play(), tool->sound->PlayIfSilent();
  else tool->effect->Stop(), tool->sound->Stop();
}

// A nail that is done has been disarmed by RubFade, so rubbing on over it raises no more dust.
bool NailScraper::IsOnNail() const {
  const Collider& tip = *tool->tip->Get<Collider>();
  return std::ranges::any_of(nails, [&tip](const Ref<RubFade>& nail) {
    return nail->IsArmed() && nail->Get<Collider>()->Overlaps(tip);
  });
}

// ---- replaced

Routine ArtificialNails::Treat() {
  // All are hidden before the first comes, so that those still waiting don't already lie on the
  // fingers.
  for (const Ref<PressSpot>& nail : nails) nail->Owner().SetActive(false);
  for (const Ref<PressSpot>& nail : nails) {
    Object& piece = nail->Owner();
    // Place and size are read before they are overwritten, since they are where the flight ends.
    // With the defaults a nail starts at {7, -4}, slides to {0, -4} at 1.4 times its size and then
    // flies back here.
    const vec2 place = Flat(piece.Position());
    const vec3 size = piece.Scale();
    piece.SetPosition(waitsAt + vec2(kAside, 0));
    piece.SetScale(size * waitingSize);
    piece.SetTurn(waitingTurn);
    piece.SetActive(true);
    co_await Move(piece, waitsAt, kSlidesIn).Easing(Ease::Linear);
    co_await Press(nail);
    Play("buttonClickOrItemSelect");
    VibrateSoftly();
    // Turn and size change during the flight; all three take the same time, so only the move is
    // awaited. The turn ends at 0, not at a remembered value.
    Turn(*nail, 0, flies).Easing(Ease::Linear);
    Scale(*nail, size, flies).Easing(Ease::Linear);
    co_await Move(*nail, place, flies).Easing(Ease::Linear);
    Play("Artificial Nail");
    Play("smallTaskAchievement");
    ParticlesHandler::Play(&ParticlesHandler::heartsParticles, nail);
  }
}

// ---- painted

Routine NailPolish::Treat() {
  for (const Ref<PaintedPart>& nail : nails) {
    nail->Owner().SetActive(true);
    // The polish may run a second time after the cutter, and then begins on unpainted nails.
    nail->Clear();
  }
  for (const Ref<Object>& shine : gloss) shine->SetActive(false);
  std::vector<Choice> choices;
  for (const NailColour& one : colors) choices.push_back({.picture = one.picture});
  // Zero stands for no choice yet, so it must be set before the wait below looks at it.
  choice = 0;
  OfferChoices(choices, "", [this](int number) { ChangeColor(number); });
  const Until picked{[this] { return choice > 0; }};
  co_await picked;
  co_await BringIn(Brush);
  {
    const Errand errand(Brush, [this] { return WhatIsBare(nails); });
    co_await PressNext();
  }
  // The bar stays until the player goes on, so the colour can be changed between strokes.
  ChoiceBar::Instance->PutAway(*this);
  SendOut(Brush);
  for (const Ref<Object>& shine : gloss) shine->SetActive(true);
}

void NailPolish::ChangeColor(int number) {
  choice = number;
  // Numbers count from 1: the first choice takes colors[0], and 0 must not come here.
  colour = colors[number - 1].colour;
  UpSide->colour = DownSide->colour = colour;
}

void NailPolish::OnFrame() {
  if (!Runs() || !Brush->IsArmed()) return;
  const float y = Brush->tip->WorldPosition().y;
  // At an equal height the side shown last stays, so a resting or level brush doesn't lose its
  // tip.
  if (y != lastY) {
    UpSide->Owner().SetActive(y > lastY);
    DownSide->Owner().SetActive(y < lastY);
  }
  lastY = y;
  // Each nail is called even when the brush is not held, because that is how it learns that a
  // stroke has ended.
  for (const Ref<PaintedPart>& nail : nails) nail->Paint(*Brush, colour);
}
