#include "scenes/old_face/register.h"

#include "scenes/old_face/dress_up.h"
#include "scenes/old_face/face_game_manager.h"
#include "scenes/old_face/nose_offer.h"
#include "scenes/old_face/prick_and_pop.h"

void RegisterOldFaceScene() {
  Register<Face_Game_Manager>();

  // ---- treatments
  Register<PrickAndPop>();

  // ---- what she wears
  Register<DressUp, NoseOffer>();
}
