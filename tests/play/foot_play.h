#pragma once
// Plays the treatments of the foot scene: one by itself, or level by level. How each is treated is
// told by the files that test them:
//
//   const FootTreatment callus{"callus", [](FootPlay& play) {
//     play.Lead("blade", "callus-1");
//     ...
//   }};
#include <map>

#include "play/play_test.h"
#include "scenes/foot/activity_controller.h"

struct FootPlay : PlayTest {
  // That treatment alone, without the way through the menu.
  void Begin(const std::string& activity);
  // With pictures before, half way and after.
  void Treat(const std::string& activity);
  // From the menu to the finish panel; each activity by `treat`, which is given its name.
  void PlayLevel(int place, const std::function<void(const std::string&)>& treat);

  // ---- what a player does
  // To any of them that waits for it; it may meet another on its way.
  void LeadToNext(const std::string& tool, const std::string& spots);
  void Sweep(const std::string& tool,
             const std::string& spots);  // over all of them, until it is done
  void CarryToDish(const std::string& tool, const std::string& things);  // whatever is left of them
  void Scrub(vec2 way, float seconds = 3);      // there and back until the clip is over
  void Dab(const std::string& spots);           // with the activity's own tube; then the tissue
  void Cut(const std::string& skin, vec2 way);  // with the blade, which is led first
  void CutAndPull(const std::string& skin, vec2 way);  // and swipes it away
  void PullEggs(const std::string& eggs);              // whatever is left of them, to the dish
  void Prick(const std::string& pimples);              // the next one, and squeezes it
  void PressOut(const std::string& blackHeads);        // the next one, to the dish
  void RubOff(const std::string& tool, const std::string& things);
  void Spread(const std::string& tool, const std::vector<std::string>& things);  // touches each
  void HoldDown(float seconds);
  void AwaitPress(const std::string& thing);  // of the scene
  void TapIcon(const std::string& item);
  void TapWhenFree(const std::string& spot);
  void Collect();
  void Picture(const std::string& what);

  ActivityController_FootASMR& Level() const { return *ActivityController_FootASMR::Instance; }
  std::string Activity() const;                  // the name of the one in play
  Object* Thing(const std::string& path) const;  // of the one in play

 private:
  int pictures = 0;
};

struct FootTreatment {
  FootTreatment(const std::string& activity, std::function<void(FootPlay&)> treat) {
    All()[activity] = std::move(treat);
  }
  static std::map<std::string, std::function<void(FootPlay&)>>& All() {
    static std::map<std::string, std::function<void(FootPlay&)>> all;
    return all;
  }
};
