/*
 * Runs one step of the touch world: bodies fall, the outlines of the colliders are gathered, those
 * that meet are paired, and the components on both sides are told. Pairs outlive the step in a
 * map; whether they still touch, and the step in which they began, decides between exit, enter and
 * stay. Shapes and corners are rebuilt in each step and refer to each other by index. Callbacks
 * can switch colliders off while others are still being told, so the telling checks the step
 * numbers on the colliders again before each side.
 */
#include "engine/touch/contacts.h"

#include <algorithm>
#include <glm/geometric.hpp>

#include "engine/base/log.h"
#include "engine/touch/overlap.h"
#include "engine/view/camera.h"
#include "engine/view/input.h"
#include "engine/world/world.h"

namespace {
constexpr float kGravity = 9.81f;
constexpr float kLowestWithoutCamera = -100;
constexpr unsigned kWantsContacts = kWantsContactEnter | kWantsContactStay | kWantsContactExit;

void Grow(Box& box, const Box& other) {
  box.low = {std::min(box.low.x, other.low.x), std::min(box.low.y, other.low.y)};
  box.high = {std::max(box.high.x, other.high.x), std::max(box.high.y, other.high.y)};
}
}  // namespace

void Contacts::FixedStep(float seconds) {
  // Counted first, so that a collider switched off by a callback below carries this step's number.
  // One switched off between two steps carries the number of the finished step, and its exit can
  // be told in the next.
  ++step;
  Fall(seconds);
  GatherShapes();
  FindPairs();

  // No pair leaves the map while they are told: the destroyed go at the end of the frame.
  for (auto& [numbers, pair] : pairs) {
    // Exits go before enters: a component that passes from one collider to another hears that it
    // left before it hears of the new one.
    if (!pair.touching) TellExit(pair);
  }
  for (Pair* pair : entering) TellEnter(*pair);
  for (auto& [numbers, pair] : pairs) {
    // A pair that began in this step has just had its enter; its stays start with the next step.
    if (pair.touching && pair.since != step) TellStay(pair);
  }
  // A parted pair is kept while a side still waits for its exit, as when TellExit turned back
  // because a collider was switched off in this very step.
  std::erase_if(pairs, [](const auto& entry) {
    const Pair& pair = entry.second;
    return !pair.touching && !pair.told[0] && !pair.told[1];
  });

  std::erase_if(carried, [&](const Carried& one) { return !one.object || one.frame < frame - 1; });
  // The next way starts where this one ended, so that no gap is left between the steps: A, B, C
  // becomes just C.
  for (Carried& one : carried) one.way = {one.way.back()};
}

void Contacts::Fall(float seconds) {
  if (falling.empty()) return;
  const Camera* camera = Camera::Main();
  const Box view = camera ? camera->View() : Box{};
  // One whole view height below the lower edge: a view from y -5 to 5 gives -15.
  const float lowest = camera ? view.low.y - view.Size().y : kLowestWithoutCamera;
  for (FallingBody* body : falling) {
    if (!body->Running()) continue;
    Object& object = body->Owner();
    // The speed changes before the place, so this step's gravity counts at once: from rest, 0.02 s
    // at gravity 1 gives a speed of -0.1962 and a fall of about 0.0039. A step of 0 s changes
    // neither.
    body->velocity.y -= kGravity * body->gravity * seconds;
    if (body->velocity == vec2(0)) continue;
    const vec2 place = Flat(object.WorldPosition()) + body->velocity * seconds;
    object.SetWorldPosition(place);
    // A body that is still rising is kept even below the limit, so a piece can be thrown in from
    // down there.
    if (body->removeBelowView && body->velocity.y < 0 && place.y < lowest) object.Destroy();
  }
}

// ---- who meets whom

void Contacts::GatherShapes() {
  const World& world = World::Live();
  shapes.clear();
  corners.clear();
  for (Collider* collider : colliders) {
    if (!world.Takes(*collider)) continue;
    // The outline is kept as a start and a count, not as a span, because the corner list may move
    // in memory while further colliders add to it.
    Shape shape{collider, corners.size(), 0, {}, {}, nullptr, false};
    collider->AddOutline(corners);
    shape.count = corners.size() - shape.first;
    const std::span outline(corners.data() + shape.first, shape.count);
    if (!HasArea(outline)) {
      // Takes the corners back. Without its number in lastStep, the collider does not count as
      // part of this step.
      corners.resize(shape.first);
      continue;
    }
    collider->lastStep = step;
    shape.box = shape.reach = BoxAround(outline);
    for (const Component* component : collider->Owner().Components()) {
      shape.watched |= component->Wants(kWantsContacts);
    }
    for (const Carried& one : carried) {
      if (!one.object || !collider->Owner().IsWithin(one.object.Get())) continue;
      // Points into the list of carried objects, which must not change until FindPairs is done
      // with the shapes.
      shape.carried = &one;
      const vec2 now = Flat(one.object->WorldPosition());
      for (const vec2 place : one.way) {
        // Shifts the box from where the object is now to each place on its way. With the object at
        // x 5, a low edge at 4 and a way point at 2, the reach starts at 1.
        Grow(shape.reach, {shape.box.low + place - now, shape.box.high + place - now});
      }
    }
    shapes.push_back(shape);
  }
}

