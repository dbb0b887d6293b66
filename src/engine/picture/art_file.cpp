/*
 * Turns drawings and pages into files and back. Each file is a Header followed by its contents:
 * for a drawing the fields in the order of Transfer, for a page its pixels packed by LZ4. Loading
 * goes through ReadContents, which compares version, length and checksum before anything is
 * parsed, and then tests the values themselves. A page file does not hold its own size, so it can
 * only be read with the ArtPage from its drawing.
 */
#include "engine/picture/art_file.h"

#include <lz4.h>

#include <cstring>
#include <fstream>
#include <stdexcept>

namespace {

constexpr int longestPageSide = 4096;

[[noreturn]] void Fail(const std::filesystem::path& file, std::string_view what) {
  throw std::runtime_error(file.string() + ": " + std::string(what));
}

// What stands before the contents of every file.
struct Header {
  // The struct is written to disk byte for byte, so the order and width of these fields are part
  // of the format. Together they take 16 bytes without padding.
  uint32_t version = artVersion;
  uint32_t length = 0;
  uint64_t checksum = 0;
};

std::vector<char> ReadContents(const std::filesystem::path& path) {
  std::ifstream file(path, std::ios::binary | std::ios::ate);
  if (!file) Fail(path, "cannot be read");
  // The file was opened at its end, so the position is its size. It must cover the header before
  // the subtraction below, which would otherwise wrap round to a huge length.
  const std::streamoff size = file.tellg();
  Header header;
  if (size < std::streamoff(sizeof header)) Fail(path, "is damaged (too short)");
  std::vector<char> contents(size - sizeof header);
  file.seekg(0);
  file.read(reinterpret_cast<char*>(&header), sizeof header);
  file.read(contents.data(), contents.size());
  if (!file) Fail(path, "cannot be read");
  if (header.version != artVersion) Fail(path, "was baked by another version; bake it again");
  if (header.length != contents.size()) Fail(path, "is damaged (wrong length)");
  if (header.checksum != Checksum(contents)) Fail(path, "is damaged (wrong checksum)");
  return contents;
}

void WriteContents(const std::filesystem::path& path, std::span<const char> contents) {
  const Header header{artVersion, uint32_t(contents.size()), Checksum(contents)};
  // The new contents go to a file beside the old one, which is replaced only when everything is
  // written. If writing fails, the old file stays as it was.
  std::filesystem::path fresh = path;
  fresh += ".new";
  std::ofstream file(fresh, std::ios::binary);
  file.write(reinterpret_cast<const char*>(&header), sizeof header);
  file.write(contents.data(), contents.size());
  // Closing writes out what is still buffered, so the test for errors must come after it.
  file.close();
  if (!file) Fail(fresh, "cannot be written");
  std::filesystem::rename(fresh, path);
}

// Reader and Writer go over a drawing in the same way, so that one function tells the layout.
class Reader {
 public:
  // Both the path and the bytes are only borrowed and must outlive the reader, as they do in
  // LoadDrawing.
  Reader(const std::filesystem::path& path, std::span<const char> rest) : path(path), rest(rest) {}

  template <class Number>
  void Value(Number& number) {
    std::memcpy(&number, Take(sizeof number), sizeof number);
  }
  // A byte other than 0 or 1 must not be copied straight into a bool, so it is compared with zero
  // instead.
  void Value(bool& yes) { yes = *Take(sizeof yes) != 0; }
  void Value(std::string& text) {
    const uint32_t length = Count();
    text.assign(Take(length), length);
  }
  template <class Item>
  void Resize(std::vector<Item>& list) {
    const uint32_t count = Count();
    // Every item takes at least one byte in the file, so a count above the bytes left must be
    // wrong. It is refused before the list grows, or a damaged count could ask for gigabytes.
    if (count > rest.size()) Fail(path, "is damaged (a list too long)");
    list.resize(count);
  }

 private:
  const std::filesystem::path& path;
  std::span<const char> rest;

  uint32_t Count() {
    uint32_t count = 0;
    Value(count);
    return count;
  }
  const char* Take(size_t length) {
    if (length > rest.size()) Fail(path, "is damaged (it ends too early)");
    const char* taken = rest.data();
    rest = rest.subspan(length);
    return taken;
  }
};

class Writer {
 public:
  std::vector<char> bytes;

