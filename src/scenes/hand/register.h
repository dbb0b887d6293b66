/*
 * Declares the one call that registers the hand scene's types.
 */
#pragma once

void RegisterHandScene();
