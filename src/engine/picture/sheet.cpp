/*
 * Collects quads into batches that share one look, and batches into passes. Begin opens a pass,
 * SetLook changes what the next quads share, and AddQuad drops or clips a quad before Append files
 * it. Append relies on an open pass, so Begin must come first.
 */
#include "engine/picture/sheet.h"

#include <algorithm>

namespace {
constexpr size_t kMostCorners = 64;  // of a quad cut by many clips within each other
constexpr uint32_t kWhite = 0xFFFFFFFF;
}  // namespace

void Sheet::Clear() {
  vertices.clear();
  batches.clear();
  passes.clear();
  clips.clear();
  look = {};
}

void Sheet::Begin(const Pass& pass, const Projection& through) {
  passes.push_back(pass);
  passes.back().firstBatch = batches.size();
  passes.back().batches = 0;
  view = through;
  // The clips are not touched here: they carry over from the pass before.
  look = {};
  sameLook = false;
}

void Sheet::DropLastPass() {
  if (passes.back().firstBatch < batches.size()) {
    // The dropped pass is the last one, so all from its first quad on belongs to it. The view and
    // look stay as they are.
    vertices.resize(4 * batches[passes.back().firstBatch].firstQuad);
    batches.resize(passes.back().firstBatch);
  }
  passes.pop_back();
  sameLook = false;
}

void Sheet::SetLook(const Look& to) {
  // The texture comes with each quad, so the one in `to` is ignored.
  Texture* texture = look.texture;
  look = to;
  look.texture = texture;
  sameLook = false;
}

void Sheet::Append(Texture* texture, const Vertex& a, const Vertex& b, const Vertex& c,
                   const Vertex& d) {
  if (!sameLook || texture != look.texture) {
    look.texture = texture;
    sameLook = true;
    // The last batch may belong to an earlier pass, so an equal look is not enough to continue it.
    if (passes.back().batches == 0 || !(batches.back().look == look)) {
      batches.push_back({look, vertices.size() / 4, 0});
      ++passes.back().batches;
    }
  }
  ++batches.back().quads;
  batches.back().tinted |= (a.colour & b.colour & c.colour & d.colour) != kWhite;
  vertices.insert(vertices.end(), {a, b, c, d});
}

void Sheet::AddQuad(Texture* texture, const Vertex (&corners)[4]) {
  const auto& [a, b, c, d] = corners;
  const auto beyond = [&](float p, float q, float r, float s) {
    // A quad is left out only when all its corners lie beyond the same side; one that spans the
    // target has to stay.
    return (p < -1 && q < -1 && r < -1 && s < -1) || (p > 1 && q > 1 && r > 1 && s > 1);
  };
  if (beyond(a.place.x, b.place.x, c.place.x, d.place.x) ||
      beyond(a.place.y, b.place.y, c.place.y, d.place.y)) {
    return;
  }
  const auto inside = [](const Edge& edge, vec2 p) {
    return edge.inward.x * p.x + edge.inward.y * p.y + edge.shift;
  };
  if (std::ranges::all_of(clips, [&](const Edge& edge) {
        return std::ranges::all_of(corners,
                                   [&](const Vertex& v) { return inside(edge, v.place) >= 0; });
      })) {
    Append(texture, a, b, c, d);
    return;
  }

  // What is left of it after each edge; then a fan of quads.
  Vertex left[kMostCorners], next[kMostCorners];
  size_t count = 4;
  std::copy(corners, corners + 4, left);
  for (const Edge& edge : clips) {
    size_t kept = 0;
    // One step can write two corners, so it needs room for both.
    for (size_t i = 0; i < count && kept + 2 <= kMostCorners; ++i) {
      const Vertex &from = left[i], &to = left[(i + 1) % count];
      const float here = inside(edge, from.place), there = inside(edge, to.place);
      if (here >= 0) next[kept++] = from;
      if ((here >= 0) != (there >= 0)) {
        // The distances have opposite signs, so the divisor is not 0. From 3 inside to 1 outside
        // the share is 0.75.
        const float share = here / (here - there);
        next[kept++] = {glm::mix(from.place, to.place, share), glm::mix(from.part, to.part, share),
                        from.colour};
      }
    }
    count = kept;
    std::copy(next, next + count, left);
    if (count < 3) return;
  }
  // The same fan as in Painter::DrawShape; an odd count repeats the last corner.
  for (size_t i = 1; i + 1 < count; i += 2) {
    Append(texture, left[0], left[i], left[i + 1], left[std::min(i + 2, count - 1)]);
  }
}
