// The levels of the makeover scene, from the menu to their finish.
#include "play/makeover_level.h"

namespace {

TEST_F(MakeoverLevel, Girl) {
  StartLevel(4);
  PlayOn();
}

}  // namespace
