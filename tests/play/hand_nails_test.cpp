// The nails, when their cutter is skipped.
#include "play/hand_treatments.h"
#include "treatment/painted_part.h"

namespace {

struct HandNails : HandTreatments {
  void PaintLongOnes() {
    StartWith(13, {"Nails-0"});
    AwaitOffer();
    finger.Tap("More/skip");
    Paint();
    CollectCoins();
    AwaitOffer();
  }
};

// Whoever skips the cutter paints at once, and is offered it again: the paint starts afresh then.
TEST_F(HandNails, AreOfferedTheCutterAgainAfterTheyWerePainted) {
  PaintLongOnes();
  Unlock();
  Clip();
  PullOff();
  Scrape();
  Replace();
  Await([&] { return world.Find("/Choices/bar")->Active(); }, 4, "the colours");
  for (PaintedPart* nail : world.Find("/Nails/paint")->GetAllBelow<PaintedPart>())
    EXPECT_EQ(nail->Painter().Painted(), 0);
  Paint();
  CollectCoins();
  AwaitFinish();
}

TEST_F(HandNails, MayStayLongWhenPainted) {
  PaintLongOnes();
  finger.Tap("More/skip");
  AwaitFinish();
}

}  // namespace
