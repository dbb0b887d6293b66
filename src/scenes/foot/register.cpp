#include "scenes/foot/register.h"

#include "scenes/foot/activity_controller.h"
#include "scenes/foot/animation_events.h"
#include "scenes/foot/bandages.h"
#include "scenes/foot/callus.h"
#include "scenes/foot/creams.h"
#include "scenes/foot/pull.h"
#include "scenes/foot/wash.h"

void RegisterFootScene() {
  Register<ActivityController_FootASMR, AnimationEvents_FootASMR>();
  Register<TweezerMovement_FootASMR, DirtController_Foot, ShowerController_FootASMR>();
  Register<SungRemovalController_FootASMR>();
  Register<PressedOff, BandageMovement_FootASMR, BandageRollMovement_FootASMR>();
  Register<SurgicalTubeController_FootASMR, TissueController_FootASMR>();
}
