/*
 * Runs the real baker as a separate program on small drawings written into a temporary folder,
 * then reads the results back through ArtLibrary. A test draws first, bakes next, and opens a
 * library on the baked folder last, since the library sees only what the baker has left there.
 * What the baker prints as errors is kept in the fixture, so a failed bake can be compared with
 * the complaint it should give. Names, places, sizes and single pixels are compared with values
 * that follow from the drawn shapes.
 */
#include "engine/picture/art.h"

#include <gtest/gtest.h>

#include <array>
#include <cstdlib>
#include <fstream>

#include "support.h"

namespace fs = std::filesystem;

namespace {

// Bakes drawings with the real baker in a folder that lasts as long as the test.
class ArtTest : public testing::Test {
 protected:
  TestFolder own;
  // Built from the member above it, as `baked` is from this one, so the three must stay declared
  // in this order.
  fs::path folder = own.path;
  fs::path baked = folder / "baked";

  void SetUp() override { fs::create_directories(folder / "drawings"); }

  // A second call with the same name replaces the drawing, which is how tests change one between
  // two bakes. The stream is a temporary, so the file is complete and closed when the call
  // returns.
  void Draw(const std::string& name, const std::string& content) {
    std::ofstream(folder / "drawings" / (name + ".svg"))
        << R"(<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 1080 1920">)" << content
        << "</svg>";
  }

  // Returns whether the baker was content; what it says goes to `said`.
  bool Bake() {
    const fs::path output = folder / "said";
    const std::string command = std::string(BAKE_ART) + " " + (folder / "drawings").string() + " " +
                                baked.string() + " 2>" + output.string();
    // A result of 0 means that the command ran and ended with success; a baker that cannot be
    // started counts as a failure too.
    const bool good = std::system(command.c_str()) == 0;
    std::ifstream stream(output);
    // Replaces the text of the run before, so `said` holds only what the latest bake printed.
    said.assign(std::istreambuf_iterator<char>(stream), {});
    return good;
  }

  std::string said;
};

using Pixel = std::array<int, 4>;

Pixel PixelAt(const PagePixels& pixels, int x, int y) {
  // Rows follow one another from the top with four bytes a pixel. In a picture 30 wide, pixel (29,
  // 19) starts at 4 * (19 * 30 + 29) = 2396, the last of 2400 bytes. A start beyond the end makes
  // at() throw.
  const uint8_t* at = &pixels.rgba.at(4 * (size_t(y) * pixels.width + x));
  return {at[0], at[1], at[2], at[3]};
}

