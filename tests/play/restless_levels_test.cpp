// Whole levels, led by a finger that does not care; the character and face scenes have tests of
// their own for it.
#include "play/restless_finger.h"

namespace {

struct RestlessLevel : RestlessFinger, testing::WithParamInterface<int> {};

TEST_P(RestlessLevel, ComesToTheEnd) {
  StartLevel(GetParam());
  PlayToTheEnd();
}
INSTANTIATE_TEST_SUITE_P(At, RestlessLevel, testing::Values(2, 9),
                         testing::PrintToStringParamName());

}  // namespace
