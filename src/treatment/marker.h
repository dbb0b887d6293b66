#pragma once
// A ring turns around the place that is next, as wide as its picture, as long as this lives.
//
//   const Marker marker(pimple);
//   co_await Touch(needle, pimple);
#include "treatment/thing.h"

class Marker {
 public:
  explicit Marker(Thing place);
  ~Marker();
  Marker(const Marker&) = delete;

 private:
  Ref<Object> ring;
};
