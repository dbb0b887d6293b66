/*
 * Common ground for the spots on the face: a listed spot takes its index from its parent's name, a
 * spot can switch off its own collider, and a count decides how the tool goes on. StartPass sets
 * the total that Report compares with, so it comes before the first Report of a pass.
 */
#include "scenes/character/activities.h"

#include <charconv>

#include "engine/sound/sound.h"
#include "engine/sprite/particles.h"
#include "engine/touch/contacts.h"
#include "engine/world/world.h"

namespace {
// Negative when it is no number.
int IndexIn(const std::string& name) {
  int index = -1;
  const char* end = name.data() + name.size();
  // The number must fill the name: "12" gives 12, "3a" stops at the a and gives -1. An empty name
  // or a number too large for an int leaves index at -1.
  return std::from_chars(name.data(), end, index).ptr == end ? index : -1;
}
}  // namespace

void TriggerCheck::Disarm() {
  if (Collider* collider = Get<Collider>()) collider->SetEnabled(false);
}

void Sparkle(Object& place) {
  if (Particles* sparkles = place.Get<Particles>()) sparkles->Play();
  place.Home().sounds->PlayOnce("sparkle-1, sparkle-2, sparkle-3, sparkle-4");
}

void ListedSpot::OnStart() { index = IndexIn(Owner().Parent()->name); }

void ListedSpot::OnCheck(std::vector<std::string>& faults) const {
  const std::string& name = Owner().Parent()->name;
  if (IndexIn(name) < 0) faults.push_back("its parent '" + name + "' should be named by an index");
}

void ActivityCount::StartPass(size_t spots) {
  currentCount = 0;
  totalCount = int(spots);
}

void ActivityCount::Report(Object& tool) {
  // Counted even when the tool has no controller. With a total of 3, two reports let the tool go
  // on and the third ends it.
  ++currentCount;
  IActivityController* controller = tool.Get<IActivityController>();
  if (!controller) return;
  if (currentCount == totalCount) controller->EndActivity();
  else controller->ReContinueActivity();
}
