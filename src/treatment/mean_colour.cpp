#include "treatment/mean_colour.h"

#include <algorithm>
#include <array>

// The pixels count as much as they cover.
Colour MeanColour(const Picture& picture) {
  const Pixels pixels = CutOut(picture);
  std::array<double, 4> sums{};
  for (size_t i = 0; i < pixels.rgba.size(); ++i) sums[i % 4] += pixels.rgba[i];
  const double whole = std::max(1.0, sums[3]);
  return {float(sums[0] / whole), float(sums[1] / whole), float(sums[2] / whole), 1};
}
