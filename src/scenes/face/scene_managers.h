#pragma once
// What lays a level out before its first activity: the table of levels, the person, and the
// ailments.
#include <map>
#include <string>
#include <vector>

#include "scenes/face/activity_run.h"
#include "scenes/face/face_activities.h"
#include "services/sole_instance.h"

struct LevelData {
  int characterNumber = 0;                 // who comes, see CharacterManager
  std::vector<Face_Activities> toolsList;  // what is done, in this order; no kind twice
  static void Describe(auto& d) {
    d.Field("characterNumber", &LevelData::characterNumber);
    d.Field("toolsList", &LevelData::toolsList);
  }
};

class LevelManager : public Sole<LevelManager> {
 public:
  std::vector<LevelData> levels;  // by the preference "_currentLevel"
  static void Describe(auto& d) { d.Field("levels", &LevelManager::levels); }
  const LevelData& Level() const;  // the one in play; beyond the last: the last
  void OnCheck(std::vector<std::string>& faults) const override;
};

// A person: a drawing, and which of its colourings. All faces are drawn alike, so an activity's
// template fits each of them: it gets these as variables.
struct CharacterData {
  std::string art, skin, hair;  // "face-woman", "-deep", "-copper"
  static void Describe(auto& d) {
    d.Field("art", &CharacterData::art);
    d.Field("skin", &CharacterData::skin);
    d.Field("hair", &CharacterData::hair);
  }
};

class CharacterManager : public Sole<CharacterManager> {
 public:
  std::vector<CharacterData> characterData;
  static void Describe(auto& d) { d.Field("characterData", &CharacterManager::characterData); }

  void LoadRequiredCharacterData();
  DataNode::Variables Variables() const;      // for templates
  Object* Part(std::string_view name) const;  // "hair-front", "lips", ...; null when there is none
};

class ActivityManager : public Sole<ActivityManager> {
 public:
  // All ailments of the level, so that they are seen from the beginning.
  void LoadRequiredActivities();
  ActivityRun* Activity(Face_Activities kind) const;  // null when the level has none of that kind

 private:
  std::map<Face_Activities, Ref<ActivityRun>> activities;
};

// In the level at place 12 of the menu the person's eyes are closed until its end.
class Eyes : public Component {
 public:
  Ref<Object> closeEye, eyeShadow;  // shown; hidden
  Ref<Object> eyeLashes, lips;
  static void Describe(auto& d) {
    d.Field("closeEye", &Eyes::closeEye);
    d.Field("eyeShadow", &Eyes::eyeShadow);
    d.Field("eyeLashes", &Eyes::eyeLashes);
    d.Field("lips", &Eyes::lips);
  }
  void Open();
  void OnStart() override;
};
