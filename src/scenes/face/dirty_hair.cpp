/*
 * Puts two stages before the wash that WashRun::Script runs: rubbish is gathered into the tray,
 * then insects are driven out. The rubbish collects on the tweezers' grasp for a single trip to
 * the tray, and the number of children there tells Gather which piece comes next.
 */
#include "scenes/face/dirty_hair.h"

#include <cmath>
#include <glm/trigonometric.hpp>

#include "engine/motion/tween.h"

namespace {
constexpr float kEachTurned = 137, kBunch = 0.08f;  // what hangs in one place looks like a bunch
constexpr float kOnTray = 1;
constexpr float kSprayMoves = 0.5f, kInsectsFall = 1;
constexpr vec2 kFarBelow{0.3f, -20};
}  // namespace

Routine DirtyHairManager::Script() {
  co_await GatherTrash();
  co_await DriveOutInsects();
  co_await WashRun::Script();
}

void DirtyHairManager::Ended() {
  cleanHair->SetActive(false);
  WashRun::Ended();
}

Routine DirtyHairManager::GatherTrash() {
  const Ref<HeldTool> tweezers = Tool("FacePimpleTweezerDrag");
  const Ref<Tray> tray = TheTray();
  tray->ComeIn();
  co_await BringIn(tweezers);
  co_await TouchEach(tweezers, trashItems, [this](Object& item) { Gather(item); });
  co_await Touch(tweezers, tray->Get<TouchSpot>(), nullptr);
  for (Object* item : tweezers->grasp->Children()) tray->Put(*item);
  Open(tweezers);
  co_await Seconds(kOnTray);
  SendOut(tweezers);
  co_await tray->GoOut();
}

// Each piece of rubbish hangs on the tweezers as soon as they meet it.
void DirtyHairManager::Gather(Object& item) {
  const Ref<HeldTool> tweezers = Tool("FacePimpleTweezerDrag");
  // Counted before the new piece is hung on, so the first gets 0: it alone starts the grip and
  // lies at the centre.
  const int number = tweezers->grasp->ChildCount();
  Play("Tweezer Pick Up Items");
  Cheer(item);
  tweezers->Hang(item);
  if (number == 0) {
    tweezers->Get<Animator>()->SetEnabled(true);
    tweezers->Get<Animator>()->Play("Grip");
  }
  const float turn = glm::radians(kEachTurned * number);
  // Each piece is turned 137 degrees further than the last and lies farther out by the root of its
  // number, so they spread without piling up: number 4 lies 0.08 * 2 = 0.16 from the centre, at
  // 548 degrees, which is 188.
  item.SetPosition(kBunch * std::sqrt(float(number)) * vec2(std::cos(turn), std::sin(turn)));
  item.SetTurn(kEachTurned * number);
}

Routine DirtyHairManager::DriveOutInsects() {
  co_await BringIn(insectCleanerTool);
  co_await TouchAny(insectCleanerTool, insectItems);
  {
    const LoopingSound hissing("Spray");
    insectCleanerTool->inHand->SetActive(true);  // it sprays on, out of the hand
    co_await Move(*insectCleanerTool, sprayPlace, kSprayMoves);
    co_await PlayClip(insectCleanerTool->Get<Animator>(), "Spray");
  }
  for (const Ref<TouchSpot>& insect : insectItems) {
    Move(*insect, kFarBelow, kInsectsFall).Easing(Ease::InQuad);
  }
  SendOut(insectCleanerTool);
  // As long as the fall started above, which isn't awaited; destroying the insects sooner would
  // make them vanish in mid-air.
  co_await Seconds(kInsectsFall);
  for (const Ref<TouchSpot>& insect : insectItems) insect->Owner().Destroy();
}