  template <class Number>
  void Value(const Number& number) {
    const char* from = reinterpret_cast<const char*>(&number);
    bytes.insert(bytes.end(), from, from + sizeof number);
  }
  void Value(const std::string& text) {
    Value(uint32_t(text.size()));
    bytes.insert(bytes.end(), text.begin(), text.end());
  }
  template <class Item>
  void Resize(const std::vector<Item>& list) {
    Value(uint32_t(list.size()));
  }
};

// The order of the calls here is the layout of the file; whoever changes it must raise artVersion.
// Resize comes before each loop because a Reader gives the list its length there, while a Writer
// only notes the count. The fields are then filled or written in place.
template <class Direction, class SomeDrawing>
void Transfer(Direction& file, SomeDrawing& drawing) {
  auto values = [&](auto&... each) { (file.Value(each), ...); };
  values(drawing.name, drawing.source);
  file.Resize(drawing.pages);
  for (auto& page : drawing.pages) values(page.width, page.height);
  file.Resize(drawing.pictures);
  for (auto& picture : drawing.pictures) {
    values(picture.id, picture.page, picture.x, picture.y, picture.width, picture.height,
           picture.size, picture.centre, picture.start);
  }
  file.Resize(drawing.marks);
  for (auto& mark : drawing.marks) values(mark.id, mark.place, mark.radii);
}

// Compares with whole - start rather than adding start and length, which could overflow. Start 90
// and length 20 in 100 fail, since only 10 are left; a length of zero fails too.
bool Within(int start, int length, int whole) {
  return start >= 0 && length > 0 && start <= whole && length <= whole - start;
}

bool LiesOnItsPage(const ArtPicture& picture, const std::vector<ArtPage>& pages) {
  if (picture.page < 0 || size_t(picture.page) >= pages.size()) return false;
  const ArtPage& page = pages[picture.page];
  return Within(picture.x, picture.width, page.width) &&
         Within(picture.y, picture.height, page.height);
}

}  // namespace

std::filesystem::path DrawingFile(const std::filesystem::path& folder, std::string_view drawing) {
  return folder / std::string(drawing).append(drawingEnding);
}

std::filesystem::path PageFile(const std::filesystem::path& folder, std::string_view drawing,
                               int page) {
  return folder / std::string(drawing).append(".").append(std::to_string(page)).append(pageEnding);
}

Drawing LoadDrawing(const std::filesystem::path& file) {
  const std::vector<char> contents = ReadContents(file);
  Reader reader(file, contents);
  Drawing drawing;
  Transfer(reader, drawing);
  // The limit on page sides keeps later sums in range: the largest page takes 4 * 4096 * 4096 =
  // 67108864 bytes, which fits the int that LZ4 wants. The pages are tested before the pictures
  // that are measured against them.
  for (const ArtPage& page : drawing.pages) {
    if (!Within(0, page.width, longestPageSide) || !Within(0, page.height, longestPageSide)) {
      Fail(file, "is damaged (a page of impossible size)");
    }
  }
  for (const ArtPicture& picture : drawing.pictures) {
    if (!LiesOnItsPage(picture, drawing.pages)) {
      Fail(file, "is damaged (" + picture.id + " lies outside its page)");
    }
  }
  return drawing;
}

void SaveDrawing(const std::filesystem::path& file, const Drawing& drawing) {
  Writer writer;
  Transfer(writer, drawing);
  WriteContents(file, writer.bytes);
}

PagePixels LoadPage(const std::filesystem::path& file, ArtPage expected) {
  const std::vector<char> packed = ReadContents(file);
  PagePixels page{expected.width, expected.height, {}};
  page.rgba.resize(size_t(4) * page.width * page.height);
  // LZ4 never writes past the size given and returns the bytes it unpacked, or a negative number
  // for broken input. Only an exact match passes, so a page of another size than the drawing tells
  // is refused.
  const int length = LZ4_decompress_safe(packed.data(), reinterpret_cast<char*>(page.rgba.data()),
                                         int(packed.size()), int(page.rgba.size()));
  if (length != int(page.rgba.size())) Fail(file, "does not fit its drawing; bake it again");
  return page;
}

void SavePage(const std::filesystem::path& file, const PagePixels& page) {
  std::vector<char> packed(LZ4_compressBound(int(page.rgba.size())));
  const int length = LZ4_compress_default(reinterpret_cast<const char*>(page.rgba.data()),
                                          packed.data(), int(page.rgba.size()), int(packed.size()));
  WriteContents(file, std::span(packed).first(length));
}

// Eight bytes at a time: pages are large and are checked at each reading.
uint64_t Checksum(std::span<const char> bytes) {
  constexpr uint64_t factor = 0x9e3779b97f4a7c15;
  // Starting from the length tells apart contents that differ only in zeros at the end, since a
  // last piece under eight bytes is filled up with zeros: 20 bytes are taken as 8, 8 and 4.
  uint64_t sum = bytes.size();
  while (!bytes.empty()) {
    uint64_t word = 0;
    const size_t length = std::min(bytes.size(), sizeof word);
    std::memcpy(&word, bytes.data(), length);
    // The factor is odd, so neither this step nor the shift loses anything: two contents of equal
    // length that differ in a single word always get different sums. Multiplying carries bits only
    // upwards; the shift brings the high ones down again.
    sum = (sum ^ word) * factor;
    sum ^= sum >> 32;
    bytes = bytes.subspan(length);
  }
  return sum;
}
