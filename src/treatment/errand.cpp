#include "treatment/errand.h"

#include <algorithm>
#include <glm/geometric.hpp>

#include "engine/sprite/sprite.h"
#include "engine/touch/contacts.h"
#include "engine/view/camera.h"
#include "treatment/tray.h"

namespace {
constexpr Box kRoom{{-500, -800}, {500, 860}};  // where a tip is well seen; on the view
// Of the view's height.
constexpr float kClear = 0.07f;   // a shorter way looks like a tap, or like none
constexpr float kStroke = 0.08f;  // to either side of where most is left
constexpr float kPatch = 0.03f;   // to either side of a single place
constexpr size_t kEnough = 300;   // places that are looked at

std::vector<const Errand*> begun;

float Seen(float share) { return share * Camera::Main()->View().Size().y; }

// Only those of them; all when there is none.
void Prefer(std::vector<vec2>& places, const std::function<bool(vec2)>& which) {
  if (std::ranges::any_of(places, which)) std::erase_if(places, std::not_fn(which));
}

vec2 Farthest(const std::vector<vec2>& places, vec2 from) {
  return *std::ranges::max_element(places, {}, [&](vec2 one) { return glm::distance(one, from); });
}

vec2 Nearest(const std::vector<vec2>& places, vec2 to) {
  return *std::ranges::min_element(places, {}, [&](vec2 one) { return glm::distance(one, to); });
}

std::vector<vec2> Around(const std::vector<vec2>& places, vec2 middle) {
  std::vector<vec2> near;
  for (const vec2 one : places) {
    if (glm::distance(one, middle) <= Seen(kStroke)) near.push_back(one);
  }
  return near;
}

// Right through where the places lie closest, not along their edge; rather in the middle of the
// view, where there is room for the hand.
std::vector<vec2> StrokeOver(const std::vector<vec2>& places) {
  const Box view = Camera::Main()->View();
  std::vector<vec2> most;
  float best = 0;
  for (size_t i = 0; i < places.size(); i += 1 + places.size() / kEnough) {
    std::vector<vec2> near = Around(places, places[i]);
    const float aside = glm::distance(places[i], view.Centre()) / view.Size().y;
    const float worth = float(near.size()) * (1 - aside);
    if (!most.empty() && worth <= best) continue;
    best = worth;
    most = std::move(near);
  }
  vec2 middle{0};
  for (const vec2 one : most) middle += one / float(most.size());
  const vec2 end = Farthest(most, middle), begin = Farthest(most, end);
  const vec2 across{Seen(kPatch), 0};
  if (glm::distance(begin, end) < across.x) return {middle - across, middle + across};
  // Beside the middle of an arc there is nothing.
  return {Nearest(most, glm::mix(middle, begin, 0.8f)), Nearest(most, glm::mix(middle, end, 0.8f))};
}
}  // namespace

vec2 PlaceOf(const Object& thing) {
  const Collider* collider = thing.Get<Collider>();
  return collider ? collider->Centre() : BoundsOf(thing).Centre();
}

Errand::Errand(Ref<HeldTool> tool, Places left, How how)
    : tool(tool), how(how), inHand(tool), left(std::move(left)) {
  begun.push_back(this);
}

Errand::Errand(Thing pressed, Thing to) : pressed(pressed), to(to) { begun.push_back(this); }

Errand::Errand(Ref<Object> gesture, bool isNew) : gesture(gesture), isNew(isNew) {
  begun.push_back(this);
}

Errand::~Errand() {
  if (tool) tool->isKnown = true;
  std::erase(begun, this);
}

const Errand* Errand::Live() { return begun.empty() ? nullptr : begun.back(); }

const Errand* Errand::Of(const HeldTool& tool) {
  const auto found =
      std::ranges::find(begun, &tool, [](const Errand* one) { return one->tool.Get(); });
  return found == begun.end() ? nullptr : *found;
}

bool Errand::IsNew() const { return tool ? !tool->isKnown : isNew; }

std::vector<vec2> Errand::Way() const {
  if (pressed && to) return {PlaceOf(*pressed), PlaceOf(*to)};
  if (pressed) return {PlaceOf(*pressed)};
  if (!tool) return {};
  const Camera& camera = *Camera::Main();
  const Box room{camera.ToWorld(kRoom.low), camera.ToWorld(kRoom.high)};
  std::vector<vec2> places = left();
  if (places.empty()) return {};
  Prefer(places, [&](vec2 place) { return room.Holds(place); });
  const vec2 tip = tool->TipPlace();
  const auto way = [tip](vec2 place) { return glm::distance(tip, place); };
  std::vector<vec2> goals;
  if (how == How::Brought) {
    Prefer(places, [&](vec2 place) { return way(place) > Seen(kClear); });
    goals = {*std::ranges::min_element(places, {}, way)};
  } else {
    goals = StrokeOver(places);
    if (way(goals.back()) < way(goals.front())) std::swap(goals.front(), goals.back());
  }
  for (vec2& goal : goals) goal = glm::clamp(goal, room.low, room.high);
  const bool isBareFinger = !tool->Owner().GetBelow<Sprite>();
  if (!isBareFinger || goals.size() == 1) goals.insert(goals.begin(), tip);
  return goals;
}
