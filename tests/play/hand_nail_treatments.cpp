// What is done to the nails.
#include "play/hand_treatments.h"
#include "simulated/ad_screen.h"

// Takes the nails from the offer of the cutter to the last coins, and on level 16 on to the
// jewellery. Nails runs the parts in their only workable order, since each leaves the hand as the
// next one needs it: unlocked, clipped, pulled off, scraped, replaced, painted. The parts are
// methods of their own, so that a test can skip the cutter and go straight to Paint.
void HandTreatments::AwaitOffer() {
  Await([&] { return world.FindNamed("offer")->Active(); }, 6, "the offer");
  finger.Hold(1.6f);
  Picture("offer");
}

void HandTreatments::Unlock() {
  finger.Tap("offer/lock");
  finger.Hold(1);
  Picture("video");
  finger.Tap("Offers/reward/offer/card/watch");
  finger.Hold(0.3f);
  // The cutter is not free to tap until the video has gone from the screen.
  Await([] { return !AdScreens::Live().shown; }, 6, "the video");
  finger.Hold(1);
  Picture("open");
  finger.Tap("offer/nail-cutter");
}

void HandTreatments::Clip() {
  for (int i = 1; i <= 5; ++i) {
    LeadTo("nail-cutter", "long/" + std::to_string(i), 0.3f);
    finger.Tap("long/" + std::to_string(i));
    finger.Hold(0.2f);
    if (i == 1) Picture("clips");
  }
}

void HandTreatments::PullOff() {
  for (int i = 1; i <= 5; ++i) {
    LeadTo("nail-tweezers", "remnant/" + std::to_string(i), 1.5f);
    // Three short pulls, each with its own press and release, move the finger down by 0.5 each,
    // 1.5 in all.
    for (int pull = 0; pull < 3; ++pull) {
      finger.Press(vec2(0, -2));
      finger.DragBy({0, -0.5f}, 0.2f);
      finger.Release();
      finger.Hold(0.2f);
    }
    LeadTo("nail-tweezers", "dish", 0.3f);
  }
}

void HandTreatments::Scrape() {
  Take("nail-scraper");
  for (int i = 1; i <= 5; ++i) {
    finger.DragTo("rough/" + std::to_string(i));
    // Each stroke goes up by 0.2 and back, so the finger stays on its nail while it covers 8 x 0.4
    // = 3.2. It isn't lifted between nails, so the scraper is held from Take to the release after
    // the loop.
    for (int stroke = 0; stroke < 8; ++stroke) {
      finger.DragBy({0, 0.2f}, 0.15f);
      finger.DragBy({0, -0.2f}, 0.15f);
      if (i == 3 && stroke == 2) Picture("scrapes");
    }
  }
  finger.Release();
  Picture("scraped");
  CollectCoins();
}

void HandTreatments::Replace() {
  for (int i = 1; i <= 5; ++i) {
    Await(
        [&] { return world.Find("/Nails/new/" + std::to_string(i))->Get<PressSpot>()->IsArmed(); },
        4, "a nail");
    Picture("new-nail");
    finger.Tap("new/" + std::to_string(i));
  }
}

void HandTreatments::Paint() {
  Await([&] { return world.Find("/Choices/bar")->Active(); }, 4, "the colours");
  finger.Hold(0.8f);
  Picture("colours");
  finger.Tap("Choices/bar/row/1");
  Take("nail-brush");
  Picture("brush");
  for (int i = 1; i <= 5; ++i) finger.Rub("paint/" + std::to_string(i), 1);
  finger.Release();
  Picture("painted");
  finger.Tap("More/next");
}

void HandTreatments::DressUp() {
  for (const std::string kind : {"bracelet", "ring", "tattoo"}) {
    Await([&] { return world.Find("/Choices/bar")->Active(); }, 4, "the " + kind + "s");
    finger.Hold(0.8f);
    finger.Tap("Choices/bar/row/1");
    // The second choice must replace the first, which is why 1 is tapped before it and then
    // expected to be inactive.
    finger.Tap("Choices/bar/row/2");
    finger.Hold(0.5f);
    Picture(kind);
    EXPECT_FALSE(world.Find("/Nails/" + kind + "s/1")->Active());  // the other one is worn
    finger.Tap("More/next");
  }
}

void HandTreatments::Nails() {
  AwaitOffer();
  Unlock();
  Clip();
  PullOff();
  Scrape();
  Replace();
  Paint();
  const int level = Kept("LevelIndex");
  const bool isDressedUp = level == 16;
  Await([] { return CoinBreak::Live().IsShown(); }, 5, "the last coins");
  // Without dressing up, these coins end the level and it must already count as played: 1 on level
  // 13. On level 16 the jewellery is still to come, so 0 is expected.
  EXPECT_EQ(Kept("levelNumber" + std::to_string(level)), !isDressedUp)
      << "who leaves at them has played the level";
  CollectCoins();
  if (isDressedUp) DressUp();
}
