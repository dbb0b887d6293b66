/*
 * Turns a collider's settings and its object's placement into an outline in world space, and
 * answers point and overlap questions from it. Each collider type supplies corners in the object's
 * own space through AddCorners; AddOutline appends them to the caller's list and transforms just
 * those, so one list can hold many outlines. Only the picture box is kept between calls, the
 * outline is built afresh for each question. Switching on, switching off and destroying are passed
 * on to the Contacts of the object's world.
 */
#include <algorithm>
#include <array>
#include <cmath>

#include "engine/sprite/sprite.h"
#include "engine/touch/contacts.h"
#include "engine/touch/overlap.h"
#include "engine/world/world.h"

namespace {
// The corners of all pictures below the object that are on; `place` leads from there to its root.
void AddPictures(const Object& object, const mat4& place, std::vector<vec2>& corners) {
  for (const Object* part : object.Children()) {
    // Passes over the whole branch: what lies below a part that is off is not visited either.
    if (!part->ActiveSelf()) continue;
    const mat4 there = place * Placement(part->Position(), part->Turn(), part->Scale());
    if (const Sprite* sprite = part->Get<Sprite>(); sprite && sprite->picture) {
      const auto [low, high] = sprite->LocalBox();
      for (const vec2 corner : {low, vec2(low.x, high.y), high, vec2(high.x, low.y)})
        corners.push_back(vec2(there * vec4(corner, 0, 1)));
    }
    AddPictures(*part, there, corners);
  }
}
}  // namespace

void Collider::AddOutline(std::vector<vec2>& into) const {
  const size_t first = into.size();
  AddCorners(into);
  const mat4& m = Owner().ToWorld();
  for (size_t i = first; i < into.size(); ++i) {
    into[i] = vec2(m[0]) * into[i].x + vec2(m[1]) * into[i].y + vec2(m[3]);
  }
}

std::vector<vec2> Collider::Outline() const {
  std::vector<vec2> outline;
  AddOutline(outline);
  return outline;
}

Box Collider::Bounds() const { return BoxAround(Outline()); }

bool Collider::Holds(vec2 worldPoint) const {
  // Without a direction no side can be crossed, so the answer is 0 for a point inside and empty
  // for one outside.
  return WayToOutline(worldPoint, vec2(0), Outline()).has_value();
}

bool Collider::Overlaps(const Collider& other) const { return Overlap(Outline(), other.Outline()); }

Box Collider::PictureBox() const {
  if (pictureBox) return *pictureBox;
  if (const Sprite* sprite = Owner().Get<Sprite>(); sprite && sprite->picture) {
    pictureBox = sprite->LocalBox();
  } else {
    std::vector<vec2> corners;
    AddPictures(Owner(), mat4(1), corners);
    // Not stored, so a picture that comes later is still found by the next call.
    if (corners.empty()) return Box::Around(vec2(0), vec2(1));
    pictureBox = BoxAround(corners);
  }
  return *pictureBox;
}

void BoxCollider::AddCorners(std::vector<vec2>& into) const {
  // Both must be 0 for the picture to count: a size of 2 x 0 gives a flat outline, which
  // GatherShapes leaves out.
  const Box box = size == vec2(0) ? PictureBox() : Box::Around(vec2(0), size);
  const vec2 low = box.low + offset, high = box.high + offset;
  into.insert(into.end(), {low, {high.x, low.y}, high, {low.x, high.y}});
}

void CircleCollider::AddCorners(std::vector<vec2>& into) const {
  static const auto circle = [] {
    std::array<vec2, 24> corners;
    for (size_t i = 0; i < corners.size(); ++i) {
      const float angle = 6.2831853f * float(i) / float(corners.size());
      corners[i] = {std::cos(angle), std::sin(angle)};
    }
    return corners;
  }();
  vec2 centre = offset;
  float reach = radius;
  if (reach == 0) {
    const Box box = PictureBox();
    centre += box.Centre();
    // A picture of 4 x 2 gives a reach of 1 around the middle of its box, with the offset added.
    reach = std::min(box.Size().x, box.Size().y) / 2;
  }
  for (const vec2 corner : circle) into.push_back(centre + corner * reach);
}

void PolygonCollider::AddCorners(std::vector<vec2>& into) const {
  for (const vec2 point : points) into.push_back(point + offset);
}

void Collider::OnEnable() {
  Contacts& contacts = *Owner().Home().contacts;
  // A new number each time keeps the pairs of an earlier enabling apart from the new ones, so a
  // collider switched off and on again enters anew.
  enabling = ++contacts.enablings;
  contacts.colliders.push_back(this);
}

void Collider::OnDisable() { Owner().Home().contacts->SwitchedOff(*this); }

void Collider::OnDestroy() { Owner().Home().contacts->Forget(*this); }

void FallingBody::OnEnable() { Owner().Home().contacts->falling.push_back(this); }

void FallingBody::OnDisable() { std::erase(Owner().Home().contacts->falling, this); }
