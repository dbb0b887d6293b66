/*
 * Works out where controls lie, draws images, and runs the motion of buttons and the values of
 * sliders. A control's area lies about its object's origin; ToView leads from there to the view
 * and FromView leads back. A slider uses that way back to turn the finger's place into a value,
 * which passes through SetValue to the handle and then to onChange. A button's shown size is state
 * that Swing carries from call to call, and it must be called until it returns false.
 */
#include "engine/control/controls.h"

#include <algorithm>
#include <cmath>
#include <glm/matrix.hpp>

#include "engine/base/log.h"
#include "engine/picture/painter.h"
#include "engine/world/world.h"

namespace {
// A pressed button springs to this share of its size, and back with a little too much.
constexpr float kPressedSize = 0.92f;
// Without overshoot the damping would have to be 2 * sqrt(900) = 60; at half of that the size
// swings a little past its goal.
constexpr float kSpring = 900, kDamping = 30;

// The largest size of that form within the room.
vec2 Fitted(vec2 form, vec2 room) {
  // 200 x 100 in a room of 300 x 300 takes the smaller factor, 1.5, and becomes 300 x 150. A form
  // without extent has no ratio to keep and gets the room.
  if (form.x <= 0 || form.y <= 0) return room;
  return form * std::min(room.x / form.x, room.y / form.y);
}
}  // namespace

// ---- Control

Box Control::Area() const {
  // With a size of 100 x 40, pivot 0.5, 0.5 gives -50, -20 to 50, 20; pivot 0, 0 gives 0, 0 to
  // 100, 40.
  const vec2 own = Size();
  return {-pivot * own, (vec2(1) - pivot) * own};
}

mat4 Control::ToView() const {
  const Object* top = nullptr;
  // Goes all the way up, because the outermost canvas decides the view, as it does when drawing.
  for (const Object* at = &Owner(); at; at = at->Parent()) {
    if (at->Get<Canvas>()) top = at;
  }
  const Object* above = top ? top->Parent() : nullptr;
  if (!above || above->ToWorld() == mat4(1)) return Owner().ToWorld();
  return glm::inverse(above->ToWorld()) * Owner().ToWorld();
}

vec2 Control::FromView(vec2 point) const {
  const mat4 place = ToView();
  // Infinity lies in no finite box, so Holds says no.
  if (glm::determinant(place) == 0) return vec2(INFINITY);  // scaled to nothing
  return vec2(glm::inverse(place) * vec4(point, 0, 1));
}

bool Control::Holds(vec2 viewPoint) const { return Area().Holds(FromView(viewPoint)); }

vec2 Control::ViewPlace() const { return vec2(ToView() * vec4(Area().Centre(), 0, 1)); }

// ---- Image

vec2 Image::Size() const {
  // Each side is chosen by itself: a size of 200, 0 with a picture of 100 x 50 gives 200 x 50.
  const vec2 own = picture ? picture->size : vec2(0);
  return {size.x > 0 ? size.x : own.x, size.y > 0 ? size.y : own.y};
}

void Image::Draw(Painter& painter, const mat4& place, Colour tint) const {
  const Colour seen = colour * tint;
  const float share = Clamp01(fill);
  if (seen.a <= 0 || share <= 0) return;
  Box box = Area();
  if (picture && keepAspect && !stretch)
    box = Box::Around(box.Centre(), Fitted(picture->size, box.Size()));
  const bool shortened = share < 1 && fillWay != FillWay::Clockwise && (stretch || !picture);
  if (shortened) {
    // What can stretch becomes shorter instead of being cut, so its end stays round.
    const vec2 left = box.Size() * (1 - share);
    // 200 wide at a fill of 0.25 loses 150 at the end that is not yet reached and keeps 50.
    if (fillWay == FillWay::LeftToRight) box.high.x -= left.x;
    if (fillWay == FillWay::RightToLeft) box.low.x += left.x;
    if (fillWay == FillWay::BottomToTop) box.high.y -= left.y;
    if (fillWay == FillWay::TopToBottom) box.low.y += left.y;
  }
  if (!picture) {
    painter.DrawBox(place, box, seen);
  } else if (stretch) {
    painter.DrawStretched(*picture, place, box, seen);
  } else if (share < 1) {
    painter.DrawFilled(*picture, place, box, seen, share, fillWay);
  } else {
    painter.Draw(*picture, place, box, seen);
  }
}

// ---- Button

void Button::Click() {
  if (!interactable || !Running()) return;
  // Each of the calls may remove the button, so the Ref is asked again before the next.
  const Ref<Button> self = this;
  Owner().Home().controls->selected = &Owner();
  onDown();
  if (self) onUp();
  if (self) onClick();
}

bool Button::Swing(float seconds) {
  constexpr float kLongestStep = 1 / 120.0f, kRest = 0.001f;
  const float goal = pressed ? kPressedSize : 1;
  // Long frames are cut into short steps, 0.02 s into two of 1/120 s and a rest. One step of 0.1 s
  // would throw a pressed button from 1 to 0.28 instead of towards 0.92.
  for (float left = std::min(seconds, 0.1f); left > 0; left -= kLongestStep) {
    const float step = std::min(left, kLongestStep);
    speed += ((goal - shownSize) * kSpring - speed * kDamping) * step;
    shownSize += speed * step;
  }
  // Speed counts too, since the size passes 1 while still swinging.
  if (pressed || std::abs(shownSize - 1) > kRest || std::abs(speed) > kRest * kDamping) return true;
  // Exactly 1, so that the drawing walk leaves out the scaling.
  shownSize = 1;
  speed = 0;
  return false;
}

// ---- Slider

void Slider::OnStart() {
  value = std::clamp(value, std::min(low, high), std::max(low, high));
  PlaceHandle();
}

void Slider::SetValue(float to) {
  to = std::clamp(to, std::min(low, high), std::max(low, high));
  // Compared after clamping: asking for 1.5 when the value already stands at a high of 1 tells
  // nobody.
  const bool changed = to != value;
  value = to;
  PlaceHandle();
  if (changed) onChange(value);
}

Box Slider::Way() const {
  const Control* track = Get<Control>();
  if (!track) return {};
  // The handle stops where the track's round ends begin.
  Box way = track->Area();
  // A way of 400 x 40 lets the handle's middle run from -180 to 180 about its centre.
  const float end = std::min(way.Size().y, way.Size().x) / 2;
  return {{way.low.x + end, way.Centre().y}, {way.high.x - end, way.Centre().y}};
}

void Slider::Follow(vec2 viewPoint) {
  const Control* track = Get<Control>();
  const Box way = Way();
  if (!track || way.Size().x <= 0) return;
  const float part = Clamp01((track->FromView(viewPoint).x - way.low.x) / way.Size().x);
  const float wanted = (high - low) * part;
  // Steps count from `low`. Rounding may pass the end, as with 0 to 1 and a step of 0.6, where 1
  // becomes 1.2; SetValue clamps it.
  SetValue(low + (step > 0 ? std::round(wanted / step) * step : wanted));
}

void Slider::PlaceHandle() {
  // Also right when low is above high: from 10 to 0, a value of 7.5 gives 0.25.
  const float part = high == low ? 0 : (value - low) / (high - low);
  if (fillImage) fillImage->fill = part;
  if (!handle) return;
  const Box way = Way();
  const vec2 middle{way.low.x + way.Size().x * part, way.low.y};
  handle->SetWorldPosition(vec2(Owner().ToWorld() * vec4(middle, 0, 1)));
}
