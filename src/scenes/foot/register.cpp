/*
 * Makes the foot scene's components known to the engine, so that scene text can name them, as the
 * tag NailsFromNear does. Classes are handed over as template arguments, so the header of each
 * must be included above. The common base FootStep is not listed, since scenes use the steps
 * derived from it.
 */
#include "scenes/foot/register.h"

#include "scenes/foot/activity_controller.h"
#include "scenes/foot/bandages.h"
#include "scenes/foot/callus.h"
#include "scenes/foot/creams.h"
#include "scenes/foot/gel.h"
#include "scenes/foot/needle.h"
#include "scenes/foot/plasters.h"
#include "scenes/foot/pull.h"
#include "scenes/foot/razor.h"
#include "scenes/foot/scissors.h"
#include "scenes/foot/screen_shots.h"
#include "scenes/foot/spiders.h"
#include "scenes/foot/toenails.h"
#include "scenes/foot/wash.h"
#include "scenes/foot/wound_cream.h"
#include "scenes/foot/wounds.h"

void RegisterFootScene() {
  // The activity controller belongs here too: FootStep::Reward reaches it through its Instance.
  Register<ActivityController_FootASMR, ScreenShotManagerNewFootASMR, TweezerMovementNails_FootASMR,
           NailsFromNear>();
  Register<TweezerMovement_FootASMR, DirtController_Foot, ShowerController_FootASMR>();
  Register<SungRemovalController_FootASMR, HairRemovalController_FootASMR,
           NeedleController_FootASMR>();
  Register<PressedOff, BandageMovement_FootASMR, BandageRollMovement_FootASMR,
           BandageControllerForWound2>();
  Register<BandageControler_FootASMR, BandageRemovalController_FootASMR>();
  // Healing has a Describe as well but is no component: the tissue step holds its entries by
  // value.
  Register<SurgicalTubeController_FootASMR, TissueController_FootASMR>();
  Register<CapOpenSurgicalTubeForWound_FootASMR1, TissueControllerWound_FootASMR,
           BandRemoval_FootASMR>();
  Register<SkineRemovalController_FootASMR, SkinRemovalWound2_FootASMR,
           TweezerForWounds_FootASMR>();
  Register<InsectKillerController_FootASMR, CottonBudController, ScissorController_FootASMR>();
  // GellForm is listed beside the steps because it sits on the blobs themselves, where the
  // spreading step refers to it as a RubFade.
  Register<GellForm, GellController_FootASMR, GellExpandController_FootASMR>();
}
