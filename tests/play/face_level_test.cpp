// The face scene's levels, from the menu to their finish: by treatment, and by ending every activity early.
#include "play/face_level.h"

namespace {

const TreatedBy dust{Face_Activities::FaceDustActivity, [](FaceLevel& play) { play.WashAll(); }};
const TreatedBy redHair{Face_Activities::FaceHairRedDotActivity, [](FaceLevel& play) {
  play.Lead("FaceTweezerDrag", "red-hair/place/hair");
  play.Lead("FaceTweezerDrag", "Tools/tray");
}};
const TreatedBy pimples{Face_Activities::FacePimpleActivity, [](FaceLevel& play) {
  for (int i = 1; i <= 4; ++i) {
    play.Lead("FacePimpleTweezerDrag", "pimples/" + std::to_string(i) + "/rim");
    play.Lead("FacePimpleTweezerDrag", "Tools/tray");
  }
  play.GlueAndWipe("pimples/glue/", 4);
}};
const TreatedBy injuries{Face_Activities::FaceInjuryRepairGlueActivity,
                         [](FaceLevel& play) { play.GlueAndWipe("injuries/glue/", 6); }};

struct WholeFaceLevel : FaceLevel, testing::WithParamInterface<int> {};
INSTANTIATE_TEST_SUITE_P(At, WholeFaceLevel, testing::Values(5, 12, 20), testing::PrintToStringParamName());

TEST_P(WholeFaceLevel, IsTreated) {
  Play(GetParam(), [&](Face_Activities kind) { FaceTreatments().at(kind)(*this); });
}

// A skip may come at any moment, also while a tool is at work; nothing of the activity goes on after it.
TEST_P(WholeFaceLevel, EveryActivityMayEndEarlyAndOnlyOnce) {
  Play(GetParam(), [&](Face_Activities) {
    Step* activity = Running();
    finger.Hold(0.8f);
    activity->End();
    activity->End();
    EXPECT_NE(Running(), activity);
    for (HeldTool* tool : world.FindEvery<HeldTool>()) EXPECT_FALSE(tool->IsArmed()) << tool->KindName();
  });
}

}  // namespace
