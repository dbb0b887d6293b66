/*
 * Numbers drawn components as they are made and lists them with the live Scenery while enabled.
 * The `listed` flag makes repeated calls harmless, so the destructor can call OnDisable again.
 */
#include "engine/sprite/drawn.h"

#include <utility>

#include "engine/sprite/scenery.h"

namespace {
unsigned made = 0;
}

Drawn::Drawn() : number(made += 2) {}  // between two there is room for one that lies under
Drawn::~Drawn() { Drawn::OnDisable(); }

void Drawn::LieUnder(const Drawn& other) {
  layer = other.layer, order = other.order;
  // Under number 6 this takes 5, still above 4.
  number = other.number - 1;
}

void Drawn::OnEnable() {
  if (std::exchange(listed, true)) return;
  Scenery::Live().Add(*this);
}

void Drawn::OnDisable() {
  if (std::exchange(listed, false)) Scenery::Live().Remove(*this);
}
