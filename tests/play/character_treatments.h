#pragma once
// How a player treats the people of the character scene, activity by activity.
#include "play/play_test.h"

// Plays the running activity of that name to its end, with pictures before, half way and after.
// One without a way of its own is played as it shows itself: a tool is led to what waits for it,
// rubs what can be rubbed, and things are tapped. False: nothing waits.
bool PlayTreatment(PlayTest& play, const std::string& name);
