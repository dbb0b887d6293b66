/*
 * Finds pictures by "drawing:layer" and makes each at its first request, turning the layer's
 * rectangle on a page into shares of a texture. No pixels are read for this: the texture gets a
 * function that loads its page later. Galleries are static and kept by art folder, so the pointers
 * handed out stay good from one world to the next.
 */
#include "engine/picture/picture.h"

#include <map>
#include <unordered_map>

#include "engine/base/log.h"
#include "engine/picture/art_file.h"
#include "engine/picture/texture.h"
#include "engine/world/world.h"

namespace {

// The pictures of one folder of baked drawings. They outlive the world that asked for them.
struct Gallery {
  std::unordered_map<std::string, std::unique_ptr<Picture>> pictures;
  std::map<std::string, std::vector<std::unique_ptr<Texture>>> pages;  // by drawing
};

Gallery& GalleryOf(const std::filesystem::path& folder) {
  static std::map<std::filesystem::path, Gallery> galleries;
  return galleries[folder];
}

Texture* PageOf(Gallery& gallery, const std::filesystem::path& folder, const Drawing& drawing,
                int page) {
  auto& pages = gallery.pages[drawing.name];
  pages.resize(drawing.pages.size());
  if (!pages[page]) {
    const ArtPage size = drawing.pages[page];
    // The function holds copies of the file and size, as the texture may call it long after this,
    // and again after Unload.
    const auto read = [file = PageFile(folder, drawing.name, page), size] {
      PagePixels pixels = LoadPage(file, size);
      return Pixels{pixels.width, pixels.height, std::move(pixels.rgba)};
    };
    pages[page] = std::make_unique<Texture>(size.width, size.height, read);
  }
  return pages[page].get();
}

}  // namespace

// Only pictures that were found are remembered; a name that gave null is looked up afresh next
// time.
const Picture* FindPicture(const std::string& name) {
  if (!World::IsLive()) return nullptr;
  ArtLibrary& art = *World::Live().art;
  const std::filesystem::path& folder = World::Live().options.art;
  Gallery& gallery = GalleryOf(folder);
  if (auto known = gallery.pictures.find(name); known != gallery.pictures.end()) {
    return known->second.get();
  }
  const size_t colon = name.find(':');
  if (colon == name.npos) return nullptr;
  const Drawing* drawing = nullptr;
  Guarded("picture " + name, [&] { drawing = art.Find(std::string_view(name).substr(0, colon)); });
  const ArtPicture* layer =
      drawing ? drawing->FindPicture(std::string_view(name).substr(colon + 1)) : nullptr;
  if (!layer) return nullptr;
  const ArtPage& page = drawing->pages[layer->page];
  const vec2 pageSize{page.width, page.height}, corner{layer->x, layer->y};
  auto picture = std::make_unique<Picture>();
  picture->name = name;
  picture->texture = PageOf(gallery, folder, *drawing, layer->page);
  // A layer at x 250 and 100 wide on a page of 1000 spans 0.25 to 0.35.
  picture->part = {corner / pageSize, (corner + vec2(layer->width, layer->height)) / pageSize};
  picture->size = layer->size;
  picture->centre = layer->centre;
  picture->start = layer->start;
  if (const ArtMark* mark = drawing->FindMark(layer->id + "-centre")) {
    // With a layer 200 wide centred at 500, a mark at 450 gives 0.25. Without a mark the middle
    // stays at one half.
    picture->middle = 0.5f + (mark->place - layer->centre) / layer->size;
  }
  return (gallery.pictures[name] = std::move(picture)).get();
}

void ReadValue(const Picture*& into, const Reading& r) {
  into = r.text.empty() || r.text == "none" ? nullptr : r.FindLayer(r.text);
}
