/*
 * Leads the player through the rows of looks and fits the nose offer in between. PlayRow shows a
 * row and waits for mayGoOn, which Take sets at once for looks that are put on and Paint sets
 * after the brush work. The offer runs beside the rows as a routine of its own; once answered it
 * clears the row away, holds it back through givesWay and brings it back at the end. The row
 * pointer is null outside PlayRow, so whatever the offer calls has to check it.
 */
#include "scenes/old_face/dress_up.h"

#include <optional>

#include "engine/base/log.h"
#include "engine/world/world.h"
#include "shell/coin_break.h"
#include "shell/global_script.h"
#include "shell/vibration_manager.h"
#include "treatment/mean_colour.h"
#include "treatment/wear.h"

namespace {
constexpr const char* kHair = "hair-#";
constexpr float kBlack = 0.5f, kBlackAtLast = 0.2f;  // each way; the last one leads to the finish
constexpr float kNextAfter = 0.35f;                  // while the brush leaves

// Puts the number in place of the first '#': "lips-#" and 3 give "lips-3". The name must contain
// one, or replace throws.
std::string NameOf(std::string looks, int look) {
  return looks.replace(looks.find('#'), 1, std::to_string(look));
}

// What she wears on her open eyes is seen on shut ones.
class EyesPainted {
 public:
  // Only layers that are active now are collected, so that opening the eyes again shows nothing
  // she did not wear. "lashes-2-open" is paired with "lashes-2-shut"; a layer without such a
  // partner is just hidden for the time.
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
  if (offer) offering = TakeOffer();
  for (const DressUpRow& next : rows) {
    // The first row was already reported behind the black.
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
    if (!offering.Running()) offering = TakeOffer();  // it was declined before
    offer->ComeForward();
    co_await offering;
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
  // A look alone is not enough: while the offer has the screen the row is away, and Next must not
  // appear.
  const Until chosen{[this] { return mayGoOn && !givesWay; }};
  co_await chosen;
  co_await PressNext();
  Owner().GetAbove<ActivityLevel>()->ReportEnd();
  VibrationManager::instance->VibrateLight();
  Cheer(Camera::Main()->Owner());
  ChoiceBar::Instance->PutAway(*this);
  if (next->adFollows) AdCountdown::Live().Start();
  // Next can be pressed with the brush still out, when the row may be left unpainted. EndBrush
  // reads the row, so it comes before the pointer is cleared.
  EndBrush();
  row = nullptr;
}

// ---- the row

const Picture* DressUp::ButtonPicture(const DressUpRow& row, int look) const {
  return FindPicture(pictures + row.name + "-" + std::to_string(look));
}

void DressUp::ShowRow() {
  if (isCrowned && row->looks == kHair) return;  // other hair would take the crown away
  std::vector<Choice> choices;
  // Looks count from 1 and the first missing picture ends the row: with pictures 1, 2 and 4 only
  // two choices appear. The number worn is 0 in a fresh row and is kept when ComeBack shows the
  // row again.
  for (int look = 1; const Picture* picture = ButtonPicture(*row, look); ++look)
    choices.push_back({.picture = picture});
  OfferChoices(
      std::move(choices), row->name, [this](int look) { Take(look); }, worn);
  if (row->locked) Lock(row->locked);
}

// The lock remembers that it was opened by the names of what it lies on, so it has that of the
// item.
void DressUp::Lock(int look) {
  // Buttons are found by their number, so the choices must have been offered before.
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
    // Once Next has been earned it stays, even if another look is then tried and not painted.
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
  // The look is put on first, because EyesPainted takes in only layers that are active when it is
  // made. It lives as long as this routine, and her eyes open again when it goes.
  std::optional<EyesPainted> eyes;
  if (!row.painted.empty()) eyes.emplace(*person);
  const Ref<Object> colour = person->Find(NameOf(eyes ? row.painted : row.looks, look));
  if (row.load) Load(look, *colour);
  const Shown guide(row.guide);
  // The colour stays hidden until the tool has been opened. The tool comes in during the clip, not
  // before it.
  if (row.opening) {
    const Hidden notYet(colour);
    BringIn(row.brush.tool);
    co_await PlayClip(row.opening, "Open");
  }
  Log("Make-Up Eye Brown Activity is Started");
  const AtLast told{[] { Log("Make-Up Eye Brown Activity is Completed"); }};
  // A copy, so that the layer of this look is added for this painting only. In the row itself the
  // layers of all looks tried would pile up.
  WashStep brush = row.brush;
  brush.inside.push_back(colour);
  co_await Wash(&brush);
  co_await Seconds(kNextAfter);
  mayGoOn = true;
}

void DressUp::Load(int look, const Object& colour) {
  // Without drawn loads the tool takes the mean colour of the layer's picture. Otherwise look 1
  // uses loads[0], and there must be a picture for each look, or at() throws.
  if (row->loads.empty()) row->load->colour = MeanColour(*colour.Get<Sprite>()->picture);
  else row->load->picture = row->loads.at(look - 1);
}

// Wherever the strokes are by now, the colour is whole.
void DressUp::EndBrush() {
  if (!painting.Running()) return;
  painting.Stop();
  SendOut(row->brush.tool);
}

// ---- the offer

Routine DressUp::TakeOffer() {
  offer->Begin();
  const Until answered{[this] { return offer->IsAnswered(); }};
  co_await answered;
  GiveWay();
  // Runs when the routine is left, thus after the crowning: by then ShowRow knows that hair is no
  // longer to be offered.
  const AtLast back([this] { ComeBack(); });
  const Until treated{[this] { return !offer->Runs(); }};
  co_await treated;
  if (GlobalScript::Live().isNoseChangeReward) co_await Crown();
}

// Her nose is treated: the row and Next are away, and no brush is out.
void DressUp::GiveWay() {
  givesWay = true;
  if (!row) return;
  // EndBrush leaves the colour whole, so a painting cut short here counts as done. This must be
  // asked before EndBrush stops it.
  if (painting.Running()) mayGoOn = true;
  EndBrush();
  ChoiceBar::Instance->PutAway(*this);
  Object& next = *UiManager::Instance->nextButton;
  hadNext = next.ActiveSelf();
  next.SetActive(false);
}

void DressUp::ComeBack() {
  givesWay = false;
  if (!row || !Runs()) return;
  ShowRow();
  if (std::exchange(hadNext, false)) UiManager::Instance->nextButton->SetActive(true);
}

// It counts as a choice of hair.
Routine DressUp::Crown() {
  Log("Hair Activity is Started");
  const auto putOn = [this] {
    PanTo(whole, 0);
    Wear(*person, kHair, "prize");
  };
  co_await BehindBlack(putOn, row ? kBlack : kBlackAtLast);
  isCrowned = true;
  // ShowRow will not offer hair again, so without this PlayRow would wait for a choice that can't
  // be made.
  if (row && row->looks == kHair) mayGoOn = true;
  Cheer(person);
}

// Tries only look 1 of each row. A look counts as drawn under its plain name or with "-front"
// added, as in "hair-1-front"; an empty name is passed over.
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
