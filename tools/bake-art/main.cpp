// Bakes every SVG drawing of a folder into pictures for the game, and the small pictures that XML
// files there ask for (small.h):
//
//   bake-art FOLDER-OF-DRAWINGS BAKED-FOLDER
//
// Drawings that have not changed since they were baked are left alone, and what is left of
// drawings that are gone is removed. `assets/art/README.md` tells how drawings are made.

#include <atomic>
#include <cstdio>
#include <fstream>
#include <iterator>
#include <mutex>
#include <optional>
#include <set>
#include <thread>

#include "engine/picture/art_file.h"
#include "pages.h"
#include "small.h"

namespace fs = std::filesystem;

namespace {

std::string ReadText(const fs::path& file) {
  std::ifstream stream(file, std::ios::binary);
  std::string text(std::istreambuf_iterator<char>(stream), {});
  if (!stream) throw std::runtime_error("cannot be read");
  return text;
}

// What the folder holds of a drawing, or an empty one when it must be baked.
Drawing LoadBaked(const fs::path& folder, const std::string& name) {
  try {
    Drawing drawing = LoadDrawing(DrawingFile(folder, name));
    for (size_t page = 0; page < drawing.pages.size(); ++page) {
      if (!fs::exists(PageFile(folder, name, int(page)))) return {};
    }
    return drawing;
  } catch (const std::runtime_error&) {
    return {};
  }
}

void Save(Drawing& drawing, const std::vector<Layer>& layers, const fs::path& target) {
  const std::string& name = drawing.name;
  PackedDrawing packed = Pack(layers);
  drawing.pictures = std::move(packed.pictures);
  fs::remove(DrawingFile(target, name));  // written last: a broken-off baking is done again
  for (const PagePixels& page : packed.pages) {
    SavePage(PageFile(target, name, int(drawing.pages.size())), page);
    drawing.pages.push_back({page.width, page.height});
  }
  SaveDrawing(DrawingFile(target, name), drawing);
}

bool IsBakedFile(const fs::path& file) {
  return file.extension() == drawingEnding || file.extension() == pageEnding;
}

class Bakery {
 public:
  Bakery(const fs::path& source, fs::path target) : target(std::move(target)) {
    for (const auto& entry : fs::directory_iterator(source)) {
      const fs::path ending = entry.path().extension();
      if (ending == ".svg" || ending == ".xml") drawings.push_back(entry.path());
    }
  }

  // Returns whether all drawings are good.
  bool BakeAll() {
    fs::create_directories(target);
    {
      std::vector<std::jthread> workers;
      const size_t most = std::max(1u, std::thread::hardware_concurrency());
      while (workers.size() < std::min(most, drawings.size())) {
        workers.emplace_back([this] { Work(); });
      }
    }
    if (good) RemoveLeftovers();
    return good;
  }

 private:
  fs::path target;
  std::vector<fs::path> drawings;
  std::atomic<size_t> next = 0;
  std::mutex mutex;  // guards what follows
  bool good = true;
  std::set<fs::path> wanted;

  void Work() {
    LayerPainter painter;
    for (size_t i = next++; i < drawings.size(); i = next++) {
      try {
        BakeOne(drawings[i], painter);
      } catch (const std::exception& error) {
        std::lock_guard lock(mutex);
        std::fprintf(stderr, "%s: %s\n", drawings[i].c_str(), error.what());
        good = false;
      }
    }
  }

  void BakeOne(const fs::path& file, LayerPainter& painter) {
    const std::string name = file.stem();
    const std::optional<SmallPictures> small =
        file.extension() == ".xml" ? std::optional<SmallPictures>(file) : std::nullopt;
    const std::string source = small ? small->source : ReadText(file);
    Drawing drawing = LoadBaked(target, name);
    if (drawing.source != Checksum(source)) {
      drawing = {.name = name, .source = Checksum(source)};
      if (small) {
        Save(drawing, small->Draw(), target);
      } else {
        const SvgDrawing svg(source);
        drawing.marks = svg.marks;
        Save(drawing, painter.CutOut(svg), target);
      }
    }
    std::lock_guard lock(mutex);
    wanted.insert(DrawingFile(target, name));
    for (size_t page = 0; page < drawing.pages.size(); ++page) {
      wanted.insert(PageFile(target, name, int(page)));
    }
  }

  void RemoveLeftovers() {
    std::vector<fs::path> leftovers;
    for (const auto& entry : fs::directory_iterator(target)) {
      if (IsBakedFile(entry.path()) && !wanted.contains(entry.path())) {
        leftovers.push_back(entry.path());
      }
    }
    for (const fs::path& file : leftovers) fs::remove(file);
  }
};

}  // namespace

int main(int count, char** words) {
  if (count != 3) {
    std::fprintf(stderr, "usage: bake-art FOLDER-OF-DRAWINGS BAKED-FOLDER\n");
    return 2;
  }
  try {
    return Bakery(words[1], words[2]).BakeAll() ? 0 : 1;
  } catch (const std::exception& error) {
    std::fprintf(stderr, "%s\n", error.what());
    return 1;
  }
}
