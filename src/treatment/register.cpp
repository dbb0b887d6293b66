/*
 * Hands the component classes of the treatment to the engine's Register, in groups, from a single
 * function. Each class is named as a template argument, so its header has to be included here. A
 * new component therefore needs two changes: the include and its name in one of the calls.
 */
#include "treatment/register.h"

#include "engine/world/component.h"
#include "treatment/activity_level.h"
#include "treatment/black_heads.h"
#include "treatment/black_screen.h"
#include "treatment/camera_transition_manager.h"
#include "treatment/choice_bar.h"
#include "treatment/clock.h"
#include "treatment/cream.h"
#include "treatment/eyes_manager.h"
#include "treatment/face_audio_manager.h"
#include "treatment/glass.h"
#include "treatment/grip.h"
#include "treatment/held_tool.h"
#include "treatment/indication_manager.h"
#include "treatment/nails.h"
#include "treatment/painted_part.h"
#include "treatment/particles_handler.h"
#include "treatment/press_spot.h"
#include "treatment/rub_fade.h"
#include "treatment/sideways_pan.h"
#include "treatment/tilt.h"
#include "treatment/tool_tray.h"
#include "treatment/touch_spot.h"
#include "treatment/trail.h"
#include "treatment/tray.h"
#include "treatment/ui_manager.h"

void RegisterTreatment() {
  Register<Grip, HeldTool, TouchSpot, PressSpot, Trail, RubFade, Tray>();
  Register<Tilt, SidewaysPan, PaintedPart, ToolTray, EyesManager>();
  Register<FaceAudioManager, IndicationManager, CameraTransitionManager>();
  Register<CreamStep, TissueStep, GlassStep, BlackHeadStep, ParticlesHandler>();
  // NailStep is left out: its Treat is pure virtual, so no object of it can be made, and the steps
  // derived from it stand here instead.
  Register<NailTreatment, NailCutter, NailTweezers, NailScraper, ArtificialNails, NailPolish>();
  Register<ActivityLevel, UiManager, ChoiceBar, Clock, BlackScreen>();
}
