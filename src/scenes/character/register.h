/*
 * Declares the one call that registers the character scene's classes.
 */
#pragma once
void RegisterCharacterScene();
