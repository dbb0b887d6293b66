/*
 * Builds a row of buttons from a list of choices and passes the number of the one taken to a
 * callback. A press on an open choice takes it at once; on a locked one, the ad or the coin
 * service is handed Unlock as what to run. Unlock stores the key, plays the unlocking and then
 * takes the choice itself. A new offer clears the old row first, stopping the routines that work
 * on its buttons.
 */
#include "treatment/choice_bar.h"

#include "engine/base/preferences.h"
#include "engine/motion/tween.h"
#include "engine/world/world.h"
#include "shell/ad_not_avaliable.h"
#include "shell/coins_manager.h"
#include "treatment/shown.h"

namespace {
constexpr float kHesitates = 2;   // before the hand comes
constexpr float kSettles = 0.5f;  // before a claimed gift opens its locks
constexpr float kBadgeGoes = 0.5f, kGrows = 0.5f, kShines = 1;
constexpr float kGrown = 1.1f;
// Six are narrower, and all seen at once.
constexpr size_t kWide = 5;
constexpr const char* kNarrow = "158";
}  // namespace

void ChoiceBar::Offer(std::vector<Choice> offered, std::string name, Callback<int> then, int worn) {
  PutAway();
  choices = std::move(offered);
  key = std::move(name);
  take = std::move(then);
  DataNode::Variables looks;
  if (choices.size() > kWide) looks["width"] = kNarrow;
  for (int number = 1; number <= int(choices.size()); ++number) {
    const Choice& choice = choices[number - 1];
    Object& button = *Owner().Home().Instantiate("choice", row.Get(), looks);
    button.name = std::to_string(number);
    button.Find("picture")->Get<Image>()->picture = choice.picture;
    button.Get<Button>()->onClick.Add(this, [this, number] { Press(number); });
    const bool forVideo = choice.selectionItemState == SelectionItemState::RewardAd;
    if (!IsOpen(number)) button.Find(forVideo ? "video" : "coins")->SetActive(true);
    button.Find("coins/price")->Get<Text>()->SetNumber(choice.coinsAmount);
    // Only the look of the lock goes here. No key is stored, so the choice is open through
    // `videosAreFree` alone.
    if (forVideo && videosAreFree) ShowUnlocking(number, kSettles);
  }
  Mark(worn);
  bar->SetActive(true);
  // With 0 nothing is worn yet, so the hand points to the first choice until one is taken or
  // unlocked.
  if (worn == 0) beckoning = Beckon();
}

Routine ChoiceBar::Beckon() {
  co_await Seconds(kHesitates);
  const Shown pressing(hand);
  const Ref<Object> first = row->Find("1");
  while (hand && first) {
    hand->SetPosition(Flat(first->Position()));  // also while the row is scrolled
    co_await NextFrame();
  }
}

void ChoiceBar::PutAway() {
  // Beckon, Unlock and ShowUnlocking find buttons in the row by name, so they must end before its
  // children are destroyed.
  StopRoutines();
  take = {};
  bar->SetActive(false);
  row->DestroyChildren();
}

void ChoiceBar::PutAway(const Component& step) {
  // A step that ends late must not close a bar that another one has filled since.
  if (take.BelongsTo(step)) PutAway();
}

// Choices count from 1 but keys from 0: with the key "hat", choice 1 is stored as "hat 0". Another
// scheme would lock again what players have already unlocked.
std::string ChoiceBar::Key(int number) const { return key + " " + std::to_string(number - 1); }

bool ChoiceBar::IsOpen(int number) const {
  return choices[number - 1].selectionItemState == SelectionItemState::Free ||
         Owner().Home().preferences->Get(Key(number)) == 1;
}

void ChoiceBar::Press(int number) {
  const Choice& choice = choices[number - 1];
  const bool forVideo = choice.selectionItemState == SelectionItemState::RewardAd;
  if (IsOpen(number) || (forVideo && videosAreFree)) {
    Take(number);
    return;
  }
  const Action unlock{this, [this, number] { Unlock(number); }};
  if (forVideo) AdNotAvaliable::instance->Offer({.picture = choice.picture}, unlock);
  else CoinsManager::SubtractCoins(choice.coinsAmount, unlock);
}

// It is paid. The key comes first: who leaves now has it next time.
Routine ChoiceBar::Unlock(int number) {
  beckoning.Stop();
  Owner().Home().preferences->Set(Key(number), 1);
  // From here until the routine ends the cover is up, so no other choice can be pressed during the
  // animation.
  const Shown covered(cover);
  if (choices[number - 1].selectionItemState == SelectionItemState::Coins) {
    const Ref<Object> price = row->Find(std::to_string(number) + "/coins/price");
    coinsFlight->target = price;
    coinsFlight->selectionCoinText = price->Get<Text>();
    coinsFlight->coinRemoveAmount = choices[number - 1].coinsAmount;
    coinsFlight->Owner().SetActive(true);
    // The flight is over when its object is off again. ShowUnlocking must wait for that, because
    // it shrinks the badge that holds the price the coins fly to.
    const Until landed{[this] { return !coinsFlight->Owner().ActiveSelf(); }};
    co_await landed;
  }
  co_await ShowUnlocking(number);
  Take(number);
}

// Takes 2.5 seconds: 0.5 for the badge to go, 0.5 to grow, 0.5 to shrink back and 1 for the
// sparkles. A claimed gift waits 0.5 more at the start.
Routine ChoiceBar::ShowUnlocking(int number, float after) {
  if (after > 0) co_await Seconds(after);
  const Ref<Object> button = row->Find(std::to_string(number));
  // Both badges are scaled without asking which one is on; the other is not seen anyway.
  for (const char* badge : {"coins", "video"}) Scale(*button->Find(badge), 0, kBadgeGoes);
  co_await Seconds(kBadgeGoes);
  Scale(*button, kGrown, kGrows);
  co_await Seconds(kGrows);
  Scale(*button, 1, kGrows);
  co_await Seconds(kGrows);
  const Shown sparkles(button->Find("sparkles"));
  co_await Seconds(kShines);
}

void ChoiceBar::Take(int number) {
  beckoning.Stop();
  Mark(number);
  take(number);
}

void ChoiceBar::Mark(int number) {
  // The names were given in Offer and begin with "1", so 0 matches no button and clears every
  // tick.
  for (Object* button : row->Children())
    button->Find("chosen")->SetActive(button->name == std::to_string(number));
}
