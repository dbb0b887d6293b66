#include "scenes/makeover/register.h"

#include "scenes/makeover/activity_controller.h"
#include "scenes/makeover/face_mask.h"
#include "scenes/makeover/make_up.h"
#include "scenes/makeover/modules.h"
#include "scenes/makeover/rubbing.h"

void RegisterMakeoverScenes() {
  Register<ActivityControllerGirlAsmr, GameManagerGirlAsmr>();

  // ---- treatments
  Register<MaskingControllerGirlAsmr, BowlMaskingControllerGirlAsmr, FaceMaskRemovalGirlAsmr>();
  Register<MakeUpStep>();
}
