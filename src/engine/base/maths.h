#pragma once
// Vectors, colours and boxes. Right is +x, up is +y; angles are degrees, counter-clockwise.
#include <glm/mat4x4.hpp>
#include <glm/vec2.hpp>
#include <glm/vec3.hpp>
#include <glm/vec4.hpp>

using glm::mat4;
using glm::vec2;
using glm::vec3;
using glm::vec4;

struct Colour {
  float r = 1, g = 1, b = 1, a = 1;
  bool operator==(const Colour&) const = default;
};
inline Colour operator*(Colour a, Colour b) { return {a.r * b.r, a.g * b.g, a.b * b.b, a.a * b.a}; }

struct Box {
  vec2 low{0}, high{0};

  static Box Around(vec2 centre, vec2 size) { return {centre - size * 0.5f, centre + size * 0.5f}; }
  vec2 Size() const { return high - low; }
  vec2 Centre() const { return (low + high) * 0.5f; }
  bool Holds(vec2 p) const {
    return p.x >= low.x && p.x <= high.x && p.y >= low.y && p.y <= high.y;
  }
  // Touching edges overlap.
  bool Overlaps(const Box& o) const {
    return low.x <= o.high.x && o.low.x <= high.x && low.y <= o.high.y && o.low.y <= high.y;
  }
};

// What a window shows, in units of the view, whatever its size.
constexpr vec2 kViewSize{1080, 1920};

inline vec2 Flat(vec3 v) { return {v.x, v.y}; }
inline float Clamp01(float x) { return x < 0 ? 0 : x > 1 ? 1 : x; }

// The angle brought into 0..360.
float WholeTurn(float degrees);
// The signed shortest way from one angle to another, -180..180.
float ShortestTurn(float from, float to);
// Place, turn (Euler, applied z, x, y) and scale in one matrix.
mat4 Placement(vec3 position, vec3 turn, vec3 scale);
