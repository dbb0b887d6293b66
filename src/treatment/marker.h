#pragma once
// A ring turns around the place that is next, as wide as its picture, as long as this lives. Beside
// others it leaves them `room`.
//
//   const Marker marker(pimple);   // Touch shows one by itself
//   co_await Press(pimple);
#include <limits>
#include <vector>

#include "treatment/thing.h"

class Marker {
 public:
  explicit Marker(Thing place, float room = std::numeric_limits<float>::max());
  ~Marker();
  Marker(const Marker&) = delete;
  // Stays as long as one of these places lies within it, then turns around the nearest.
  void Follow(const std::vector<vec2>& left);

 private:
  Ref<Object> ring;
  float radius = 0;  // in the world
};
