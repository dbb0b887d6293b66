// Cream covers what is sore, and a tissue takes it off again.
#include "treatment/cream.h"
#include "treatment/trail.h"
#include "treatment_stage.h"

namespace {

struct Creamed : Stage {
  Object& sore = world.Create("sore");
  Object& cream = world.Create("cream");
  Sprite& look = cream.Add<Sprite>();
  Creamed() {
    tool->Owner().Add<Trail>().tip = tool->tip;
    cream.Add<MaskGroup>();
    cream.SetActive(false);
    // Three rows of four: i % 4 - 1.5 gives x from -1.5 to 1.5, and i / 4 is whole division, so y
    // is 2, 3 or 4. They are the cream's first children, which lets Rub find spot i as Child(i).
    for (int i = 0; i < 12; ++i) AddSpot("place", {i % 4 - 1.5f, float(i / 4) + 2}, &cream);
  }
  // Leads the tool over so many places.
  void Rub(int places) {
    finger.Press("tool");
    finger.Aim("tip");
    for (int i = 0; i < places; ++i) finger.DragTo(cream.Child(i)->Get<TouchSpot>()->Owner(), 0.2f);
    finger.Hold(0.1f);
    finger.Release();
  }
};

TEST_F(Creamed, IsHealedUnderTheCream) {
  CreamStep& step = world.Create("step").Add<CreamStep>();
  step.tube = tool;
  step.cream = &cream;
  step.heals.push_back(&sore);
  step.Begin();
  finger.Hold(0.6f);
  EXPECT_EQ(look.mask, MaskUse::Inside);
  Rub(8);
  EXPECT_TRUE(step.Runs());
  EXPECT_TRUE(sore.ActiveSelf());
  // Rub starts again from the first spot, so only one place is new: nine of twelve are enough
  // where eight were not.
  Rub(9);  // all but three
  finger.Hold(1);
  EXPECT_FALSE(step.Runs());
  EXPECT_FALSE(sore.ActiveSelf());
  EXPECT_TRUE(cream.ActiveSelf());
  EXPECT_EQ(look.mask, MaskUse::None) << "all of it is seen";
}

struct Share {
  float fadeValue;
  int places;
};
struct Wiped : Creamed, testing::WithParamInterface<Share> {};
INSTANTIATE_TEST_SUITE_P(By, Wiped, testing::Values(Share{0.1f, 9}, Share{0.25f, 4}));

TEST_P(Wiped, UntilHardlyAnyIsLeft) {
  TissueStep& step = world.Create("step").Add<TissueStep>();
  step.tissue = tool;
  step.cream = &cream;
  step.FadeValue = GetParam().fadeValue;
  step.Begin();
  finger.Hold(0.6f);
  Rub(GetParam().places - 1);
  EXPECT_TRUE(step.Runs());
  // Eight places at 0.1 leave an alpha of 1 - 0.8 = 0.2, three at 0.25 leave 0.25. That is still
  // too much, and one more place ends the step.
  EXPECT_NEAR(look.colour.a, 1 - GetParam().fadeValue * (GetParam().places - 1), 0.1f);
  Rub(GetParam().places);
  finger.Hold(0.5f);
  EXPECT_FALSE(step.Runs());
  EXPECT_FALSE(cream.ActiveSelf());
}

}  // namespace
