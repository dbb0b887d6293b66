// Every activity of the face scene ends, whatever the finger does.
#include "play/face_level.h"
#include "play/restless_finger.h"

namespace {

struct RestlessFace : RestlessFinger, testing::WithParamInterface<Face_Activities> {};

TEST_P(RestlessFace, ComesToTheEnd) {
  const int places[] = {5, 12, 20}, place = places[int(GetParam()) % 3];
  StartLevel(place);
  for (LevelData& level : LevelManager::Instance->levels) level.toolsList = {GetParam()};
  PlayToTheEnd();
  const std::string end = "Activity_Completed_L_" + std::to_string(place) + "_Activity_0";
  EXPECT_EQ(std::ranges::count(Events(), end), 1);
}

std::vector<Face_Activities> AllKinds() {
  std::vector<Face_Activities> kinds;
  for (const auto& [name, kind] : namesOf<Face_Activities>) kinds.push_back(kind);
  return kinds;
}
INSTANTIATE_TEST_SUITE_P(Kinds, RestlessFace, testing::ValuesIn(AllKinds()),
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
