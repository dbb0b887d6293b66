// The old woman's level, from the menu on.
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "play/old_face_level.h"

namespace {

TEST_F(OldFaceLevel, OldWoman) {
  StartLevel(2);
  for (const char* treatment :
       {"pimples", "worms", "worm-holes", "swollen-eye", "hair-cream", "hair-brush", "hair-shampoo",
        "hair-soap", "hair-shower", "hair-tissue", "cotton-bud", "eye-drops", "lenses", "brows",
        "foundation", "massage"}) {
    PlayTreatment(treatment);
    if (HasFatalFailure()) return;
  }
}

}  // namespace
