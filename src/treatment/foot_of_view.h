#pragma once
// Trays lie at the foot of the view, above the banner, wherever the camera is, and look as large
// from near as from afar.
//
//   slide = ComeToFoot(Owner(), 0.8f, 1);   // in so many seconds
//   slide = LeaveFoot(Owner(), 1);
#include "engine/motion/tween.h"

Tween ComeToFoot(Object& tray, float size, float seconds);  // from the right; size 1: as drawn
Tween LeaveFoot(Object& tray, float seconds);
