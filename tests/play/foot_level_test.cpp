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
const FootTreatment swollenToe{"swollen-toe", [](FootPlay& play) {
                                 play.TapIcon("needle");
                                 play.Prick("toe/pimple");
                                 play.TapIcon("finger-bandage");
                                 play.TapWhenFree("bandage");
                               }};
const FootTreatment cracks{"cracks", [](FootPlay& play) { play.Dab("creams/*"); }};
const FootTreatment sideWound{"side-wound", [](FootPlay& play) {
                                play.CutAndPull("skin", {0, 0.8f});
                                play.PullEggs("eggs/*");
                                play.Collect();
                                play.Dab("creams/*");
                                play.Collect();
                              }};
const FootTreatment firstWound{"first-wound", [](FootPlay& play) {
                                 for (const char* skin : {"skins/1", "skins/2"})
                                   play.Cut(skin, {0, 0.8f});
                                 play.Collect();
                                 play.PullEggs("eggs/*");
                                 play.TapIcon("cream-tube");
                                 play.TapWhenFree("tube/cap");
                                 play.Sweep("tube", "points/*");
                                 play.Collect();
                                 play.TapIcon("tissue");
                                 play.Sweep("tissue", "wiped/*");
                                 play.TapWhenFree("band-right");
                                 play.TapWhenFree("band-left");
                               }};
const FootTreatment bigWound{"big-wound", [](FootPlay& play) {
                               play.TapIcon("insect-spray");
                               play.Sweep("spray", "spiders/*");
                               play.TapIcon("cotton-bud");
                               play.RubOff("cotton-bud", "web");
                               play.PullEggs("eggs/*");
                               play.Collect();
                               play.CarryToDish("tweezers", "worms/*");
                               play.CutAndPull("skin-bottom", {0, -0.8f});
                               play.CutAndPull("skin-top", {0, 0.8f});
                               play.RubOff("cotton-bud", "slime/*");
                               play.Await([&] { return play.Thing("roll")->Active(); }, 5,
                                          "the roll");
                               play.finger.Hold(1.3f);
                               play.Picture("roll");
                               play.Scrub({0.8f, 0}, 4);
                               play.Picture("wrapped");
                               for (const char* turn : {"3", "1", "2"}) play.TapWhenFree(turn);
                               play.Collect();
                             }};
const FootTreatment scar{"scar", [](FootPlay& play) { play.Dab("creams/*"); }};

const FootTreatment razor{"razor", [](FootPlay& play) {
                            play.AwaitPress("/Tools/razor/handle");
                            play.Sweep("razor", "points/*");
                          }};
const FootTreatment pimples{"pimples", [](FootPlay& play) {
                              play.TapIcon("needle");
                              for (int i = 0; i < 6; ++i) play.Prick("*");
                              play.Collect();
                            }};
const FootTreatment blackHeads{"black-heads", [](FootPlay& play) {
                                 for (int i = 0; i < 5; ++i) play.PressOut("*");
                               }};
const FootTreatment plasters{"plasters", [](FootPlay& play) {
                               play.TapIcon("strip-bandage");
                               for (int i = 0; i < 3; ++i) play.LeadToNext("plaster", "*");
                               play.Picture("stuck");
                               for (const char* plaster : {"3", "2", "1"})
                                 play.TapWhenFree(plaster);
                               play.Dab("creams/*");
                             }};
const FootTreatment thumbWorms{"thumb-worms",
                               [](FootPlay& play) { play.CarryToDish("tweezers", "worms/*"); }};
const FootTreatment gel{"gel", [](FootPlay& play) {
                          play.TapIcon("gel-tube");
                          play.TapWhenFree("tube/cap");
                          for (int i = 0; i < 2; ++i) {
                            play.LeadToNext("tube", "points/*");
                            play.finger.Hold(1.2f);
                            play.HoldDown(2);
                          }
                        }};
const FootTreatment gelSpread{"gel-spread", [](FootPlay& play) {
                                play.Spread("finger", {"1/1", "2/1", "1/2", "2/2"});
                                play.Spread("gel-tissue", {"1/3", "2/3"});
                              }};
const FootTreatment stitches{"stitches", [](FootPlay& play) {
                               play.TapIcon("scissors");
                               play.LeadToNext("scissors", "stitches");
                               play.finger.Hold(0.6f);
                               play.HoldDown(1);
                               play.TapIcon("cream-tube");
                               play.TapWhenFree("tube/cap");
                               play.Sweep("tube", "creams/*");
                               play.Collect();
                               play.TapIcon("finger-bandage");
                               play.TapWhenFree("bandage");
                             }};

struct FootAlone : FootPlay, testing::WithParamInterface<std::string> {};
std::vector<std::string> AllTreatments() {
  std::vector<std::string> names;
  for (const auto& [name, treat] : FootTreatment::All()) names.push_back(name);
  return names;
}
INSTANTIATE_TEST_SUITE_P(Foot, FootAlone, testing::ValuesIn(AllTreatments()),
                         [](const auto& treatment) {
                           std::string name = treatment.param;
                           std::erase(name, '-');
                           return name;
                         });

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
  PlayLevel(GetParam(),
            [&](const std::string& activity) { FootTreatment::All().at(activity)(*this); });
}

struct RestlessFoot : RestlessFinger, testing::WithParamInterface<int> {};
INSTANTIATE_TEST_SUITE_P(At, RestlessFoot, testing::Values(8, 15),
                         testing::PrintToStringParamName());

TEST_P(RestlessFoot, ComesToTheEnd) {
  StartLevel(GetParam());
  PlayToTheEnd(1200);
}

}  // namespace
