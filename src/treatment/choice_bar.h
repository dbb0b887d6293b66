#pragma once
// A row of pictures to choose from, above the banner. Some are free, some cost coins or a video;
// what was unlocked once stays so. It comes with common/play.
//
// Scripts have words for it: Choose, OfferChoices (step.h). Choices count from 1, as the looks do
// that they stand for (wear.h).
#include <string>
#include <vector>

#include "engine/control/controls.h"
#include "services/sole_instance.h"
#include "shell/coin_reward.h"

enum class SelectionItemState { Free, Coins, RewardAd };
template <>
inline const EnumNames<SelectionItemState> namesOf<SelectionItemState> = {
    {"Free", SelectionItemState::Free},
    {"Coins", SelectionItemState::Coins},
    {"RewardAd", SelectionItemState::RewardAd}};

struct Choice {
  const Picture* picture = nullptr;  // a small one: tools/bake-art/small.h
  SelectionItemState selectionItemState = SelectionItemState::Free;
  int coinsAmount = 0;
  static void Describe(auto& d) {
    d.Field("picture", &Choice::picture);
    d.Field("selectionItemState", &Choice::selectionItemState);
    d.Field("coinsAmount", &Choice::coinsAmount);
  }
};

class ChoiceBar : public Sole<ChoiceBar> {
 public:
  Ref<Object> bar, row;
  Ref<Object> hand;                   // taps the first while none is taken
  Ref<Object> cover;                  // keeps the finger from all else while something is unlocked
  Ref<CoinRemoveReward> coinsFlight;  // from the coin bar to what was bought
  static void Describe(auto& d) {
    d.Field("bar", &ChoiceBar::bar);
    d.Field("row", &ChoiceBar::row);
    d.Field("hand", &ChoiceBar::hand);
    d.Field("cover", &ChoiceBar::cover);
    d.Field("coinsFlight", &ChoiceBar::coinsFlight);
  }
  bool videosAreFree = false;  // a gift was claimed: such choices are open as long as this is set

  // `take` runs with each choice that the player takes, as often as he likes. The key, with the
  // choice's number from 0, is the preference that remembers it. `worn` has the tick at first.
  void Offer(std::vector<Choice> choices, std::string key, Callback<int> take, int worn = 0);
  void PutAway();
  void PutAway(const Component& step);  // if that has offered it

 private:
  Routine Beckon();
  void Press(int number);
  Routine Unlock(int number);
  Routine ShowUnlocking(int number, float after = 0);
  void Take(int number);
  void Mark(int number);
  std::string Key(int number) const;
  bool IsOpen(int number) const;

  std::vector<Choice> choices;
  std::string key;
  Callback<int> take;
  Routine beckoning;
};
