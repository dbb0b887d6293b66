// The old woman's level, from the menu on.
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "play/old_face_level.h"

namespace {

TEST_F(OldFaceLevel, OldWoman) {
  StartLevel(2);
  for (const char* treatment : {"pimples"}) {
    PlayTreatment(treatment);
    if (HasFatalFailure()) return;
  }
}

}  // namespace
