#pragma once
// Controls: pictures, text, buttons, sliders and scrolling rows on a canvas that is laid out for
// 1080 x 1920 and fitted to the window. A canvas has its centre at 0, y up, as has Input::Place().
// Controls are drawn in tree order, parents first.
//
//   <object name="Hud"><Canvas/>
//     <object name="home" at="-460 860">
//       <Image picture="controls:button-home"/>
//       <Button><onClick call="/Levels.GoHome"/></Button>
//     </object>
//   </object>
//
// The topmost control that takes presses gets the press, and nothing below it does, its parents
// included: an opaque panel or a lock over a button keeps the finger from it. A picture or label on
// a button lets the finger through when it is marked takesPresses="false", as texts are from the
// start. Colliders are not covered by controls; tools that care ask OverControl().
#include <memory>
#include <string>
#include <vector>

#include "engine/picture/picture.h"
#include "engine/world/component.h"

class Font;
class Painter;

// The root of a tree of controls, with 1 drawing unit to a unit. It keeps its place on the screen
// wherever its parents are. One within another is drawn in its place there, whatever its order.
class Canvas : public Component {
 public:
  int order = 0;  // among canvases; all lie over the world
  static void Describe(auto& d) { d.Field("order", &Canvas::order); }
  void OnEnable() override;
  void OnDisable() override;
};

// Fades and blocks everything below its object, and what is beside it.
class CanvasGroup : public Component {
 public:
  float alpha = 1;
  bool takesPresses = true;
  static void Describe(auto& d) {
    d.Field("alpha", &CanvasGroup::alpha);
    d.Field("takesPresses", &CanvasGroup::takesPresses);
  }
};

// What has a size on a canvas. Components beside it get OnPress, OnDrag and OnRelease of a finger
// on it, as they would of one on a collider.
class Control : public Component {
 public:
  vec2 size{0};              // 0: the picture's own
  vec2 pivot{0.5f, 0.5f};    // the share of the size that stands on the object's origin
  bool takesPresses = true;  // false: presses go through to what lies below
  static void Describe(auto& d) {
    d.Field("size", &Control::size);
    d.Field("pivot", &Control::pivot);
    d.Field("takesPresses", &Control::takesPresses);
  }
  virtual vec2 Size() const { return size; }
  virtual Box Area() const;  // about the object's origin
  bool Holds(vec2 viewPoint) const;
  vec2 ViewPlace() const;               // of its middle, where a finger would press it
  vec2 FromView(vec2 viewPoint) const;  // in the object's own space
  // `place` leads to the view; `tint` comes from groups and disabled buttons around.
  virtual void Draw(Painter&, const mat4& /*place*/, Colour /*tint*/) const {}

 protected:
  mat4 ToView() const;
};

enum class FillWay { LeftToRight, RightToLeft, BottomToTop, TopToBottom, Clockwise };
template <>
inline const EnumNames<FillWay> namesOf<FillWay> = {{"LeftToRight", FillWay::LeftToRight},
                                                    {"RightToLeft", FillWay::RightToLeft},
                                                    {"BottomToTop", FillWay::BottomToTop},
                                                    {"TopToBottom", FillWay::TopToBottom},
                                                    {"Clockwise", FillWay::Clockwise}};

// A picture; without one a plain box of its colour.
class Image : public Control {
 public:
  const Picture* picture = nullptr;
  Colour colour;
  float fill = 1;
  FillWay fillWay = FillWay::LeftToRight;
  bool stretch = false;     // its middle stretches to `size`, its ends keep their form
  bool keepAspect = false;  // as large as fits into `size`
  static void Describe(auto& d) {
    Control::Describe(d);
    d.Field("picture", &Image::picture);
    d.Field("colour", &Image::colour);
    d.Field("fill", &Image::fill);
    d.Field("fillWay", &Image::fillWay);
    d.Field("stretch", &Image::stretch);
    d.Field("keepAspect", &Image::keepAspect);
  }
  vec2 Size() const override;
  void Draw(Painter&, const mat4& place, Colour tint) const override;
};

enum class Align { Left, Centre, Right };
template <>
inline const EnumNames<Align> namesOf<Align> = {
    {"Left", Align::Left}, {"Centre", Align::Centre}, {"Right", Align::Right}};

// With a width in `size` it wraps between words, and what is still too large for `size` is written
// smaller. Without one it grows from the object's origin to the side that `align` leaves free.
class Text : public Control {
 public:
  std::string text;   // \n starts a new line
  float height = 48;  // of the letters' line
  Colour colour;
  Colour outline{0, 0, 0, 0};
  float outlineWidth = 0;
  Align align = Align::Centre;
  Text();
  ~Text() override;
  static void Describe(auto& d) {
    Control::Describe(d);
    d.Field("text", &Text::text);
    d.Field("height", &Text::height);
    d.Field("colour", &Text::colour);
    d.Field("outline", &Text::outline);
    d.Field("outlineWidth", &Text::outlineWidth);
    d.Field("align", &Text::align);
  }
  void SetNumber(double value);  // shortest: "25", "25.5"
  vec2 Size() const override;
  Box Area() const override;
  void Draw(Painter&, const mat4& place, Colour tint) const override;

