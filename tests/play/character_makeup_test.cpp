// The make-up of the character scene, step by step: what hasty fingers do to it.
#include "play/character_makeup.h"

#include <algorithm>

#include "engine/picture/texture.h"
#include "engine/sprite/scratch.h"
#include "engine/sprite/sprite.h"
#include "engine/view/camera.h"
#include "scenes/character/lids.h"
#include "scenes/character/new_character_manager.h"
#include "scenes/character/new_level_manager.h"
#include "treatment/choice_bar.h"
#include "treatment/eyes_manager.h"

namespace {

struct CharacterMakeUp : PlayTest {
  using Modules = std::vector<NewLevelManager::ModulesData>;

  // Somebody who is treated already; a dress follows.
  void Start(Modules steps, int person = 0) {
    world.preferences->Set("NewLevelNumber", person);
    world.LoadScene("NewCharacter1");
    world.Step();
    Modules& modules = NewLevelManager::Instance->levels[person].modules;
    modules = std::move(steps);
    modules.insert(modules.begin(), {.module = "hints/tap"});  // nothing that ends by itself
    modules.push_back({.module = "makeup/dress"});
    world.Step();
    NewCharacterManager::Instance->SwitchCharacter();
    finger.Hold(0.1f);
    NewLevelManager::Instance->CheckAndLoadNextActivity();
    AwaitStep(1);
  }
  void AwaitStep(int number) {
    Await(
        [=] {
          const NewLevelManager& level = *NewLevelManager::Instance;
          // The number may be ahead of the activity, so both are asked for.
          return level.activityNumber == number && level.currentActivity;
        },
        5, "step " + std::to_string(number));
  }
  // Static, so that it can be handed to Await by its name.
  static bool BarIsUp() { return ChoiceBar::Instance->bar->Active(); }
  void Pick(int number) {
    Await(BarIsUp, 3, "the choices");
    finger.Tap("Choices/bar/row/" + std::to_string(number));
  }

