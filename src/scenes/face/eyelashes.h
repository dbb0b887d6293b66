#pragma once
// Tangled lashes on closed eyes: the lash tool straightens one bundle after another, then the eyes
// open.
#include "scenes/face/activity_run.h"

struct EyeLash {
  Ref<TouchSpot> tangled;
  Ref<Object> straight;
  vec3 tool{0};  // how the tool takes hold of it
  float toolTurn = 0;
  static void Describe(auto& d) {
    d.Field("tangled", &EyeLash::tangled);
    d.Field("straight", &EyeLash::straight);
    d.Field("tool", &EyeLash::tool);
    d.Field("toolTurn", &EyeLash::toolTurn);
  }
};

class EyeLashesManager : public ActivityRun {
 public:
  Ref<HeldTool> eyelashTool;
  Ref<Object> toolLock;         // seen until the video was offered
  std::vector<EyeLash> lashes;  // in the order of treatment
  Ref<Object> eyeClose;
  int rewardedAtLevel = 5;         // there its first press offers a video; it works without
  Gift gift;                       // what that offer says and shows
  std::vector<int> coinsAtLevels;  // where coins are paid at the end
  static void Describe(auto& d) {
    ActivityRun::Describe(d);
    d.Needed("eyelashTool", &EyeLashesManager::eyelashTool);
    d.Field("toolLock", &EyeLashesManager::toolLock);
    d.Field("lashes", &EyeLashesManager::lashes);
    d.Field("eyeClose", &EyeLashesManager::eyeClose);
    d.Field("rewardedAtLevel", &EyeLashesManager::rewardedAtLevel);
    d.Field("gift", &EyeLashesManager::gift);
    d.Field("coinsAtLevels", &EyeLashesManager::coinsAtLevels);
  }

 protected:
  Routine Script() override;
  void Ended() override;
  Routine Straighten(const EyeLash* lash, std::string number);

 private:
  void AskForVideo();
};
