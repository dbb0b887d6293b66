#include "scenes/old_face/dress_up.h"

#include <optional>

#include "engine/base/log.h"
#include "engine/world/world.h"
#include "shell/coin_break.h"
#include "shell/global_script.h"
#include "shell/vibration_manager.h"
#include "treatment/wear.h"

namespace {
constexpr const char* kHair = "hair-#";

std::string NameOf(std::string looks, int look) {
  return looks.replace(looks.find('#'), 1, std::to_string(look));
}

// What she wears on her open eyes is seen on shut ones.
class EyesPainted {
 public:
  explicit EyesPainted(Object& person) : eyes(person.Find("eyes")) {
    constexpr std::string_view kOpen = "-open";
    for (Object* layer : person.Children()) {
      if (!layer->ActiveSelf() || !layer->name.ends_with(kOpen)) continue;
      open.push_back(layer);
      const std::string look = layer->name.substr(0, layer->name.size() - kOpen.size());
      if (Object* onLids = person.Find(look + "-shut")) shut.push_back(onLids);
    }
    Show(false);
  }
  ~EyesPainted() { Show(true); }
  EyesPainted(const EyesPainted&) = delete;

 private:
  void Show(bool areOpen) {
    if (eyes) eyes->SetActive(areOpen);
    for (const Ref<Object>& layer : open) {
      if (layer) layer->SetActive(areOpen);
    }
    for (const Ref<Object>& layer : shut) {
      if (layer) layer->SetActive(!areOpen);
    }
  }
  Ref<Object> eyes;
  std::vector<Ref<Object>> open, shut;
};
}  // namespace

Routine DressUp::Script() {
  ActivityLevel* level = Owner().GetAbove<ActivityLevel>();
  co_await BehindBlack([this, level] {
    treated->SetActive(false);
    person->SetActive(true);
    PanTo(whole, 0);
    level->ReportStart();
  });
  if (offer) offer->Begin();
  for (const DressUpRow& next : rows) {
    if (&next != &rows.front()) level->ReportStart();
    co_await PlayRow(&next);
  }
  // The finish panel's Home still tells where the player was: in the last row, or, with a crown, at
  // a new beginning.
  if (!offer) {
    --level->activityCounter;
  } else if (GlobalScript::Live().isNoseChangeReward) {
    level->activityCounter = 0;
  } else {
    PanTo(offered);
    offer->ComeForward();
    co_await Run(offer);
  }
  PanTo(whole);
}

void DressUp::Ended() {
  if (offer) offer->End();
}

Routine DressUp::PlayRow(const DressUpRow* next) {
  row = next;
  worn = 0;
  mayGoOn = false;
  ShowRow();
  const Until chosen{[this] { return mayGoOn && !asides; }};
  co_await chosen;
  co_await PressNext();
  Owner().GetAbove<ActivityLevel>()->ReportEnd();
  VibrationManager::instance->VibrateLight();
  Cheer(Camera::Main()->Owner());
  ChoiceBar::Instance->PutAway(*this);
  if (next->adFollows) AdCountdown::Live().Start();
  EndBrush();
  row = nullptr;
}

// ---- the row

const Picture* DressUp::ButtonPicture(const DressUpRow& row, int look) const {
  return FindPicture(pictures + row.name + "-" + std::to_string(look));
}

void DressUp::ShowRow() {
  std::vector<Choice> choices;
  for (int look = 1; const Picture* picture = ButtonPicture(*row, look); ++look)
    choices.push_back({.picture = picture});
  OfferChoices(
      std::move(choices), row->name, [this](int look) { Take(look); }, worn);
  if (row->locked) Lock(row->locked);
}

// The lock remembers that it was opened by the names of what it lies on, so it has that of the
// item.
void DressUp::Lock(int look) {
  Object* button = ChoiceBar::Instance->row->Find(std::to_string(look));
  const std::string item(ButtonPicture(*row, look)->Id());
  Owner().Home().Instantiate("old-face/lock", button, {{"item", item}});
}

void DressUp::Take(int look) {
  VibrationManager::instance->VibrateLight();
  EndBrush();
  worn = look;
  PanTo(row->view).Easing(Ease::OutBack);
  if (row->brush.tool) {
    mayGoOn = mayGoOn || row->mayBeLeft;
    painting = Paint(look);
  } else {
    Wear(*person, row->looks, look);
    mayGoOn = true;
  }
}

// ---- the brush

Routine DressUp::Paint(int look) {
  const DressUpRow& row = *this->row;
  Wear(*person, row.looks, look);
  std::optional<EyesPainted> eyes;
  if (!row.painted.empty()) eyes.emplace(*person);
  const Ref<Object> colour = person->Find(NameOf(eyes ? row.painted : row.looks, look));
  if (row.load) row.load->picture = row.loads.at(look - 1);
  const Shown guide(row.guide);
  if (row.opening) {
    const Hidden notYet(colour);
    BringIn(row.brush.tool);
    co_await PlayClip(row.opening, "Open");
    Hint(row.brush.tool, colour);
  }
  Log("Make-Up Eye Brown Activity is Started");
  const AtLast told{[] { Log("Make-Up Eye Brown Activity is Completed"); }};
  WashStep brush = row.brush;
  brush.inside.push_back(colour);
  co_await Wash(&brush);
  mayGoOn = true;
}

// Wherever the strokes are by now, the colour is whole.
void DressUp::EndBrush() {
  if (!painting.Running()) return;
  painting.Stop();
  StopHint();
  SendOut(row->brush.tool);
}

// ---- what else is done to her

DressUp::Aside::Aside(Ref<DressUp> of) : dressUp(std::move(of)) {
  ++dressUp->asides;
  if (!dressUp->row) return;
  if (dressUp->painting.Running()) dressUp->mayGoOn = true;
  dressUp->EndBrush();
  ChoiceBar::Instance->PutAway(*dressUp);
  const Ref<Object> button = UiManager::Instance->nextButton;
  if (!button->ActiveSelf()) return;
  next = button;
  next->SetActive(false);
}

DressUp::Aside::~Aside() {
  if (!dressUp) return;
  --dressUp->asides;
  if (!dressUp->row || !dressUp->Runs()) return;
  dressUp->ShowRow();
  if (next) next->SetActive(true);
}

void DressUp::WearPrize() {
  PanTo(whole, 0);
  Wear(*person, kHair, "prize");
  if (!row || row->looks != kHair) return;
  worn = 0;
  mayGoOn = true;
}

void DressUp::OnCheck(std::vector<std::string>& faults) const {
  if (!person) return;
  for (const DressUpRow& row : rows) {
    if (!ButtonPicture(row, 1)) faults.push_back("no picture '" + pictures + row.name + "-1'");
    for (const std::string& looks : {row.looks, row.painted}) {
      if (!looks.empty() && !person->Find(NameOf(looks, 1)) &&
          !person->Find(NameOf(looks, 1) + "-front"))
        faults.push_back("'" + NameOf(looks, 1) + "' is not drawn");
    }
  }
}
