/*
 * Starts the old-face level that GlobalScript names, clearing the results of an earlier nose offer
 * when the first old character begins.
 */
#include "scenes/old_face/face_game_manager.h"

#include "shell/global_script.h"

void Face_Game_Manager::OnStart() {
  GlobalScript& flags = GlobalScript::Live();
  // Done before the base class starts the level, since DressUp reads the reward flag.
  if (flags.OldFaceCharacters == Characters::FirstOldCharacter)
    flags.isNoseChangeReward = flags.isNoseChangeSkipped = false;  // left by an earlier level
  ActivityLevel::OnStart();
}

int Face_Game_Manager::LevelNumber() const { return int(GlobalScript::Live().OldFaceCharacters); }
