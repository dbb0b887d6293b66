// The finger's presses on colliders, and the queries that look for colliders.
#include <algorithm>
#include <glm/geometric.hpp>
#include <tuple>

#include "engine/base/log.h"
#include "engine/sprite/sprite.h"
#include "engine/touch/contacts.h"
#include "engine/touch/overlap.h"
#include "engine/view/camera.h"
#include "engine/view/input.h"
#include "engine/world/world.h"

namespace {
constexpr float kFingertip = 72;  // across, on the view
constexpr unsigned kAnswersPresses = kWantsPress | kWantsDrag | kWantsRelease;

bool Answers(const Component* component) {
  return (component->Type().wants & kAnswersPresses) && World::Live().Takes(*component);
}

// Its place from back to front, as contacts.h tells it.
auto Depth(const Collider& collider) {
  const Object& object = collider.Owner();
  const Sprite* sprite = object.GetBelow<Sprite>();
  if (!sprite) sprite = object.GetAbove<Sprite>();
  // Puts a collider without any sprite behind the first layer, which is 0.
  long layer = -1;
  if (sprite) {
    const auto& layers = object.Home().sortingLayers;
    layer = std::find(layers.begin(), layers.end(), sprite->layer) - layers.begin();
    // A layer that is not in the list counts as the first one.
    if (layer == long(layers.size())) layer = 0;
  }
  // The sibling places from just below the root down to the object. They compare from the top, so
  // {1} lies behind {1, 0}, a child in front of its parent, and both lie behind {2}.
  std::vector<int> branch;
  for (const Object* at = &object; at->Parent(); at = at->Parent())
    branch.push_back(at->SiblingIndex());
  std::reverse(branch.begin(), branch.end());
  return std::tuple(layer, sprite ? sprite->order : 0, sprite ? sprite->number : 0u,
                    -object.WorldPosition().z, std::move(branch));
}

template <class Accepts>
std::vector<Collider*> FrontmostFirst(const std::vector<Collider*>& colliders,
                                      const Accepts& accepts) {
  // Depth walks the tree and builds a list, so it is taken once for each collider and not in each
  // comparison.
  std::vector<std::pair<decltype(Depth(*colliders[0])), Collider*>> found;
  for (Collider* collider : colliders) {
    if (collider->Running() && accepts(*collider)) found.push_back({Depth(*collider), collider});
  }
  // The greatest depth comes first; equals keep the order in which they were enabled.
  std::stable_sort(found.begin(), found.end(),
                   [](const auto& a, const auto& b) { return a.first > b.first; });
  std::vector<Collider*> sorted;
  for (const auto& [depth, collider] : found) sorted.push_back(collider);
  return sorted;
}

void TellFinger(const Ref<Component>& target, Wants callback, void (Component::*call)()) {
  Component* component = target.Get();
  // An earlier callback may have removed this component or switched it off; it is then passed
  // over.
  if (!component || !(component->Type().wants & callback) || !World::Live().Takes(*component))
    return;
  Guarded(component->KindName() + " on " + component->Owner().Path(),
          [&] { (component->*call)(); });
}
}  // namespace

void Contacts::Presses() {
  // Counted also when nothing is pressed, because CarriedByFinger and FixedStep tell by it how
  // long ago an object was last carried.
  ++frame;
  const Input& input = *World::Live().input;
  // A different press number ends the old press even while the finger is down: its release is told
  // first, and a new press can start below in the same call.
  if (pressedOn && input.Held() && input.pressNumber == pressNumber) {
    // One of them may end the press for all.
    for (size_t i = 0; i < pressed.size(); ++i) {
      // The reference is copied and the size is read again each time, since a callback that
      // cancels the press clears the list during the loop.
      TellFinger(Ref(pressed[i]), kWantsDrag, &Component::OnDrag);
    }
  } else if (pressedOn) {
    // The press is over before the releases are told. A callback that switches the collider off
    // then finds no press to cancel, and the remaining targets are still reached.
    const auto letGo = std::exchange(pressed, {});
    pressedOn = nullptr;
    for (const Ref<Component>& target : letGo) {
      TellFinger(target, kWantsRelease, &Component::OnRelease);
    }
  }
  if (input.Down()) StartPress();
}

