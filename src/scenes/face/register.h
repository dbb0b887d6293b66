/*
 * Declares the one call that registers the face scene's components.
 */
#pragma once
void RegisterFaceScene();
