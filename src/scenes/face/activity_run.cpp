#include "scenes/face/activity_run.h"

#include "engine/tween.h"
#include "engine/world.h"
#include "scenes/face/camera_transition_manager.h"
#include "scenes/face/game_manager.h"
#include "scenes/face/indication_manager.h"
#include "scenes/face/scene_managers.h"
#include "scenes/face/ui_manager.h"
#include "shell/coin_break.h"
#include "shell/level_progress.h"
#include "shell/vibration_manager.h"

namespace {
constexpr float kZoom = 0.5f;
constexpr float kArrival = 0.5f;
constexpr float kTubeRests = 1;            // between two spots
constexpr float kHealsAfter = 0.5f, kHealing = 1;
const std::string kSpotAnimation = "Face_Glue_Animation_";
}  // namespace

void ActivityRun::LayOut() {
  for (const std::string& part : covers) {
    if (Object* hidden = Part(part)) hidden->SetActive(false);
  }
}

void ActivityRun::Ended() {
  StopHint();
  UiManager::Instance->WithdrawOffers();
  for (const std::string& part : covers) {
    if (Object* shown = Part(part)) shown->SetActive(true);
  }
  GameManager::instance->CheckOrlOadNextActivity();
  GameManager::instance->Celebrate();
}

void ActivityRun::SpotTouched() { StopHint(); }

Object* ActivityRun::Part(std::string_view name) const {
  return CharacterManager::Instance ? CharacterManager::Instance->Part(name) : nullptr;
}

Ref<HeldTool> ActivityRun::Tool(std::string_view kind) const {
  for (HeldTool* tool : Owner().Home().FindEvery<HeldTool>()) {
    if (tool->KindName() == kind) return tool;
  }
  throw std::invalid_argument("there is no tool '" + std::string(kind) + "'");
}

Ref<Tray> ActivityRun::TheTray() const { return Owner().Home().FindAny<Tray>(); }

Routine ActivityRun::BringIn(Ref<HeldTool> tool, std::string hint, std::string howTo, Ref<Object> goal) {
  co_await Step::BringIn(tool);
  Play("Any Object Comes in Screen");
  Hint(hint);
  tool->firstPress = {this, [this, howTo, tool, goal] {
    FaceAudioManager::Instance->PlayButtonClick();
    Hint(howTo, goal ? &tool->Owner() : nullptr, goal.Get());
  }};
}

Routine ActivityRun::Arrive(std::string hint) {
  co_await Seconds(kArrival);
  Play("Any Object Comes in Screen");
  Hint(hint);
}

void ActivityRun::Hint(std::string_view id, const Object* from, const Object* to) {
  IndicationManager::Instance->PlayIndication(id, from, to);
}
void ActivityRun::StopHint() { IndicationManager::Instance->StopIndication(); }

void ActivityRun::Cheer(Object& at) {
  FaceAudioManager::Instance->PlaySmallTaskCompleteAchievement();
  GameManager::instance->Sparkle(Flat(at.WorldPosition()));
}

void ActivityRun::Vibrate() {
  if (VibrationManager::instance) VibrationManager::instance->VibrateHeavy();
}

void ActivityRun::VibrateSoftly() {
  if (VibrationManager::instance) VibrationManager::instance->VibrateMedium();
}

Routine ActivityRun::Repair(const RepairGlueData* glue) {
  const bool paysCoins = glue->coinsAtLevel < 0 || glue->coinsAtLevel == LevelProgress::LevelIndex();
  const bool isWiped = glue->isWiped && !paysCoins;
  co_await Glue(glue, isWiped);
  if (isWiped) co_await WipeGlue(glue);
  if (paysCoins) co_await PayCoins();
}

