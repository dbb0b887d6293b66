#include "engine/sprite/scratch.h"

#include <algorithm>
#include <cmath>
#include <glm/geometric.hpp>

#include "engine/base/log.h"
#include "engine/picture/texture.h"
#include "engine/sprite/sprite.h"
#include "engine/view/input.h"
#include "engine/world/world.h"

namespace {
constexpr int kLongerSide = 96;     // cells along the picture's longer side
constexpr float kSolidCore = 0.7f;  // of the brush's radius; from there it thins out to its edge
// A cell rubbed this much counts as done: the eye takes it for gone, and nobody should have to hunt
// for the faint seams between two strokes.
constexpr int kEnough = 128;
constexpr float kBlurred = 0.4f;  // of the most solid cell: nobody sees that such an edge is left
constexpr int kBlock = 12;        // cells; about as wide as a brush

long Worth(unsigned char covered, unsigned char shape) {
  return long(std::min<int>(covered, kEnough)) * shape;
}

// The picture's solidity in each cell: the mean alpha of its pixels there. A blurred edge has none.
std::vector<unsigned char> ShapeOf(const Pixels& pixels, int columns, int rows) {
  std::vector<unsigned char> shape(size_t(columns) * rows, 255);
  if (pixels.width <= 0 || pixels.height <= 0) return shape;
  for (int row = 0; row < rows; ++row) {
    const int top = row * pixels.height / rows;
    const int bottom = std::max(top + 1, (row + 1) * pixels.height / rows);
    for (int column = 0; column < columns; ++column) {
      const int left = column * pixels.width / columns;
      const int right = std::max(left + 1, (column + 1) * pixels.width / columns);
      long sum = 0;
      for (int y = top; y < bottom; ++y) {
        const uint8_t* alpha = &pixels.rgba[(size_t(y) * pixels.width + left) * 4 + 3];
        for (int x = left; x < right; ++x, alpha += 4) sum += *alpha;
      }
      shape[size_t(row) * columns + column] =
          (unsigned char)(sum / (long(bottom - top) * (right - left)));
    }
  }
  const int most = std::ranges::max(shape);
  // An empty picture could never be finished: then its whole rectangle counts.
  if (most == 0) std::ranges::fill(shape, 255);
  for (unsigned char& cell : shape) {
    if (cell < most * kBlurred) cell = 0;
  }
  return shape;
}

float SquaredDistance(vec2 point, vec2 from, vec2 way, float inverseSquaredLength) {
  const vec2 offset = point - from;
  const float along = Clamp01(glm::dot(offset, way) * inverseSquaredLength);
  const vec2 apart = offset - way * along;
  return glm::dot(apart, apart);
}
}  // namespace

void ScratchSurface::OnCreate() {
  sprite = Get<Sprite>();
  if (!sprite) LogError("ScratchSurface on " + Owner().Path() + " has no Sprite beside it");
  LayOut();
}

void ScratchSurface::OnEnable() { rubbing = false; }

// Before the finger comes, so that the first touch does not wait for the disk.
void ScratchSurface::OnStart() { Measure(); }

void ScratchSurface::OnLateFrame() {
  const Input& input = *Owner().Home().input;
  hadBrush = hadBrush || brush;
  const bool canRub = brush ? brush->Active() : !hadBrush;
  if (!canRub || (needsFinger && !input.Held())) {
    rubbing = false;
    return;
  }
  const vec2 place = brush ? Flat(brush->WorldPosition()) : input.WorldPlace();
  const bool goesOn = rubbing && !input.Down();
  if (!goesOn || place != last) Rub(goesOn ? last : place, place);
  last = place;
  rubbing = true;
}

void ScratchSurface::LayOut() {
  if (columns || !sprite || !sprite->picture) return;
  const vec2 size = sprite->picture->size;
  const float longer = std::max(size.x, size.y);
  if (!(longer > 0)) return;
  columns = std::max(1, int(std::lround(kLongerSide * size.x / longer)));
  rows = std::max(1, int(std::lround(kLongerSide * size.y / longer)));
  covered.assign(size_t(columns) * rows, 0);
  Changed();
}

void ScratchSurface::Measure() {
  LayOut();
  if (!columns || !sprite || !sprite->picture || sprite->picture == measured) return;
  measured = sprite->picture;
  shape = ShapeOf(CutOut(*measured), columns, rows);
  touchedSum = wholeSum = 0;
  for (size_t i = 0; i < shape.size(); ++i) {
    touchedSum += Worth(covered[i], shape[i]);
    wholeSum += Worth(255, shape[i]);
  }
}

// The first cell's centre, and the steps to the next.
struct ScratchSurface::Grid {
  vec2 first, right, down;
};

ScratchSurface::Grid ScratchSurface::InWorld() const {
  const mat4& toWorld = Owner().ToWorld();
  const Box box = sprite->LocalBox();
  const vec2 size = box.Size() * vec2(sprite->flipX ? -1 : 1, sprite->flipY ? -1 : 1);
  const vec2 right = Flat(vec3(toWorld[0])) * (size.x / columns);
  const vec2 down = Flat(vec3(toWorld[1])) * (-size.y / rows);
  const vec2 centre = Flat(vec3(toWorld * vec4(box.Centre(), 0, 1)));
  return {centre - right * ((columns - 1) * 0.5f) - down * ((rows - 1) * 0.5f), right, down};
}

