// Treatments of the old faces that are in no level so far do their work when they are begun.
#include <gtest/gtest.h>

#include "engine/base/log.h"
#include "play/knowing_finger.h"
#include "scenes/register.h"
#include "support.h"
#include "treatment/step.h"

namespace {

// One row is one test. The step is markup put into kScene in place of STEP, and the pictures are
// given by their paths in that scene. Either list may be empty, as for HairSoap, which only brings
// a picture.
struct SpareTool {
  std::string name, step;
  std::vector<std::string> goes, stays;  // pictures afterwards
};

// A small scene that has something for every row to work on. The objects old and new show the same
// picture, since only whether they are seen matters, and they lie exactly where spots 1 and 2 are.
// The ten dirts stand side by side: n*0.6-3 puts them from -2.4 to 3, a step as wide as their
// colliders. The word STEP in capitals may occur only once, because the test replaces the first
// one it finds.
constexpr const char* kScene = R"(<scene unit="96" layers="Back Default Tools Effects Hints">
  <object name="Camera"><Camera main="true" size="10"/><CameraTransitionManager/></object>
  <object name="Hints"><IndicationManager/></object>
  <object name="Sounds"><FaceAudioManager/></object>
  <object name="person"><MaskGroup/>
    <object name="old" art="tools-grip" picture="cotton-bud" at="-2 2"/>
    <object name="new" art="tools-grip" picture="cotton-bud" at="2 2"/>
  </object>
  <object name="spots">
    <object name="1" at="-2 2"><BoxCollider size="0.8 0.8"/><TouchSpot/></object>
    <object name="2" at="2 2"><BoxCollider size="0.8 0.8"/><TouchSpot/></object>
  </object>
  <object name="dirts"><repeat n="1..10">
    <object name="{n}" at="{n*0.6-3} 4" art="tools-wash" picture="foam-1"><BoxCollider size="0.6 0.6"/><Cotton_Bud_Trigger/></object>
  </repeat></object>
  <object name="tool" at="0 -16">
    <BoxCollider size="2 2"/><BlackLadyLipsStickController home="0 -5"/><Trail width="1" lineParent="/person"/>
    <Animator clips="old-face-tweezers"/>
    <object name="lower"/><object name="upper"/>
    <object name="tip" at="0 1.5"><CircleCollider radius="0.3"/></object>
  </object>
  <object name="box" at="0 -16">
    <BoxCollider size="2 2"/><PressSpot/>
    <TweenAnimation id="Lens Box Come In" to="0 -5"/><TweenAnimation id="Lens Box Come Out" to="0 -16"/>
    <object name="lid" art="tools-grip" picture="cotton-bud"/><object name="lens" art="tools-grip" picture="cotton-bud"/>
  </object>
  <object name="step">STEP</object>
</scene>)";

const std::string kOld = "/person/old", kNew = "/person/new";
// Not whole markup: it begins inside the opening tag, after the kind's name, and stops just before
// the name in the closing tag. Pulled puts the kind at both ends.
const std::string kWorms = R"( tweezers="/tool"><worms place="/spots/1" worm="/person/old"/>
  <worms place="/spots/2" worm="/person/new"/></)";
const std::string kWash = R"(<steps tool="/tool" areas="/spots" leftOut="0" )";

// Closes the steps element that kWash leaves open, so the pictures become further attributes of
// it: inside for what appears, outside for what goes, or both.
std::string Washed(const std::string& kind, const std::string& pictures) {
  return "<" + kind + ">" + kWash + pictures + "/></" + kind + ">";
}
std::string Pulled(const std::string& kind) { return "<" + kind + kWorms + kind + ">"; }

// Has to stay below the strings it is built from, since objects in one source file are initialised
// in the order of their definition.
const SpareTool kSpareTools[] = {
    {"WormTweezer", Pulled("Black_Lady_Tweezer_Controller"), {kOld, kNew}, {}},
    {"HairTweezer", Pulled("BlackLadyHairDirtController"), {kOld, kNew}, {}},
    {"Shampoo",
     R"(<BlackLadyHairShampooController tool="/tool" place="/spots/1" shampooPin="/tool/lower"
        shampooDrops="/person/old" shampooLayer="/person/new"/>)",
     {kOld},
     {kNew}},
    {"LensBox",
     R"(<BlackLadyLensBoxController box="/box"><lenses lens="/box/lens" lid="/box/lid"
        newEye="/person/new" oldEye="/person/old"/></BlackLadyLensBoxController>)",
     {kOld},
     {kNew}},
    {"Brows",
     Washed("BlackLadyEyeBrwonController", R"(inside="/person/new" outside="/person/old")"),
     {kOld},
     {kNew}},
    {"HairSoap", Washed("BlackLadyHairSoapController", R"(inside="/person/new")"), {}, {kNew}},
    {"HairShower", Washed("BlackLadyHairShowerController", R"(outside="/person/old")"), {kOld}, {}},
    {"TenDirts",
     R"(<Cotton_Bud_Controller tool="/tool" dirts="/dirts/*"/>)",
     {"/dirts/1", "/dirts/10"},
     {}},
};
// GoogleTest finds this by its name and signature and prints the row's name where it would
// otherwise print the bytes of the struct.
void PrintTo(const SpareTool& tool, std::ostream* out) { *out << tool.name; }

struct SpareToolTest : testing::TestWithParam<SpareTool> {};
// The row's name becomes part of the test's name, so it must be unique and made of letters, digits
// or underscores.
INSTANTIATE_TEST_SUITE_P(Of, SpareToolTest, testing::ValuesIn(kSpareTools),
                         [](const auto& one) { return one.param.name; });

TEST_P(SpareToolTest, DoesItsWork) {
  const LogCapture log;
  const TestFolder folder;
  RegisterScenes();
  std::string scene = kScene;
  // The folder is declared before the world, so it is destroyed after it and the files last as
  // long as the world may need them.
  folder.Write("scenes/S.xml", scene.replace(scene.find("STEP"), 4, GetParam().step));
  // A world made for a moment, only to ask where the real assets are. Their folders are then
  // linked beside the written scene, so that it finds its kinds and clips there.
  const std::filesystem::path assets = World().options.assets;
  for (const char* part : {"kinds", "clips", "particles", "templates", "sounds"})
    std::filesystem::create_directory_symlink(assets / part, folder.path / part);
  World world({.assets = folder.path});
  world.LoadScene("S");
  world.Step();
  Finger finger(world);
  KnowingFinger player(world, finger);
  const Ref<Step> step = world.Find("/step")->Get<Step>();
  step->Begin();
  while (step->Runs()) {
    ASSERT_LT(world.now, 60) << "it does not end";
    player.Act();
  }
  finger.Hold(2);
  // A picture counts as gone if its object is missing, inactive or fully transparent. An active
  // object named in a row must have a Sprite, as its colour is read without asking.
  const auto isSeen = [&](const std::string& picture) {
    const Object* object = world.Find(picture);
    return object && object->Active() && object->Get<Sprite>()->colour.a > 0;
  };
  for (const std::string& picture : GetParam().goes) EXPECT_FALSE(isSeen(picture)) << picture;
  for (const std::string& picture : GetParam().stays) EXPECT_TRUE(isSeen(picture)) << picture;
  // The capture began before the scene was loaded, so errors from loading count as well; only
  // missing sounds are let pass.
  for (const std::string& error : log.errors)
    EXPECT_TRUE(error.starts_with("there is no sound")) << error;
}

}  // namespace
