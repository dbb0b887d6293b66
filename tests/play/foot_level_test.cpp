// The treatments of the foot scene, each by itself, and its levels from the menu to their finish.
#include "play/foot_play.h"
#include "play/restless_finger.h"

namespace {

const FootTreatment mud{"mud", [](FootPlay& play) {
                          play.CarryToDish("tweezers", "patches/*");
                          play.Sweep("soap", "bubbles/*");
                          play.Sweep("shower", "bubbles/*");
                          play.Collect();
                        }};
const FootTreatment wash{"wash", [](FootPlay& play) {
                           play.Sweep("soap", "bubbles/*");
                           play.Sweep("shower", "bubbles/*");
                           play.Collect();
                         }};

const FootTreatment callus{"callus", [](FootPlay& play) {
                             for (int piece = 1; piece <= 4; ++piece) {
                               for (const char* tool : {"blade", "tweezers"}) {
                                 play.Lead(tool, play.Thing(std::to_string(piece)));
                                 play.finger.Hold(1.7f);
                                 play.Scrub({0.8f, 0}, 2);
                               }
                             }
                             play.Collect();
                             play.CarryToDish("tweezers", "worms/*");
                             play.TapWhenFree("roll");
                             play.Picture("roll");
                             play.TapWhenFree("roll");
                             play.finger.Hold(0.5f);
                             play.Picture("rolls");
                             play.TapWhenFree("bandage/picture");
                             play.Collect();
                           }};
const FootTreatment cracks{"cracks", [](FootPlay& play) { play.Dab("creams/*"); }};

struct FootAlone : FootPlay, testing::WithParamInterface<std::string> {};
std::vector<std::string> AllTreatments() {
  std::vector<std::string> names;
  for (const auto& [name, treat] : FootTreatment::All()) names.push_back(name);
  return names;
}
INSTANTIATE_TEST_SUITE_P(Foot, FootAlone, testing::ValuesIn(AllTreatments()), 
                         [](const auto& name) { return name.param; });

TEST_P(FootAlone, IsTreated) {
  Begin(GetParam());
  Treat(GetParam());
  finger.Hold(1);
  Picture("treated");
}

struct WholeFootLevel : FootPlay, testing::WithParamInterface<int> {};
INSTANTIATE_TEST_SUITE_P(At, WholeFootLevel, testing::Values(8, 15),
                         testing::PrintToStringParamName());

TEST_P(WholeFootLevel, IsTreated) {
  PlayLevel(GetParam(), [&](const std::string& activity) { FootTreatment::All().at(activity)(*this); });
}

struct RestlessFoot : RestlessFinger, testing::WithParamInterface<int> {};
INSTANTIATE_TEST_SUITE_P(At, RestlessFoot, testing::Values(8, 15),
                         testing::PrintToStringParamName());

TEST_P(RestlessFoot, ComesToTheEnd) {
  StartLevel(GetParam());
  PlayToTheEnd();
}

}  // namespace
