/*
 * Sets up a folder of scenes in which the menu is the shipped one and each play scene holds a lone
 * TestLevel. ShellTest registers the types and fills the folder in its constructor, so scenes can
 * be loaded as soon as a test body starts. Tests then move with Open or OpenMenu and read the
 * results from the kept preferences and the flags.
 */
#pragma once
// The real menu over play scenes of one line each.
#include "services_support.h"
#include "shell/global_script.h"
#include "shell/input_gates.h"
#include "shell/level_runner.h"
#include "shell/loading_canvas.h"
#include "shell/main_menu.h"
#include "shell/register.h"

// A level of which only the shell's side exists.
struct TestLevel : LevelRunner {
  int activity = 3;
  // Stays at -1 until UpdateCoinBar is called, which tells "never updated" from zero coins.
  int coinsShown = -1;
  int ActivityCounter() const override { return activity; }
  void UpdateCoinBar() override { coinsShown = World::Live().preferences->Get("Coins"); }
};

struct ShellTest : ServicesTest {
  Preferences& kept = *world.preferences;
  GlobalScript& flags = GlobalScript::Live();

  ShellTest() {
    RegisterShell();
    Register<TestLevel>();
    const auto over = std::filesystem::copy_options::overwrite_existing |
                      std::filesystem::copy_options::recursive;
    std::filesystem::copy(assets / "levels.xml", folder.path, over);
    std::filesystem::copy(assets / "scenes" / "MainMenu.xml", folder.path / "scenes", over);
    if (std::filesystem::exists(assets / "scenes" / "common")) {
      std::filesystem::copy(assets / "scenes" / "common", folder.path / "scenes" / "common", over);
    }
    for (const auto& [name, kind] : namesOf<sceneName>) {
      folder.Write("scenes/" + SceneOf(kind) + ".xml",
                   R"(<scene><object name="level"><TestLevel/></object></scene>)");
    }
  }

  void Open(const std::string& scene) {
    world.LoadScene(scene);
    // The step lets the requested scene take over before the test goes on.
    world.Step();
  }
  void OpenMenu() {  // and wait for its loading bar
    Open("MainMenu");
    world.Run(3.2);
  }
  // Needs the menu scene to be open, since Instance is dereferenced without a check.
  UiManager_MainMenu& Menu() { return *UiManager_MainMenu::Instance; }
  bool BarIsShown() { return LoadingCanvas::instance && LoadingCanvas::instance->Owner().Active(); }
};