vec2 ScratchSurface::OnRim(vec2 place) const {
  const float out = rim > 0 ? glm::distance(place, middle) / rim : 0;
  return out > 1 ? middle + (place - middle) / out : place;
}

void ScratchSurface::Rub(vec2 from, vec2 to) {
  Measure();
  if (!columns || !sprite) return;

  const auto [first, right, down] = InWorld();
  const float area = right.x * down.y - right.y * down.x;
  if (std::abs(area) < 1e-12f) return;  // seen edge-on, or scaled to nothing

  // A thin brush still fills the cells it crosses.
  const float radius =
      std::max(brushSize * 0.5f, 0.75f * std::max(glm::length(right), glm::length(down)));
  const float core = radius * kSolidCore;

  const auto cellAt = [&](vec2 point) {
    const vec2 offset = point - first;
    return vec2(offset.x * down.y - offset.y * down.x, right.x * offset.y - right.y * offset.x) /
           area;
  };
  const vec2 reach = radius * vec2(glm::length(down), glm::length(right)) / std::abs(area);
  const vec2 one = cellAt(from), two = cellAt(to);
  vec2 low = glm::max(glm::min(one, two) - reach, vec2(0));
  vec2 high = glm::min(glm::max(one, two) + reach, vec2(columns - 1, rows - 1));
  if (rim > 0) low = vec2(0), high = vec2(columns - 1, rows - 1);
  if (!(low.x <= high.x && low.y <= high.y)) return;

  const vec2 way = to - from;
  const float squaredLength = glm::dot(way, way);
  const float inverseSquaredLength = squaredLength > 0 ? 1 / squaredLength : 0;
  const auto squaredTo = [&](vec2 point) {
    return SquaredDistance(point, from, way, inverseSquaredLength);
  };
  bool changed = false;
  for (int row = int(std::ceil(low.y)); row <= int(high.y); ++row) {
    vec2 point = first + down * float(row) + right * std::ceil(low.x);
    for (int column = int(std::ceil(low.x)); column <= int(high.x); ++column, point += right) {
      float squared = squaredTo(point);
      // What sticks out goes wholly at the rim's first touch: no veil is left in the air.
      if (const vec2 held = OnRim(point); held != point && squaredTo(held) < radius * radius)
        squared = 0;
      if (squared >= radius * radius) continue;
      int amount = 255;
      if (squared > core * core) {
        const float edge = (radius - std::sqrt(squared)) / (radius - core);
        amount = int(255 * edge * edge * (3 - 2 * edge));
      }
      const size_t i = size_t(row) * columns + column;
      if (amount <= covered[i]) continue;
      touchedSum += Worth(amount, shape[i]) - Worth(covered[i], shape[i]);
      covered[i] = amount;
      changed = true;
      touchedOnce = touchedOnce || shape[i] > 0;
    }
  }
  if (changed) Changed();
}

float ScratchSurface::Touched() const {
  if (!touchedOnce) return -1;
  return wholeSum > 0 ? float(double(touchedSum) / wholeSum) : 1;
}

float ScratchSurface::Seen() const {
  if (!touchedOnce) return -1;
  return mode == Mode::Paint ? Touched() : 1 - Touched();
}

// By blocks of cells: the fullest, and those that are nearly as full.
std::vector<vec2> ScratchSurface::Untouched(float nearlyAsFull) const {
  if (!sprite || shape.empty()) return {};
  struct Block {
    long left = 0;
    vec2 sum{0};
  };
  std::vector<Block> blocks(size_t(columns / kBlock + 1) * (rows / kBlock + 1));
  for (int row = 0; row < rows; ++row) {
    for (int column = 0; column < columns; ++column) {
      const size_t i = size_t(row) * columns + column;
      const long left = Worth(255, shape[i]) - Worth(covered[i], shape[i]);
      Block& block = blocks[size_t(row / kBlock) * (columns / kBlock + 1) + column / kBlock];
      block.left += left;
      block.sum += vec2(column, row) * float(left);
    }
  }
  const long most = std::ranges::max(blocks, {}, &Block::left).left;
  const auto [first, right, down] = InWorld();
  std::vector<vec2> places;
  for (const Block& block : blocks) {
    if (block.left == 0 || block.left < most * nearlyAsFull) continue;
    const vec2 middle = block.sum / float(block.left);
    places.push_back(first + right * middle.x + down * middle.y);
  }
  return places;
}

void ScratchSurface::Reset() {
  std::fill(covered.begin(), covered.end(), 0);
  touchedSum = 0;
  touchedOnce = rubbing = false;
  Changed();
}

void ScratchSurface::FinishAll() {
  LayOut();
  std::fill(covered.begin(), covered.end(), 255);
  touchedSum = wholeSum;
  touchedOnce = true;
  Changed();
}

void ScratchSurface::Changed() {
  static unsigned lastVersion = 0;
  version = ++lastVersion;
}

ScratchSurface::Map ScratchSurface::SeenMap() {
  LayOut();
  if (seenVersion != version || seenMode != mode) {
    if (seenVersion == version) Changed();  // the same cells mean the opposite now
    seenVersion = version;
    seenMode = mode;
    seen = covered;
    if (mode == Mode::Wipe) {
      for (unsigned char& cell : seen) cell = 255 - cell;
    }
  }
  return {columns, rows, version, seen.data()};
}
