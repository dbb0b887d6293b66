/*
 * Lays out a level and takes the player through its modules. CreateModule starts one, and its end
 * comes back through CheckAndLoadNextActivity, which may offer a bundle, then celebrates or goes
 * straight on to LoadActivityForNew. That destroys the old module and either starts the next or
 * finishes the level. The position in the level is `activityNumber`, and `moduleRuns` tells
 * whether an end is expected.
 */
#include "scenes/character/new_level_manager.h"

#include <algorithm>
#include <sstream>

#include "engine/base/preferences.h"
#include "engine/world/world.h"
#include "scenes/character/new_ui_manager.h"
#include "services/sole_instance.h"
#include "shell/firebase_event_controller.h"
#include "shell/level_progress.h"
#include "treatment/camera_transition_manager.h"

namespace {
// As they came: some shut their eyes as soon as the first tool is there.
constexpr float kBeforePictureAfter = 0.4f;
constexpr float kCoinsAfter = 1;
constexpr float kNextActivityAfter = 1;
constexpr float kFinishAfter = 2;
constexpr vec2 kBursts{0, -360};  // on the view, however near the camera is

// Text such as "side=left size=2" becomes two variables. A value ends at the next space, so it
// cannot contain one. Empty text gives no variables.
DataNode::Variables ReadVariables(const std::string& text) {
  DataNode::Variables variables;
  std::istringstream words(text);
  for (std::string name; std::getline(words >> std::ws, name, '=');) words >> variables[name];
  return variables;
}
}  // namespace

void NewLevelManager::OnCreate() { ClaimOrRemoveSelf(Instance, *this); }

void NewLevelManager::OnStart() {
  World& world = Owner().Home();
  levelNumber = world.preferences->Get("NewLevelNumber");
  const NewLevelAssets& level = Level();
  if (screenShotCamera) {
    screenShotCamera->Owner().SetPosition(level.screenShotCameraPos);
    screenShotCamera->size = level.screenShotCameraSize;
  }
  FirebaseEventController::LevelStarted(ReportedLevel());
  if (!level.character.empty()) world.Instantiate(level.character, characterParent.Get());
  for (const std::string& piece : level.assets) {
    if (!piece.empty()) world.Instantiate(piece, assetsParent.Get());
  }
  // This comes before the report and CreateModule, as both use the number of the first module that
  // has a template.
  SkipEmptyModules();
  FirebaseEventController::ActivityStarted(ReportedLevel(), activityNumber);
  if (level.showPremiumBundle) OfferBundle({this, &NewLevelManager::CreateModule});
  else CreateModule();
  CallLater("ScreenShotTaking", kBeforePictureAfter);
}

const NewLevelManager::NewLevelAssets& NewLevelManager::Level() const {
  static const NewLevelAssets none;
  // A number past the end stays on the last level: with 10 levels, 12 gives index 9, and a
  // negative one gives 0. The empty level is static, so the reference remains valid when there are
  // no levels.
  return levels.empty() ? none : levels[std::clamp(levelNumber, 0, int(levels.size()) - 1)];
}

void NewLevelManager::CheckAndLoadNextActivity() {
  // The flag is taken down by the first call, so a module that reports its end twice moves the
  // level on only once. CreateModule raises it again.
  if (!std::exchange(moduleRuns, false)) return;
  const ModulesData& ended = Level().modules.at(activityNumber);
  if (ended.showPremiumFreeBundle && !premiumFreeBundleClaimed)
    OfferBundle({this, &NewLevelManager::PayForActivity});
  else PayForActivity();
}

void NewLevelManager::OfferBundle(Action next) {
  NewUiManager::Instance->OpenPremiumFreeBundle(Level().isMaleCharacter, std::move(next));
}

// Both ways lead to LoadActivityForNew, with the panel or without it.
void NewLevelManager::PayForActivity() {
  if (!Level().modules.at(activityNumber).showActivityProgressPanel) {
    LoadActivity();
    return;
  }
  CelebrateActivity();
  CallLater("ShowActivityProgressPanel", kCoinsAfter);
}

void NewLevelManager::ShowActivityProgressPanel() {
  FirebaseEventController::ActivityCompleted(ReportedLevel(), activityNumber);
  const ModulesData& ended = Level().modules.at(activityNumber);
  // The panel goes on with LoadActivityForNew and not LoadActivity, which would report the
  // completed activity a second time.
  NewUiManager::Instance->OpenActivityProgressionPanel(
      ended.startIcon, ended.endIcon, {this, &NewLevelManager::LoadActivityForNew});
}