Collider* Contacts::AnswersAt(vec2 point) const {
  const auto answering = FrontmostFirst(colliders, [](const Collider& collider) {
    const auto& components = collider.Owner().Components();
    return std::any_of(components.begin(), components.end(), Answers);
  });
  const auto hit = std::find_if(answering.begin(), answering.end(),
                                [&](const Collider* collider) { return collider->Holds(point); });
  if (hit != answering.end()) return *hit;
  // Without a camera the tip has no size, and only a direct hit answers.
  float reach = Fingertip().Size().x / 2;
  Collider* nearest = nullptr;
  for (Collider* collider : answering) {
    const Box bounds = collider->Bounds();
    // Measured to the box around the outline, so a point in the empty corner of a circle's box is
    // 0 away.
    const float away = glm::distance(point, glm::clamp(point, bounds.low, bounds.high));
    // Each closer one narrows the reach. As an equal distance does not replace it, the frontmost
    // of equals stays.
    if (away < reach) reach = away, nearest = collider;
  }
  return nearest;
}

Box Contacts::Fingertip() const {
  const Camera* camera = Camera::Main();
  // Changes a length on the view into world units: with 10 world units over the view's height, it
  // is 720 / kViewSize.y.
  const float size = camera ? kFingertip * camera->View().Size().y / kViewSize.y : 0;
  return Box::Around(World::Live().input->WorldPlace(), vec2(size));
}

void Contacts::StartPress() {
  const Input& input = *World::Live().input;
  Collider* hit = AnswersAt(input.WorldPlace());
  if (!hit) return;
  // Noted before anybody is told, so that a callback that switches this collider off finds the
  // press and ends it or hands it on.
  pressedOn = hit;
  pressNumber = input.pressNumber;
  pressed.clear();
  for (Component* component : hit->Owner().Components()) {
    if (Answers(component)) pressed.push_back(component);
  }
  // All get the press, also when the first of them ends it by switching the collider off.
  for (const Ref<Component>& target : std::vector(pressed)) {
    TellFinger(target, kWantsPress, &Component::OnPress);
  }
}

void Contacts::CancelPress() {
  pressedOn = nullptr;
  pressed.clear();
}

std::vector<Collider*> Contacts::AllAt(vec2 point) const {
  return FrontmostFirst(colliders, [&](const Collider& collider) { return collider.Holds(point); });
}

Collider* Contacts::At(vec2 point, std::string_view tag) const {
  const auto found = FrontmostFirst(colliders, [&](const Collider& collider) {
    // The tag is compared first, which spares building outlines for the others. An empty tag lets
    // all through.
    return (tag.empty() || collider.Owner().tag == tag) && collider.Holds(point);
  });
  return found.empty() ? nullptr : found.front();
}

std::vector<Collider*> Contacts::AllIn(const Box& area) const {
  // The corners go round the box in order, as the overlap test needs. An area without width or
  // height finds nothing.
  const vec2 corners[] = {
      area.low, {area.high.x, area.low.y}, area.high, {area.low.x, area.high.y}};
  return FrontmostFirst(
      colliders, [&](const Collider& collider) { return Overlap(corners, collider.Outline()); });
}

Collider* Contacts::FirstOnRay(vec2 from, vec2 direction) const {
  const auto way = [&](const Collider& collider) {
    // Counted in lengths of the direction, with no end to the ray: with a direction of length 1, a
    // collider 5 away is still found.
    return WayToOutline(from, direction, collider.Outline());
  };
  const auto hit = FrontmostFirst(colliders, [&](const Collider& c) { return way(c).has_value(); });
  const auto first =
      std::min_element(hit.begin(), hit.end(),
                       [&](const Collider* a, const Collider* b) { return *way(*a) < *way(*b); });
  return first == hit.end() ? nullptr : *first;
}
