#pragma once
// How a player treats the hand, activity by activity, with pictures before, half way and after.
//
//   struct HandWorms : HandTreatments {};
//   TEST_F(HandWorms, LieInTheDish) {
//     StartWith(13, {"Back-0/worms"});       // only these, in the menu's level 13
//     Treat(*Step::Live());
//   }
#include "play/play_test.h"
#include "shell/coin_break.h"
#include "treatment/activity_level.h"

struct HandTreatments : PlayTest {
  ActivityLevel& Level() { return *world.Find("/Level")->Get<ActivityLevel>(); }
  std::vector<Activity>& Plan(int place) { return Level().levels[place == 13 ? 0 : 1].activities; }
  void StartWith(int place, const std::vector<std::string>& names);
  // Plays the activity of that step until it has ended, or its last coins wait to be collected.
  void Treat(const Step& step);
  void CollectCoins();
  void AwaitFinish();
  int coinsPaid = 0;

 protected:
  // ---- the back of the hand, or the palm
  void Wash();
  void BlackHeads();
  void Pimples();
  void Marks();
  void Worms();
  void Wound1();
  void Wound2();
  void Damage();
  void Thumb();
  void MovingWorms();
  void WormHoles();
  void Callus();
  void CallusCream();
  void Glass();
  void GlassCream();
  void RingFinger();
  void PalmWound();
  void BrokenFinger();

  // ---- the nails
  void Nails();
  void AwaitOffer();
  void Unlock();
  void Clip();
  void PullOff();
  void Scrape();
  void Replace();
  void Paint();
  void DressUp();

  void Picture(const std::string& what);
  void Pick(const std::string& icon);  // the tool that the tray brings
  void LeadTo(const std::string& tool, const std::string& target, float workSeconds = 1);
  // To the next of those below that: on its way to one the tip may meet another.
  void LeadToNext(const std::string& tool, const std::string& group, float workSeconds = 1);
  void ToDish(const std::string& tool) { LeadTo(tool, "Tools/dish", 0.2f); }
  void RubOver(const std::string& tool, const std::string& places);
  void CreamAndWipe(const std::string& cream);
  void SwipeRight(float seconds);
  void CutLayers(const std::string& layers);
  void TapAnywhere() { finger.Tap(vec2(0.5f, -4)); }

 private:
  std::string side = "Back";  // or "Palm"
  int pictures = 0;
};
