// The scene checker finds what is wrong, all at once, and the game's own scenes are sound.
#include "engine/world/check.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "scenes/register.h"
#include "support.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;

// The components must be registered before the check, or names such as AudioSource would be
// unknown as well. The list promises a scene without a file, while Bad is missing from the list
// and must be checked all the same.
TEST(CheckTest, ListsEveryFaultOfScenesAndTemplates) {
  RegisterScenes();
  const TestFolder folder;
  folder.Write("scenes/list.xml", "<list><scene name='Good'/><scene name='Gone'/></list>");
  folder.Write("scenes/Good.xml", "<scene><object name='a'><AudioSource/></object></scene>");
  folder.Write("scenes/Bad.xml",
               "<scene>\n<object name='a'><AudioSource clip='clock'/></object>\n"
               "<object name='b'><AudioSorce/></object>\n</scene>");
  // The path from the root may lead into a scene that uses the template, so it is not complained
  // of here. The other one has to be found within the template itself.
  folder.Write("templates/coin.xml",
               "<template size='1'>\n<object name='coin' scale='{size}'>"
               "<Slider handle='/InTheScene'/><Slider handle='inner'/></object></template>");
  EXPECT_THAT(CheckScenes({.assets = folder.path}),
              ElementsAre(HasSubstr("no scene 'Gone'"),
                          HasSubstr("AudioSource on /a: unknown sound 'clock'"),
                          HasSubstr("scenes/Bad.xml:3: unknown component 'AudioSorce'"),
                          HasSubstr("templates/coin.xml:2: 'inner' leads to no object")));
}

// What a template names of the scene around it can be looked for only there.
TEST(CheckTest, TheActivitiesOfEveryLevelAreLaidOutInTheirScene) {
  // Both runners name the same two templates in their own way. The fault sits in the second level,
  // so a checker that laid out only the first would miss it.
  RegisterScenes();
  for (
      const std::string runner : {
          R"(<NewLevelManager characterParent="/Person" assetsParent="/Person" moduleParent="/Person">
      <levels><modules module="wash"/></levels><levels character="wash"><modules module="cut"/></levels>
    </NewLevelManager>)",
          R"(<ActivityLevel>
      <levels><activities module="wash"/></levels><levels><activities module="cut" guest="wash"/></levels>
    </ActivityLevel>)"}) {
    const TestFolder folder;
    folder.Write("scenes/Play.xml", R"(<scene><object name="Tray"/><object name="Person"/>
      <object name="Level">)" + runner + "</object></scene>");
    // This path is sound because the scene has a Tray, which shows that templates are tried
    // against the scene around them.
    folder.Write("templates/wash.xml",
                 "<object name='wash'><WashRun/><Slider handle='/Tray'/></object>");
    folder.Write("templates/cut.xml",
                 "<object name='cut'><WashRun/>\n<Slider handle='/Trey'/></object>");
    EXPECT_THAT(CheckScenes({.assets = folder.path}),
                ElementsAre(HasSubstr("templates/cut.xml:2: '/Trey' leads to no object")));
  }
}

TEST(CheckTest, ATreatmentKnowsTheLooksOfItsPerson) {
  RegisterScenes();
  const TestFolder folder;
  // The two levels differ only in the look they pass to the same template, so the single complaint
  // must come from the second.
  folder.Write("scenes/Play.xml", R"(<scene><object name="Person"/><object name="Level">
    <NewLevelManager characterParent="/Person" assetsParent="/Person" moduleParent="/Person">
      <levels character="guest"><modules module="hat" with="eyes=Shut"/></levels>
      <levels character="guest"><modules module="hat" with="eyes=Shtu"/></levels>
    </NewLevelManager></object></scene>)");
  folder.Write("templates/guest.xml",
               "<object name='guest'><Animator clips='eyes'/><CharacterEyes/></object>");
  // On its own the template has an empty look; a real one arrives only through a level's `with`.
  folder.Write(
      "templates/hat.xml",
      "<template eyes=''><object name='hat'><PressAway eyes='{eyes}'/></object></template>");
  // The guest's clips hold one look, Shut, and the suggestion is drawn from them.
  folder.Write("clips/eyes.xml", "<clips><clip name='Shut'/></clips>");
  EXPECT_THAT(CheckScenes({.assets = folder.path}),
              ElementsAre(HasSubstr("unknown look 'Shtu'; did you mean 'Shut'?")));
}

TEST(CheckTest, TheGamesOwnScenesAreSound) {
  RegisterScenes();
  // The empty matcher accepts no complaint at all, and a failure prints those that were found.
  EXPECT_THAT(CheckScenes(), ElementsAre());
}

}  // namespace
