/*
 * Brings angles into range and builds placement matrices from degrees.
 */
#include "engine/base/maths.h"

#include <cmath>

float WholeTurn(float degrees) {
  // fmod keeps the sign, so -90 stays -90 here and becomes 270 below.
  float rest = std::fmod(degrees, 360.0f);
  return rest < 0 ? rest + 360.0f : rest;
}

float ShortestTurn(float from, float to) {
  // From 350 to 10 the difference of -340 becomes 20; from 10 to 350 it is 340 and becomes -20.
  // Exactly half a turn stays +180.
  float way = WholeTurn(to - from);
  return way > 180.0f ? way - 360.0f : way;
}

mat4 Placement(vec3 position, vec3 turn, vec3 scale) {
  constexpr float kRadians = 3.14159265358979f / 180.0f;
  const float cx = std::cos(turn.x * kRadians), sx = std::sin(turn.x * kRadians);
  const float cy = std::cos(turn.y * kRadians), sy = std::sin(turn.y * kRadians);
  const float cz = std::cos(turn.z * kRadians), sz = std::sin(turn.z * kRadians);
  // Ry * Rx * Rz, column by column.
  const vec3 right{cy * cz + sy * sx * sz, cx * sz, -sy * cz + cy * sx * sz};
  const vec3 up{-cy * sz + sy * sx * cz, cx * cz, sy * sz + cy * sx * cz};
  const vec3 ahead{sy * cx, -sx, cy * cx};
  return mat4(vec4(right * scale.x, 0), vec4(up * scale.y, 0), vec4(ahead * scale.z, 0),
              vec4(position, 1));
}
