/*
 * Registers the components of the old-face scene: its manager, the treatments and the dress-up
 * with its offer.
 */
#include "scenes/old_face/register.h"

#include "scenes/old_face/dress_up.h"
#include "scenes/old_face/eye_care.h"
#include "scenes/old_face/face_game_manager.h"
#include "scenes/old_face/hair_wash.h"
#include "scenes/old_face/massage.h"
#include "scenes/old_face/nose_offer.h"
#include "scenes/old_face/prick_and_pop.h"
#include "scenes/old_face/pull_out.h"
#include "scenes/old_face/spot_tool.h"
#include "scenes/old_face/washes.h"

// RegisterScenes() calls this last, after the engine, the services, the shell and the shared
// treatment parts. A new component of this scene is added to one of these lists.
void RegisterOldFaceScene() {
  Register<Face_Game_Manager>();

  // ---- treatments
  Register<PrickAndPop, PullOut, SpotTool, Washes, Hair_Brush_Controller>();
  Register<Foam, Hair_Shampoo_Controller, Hair_Tissue_Controller>();
  Register<SwellEyeController, Cotton_Bud_Controller, Eye_Lens_Change_Controller>();
  Register<Face_Massage_Controller>();

  // ---- what she wears
  Register<DressUp, NoseOffer>();
}
