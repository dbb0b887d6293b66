// The scene checker finds what is wrong, all at once, and the game's own scenes are sound.
#include "engine/check.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "scenes/register.h"
#include "support.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;

TEST(CheckTest, ListsEveryFaultOfScenesAndTemplates) {
  RegisterScenes();
  const TestFolder folder;
  folder.Write("scenes/list.xml", "<list><scene name='Good'/><scene name='Gone'/></list>");
  folder.Write("scenes/Good.xml", "<scene><object name='a'><AudioSource/></object></scene>");
  folder.Write("scenes/Bad.xml",
               "<scene>\n<object name='a'><AudioSource clip='clock'/></object>\n"
               "<object name='b'><AudioSorce/></object>\n</scene>");
  folder.Write("templates/coin.xml",
               "<template size='1'>\n<object name='coin' scale='{size}'>"
               "<Slider handle='/InTheScene'/><Slider handle='inner'/></object></template>");
  EXPECT_THAT(CheckScenes({.assets = folder.path}),
              ElementsAre(HasSubstr("no scene 'Gone'"),
                          HasSubstr("AudioSource on /a: unknown sound 'clock'"),
                          HasSubstr("scenes/Bad.xml:3: unknown component 'AudioSorce'"),
                          HasSubstr("templates/coin.xml:2: 'inner' leads to no object")));
}

TEST(CheckTest, TheGamesOwnScenesAreSound) {
  RegisterScenes();
  EXPECT_THAT(CheckScenes(), ElementsAre());
}

}  // namespace
