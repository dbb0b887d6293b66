// Treatments that may be skipped: however far the player is, the person looks as if all was done,
// and the next treatment comes once.
#include "engine/sprite/sprite.h"
#include "play/guest_care.h"
#include "treatment/touch_spot.h"
#include "treatment/ui_manager.h"

namespace {

struct Skipped {
  int level;  // within the scene
  // The settings are written as key=value with spaces between them; sound= gives an empty value.
  std::string module, with;
  // Paths below the guest, where a star stands for any name. Nothing at or below them may be seen
  // in the end.
  std::vector<std::string> gone;  // of the person
};
void PrintTo(const Skipped& skipped, std::ostream* out) { *out << skipped.module; }

struct CharacterSkip : GuestCare, testing::WithParamInterface<Skipped> {
  // A picture that has faded out counts as gone even if its object is still active.
  bool IsSeen(const Sprite& picture) const {
    return picture.Owner().Active() && picture.colour.a > 0.01f;
  }
};

TEST_P(CharacterSkip, LeavesThePersonAsIfAllWereDone) {
  // The skip comes at different stages, from before the first touch to a time when the treatment
  // may have ended by itself. Each round starts the activity anew.
  for (const double after : {0.1, 0.9, 2.2, 4.0, 6.0}) {
    SCOPED_TRACE(after);
    Start(GetParam().level, GetParam().module, GetParam().with);
    const double until = world.now + after;
    // Plays as a player would. Without a tool and a waiting spot it holds for a tenth of a second,
    // because time has to pass for the loop to end. Leading the tool takes time too, so the skip
    // may come a little later than planned.
    while (world.now < until) {
      const HeldTool* tool = Armed("tool");
      const auto spots = world.FindEvery<TouchSpot>();
      const auto spot = std::ranges::find_if(spots, &TouchSpot::IsArmed);
      if (tool && spot != spots.end()) Lead("tool", **spot);
      else finger.Hold(0.1f);
    }
    const Ref<Object> skip = UiManager::Instance->skipButton;
    if (skip->Active()) finger.Tap(skip);  // else it was done already
    // A touch right after the skip must not start anything again or bring the next treatment
    // twice.
    finger.Tap(vec2(0, -12));
    finger.Hold(4);
    // Exactly 1: with 0 the skip did not lead on, with 2 an end was counted twice.
    EXPECT_EQ(NewLevelManager::Instance->activityNumber, 1);
    for (const std::string& path : GetParam().gone) {
      for (Object* thing : guest->FindAll(path)) {
        for (const Sprite* picture : thing->GetAllBelow<Sprite>())
          EXPECT_FALSE(IsSeen(*picture)) << picture->Owner().Path();
      }
    }
  }
}

INSTANTIATE_TEST_SUITE_P(
    Treatments, CharacterSkip,
    testing::Values(
        Skipped{5, "character/brow-comb", "side=left canSkip=true", {"left-brow/scales"}},
        Skipped{5,
                "character/brow-moisturizer",
                "side=left canSkip=true",
                {"left-brow/cream-1", "left-brow/cream-2", "left-brow/redSkin"}},
        Skipped{5, "character/brow-trimmer", "side=left canSkip=true", {"left-brow/hair"}},
        Skipped{6,
                "character/pimple-pinch",
                "side=left canSkip=true sound=",
                {"left-pimples/*/pimple", "left-pimples/*/hole", "left-pimples/*/pus"}},
        Skipped{6,
                "character/pimple-patches",
                "side=left canSkip=true",
                {"left-pimples/*/mark", "left-pimples/*/patch"}}),
    [](const auto& info) {
      // Drops what stands before the slash and the dashes, so character/brow-comb becomes
      // browcomb.
      std::string name = info.param.module.substr(info.param.module.find('/') + 1);
      std::erase(name, '-');
      return name;
    });

}  // namespace
