/*
 * Runs the registrations of the program's parts from one place: engine, services, shell and shared
 * treatments first, then the scenes. A new scene needs its call here too.
 */
#include "scenes/register.h"

#include "engine/register.h"
#include "scenes/character/register.h"
#include "scenes/face/register.h"
#include "scenes/foot/register.h"
#include "scenes/hand/register.h"
#include "scenes/makeover/register.h"
#include "scenes/old_face/register.h"
#include "services/register.h"
#include "shell/register.h"
#include "treatment/register.h"

void RegisterScenes() {
  RegisterEngine();
  RegisterServices();
  RegisterShell();
  RegisterTreatment();
  RegisterCharacterScene();
  RegisterFaceScene();
  RegisterHandScene();
  RegisterFootScene();
  RegisterMakeoverScenes();
  RegisterOldFaceScene();
}
