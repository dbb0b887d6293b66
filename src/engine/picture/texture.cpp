/*
 * Keeps a texture's pixels in main memory, uploads them when GlName is asked for, and frees what
 * can be read again. A texture with a source is a baked page: its pixels stay for a short while
 * after Read, and MakeRoom unloads it when graphics memory runs short. One without a source keeps
 * its pixels for good. The file-wide lists hold plain pointers to pages, so the destructor and
 * Write take a texture out of them. PNG files are read and written here too, changing between
 * straight and premultiplied alpha.
 */
#include "engine/picture/texture.h"

#include <GLES2/gl2.h>
#include <SDL_image.h>

#include <algorithm>
#include <cmath>

#include "engine/base/log.h"
#include "engine/picture/graphics.h"

namespace {

// Pages that were read for their pixels, the latest last. Reading one takes some ten milliseconds,
// and whoever needs one picture's pixels often needs its neighbour's next.
std::vector<Texture*> lately;
constexpr size_t kPagesKept = 2;
constexpr uint64_t kFramesKept = 3;

std::vector<Texture*> uploadedPages;
unsigned versions = 0;
uint64_t frame = 0, readIn = 0;  // when a page was read last

// `= {}` would only empty the list and keep its memory.
void Free(Pixels& pixels) { pixels.rgba = std::vector<uint8_t>(); }

}  // namespace

Texture::Texture(int width, int height, Source source)
    : width(width), height(height), version(++versions), source(std::move(source)) {}

Texture::Texture(Pixels given, Sizes sizes)
    : width(given.width),
      height(given.height),
      version(++versions),
      pixels(std::move(given)),
      changed(true),
      smaller(sizes == Sizes::Many) {
  // The upload reads width * height * 4 bytes, so pixels that are too few are filled up with
  // zeros.
  pixels.rgba.resize(size_t(4) * width * height);
}

Texture::~Texture() {
  source = nullptr;
  // In a newer context the same number may name another texture, so it is deleted only in its own.
  if (name && context == Graphics::Context()) glDeleteTextures(1, &name);
  std::erase(lately, this);
  std::erase(uploadedPages, this);
}

Pixels& Texture::Write() {
  // The pixels have to be read while the source is still there. Off both lists, the texture can no
  // longer be freed by KeepForAWhile or MakeRoom.
  Read();
  source = nullptr;  // it cannot be read again: what was written would be lost
  std::erase(lately, this);
  std::erase(uploadedPages, this);
  changed = true;
  version = ++versions;
  return pixels;
}

const Pixels& Texture::Read() {
  if (pixels.rgba.empty() && source) {
    // A page that cannot be read becomes a transparent one of the expected size, so callers may
    // index it all the same.
    if (!Guarded("a page of pictures", [&] { pixels = source(); })) pixels = {};
    pixels.width = width;
    pixels.height = height;
    pixels.rgba.resize(size_t(4) * width * height);
  }
  if (source) KeepForAWhile();
  return pixels;
}

// Moves the page to the end and frees the front one beyond two: after A and B, reading C empties
// A. What Read returned for a page should therefore not be held across reads of other pages.
void Texture::KeepForAWhile() {
  std::erase(lately, this);
  lately.push_back(this);
  readIn = frame;
  if (lately.size() > kPagesKept) {
    Free(lately.front()->pixels);
    lately.erase(lately.begin());
  }
}

void Texture::Unload() {
  if (!source) return;
  Free(pixels);
  std::erase(lately, this);
  if (name && context == Graphics::Context()) glDeleteTextures(1, &name);
  name = 0;
  std::erase(uploadedPages, this);
}

