#pragma once
// A ring turns around the place that is next, as wide as its picture, as long as this lives.
//
//   const Marker marker(*pimple);
//   co_await Touch(needle, pimple);
#include "engine/object.h"

class Marker {
 public:
  explicit Marker(Object& place);
  ~Marker();
  Marker(const Marker&) = delete;

 private:
  Ref<Object> ring;
};
