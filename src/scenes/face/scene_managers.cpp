/*
 * Builds the face scene for the level in play. The preference "_currentLevel" picks a row of the
 * level table, that row picks the person, and its list of kinds decides which ailments are laid
 * over the face. The person's three strings go as variables into the person's template and each
 * ailment's, so that their drawings match. Both loaders destroy their earlier children first, and
 * they reach the other managers through Instance, so those must exist before a load.
 */
#include "scenes/face/scene_managers.h"

#include <algorithm>
#include <set>

#include "engine/base/log.h"
#include "engine/base/preferences.h"
#include "engine/sprite/sprite.h"
#include "engine/world/world.h"
#include "shell/level_progress.h"

namespace {
constexpr int kLevelWithClosedEyes = 12;
constexpr vec3 kLashPlace{-0.157f, 1.784f, 0}, kLipsPlace{-0.132f, -0.37f, 0};
}  // namespace

const LevelData& LevelManager::Level() const {
  static const LevelData none;
  // Without this return the clamp below would get an upper bound of -1 under a lower bound of 0,
  // which is undefined, and there would be no element to refer to.
  if (levels.empty()) return none;
  const int wanted = Owner().Home().preferences->Get("_currentLevel");
  // With five levels a preference of 7 gives index 4, and -1 gives index 0.
  return levels[std::clamp(wanted, 0, int(levels.size()) - 1)];
}

// Loads each level for real: setting the preference is what makes Level() return the next row to
// both loaders.
void LevelManager::OnCheck(std::vector<std::string>& faults) const {
  if (levels.empty()) faults.emplace_back("there are no levels");
  for (const LevelData& level : levels) {
    std::set<Face_Activities> met;
    for (const Face_Activities kind : level.toolsList) {
      // The kind is the key of ActivityManager's map, so a second ailment of one kind would take
      // over the first one's entry there.
      if (!met.insert(kind).second) faults.push_back("a level has " + NameOf(kind) + " twice");
    }
  }
  // Each level's ailments on its person: what they name of the scene must be there.
  for (int level = 0; level < int(levels.size()); ++level) {
    Owner().Home().preferences->Set("_currentLevel", level);
    CharacterManager::Instance->LoadRequiredCharacterData();
    ActivityManager::Instance->LoadRequiredActivities();
  }
}

DataNode::Variables CharacterManager::Variables() const {
  // A characterNumber without a row makes at() throw instead of reading past the table.
  const CharacterData& person = characterData.at(LevelManager::Instance->Level().characterNumber);
  return {{"art", person.art}, {"skin", person.skin}, {"hair", person.hair}};
}

void CharacterManager::LoadRequiredCharacterData() {
  Owner().DestroyChildren();
  const DataNode::Variables person = Variables();
  if (Object* made = Owner().Home().Instantiate("face/character", &Owner(), person))
    LayAsDrawn(*made, person.at("art"));
}

Object* CharacterManager::Part(std::string_view name) const {
  const Object* person = Owner().Child(0);
  return person ? person->Find(name) : nullptr;
}

void ActivityManager::LoadRequiredActivities() {
  Owner().DestroyChildren();
  const DataNode::Variables person = CharacterManager::Instance->Variables();
  for (const Face_Activities kind : LevelManager::Instance->Level().toolsList) {
    Object* ailment = Owner().Home().Instantiate("face/" + NameOf(kind), &Owner(), person);
    if (!ailment) continue;
    LayAsDrawn(*ailment, person.at("art"));
    // The run is looked for on the ailment itself, so a template must carry it on its top object.
    activities[kind] = ailment->Get<ActivityRun>();
    if (activities[kind]) activities[kind]->LayOut();
    else LogError("the template of " + NameOf(kind) + " has no activity on top");
  }
}

ActivityRun* ActivityManager::Activity(Face_Activities kind) const {
  const auto found = activities.find(kind);
  return found == activities.end() ? nullptr : found->second.Get();
}

void Eyes::OnStart() {
  if (LevelProgress::LevelIndex() != kLevelWithClosedEyes) return;
  if (eyeShadow) eyeShadow->SetActive(false);
  if (closeEye) closeEye->SetActive(true);
  if (eyeLashes) eyeLashes->SetPosition(kLashPlace);
  if (lips) lips->SetPosition(kLipsPlace);
}

// Undoes only the two switches of OnStart; lashes and lips keep the places they were given there.
void Eyes::Open() {
  if (eyeShadow) eyeShadow->SetActive(true);
  if (closeEye) closeEye->SetActive(false);
}