void Contacts::FindPairs() {
  // Each pair counts as parted until Test finds it together again.
  for (auto& [numbers, pair] : pairs) pair.touching = false;
  entering.clear();
  for (size_t i = 0; i < shapes.size(); ++i) {
    if (!shapes[i].watched) continue;
    for (size_t j = 0; j < shapes.size(); ++j) {
      // Two shapes that nobody watches are not tested. With 0 and 2 watched out of 0, 1 and 2, the
      // first is tested against 1 and 2, the last against 1 only.
      if (j <= i && shapes[j].watched) continue;  // itself, or tested already
      if (BoxesMeet(shapes[i].reach, shapes[j].reach)) Test(shapes[i], shapes[j]);
    }
  }
  const auto distance = [](const Pair* pair) {
    return glm::distance(pair->sides[0]->Centre(), pair->sides[1]->Centre());
  };
  if (entering.size() < 2) return;
  std::vector<std::pair<float, Pair*>> order;
  // Centre builds a whole outline on each call, so the distances are taken once before sorting.
  // Equal ones stay in the order in which they were found.
  for (Pair* pair : entering) order.push_back({distance(pair), pair});
  std::stable_sort(order.begin(), order.end(),
                   [](const auto& a, const auto& b) { return a.first < b.first; });
  for (size_t i = 0; i < order.size(); ++i) entering[i] = order[i].second;
}

void Contacts::Test(const Shape& one, const Shape& other) {
  if (&one.collider->Owner() == &other.collider->Owner()) return;
  // The smaller number comes first, so that the pair is found whichever shape is passed first. The
  // sides below follow the same order, which makes the collider enabled earlier the first to be
  // told.
  const auto numbers = std::minmax({one.collider->enabling, other.collider->enabling});
  const auto known = pairs.find(numbers);
  const std::span first(corners.data() + one.first, one.count);
  const std::span second(corners.data() + other.first, other.count);
  const bool here = BoxesMeet(one.box, other.box) && Overlap(first, second);
  // The way starts where the last step ended: a pair that was together there has simply parted.
  const bool onWay = !here && (known == pairs.end() || known->second.passed) &&
                     (MeetOnWay(one, other) || MeetOnWay(other, one));
  if (!here && !onWay) return;
  if (known != pairs.end()) {
    known->second.touching = true;
    // Once they overlap at the end of the way this turns false, and from then on the way alone no
    // longer holds the pair together.
    known->second.passed = onWay;
    return;
  }
  const bool inOrder = one.collider->enabling == numbers.first;
  Pair pair{{inOrder ? one.collider : other.collider, inOrder ? other.collider : one.collider},
            step};
  pair.passed = onWay;
  // Entries of a map stay where they are when others are added, so the pointer holds until the
  // enters are told.
  entering.push_back(&pairs.emplace(numbers, pair).first->second);
}

bool Contacts::MeetOnWay(const Shape& moving, const Shape& other) const {
  // What is carried together keeps its distance.
  if (!moving.carried || other.carried) return false;
  const std::vector<vec2>& way = moving.carried->way;
  const vec2 now = Flat(moving.carried->object->WorldPosition());
  const std::span outline(corners.data() + moving.first, moving.count);
  const std::span target(corners.data() + other.first, other.count);
  for (size_t i = 1; i < way.size(); ++i) {
    // The outline stands where the object is now, so the way becomes shifts from there: with the
    // object at 5, a leg from 2 to 5 is swept from -3 to 0. A way of one place has no leg and
    // meets nothing.
    if (OverlapOnWay(outline, way[i - 1] - now, way[i] - now, target)) return true;
  }
  return false;
}

