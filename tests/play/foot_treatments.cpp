// How a player treats everything that a foot can have, in the order of the levels.
#include "play/foot_play.h"
#include "simulated/ad_screen.h"

namespace {

// Scripts the gestures by which a player gets through the treatments of a foot. Each FootTreatment
// joins a place in the menu and a name to a function that drives the FootPlay it is given;
// pimples, blackHeads and nails have a second function, a way through with skips. The functions
// capture nothing and keep nothing between runs, so what has been done so far is known to the
// FootPlay alone. The calls run strictly one after the other, and their order is the order of the
// game: a tool is fetched before it is led, and soap, cream or gel is put on before it is taken
// off or spread.
constexpr int kDark = 8, kLight = 15;  // their places in the menu

const FootTreatment mud{kDark, "mud", [](FootPlay& play) {
                          play.CarryToDish("tweezers", "patches/*");
                          play.Sweep("soap", "bubbles/*");
                          play.Sweep("shower", "bubbles/*");
                          play.Collect();
                        }};
const FootTreatment wash{kLight, "wash", [](FootPlay& play) {
                           play.Sweep("soap", "bubbles/*");
                           play.Sweep("shower", "bubbles/*");
                           play.Collect();
                         }};

const FootTreatment glass{kDark, "glass", [](FootPlay& play) {
                            // The pattern is the same for the four pulls, so the loop settles how
                            // many are made and leaves it to PullSplinter which one is next.
                            for (int i = 0; i < 4; ++i) play.PullSplinter("splinters/*");
                            play.TapIcon("cream-tube");
                            play.Sweep("cream-tube", "cream/*");
                            play.TapIcon("tissue");
                            play.Sweep("tissue", "cream/*");
                          }};
const FootTreatment callus{kDark, "callus", [](FootPlay& play) {
                             for (int piece = 1; piece <= 4; ++piece) {
                               // Both tools visit a piece before the next piece begins: 1 with the
                               // blade, 1 with the tweezers, 2 with the blade and so on, which
                               // makes 4 x 2 = 8 rounds of leading, holding and scrubbing.
                               for (const char* tool : {"blade", "tweezers"}) {
                                 // Pieces are named by their numbers from 1, so the loop can't
                                 // start at 0: piece 3 is looked up as "3".
                                 play.Lead(tool, play.Thing(std::to_string(piece)));
                                 play.finger.Hold(1.7f);
                                 play.Scrub({0.8f, 0}, 2);
                               }
                             }
                             play.Collect();
                             play.CarryToDish("tweezers", "worms/*");
                             play.TapWhenFree("roll");
                             play.Picture("roll");
                             // The same roll is tapped a second time, after the picture of what
                             // the first tap did; the short hold then gives the second tap time to
                             // show before "rolls" is taken.
                             play.TapWhenFree("roll");
                             play.finger.Hold(0.5f);
                             play.Picture("rolls");
                             play.TapWhenFree("bandage/picture");
                             play.Collect();
                           }};
const FootTreatment swollenToe{kDark, "swollen-toe", [](FootPlay& play) {
                                 play.TapIcon("needle");
                                 play.Prick("toe/pimple");
                                 play.TapIcon("finger-bandage");
                                 play.TapWhenFree("bandage");
                               }};
const FootTreatment cracks{kDark, "cracks", [](FootPlay& play) { play.Dab("creams/*"); }};
const FootTreatment sideWound{kDark, "side-wound", [](FootPlay& play) {
                                play.CutAndPull("skin", {0, 0.8f});
                                play.PullEggs("eggs/*");
                                // Collect comes twice in this treatment, after the eggs and again
                                // after the creams, so the creams are not begun before the first
                                // one is dealt with.
                                play.Collect();
                                play.Dab("creams/*");
                                play.Collect();
                              }};
const FootTreatment firstWound{kDark, "first-wound", [](FootPlay& play) {
                                 // Both skins get the same stroke, 0.8 along y, and are cut before
                                 // the first Collect. This is Cut and not CutAndPull, so no pull
                                 // is asked for here.
                                 for (const char* skin : {"skins/1", "skins/2"})
                                   play.Cut(skin, {0, 0.8f});
                                 play.Collect();
                                 play.PullEggs("eggs/*");
                                 play.TapIcon("surgical-tube");
                                 play.TapWhenFree("tube/cap");
                                 // The tool goes by another name than its icon: surgical-tube is
                                 // tapped in the tray, tube is led. The cap is tapped in between,
                                 // before the tube is led over the points.
                                 play.Sweep("tube", "points/*");
                                 play.Collect();
                                 play.TapIcon("tissue");
                                 play.Sweep("tissue", "wiped/*");
                                 play.TapWhenFree("band-right");
                                 play.TapWhenFree("band-left");
                               }};
const FootTreatment bigWound{kDark, "big-wound", [](FootPlay& play) {
                               play.TapIcon("insect-spray");
                               // Here too the names differ: the icon is insect-spray and the tool
                               // is spray.
                               play.Sweep("spray", "spiders/*");
                               play.TapIcon("cotton-bud");
                               play.RubOff("cotton-bud", "web");
                               play.PullEggs("eggs/*");
                               play.Collect();
                               play.CarryToDish("tweezers", "worms/*");
                               // The two skins are cut in opposite directions along y, the bottom
                               // one by -0.8 and the top one by 0.8.
                               play.CutAndPull("skin-bottom", {0, -0.8f});
                               play.CutAndPull("skin-top", {0, 0.8f});
                               // The cotton bud is used again without another tap on its icon,
                               // although eggs, worms and skins were dealt with since it was
                               // fetched.
                               play.RubOff("cotton-bud", "slime/*");
                               // No tap brings the roll, so the script waits for it, with a limit
                               // of 5. The roll is looked up anew at each check, and the lambda
                               // may hold play by reference because it is used while this function
                               // still runs.
                               play.Await([&] { return play.Thing("roll")->Active(); }, 5,
                                          "the roll");
                               play.finger.Hold(1.3f);
                               play.Picture("roll");
                               play.Scrub({0.8f, 0}, 4);
                               play.Picture("wrapped");
                               // The turns are not tapped in the order of their names: 3 comes
                               // first, then 1, then 2.
                               for (const char* turn : {"3", "1", "2"}) play.TapWhenFree(turn);
                               play.Collect();
                             }};
const FootTreatment scar{kDark, "scar", [](FootPlay& play) { play.Dab("creams/*"); }};

const FootTreatment razor{kLight, "razor", [](FootPlay& play) {
                            // This path starts at the root with a slash, unlike the names in the
                            // neighbouring treatments. The handle has to be dealt with before the
                            // razor is swept.
                            play.AwaitPress("/Tools/razor/handle");
                            play.Sweep("razor", "points/*");
                          }};
// The first way pricks six times and collects. The second pricks once and skips, so the skip comes
// when the activity is begun but far from done.
const FootTreatment pimples{kLight, "pimples",
                            [](FootPlay& play) {
                              play.TapIcon("needle");
                              for (int i = 0; i < 6; ++i) play.Prick("*");
                              play.Collect();
                            },
                            [](FootPlay& play) {
                              play.TapIcon("needle");
                              play.Prick("*");
                              play.Skip();
                            }};
const FootTreatment blackHeads{kLight, "black-heads",
                               [](FootPlay& play) {
                                 for (int i = 0; i < 5; ++i) play.PressOut("*");
                               },
                               [](FootPlay& play) {
                                 // Three of the five that the full way presses out, so that the
                                 // skip finds some left.
                                 for (int i = 0; i < 3; ++i) play.PressOut("*");
                                 play.Skip();
                               }};
const FootTreatment plasters{kLight, "plasters", [](FootPlay& play) {
                               play.TapIcon("strip-bandage");
                               // The number of plasters is not written here. One is led before
                               // Armed is asked for the first time, and the loop goes on while a
                               // plaster is still armed: if the tool is gone after the third,
                               // three were led.
                               do play.LeadToNext("plaster", "*");
                               while (play.Armed("plaster"));
                               play.Picture("stuck");
                               // They are tapped from 3 down to 1, and only then is the cream
                               // dabbed on.
                               for (const char* plaster : {"3", "2", "1"})
                                 play.TapWhenFree(plaster);
                               play.Dab("creams/*");
                             }};
const FootTreatment thumbWorms{kLight, "thumb-worms",
                               [](FootPlay& play) { play.CarryToDish("tweezers", "worms/*"); }};
const FootTreatment gel{kLight, "gel", [](FootPlay& play) {
                          play.TapIcon("gel-tube");
                          play.TapWhenFree("tube/cap");
                          for (int i = 0; i < 2; ++i) {
                            play.LeadToNext("tube", "points/*");
                            play.finger.Hold(1.2f);
                            play.Picture("point");
                            // Two presses of 1 and not a single one of 2, so that the picture
                            // "half" can be taken between them. With two points that makes four
                            // presses.
                            play.HoldDown(1);
                            play.Picture("half");
                            play.HoldDown(1);
                          }
                        }};
const FootTreatment gelSpread{kLight, "gel-spread", [](FootPlay& play) {
                                // The part after the slash changes last: the finger does 1/1 and
                                // 2/1, then 1/2 and 2/2. The third row, 1/3 and 2/3, is left to
                                // the tissue.
                                play.Spread("finger", {"1/1", "2/1", "1/2", "2/2"});
                                play.Spread("gel-tissue", {"1/3", "2/3"});
                              }};
const FootTreatment stitches{kLight, "stitches", [](FootPlay& play) {
                               play.TapIcon("scissors");
                               play.LeadToNext("scissors", "stitches");
                               play.finger.Hold(0.6f);
                               play.Picture("scissors");
                               play.HoldDown(1);
                               // The wait after the press lets the cut show before its picture is
                               // taken; the one above does the same for the scissors on their
                               // arrival.
                               play.finger.Hold(1);
                               play.Picture("cut");
                               play.TapIcon("surgical-tube");
                               play.TapWhenFree("tube/cap");
                               play.Sweep("tube", "creams/*");
                               play.Collect();
                               play.TapIcon("finger-bandage");
                               play.TapWhenFree("bandage");
                             }};

// The first way unlocks the cutter and goes through the whole work on the nails. The second skips
// that, paints at once and skips again, so it needs one skip before the painting and one after it.
const FootTreatment nails{kLight, "nails",
                          [](FootPlay& play) {
                            play.Unlock();
                            play.ClipNails();
                            play.Collect();
                            // The path climbs two levels before it goes down to grime, and the new
                            // nails below are reached in the same way: neither lies below the
                            // place where the search begins.
                            play.RubOff("nail-scraper", "../../grime/*");
                            for (int i = 0; i < 5; ++i) play.TapNext("../../new/*");
                            play.Collect();
                            play.PaintNails();
                          },
                          [](FootPlay& play) {
                            play.Skip();
                            play.PaintNails();
                            play.Skip();
                          }};

}  // namespace
