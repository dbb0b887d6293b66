/*
 * Holds what the activities of the face scene share: hiding and restoring the parts of the person
 * they cover, and the closing work with glue, tissue or coins. Repair decides once whether the
 * glue is wiped, and Glue acts on that: glue to be wiped stays for WipeGlue, other glue fades by
 * itself together with the skin it heals. LayOut and Ended are a pair over the same covers.
 */
#include "scenes/face/activity_run.h"

#include "engine/base/log.h"
#include "engine/motion/tween.h"
#include "engine/world/world.h"
#include "scenes/face/game_manager.h"
#include "scenes/face/lent.h"
#include "scenes/face/scene_managers.h"
#include "shell/coin_break.h"
#include "shell/level_progress.h"

namespace {
constexpr float kTubeRests = 1;  // between two spots
constexpr float kHealsAfter = 0.5f, kHealing = 1;
const std::string kSpotAnimation = "Face_Glue_Animation_";
}  // namespace

void ActivityRun::LayOut() {
  for (const std::string& part : covers) {
    if (Object* hidden = Part(part)) hidden->SetActive(false);
  }
}

void ActivityRun::Ended() {
  if (const Ref<Tray> tray = TheTray()) tray->GoOut();  // also from the middle of the work
  for (const std::string& part : covers) {
    if (Object* shown = Part(part)) shown->SetActive(true);
  }
}

Object* ActivityRun::Part(std::string_view name) const {
  return CharacterManager::Instance ? CharacterManager::Instance->Part(name) : nullptr;
}

Ref<Tray> ActivityRun::TheTray() const { return Owner().Home().FindAny<Tray>(); }

Routine ActivityRun::EmptyTray() {
  const Ref<Tray> tray = TheTray();
  co_await tray->GoOut();
  Log("Activity is Completed");
}

Routine ActivityRun::Repair(const RepairGlueData* glue) {
  // A negative coinsAtLevel pays at every level. Paying rules out wiping even where isWiped is
  // set: with coinsAtLevel 3, index 3 lets the glue fade and pays coins, while index 4 brings the
  // tissue.
  const bool paysCoins =
      glue->coinsAtLevel < 0 || glue->coinsAtLevel == LevelProgress::LevelIndex();
  const bool isWiped = glue->isWiped && !paysCoins;
  co_await Glue(glue, isWiped);
  if (isWiped) co_await WipeGlue(glue);
  AllIsTreated();
  if (paysCoins) co_await PayCoins();
  if (glue->adAtLevel == LevelProgress::LevelIndex()) AdCountdown::Live().Start();
  Log("Display New Activity");
}

Routine ActivityRun::Glue(const RepairGlueData* glue, bool isWiped) {
  const Ref<HeldTool> tube = Tool("FaceBlackHeadRepairGlueDrag");
  co_await BringIn(tube);
  const size_t count = glue->firstLayerOfRepairGlue.size();
  for (size_t i = 0; i < count; ++i) {
    const GlueSpot& next = glue->firstLayerOfRepairGlue[i];
    const Ref<Object> spot = next.spot;
    const Ref<Object> mask = spot->Child(0);
    co_await Touch(tube, spot->Get<TouchSpot>());
    {
      // The block ends the loan and the sound as soon as the tube's clip is over, before the
      // spot's own animator is switched off.
      const Lent lent(tube, spot);
      const LoopingSound paste(glue->isSilent ? "" : "Tooth Paste Loop");
      mask->SetActive(true);
      spot->Get<Animator>()->SetEnabled(true);
      // Both clips end in the spot's number: for "2" the spot plays Face_Glue_Animation_2 and the
      // tube its toolAnimation followed by 2. Only the tube's clip is waited for.
      spot->Get<Animator>()->Play(kSpotAnimation + next.animation);
      co_await PlayClip(tube->Get<Animator>(), glue->toolAnimation + next.animation);
    }
    spot->Get<Animator>()->SetEnabled(false);
    // The sprite gives up masking together with the mask object, so that the glue stays whole for
    // the tissue or the fade.
    spot->Get<Sprite>()->mask = MaskUse::None;
    mask->SetActive(false);
    Cheer(spot);
    if (!isWiped) {
      Fade(*spot, 0, kHealing).After(kHealsAfter);
      for (const Ref<Sprite>& skin : next.heals) Fade(*skin, 0, kHealing).After(kHealsAfter);
    }
    if (i + 1 == count) break;
    tube->ComeIn();
    co_await Seconds(kTubeRests);
  }
  SendOut(tube);
  // 0.5 + 1 = 1.5 s, the delay and length of the last spot's fade, so Repair doesn't go on while
  // glue is still seen.
  if (!isWiped) co_await Seconds(kHealsAfter + kHealing);
}

// It comes as a box, out of which the first press takes a sheet.
Routine ActivityRun::BringTissue(Ref<HeldTool> tissue) {
  tissue->idle = tissue->Owner().Find("box");
  tissue->inHand = tissue->Owner().Find("sheet");
  tissue->idle->SetActive(true);
  tissue->inHand->SetActive(false);
  co_await BringIn(tissue);
  // Wraps the action already set there: click holds the old one and runs first, so it isn't lost.
  tissue->firstPress = {this, [this, click = tissue->firstPress, tissue] {
                          click();
                          Play("Pull Out Tissue From Tissue Box");
                          tissue->idle = tissue->inHand = nullptr;  // it stays out
                        }};
}

Routine ActivityRun::WipeGlue(const RepairGlueData* glue) {
  const Ref<HeldTool> tissue = Tool("FaceBlackHeadTissueDrag");
  co_await BringTissue(tissue);
  const Armed inHand(tissue);  // it goes from one to the next without being taken anew
  for (const GlueSpot& next : glue->firstLayerOfRepairGlue) {
    const Ref<Object> spot = next.spot;
    const Marker marker(spot);
    RubFade& patch = *spot->Get<RubFade>();
    // Must be set before the wiping starts; it stands in for the fade that Glue gives this skin
    // when nothing is wiped.
    patch.linked = next.heals;
    co_await Wipe(tissue, &patch);
    Log("Fading is Completed of : " + spot->name);
    Cheer(spot);
  }
  SendOut(tissue);
}

Routine ActivityRun::WipeOff(std::vector<Ref<RubFade>> dirt) {
  const Ref<HeldTool> tissue = Tool("FacePusTissueDrag");
  // dirt must not be empty: its first patch gives the place that is marked and cheered for all of
  // them.
  const Ref<Object> place = &dirt.front()->Owner();
  co_await BringTissue(tissue);
  {
    const Marker marker(place);
    co_await WipeAll(tissue, dirt);
  }
  Cheer(place);
  SendOut(tissue);
}
