// Object trees from data: places, references, events, kinds, and faults that name file and line.
#include <gtest/gtest.h>

#include "engine/picture/art_file.h"
#include "engine/register.h"
#include "engine/sprite/sprite.h"
#include "engine/world/world.h"
#include "support.h"

namespace {

// The scene data spells these values as the words in the table below, which is also where the
// suggestion for a misspelt value comes from.
enum class Side { Left, Right };

// Holds one field of each sort the loader has to read: an enum, a vector, a list of records with
// references inside, lists of references and numbers, a reference to a component, and an event.
// The member opened is not described, so scene data cannot set it and only Open changes it.
struct Spot : Component {
  struct Record {
    int number = 0;
    Ref<Object> mark;
    static void Describe(auto& d) {
      d.Field("number", &Record::number);
      d.Field("mark", &Record::mark);
    }
  };
  Side side = Side::Left;
  vec3 place{0};
  std::vector<Record> records;
  std::vector<Ref<Object>> friends;
  std::vector<int> numbers;
  Ref<Spot> partner;
  Event<> onEnd;
  int opened = 0;
  // Adds instead of assigning, so that a test can tell two calls from one: 3 and then 4 leave 7.
  void Open(int by) { opened += by; }
  static void Describe(auto& d) {
    d.Field("side", &Spot::side);
    d.Field("place", &Spot::place);
    d.Field("records", &Spot::records);
    d.Field("friends", &Spot::friends);
    d.Field("numbers", &Spot::numbers);
    d.Field("partner", &Spot::partner);
    d.Field("onEnd", &Spot::onEnd);
    d.Operation("Open", &Spot::Open);
  }
};

struct Rope : Component {
  Ref<Object> hook;
  // Needed instead of Field makes a Rope without a hook a fault, which the table of faults below
  // relies on.
  static void Describe(auto& d) { d.Needed("hook", &Rope::hook); }
};

}  // namespace
// A specialization has to stand in a namespace that encloses its template, so the unnamed
// namespace is closed before it and opened again after it.
template <>
inline const EnumNames<Side> namesOf<Side> = {{"Left", Side::Left}, {"Right", Side::Right}};
namespace {

// Gives each test a folder of its own and a world that reads from it. The folder is declared
// before the world, so it is destroyed after it. Tests write files, load, and then look at the
// tree and at errors.list.
struct SceneFile : testing::Test {
  TestFolder folder;
  std::unique_ptr<World> world;
  DataErrors errors;

  SceneFile() {
    RegisterEngine();
    // The test's own components have to be registered before a scene names them, or their elements
    // would count as unknown.
    Register<Spot, Rope>();
    WorldOptions options;
    options.assets = folder.path;
    world = std::make_unique<World>(options);
  }
  void Write(const std::string& file, const std::string& text) { folder.Write(file, text); }
  // Each call overwrites the same S.xml, so a test may load several scenes in a row, and faults in
  // the scene itself name that file.
  void Load(const std::string& scene) {
    Write("scenes/S.xml", scene);
    world->LoadScene("S");
    world->Step();
  }
  // Checks nothing: the path must lead to an object that has a Spot, otherwise this dereferences
  // null.
  Spot& At(const char* path) { return *world->Find(path)->Get<Spot>(); }
};

TEST_F(SceneFile, FieldsRecordsReferencesAndEvents) {
  Load(R"(<scene>
    <object name="a" at="1 2">
      <Spot side="Right" place="1 2 3" friends="../b, spots/*" numbers="1, 2, 3" partner="/b">
        <records number="4" mark="../b"/><records number="5"/>
      </Spot>
      <onEnd call="/b.Open" with="3"/><onEnd call="/b.Open" with="4"/>
      <object name="spots"><repeat n="1..3"><object name="{n-1}" at="{n*0.5} 0"/></repeat></object>
    </object>
    <object name="b" on="false"><Spot partner=""/></object>
  </scene>)");
  ASSERT_TRUE(errors.list.empty()) << errors.list[0].Text();
  Spot& a = At("a");
  EXPECT_EQ(a.side, Side::Right);
  EXPECT_EQ(a.place, vec3(1, 2, 3));
  EXPECT_EQ(a.numbers, (std::vector<int>{1, 2, 3}));
  ASSERT_EQ(a.friends.size(), 4u);
  EXPECT_EQ(a.friends[3]->name, "2");
  EXPECT_FLOAT_EQ(a.friends[3]->WorldPosition().x, 2.5f);
  ASSERT_EQ(a.records.size(), 2u);
  // The object b stands later in the file than the reference to it and is switched off, yet it is
  // found. References therefore cannot be resolved while their own element is being read.
  EXPECT_EQ(a.records[0].mark, world->Find("b"));
  EXPECT_EQ(a.partner, &At("b"));
  // An empty reference is allowed: it stays null and adds no error.
  EXPECT_FALSE(At("b").partner);
  // Two elements of the same event add two calls, each with its own argument, so b receives 3 + 4
  // = 7 even though it is off.
  a.onEnd();
  EXPECT_EQ(At("b").opened, 7);
}

TEST_F(SceneFile, TemplatesIncludesAndKinds) {
  // Kinds are loaded before the scene that uses them. LastSpot builds on RightSpot, which builds
  // on Spot: the side comes down from the middle kind, while the numbers 8 replace the inherited 7
  // and are not appended to it.
  LoadKinds(DataNode::Parse(R"(<kinds><RightSpot is="Spot" side="Right" numbers="7"/>
                                      <LastSpot is="RightSpot" numbers="8"/>
                                      <PurseString is="Rope" hook="/purse"/></kinds>)",
                            "kinds.xml"));
  Write("templates/coin.xml",
        R"(<template worth="1"><object name="coin"><Spot numbers="{worth}"/></object></template>)");
  Write("scenes/common/play.xml", R"(<common><object name="{who}"/></common>)");
  Load(R"(<scene><include file="common/play" who="panel"/>
    <object name="purse" at="5 5"><template name="coin" worth="3" as="first"/><template name="coin"/></object>
    <object name="k"><LastSpot/><PurseString/></object></scene>)");
  ASSERT_TRUE(errors.list.empty()) << errors.list[0].Text();
  EXPECT_TRUE(world->Find("panel"));
  // The attribute on the template's root is a default: worth is 1 unless the place of use gives
  // another, here 3. With "as" the object gets a new name, without it the template's own name,
  // coin.
  EXPECT_EQ(At("purse/first").numbers, std::vector<int>{3});
  EXPECT_EQ(At("purse/coin").numbers, std::vector<int>{1});
  EXPECT_EQ(At("k").numbers, std::vector<int>{8});
  EXPECT_EQ(At("k").side, Side::Right);
  // Get<Spot> finds the component by its C++ type, while KindName keeps the name that the data
  // used.
  EXPECT_EQ(At("k").KindName(), "LastSpot");

