/*
 * Registers the component classes of the face scene in one call: first the managers and the eyes,
 * then the activities. A new component has to be added to a list here, and its header included
 * above.
 */
#include "scenes/face/register.h"

#include "scenes/face/black_heads.h"
#include "scenes/face/dirty_hair.h"
#include "scenes/face/eye_swell.h"
#include "scenes/face/eyebrows.h"
#include "scenes/face/eyelashes.h"
#include "scenes/face/game_manager.h"
#include "scenes/face/lenses.h"
#include "scenes/face/lips.h"
#include "scenes/face/nose.h"
#include "scenes/face/pimples.h"
#include "scenes/face/pops.h"
#include "scenes/face/pus.h"
#include "scenes/face/red_hair.h"
#include "scenes/face/repair.h"
#include "scenes/face/rings.h"
#include "scenes/face/scene_managers.h"
#include "scenes/face/teeth.h"
#include "scenes/face/wash_run.h"

void RegisterFaceScene() {
  Register<GameManager, LevelManager, ActivityManager, CharacterManager, Eyes>();

  // ---- activities
  Register<FaceBlackHeadManager, FacePusManager, FacePiercingManager, NoseMaskManager>();
  // WashRun and RepairRun are activities in their own right; WashRun is also the base of
  // FaceChickenPopsManager, which is registered separately.
  Register<WashRun, RepairRun, FaceHairManager, FacePimpleManager>();
  Register<FaceChickenPopsManager, DirtyHairManager, LipsInjuryManager, LipsToothBrushManager>();
  Register<EyeSwellRewardManager, EyeLensBoxManager, EyeLashesManager, EyeBrownCleaningActivity>();
}
