// The small parts of the character scene that tools lead: pupils, looks, camera.
#include <gtest/gtest.h>

#include "engine/view/camera.h"
#include "engine/world/world.h"
#include "scenes/character/camera_movement_controller.h"
#include "scenes/character/eye_animations.h"
#include "scenes/character/eyes.h"
#include "scenes/register.h"

namespace {

struct CharacterParts : testing::Test {
  World world{(RegisterScenes(), WorldOptions{})};
};

TEST_F(CharacterParts, PupilsFollowTheToolWithinTheEyeAndComeBackWhenItIsGone) {
  Object& pupils = world.Create("pupils");
  pupils.Add<EyeBall>();
  Object& tool = world.Create("tool");
  tool.SetPosition(vec3(10, 0, 0));
  EyeBall::Instance->target = &tool;
  world.Run(0.1);
  EXPECT_NEAR(pupils.WorldPosition().x, 0.1f, 0.02f);
  tool.SetPosition(vec3(10, -10, 0));
  world.Run(1);
  EXPECT_EQ(pupils.WorldPosition(), vec3(0.2f, -0.1f, 0));
  tool.Destroy();
  world.Run(1);
  EXPECT_EQ(pupils.WorldPosition(), vec3(0));
}

TEST_F(CharacterParts, LooksAreHandedOverAndTheMassageGoesOnWhereItWas) {
  Object& person = *world.Instantiate("character/character-1");
  SimpleEyeAnimationHandler& eyes = *SimpleEyeAnimationHandler::Instance;
  EyeLashes& lashes = *EyeLashes::Instance;
  eyes.PlaySimpleRightLeftEyeCloseAnimation();
  world.Run(0.1);
  EXPECT_TRUE(lashes.leftCloseEyeLash->Active() && lashes.rightCloseEyeLash->Active());
  EXPECT_FALSE(lashes.leftOpenEyeLash->Active());
  eyes.PlayIdleAnimation();
  EXPECT_TRUE(eyes.animator->Enabled());
  world.Run(0.2);
  EXPECT_FALSE(eyes.animator->Enabled());

  eyes.PlayMassageAnimation();
  world.Run(0.4);
  const float part = eyes.animator->Part();
  eyes.OnAnimationComplete();
  world.Run(1);
  eyes.PlayMassageAnimation();
  EXPECT_EQ(eyes.animator->Part(), part);
  EXPECT_EQ(eyes.animator->State(), "MassageEyeClose");
  EXPECT_TRUE(person.Active());
}

TEST_F(CharacterParts, TheCameraGoesToTheTreatmentAndBack) {
  Camera& camera = world.Create("camera").Add<Camera>();
  camera.main = true;
  camera.size = 24;
  CameraMovementController& mover = world.Create("module").Add<CameraMovementController>();
  mover.cameraPosition = vec3(3, 5, -10);
  mover.cameraSize = 10;
  int arrived = 0;
  mover.onCameraAnimationComplete.Add(&mover, [&] { ++arrived; });
  mover.PlayCameraAnimation();
  world.Run(0.5);
  EXPECT_NEAR(camera.size, 17, 0.5f);
  EXPECT_EQ(arrived, 0);
  world.Run(0.6);
  EXPECT_EQ(camera.Owner().Position(), vec3(3, 5, -10));
  mover.ResetCameraAnimation();
  world.Run(1.1);
  EXPECT_EQ(camera.Owner().Position(), vec3(0, 0, -10));
  EXPECT_EQ(camera.size, 24);
  EXPECT_EQ(arrived, 1);
}

}  // namespace
