#include "scenes/character/register.h"

#include "scenes/character/activity_loader.h"
#include "scenes/character/animation_event_controller.h"
#include "scenes/character/bandage.h"
#include "scenes/character/camera_movement_controller.h"
#include "scenes/character/droppers.h"
#include "scenes/character/eye_animations.h"
#include "scenes/character/eyes.h"
#include "scenes/character/foundation.h"
#include "scenes/character/green_mask.h"
#include "scenes/character/injection.h"
#include "scenes/character/massage.h"
#include "scenes/character/new_character_manager.h"
#include "scenes/character/new_level_manager.h"
#include "scenes/character/new_ui_manager.h"
#include "scenes/character/page_curl.h"
#include "scenes/character/pimple_pus.h"
#include "scenes/character/pimples.h"
#include "scenes/character/pink_tube.h"
#include "scenes/character/pus_cleaning.h"
#include "scenes/character/sponge.h"

void RegisterCharacterScene() {
  Register<NewLevelManager, NewUiManager, ActivityLoader, CameraMovementController>();
  Register<NewCharacterManager, AnimationEventController>();
  Register<EyeBall, RedEyeBall, SimpleEyeAnimationHandler, SwellEyeAnimationHandler, EyeLashes,
           Face>();

  // ---- character 1
  Register<PimplePinchData, PimplePinchTrigger, PimplePinchController, PimplePopController>();
  Register<DropperData, LeftDropperController, RightDropperController, LeftDropperTrigger,
           RightDropperTrigger>();
  Register<InjectionData, InjectionController, InjectionTrigger, PimplePusController,
           PimplePusCleaningController>();
  Register<BandageController, BandageTrigger, BandageAnimationController>();
  Register<GreenMaskData, PimpleDarkLayer, GreenMaskController, GreenMaskTrigger,
           SpongeController>();
  Register<FoundationData, FoundationTrigger, FoundationController>();
  Register<PinkTubeData, PinkTubeTrigger, PinkTubeController, FaceMassageController>();
}
