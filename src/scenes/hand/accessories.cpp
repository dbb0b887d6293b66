/*
 * Offers bracelets, rings and tattoos in turn. PickOne points items at the current row, and each
 * tap reaches Wear, which shows one piece and hides its row.
 */
#include "scenes/hand/accessories.h"

Routine AccessorieController_HandASMR::Treat() {
  co_await PickOne(&braceletIcons, &bracelets);
  co_await PickOne(&ringIcons, &rings);
  co_await PickOne(&tattooIcons, &tattoos);
}

Routine AccessorieController_HandASMR::PickOne(const std::vector<Choice>* icons,
                                               const std::vector<Ref<Object>>* kind) {
  items = kind;
  // Otherwise the pick from the row before would end the wait below at once.
  choice = 0;
  OfferChoices(*icons, "", [this](int number) { Wear(number); });
  const Until taken{[this] { return choice > 0; }};
  co_await taken;
  co_await PressNext();
  ChoiceBar::Instance->PutAway(*this);
}

void AccessorieController_HandASMR::Wear(int number) {
  choice = number;
  for (const Ref<Object>& item : *items) item->SetActive(false);
  // Choices count from 1, so choice 1 wears items[0].
  const Ref<Object> item = items->at(number - 1);
  item->SetActive(true);
  Play("buttonClickOrItemSelect");
  Cheer(item);
}