unsigned Texture::GlName() {
  drawnIn = frame;
  if (name && context == Graphics::Context() && !changed) return name;
  // The old name went with its context, so it is forgotten, not deleted.
  if (context != Graphics::Context()) name = 0;
  context = Graphics::Context();
  const bool isPage = source != nullptr;
  // Noted before Read, which fills the pixels in either case.
  const bool wasRead = !pixels.rgba.empty();
  Read();
  const bool first = name == 0;
  if (first) glGenTextures(1, &name);
  glBindTexture(GL_TEXTURE_2D, name);
  if (first) {
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER,
                    smaller ? GL_LINEAR_MIPMAP_LINEAR : GL_LINEAR);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
    // OpenGL ES 2 samples textures whose sides are not powers of two only with clamped edges and
    // without mipmaps.
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
    glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA, width, height, 0, GL_RGBA, GL_UNSIGNED_BYTE,
                 pixels.rgba.data());
  } else {
    glTexSubImage2D(GL_TEXTURE_2D, 0, 0, 0, width, height, GL_RGBA, GL_UNSIGNED_BYTE,
                    pixels.rgba.data());
  }
  if (smaller) glGenerateMipmap(GL_TEXTURE_2D);
  changed = false;
  if (isPage) {
    std::erase(uploadedPages, this);
    uploadedPages.push_back(this);
    // Pixels read just for this upload are freed at once. Those somebody had read before stay for
    // their usual time.
    if (!wasRead) {
      Free(pixels);
      std::erase(lately, this);
    }
  }
  return name;
}

void Texture::MakeRoom(std::span<Texture* const> next, size_t bytesToKeep) {
  const auto bytes = [](const Texture* page) { return size_t(4) * page->width * page->height; };
  // A page read in frame 10 is freed in frame 14, unless another read comes in between: `readIn`
  // is shared by all pages.
  if (++frame > readIn + kFramesKept || bytesToKeep == 0) {
    for (Texture* page : lately) Free(page->pixels);
    lately.clear();
  }
  size_t used = 0;
  for (const Texture* page : uploadedPages) used += bytes(page);
  for (Texture* texture : next) {
    // `drawnIn` is set to the new frame below, so a texture that is listed twice counts once.
    const bool isNew = texture->source && texture->drawnIn != frame &&
                       std::ranges::find(uploadedPages, texture) == uploadedPages.end();
    if (isNew) used += bytes(texture);
    texture->drawnIn = frame;
  }
  if (used <= bytesToKeep) return;
  std::vector<Texture*> oldestFirst = uploadedPages;
  std::ranges::stable_sort(oldestFirst, {}, &Texture::drawnIn);
  bool anyGone = false;
  for (Texture* page : oldestFirst) {
    // Pages wanted next carry the current frame and sort last, so the first of them ends the
    // search, even if the limit is still exceeded. With 40 MB allowed, two idle pages of 2048 x
    // 2048 and a third wanted make 48 MB, and the one idle for longest goes.
    if (used <= bytesToKeep || page->drawnIn == frame) break;
    used -= bytes(page);
    page->Unload();
    anyGone = true;
  }
  if (!anyGone) return;
  // A driver that draws in software lets them go only when it begins to draw again: 30 MB when the
  // scene has changed.
  Graphics::BindWindow();
  // This wipes the colours of what is bound, so MakeRoom belongs before the frame's drawing.
  glClear(GL_COLOR_BUFFER_BIT);
  glFinish();
}

const Picture* Texture::WholePicture(const std::string& pictureName) {
  return PartPicture(pictureName, {{0, 0}, {width, height}});
}

const Picture* Texture::PartPicture(const std::string& pictureName, Box part) {
  const vec2 whole{width, height};
  const Box share{part.low / whole, part.high / whole};
  // The same name and part give the same picture again, since its address is its identity. The
  // list holds pointers, so growing it does not move the pictures.
  for (const auto& known : pictures) {
    if (known->name == pictureName && known->part.low == share.low &&
        known->part.high == share.high) {
      return known.get();
    }
  }
  Picture& made = *pictures.emplace_back(std::make_unique<Picture>());
  made.name = pictureName;
  made.texture = this;
  made.part = share;
  made.size = part.Size();
  made.centre = part.Centre();
  return &made;
}

