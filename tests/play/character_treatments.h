#pragma once
// How a player treats character 1, activity by activity.
#include "play/play_test.h"

// Plays the running activity of that name to its end, with pictures before, half way and after.
// False: it is none of these.
bool PlayTreatment(PlayTest& play, const std::string& name);