  Object* made = world->Instantiate("coin", world->Find("purse"), {{"worth", "9"}});
  ASSERT_TRUE(made);
  EXPECT_EQ(made->Get<Spot>()->numbers, std::vector<int>{9});
  // A template name that does not exist gives null here and does not throw, so callers have to
  // check the result.
  EXPECT_EQ(world->Instantiate("coyn"), nullptr);
}

TEST_F(SceneFile, AnIncludeWithinAComponentBringsFields) {
  Write("scenes/common/marks.xml",
        R"(<marks first="1"><records number="{first}"/><records number="2"/></marks>)");
  // This file includes itself, so the loader must break the circle on its own.
  Write("scenes/common/endless.xml", R"(<marks><include file="common/endless"/></marks>)");
  Load(
      R"(<scene><object name="a"><Spot><records number="5"/><include file="common/marks" first="6"/></Spot></object>
    <object name="b"><Spot><include file="common/endless"/></Spot></object></scene>)");
  const std::vector<Spot::Record>& records = At("a").records;
  // Included records join the component's own in document order: 5, then 6, then 2. The 6 comes
  // from the include's attribute, which overrides the default of 1 in the included root.
  ASSERT_EQ(records.size(), 3u);
  EXPECT_EQ(records[1].number, 6);
  EXPECT_EQ(records[2].number, 2);
  // The endless include is reported once, not once for each round.
  EXPECT_EQ(errors.list.size(), 1u);
}

// Adds an art folder with two drawings, doll and tool, of the same four layers. A picture name
// such as "hat" thus exists in both, and only the drawing's name tells them apart.
struct DollScene : SceneFile {
  const std::vector<std::string> layers{"body", "head-shape", "head-eyes", "hat"};

  DollScene() {
    // The base fixture has already built a world without art. It goes first, and a new one is made
    // once the drawings are on disk.
    world.reset();
    std::filesystem::create_directories(folder.path / "art");
    for (const char* name : {"doll", "tool"}) {
      Drawing drawing{.name = name, .pages = {{8, 8}}};
      for (const std::string& layer : layers) {
        drawing.pictures.push_back(
            {.id = layer, .width = 1, .height = 1, .size{1, 1}, .start = true});
      }
      SaveDrawing(DrawingFile(folder.path / "art", name), drawing);
    }
    world =
        std::make_unique<World>(WorldOptions{.assets = folder.path, .art = folder.path / "art"});
  }
  // Lists the direct children only, in their order in the tree; the path must exist.
  std::vector<std::string> Below(const char* path) {
    std::vector<std::string> names;
    for (const Object* child : world->Find(path)->Children()) names.push_back(child->name);
    return names;
  }
};

