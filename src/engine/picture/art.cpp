/*
 * Finds baked drawings by name and hands out their pixels. Find looks in the map first and goes to
 * disk only for a name it does not hold yet; what it returns is lent, so the library must outlive
 * it. ReadPage and ReadPicture read the page file at each call and never touch that map.
 */
#include "engine/picture/art.h"

#include <algorithm>

#include "engine/picture/art_file.h"

namespace {

template <class Named>
const Named* FindById(const std::vector<Named>& all, std::string_view id) {
  auto found = std::ranges::find(all, id, &Named::id);
  return found == all.end() ? nullptr : &*found;
}

}  // namespace

const ArtPicture* Drawing::FindPicture(std::string_view id) const { return FindById(pictures, id); }

const ArtMark* Drawing::FindMark(std::string_view id) const { return FindById(marks, id); }

const Drawing* ArtLibrary::Find(std::string_view name) {
  if (auto known = drawings.find(name); known != drawings.end()) return known->second.get();
  std::filesystem::path file = DrawingFile(folder, name);
  // A miss is not remembered, so a drawing baked later is found by the next call.
  if (!std::filesystem::exists(file)) return nullptr;
  auto drawing = std::make_unique<Drawing>(LoadDrawing(file));
  return drawings.emplace(name, std::move(drawing)).first->second.get();
}

std::vector<std::string> ArtLibrary::Names() const {
  std::vector<std::string> names;
  std::error_code noFolder;
  for (const auto& entry : std::filesystem::directory_iterator(folder, noFolder)) {
    if (entry.path().extension() == drawingEnding) names.push_back(entry.path().stem());
  }
  std::ranges::sort(names);
  return names;
}

PagePixels ArtLibrary::ReadPage(const Drawing& drawing, int page) const {
  return LoadPage(PageFile(folder, drawing.name, page), drawing.pages.at(page));
}

PagePixels ArtLibrary::ReadPicture(const Drawing& drawing, const ArtPicture& picture) const {
  const PagePixels page = ReadPage(drawing, picture.page);
  PagePixels cut{picture.width, picture.height, {}};
  cut.rgba.reserve(size_t(4) * cut.width * cut.height);
  for (int row = 0; row < cut.height; ++row) {
    // Four bytes a pixel, row after row: in a page 100 wide, row 1 of a picture at x 10, y 2
    // begins at byte 4 * (3 * 100 + 10) = 1240. Nothing is checked here; LoadDrawing has refused
    // pictures that reach over their page.
    auto from = page.rgba.begin() + 4 * ((picture.y + row) * ptrdiff_t(page.width) + picture.x);
    cut.rgba.insert(cut.rgba.end(), from, from + 4 * picture.width);
  }
  return cut;
}
