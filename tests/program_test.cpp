// The real program, as a player or a script starts it. No display is needed.
#include <gtest/gtest.h>
#include <sys/resource.h>
#include <sys/wait.h>
#include <unistd.h>

#include <set>

#include "engine/picture/texture.h"
#include "engine/world/world.h"
#include "support.h"

namespace {

// Each test has a data folder of its own, so nothing kept by one player's run reaches another
// test.
struct ProgramTest : testing::Test {
  TestFolder folder;
  rusage used{};  // by the last start

  // Returns the exit code. What the program prints, errors included, goes to "said", which each
  // start overwrites, so read it before the next one. A program that hangs is ended after 60
  // seconds, and timeout then returns 124.
  int Start(const std::string& options) {
    const std::string command = "env -u DISPLAY -u WAYLAND_DISPLAY timeout 60 " GAME " --data " +
                                (folder.path / "data").string() + " " + options + " > " +
                                (folder.path / "said").string() + " 2>&1";
    const pid_t shell = fork();
    if (shell == 0) {
      execl("/bin/sh", "sh", "-c", command.c_str(), nullptr);
      // Reached only when the shell cannot be started; _exit leaves without running the test
      // program's own clean-up in the child.
      _exit(127);
    }
    int status = 0;
    // The usage covers the shell and the processes it has waited for; its ru_maxrss is that of the
    // largest single one, not their sum.
    wait4(shell, &status, 0, &used);
    return WEXITSTATUS(status);
  }
};

TEST_F(ProgramTest, TakesAPictureOfWhatAPlayerSees) {
  const std::filesystem::path file = folder.path / "game.png";
  ASSERT_EQ(Start("--size 270x480 --after 2 --picture " + file.string()), 0) << folder.Read("said");
  const Pixels picture = LoadPng(file);
  EXPECT_EQ(picture.width, 270);
  EXPECT_EQ(picture.height, 480);
  // Distinct colours without their alpha. More than 100 of them tell a drawn scene from an empty
  // or single-coloured picture.
  std::set<std::vector<uint8_t>> colours;
  for (size_t i = 0; i < picture.rgba.size(); i += 4) {
    colours.emplace(picture.rgba.begin() + i, picture.rgba.begin() + i + 3);
  }
  EXPECT_GT(colours.size(), 100u);
}

// Nobody shall place a tray where players have an ad.
TEST_F(ProgramTest, AnySceneIsSeenWithTheBannerOverIt) {
  const std::filesystem::path file = folder.path / "scene.png";
  // The second scene is the counterproof: the same pixel must not have the banner's colour where
  // there is none.
  for (const auto& [scene, hasBanner] : {std::pair("NewCharacter1", true), {"Start", false}}) {
    ASSERT_EQ(Start(std::string("--picture ") + file.string() + " --scene " + scene), 0)
        << folder.Read("said");
    const Pixels picture = LoadPng(file);
    // The middle pixel of row 901, at four bytes each; at() throws if the picture is too small for
    // it.
    const uint8_t* const edge =
        &picture.rgba.at(4 * (901 * size_t(picture.width) + picture.width / 2));
    const std::vector<int> colour(edge, edge + 3), ofBanner{0x34, 0x76, 0xb0};
    EXPECT_EQ(colour == ofBanner, hasBanner) << scene;
  }
}

TEST_F(ProgramTest, EverySceneFitsIntoTheMemoryOfASmallPhone) {
#ifdef __SANITIZE_ADDRESS__
  GTEST_SKIP() << "the sanitizer takes memory of its own";
#endif
  // In the unit of ru_maxrss, which Linux counts in kilobytes: 204800, or 200 MB.
  constexpr long kMostKilobytes = 200 * 1024;  // half of it is what drawing in software takes
  // Asked of the engine itself, so a scene added later is measured without a change here.
  const std::vector<std::string> scenes = World().sceneList;
  for (const std::string& scene : scenes) {
    const std::string file = (folder.path / "scene.png").string();
    ASSERT_EQ(Start("--scene " + scene + " --after 2 --picture " + file), 0) << folder.Read("said");
    EXPECT_LE(used.ru_maxrss, kMostKilobytes) << scene;
  }
}

// Code 2 stands for options that are not understood, and the answer then names --picture; code 1
// for a request that is understood but cannot be carried out.
TEST_F(ProgramTest, TellsWhatIsWrong) {
  const struct {
    const char* options;
    int code;
    // A part of the output that must appear, not the whole of it.
    const char* said;
  } cases[] = {
      {"--colour red", 2, "--picture"},
      {"--level", 2, "--picture"},
      {"--size 0x5 --mute", 2, "--picture"},
      {"--scene Nowhere --picture x.png", 1, "there is no scene 'Nowhere'"},
      {"--picture /no/such/folder/x.png", 1, "/no/such/folder/x.png"},
      {"--mute", 1, "for a picture add --picture FILE.png"},
  };
  for (const auto& [options, code, said] : cases) {
    EXPECT_EQ(Start(options), code) << options;
    EXPECT_NE(folder.Read("said").find(said), std::string::npos) << options << folder.Read("said");
  }
}

}  // namespace
