/*
 * Passes the classes of the character scene to Register, grouped by what they serve. Steps stand
 * beside the data components they read, and the shared runs and the make-up have groups of their
 * own. ModuleStep and SurfaceTool, from which steps here derive, are not listed themselves.
 */
#include "scenes/character/register.h"

#include "scenes/character/bandage.h"
#include "scenes/character/big_pimples.h"
#include "scenes/character/black_head_strips.h"
#include "scenes/character/black_heads.h"
#include "scenes/character/blush.h"
#include "scenes/character/brow_moisturizer.h"
#include "scenes/character/brows.h"
#include "scenes/character/character_eyes.h"
#include "scenes/character/comb.h"
#include "scenes/character/cream_spreader.h"
#include "scenes/character/dab_run.h"
#include "scenes/character/dress_up_step.h"
#include "scenes/character/droppers.h"
#include "scenes/character/eye_movement_effect.h"
#include "scenes/character/green_mask.h"
#include "scenes/character/hair_curls.h"
#include "scenes/character/hair_cutting.h"
#include "scenes/character/injection.h"
#include "scenes/character/lashes.h"
#include "scenes/character/lenses.h"
#include "scenes/character/lids.h"
#include "scenes/character/lips.h"
#include "scenes/character/lipstick.h"
#include "scenes/character/massage.h"
#include "scenes/character/new_character_manager.h"
#include "scenes/character/new_level_manager.h"
#include "scenes/character/new_ui_manager.h"
#include "scenes/character/nose_mask.h"
#include "scenes/character/nose_wax.h"
#include "scenes/character/pimple_patches.h"
#include "scenes/character/pimples.h"
#include "scenes/character/place_run.h"
#include "scenes/character/press_away.h"
#include "scenes/character/rings.h"
#include "scenes/character/rub_run.h"
#include "scenes/character/sponge.h"
#include "scenes/character/teeth_braces.h"
#include "scenes/character/toner_pads.h"
#include "scenes/character/wild_brows.h"
#include "scenes/character/wipe_run.h"
#include "scenes/character/worms.h"

// Data picks a class by its name, so a new treatment needs both its header above and a place in
// one of these lists. RubRun, PlaceRun, HoldRun and PressAway are listed once for many steps:
// FaceMaskSoapingController, for one, is a kind with is= RubRun in data and has no class to add
// here.
void RegisterCharacterScene() {
  Register<NewLevelManager, NewUiManager, NewCharacterManager, CharacterEyes, EyeBall,
           EyeMovementEffect>();

  // ---- treatments, and what they know of the person
  Register<PimplePinchController, PimplePopController, PimplePinchData>();
  Register<DropperController, DropperData>();
  // These share the swollen eye: the last two both read InjectionData. Their own headers are not
  // included by name above but come in through another one, so take care when removing an include
  // that seems idle.
  Register<InjectionController, PimplePusController, PimplePusCleaningController>();
  // BandageAnimationController serves the toner pads too: their controller keeps a list of them to
  // peel, so it must stay even if the bandage goes.
  Register<BandageController, BandagePeel, BandageAnimationController>();
  Register<GreenMaskController, SpongeController, FaceMassageController>();
  Register<Character2WormsController, Character2LipsTweezerController, NewNoseMaskController>();
  Register<Character4HairCuttingController>();

  // The rings need no data class beside them, since RingData is a plain struct inside the
  // controller's own list.
  Register<Character5RingsController, Character5BlackHeadController, BlackHeadData>();
  Register<Character5NoseWax>();
  Register<Character6EyeBrownMoisturizerController, Character6TeethBracesController>();
  Register<Character7PimplePinchController, Character7PimplePatchesController, PimpleData>();
  Register<Character7HairCurlController>();
  Register<Character11CombController, Character11BigPimpleController, BigPimpleData>();
  Register<Character11TonerPadController, Character11PricklyTubeSpreaderController>();
  Register<NewCharacterBlackHeadRemoverController, NewCharacter13EyeStraightnerController,
           NewCharacter13EyeStraightnerData>();

  // ---- what several people need, with data of their own
  Register<DabRun, RubRun, WipeRun, PlaceRun, HoldRun, PressAway>();

  // ---- make-up
  Register<EyeBrowManager, EyeBallManager, EyeMakeupManager, EyeLashManager, BlushManager>();
  Register<LipstickManager, DressUpStep>();
}
