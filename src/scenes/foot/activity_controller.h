#pragma once
// Runs one level of the foot scene. Its pages are sides of the foot, objects named like their
// drawings:
//
//   <ActivityController_FootASMR>
//     <levels>
//       <activities side="/foot-sole" object="/foot-sole/mud"/>
//       <activities side="/foot-wounded" object="/foot-wounded/scar"/>
//     </levels>
//     <coinRules at="17" never="3, 6"/>
#include "engine/world/world.h"
#include "treatment/activity_level.h"

// After how many activities coins come, or don't, at one place of the menu.
struct CoinRule {
  int at = 0;
  std::vector<int> also, never;
  static void Describe(auto& d) {
    d.Field("at", &CoinRule::at);
    d.Field("also", &CoinRule::also);
    d.Field("never", &CoinRule::never);
  }
};

class ActivityController_FootASMR : public ActivityLevel {
 public:
  static inline Ref<ActivityController_FootASMR> Instance;
  int coinsEvery = 3;  // activities, when an ad is ready
  std::vector<CoinRule> coinRules;
  static void Describe(auto& d) {
    ActivityLevel::Describe(d);
    d.Field("coinsEvery", &ActivityController_FootASMR::coinsEvery);
    d.Field("coinRules", &ActivityController_FootASMR::coinRules);
  }

  void HomeButton() override;  // tells nobody before the level is over
  void OnCreate() override { Instance = this; }
  void OnStart() override;

 protected:
  bool PaysCoins(const Activity& activity) const override;
  void ActivityIsOver() override;
  void LevelIsOver() override;
  void ShowResult() override;  // the first side, as in the picture before

 private:
  std::vector<Ref<Object>> sides;  // of this level, as they come
};
