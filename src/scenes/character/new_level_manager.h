#pragma once
// Runs one level of the character scene: a person is treated in one activity after another, each a
// template of its own, up to the finish panel. What makes up a level stands in the scene file.
#include <string>
#include <vector>

#include "engine/sound/sound.h"
#include "engine/sprite/particles.h"
#include "engine/view/camera.h"
#include "shell/level_runner.h"

class NewLevelManager : public LevelRunner {
 public:
  static inline Ref<NewLevelManager> Instance;

  struct ModulesData {                       // an activity
    std::string module;                      // its template
    bool showPremiumFreeBundle = false;      // a gift for a video is offered when it ends
    bool showActivityProgressPanel = false;  // coins are paid when it ends
    const Picture* startIcon = nullptr;      // before and after, shown beside the coins
    const Picture* endIcon = nullptr;
    std::string with;  // variables of the template: "shade=tan eyes=Blink"
    static void Describe(auto& d) {
      d.Field("module", &ModulesData::module);
      d.Field("with", &ModulesData::with);
      d.Field("showPremiumFreeBundle", &ModulesData::showPremiumFreeBundle);
      d.Field("showActivityProgressPanel", &ModulesData::showActivityProgressPanel);
      d.Field("startIcon", &ModulesData::startIcon);
      d.Field("endIcon", &ModulesData::endIcon);
    }
  };
  struct NewLevelAssets {             // a level
    std::string character;            // template of the person
    std::vector<std::string> assets;  // further templates
    bool isMaleCharacter = false;     // which gift is offered
    bool showPremiumBundle = false;   // offered before the first activity, too
    float screenShotCameraSize = 22;  // how the pictures of before and after are taken
    vec3 screenShotCameraPos{0};
    std::vector<ModulesData> modules;
    static void Describe(auto& d) {
      d.Field("character", &NewLevelAssets::character);
      d.Field("assets", &NewLevelAssets::assets);
      d.Field("isMaleCharacter", &NewLevelAssets::isMaleCharacter);
      d.Field("showPremiumBundle", &NewLevelAssets::showPremiumBundle);
      d.Field("screenShotCameraSize", &NewLevelAssets::screenShotCameraSize);
      d.Field("screenShotCameraPos", &NewLevelAssets::screenShotCameraPos);
      d.Field("modules", &NewLevelAssets::modules);
    }
  };
  // By the level's number within this scene; later numbers play the last.
  std::vector<NewLevelAssets> levels;

  Ref<Object> characterParent, assetsParent, moduleParent;  // what a level brings stands below
  Ref<AudioSource> activityCompleteSound, levelCompleteSound;
  Ref<Particles> activityCompleteParticles, levelCompleteParticles;
  Ref<Camera> screenShotCamera;
  Event<> onAllActivitiesCompleted;  // the finish panel is open

  static void Describe(auto& d) {
    d.Field("levels", &NewLevelManager::levels);
    d.Field("characterParent", &NewLevelManager::characterParent);
    d.Field("assetsParent", &NewLevelManager::assetsParent);
    d.Field("moduleParent", &NewLevelManager::moduleParent);
    d.Field("activityCompleteSound", &NewLevelManager::activityCompleteSound);
    d.Field("levelCompleteSound", &NewLevelManager::levelCompleteSound);
    d.Field("activityCompleteParticles", &NewLevelManager::activityCompleteParticles);
    d.Field("levelCompleteParticles", &NewLevelManager::levelCompleteParticles);
    d.Field("screenShotCamera", &NewLevelManager::screenShotCamera);
    d.Field("onAllActivitiesCompleted", &NewLevelManager::onAllActivitiesCompleted);
    d.Operation("CheckAndLoadNextActivity", &NewLevelManager::CheckAndLoadNextActivity);
    d.Operation("ShowActivityProgressPanel", &NewLevelManager::ShowActivityProgressPanel);
    d.Operation("ShowFinishPanel", &NewLevelManager::ShowFinishPanel);
    d.Operation("ScreenShotTaking", &NewLevelManager::ScreenShotTaking);
  }

  int levelNumber = 0;  // within this scene, from 0; its events report one more
  int activityNumber = 0;
  Ref<Object> currentActivity;  // the live copy of its template; none between two activities
  bool premiumFreeBundleClaimed = false;  // items that cost a video are free in this level

  // The running activity has ended: gift, coins, then the next or the finish. Its first end counts.
  void CheckAndLoadNextActivity();

  // The record in play.
  const NewLevelAssets& Level() const;

  int ActivityCounter() const override { return activityNumber; }
  int ReportedLevel() const override { return levelNumber + 1; }
  void UpdateCoinBar() override;
  bool OffersTemporaryItems() const override { return false; }
  void PlayCoinSound() override;

  void OnCreate() override;
  void OnStart() override;
  void OnCheck(std::vector<std::string>& faults) const override;

 private:
  void OfferBundle(Action next);
  void PayForActivity();
  void ShowActivityProgressPanel();
  void LoadActivity();
  void LoadActivityForNew();
  Routine StartNextModule();
  void CreateModule();
  Object* Make(const ModulesData& activity) const;
  void SkipEmptyModules();
  void CelebrateActivity();
  void ShowFinishPanel();
  void ClearPreviousLevel() const;
  void ScreenShotTaking();

  bool moduleRuns = false;
};