TEST_F(ArtTest, LayersBecomePicturesInTheirPlaces) {
  // Groups in defs or in a comment must yield no picture, and shapes of class mark become marks
  // instead. The raw string needs its own delimiter because the transform contains a bracket
  // followed by a quote, which would end a plain one.
  Draw("shapes", R"svg(
    <defs><g id="no-layer"><rect width="9" height="9"/></g></defs>
    <!-- <g id="no-layer-either"/> -->
    <g id="back"><rect x="100" y="200" width="30" height="20" fill="#ff8000"/></g>
    <circle class="mark" id="tip" cx="7" cy="8.5" r="3" fill="none"/>
    <g id="half-clear" class="soft start"><rect x="5" y="6" width="4" height="2" fill="#ff0000"
      fill-opacity="0.5"/></g>
    <ellipse class="mark" id="mouth" cx="1" cy="2" rx="3" ry="4" fill="none"/>
    <g id="beyond" transform="translate(-400 -700)"><rect width="3" height="5"/></g>
    <g id="back-again"><rect x="300" y="200" width="30" height="20" fill="#ff8000"/></g>
    <g id="room"><rect x="-400" y="-700" width="1880" height="3320" fill="#0000ff"/></g>)svg");
  ASSERT_TRUE(Bake()) << said;

  ArtLibrary art(baked);
  const Drawing* drawing = art.Find("shapes");
  ASSERT_TRUE(drawing);
  // Asking twice must give the same object, so pointers from an earlier Find stay usable while the
  // library lives.
  EXPECT_EQ(art.Find("shapes"), drawing);
  EXPECT_EQ(art.Find("nothing"), nullptr);

  struct Case {
    std::string id;
    glm::vec2 corner, size;
    bool start;
    Pixel colour;
  };
  // Listed in drawing order, which the pictures must keep. Colours are multiplied by their
  // opacity: red 255 at 0.5 is stored as 128 with alpha 128. A shape without a fill is black, as
  // SVG has it.
  const std::vector<Case> cases = {
      {"back", {100, 200}, {30, 20}, false, {255, 128, 0, 255}},
      {"half-clear", {5, 6}, {4, 2}, true, {128, 0, 0, 128}},
      {"beyond", {-400, -700}, {3, 5}, false, {0, 0, 0, 255}},
      {"back-again", {300, 200}, {30, 20}, false, {255, 128, 0, 255}},
      {"room", {-400, -700}, {1880, 3320}, false, {0, 0, 255, 255}},
  };
  ASSERT_EQ(drawing->pictures.size(), cases.size());
  for (size_t i = 0; i < cases.size(); ++i) {
    SCOPED_TRACE(cases[i].id);
    const ArtPicture& picture = drawing->pictures[i];
    EXPECT_EQ(picture.id, cases[i].id);
    EXPECT_EQ(picture.size, cases[i].size);
    // The expected centre is the corner plus half the size: for "back", (100, 200) + (15, 10) =
    // (115, 210).
    EXPECT_EQ(picture.centre, cases[i].corner + cases[i].size / 2.0f);
    EXPECT_EQ(picture.start, cases[i].start);
    const PagePixels pixels = art.ReadPicture(*drawing, picture);
    // The four corner pixels must have the full colour, which shows that the cut is exact and no
    // clear or blended edge is left.
    for (int y : {0, pixels.height - 1}) {
      for (int x : {0, pixels.width - 1}) EXPECT_EQ(PixelAt(pixels, x, y), cases[i].colour);
    }
  }
  // Only the stored pixels are halved, to 940 across; the size checked above is still 1880 by 3320
  // in units of the drawing.
  EXPECT_EQ(drawing->FindPicture("room")->width, 1880 / 2) << "large backgrounds are kept small";

  EXPECT_EQ(drawing->marks.size(), 2u);
  EXPECT_EQ(drawing->FindMark("tip")->place, glm::vec2(7, 8.5));
  EXPECT_EQ(drawing->FindMark("tip")->radii, glm::vec2(3, 3));
  EXPECT_EQ(drawing->FindMark("mouth")->radii, glm::vec2(3, 4));
  EXPECT_EQ(drawing->FindMark("back"), nullptr);
}

// Many layers of many sizes: none may cover another, nor its frame.
TEST_F(ArtTest, PicturesKeepApartOnTheirPages) {
  std::string layers;
  for (int i = 1; i <= 120; ++i) {
    // Widths run through 1 to 301 in a scattered order, 38 for piece 1 and 33 for piece 9 (333 %
    // 301 + 1), while heights grow from 2 to 240. The number of the piece is its red value, so a
    // pixel tells whose it is.
    const std::string width = std::to_string(1 + i * 37 % 301), height = std::to_string(i * 2);
    layers += "<g id='piece-" + std::to_string(i) + "'><rect width='" + width + "' height='" +
              height + "' fill='rgb(" + std::to_string(i) + ",0,0)'/></g>";
  }
  Draw("pieces", layers);
  ASSERT_TRUE(Bake()) << said;

  ArtLibrary art(baked);
  const Drawing& drawing = *art.Find("pieces");
  ASSERT_EQ(drawing.pictures.size(), 120u);
  for (int i = 1; i <= 120; ++i) {
    // Widened by one pixel on each side, to take in the frame. Piece 1 is 38 by 2, so 40 by 4
    // pixels are read, and all must carry its colour: the frame repeats the picture's edge.
    ArtPicture framed = drawing.pictures[i - 1];
    framed.x -= 1;
    framed.y -= 1;
    framed.width += 2;
    framed.height += 2;
    const PagePixels pixels = art.ReadPicture(drawing, framed);
    for (size_t at = 0; at < pixels.rgba.size(); at += 4) {
      ASSERT_EQ(pixels.rgba[at], i) << "piece " << i;
    }
  }
  for (const ArtPage& page : drawing.pages) {
    EXPECT_LE(std::max(page.width, page.height), 2048);
    // Neither remainder can be negative, so the sum is 0 only when both sides are multiples of 4.
    EXPECT_EQ(page.width % 4 + page.height % 4, 0);
  }
}

