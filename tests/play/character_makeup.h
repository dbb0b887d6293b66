#pragma once
// How a player makes somebody up, step by step, the same for all people of the character scene.
#include "play/play_test.h"

// Plays the running step of that name to its end, with pictures before, half way and after. False:
// it is none of these.
bool PlayMakeUp(PlayTest& play, const std::string& name);

// What comes next in the running step: with the tool that waits, over the outline that is seen.
// Fewer seconds leave it unfinished.
void PaintNextPlace(PlayTest& play, float seconds = 3.5f);
