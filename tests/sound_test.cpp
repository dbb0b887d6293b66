// Sounds as scenes rely on them: the same with and without a device.
#include "engine/sound/sound.h"

#include <SDL_mixer.h>
#include <gtest/gtest.h>

#include <chrono>
#include <set>
#include <thread>

#include "engine/base/log.h"
#include "engine/world/world.h"
#include "support.h"

namespace {

// The parameter: whether there is a sound device (SDL's silent one).
struct SoundTest : testing::TestWithParam<bool> {
  // Members are initialised in order of declaration, so this has to stand above the world, which
  // may open the device.
  const int silentDevice = setenv("SDL_AUDIODRIVER", "dummy", 1);
  World world{{.sound = GetParam()}};
  Object& object = world.Create("speaker");
  AudioSource& source = object.Add<AudioSource>();

  // Until the device has come so far; it plays in real time.
  static bool Soon(const std::function<bool()>& done) {
    // At most 500 waits of 2 ms, about a second. The condition is asked once more at the end, so
    // success during the last wait still counts.
    for (int n = 0; n < 500 && !done(); ++n) {
      std::this_thread::sleep_for(std::chrono::milliseconds(2));
    }
    return done();
  }
};
INSTANTIATE_TEST_SUITE_P(Device, SoundTest, testing::Bool(),
                         [](const auto& info) { return info.param ? "Silent" : "None"; });

TEST_P(SoundTest, ASoundPlaysForItsLength) {
  source.clip = "coins-fly";
  const float length = world.sounds->Length("coins-fly");
  EXPECT_GT(length, 0.3f);
  EXPECT_LT(length, 1.6f);
  source.Play();
  world.Run(length - 0.1);
  EXPECT_TRUE(source.IsPlaying());
  // Must do nothing while the sound plays. A restart here would keep it playing past the next 0.2
  // s, which end 0.1 s after the clip's length.
  source.PlayIfSilent();
  world.Run(0.2);
  EXPECT_FALSE(source.IsPlaying());
  source.PlayIfSilent();
  EXPECT_TRUE(source.IsPlaying());
  // Two entries for three requests: the first PlayIfSilent found the source busy and started
  // nothing.
  EXPECT_EQ(world.sounds->played, (std::vector<std::string>{"coins-fly", "coins-fly"}));
}

TEST_P(SoundTest, ALoopPlaysUntilItIsStoppedOrHidden) {
  source.clip = "soap";
  source.loop = true;
  // Play is called again for the second round, so a stopped loop must also be able to start anew.
  for (const bool hide : {false, true}) {
    source.Play();
    world.Run(30);
    EXPECT_TRUE(source.IsPlaying());
    if (hide) object.SetActive(false);
    else source.Stop();
    EXPECT_FALSE(source.IsPlaying());
  }
  // The world calls the loop silent at once, but the mixer works in real time and may need a
  // moment. Channel -1 asks for the number of all playing channels; without a device there is
  // nothing to ask.
  EXPECT_TRUE(!GetParam() || Soon([] { return Mix_Playing(-1) == 0; }));
}

TEST_P(SoundTest, StartsByItselfWhenAsked) {
  source.clip = "clock";
  source.playOnStart = true;
  EXPECT_FALSE(source.IsPlaying());
  world.Step();
  EXPECT_TRUE(source.IsPlaying());
}

TEST_P(SoundTest, TakesComeByChance) {
  source.clip = "pop-1, pop-2";
  // Each Play picks one of the names between the commas. If both are equally likely, 40 plays miss
  // one of them about twice in 10^12 runs.
  for (int n = 0; n < 40; ++n) source.Play();
  const std::set<std::string> heard(world.sounds->played.begin(), world.sounds->played.end());
  EXPECT_EQ(heard, (std::set<std::string>{"pop-1", "pop-2"}));
}

TEST_P(SoundTest, MissingSoundsAndManySoundsDoNoHarm) {
  const LogCapture log;
  source.clip = "no-such-sound";
  source.loop = true;
  source.Play();
  source.Play();
  EXPECT_FALSE(source.IsPlaying());
  // Two plays of the missing clip, one error: the complaint isn't repeated.
  EXPECT_EQ(log.errors.size(), 1u);
  source.clip = "";
  source.Play();
  // There is no expectation after this; getting through 200 starts without a step between them is
  // the test.
  for (int n = 0; n < 200; ++n) world.sounds->PlayOnce("pop-1");
  world.Step();
}

TEST_P(SoundTest, GroupVolumesLastTheWholeRun) {
  EXPECT_EQ(world.sounds->GroupVolume("GameMusic"), 0);
  world.sounds->SetGroupVolume("GameMusic", -80);
  // Volumes are in decibels, with 0 as the unchanged level. Setting one group must leave the other
  // as it was.
  EXPECT_EQ(world.sounds->GroupVolume("GameMusic"), -80);
  EXPECT_EQ(world.sounds->GroupVolume("GameSound"), 0);
  const LogCapture log;
  // A misspelt group is reported along with the nearest known name.
  world.sounds->SetGroupVolume("GameMusik", 0);
  EXPECT_TRUE(log.HasError("did you mean 'GameMusic'"));
}

// What the device is told, which only it knows.
TEST(SoundDeviceTest, VolumesFollowSourceAndGroup) {
  // Has to come before the world is made, or SDL would choose a real device.
  setenv("SDL_AUDIODRIVER", "dummy", 1);
  World world({.sound = true});
  AudioSource& source = world.Create("speaker").Add<AudioSource>();
  source.clip = "soap";
  source.loop = true;
  source.Play();
  // A volume of -1 only asks and changes nothing. Channel 0 is the one that the single source got.
  EXPECT_EQ(Mix_Volume(0, -1), MIX_MAX_VOLUME);
  source.SetVolume(0.5f);
  // The new volume is read from the mixer after a step. Half of 128 is 64.
  world.Step();
  EXPECT_EQ(Mix_Volume(0, -1), MIX_MAX_VOLUME / 2);
  world.sounds->SetGroupVolume("GameSound", -20);
  world.Step();
  // -20 dB is a factor of 0.1, applied on top of the source's half: 64 * 0.1 = 6.4, cut to 6. At
  // -80 dB the factor is 0.0001 and nothing is left.
  EXPECT_EQ(Mix_Volume(0, -1), 6);
  world.sounds->SetGroupVolume("GameSound", -80);
  world.Step();
  EXPECT_EQ(Mix_Volume(0, -1), 0);
}

TEST(SoundDeviceTest, ATuneTakesTheOthersPlaceAndGivesItBack) {
  setenv("SDL_AUDIODRIVER", "dummy", 1);
  World world({.sound = true});
  // Returns a reference rather than a pointer, as a source is reached through it later to destroy
  // its object.
  const auto play = [&](const char* clip, float volume) {
    AudioSource& source = world.Create(clip).Add<AudioSource>();
    source.clip = clip;
    source.group = SoundGroup::GameMusic;
    source.loop = true;
    source.volume = volume;
    source.Play();
    return Ref<AudioSource>(&source);
  };
  // Steps the world while it waits, since the change from tune to tune needs both steps and real
  // time. A tune counts as heard only when no fade is running and the volume is the expected one.
  const auto heard = [&](int volume) {
    return SoundTest::Soon([&] {
      world.Step();
      return Mix_PlayingMusic() && Mix_FadingMusic() == MIX_NO_FADING &&
             Mix_VolumeMusic(-1) == volume;
    });
  };
  const auto menu = play("tune-menu", 1);
  EXPECT_TRUE(heard(MIX_MAX_VOLUME));
  const auto level = play("tune-play", 0.5f);
  // SDL_mixer plays one piece of music at a time, so the volume tells which tune has the place:
  // 128 for the menu's, 64 for the level's.
  EXPECT_TRUE(heard(MIX_MAX_VOLUME / 2));
  // The menu's source was never stopped, so it gets the place back without a new Play.
  level->Owner().Destroy();
  EXPECT_TRUE(heard(MIX_MAX_VOLUME));
  menu->Stop();
  EXPECT_TRUE(SoundTest::Soon([&] {
    world.Step();
    return !Mix_PlayingMusic();
  }));
}

}  // namespace
