/*
 * Puts up one full-screen ad at a time and runs it to its end. Show builds the card, gives it the
 * callbacks and a deadline, and takes the world's full-screen slot. The card then counts down in
 * real time, and at the deadline it marks itself watched and pays a reward if one was promised.
 * Closing can come before or after that and happens once.
 */
#include "simulated/ad_screen.h"

#include <cmath>

#include "engine/base/log.h"
#include "engine/world/world.h"
#include "simulated/phone.h"

AdScreens& AdScreens::Live() { return World::Live().Its<AdScreens>(); }

bool AdScreens::Show(AdShowing showing) {
  World& world = World::Live();
  // Refused before anything is made, so the ad that is up stays untouched and the caller can
  // report the failure.
  if (world.fullScreen) return false;
  Object* card = world.Instantiate("full-screen-ad");
  AdScreen* screen = card ? card->Get<AdScreen>() : nullptr;
  if (!screen) {
    LogError("The template 'full-screen-ad' has no AdScreen");
    if (card) card->Destroy();
    return false;
  }
  card->KeepAcrossScenes();  // a scene change may be under way already
  screen->showing = std::move(showing);
  // With 5 seconds to watch, a card opened at real time 100 ends at 105.
  screen->end = world.realNow + secondsToWatch;
  shown = screen;
  world.fullScreen = card;
  world.Post(screen->showing.opened);
  return true;
}

void AdScreen::OnStart() {
  const char* promise =
      showing.rewarded ? "Watch to the end\nto get your reward" : "The game goes on in a moment";
  if (note) note->text = promise;
  if (closeButton) closeButton->SetActive(showing.rewarded);
}

void AdScreen::OnFrame() {
  const double left = end - Owner().Home().realNow;
  if (left <= 0) WatchToTheEnd();
  else if (counter) counter->SetNumber(std::ceil(left));
}

void AdScreen::Click() { Owner().Home().Post(showing.clicked); }

void AdScreen::WatchToTheEnd() {
  // OnFrame calls this on each frame after the deadline, so the flag keeps the reward to one. An
  // ad that is already closing gives none.
  if (watched || closing) return;
  watched = true;
  if (clock) clock->SetActive(false);
  if (closeButton) closeButton->SetActive(true);
  if (note) note->text = showing.rewarded ? "The reward is yours!" : "Close it and play on!";
  if (showing.rewarded) Owner().Home().Post(showing.rewardEarned);
}

void AdScreen::Close() {
  if (closing) return;
  closing = true;
  // The card and the callback are captured by themselves because this component goes with its
  // card; reading its fields after the Destroy would be too late.
  Owner().Home().Post([card = Ref<Object>(&Owner()), closed = showing.closed] {
    card->Destroy();
    Guarded("the end of an ad", [&] { closed(); });
    Phone::Live().onForeground();
  });
}
