/*
 * Plays particle effects in a bare World and judges them by how many particles are in flight.
 * Playing puts one effect on a new object; the tests then run or step the world and read Flying
 * and IsPlaying from the component it returns.
 */
#include "engine/sprite/particles.h"

#include <gtest/gtest.h>

#include <filesystem>

#include "engine/base/data.h"
#include "engine/world/world.h"

namespace {

Particles& Playing(World& world, const char* effect) {
  Object& object = world.Create(effect);
  // Switched off while the component is added, so that the effect is set before the object becomes
  // active with Particles on it.
  object.SetActive(false);
  Particles& particles = object.Add<Particles>();
  particles.effect = effect;
  object.SetActive(true);
  return particles;
}

TEST(Particles, EveryEffectFliesAndComesToAnEnd) {
  World world;
  world.random.seed(1);
  DataErrors errors;
  int effects = 0;
  for (const auto& file : std::filesystem::directory_iterator(world.options.assets / "particles")) {
    SCOPED_TRACE(file.path().string());
    Particles& particles = Playing(world, file.path().stem().c_str());
    EXPECT_TRUE(world.Run(1, [&] { return particles.Flying() > 3; }));
    world.Run(2);
    particles.Stop();
    EXPECT_TRUE(world.Run(5, [&] { return !particles.IsPlaying(); }));
    ++effects;
  }
  for (const DataError& error : errors.list) ADD_FAILURE() << error.Text();
  // With an empty folder the loop would check nothing and still pass.
  EXPECT_GT(effects, 10);
}

TEST(Particles, ABurstIsAddedAndAStreamIsNotRestarted) {
  World world;
  Particles& burst = Playing(world, "drops");
  world.Step();
  world.Step();
  const int once = burst.Flying();
  burst.Play();
  world.Step();
  EXPECT_EQ(burst.Flying(), 2 * once);

  Particles& stream = Playing(world, "steam");
  world.Run(3);
  const int steady = stream.Flying();
  // A Play at each of 60 steps: were the stream restarted or doubled by it, the count would leave
  // the band of 40 percent around the steady one.
  for (int i = 0; i < 60; ++i) {
    stream.Play();
    world.Step();
  }
  EXPECT_NEAR(stream.Flying(), steady, steady * 0.4);
  stream.Owner().SetActive(false);
  EXPECT_EQ(stream.Flying(), 0);
  stream.Owner().SetActive(true);
  EXPECT_TRUE(stream.IsPlaying());
}

}  // namespace
