/*
 * Switches components on and off, ends them, runs their operations by name at once or later, and
 * keeps the table of kinds that data can name. Delayed calls wait in the world's list under their
 * operation's name and are bound to the component as owner, which is how they are found again and
 * dropped. A kind from a file shares the C++ type of its base and adds its own values behind those
 * of the base.
 */
#include "engine/world/component.h"

#include <map>

#include "engine/base/log.h"
#include "engine/world/world.h"

void Component::SetEnabled(bool on) {
  if (enabled == on) return;
  enabled = on;
  if (!Alive()) return;
  if (on) {
    object->Home().Enable(*this);
  } else {
    object->Home().Disable(*this);
  }
}

bool Component::Running() const { return Alive() && enabled && object->Active(); }

void Component::Destroy() {
  if (!Alive()) return;
  StopRoutines();
  // Without this second look a component destroyed by such a guard would end twice and be listed
  // as doomed twice.
  if (!Alive()) return;  // by a guard of theirs
  EndLife();
  object->Home().doomedComponents.push_back(this);
}

void Component::CallLater(std::string_view operation, float seconds, Argument argument) {
  // Looked up now, so a wrong name throws here and not when the call is due.
  const OperationInfo* found = type->FindOperation(operation);
  if (!found) {
    std::vector<std::string> names;
    for (const auto& known : type->operations) names.push_back(known.name);
    throw std::invalid_argument(kindName + ": " + UnknownName("operation", operation, names));
  }
  AddDelayed(seconds, std::string(operation),
             Action(this, [this, found, argument = std::move(argument)] {
               found->run(type->self(this), argument);
             }));
}

void Component::CancelCalls(std::string_view operation) {
  // Emptied, not erased: this may be one of the calls that run right now.
  for (auto& call : object->Home().delayed) {
    // The emptied entry stays in the list and does nothing when its time comes.
    if (call.name == operation && call.run.BelongsTo(*this)) call.run = nullptr;
  }
}

void Component::AddDelayed(float seconds, std::string name, Action run) {
  World& world = object->Home();
  world.delayed.push_back({std::move(name), world.now + seconds, std::move(run)});
}

void Component::StopRoutines() { object->Home().StopRoutines(*this); }

void Component::Run(std::string_view operation, const Argument& argument) {
  if (const OperationInfo* found = type->FindOperation(operation)) {
    found->run(type->self(this), argument);
    return;
  }
  std::vector<std::string> names;
  for (const auto& known : type->operations) names.push_back(known.name);
  throw std::invalid_argument(kindName + ": " + UnknownName("operation", operation, names));
}

// ---- kinds

namespace {
std::map<std::string, Kind, std::less<>>& Kinds() {
  // Made at first use, so types can register during static initialisation in any order.
  static std::map<std::string, Kind, std::less<>> kinds;
  return kinds;
}
}  // namespace

void RegisterType(const TypeInfo& type) { Kinds()[type.name] = {type.name, &type, {}}; }

const Kind* FindKind(std::string_view name) {
  const auto found = Kinds().find(name);
  return found == Kinds().end() ? nullptr : &found->second;
}

std::vector<std::string> KindNames() {
  std::vector<std::string> names;
  for (const auto& [name, kind] : Kinds()) names.push_back(name);
  return names;
}

void LoadKinds(const DataNode& file) {
  for (const DataNode& node : file.Children()) {
    const std::string base = node.Attribute("is", "");
    // A base must be registered or loaded before the kinds built on it, also within one file.
    const Kind* found = FindKind(base);
    if (!found) {
      node.Error(UnknownName("component", base, KindNames()));
      continue;
    }
    Kind kind{node.Name(), found->type, found->values};
    kind.values.push_back(node);
    Kinds()[kind.name] = std::move(kind);
  }
}