 private:
  struct Layout;
  const Layout& Written() const;  // worked out anew when something changed
  mutable std::unique_ptr<Layout> layout;
};

// Needs a Control beside it (an Image, usually). Pressed, it shrinks a little; released over it, it
// clicks. The finger may slide off and come back meanwhile.
class Button : public Component {
 public:
  bool interactable = true;  // false: it takes the press, dims and does nothing
  Event<> onClick;
  Event<> onDown, onUp;  // at once at the press; at the release wherever it is
  static void Describe(auto& d) {
    d.Field("interactable", &Button::interactable);
    d.Field("onClick", &Button::onClick);
    d.Field("onDown", &Button::onDown);
    d.Field("onUp", &Button::onUp);
    d.Operation("Click", &Button::Click);
  }
  void Click();  // as a finger would; nothing when not interactable

 private:
  friend class Controls;
  bool Swing(float seconds);  // of its size; false when it has come to rest
  bool pressed = false;
  float shownSize = 1, speed = 0;
};

// A handle on a way; the control beside it is the way.
class Slider : public Component {
 public:
  float low = 0, high = 1, value = 0;
  float step = 0;  // the finger gives multiples of it; 0: any value
  Ref<Object> handle;
  Ref<Image> fillImage;  // filled up to the handle
  bool interactable = true;
  Event<float> onChange;
  static void Describe(auto& d) {
    d.Field("low", &Slider::low);
    d.Field("high", &Slider::high);
    d.Field("value", &Slider::value);
    d.Field("step", &Slider::step);
    d.Field("handle", &Slider::handle);
    d.Field("fillImage", &Slider::fillImage);
    d.Field("interactable", &Slider::interactable);
    d.Field("onChange", &Slider::onChange);
  }
  void SetValue(float to);  // clamped; tells onChange when it changed
  void OnStart() override;

 private:
  friend class Controls;
  void Follow(vec2 viewPoint);
  void PlaceHandle();
  Box Way() const;  // of the handle's middle
};

// Lays its active children out in rows and lets the finger scroll them; shows only what is inside.
// Few children stand in the middle. A tap still reaches them, a drag does not.
class ScrollRow : public Control {
 public:
  bool vertical = false;
  float spacing = 20;
  int perLine = 1;  // children side by side across the way of scrolling
  vec2 cell{0};     // 0: each child's own size
  static void Describe(auto& d) {
    Control::Describe(d);
    d.Field("vertical", &ScrollRow::vertical);
    d.Field("spacing", &ScrollRow::spacing);
    d.Field("perLine", &ScrollRow::perLine);
    d.Field("cell", &ScrollRow::cell);
  }
  void ScrollTo(const Object& child);  // brings it to the middle, as far as there is more to see
  float scrolled = 0;                  // from the first child on
  void OnStart() override;
  void OnLateFrame() override;

 private:
  friend class Controls;
  void Drag(vec2 moved, float seconds);  // on the view
  void LayOut();
  float speed = 0, farthest = 0;
  bool dragged = false;
};

// Cuts everything below its object to its rectangle, which may be turned.
class ClipBox : public Control {
 public:
  ClipBox() { takesPresses = false; }
  static void Describe(auto& d) { Control::Describe(d); }
};

class Controls {
 public:
  Controls();
  ~Controls();
  // Presses of this frame on controls: buttons, sliders, rows.
  void Presses();
  // Whether a control that takes presses lies at that place of the view (the finger's by default).
  bool OverControl() const;
  bool OverControl(vec2 place) const;
  Control* At(vec2 place) const;  // the topmost that takes presses
  Ref<Object> selected;           // the control pressed last, already while its listeners run
  void Draw(Painter& painter);    // all canvases, over the world
  Font& Letters();                // read at first use

 private:
  friend class Canvas;
  friend class Button;
  struct Look;
  struct HitTest;
  struct Drawing;
  template <class Visitor>
  void Visit(Visitor& visitor) const;
  template <class Visitor>
  static void Visit(const Object& object, Look look, Visitor& visitor);

  void Press(vec2 place);
  void Drag(vec2 place, vec2 moved, float seconds);
  void Release(vec2 place, bool cancelled);
  void LetGo();  // of the button, without a click
  void TellListeners(unsigned wanted, void (Component::*call)());

  std::vector<Ref<Canvas>> canvases;  // in the order of drawing
  struct Held {
    Ref<Control> control;
    Ref<Button> button;
    Ref<Slider> slider;
    Ref<ScrollRow> row;
    std::vector<Ref<Component>> listeners;
    vec2 from{0};
    bool scrolls = false;
  } held;
  std::vector<Ref<Button>> swinging;
  std::unique_ptr<Font> font;
  double before = 0;
};
