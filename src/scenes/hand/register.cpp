/*
 * Hands the component types of the hand scene to Register, in groups, with one call. The types are
 * template arguments, so each needs its header included above. A new type has to be added to one
 * of these lists by hand; nothing here notices one that was left out.
 */
#include "scenes/hand/register.h"

#include "scenes/hand/accessories.h"
#include "scenes/hand/callus.h"
#include "scenes/hand/fingers.h"
#include "scenes/hand/free_line.h"
#include "scenes/hand/gel.h"
#include "scenes/hand/level.h"
#include "scenes/hand/pimples.h"
#include "scenes/hand/screen_shots.h"
#include "scenes/hand/wash.h"
#include "scenes/hand/worms.h"
#include "scenes/hand/wounds.h"

void RegisterHandScene() {
  Register<ActivityController_HandASMR, DirtController_Hand>();
  Register<NeedleController_HandASMR, SungRemovalController_FrontHandASMR>();
  Register<WormRemover_HandASMR, MovingWormRemover_FrontHandASMR, WormholePussRemover_FrontHandASMR,
           GelController>();
  Register<BackWoundTweezerColliderController_HandASMR, WoundKnifeController>();
  Register<SwellFingerActiviyController_HandASMR, BrokenFinger_FrontHandASMR,
           RingCutter_FrontHandASMR, AccessorieController_HandASMR>();
  Register<ScreenShotManager, DrawLineHandASMR>();
}