TEST_F(ArtTest, SmallPicturesShowPartsOfDrawings) {
  // Each layer kind has its own colour, so a pixel shows which layers were taken. The frontier
  // layer is there to be left out: its name merely begins like "old-hair-front".
  Draw("face", R"svg(
    <g id="room" class="start"><rect width="1080" height="1920" fill="#0000ff"/></g>
    <g id="old-head" class="start"><rect x="100" y="100" width="200" height="400" fill="#ff0000"/></g>
    <g id="old-hair-back"><rect x="100" y="100" width="200" height="100" fill="#00ff00"/></g>
    <g id="old-hair-front"><rect x="300" y="100" width="200" height="100" fill="#00ff00"/></g>
    <g id="old-hair-frontier"><rect y="900" width="9" height="9" fill="#00ff00"/></g>)svg");
  // The recipes lie beside the drawings and are baked with them; each call replaces the earlier
  // recipes.
  const auto ask = [&](const std::string& pictures) {
    own.Write("drawings/buttons.xml", "<small side='40'>" + pictures + "</small>");
    return Bake();
  };
  ASSERT_TRUE(ask(R"(
    <repeat state="old"><picture name="{state}" art="face" prefix="{state}-" layers="room start hair" box="100 100 400 400" size="{side} 80"/></repeat>
    <picture name="bald" art="face" layers="start -room" size="80 80"/>
    <picture name="hair" art="face" prefix="old-" layers="hair-back hair-front" size="100 100"/>
    <picture name="round" art="face" box="0 0 90 90" size="30 30" round="15"/>)"))
      << said;

  const Pixel clear{0, 0, 0, 0}, red{255, 0, 0, 255}, green{0, 255, 0, 255}, blue{0, 0, 255, 255};
  // Pictures keep their proportions within the size asked for. The head of 200 by 400 fits 80 by
  // 80 as 40 by 80, and the two hair layers, together 400 by 100, fit 100 by 100 as 100 by 25.
  const struct {
    const char* name;
    int width, height;
    Pixel upperLeft, middle, lowerRight;
  } cases[] = {{"old", 40, 40, green, blue, blue},
               {"bald", 40, 80, red, red, red},
               {"hair", 100, 25, green, green, green},
               {"round", 30, 30, clear, blue, clear}};
  ArtLibrary art(baked);
  const Drawing& buttons = *art.Find("buttons");
  for (const auto& [name, width, height, upperLeft, middle, lowerRight] : cases) {
    SCOPED_TRACE(name);
    const PagePixels pixels = art.ReadPicture(buttons, *buttons.FindPicture(name));
    ASSERT_EQ(std::pair(pixels.width, pixels.height), std::pair(width, height));
    EXPECT_EQ(PixelAt(pixels, 0, 0), upperLeft);
    // In "old" this is pixel 21 of 40, about 315 in the drawing, just right of the head that ends
    // at 300; so blue is expected there, not red.
    EXPECT_EQ(PixelAt(pixels, width / 2 + 1, height / 2 + 1), middle);
    EXPECT_EQ(PixelAt(pixels, width - 1, height - 1), lowerRight);
  }

  Draw("face", "<g id='room' class='start'><rect width='1080' height='1920' fill='#ff0000'/></g>");
  ASSERT_TRUE(ask("<picture name='room' art='face' size='9 16'/>")) << said;
  // Both temporary libraries live until the end of the whole expression, so the drawing found in
  // the second is still there while the first reads its page.
  EXPECT_EQ(PixelAt(ArtLibrary(baked).ReadPage(*ArtLibrary(baked).Find("buttons"), 0), 4, 4), red)
      << "they follow their drawing";

  // Each recipe breaks one rule. The repeat runs for 1 and for 2, but its picture does not use the
  // value, so both come out named "a".
  const std::pair<const char*, const char*> faults[] = {
      {"<picture name='a' art='faze' size='9 9'/>", "buttons.xml:1: there is no drawing 'faze'"},
      {"<picture name='a' art='face' layers='roon' size='9 9'/>", "did you mean 'room'?"},
      {"<picture name='a' art='face' box='1 2 3' size='9 9'/>", "box takes 4 numbers"},
      {"<picture name='a' art='face'/>", "size takes 2 numbers"},
      {"<repeat n='1 2'><picture name='a' art='face' size='9 9'/></repeat>", "two have this name"},
      {"<picture name='a' art='face' size='9 9' sise='1'/>", "did you mean 'size'?"}};
  for (const auto& [pictures, complaint] : faults) {
    EXPECT_FALSE(ask(pictures));
    EXPECT_NE(said.find(complaint), std::string::npos) << said;
  }
}

TEST_F(ArtTest, DamagedFilesAreNamed) {
  Draw("face", "<g id='nose'><rect width='70' height='50' fill='#123456'/></g>");
  ASSERT_TRUE(Bake()) << said;

  // Opens a new library each time; one that had already loaded the files could miss the damage.
  auto read = [&] {
    ArtLibrary art(baked);
    art.ReadPage(*art.Find("face"), 0);
  };
  ASSERT_NO_THROW(read());
  for (const char* name : {"face.art", "face.0.page"}) {
    const fs::path file = baked / name;
    std::ifstream stream(file, std::ios::binary);
    const std::string whole(std::istreambuf_iterator<char>(stream), {});
    std::string changed = whole;
    // One flipped bit leaves the length as it was, so only a check of the content can notice it.
    changed[whole.size() / 2 + 8] ^= 1;
    for (const std::string& damaged : {changed, whole.substr(0, whole.size() - 1),
                                       whole.substr(0, 5), std::string(), whole + "more"}) {
      // The temporary stream closes at the end of this statement, before the file is read again.
      std::ofstream(file, std::ios::binary) << damaged;
      try {
        read();
        ADD_FAILURE() << name << " of " << damaged.size() << " bytes was read";
      } catch (const std::runtime_error& error) {
        EXPECT_NE(std::string(error.what()).find(file.string()), std::string::npos) << error.what();
      }
    }
    // Put back whole, so that in the next round only the other file is damaged.
    std::ofstream(file, std::ios::binary) << whole;
  }

  // The drawing stays as it was, so a baker that looked only for changed drawings would leave this
  // file broken.
  fs::resize_file(baked / "face.art", 20);
  ASSERT_TRUE(Bake()) << said;
  EXPECT_NO_THROW(read()) << "baking again mends it";
}

TEST_F(ArtTest, BakesWhatChangedAndForgetsWhatIsGone) {
  Draw("kept", "<g id='a'><rect width='7' height='7'/></g>");
  Draw("changed", "<g id='a'><rect width='7' height='7'/></g>");
  Draw("gone", "<g id='a'><rect width='7' height='7'/></g>");
  ASSERT_TRUE(Bake()) << said;
  const auto before = fs::last_write_time(baked / "kept.art");

  Draw("changed", "<g id='a'><rect width='8' height='7'/></g>");
  fs::remove(folder / "drawings" / "gone.svg");
  ASSERT_TRUE(Bake()) << said;
  ArtLibrary art(baked);
  EXPECT_EQ(art.Names(), (std::vector<std::string>{"changed", "kept"}));
  // The pages of a removed drawing must go as well as its entry in the library.
  EXPECT_FALSE(fs::exists(baked / "gone.0.page"));
  // An unchanged time shows that the file was not written again.
  EXPECT_EQ(fs::last_write_time(baked / "kept.art"), before);
  EXPECT_EQ(art.Find("changed")->pictures[0].width, 8);
}

TEST_F(ArtTest, FaultsOfADrawingAreTold) {
  // In order: a group still open when the drawing ends, a layer without an id, one id used twice,
  // and a layer that paints nothing.
  const std::pair<const char*, const char*> cases[] = {
      {"<g id='a'><rect width='7' height='7'/>", "mismatch"},
      {"<g><rect width='7' height='7'/></g>", "has no id"},
      {"<g id='twin'><path d='M0 0h9v9'/></g><g id='twin'><path d='M0 0h9v9'/></g>", "twin"},
      {"<g id='ghost'/>", "ghost"},
  };
  Draw("good", "<g id='a'><rect width='7' height='7'/></g>");
  for (const auto& [content, complaint] : cases) {
    Draw("bad", content);
    EXPECT_FALSE(Bake());
    EXPECT_NE(said.find("bad.svg"), std::string::npos) << said;
    EXPECT_NE(said.find(complaint), std::string::npos) << said;
    EXPECT_TRUE(ArtLibrary(baked).Find("good")) << "one bad drawing does not stop the others";
  }
}

}  // namespace
