/*
 * Keeps objects in a tree, with a place, a switch and components for each. The place is stored as
 * local values; ToWorld works out the world matrix when asked and caches it until Touch marks the
 * object and all below it stale. An object is active when its own switch and its parent are both
 * on; UpdateActive finds what has changed and has the world run the callbacks. Destroy only ends
 * lives and queues the object, so dead children still stand in the lists and lookups have to ask
 * Alive.
 */
#include "engine/world/object.h"

#include <algorithm>
#include <cmath>
#include <glm/matrix.hpp>

#include "engine/base/log.h"
#include "engine/world/component.h"
#include "engine/world/world.h"

Object::~Object() = default;

// ---- tree

std::vector<Object*> Object::Children() const {
  std::vector<Object*> live;
  live.reserve(children.size());
  for (Object* child : children) {
    if (child->Alive()) live.push_back(child);
  }
  return live;
}

int Object::ChildCount() const {
  return int(std::count_if(children.begin(), children.end(), [](Object* c) { return c->Alive(); }));
}

Found<Object> Object::Child(int index) const {
  // With three live children -1 becomes 2; -4 becomes -1, which the countdown below never brings
  // to 0, so the result is null.
  if (index < 0) index += ChildCount();
  for (Object* child : children) {
    if (child->Alive() && index-- == 0) return Found(child);
  }
  return nullptr;
}

std::vector<Object*> Object::FindAll(std::string_view path) const {
  // Holds what the steps so far have reached, and each step replaces it. An empty path therefore
  // gives the object itself.
  std::vector<Object*> at{const_cast<Object*>(this)};
  if (path.starts_with('/')) {
    at = {world->root};
    path.remove_prefix(1);
  }
  while (!path.empty()) {
    const size_t slash = path.find('/');
    const std::string_view step = path.substr(0, slash);
    path = slash == path.npos ? std::string_view() : path.substr(slash + 1);
    if (step.empty() || step == ".") continue;
    std::vector<Object*> next;
    for (Object* object : at) {
      if (step == "..") {
        // Nothing lies above the root. After a * step the same parent comes up once for each
        // child.
        if (object->parent) next.push_back(object->parent);
        continue;
      }
      for (Object* child : object->children) {
        if (!child->Alive() || (step != "*" && child->name != step)) continue;
        next.push_back(child);
        if (step != "*") break;
      }
    }
    at = std::move(next);
  }
  return at;
}

Found<Object> Object::Find(std::string_view path) const {
  const auto found = FindAll(path);
  return Found(found.empty() ? nullptr : found.front());
}

void Object::SetParent(Object* to, Keep keep) {
  if (!to) to = world->root;
  if (to == parent) return;
  // Checked before anything changes, so a refused move leaves the tree as it was.
  if (to->IsWithin(this)) throw std::logic_error("'" + name + "' cannot become its own descendant");
  const vec3 worldPlace = WorldPosition();
  const vec3 worldScale{WorldScale(), 1};
  const float worldTurn = WorldTurn();
  if (parent) std::erase(parent->children, this);
  parent = to;
  parent->children.push_back(this);
  // Needed for Keep::Local too, where the local values stay but the matrix above them is another.
  Touch();
  if (keep == Keep::World) {
    SetWorldPosition(worldPlace);
    // The turn about z and the size stay as seen; a mirrored parent keeps its mirroring.
    const bool mirrored = glm::determinant(glm::mat2(parent->ToWorld())) < 0;
    const float local = worldTurn - parent->WorldTurn();
    // Under a mirror turns run the other way: with the parent seen at 180 and the child at 150 the
    // difference is -30, and the local turn is 30.
    SetTurn(vec3(turn.x, turn.y, mirrored ? -local : local));
    const vec2 above = parent->WorldScale();
    // A world scale of 2 below a parent of 4 gives 0.5; where the parent has 0 the old local scale
    // stays.
    SetScale(vec3(above.x ? worldScale.x / above.x : scale.x,
                  above.y ? worldScale.y / above.y : scale.y, scale.z));
  }
  if (Alive()) UpdateActive();
}

int Object::SiblingIndex() const {
  int index = 0;
  for (Object* sibling : parent->children) {
    if (sibling == this) return index;
    if (sibling->Alive()) ++index;
  }
  return index;
}

// Dead siblings are passed but not counted. Moving a to 1 in a, b, c first takes it out, then sets
// it after b: b, a, c.
void Object::SetSiblingIndex(int index) {
  auto& siblings = parent->children;
  std::erase(siblings, this);
  auto before = siblings.begin();
  while (before != siblings.end() && index > 0) index -= (*before++)->Alive();
  siblings.insert(before, this);
}

