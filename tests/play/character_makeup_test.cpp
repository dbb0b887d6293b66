// The make-up of the character scene, step by step.
#include "play/character_makeup.h"
#include "scenes/character/new_character_manager.h"
#include "scenes/character/new_level_manager.h"

namespace {

struct CharacterMakeUp : PlayTest {
  // A person of this number among the levels who is treated already, and these steps.
  void Start(const std::vector<std::string>& steps, int person = 0) {
    world.preferences->Set("NewLevelNumber", person);
    world.LoadScene("NewCharacter1");
    world.Step();
    auto& modules = Level().levels[person].modules;
    modules = {{.module = "character/pinch"}};
    for (const std::string& step : steps) modules.push_back({.module = "makeup/" + step});
    world.Step();
    NewCharacterManager::Instance->SwitchCharacter();
    Level().CheckAndLoadNextActivity();
    AwaitStep();
  }
  static NewLevelManager& Level() { return *NewLevelManager::Instance; }
  void AwaitStep() {
    Await([] { return Level().currentActivity != nullptr; }, 3, "the next step");
  }
};

TEST_F(CharacterMakeUp, GoesOnStepByStep) {
  Start({"brows", "lenses", "right-lid", "left-lid", "lashes", "blush", "lipstick"});
  for (int i = 0; i < 7; ++i) {
    AwaitStep();
    PlayMakeUp(*this, Level().currentActivity->name);
    Await([&] { return !Level().currentActivity || Level().activityNumber == i + 2; }, 6, "its end");
  }
}

}  // namespace
