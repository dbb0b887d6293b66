#include "scenes/old_face/register.h"

#include "scenes/old_face/face_game_manager.h"
#include "scenes/old_face/prick_and_pop.h"

void RegisterOldFaceScene() {
  Register<Face_Game_Manager>();

  // ---- treatments
  Register<PrickAndPop>();
}