void Contacts::CarriedByFinger(Object& object) {
  const vec2 here = Flat(object.WorldPosition());
  for (Carried& one : carried) {
    // Only a carry from this frame or the last is continued; after a longer pause the old entry is
    // dropped below and a new way begins.
    if (one.object != &object || one.frame < frame - 1) continue;
    one.frame = frame;
    if (one.way.back() != here) one.way.push_back(here);
    return;
  }
  // It came from where the finger was in the last frame. A tool that jumped to the finger before
  // has touched nothing in between.
  std::erase_if(carried, [&](const Carried& one) { return one.object == &object; });
  carried.push_back({&object, {here - World::Live().input->WorldMoved(), here}, frame});
}

// ---- telling it

bool Contacts::SwitchedOffNow(const Collider& collider) const {
  // A collider that is no longer alive is held back only if it was gathered in this step.
  return collider.offStep == step || (!collider.Alive() && collider.lastStep == step);
}

void Contacts::TellEnter(Pair& pair) {
  for (int side : {0, 1}) {
    Collider &own = *pair.sides[side], &other = *pair.sides[1 - side];
    // Checked again for the second side, as the first one's callback may have switched either off.
    // The second then gets no enter, and as its flag stays false, no exit later.
    if (SwitchedOffNow(own) || SwitchedOffNow(other)) return;
    pair.told[side] = Tell(own, other, kWantsContactEnter, &Component::OnContactEnter);
  }
}

void Contacts::TellStay(Pair& pair) {
  for (int side : {0, 1}) {
    Collider &own = *pair.sides[side], &other = *pair.sides[1 - side];
    if (SwitchedOffNow(own) || SwitchedOffNow(other)) return;
    Tell(own, other, kWantsContactStay, &Component::OnContactStay);
  }
}

void Contacts::TellExit(Pair& pair) {
  for (int side : {0, 1}) {
    Collider &own = *pair.sides[side], &other = *pair.sides[1 - side];
    if (SwitchedOffNow(own) || SwitchedOffNow(other)) return;  // in the next step, then
    // Only a side whose enter was noted gets an exit. The flag is cleared before the call, so the
    // exit is not told twice.
    if (!std::exchange(pair.told[side], false)) continue;
    Tell(own, other, kWantsContactExit, &Component::OnContactExit);
  }
}

// Whether somebody was there to be told.
bool Contacts::Tell(Collider& own, Collider& other, Wants callback, Call call) const {
  const World& world = World::Live();
  bool somebody = false;
  const auto tell = [&](Component& component) {
    if (!component.Wants(kWantsContacts) || !world.Takes(component)) return;
    // Counts also for a component that does not want this callback: one that only waits for exits
    // must be noted at the enter, or its exit would be skipped.
    somebody = true;
    if (!component.Wants(callback)) return;
    try {
      (component.*call)(other);
    } catch (...) {
      // The name is put together only after something was thrown, which spares the work on each
      // ordinary call. The bare throw passes on the exception being handled here.
      Guarded(component.KindName() + " on " + component.Owner().Path(), [] { throw; });
    }
  };
  // They may add components; those come next time.
  const std::vector<Component*>& components = own.Owner().Components();
  // Goes by index, since a component added by a callback may move the list's storage.
  for (size_t i = 0, count = components.size(); i < count; ++i) tell(*components[i]);
  return somebody;
}

void Contacts::SwitchedOff(Collider& collider) {
  std::erase(colliders, &collider);
  collider.offStep = step;
  if (pressedOn != &collider) return;
  pressedOn = nullptr;
  // Only a collider that is itself going away hands its press on, to a running one on the same
  // object; with several, the one enabled last gets it. One that was merely switched off ends the
  // press.
  if (!collider.Alive()) {
    for (Collider* other : colliders) {
      if (&other->Owner() == &collider.Owner() && other->Running()) pressedOn = other;
    }
  }
  if (!pressedOn) CancelPress();
}

void Contacts::Forget(Collider& destroyed) {
  // The last moment at which the others can still be told whom they leave.
  std::vector<Pair> ended;
  // The pairs are copied and taken out before anybody is told, so callbacks find the map already
  // without them. When the world is being left they go silently.
  std::erase_if(pairs, [&](const auto& entry) {
    const Pair& pair = entry.second;
    if (pair.sides[0] != &destroyed && pair.sides[1] != &destroyed) return false;
    ended.push_back(pair);
    return true;
  });
  if (World::Live().IsLeaving()) return;
  for (const Pair& pair : ended) {
    const int other = pair.sides[0] == &destroyed ? 1 : 0;
    if (pair.told[other]) {
      Tell(*pair.sides[other], destroyed, kWantsContactExit, &Component::OnContactExit);
    }
  }
}
