#include "engine/sprite/drawn.h"

#include <utility>

#include "engine/sprite/scenery.h"

namespace {
unsigned made = 0;
}

Drawn::Drawn() : number(++made) {}
Drawn::~Drawn() { Drawn::OnDisable(); }

void Drawn::OnEnable() {
  if (std::exchange(listed, true)) return;
  Scenery::Live().Add(*this);
}

void Drawn::OnDisable() {
  if (std::exchange(listed, false)) Scenery::Live().Remove(*this);
}
