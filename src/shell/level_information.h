#pragma once
// A level's button in the menu. A lock lies over it until the level before it has been finished.
#include "engine/control/controls.h"
#include "engine/sound/sound.h"
#include "engine/world/component.h"
#include "shell/level_table.h"

class Level_Information : public Component {
 public:
  int levelIndex = 0;      // place in the menu, from 1; its place among its siblings
  Ref<Object> lockObject;  // takes the press of a locked level
  Ref<Image> buttonState;  // its frame
  Ref<Image> guest;        // who comes: before, or after once the level was played
  const Picture* playedSprite = nullptr;
  const Picture* currentActiveSprite = nullptr;
  Ref<Text> levelText;
  Ref<Object> Tick;  // on a finished level
  Ref<AudioSource> buttonClick;
  static void Describe(auto& d) {
    d.Field("levelIndex", &Level_Information::levelIndex);
    d.Field("lockObject", &Level_Information::lockObject);
    d.Field("buttonState", &Level_Information::buttonState);
    d.Field("guest", &Level_Information::guest);
    d.Field("playedSprite", &Level_Information::playedSprite);
    d.Field("currentActiveSprite", &Level_Information::currentActiveSprite);
    d.Field("levelText", &Level_Information::levelText);
    d.Field("Tick", &Level_Information::Tick);
    d.Field("buttonClick", &Level_Information::buttonClick);
    d.Operation("OnButtonClicked", &Level_Information::OnButtonClicked);
  }

  // By its place in the table of levels.
  sceneName levelName() const { return Entry().kind; }
  int levelNo() const { return Entry().number; }
  const Level& Entry() const;

  void OnButtonClicked();  // starts the level behind the loading bar
  void UnlockLevel();
  void AlreadyPlayerLevel();
  void ActiveCurrentSprite();
  void OnStart() override;

 private:
  void Show(const Picture* frame, const Picture* face);
};
