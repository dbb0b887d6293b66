/*
 * Hands the component types of the makeover scenes to Register as template arguments, group by
 * group. The fields that a scene can set are not listed here but in the Describe of the type
 * itself.
 */
#include "scenes/makeover/register.h"

#include "scenes/makeover/activity_controller.h"
#include "scenes/makeover/clipper.h"
#include "scenes/makeover/eye_care.h"
#include "scenes/makeover/eye_patches.h"
#include "scenes/makeover/face_mask.h"
#include "scenes/makeover/foam.h"
#include "scenes/makeover/foundation.h"
#include "scenes/makeover/insects.h"
#include "scenes/makeover/lens.h"
#include "scenes/makeover/lips_camera.h"
#include "scenes/makeover/looks.h"
#include "scenes/makeover/make_up.h"
#include "scenes/makeover/modules.h"
#include "scenes/makeover/near_eye.h"
#include "scenes/makeover/needle.h"
#include "scenes/makeover/pimples_cut.h"
#include "scenes/makeover/pulling.h"
#include "scenes/makeover/remedy.h"
#include "scenes/makeover/rewarded_change.h"
#include "scenes/makeover/rubbing.h"
#include "scenes/makeover/syringe.h"
#include "scenes/makeover/tattoo.h"
#include "scenes/makeover/tattoo_cream.h"
#include "scenes/makeover/unlocking.h"
#include "scenes/makeover/waxing.h"
#include "scenes/makeover/wipes.h"

// A further type needs its header above and its name in one of these calls.
void RegisterMakeoverScenes() {
  Register<ActivityControllerGirlAsmr, BlackGuyLevel, GameManagerGirlAsmr>();

  // ---- treatments
  Register<MaskingControllerGirlAsmr, BowlMaskingControllerGirlAsmr, FaceMaskRemovalGirlAsmr>();
  // Plain structs such as Ingredient are not listed: they are reached as fields through the
  // Describe of the step that holds them.
  Register<BottleControllerWipesGirlAsmr, NeedleControllerGirlAsmr, RemedyMakingGirlAsmr>();
  Register<MucusRemoval, EyedropsControllerGirlAsmr, LensReplacingGirlAsmr,
           DarkCirclesPatchesControllerGirlAsmr>();
  Register<FoundationControllerGirlAsmr, MakeUpStep, LipstickControllerGirlAsmr, ChosenLook,
           HairChangeGirlAsmr>();
  // The lash step derives from PullingStep, yet both are named, since each is a type of its own
  // with its own script.
  Register<PullingStep, TweezerMovementsForLashRemoval, ShavingFoamController>();
  // These two belong together: RewardedChange sets a flag through IsChanged, and NewFeature reads
  // it when it is enabled.
  Register<RewardedChange, NewFeature>();
  Register<CharacterControllerEyeActivity, MoveCharacter, DisableEnableSpecificObjects>();
  // TattooController looks for an ActivityControllerGirlAsmr in its scene when the level ends;
  // that type is named in the first call.
  Register<HairSpraying, PiercingMarksRemoving, TattooRemovingCreamController,
           TattooRemovingHandController, TattooController>();
  Register<SprayInsectRemoval, WaxingScript, TimerRemovePatchesArmPit>();

  // ---- the man who is treated alone
  Register<PimplesCutController, FacePimpleController, InjectionModuleBlackGuy,
           HairCuttingController, RestartMaskingActivity, LipsCamera>();

  // ---- for levels that unlock items
  Register<UnlockingLevel, ScrollReactAnimation, TutorialHospitalDecor>();
}