void NewLevelManager::LoadActivity() {
  FirebaseEventController::ActivityCompleted(ReportedLevel(), activityNumber);
  LoadActivityForNew();
}

void NewLevelManager::LoadActivityForNew() {
  if (currentActivity) currentActivity->Destroy();
  // The reports of the ended activity must be out by now, as they use the old number. In a level
  // of three whose second module is empty, 0 becomes 1, and skipping makes it 2; after that one it
  // is 3, and the level is complete.
  ++activityNumber;
  SkipEmptyModules();
  if (activityNumber < int(Level().modules.size())) {
    CelebrateActivity();
    StartNextModule();
    return;
  }
  LevelProgress::Keep();
  if (levelCompleteParticles) levelCompleteParticles->Play();
  if (levelCompleteSound) levelCompleteSound->Play();
  CallLater("ShowFinishPanel", kFinishAfter);
}

Routine NewLevelManager::StartNextModule() {
  // Meanwhile `moduleRuns` is still false, so a late call from the old module changes nothing.
  co_await Seconds(kNextActivityAfter);
  FirebaseEventController::ActivityStarted(ReportedLevel(), activityNumber);
  CreateModule();
}

void NewLevelManager::CreateModule() {
  moduleRuns = true;
  currentActivity = Make(Level().modules.at(activityNumber));
}

Object* NewLevelManager::Make(const ModulesData& activity) const {
  return Owner().Home().Instantiate(activity.module, moduleParent.Get(),
                                    ReadVariables(activity.with));
}

// An activity without a template has nothing that could end it.
void NewLevelManager::SkipEmptyModules() {
  const std::vector<ModulesData>& modules = Level().modules;
  // The bound is tested first, because the number may end up just behind the last module.
  while (activityNumber < int(modules.size()) && modules[activityNumber].module.empty())
    ++activityNumber;
}

void NewLevelManager::CelebrateActivity() {
  if (activityCompleteParticles) {
    Object& burst = activityCompleteParticles->Owner();
    burst.SetWorldPosition(Camera::Main()->ToWorld(kBursts));
    // The burst stands in the world, so its scale has to make up for how near the camera is.
    burst.SetScale(CameraTransitionManager::Live()->SameOnScreen());
    activityCompleteParticles->Play();
  }
  if (activityCompleteSound) activityCompleteSound->Play();
}

void NewLevelManager::ShowFinishPanel() {
  FirebaseEventController::LevelCompleted(ReportedLevel());
  // The picture is asked for while the person still stands there; ClearPreviousLevel destroys what
  // was laid out below the three parents.
  TakePictureAfter();
  NewUiManager::Instance->OpenFinalScreen();
  ClearPreviousLevel();
  onAllActivitiesCompleted();
}

void NewLevelManager::ClearPreviousLevel() const {
  for (const Ref<Object>& parent : {characterParent, assetsParent, moduleParent}) {
    parent->DestroyChildren();
    parent->SetActive(true);
  }
}

void NewLevelManager::ScreenShotTaking() { TakePictureBefore(); }

void NewLevelManager::UpdateCoinBar() {
  if (NewUiManager::Instance) NewUiManager::Instance->UpdateCoinBar();
}

void NewLevelManager::PlayCoinSound() {
  if (NewUiManager::Instance && NewUiManager::Instance->coinsSound)
    NewUiManager::Instance->coinsSound->Play();
}

// Builds the levels one after another in the real scene and lets the components of their modules
// check themselves. The modules of a level stand there together, unlike in play, and the last
// level is left standing.
void NewLevelManager::OnCheck(std::vector<std::string>& faults) const {
  if (levels.empty()) faults.push_back("there are no levels");
  for (const NewLevelAssets& level : levels) {
    // All of it is laid out: what it names of the scene must be there.
    ClearPreviousLevel();
    const auto make = [this](const std::string& name, const Ref<Object>& parent) {
      if (!name.empty()) Owner().Home().Instantiate(name, parent.Get());
    };
    make(level.character, characterParent);
    for (const std::string& piece : level.assets) make(piece, assetsParent);
    for (const ModulesData& activity : level.modules) {
      if (activity.module.empty()) continue;
      for (const Component* part : Make(activity)->GetAllBelow<Component>()) part->OnCheck(faults);
    }
    // This holds for a level without any modules too. In play, `activityNumber` would then lie
    // behind the last module, and `at` in CreateModule would throw.
    if (std::ranges::all_of(level.modules, &std::string::empty, &ModulesData::module)) {
      faults.push_back("a level has no activities");
    }
  }
}