TEST_F(DollScene, EachLayerOfADrawingIsLaidOnce) {
  Load(R"(<scene>
    <object name="one" art="doll"><layers prefix="head-"/><object picture="hat"/><layers to="head-eyes"/><layers/></object>
    <object name="other" art="doll"><layers/></object>
  </scene>)");
  ASSERT_TRUE(errors.list.empty()) << errors.list[0].Text();
  // The prefix takes the two head layers and the single object takes the hat. Of the layers up to
  // head-eyes only body is then left, and the last element finds nothing more. What is laid is
  // remembered for each object: the other one still gets all four.
  EXPECT_EQ(Below("one"), (std::vector<std::string>{"head-shape", "head-eyes", "hat", "body"}));
  EXPECT_EQ(Below("other"), layers);
}

TEST_F(DollScene, PicturesFromManyTemplatesLieAsTheyWereDrawn) {
  Load(R"(<scene layers="Default Tools"><object name="all" art="doll">
    <object picture="hat"/><object picture="body"/><object name="held" picture="hat" layer="Tools" order="7"/>
    <object name="tool" picture="tool:hat" order="9"/>
  </object></scene>)");
  // The order becomes the layer's place in the drawing: body 0, hat 3. The held hat keeps its 7
  // because it lies in another sorting layer, and the tool keeps its 9 because its picture belongs
  // to another drawing.
  LayAsDrawn(*world->Find("all"), "doll");
  for (const auto& [path, order] :
       {std::pair("all/hat", 3), {"all/body", 0}, {"all/held", 7}, {"all/tool", 9}}) {
    EXPECT_EQ(world->Find(path)->Get<Sprite>()->order, order) << path;
  }
}

// Each case puts one faulty element into an otherwise good scene and looks for a part of the
// message, not the whole text.
TEST_F(SceneFile, FaultsNameFileLineAndTheNearestRightName) {
  struct Case {
    const char* line;
    const char* says;
  };
  for (const Case& fault : {
           Case{"<Spott/>", "did you mean 'Spot'?"},
           Case{"<Spot sied='Left'/>", "did you mean 'side'?"},
           Case{"<Spot part='/friend'/>", "did you mean 'partner'?"},
           Case{"<Spot side='Lefd'/>", "did you mean 'Left'?"},
           Case{"<Spot numbers='1, x'/>", "'x' is no whole number"},
           Case{"<Spot partner='/frend'/>", "did you mean 'friend'?"},
           Case{"<Spot partner='/friend'/>", "has no Spot"},
           Case{"<Rope/>", "Rope needs hook"},
           Case{"<Spot/><onEnd call='/friend.Jump'/>", "unknown operation 'Jump'"},
           Case{"<Spot/><onEnt call='/friend.Jump'/>", "did you mean 'onEnd'?"},
           Case{"<object nmae='x'/>", "did you mean 'name'?"},
           Case{"<object name='{m}'/>", "unknown variable 'm'"},
           Case{"<object picture='nose'/>", "without a drawing"},
           Case{"<template name='missing'/>", "'missing' cannot be read"},
           Case{"<repeat n='1..many'><object/></repeat>", "no range"},
       }) {
    errors.list.clear();
    Load(std::string("<scene>\n<object name='friend'/>\n<object name='here'>") + fault.line +
         "</object></scene>");
    bool found = false;
    for (const DataError& error : errors.list) {
      // Any error in the list may match, as one mistake can lead to more than one report.
      found |= error.where.ends_with("S.xml:3") && error.what.find(fault.says) != std::string::npos;
    }
    EXPECT_TRUE(found) << fault.line << "\n"
                       << (errors.list.empty() ? "no error" : errors.list[0].Text());
    // A fault costs only its own part; the objects around it are still loaded.
    EXPECT_TRUE(world->Find("friend"));
  }
}

TEST_F(SceneFile, BrokenFilesAreReportedAndNeverFatal) {
  for (const char* text : {"", "<scene>", "no xml", "<scene><object></scene>", "\xff\xfe\x01"}) {
    errors.list.clear();
    Load(text);
    EXPECT_FALSE(errors.list.empty()) << text;
  }
  // A template that contains itself must end in an error and not in endless recursion.
  Write("templates/endless.xml", "<object><template name='endless'/></object>");
  errors.list.clear();
  Load("<scene><template name='endless'/></scene>");
  EXPECT_FALSE(errors.list.empty());
  // A scene with broken content is only reported, but asking for a scene that does not exist
  // throws, so the caller has to know the name.
  EXPECT_THROW(world->LoadScene("Nowhere"), std::invalid_argument);

  // What names a missing picture is there all the same, for the code that looks for it.
  errors.list.clear();
  Load(
      "<scene><object name='nose' picture='gone:nose'/><object art='gone' picture='ear'/></scene>");
  EXPECT_EQ(errors.list.size(), 3u);
  EXPECT_TRUE(world->Find("nose")->Get<Sprite>());
}

}  // namespace
