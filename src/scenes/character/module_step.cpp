#include "scenes/character/module_step.h"

#include "engine/world/world.h"
#include "scenes/character/character_eyes.h"
#include "scenes/character/new_level_manager.h"

namespace {
constexpr float kToolLeaves = 0.5f;
}  // namespace

void ModuleStep::OnStart() {
  if (tool) LookAtTool();
  else Look(eyes);
  Begin();
}

Routine ModuleStep::LookAtTool() {
  const Until isThere{[this] { return tool->IsArmed(); }};
  co_await isThere;
  Look(eyes);
  for (EyeBall* pupils : Owner().Home().FindEvery<EyeBall>()) pupils->target = &tool->Owner();
}

void ModuleStep::Look(const std::string& look) {
  if (CharacterEyes::Instance) CharacterEyes::Instance->Look(look);
}

void ModuleStep::Ended() {
  Look(eyesAfter);
  After(tool ? kToolLeaves : 0, [] { NewLevelManager::Instance->CheckAndLoadNextActivity(); });
}
