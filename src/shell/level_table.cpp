/*
 * Reads the menu's levels from a data file and maps each kind of level to a scene and to a
 * function that tells the scene which level to play. StartLevel uses that mapping to open a level
 * at once; ChooseLevel only writes the preferences, so that a scene opened directly finds its
 * level.
 */
#include "shell/level_table.h"

#include <algorithm>
#include <stdexcept>

#include "engine/base/log.h"
#include "engine/base/preferences.h"
#include "engine/world/world.h"
#include "shell/global_script.h"

namespace {
struct Play {
  sceneName kind;
  std::string scene;
  void (*tell)(World& world, int number);  // what that scene needs to know besides "ActivityLevel"
};

void TellNothing(World&, int) {}
void TellCharacterScene(World& world, int number) {
  world.preferences->Set("NewLevelNumber", number);
}
void TellFaceScene(World& world, int number) { world.preferences->Set("_currentLevel", number); }
// Both old faces share one scene, so the choice between them travels in GlobalScript and not in
// the preferences.
void ChooseFirstOldFace(World& world, int) {
  world.Its<GlobalScript>().OldFaceCharacters = Characters::FirstOldCharacter;
}
void ChooseSecondOldFace(World& world, int) {
  world.Its<GlobalScript>().OldFaceCharacters = Characters::NewLipsCharacter;
}

const std::vector<Play>& Plays() {
  // A new kind needs a row here as well as in the enum and its names; without one, Find throws.
  static const std::vector<Play> plays = {
      {sceneName::NewCharacter, "NewCharacter1", TellCharacterScene},
      {sceneName::Old_Face_ASMR_1, "Old_Face_ASMR", ChooseFirstOldFace},
      {sceneName::Old_Face_ASMR_2, "Old_Face_ASMR", ChooseSecondOldFace},
      {sceneName::Face_ASMR, "Face_ASMR", TellFaceScene},
      {sceneName::Hand_ASMR, "Hand-ASMR", TellNothing},
      {sceneName::Foot_Asmr, "Foot_Asmr", TellNothing},
      {sceneName::BlackGuy, "BlackGuy", TellNothing},
      {sceneName::FemaleGirlMakeUp, "FemaleGirlMakeUp", TellNothing}};
  return plays;
}

const Play& Find(sceneName kind) {
  for (const Play& one : Plays()) {
    if (one.kind == kind) return one;
  }
  throw std::invalid_argument("no scene plays levels of kind " + std::to_string(int(kind)));
}

Level Read(const DataNode& node) {
  Level level;
  ReadName(level.kind, node.Attribute("kind", ""), node, "kind");
  const std::string number = node.Attribute("number", "");
  // Missing, unreadable and negative numbers all end up below 0 and so share one error; the level
  // then falls back to number 0.
  level.number = ToNumber<int>(number).value_or(-1);
  if (level.number < 0) {
    node.Error("number='" + number + "' is no number of a level");
    level.number = 0;
  }
  const std::string guest = "guests:" + node.Attribute("guest", "");
  level.before = FindPicture(guest + "-before");
  level.after = FindPicture(guest + "-after");
  if (!level.before || !level.after)
    node.Error("there are no pictures '" + guest + "-before' and '-after'");
  return level;
}
}  // namespace

LevelTable::LevelTable() {
  const DataNode file = DataNode::Load(World::Live().options.assets / "levels.xml");
  if (!file) return;
  // The order in the file is the order in the menu: the position in this vector plus 1 is
  // "LevelIndex".
  for (const DataNode& node : file.Children()) levels.push_back(Read(node));
}

const LevelTable& LevelTable::Live() { return World::Live().Its<LevelTable>(); }

const std::string& SceneOf(sceneName kind) { return Find(kind).scene; }

void StartLevel(const Level& level) {
  World& world = World::Live();
  const Play& play = Find(level.kind);
  // The check comes before tell, so a missing scene leaves the preferences and GlobalScript as
  // they were. "ActivityLevel" and "LevelIndex" are not written here, unlike in ChooseLevel.
  if (!world.HasScene(play.scene))
    throw std::runtime_error("there is no scene '" + play.scene + "' yet");
  play.tell(world, level.number);
  world.LoadScene(play.scene);
}

void ChooseLevel(World& world, const std::string& scene, std::optional<int> number) {
  const std::vector<Level>& levels = world.Its<LevelTable>().levels;
  std::vector<int> places;  // in the menu, of those that the scene plays
  for (int place = 0; place < int(levels.size()); ++place) {
    // Scenes are compared, not kinds, so "Old_Face_ASMR" collects the levels of both old faces.
    if (SceneOf(levels[place].kind) == scene) places.push_back(place);
  }
  Preferences& kept = *world.preferences;
  if (!number) {
    if (places.empty()) return;
    // Suppose the scene plays places 2, 5 and 9. "LevelIndex" 6 means place 5, found at position
    // 1, so number becomes 1; "LevelIndex" 4 means place 3, which is not among them, so number
    // becomes 0.
    const auto last = std::ranges::find(places, kept.Get("LevelIndex") - 1);
    number = last == places.end() ? 0 : int(last - places.begin());
  }
  // A scene without levels is fine as long as no number was asked for; asking for one is an error.
  if (places.empty()) throw std::invalid_argument("scene '" + scene + "' plays no levels");
  const int highest = int(places.size()) - 1;
  if (*number < 0 || *number > highest)
    throw std::invalid_argument("scene '" + scene + "' has levels 0 to " + std::to_string(highest));
  const int place = places[*number];
  kept.Set("LevelIndex", place + 1);
  kept.Set("LevelNumber", place + 1);
  kept.Set("PlayButton", place);
  // This is the level's number within its scene as the file gives it, which need not equal the
  // position asked for in `number`.
  kept.Set("ActivityLevel", levels[place].number);
  Find(levels[place].kind).tell(world, levels[place].number);
}
