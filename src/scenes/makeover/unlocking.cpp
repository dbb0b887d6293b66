/*
 * Rewards a finished level with an item and coins, scrolls a list as far as the player has come,
 * and shows a tutorial panel for a few seconds. The classes share no object; what must outlast the
 * scene goes through the preferences, under the keys below.
 */
#include "scenes/makeover/unlocking.h"

#include "engine/base/preferences.h"
#include "engine/motion/tween.h"
#include "engine/world/world.h"

namespace {
constexpr const char *kUnlocked = "currentLevelUnlock", *kItem = "CurrentItemUnlocked";
constexpr const char *kPurse = "totalCoinsPref", *kTutorial = "DecorTutorial";
constexpr int kLeastCoins = 25, kCoinsRange = 10;
constexpr float kForEachLevel = 500, kScrolls = 0.5f;
constexpr float kPanelStays = 3;
}  // namespace

void UnlockingLevel::Unlock() {
  ActivityControllerGirlAsmr::Unlock();
  Preferences& kept = *Owner().Home().preferences;
  // The count of items given is also the index of the next: with three items and a count of 2,
  // itemsList[2] is unlocked and the count becomes 3. From then on only coins are paid.
  if (const int next = kept.Get(kItem); next < int(itemsList.size())) {
    kept.Set(itemsList[next]->name, 1);
    kept.Set(kItem, next + 1);
  }
  GiveCoins();
}

void UnlockingLevel::GiveCoins() {
  World& world = Owner().Home();
  const int total = world.preferences->Get(kPurse) + kLeastCoins + world.RandomIndex(kCoinsRange);
  if (sessionCoinsText) sessionCoinsText->SetNumber(total);
  world.preferences->Set(kPurse, total);
}

void ScrollReactAnimation::OnStart() {
  for (const Ref<Button>& button : selectionButtons) button->interactable = false;
  const int unlocked = Owner().Home().preferences->Get(kUnlocked);
  // Three unlocked levels make 1500. The time is the same for any distance, and only the end of
  // the move gives the buttons back.
  MoveY(*content, kForEachLevel * unlocked, kScrolls).Easing(Ease::Linear).Then(this, [this] {
    for (const Ref<Button>& button : selectionButtons) button->interactable = true;
  });
}

void TutorialHospitalDecor::OnEnable() {
  const bool isNew = Owner().Home().preferences->Get(kTutorial) == 0;
  tutorialPanel->SetActive(isNew);
  if (isNew) ShowOnce();
}

Routine TutorialHospitalDecor::ShowOnce() {
  co_await Seconds(kPanelStays);
  tutorialPanel->SetActive(false);
  // Set after the wait, so a showing that is cut short does not count and the panel comes again.
  Owner().Home().preferences->Set(kTutorial, 1);
}
