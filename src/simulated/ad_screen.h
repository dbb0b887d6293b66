#pragma once
// Full-screen ads: a cheerful card of our own that says that it is a test ad. While one is up the
// game under it stands still. What the network hears, in this order: opened, reward (when watched
// to the end), closed; then the game is back in the foreground.
#include <string>

#include "engine/control/controls.h"
#include "engine/world/component.h"

struct AdShowing {
  bool rewarded = false;
  Action opened, clicked, rewardEarned, closed;
};

class AdScreen;

class AdScreens {
 public:
  static AdScreens& Live();
  float secondsToWatch = 5;
  Ref<AdScreen> shown;           // empty when there is none
  bool Show(AdShowing showing);  // false while another is up
};

// The card itself, the top of the template "full-screen-ad".
class AdScreen : public Component {
 public:
  Ref<Object> clock;        // there while seconds are left
  Ref<Text> counter;        // how many
  Ref<Text> note;           // what watching to the end gives
  Ref<Object> closeButton;  // there once the seconds are over; with a reward from the start
  static void Describe(auto& d) {
    d.Field("clock", &AdScreen::clock);
    d.Field("counter", &AdScreen::counter);
    d.Field("note", &AdScreen::note);
    d.Field("closeButton", &AdScreen::closeButton);
    d.Operation("Click", &AdScreen::Click);
    d.Operation("Close", &AdScreen::Close);
    d.Operation("WatchToTheEnd", &AdScreen::WatchToTheEnd);
  }
  void Click();
  void Close();          // at any time; before the end there is no reward
  void WatchToTheEnd();  // at once

  void OnStart() override;
  void OnFrame() override;

 private:
  friend class AdScreens;
  AdShowing showing;
  double end = 0;  // in real time
  bool watched = false, closing = false;
};