bool SavePng(const Pixels& pixels, const std::filesystem::path& file) {
  std::vector<uint8_t> straight = pixels.rgba;
  for (size_t i = 0; i + 3 < straight.size(); i += 4) {
    const int alpha = straight[i + 3];
    // PNG stores straight alpha: 64 at alpha 128 becomes 128. Alpha 0 and 255 need no change.
    for (int c = 0; alpha && alpha < 255 && c < 3; ++c) {
      straight[i + c] = uint8_t(std::min(255, (straight[i + c] * 255 + alpha / 2) / alpha));
    }
  }
  // The surface borrows the memory of `straight`, which must outlive it.
  SDL_Surface* surface = SDL_CreateRGBSurfaceWithFormatFrom(
      straight.data(), pixels.width, pixels.height, 32, pixels.width * 4, SDL_PIXELFORMAT_RGBA32);
  const bool saved = surface && IMG_SavePNG(surface, file.c_str()) == 0;
  if (!saved) LogError("cannot write " + file.string() + ": " + SDL_GetError());
  SDL_FreeSurface(surface);
  return saved;
}

namespace {

// Pictures may come from afar: nothing but a PNG of a sound size is decoded.
SDL_Surface* ReadPng(SDL_RWops* in) {
  constexpr uint32_t kLargestSide = 4096, kHeader = 0x49484452;  // "IHDR"
  if (!in) return nullptr;
  // Set beforehand, so that the early returns leave LoadPng a message to log.
  SDL_SetError("it is no PNG, or too large");
  if (!IMG_isPNG(in)) return nullptr;
  // Eight bytes of signature and four of length come before the first chunk's name; width and
  // height follow it. The size is thus checked before memory is taken for decoding.
  SDL_RWseek(in, 12, RW_SEEK_SET);
  const uint32_t header = SDL_ReadBE32(in), width = SDL_ReadBE32(in), height = SDL_ReadBE32(in);
  SDL_RWseek(in, 0, RW_SEEK_SET);
  if (header != kHeader || std::max(width, height) > kLargestSide) return nullptr;
  return IMG_LoadPNG_RW(in);
}

}  // namespace

Pixels LoadPng(const std::filesystem::path& file) {
  SDL_RWops* in = SDL_RWFromFile(file.c_str(), "rb");
  SDL_Surface* loaded = ReadPng(in);
  if (in) SDL_RWclose(in);
  SDL_Surface* surface =
      loaded ? SDL_ConvertSurfaceFormat(loaded, SDL_PIXELFORMAT_RGBA32, 0) : nullptr;
  SDL_FreeSurface(loaded);
  if (!surface) {
    LogError("cannot read " + file.string() + ": " + SDL_GetError());
    return {};
  }
  Pixels pixels{surface->w, surface->h, {}};
  pixels.rgba.resize(size_t(4) * surface->w * surface->h);
  for (int row = 0; row < surface->h; ++row) {
    // Rows of a surface may be padded, so the step is its pitch and not four times the width.
    const uint8_t* from = static_cast<const uint8_t*>(surface->pixels) + row * surface->pitch;
    uint8_t* to = pixels.rgba.data() + size_t(4) * row * surface->w;
    for (int i = 0; i < surface->w; ++i, from += 4, to += 4) {
      // Premultiplies with rounding: 128 at alpha 128 becomes 64.
      for (int c = 0; c < 3; ++c) to[c] = uint8_t((from[c] * from[3] + 127) / 255);
      to[3] = from[3];
    }
  }
  SDL_FreeSurface(surface);
  return pixels;
}

Pixels CutOut(const Picture& picture) {
  if (!picture.texture) return {};
  const Pixels& page = picture.texture->Read();
  const vec2 whole{page.width, page.height};
  // The shares are floats, so they are rounded back to whole pixels; cutting off the fraction
  // could lose a row or column. The part must lie within the page, as the copy below does not
  // check it.
  const glm::ivec2 low(glm::round(picture.part.low * whole)),
      high(glm::round(picture.part.high * whole));
  Pixels cut{high.x - low.x, high.y - low.y, {}};
  cut.rgba.reserve(size_t(4) * cut.width * cut.height);
  for (int row = low.y; row < high.y; ++row) {
    const auto from = page.rgba.begin() + 4 * (ptrdiff_t(row) * page.width + low.x);
    cut.rgba.insert(cut.rgba.end(), from, from + 4 * cut.width);
  }
  return cut;
}
