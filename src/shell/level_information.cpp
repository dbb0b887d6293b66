/*
 * Turns a button's position among its siblings into a level, and starts that level through the
 * loading bar. OnStart sets the index on which Entry and the pictures depend.
 */
#include "shell/level_information.h"

#include "shell/global_script.h"
#include "shell/loading_canvas.h"
#include "shell/main_menu.h"

const Level& Level_Information::Entry() const {
  // Places count from 1, the table from 0. Before OnStart the index is 0, and at() throws for that
  // as for a place beyond the table.
  return LevelTable::Live().levels.at(levelIndex - 1);
}

void Level_Information::OnStart() {
  levelIndex = Owner().SiblingIndex() + 1;
  levelText->text = "LEVEL " + std::to_string(levelIndex);
}

void Level_Information::OnButtonClicked() {
  if (buttonClick) buttonClick->Play();
  if (LoadingCanvas::instance) LoadingCanvas::instance->Owner().SetActive(true);
  GlobalScript::Live().IsReadyToShowAD = true;
  // The level starts when the bar is full, not at the press.
  LoadingCanvas::LoadingEvent() = [button = Ref(this)] {
    UiManager_MainMenu::Instance->LevelPlay(*button);
  };
}

void Level_Information::UnlockLevel() { lockObject->SetActive(false); }

void Level_Information::AlreadyPlayerLevel() { Show(playedSprite, Entry().after); }

void Level_Information::ActiveCurrentSprite() { Show(currentActiveSprite, Entry().before); }

void Level_Information::Show(const Picture* frame, const Picture* face) {
  buttonState->picture = frame;
  if (!guest) return;
  guest->picture = face;
  guest->Owner().SetActive(true);
}
