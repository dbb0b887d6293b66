#pragma once
// What a brush has on it looks like what it paints:
//
//   load->colour = MeanColour(*lips->Get<Sprite>()->picture);      // the load is drawn white
#include "engine/picture/texture.h"

Colour MeanColour(const Picture& picture);  // of what is seen of it
