#include "treatment/spot.h"

#include <algorithm>

#include "engine/touch/contacts.h"

void Spot::OnCreate() {
  if (armed) Arm();
  else SwitchColliders();
}

void Spot::Arm() {
  if (!Get<Collider>()) Owner().Add<BoxCollider>();
  armed = true;
  SwitchColliders();
}

void Spot::Disarm() {
  armed = false;
  SwitchColliders();
}

// An object may be several spots, as a nail that is cut and then pressed: one that waits is enough.
void Spot::SwitchColliders() {
  const bool waits = std::ranges::any_of(Owner().GetAll<Spot>(), &Spot::IsArmed);
  for (Collider* collider : Owner().GetAll<Collider>()) collider->SetEnabled(waits);
}

vec2 Spot::Place() const {
  const Collider* collider = Get<Collider>();
  return collider ? collider->Centre() : Flat(Owner().WorldPosition());
}
