/*
 * Passes a tool's end on to the NewLevelManager by way of a loader above the tool; without a
 * loader or a manager nothing happens.
 */
#include "scenes/character/activity_loader.h"

#include "scenes/character/new_level_manager.h"

void ActivityLoader::LoadNextActivity() {
  if (NewLevelManager::Instance) NewLevelManager::Instance->CheckAndLoadNextActivity();
}

void ActivityLoader::TellEnd(const Object& tool) {
  if (ActivityLoader* loader = tool.GetAbove<ActivityLoader>()) loader->LoadNextActivity();
}