Routine ActivityRun::Glue(const RepairGlueData* glue, bool isWiped) {
  const Ref<HeldTool> tube = Tool("FaceBlackHeadRepairGlueDrag");
  co_await BringIn(tube, "Repair Glue", glue->hint, glue->firstLayerOfRepairGlue.front().spot);
  const size_t count = glue->firstLayerOfRepairGlue.size();
  for (size_t i = 0; i < count; ++i) {
    const GlueSpot& next = glue->firstLayerOfRepairGlue[i];
    const Ref<Object> spot = next.spot;
    const Ref<Object> mask = spot->Child(0), marker = spot->Child(1);
    if (marker) marker->SetActive(true);
    co_await Touch(tube, spot->Get<TouchSpot>());
    if (marker) marker->SetActive(false);
    {
      const Lent lent(tube->Owner(), *spot);
      const LoopingSound paste(glue->isSilent ? "" : "Tooth Paste Loop");
      mask->SetActive(true);
      spot->Get<Animator>()->SetEnabled(true);
      spot->Get<Animator>()->Play(kSpotAnimation + next.animation);
      co_await PlayClip(tube->Get<Animator>(), glue->toolAnimation + next.animation);
    }
    spot->Get<Animator>()->SetEnabled(false);
    spot->Get<Sprite>()->mask = MaskUse::None;
    mask->SetActive(false);
    Cheer(*spot);
    if (!isWiped) {
      Fade(*spot, 0, kHealing).After(kHealsAfter);
      for (const Ref<Sprite>& skin : next.heals) Fade(*skin, 0, kHealing).After(kHealsAfter);
    }
    if (i + 1 == count) break;
    tube->ComeIn();
    co_await Seconds(kTubeRests);
  }
  SendOut(tube);
  if (!isWiped) co_await Seconds(kHealsAfter + kHealing);
}

Routine ActivityRun::WipeGlue(const RepairGlueData* glue) {
  const Ref<HeldTool> tissue = Tool("FaceBlackHeadTissueDrag");
  Play("Pull Out Tissue From Tissue Box");
  co_await BringIn(tissue, "Tissue", glue->tissueHint, glue->firstLayerOfRepairGlue.front().spot);
  const Armed inHand(tissue);        // it goes from one to the next without being taken anew
  for (const GlueSpot& next : glue->firstLayerOfRepairGlue) {
    const Ref<Object> spot = next.spot;
    const Ref<Object> marker = spot->Child(1);
    if (marker) marker->SetActive(true);
    RubFade& patch = *spot->Get<RubFade>();
    patch.linked = next.heals;
    co_await Wipe(tissue, &patch);
    if (marker) marker->SetActive(false);
    Cheer(*spot);
  }
  SendOut(tissue);
}

Routine ActivityRun::WipeOff(std::vector<Ref<RubFade>> dirt) {
  const Ref<HeldTool> tissue = Tool("FacePusTissueDrag");
  const Ref<Object> place = &dirt.front()->Owner();
  Play("Pull Out Tissue From Tissue Box");
  co_await BringIn(tissue, "Tissue", "Tissue Face Pus Repair Glue", place);
  co_await WipeAll(tissue, dirt);
  Cheer(*place);
  SendOut(tissue);
}

Routine ActivityRun::PayCoins() {
  const auto collected = std::make_shared<bool>(false);
  CoinBreak::Live().Show({this, [collected] { *collected = true; }});
  const Until paid{[collected] { return *collected; }};
  co_await paid;
}

Visit::Visit(Component& thing, std::string name) : thing(&thing.Owner()), name(std::move(name)) {
  this->thing->SetActive(true);
  PlayTweens(*this->thing, this->name + " Come In");
}
Visit::~Visit() {
  if (thing) PlayTweens(*thing, name + " Come Out");
}

CloseUp::CloseUp(float size, const Object* spot) {
  CameraTransitionManager::Instance->DoCameraPosition(size, kZoom, {}, spot ? Flat(spot->WorldPosition()) : vec2(0));
}
CloseUp::~CloseUp() {
  if (CameraTransitionManager::Instance) CameraTransitionManager::Instance->ResetCameraPosition();
}
