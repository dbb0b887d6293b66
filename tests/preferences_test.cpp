// What a player has earned is never lost.
#include "engine/base/preferences.h"

#include <gtest/gtest.h>
#include <signal.h>
#include <sys/wait.h>

#include <climits>

#include "engine/base/log.h"
#include "support.h"

namespace {

struct PreferencesTest : testing::Test {
  TestFolder folder;
  // Only the path is made here. The folder "data" does not exist yet, so writing has to create it.
  const std::filesystem::path file = folder.path / "data" / "preferences.txt";
};

TEST_F(PreferencesTest, EveryKeyAndValueComesBack) {
  // Keys with characters that could upset a file of key=value lines: the equals sign, line ends,
  // backslashes, a trailing space, an empty key. The values reach both limits of int.
  const std::map<std::string, int, std::less<>> all = {
      {"Coins", 250},    {"two words ", -1},  {"a=b=3", 3},
      {"", 4},           {"new\nline\\n", 5}, {"\\", 6},
      {"ключ", INT_MIN}, {"#1", INT_MAX},     {"carriage\rreturn", 7}};
  {
    Preferences preferences(file);
    for (const auto& [key, value] : all) preferences.Set(key, value);
    preferences.Set("removed", 1);
    preferences.Remove("removed");
  }
  Preferences again(file);
  EXPECT_EQ(again.All(), all);
  EXPECT_FALSE(again.Has("removed"));
  EXPECT_EQ(again.Get("removed"), 0);
  EXPECT_EQ(again.Get("removed", 9), 9);
  again.RemoveAll();
  // Read while the other one still lives, so the removal must have reached the file by itself and
  // not at destruction.
  EXPECT_TRUE(Preferences(file).All().empty());
}

// A child process sets ever higher numbers and tells each through a pipe once Set has returned.
// The parent kills it midway and compares the file with the last number told.
TEST_F(PreferencesTest, AKilledProgramLosesNothing) {
  int told[2];
  ASSERT_EQ(pipe(told), 0);
  const pid_t child = fork();
  ASSERT_GE(child, 0);
  if (child == 0) {
    // Two values that belong together, written on and on; each is told when it is safe.
    Preferences preferences(file);
    for (int n = 1;; ++n) {
      preferences.Set("Coins", n);
      if (write(told[1], &n, sizeof n) != sizeof n) _exit(1);
    }
  }
  // With this end still open here, the reading loop below would wait forever instead of meeting
  // the pipe's end.
  close(told[1]);
  int last = 0;
  for (int n = 0; n < 200; ++n) ASSERT_EQ(read(told[0], &last, sizeof last), ssize_t(sizeof last));
  kill(child, SIGKILL);
  waitpid(child, nullptr, 0);
  // Numbers told before the kill are still in the pipe; last ends as the newest of them.
  while (read(told[0], &last, sizeof last) == sizeof last) {
  }
  close(told[0]);

  const LogCapture log;
  const int kept = Preferences(file).Get("Coins");
  EXPECT_GE(kept, last);
  // The child may die between Set and write: with 250 told, the file may hold 250 or 251.
  EXPECT_LE(kept, last + 1);
  EXPECT_TRUE(log.errors.empty());
}

TEST_F(PreferencesTest, ADamagedFileIsSetAsideAndItsReadablePartKept) {
  const std::string zeros(3, '\0');
  // Each bad line fails in its own way: no number, zero bytes, no equals sign, too large for an
  // int. The last has no line end, so its 12 may be the start of a longer number and is dropped.
  const std::string damaged =
      "Coins=250\nLevel=seven\n" + zeros + "\nnothing\nbig=99999999999\nGems=3\nCut=12";
  folder.Write("data/preferences.txt", damaged);
  const std::map<std::string, int, std::less<>> readable = {{"Coins", 250}, {"Gems", 3}};
  {
    const LogCapture log;
    EXPECT_EQ(Preferences(file).All(), readable);
    EXPECT_TRUE(log.HasError("damaged"));
  }
  EXPECT_EQ(folder.Read("data/preferences.damaged"), damaged);
  // A fresh log: the second load must find a file already mended, with nothing left to report.
  const LogCapture log;
  EXPECT_EQ(Preferences(file).All(), readable);
  EXPECT_TRUE(log.errors.empty());
}

TEST_F(PreferencesTest, WithoutAPlaceToWriteTheGameGoesOn) {
  // A plain file of that name keeps the folder from being made; values must then live on in
  // memory.
  folder.Write("data", "a file where the folder should be");
  const LogCapture log;
  Preferences preferences(file);
  preferences.Set("Coins", 5);
  EXPECT_EQ(preferences.Get("Coins"), 5);
  EXPECT_TRUE(log.HasError("cannot write"));

  Preferences inMemory({});
  inMemory.Set("Coins", 6);
  EXPECT_EQ(inMemory.Get("Coins"), 6);
}

}  // namespace
