#pragma once
// Pixels that can be drawn. A texture lives in main memory or a baked page first and goes to the
// graphics memory when it is first drawn; pictures of it can be made, read and written.
#include <cstdint>
#include <filesystem>
#include <functional>
#include <memory>
#include <span>
#include <string>
#include <vector>

#include "engine/base/maths.h"
#include "engine/picture/picture.h"

struct Pixels {
  int width = 0, height = 0;
  std::vector<uint8_t> rgba;  // premultiplied, top row first
};

class Texture {
 public:
  using Source = std::function<Pixels()>;
  Texture(int width, int height, Source source);  // read when first needed, again after Unload
  // Kept, may be written. Many sizes: it is drawn much smaller than it is and must stay smooth; its
  // sides are powers of two then.
  enum class Sizes { One, Many };
  explicit Texture(Pixels pixels, Sizes sizes = Sizes::One);
  ~Texture();
  Texture(const Texture&) = delete;

  int width, height;
  unsigned version;      // no two states of any textures have the same
  Pixels& Write();       // to change; uploaded once before the next drawing
  const Pixels& Read();  // of a baked page: read from disk and kept for a short while only
  void Unload();         // frees what can be read again
  unsigned GlName();     // uploaded when needed; needs a drawing context

  // A picture of it or of a part in pixels; it lives as long as the texture.
  const Picture* WholePicture(const std::string& name);
  const Picture* PartPicture(const std::string& name, Box pixels);

  // Baked pages take most of the memory. Before the next frame's are read, others go, those that
  // were not drawn for longest first, until all together take no more than so many bytes.
  static void MakeRoom(std::span<Texture* const> next, size_t bytesToKeep);

 private:
  void KeepForAWhile();

  Source source;
  Pixels pixels;
  bool changed = false, smaller = false;
  unsigned name = 0, context = 0;  // OpenGL's name, and the drawing context that it belongs to
  uint64_t drawnIn = 0;            // frame
  std::vector<std::unique_ptr<Picture>> pictures;
};

bool SavePng(const Pixels& pixels, const std::filesystem::path& file);
Pixels LoadPng(
    const std::filesystem::path& file);  // empty, with an error logged, when it cannot be read
// The pixels of a picture, cut out of its texture.
Pixels CutOut(const Picture& picture);
