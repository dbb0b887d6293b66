#pragma once
// A picture: a rectangle of a texture. Those of drawings are made once and stay, so a picture's
// address is its identity. Named "drawing:layer", as in "character-1:treated-pimple-1".
#include <string>
#include <string_view>

#include "engine/base/maths.h"
#include "engine/world/description.h"

class Texture;

struct Picture {
  std::string name;
  Texture* texture = nullptr;  // read at first use
  Box part{{0, 0}, {1, 1}};    // of the texture, 0 to 1
  vec2 size{0};                // in drawing units, which are the screen's pixels at 1080 x 1920
  vec2 centre{0};              // on the drawing's page, y down
  bool start = false;          // seen when its subject first appears
  vec2 middle{0.5f};           // the share at which it may be stretched: its mark NAME-centre

  std::string_view Id() const { return std::string_view(name).substr(name.find(':') + 1); }
};

// By "drawing:layer"; null when there is none.
const Picture* FindPicture(const std::string& name);

// In data a bare name means a layer of the drawing around it; empty or "none" no picture.
void ReadValue(const Picture*& into, const Reading& r);
