#pragma once

#include <cstdint>
#include <filesystem>
#include <glm/vec2.hpp>
#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

// Baked drawings. `tools/bake-art` cuts every SVG drawing into pictures, one a layer, and packs
// them on pages: images that become one texture each. Nothing here touches the graphics card.
//
//   ArtLibrary art("art");
//   const Drawing* hand = art.Find("hand-back");
//   const ArtPicture* worm = hand->FindPicture("worm-1");
//   PagePixels pixels = art.ReadPage(*hand, worm->page);

// A layer of a drawing, trimmed to what is seen of it.
struct ArtPicture {
  std::string id;
  int page = 0;
  int x = 0, y = 0, width = 0, height = 0;  // in the page, in pixels; draw exactly this part
  glm::vec2 size{0};    // on the drawing, in its units; large backgrounds have half the pixels
  glm::vec2 centre{0};  // on the drawing, y down
  bool start = false;   // seen when its subject first appears
};

// A named point of a drawing, or a named ellipse.
struct ArtMark {
  std::string id;
  glm::vec2 place{0};
  glm::vec2 radii{0};
};

struct ArtPage {
  int width = 0, height = 0;
};

class Drawing {
 public:
  std::string name;
  std::vector<ArtPicture> pictures;  // back to front
  std::vector<ArtMark> marks;
  std::vector<ArtPage> pages;
  uint64_t source = 0;  // checksum of the SVG text: the baker sees by it what has changed

  const ArtPicture* FindPicture(std::string_view id) const;  // null when there is none
  const ArtMark* FindMark(std::string_view id) const;        // null when there is none
};

struct PagePixels {
  int width = 0, height = 0;
  std::vector<uint8_t> rgba;  // colours premultiplied by alpha, rows from the top
};

// Every error names the file that is damaged or missing.
class ArtLibrary {
 public:
  explicit ArtLibrary(std::filesystem::path folder) : folder(std::move(folder)) {}

  // Null when there is no such drawing. Read at first use, then kept at the same address.
  const Drawing* Find(std::string_view name);

  // The names of all drawings, in alphabetical order.
  std::vector<std::string> Names() const;

  // These two keep nothing and may be called from any thread.
  PagePixels ReadPage(const Drawing& drawing, int page) const;
  PagePixels ReadPicture(const Drawing& drawing, const ArtPicture& picture) const;

 private:
  std::filesystem::path folder;
  std::map<std::string, std::unique_ptr<Drawing>, std::less<>> drawings;
};
