// The levels of the makeover scene, from the menu to their finish.
#include "play/makeover_level.h"

namespace {

TEST_F(MakeoverLevel, Girl) {
  StartLevel(4);
  PlayOn();
}

TEST_F(MakeoverLevel, Lady) {
  StartLevel(7);
  PlayOn();
}

TEST_F(MakeoverLevel, Tattoo) {
  StartLevel(11);
  PlayOn();
}

TEST_F(MakeoverLevel, Alone) {
  StartLevel(14);
  PlayOn();
}

// MODULES=Blush,EyeBrow in the environment plays these alone.
TEST_F(MakeoverLevel, Chosen) {
  const char* modules = std::getenv("MODULES");
  if (!modules) GTEST_SKIP();
  StartLevel(std::getenv("LEVEL") ? std::stoi(std::getenv("LEVEL")) : 4);
  Only(modules);
  PlayOn();
}

}  // namespace
