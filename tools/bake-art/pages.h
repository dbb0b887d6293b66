#pragma once

#include <span>
#include <vector>

#include "layers.h"

// The pictures and pages of a drawing, ready to be saved.
struct PackedDrawing {
  std::vector<ArtPicture> pictures;  // in the order of the layers
  std::vector<PagePixels> pages;
};

// A page is loaded when its first picture is drawn, so a page holds what is seen together: large
// layers have pages of their own, small ones share pages with others whose names begin alike.
PackedDrawing Pack(std::span<const Layer> layers);
