/*
 * Paints the lids of one side, and the type decides which part of a pair the step plays. The right
 * step asks for a choice, and Ended keeps it in the static SelectedEyeShadow; the left step takes
 * it from there without asking, so it has to come later. PaintLid does the same work for both
 * sides.
 */
#include "scenes/character/lids.h"

#include "engine/view/input.h"
#include "engine/world/world.h"
#include "treatment/eyes_manager.h"

namespace {
constexpr float kEnough = 0.9f;
constexpr float kSkipAfter = 2.5f;
constexpr float kLinerWaits = 0.5f;
}  // namespace

Routine EyeMakeupManager::Script() {
  if (eyeShadowMakeUpType == EyeShadowMakeUpType::RightMakeUp) {
    PanTo(defaultView);
    co_await Choose();
    co_await PaintLid("right");
    co_await PanTo(defaultView);
  } else {
    // The stored number counts from 0, a choice from 1. The limit matters when this person has
    // fewer looks: 5 stored and 2 drawn give min(5, 1) + 1, look 2.
    choice = std::min(SelectedEyeShadow, Choices() - 1) + 1;
    // It is not awaited, so its delay runs while she is already being painted.
    OfferSkipLater();
    co_await PaintLid("left");
    co_await FinishBothSides();
  }
}

Routine EyeMakeupManager::OfferSkipLater() {
  co_await Seconds(kSkipAfter);
  OfferSkip([this] { return FinishBothSides(); });
}

Routine EyeMakeupManager::PaintLid(std::string side) {
  const std::string lid = "eyes-#-" + side + "-", outline = "hint-" + side + "-";
  const View eye = ViewOf(side);
  Owner().SetPosition({eye.place.x, 0, 0});  // the tools come before it
  co_await PanTo(eye);
  EyesManager::Instance->ManageEyes(false);
  const std::vector<std::string> shadows{"shadow-1", "shadow-2", "shadow-3"};
  std::vector<std::string> colours;
  for (const std::string& shadow : shadows) colours.push_back(lid + shadow);
  co_await Dip(eyeMakeupBrush, eyeMakeupShadow, colours);
  for (const std::string& shadow : shadows) {
    // Dip has already loaded the brush with the first shadow.
    if (shadow != shadows.front()) co_await TakeNext(lid + shadow);
    co_await Paint(eyeMakeupBrush, lid + shadow, outline + shadow, kEnough);
  }
  SendOut(eyeMakeupBrush);
  co_await BringIn(eyeLiner);
  co_await Seconds(kLinerWaits);
  Play("capOpenSound");
  co_await PlayClip(eyeLiner->Get<Animator>(), "Open");
  co_await Paint(eyeLiner, lid + "liner", outline + "liner", kEnough);
  SendOut(eyeLiner);
}

// Who still rubs the last one lifts the finger first, and sees where this one belongs.
Routine EyeMakeupManager::TakeNext(std::string shadow) {
  Load(eyeMakeupBrush, shadow);
  co_await GetReady(eyeMakeupBrush);
  const Input& input = *Owner().Home().input;
  const Until lifted{[&input] { return !input.Held(); }};
  co_await lifted;
}

void EyeMakeupManager::Ended() {
  // A choice of 0 means that nothing was taken, and then the former number stays.
  if (choice > 0) SelectedEyeShadow = choice - 1;
  MakeupStep::Ended();
}
