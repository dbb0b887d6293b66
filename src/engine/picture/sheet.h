#pragma once
// What is to be drawn, before any call of OpenGL: corners in batches, batches in passes. Painter
// fills it, Graphics carries it out.
#include <cstdint>
#include <vector>

#include "engine/picture/graphics.h"
#include "engine/picture/painter.h"

// From the places that are drawn to the target's -1..1. A negative height puts the top row first.
struct Projection {
  vec2 scale{1}, shift{0};
  bool operator==(const Projection&) const = default;
};

// Where something lies in the view: the masks of a group, or a line.
struct Stencil {
  const Surface* surface = nullptr;
  float from = 1, times = 0;  // what is drawn counts `from + times * covered`
  bool operator==(const Stencil&) const = default;
};

// All that the corners of one batch share.
struct Look {
  Texture* texture = nullptr;  // null: plain white
  Stencil stencil;
  Texture* seen = nullptr;  // how much is seen of each place of the picture
  Box picture;              // the picture's part of the texture, for `seen` and `shine`
  float shine = kNoShine;   // the band's middle; the picture goes from 0 to 1
  static constexpr float kNoShine = -9;

  bool Plain() const { return !stencil.surface && !seen && shine == kNoShine; }
  bool operator==(const Look& o) const {
    return texture == o.texture && stencil == o.stencil && seen == o.seen && shine == o.shine &&
           picture.low == o.picture.low && picture.high == o.picture.high;
  }
};

struct Sheet {
  struct Vertex {
    vec2 place, part;
    uint32_t colour;  // premultiplied, red in the lowest byte
    bool operator==(const Vertex&) const = default;
  };
  struct Batch {
    Look look;
    size_t firstQuad, quads;
    bool tinted = false;  // else all its corners are white, which is drawn quicker
  };
  enum class Blend { Over, Greatest };
  struct Pass {
    Surface* target = nullptr;  // null: the window
    int x = 0, y = 0, width = 0, height = 0;
    bool clear = false;
    Colour ground;  // when it is cleared
    Blend blend = Blend::Over;
    bool red = true, greenBlue = true, alpha = true;  // what is written
    size_t firstBatch = 0, batches = 0;
  };

  std::vector<Vertex> vertices;  // four to a quad
  std::vector<Batch> batches;
  std::vector<Pass> passes;

  void Clear();
  void Begin(const Pass& pass, const Projection& view);  // ends the pass before
  void DropLastPass();
  // Holds for everything that is drawn until it is set anew.
  void SetLook(const Look& look);
  // Four corners in the target's -1..1, in turn; clipped, and left out when it cannot be seen.
  void AddQuad(Texture* texture, const Vertex (&corners)[4]);
  vec2 ToTarget(vec2 place) const { return place * view.scale + view.shift; }

  Projection view;
  struct Edge {
    vec2 inward;
    float shift;
  };
  std::vector<Edge> clips;  // four for each clip that holds

 private:
  void Append(Texture* texture, const Vertex& a, const Vertex& b, const Vertex& c, const Vertex& d);
  Look look;
  bool sameLook = false;
};
