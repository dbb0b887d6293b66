// A finger that does not care how anything is meant: it takes what lies there, leads it about and
// drops it anywhere. Every activity of the face scene comes to its end all the same.
#include "engine/input.h"
#include "play/face_level.h"
#include "scenes/face/ui_manager.h"
#include "simulated/ad_screen.h"

namespace {

struct RestlessFinger : FaceLevel, testing::WithParamInterface<Face_Activities> {
  std::mt19937 random{1};
  float Any(float from, float to) {
    return std::uniform_real_distribution<float>(from, to)(random);
  }
  template <class T>
  const T& AnyOf(const std::vector<T>& things) {
    return things[std::uniform_int_distribution<size_t>(0, things.size() - 1)(random)];
  }
  template <class T>
  void AddArmed(std::vector<vec2>& places) {
    for (T* thing : world.FindEvery<T>()) {
      if (thing->IsArmed()) places.push_back(Flat(thing->Owner().WorldPosition()));
    }
  }
  // Not far from there, where it can be seen.
  vec2 Near(vec2 place, float way) {
    const Box view = Camera::Main()->View();
    return glm::clamp(place + vec2(Any(-way, way), Any(-way, way)), view.low + 0.2f,
                      view.high - 0.2f);
  }

  void Fumble() {
    std::vector<vec2> things;
    AddArmed<PressSpot>(things);
    AddArmed<HeldTool>(things);
    finger.Press(things.empty() ? Near({0, 1}, 2) : Near(AnyOf(things) + vec2(0.4f, -0.6f), 0.6f));
    for (HeldTool* tool : world.FindEvery<HeldTool>()) {
      if (tool->IsHeld() && tool->tip) finger.Aim(tool->tip);
    }
    for (float ways = Any(0, 6); ways > 1; --ways) {
      std::vector<vec2> goals{{Any(-3, 3), Any(-5, 5)}};
      AddArmed<TouchSpot>(goals);
      AddArmed<RubFade>(goals);
      finger.DragTo(Near(AnyOf(goals), 0.3f), Any(0.05f, 0.6f));
    }
    finger.Release();
    world.input->Key('S');
    finger.Hold(Any(0, 0.5f));
  }
  void ClosePanels() {
    CollectCoins();
    if (UiManager::Instance->rewardADPanel->Active()) {
      finger.Hold(0.5f);
      finger.Tap(Any(0, 1) < 0.5f ? "More/reward/card/watch" : "More/reward/card/close");
    }
    Await([] { return !AdScreens::Live().shown; }, 5, "the ad's end");
  }
};

TEST_P(RestlessFinger, ComesToTheEnd) {
  const int places[] = {5, 12, 20}, place = places[int(GetParam()) % 3];
  StartLevel(place);
  for (LevelData& level : LevelManager::Instance->levels) level.toolsList = {GetParam()};
  const double tooLong = world.now + 600;
  while (!world.FindNamed("Finish")->Active()) {
    ASSERT_LT(world.now, tooLong);
    Fumble();
    ClosePanels();
  }
  const std::string end = "Activity_Completed_L_" + std::to_string(place) + "_Activity_0";
  EXPECT_EQ(std::ranges::count(Events(), end), 1);
}

std::vector<Face_Activities> AllKinds() {
  std::vector<Face_Activities> kinds;
  for (const auto& [name, kind] : namesOf<Face_Activities>) kinds.push_back(kind);
  return kinds;
}
INSTANTIATE_TEST_SUITE_P(Kinds, RestlessFinger, testing::ValuesIn(AllKinds()),
                         [](const auto& kind) { return NameOf(kind.param); });

// A level may bring any ailment to any person; what a drawing lacks is told in the log.
TEST_F(FaceLevel, EveryAilmentFitsEveryPerson) {
  StartLevel(20);
  for (const CharacterData& person : CharacterManager::Instance->characterData) {
    const DataNode::Variables look{
        {"art", person.art}, {"skin", person.skin}, {"hair", person.hair}};
    for (const Face_Activities kind : AllKinds()) {
      EXPECT_TRUE(world.Instantiate("face/" + NameOf(kind), nullptr, look)) << NameOf(kind);
    }
  }
}

}  // namespace
