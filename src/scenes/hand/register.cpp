#include "scenes/hand/register.h"

#include "scenes/hand/level.h"
#include "scenes/hand/wash.h"

void RegisterHandScene() { Register<ActivityController_HandASMR, DirtController_Hand>(); }
