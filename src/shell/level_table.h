#pragma once
// The 22 levels of the menu, from assets/levels.xml, and how one is started.
#include <optional>
#include <string>
#include <vector>

#include "engine/picture/picture.h"

class World;

// The kind of a level: which scene plays it, and how that scene learns which of its levels.
enum class sceneName {
  NewCharacter,
  Old_Face_ASMR_1,
  Old_Face_ASMR_2,
  Face_ASMR,
  Hand_ASMR,
  Foot_Asmr,
  BlackGuy,
  FemaleGirlMakeUp
};
template <>
inline const EnumNames<sceneName> namesOf<sceneName> = {
    {"NewCharacter", sceneName::NewCharacter},
    {"Old_Face_ASMR_1", sceneName::Old_Face_ASMR_1},
    {"Old_Face_ASMR_2", sceneName::Old_Face_ASMR_2},
    {"Face_ASMR", sceneName::Face_ASMR},
    {"Hand_ASMR", sceneName::Hand_ASMR},
    {"Foot_Asmr", sceneName::Foot_Asmr},
    {"BlackGuy", sceneName::BlackGuy},
    {"FemaleGirlMakeUp", sceneName::FemaleGirlMakeUp}};

struct Level {
  sceneName kind = sceneName::NewCharacter;
  int number = 0;                   // within its scene, from 0
  const Picture* before = nullptr;  // the guest, small
  const Picture* after = nullptr;
};

class LevelTable {
 public:
  LevelTable();  // reads the file
  static const LevelTable& Live();
  std::vector<Level> levels;  // by place in the menu
};

const std::string& SceneOf(sceneName kind);

// Writes what the scene needs to know of the level and loads it. Throws when there is no such scene
// yet, before anything is written.
void StartLevel(const Level& level);

// The scene will open with that level of its own, as if chosen in the menu; without a number with
// the one that was played last, or, when another scene plays that, with its first.
void ChooseLevel(World& world, const std::string& scene, std::optional<int> number);
