#pragma once
// A finger that does not care how anything is meant: it takes what lies there, leads it about and
// drops it anywhere, presses any button, and so closes what it has opened. A level that is told by
// steps comes to its end all the same. SEED=7 in the environment leads it another way.
//
//   TEST_F(RestlessFinger, TreatsTheHand) {
//     StartLevel(13);
//     PlayToTheEnd();
//   }
#include <random>

#include "play/play_test.h"

struct RestlessFinger : PlayTest {
  RestlessFinger();
  // Up to the finish panel; the test fails when that takes longer.
  void PlayToTheEnd(double seconds = 2400);
  void PlayUntil(const std::function<bool()>& condition, double seconds = 600);

 protected:
  void CloseAds();
  void Fumble();
  bool PressAnyButton(bool leadsOn = false);  // or only such as a new player would
  bool IsInPanel() const;
  float Any(float from, float to);

 private:
  vec2 AnyOf(const std::vector<vec2>& places);
  vec2 Near(vec2 place, float way);  // not farther from it, where it can be seen
  std::mt19937 random;
};
