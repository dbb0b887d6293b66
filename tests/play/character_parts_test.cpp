// The small parts of the character scene that treatments lead: pupils and looks.
#include "engine/sprite/sprite.h"
#include "play/play_test.h"
#include "scenes/character/character_eyes.h"

namespace {

struct CharacterParts : PlayTest {};

TEST_F(CharacterParts, PupilsFollowTheToolWithinTheEyeAndComeBackWhenItIsGone) {
  Object& pupils = world.Create("pupils");
  EyeBall& eyes = pupils.Add<EyeBall>();
  Object& tool = world.Create("tool");
  // The pupils move at most 0.2 sideways and 0.1 up or down, however far off the tool is: at (10,
  // -10) it only draws them to (0.2, -0.1).
  tool.SetPosition(vec3(10, 0, 0));
  eyes.target = &tool;
  world.Run(0.1);
  // After a tenth of a second they are about halfway to 0.2, so they glide there rather than jump.
  EXPECT_NEAR(pupils.WorldPosition().x, 0.1f, 0.02f);
  tool.SetPosition(vec3(10, -10, 0));
  world.Run(1);
  EXPECT_EQ(pupils.WorldPosition(), vec3(0.2f, -0.1f, 0));
  // Nobody clears the target here, so the eyes have to notice by themselves that it is gone.
  tool.Destroy();
  world.Run(1);
  EXPECT_EQ(pupils.WorldPosition(), vec3(0));
}

TEST_F(CharacterParts, EyesKeepALookUntilTheyGetAnother) {
  world.LoadScene("NewCharacter1");
  world.Run(0.1);
  Object& eyes = CharacterEyes::Instance->Owner();
  const auto isOn = [&](const char* what) { return eyes.Find(what)->Active(); };
  // The empty look must come second: it has to leave the lashes as the look before it put them.
  for (const char* look : {"SimpleEyeClose", ""}) {
    CharacterEyes::Instance->Look(look);
    world.Run(0.1);
    EXPECT_TRUE(isOn("EyeLashes/left") && isOn("EyeLashes/right")) << look;
    EXPECT_FALSE(isOn("open/left") || isOn("open/right")) << look;
  }
  CharacterEyes::Instance->Look("BothEyesOpen");
  world.Run(0.1);
  EXPECT_FALSE(isOn("EyeLashes/left") || isOn("EyeLashes/right"));
  EXPECT_TRUE(isOn("open/left/lid") && isOn("open/right/lid"));
}

// A second one would stay open while the first blinks.
TEST_F(CharacterParts, EveryoneHasOneLeftEye) {
  // The number is set before each load, so that the scene opens with that level's guest.
  for (int level = 1; level < 9; ++level) {
    world.preferences->Set("NewLevelNumber", level);
    world.LoadScene("NewCharacter1");
    world.Run(0.1);
    const Object& guest = *world.Find("/Character")->Child(0);
    EXPECT_EQ(
        std::ranges::count_if(guest.GetAllBelow<Sprite>(),
                              [](const Sprite* seen) {
                                // Only the end of the name is compared, as what stands before it
                                // may differ from guest to guest.
                                return seen->picture->name.ends_with("treated-left-eye-white");
                              }),
        1)
        << guest.name;
  }
}

}  // namespace
