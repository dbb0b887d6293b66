// The nails, which are the same in both levels of the hand but for what follows them.
#include "play/hand_level.h"
#include "simulated/ad_screen.h"
#include "treatment/painted_part.h"

namespace {

struct HandNails : HandLevel {
  std::string Number(int i) { return std::to_string(i); }

  void Begin() {
    StartWith(13, {"Nails-0"});
    Await([&] { return world.FindNamed("offer")->Active(); }, 6, "the offer");
    finger.Hold(1.6f);
    Picture("offer");
  }
  void Unlock() {
    finger.Tap("offer/lock");
    finger.Hold(1);
    Picture("video");
    finger.Tap("Offers/reward/offer/card/watch");
    finger.Hold(0.3f);
    Await([] { return !AdScreens::Live().shown; }, 6, "the video");
    finger.Hold(1);
    Picture("open");
    finger.Tap("offer/nail-cutter");
  }
  void Clip() {
    for (int i = 1; i <= 5; ++i) {
      LeadTo("nail-cutter", "long/" + Number(i), 0.3f);
      finger.Tap("long/" + Number(i));
      finger.Hold(0.2f);
      if (i == 1) Picture("clips");
    }
  }
  void PullOff() {
    for (int i = 1; i <= 5; ++i) {
      LeadTo("nail-tweezers", "remnant/" + Number(i), 1.5f);
      for (int pull = 0; pull < 3; ++pull) {
        finger.Press(vec2(0, -2));
        finger.DragBy({0, -0.5f}, 0.2f);
        finger.Release();
        finger.Hold(0.2f);
      }
      LeadTo("nail-tweezers", "dish", 0.3f);
    }
  }
  void Scrape() {
    Take("nail-scraper");
    for (int i = 1; i <= 5; ++i) {
      finger.DragTo("rough/" + Number(i));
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
  void Replace() {
    for (int i = 1; i <= 5; ++i) {
      Await([&] { return Find("new/" + Number(i))->Get<PressSpot>()->IsArmed(); }, 4, "a nail");
      Picture("new-nail");
      finger.Tap("new/" + Number(i));
    }
  }
  Object* Find(const std::string& name) { return world.Find("/Nails/" + name); }
  void Paint() {
    Await([&] { return world.Find("/Choices/bar")->Active(); }, 4, "the colours");
    finger.Hold(0.8f);
    Picture("colours");
    finger.Tap("Choices/bar/row/1");
    Take("nail-brush");
    Picture("brush");
    for (int i = 1; i <= 5; ++i) finger.Rub("paint/" + Number(i), 1);
    finger.Release();
    Picture("painted");
    finger.Tap("More/next");
  }
};

TEST_F(HandNails, AreClippedPulledOffScrapedReplacedAndPainted) {
  Begin();
  Unlock();
  Clip();
  PullOff();
  Scrape();
  Replace();
  Paint();
  CollectCoins();
  AwaitFinish();
}

// Whoever skips the cutter paints at once, and is offered it again: the paint starts afresh then.
TEST_F(HandNails, AreOfferedTheCutterAgainAfterTheyWerePainted) {
  Begin();
  finger.Tap("More/skip");
  Paint();
  CollectCoins();
  Await([&] { return world.FindNamed("offer")->Active(); }, 6, "the offer");
  finger.Hold(1.6f);
  Picture("offered-again");
  Unlock();
  Clip();
  PullOff();
  Scrape();
  Replace();
  Await([&] { return world.Find("/Choices/bar")->Active(); }, 4, "the colours");
  for (int i = 1; i <= 5; ++i)
    EXPECT_EQ(Find("paint/" + Number(i))->Get<PaintedPart>()->Painter().Painted(), 0);
  Paint();
  CollectCoins();
  AwaitFinish();
}

TEST_F(HandNails, MayStayLongWhenPainted) {
  Begin();
  finger.Tap("More/skip");
  Paint();
  CollectCoins();
  finger.Hold(1.6f);
  finger.Tap("More/skip");
  AwaitFinish();
}

}  // namespace
