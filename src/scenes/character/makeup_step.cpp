/*
 * Gives the make-up steps their shared means: finding her layers by name, offering choices,
 * wearing them and painting. The number in `choice` ties these together, for Chosen puts it into
 * the names of layers and outlines. So a script first awaits Choose or sets the number itself,
 * then paints, and ends with ChooseAnew, which lets her change the look until Next.
 */
#include "scenes/character/makeup_step.h"

#include <algorithm>

#include "engine/base/preferences.h"
#include "engine/world/world.h"
#include "scenes/character/new_character_manager.h"
#include "scenes/character/new_level_manager.h"
#include "treatment/eyes_manager.h"
#include "treatment/mean_colour.h"
#include "treatment/wear.h"

namespace {
constexpr float kGetsReady = 0.5f;
constexpr float kBreath = 0.03f;

Object* FindLayer(std::string_view name) {
  for (const Sprite* sprite : NewCharacterManager::Instance->makeUpCharacter->GetAllBelow<Sprite>())
    if (sprite->Name() == name) return &sprite->Owner();
  return nullptr;
}

// A name without # comes back as it is, so one outline can serve all choices. With number 3,
// "lips-#-upper" becomes "lips-3-upper".
std::string Numbered(std::string look, int number) {
  if (const size_t place = look.find('#'); place != look.npos)
    look.replace(place, 1, std::to_string(number));
  return look;
}
}  // namespace

Outline::Outline(Thing line) : line(line), breath(line, kBreath) {}

View MakeupStep::ViewOf(const std::string& side) const {
  View seen = view;
  // Left and right mirror each other about x = 0: a view at 0.6 is seen at -0.6.
  if (side == "left") seen.place.x = -seen.place.x;
  return seen;
}

Object& MakeupStep::Person() { return *NewCharacterManager::Instance->makeUpCharacter; }

Object& MakeupStep::Layer(std::string_view name) {
  if (Object* layer = FindLayer(name)) return *layer;
  throw std::invalid_argument("she has no layer '" + std::string(name) + "'");
}

std::string MakeupStep::Chosen(std::string look) const { return Numbered(std::move(look), choice); }

bool MakeupStep::Has(const std::string& look) const { return FindLayer(Chosen(look)); }

void MakeupStep::Wear() {
  // The colons are needed: without them the method would hide the free function of the same name.
  for (const std::string& looks : wears) ::Wear(Person(), looks, choice);
}

std::string MakeupStep::Key() const {
  // The level is part of the key, so what is unlocked in one level does not count in another.
  return "New Level " + std::to_string(Owner().Home().preferences->Get("NewLevelNumber")) + " " +
         category;
}

std::vector<Choice> MakeupStep::Drawn() const {
  const std::string look = "make-up:" + NewCharacterManager::Instance->Name() + "-" + picture;
  std::vector<const Picture*> pictures;
  // Counting starts at 1 and ends at the first number without a picture: of pictures 1, 2 and 4
  // the first two are offered.
  while (const Picture* next = FindPicture(Numbered(look, int(pictures.size()) + 1)))
    pictures.push_back(next);
  // The locks and prices of `pair` are taken when its length fits the pictures, otherwise those of
  // `items`. Resizing cuts what is too much, so 4 pictures and 6 items leave the first 4; missing
  // ones are filled up with default choices.
  std::vector<Choice> drawn = pictures.size() == pair.size() ? pair : items;
  drawn.resize(pictures.size());
  for (size_t i = 0; i < drawn.size(); ++i) drawn[i].picture = pictures[i];
  return drawn;
}

Routine MakeupStep::Choose() { return Step::Choose(Drawn(), Key()); }

void MakeupStep::TryOn() {
  const auto putOn = [this](int taken) {
    choice = taken;
    Wear();
  };
  OfferChoices(Drawn(), Key(), putOn, choice);
}

Routine MakeupStep::ChooseAnew() {
  TryOn();
  co_await PressNext();
  ChoiceBar::Instance->PutAway(*this);
  EyesManager::Instance->StartBlinking();
  co_await PanTo(defaultView);
}

Routine MakeupStep::FinishBothSides() {
  // The offer to skip leads here too, so it must be gone before the bar comes up for the last
  // time.
  WithdrawOffers();
  Wear();
  PanTo(defaultView);
  co_await ChooseAnew();
}

Routine MakeupStep::Paint(Ref<HeldTool> tool, std::string layer, std::string outline, float share) {
  const Outline place(Layer(Chosen(outline)));
  tool->isKnown = false;  // each place is shown at once
  co_await Rub(tool, Layer(Chosen(layer)), ScratchSurface::Mode::Paint, share);
}

void MakeupStep::TakeColour(Ref<Sprite> part, std::string layer) const {
  part->colour = MeanColour(*Layer(Chosen(layer)).Get<Sprite>()->picture);
}

void MakeupStep::Load(Ref<HeldTool> brush, std::string layer) const {
  const Ref<Sprite> load = brush->Owner().Find("load")->Get<Sprite>();
  TakeColour(load, layer);
  for (Particles* powder : brush->Owner().GetAllBelow<Particles>()) powder->tint = load->colour;
}

Routine MakeupStep::Dip(Ref<HeldTool> brush, Ref<Object> palette, std::vector<std::string> layers) {
  const std::vector<Sprite*> pans = palette->Find("pans")->GetAllBelow<Sprite>();
  // The layers repeat when there are more pans: 5 pans and 3 layers take 0, 1, 2, 0, 1. At least
  // one layer must be given, as the brush is loaded with the first.
  for (size_t i = 0; i < pans.size(); ++i) TakeColour(pans[i], layers[i % layers.size()]);
  Load(brush, layers.front());
  {
    const Visit kit(palette, "Palette");
    co_await BringIn(brush);
    co_await PlayClip(brush->Get<Animator>(), "Dip");
  }
  co_await GetReady(brush);
}

Routine MakeupStep::GetReady(Ref<HeldTool> brush) {
  PlayTweens(brush->Owner(), "Ready");
  co_await Seconds(kGetsReady);
}

void MakeupStep::OnCheck(std::vector<std::string>& faults) const {
  ModuleStep::OnCheck(faults);
  for (const std::vector<Choice>* offered : {&items, &pair}) {
    // An empty list has no free choice either and is reported, so both lists must be filled in.
    if (!std::ranges::count(*offered, SelectionItemState::Free, &Choice::selectionItemState))
      faults.push_back("none of its choices is free, and there is no way around them");
  }
  // Drawn asks this instance for the person's name, so without it the pictures cannot be checked.
  if (!NewCharacterManager::Instance) return;
  if (Drawn().empty()) faults.push_back("no small picture of '" + picture + "' for this person");
}
