#include "scenes/face/dirty_hair.h"

#include <cmath>
#include <glm/trigonometric.hpp>

#include "engine/tween.h"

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

Routine DirtyHairManager::GatherTrash() {
  const Ref<Tray> tray = TheTray();
  tweezers = Tool("FacePimpleTweezerDrag");
  co_await BringIn(tweezers, "Tweezer", "Dirty-Hair");
  co_await TouchAll(tweezers, trashItems);
  Hint("Tray", &tweezers->Owner());
  const Ref<Object> bunch = tweezers->grasp;
  co_await Touch(tweezers, tray->Get<TouchSpot>());
  for (Object* item : bunch->Children()) {
    tray->Put(*item, onTray + item->Position(), item->Turn().z);
  }
  co_await Seconds(kOnTray);
  SendOut(tweezers);
  co_await tray->Empty();
}

// Each piece of rubbish hangs on the tweezers as soon as they meet it.
void DirtyHairManager::SpotTouched() {
  WashRun::SpotTouched();
  for (size_t i = 0; i < trashItems.size(); ++i) {
    const Ref<TouchSpot>& item = trashItems[i];
    if (!item || !item->WasTouched() || item->Owner().Parent() == tweezers->grasp.Get()) continue;
    Play("Tweezer Pick Up Items");
    Cheer(item->Owner());
    tweezers->Hang(item->Owner());
    const float turn = glm::radians(kEachTurned * i);
    item->Owner().SetPosition(kBunch * std::sqrt(float(i)) * vec2(std::cos(turn), std::sin(turn)));
    item->Owner().SetTurn(kEachTurned * i);
  }
}

Routine DirtyHairManager::DriveOutInsects() {
  co_await BringIn(insectCleanerTool, "Dirty-Hair-Spider-Cleaner", "Dirty-Hair-Spider-1");
  co_await TouchAll(insectCleanerTool, insectItems, int(insectItems.size()) - 1);
  {
    const LoopingSound hissing("Spray");
    insectCleanerTool->inHand->SetActive(true);  // it sprays on, out of the hand
    Move(*insectCleanerTool, sprayPlace, kSprayMoves);
    co_await Seconds(kSprayMoves);
    co_await PlayClip(insectCleanerTool->Get<Animator>(), "Spray");
  }
  for (const Ref<TouchSpot>& insect : insectItems) {
    Move(*insect, kFarBelow, kInsectsFall).Easing(Ease::InQuad);
  }
  SendOut(insectCleanerTool);
  co_await Seconds(kInsectsFall);
  for (const Ref<TouchSpot>& insect : insectItems) insect->Owner().Destroy();
}