std::string Object::Path() const { return parent ? parent->Path() + "/" + name : ""; }

bool Object::IsWithin(const Object* ancestor) const {
  for (const Object* at = this; at; at = at->parent) {
    if (at == ancestor) return true;
  }
  return false;
}

// ---- place

void Object::Touch() const {
  // ToWorld works out the parents first, so a placed object has placed ones all the way up.
  if (!placed) return;  // then nothing below it is placed either
  placed = false;
  for (Object* child : children) child->Touch();
}

void Object::SetPosition(vec3 to) {
  if (to == position) return;
  position = to;
  hasMoved = true;
  Touch();
}
void Object::SetTurn(vec3 to) {
  if (to == turn) return;
  turn = to;
  hasMoved = true;
  Touch();
}
void Object::SetScale(vec3 to) {
  if (to == scale) return;
  scale = to;
  hasMoved = true;
  Touch();
}

const mat4& Object::ToWorld() const {
  if (!placed) {
    toWorld = Placement(position, turn, scale);
    if (parent) toWorld = parent->ToWorld() * toWorld;
    placed = true;
  }
  return toWorld;
}

vec3 Object::FromWorld(vec3 point) const { return vec3(glm::inverse(ToWorld()) * vec4(point, 1)); }

void Object::SetWorldPosition(vec3 to) {
  // A parent scaled to nothing has no inverse; then the place is kept as it is.
  if (parent && glm::determinant(parent->ToWorld()) == 0) return;
  SetPosition(parent ? parent->FromWorld(to) : to);
}

float Object::WorldTurn() const {
  const mat4& m = ToWorld();
  // The x axis as it lies in the world gives the angle; the factor turns radians into degrees.
  return WholeTurn(std::atan2(m[0].y, m[0].x) * 57.29577951f);
}

vec2 Object::WorldScale() const {
  const mat4& m = ToWorld();
  return {glm::length(vec3(m[0])), glm::length(vec3(m[1]))};
}

// ---- switch

void Object::SetActive(bool on) {
  if (activeSelf == on) return;
  activeSelf = on;
  if (Alive()) UpdateActive();
}

void Object::GatherActive(bool parentActive, std::vector<Object*>& changed) {
  const bool now = parentActive && activeSelf;
  // Where nothing changes here, nothing below can change either.
  if (now == active) return;
  active = now;
  changed.push_back(this);
  for (Object* child : children) {
    if (child->Alive()) child->GatherActive(now, changed);
  }
}

void Object::UpdateActive() {
  std::vector<Object*> changed;
  GatherActive(!parent || parent->active, changed);
  if (changed.empty()) return;
  // Callbacks may switch, add and destroy, so each step looks at what is true by then.
  if (active) {
    // A first pass creates and a second enables, so that enabling code finds the rest of the
    // switched tree created. Indices are used since a callback may add components and move the
    // list.
    for (Object* object : changed) {
      for (size_t i = 0; i < object->components.size(); ++i) {
        if (object->active) world->Create(*object->components[i]);
      }
    }
    for (Object* object : changed) {
      for (size_t i = 0; i < object->components.size(); ++i) world->Enable(*object->components[i]);
    }
  } else {
    for (Object* object : changed) {
      for (size_t i = 0; i < object->components.size(); ++i) {
        if (object->active) break;
        world->Disable(*object->components[i]);
        world->StopRoutines(*object->components[i]);
      }
    }
  }
}

// ---- components and end

Component& Object::Adopt(Component* component, const TypeInfo& type) {
  component->object = this;
  component->type = &type;
  component->kindName = type.name;
  components.push_back(component);
  // On an object that is off, UpdateActive does both when it comes on.
  if (active) {
    world->Create(*component);
    world->Enable(*component);
  }
  return *component;
}

void Object::EndLifeBelow() {
  EndLife();
  for (Component* component : components) component->EndLife();
  for (Object* child : children) child->EndLifeBelow();
}

void Object::Destroy() {
  if (!Alive() || this == world->root) return;
  world->StopRoutinesBelow(*this);  // while all that their guards put right is there
  if (!Alive()) return;             // by one of them
  EndLifeBelow();
  // Only the top of the destroyed tree is queued here.
  world->doomedObjects.push_back(this);
}

void Object::DestroyAfter(float seconds) {
  world->delayed.push_back({"DestroyAfter", world->now + seconds, Action(this, &Object::Destroy)});
}

void Object::DestroyChildren() {
  for (Object* child : Children()) child->Destroy();
}

void Object::KeepAcrossScenes() { kept = true; }
