// The Black Lady's level, from the menu on.
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "play/old_face_level.h"

namespace {

TEST_F(OldFaceLevel, BlackLady) {
  StartLevel(9);
  for (const char* treatment : {"lip-worms", "lip-mask", "pimples", "wounds", "shaving-foam", "comb",
                                "razor", "trimmer", "soap", "shower", "foundation", "sponge"}) {
    PlayTreatment(treatment);
    if (HasFatalFailure()) return;
  }
}

}  // namespace
