#include "treatment/register.h"

#include "engine/component.h"
#include "treatment/face_audio_manager.h"
#include "treatment/grip.h"
#include "treatment/held_tool.h"
#include "treatment/indication_manager.h"
#include "treatment/press_spot.h"
#include "treatment/rub_fade.h"
#include "treatment/touch_spot.h"
#include "treatment/trail.h"
#include "treatment/tray.h"

void RegisterTreatment() {
  Register<Grip, HeldTool, TouchSpot, PressSpot, Trail, RubFade, Tray>();
  Register<FaceAudioManager, IndicationManager>();
}