  std::vector<std::string> Seen(const std::string& family) const {
    std::vector<std::string> seen;
    for (Sprite* sprite : NewCharacterManager::Instance->makeUpCharacter->GetAllBelow<Sprite>()) {
      // Asks for the part's own switch, not that of its parents. The name needs to match at its
      // beginning only: "left-brow" finds "left-brow-old" as well as "left-brow-1".
      if (sprite->Name().starts_with(family) && sprite->Owner().ActiveSelf())
        seen.push_back(sprite->Name());
    }
    return seen;
  }
};

// ---- the second brow and the second lid may be skipped

struct SkipAt {
  const char* step;
  int placesBefore;  // done by the player
  float stroke;      // seconds that he then paints or shaves on; 0: presses at once
};
// GoogleTest finds this by the type's namespace and prints a failed case in words.
void PrintTo(const SkipAt& at, std::ostream* out) {
  *out << at.step << " after " << at.placesBefore << " places and " << at.stroke << " s";
}
struct SkippedMakeUp : CharacterMakeUp, testing::WithParamInterface<SkipAt> {};

TEST_P(SkippedMakeUp, IsWholeAndEndsOnce) {
  const auto [step, placesBefore, stroke] = GetParam();
  // Static, so it outlasts the world of an earlier test. The lid does not ask for a choice here
  // and would take over what was left there.
  EyeMakeupManager::SelectedEyeShadow = 0;
  Start({{.module = std::string("makeup/") + step}});
  const bool isBrow = std::string_view(step) == "brows";
  if (isBrow) Pick(1);
  for (int i = 0; i < placesBefore; ++i) PaintNextPlace(*this);
  Await([&] { return world.Find("More/skip")->Active(); }, 5, "the skip button");
  // Leaves a place half painted, which the skip then has to finish or clear away.
  if (stroke > 0) PaintNextPlace(*this, stroke);
  finger.Tap("More/skip");
  Await(BarIsUp, 2, "the choices again");
  // Time for the tools to leave the view, which is checked for each of them below.
  finger.Hold(1.2f);

  const Object& module = *NewLevelManager::Instance->currentActivity;
  for (HeldTool* tool : module.GetAllBelow<HeldTool>()) {
    EXPECT_FALSE(tool->IsArmed()) << tool->Name();
    EXPECT_FALSE(Camera::Main()->View().Holds(Flat(tool->tip->WorldPosition()))) << tool->Name();
  }
  // Nothing may be left half scratched: what was skipped is shown whole.
  EXPECT_FALSE(world.FindNamed("made-up")->GetBelow<ScratchSurface>());
  EXPECT_THAT(Seen("hint-"), testing::IsEmpty());
  EXPECT_FALSE(world.Find("Hints/hand")) << "there is no tool to lead";
  if (isBrow) {
    EXPECT_THAT(Seen("left-brow"), testing::ElementsAre("left-brow-1"));
    EXPECT_THAT(Seen("right-brow"), testing::ElementsAre("right-brow-1"));
  } else {
    // Two eyes with three shadows and a liner make 8; the open eyes are the ninth.
    EXPECT_THAT(Seen("eyes-1-"), testing::SizeIs(9))
        << "three shadows and a liner each, and the open eyes";
  }
  EXPECT_FALSE(world.Find("More/skip")->Active());
  finger.Tap("More/next");
  AwaitStep(2);
  // Had the step ended twice, the dress would be passed over and the number would be 3 by now.
  finger.Hold(2);
  EXPECT_EQ(NewLevelManager::Instance->activityNumber, 2);
}

// Each place is skipped once untouched and once after a short stroke.
INSTANTIATE_TEST_SUITE_P(At, SkippedMakeUp,
                         testing::Values(SkipAt{"brows", 2, 0}, SkipAt{"brows", 2, 0.4f},
                                         SkipAt{"brows", 3, 0}, SkipAt{"brows", 3, 0.4f},
                                         SkipAt{"left-lid", 0, 0}, SkipAt{"left-lid", 0, 0.4f},
                                         SkipAt{"left-lid", 1, 0}, SkipAt{"left-lid", 1, 0.4f}));

// ---- the outline fits what is chosen

// As a person leads a brush who follows the line.
std::vector<Target> AlongTheMiddle(const Sprite& outline) {
  const Pixels line = CutOut(*outline.picture);
  const Box area = outline.Bounds();
  std::vector<Target> way;
  for (const float across : {0.1f, 0.3f, 0.5f, 0.7f, 0.9f}) {
    // Columns at 10 to 90 percent of the width. Each must hold some pixel of the line, as the sum
    // is divided by their count.
    const int x = int(across * float(line.width));
    float sum = 0, count = 0;
    for (int y = 0; y < line.height; ++y) {
      if (line.rgba[size_t(y * line.width + x) * 4 + 3] > 0) sum += float(y), ++count;
    }
    const float down = sum / count / float(line.height);
    // Rows count downwards and the world upwards: a line a quarter down the picture lies at 0.75
    // of its height.
    way.push_back(area.low + area.Size() * vec2(across, 1 - down));
  }
  return way;
}

TEST_F(CharacterMakeUp, AHighBrowIsPaintedAlongItsOwnOutline) {
  // Makes the third brow free to pick: the key counts the looks from 0.
  world.preferences->Set("New Level 3 EyeBrown 2", 1);
  Start({{.module = "makeup/brows"}}, 3);
  Pick(3);
  // The first place is only rubbed, to bring up the brush that is tested.
  PaintNextPlace(*this);
  Take("brush");
  finger.DragOver(AlongTheMiddle(*world.FindNamed("hint-right-brow-3")->Get<Sprite>()));
  // One stroke along the line must do; a brush that still waits would mean that the outline and
  // the painted area differ.
  EXPECT_FALSE(Armed("brush"));
}

// Neither is painted over the ear. All looks of a guest have the same shape.
TEST_F(CharacterMakeUp, EyesArePaintedInsideTheFace) {
  constexpr float kAboveTheEars = 640, kLine = 8;  // the face's own
  // The left edge in the coordinates that the pictures of a guest share, so parts can be compared
  // with the head.
  const auto left = [](const Picture& picture) { return picture.centre.x - picture.size.x / 2; };
  for (const std::string guest :
       {"character-1", "character-2", "character-3", "character-4", "character-5", "character-6",
        "character-7", "character-11", "character-13", "old-woman", "black-lady"}) {
    const Picture& head = *FindPicture(guest + ":made-up-head");
    const Pixels pixels = CutOut(head);
    // From the face's height to a row of the head's picture: with a centre at 600 and a height of
    // 800 the picture begins at 200, and 640 is row 440.
    const int row = int(kAboveTheEars - head.centre.y + head.size.y / 2);
    // Goes right to the first pixel that is at least half opaque, the side of the face. The row
    // must have one.
    int side = 0;
    while (pixels.rgba[size_t(row * pixels.width + side) * 4 + 3] < 128) ++side;
    for (const char* part : {"eyes-1-open", "eyes-1-shut", "eyes-1-left-shadow-2",
                             "eyes-1-left-liner", "hint-left-shadow-2", "hint-left-liner"}) {
      const Picture* painted = FindPicture(guest + ":made-up-" + part);
      // Not each guest has all of these parts.
      if (!painted) continue;
      EXPECT_GE(left(*painted), left(head) + float(side) + kLine) << painted->name;
    }
  }
}

// ---- what else may come

TEST_F(CharacterMakeUp, TheNextShadeWaitsUntilTheFingerHasLifted) {
  Start({{.module = "makeup/right-lid"}});
  Pick(1);
  Take("brush");
  // Far longer than one shade takes. The rest of the stroke must not run on into the second shade.
  finger.Rub(*world.FindNamed("hint-right-shadow-1")->Get<Sprite>(), 8);
  EXPECT_THAT(Seen("eyes-1-right"), testing::ElementsAre("eyes-1-right-shadow-1"));
  EXPECT_FALSE(Armed("brush"));
  finger.Release();
  finger.Hold(0.1f);
  EXPECT_THAT(Seen("hint-"), testing::ElementsAre("hint-right-shadow-2"));
  EXPECT_TRUE(Armed("brush"));
  finger.Hold(0.3f);
  EXPECT_TRUE(world.Find("Hints/hand"));
}

TEST_F(CharacterMakeUp, TrimmedBrowsStayUnderTheNewOnes) {
  Start({{.module = "makeup/brows", .with = "keeps=true"}});
  Pick(1);
  // One place for each brow: the old ones are kept, so there is nothing to shave first.
  for (int side = 0; side < 2; ++side) {
    PaintNextPlace(*this);
    EXPECT_FALSE(world.Find("More/skip")->Active());
  }
  Await(BarIsUp, 3, "the choices again");
  EXPECT_THAT(Seen("left-brow"), testing::IsSupersetOf({"left-brow-old", "left-brow-1"}));
  EXPECT_THAT(Seen("right-brow"), testing::IsSupersetOf({"right-brow-old", "right-brow-1"}));
}

TEST_F(CharacterMakeUp, ABlushWithoutAShineNeedsOneBrush) {
  world.preferences->Set("Coins", 30);
  Start({{.module = "makeup/blush"}}, 1);
  Pick(2);
  // The bar goes away when the look is paid for, and only then is there something to paint.
  Await([] { return !BarIsUp(); }, 6, "the unlocking");
  PaintNextPlace(*this);
  Await(BarIsUp, 3, "the choices again");
  EXPECT_THAT(Seen("blush-"), testing::ElementsAre("blush-2-base"));
  // The second look has the key 1, and 25 of the 30 coins were its price.
  EXPECT_EQ(Kept("New Level 1 Blush 1"), 1);
  EXPECT_EQ(Kept("Coins"), 5);
}

TEST_F(CharacterMakeUp, AShineOutlastsABlushThatHasNone) {
  world.preferences->Set("New Level 1 Blush 1", 1);
  Start({{.module = "makeup/blush"}}, 1);
  Pick(1);
  // The first look has two layers, a base and a shine. Picking the second one afterwards changes
  // the base and leaves the shine as it was.
  for (int layer = 0; layer < 2; ++layer) PaintNextPlace(*this);
  Pick(2);
  EXPECT_THAT(Seen("blush-"), testing::UnorderedElementsAre("blush-2-base", "blush-1-shine"));
}

// A man has fewer to choose from than the woman who was painted last.
TEST_F(CharacterMakeUp, ALidThatIsPaintedAloneGetsWhatIsDrawn) {
  // Counts from 0, so it stands for a fourth look, which this person does not have. The second
  // must be painted and marked as chosen.
  EyeMakeupManager::SelectedEyeShadow = 3;
  Start({{.module = "makeup/left-lid"}}, 1);
  while (!BarIsUp()) PaintNextPlace(*this);
  Await(BarIsUp, 3, "the choices again");
  EXPECT_TRUE(world.Find("Choices/bar/row/2/chosen")->Active());
}

TEST_F(CharacterMakeUp, ALensFitsItsOwnEyeOnly) {
  Start({{.module = "makeup/lenses"}});
  Pick(1);
  const Ref<Object> module = NewLevelManager::Instance->currentActivity;
  Take("right-lens");
  // On the wrong eye: the lens stays in the hand, and its outline comes back after the release.
  finger.DragTo(*module->Find("left-eye"));
  finger.Hold(0.2f);
  EXPECT_TRUE(Armed("right-lens"));
  EXPECT_THAT(Seen("hint-"), testing::IsEmpty()) << "while it is in the hand";
  finger.Release();
  finger.Hold(0.1f);
  EXPECT_THAT(Seen("hint-"), testing::ElementsAre("hint-right-lens"));
  Lead("right-lens", *module->Find("right-eye"));
  // The left lens is handed out when the right one is in, so its arrival tells that the first was
  // accepted.
  AwaitTool("left-lens");
  EXPECT_THAT(Seen("lens-"), testing::ElementsAre("lens-1-right"));
  EXPECT_TRUE(EyesManager::Instance->open->Active());
}

}  // namespace
