#pragma once
// Plays the treatments of the foot scene: one by itself, or level by level. How each is treated is
// told by the files that test them:
//
//   const FootTreatment callus{8, "callus", [](FootPlay& play) {
//     play.Lead("blade", "callus-1");
//     ...
//   }};
#include <map>

#include "play/play_test.h"
#include "scenes/foot/activity_controller.h"
#include "shell/coin_break.h"

struct FootPlay : PlayTest {
  // Its level, with that treatment alone.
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
  void AwaitPress(const std::string& thing);        // of the scene
  void PullSplinter(const std::string& splinters);  // the next one, to the dish
  void TapNext(const std::string& things);          // that waits for it
  void Unlock();                                    // the nail cutter, by a video
  void ClipNails();                                 // and pulls the rest off
  void PaintNails();
  void Skip();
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
  using Treat = std::function<void(FootPlay&)>;
  // `skip`: another way, that leaves out what can be left out.
  FootTreatment(int place, const std::string& activity, Treat treat, Treat skip = {}) {
    Places()[activity] = place;
    All()[activity] = std::move(treat);
    if (skip) Skips()[activity] = std::move(skip);
  }
  static std::map<std::string, int>& Places() {  // in the menu
    static std::map<std::string, int> places;
    return places;
  }
  static std::map<std::string, Treat>& All() {
    static std::map<std::string, Treat> all;
    return all;
  }
  static std::map<std::string, Treat>& Skips() {
    static std::map<std::string, Treat> skips;
    return skips;
  }
};
