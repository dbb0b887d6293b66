// How a finger finds its control, and the order in which controls are drawn: one walk serves both.
#include <algorithm>
#include <glm/matrix.hpp>
#include <typeinfo>
#include <unordered_map>

#include "engine/base/log.h"
#include "engine/control/controls.h"
#include "engine/picture/font.h"
#include "engine/picture/painter.h"
#include "engine/view/input.h"
#include "engine/world/world.h"

namespace {
constexpr float kTapRange = 24;  // a finger that moves farther along a row scrolls it
constexpr Colour kDisabled{0.85f, 0.83f, 0.9f, 0.65f};

// What a kind of component means here, found out once for each.
enum class Role : char { None, Control, Clip, Group, Button };

// The answer is kept by the address of the type, so the casts run once per kind and not at every
// step of a walk. ClipBox and ScrollRow are tested before Control because both derive from it and
// would otherwise count as plain controls. Visit relies on the role for its static_casts.
Role RoleOf(const Component& component) {
  static std::unordered_map<const TypeInfo*, Role> known;
  const auto [at, isNew] = known.try_emplace(&component.Type(), Role::None);
  if (isNew) {
    if (dynamic_cast<const ClipBox*>(&component) || dynamic_cast<const ScrollRow*>(&component)) {
      at->second = Role::Clip;
    } else if (dynamic_cast<const Control*>(&component)) {
      at->second = Role::Control;
    } else if (dynamic_cast<const CanvasGroup*>(&component)) {
      at->second = Role::Group;
    } else if (dynamic_cast<const Button*>(&component)) {
      at->second = Role::Button;
    }
  }
  return at->second;
}

// Asks about the component alone; whether its object is active is tested when Visit enters the
// object.
bool Shown(const Component& component) { return component.Alive() && component.Enabled(); }

// By order, then by the place in the tree.
bool DrawnBefore(const Canvas& a, const Canvas& b) {
  if (a.order != b.order) return a.order < b.order;
  const auto path = [](const Canvas& canvas) {
    std::vector<int> steps;
    // Sibling indices from below the root down to the canvas, compared as vectors: {0, 2} comes
    // before {0, 2, 1} and before {1}.
    for (const Object* at = &canvas.Owner(); at->Parent(); at = at->Parent()) {
      steps.insert(steps.begin(), at->SiblingIndex());
    }
    return steps;
  };
  return path(a) < path(b);
}
}  // namespace

void Canvas::OnEnable() { Owner().Home().controls->canvases.push_back(this); }
void Canvas::OnDisable() { std::erase(Owner().Home().controls->canvases, this); }

Controls::Controls() = default;
Controls::~Controls() = default;

Font& Controls::Letters() {
  if (!font) {
    // A font under options.assets wins over the one under GAME_ASSETS.
    const std::filesystem::path name = std::filesystem::path("fonts") / "Fredoka-Bold.ttf";
    const auto own = World::Live().options.assets / name;
    font = std::make_unique<Font>(std::filesystem::exists(own) ? own : GAME_ASSETS / name);
  }
  return *font;
}

// ---- the walk

// What an object has from those above it.
struct Controls::Look {
  Colour tint;
  bool takesPresses = true;
  bool moved = false;  // `toView` is more than nothing
  mat4 toView{1};      // after the object's own place in the world

  // When nothing above has changed the view, the world place is the view place and a matrix
  // product is saved.
  mat4 Place(const Object& object) const {
    return moved ? toView * object.ToWorld() : object.ToWorld();
  }
};

template <class Visitor>
void Controls::Visit(Visitor& visitor) const {
  for (const Ref<Canvas>& canvas : canvases) {
    const Object* parent = canvas ? canvas->Owner().Parent() : nullptr;
    if (!parent || parent->GetAbove<Canvas>()) continue;  // drawn with the one around it
    Look look;
    if (parent->ToWorld() != mat4(1)) {
      look.moved = true;
      // Takes out the place of all that is above the canvas but keeps the canvas's own: with an
      // unscaled parent at x 300 and the canvas at 10 within it, 310 in the world becomes 10 on
      // the view.
      look.toView = glm::inverse(parent->ToWorld());
    }
    Visit(canvas->Owner(), look, visitor);
  }
}

// `look` is a copy, so what an object changes in it reaches its own subtree and not its siblings.
template <class Visitor>
void Controls::Visit(const Object& object, Look look, Visitor& visitor) {
  if (!object.Alive() || !object.Active() || !visitor.Enters(object)) return;
  // Groups and buttons are read in a pass of their own before any control is met, so they affect
  // the controls beside them whatever the order of the components.
  for (const Component* component : object.Components()) {
    const Role role = RoleOf(*component);
    if (role == Role::Group && Shown(*component)) {
      const auto& group = static_cast<const CanvasGroup&>(*component);
      // Nested groups multiply: 0.5 within 0.5 leaves 0.25.
      look.tint.a *= Clamp01(group.alpha);
      // Once a group has refused presses, no group further down can allow them again.
      look.takesPresses &= group.takesPresses;
    } else if (role == Role::Button) {
      const auto& button = static_cast<const Button&>(*component);
      if (!button.interactable) look.tint = look.tint * kDisabled;
      if (button.shownSize != 1 && visitor.kMoving) {
        // About the button's origin, with all that lies on it.
        const mat4 place = object.ToWorld();
        // A place scaled to nothing has no inverse.
        if (glm::determinant(place) != 0) {
          const vec3 size{button.shownSize, button.shownSize, 1};
          // Read from the right: into the button's own space, scaled there, back to the world,
          // then to the view. With the button at x 100 and a size of 0.92, a point at 150 lands on
          // 146.
          look.toView =
              look.toView * place * Placement(vec3(0), vec3(0), size) * glm::inverse(place);
          look.moved = true;
        }
      }
    }
  }
  // The clip holds for the children only; controls on the same object are met before it is
  // entered.
  const Control* clip = nullptr;
  for (const Component* component : object.Components()) {
    const Role role = RoleOf(*component);
    if ((role != Role::Control && role != Role::Clip) || !Shown(*component)) continue;
    const auto& control = static_cast<const Control&>(*component);
    visitor.Meets(control, look);
    if (role == Role::Clip) clip = &control;
  }
  // LeavesClip runs only after an EntersClip that returned true, which keeps the painter's pushes
  // and pops in pairs.
  if (object.children.empty() || (clip && !visitor.EntersClip(*clip, look))) return;
  for (const Object* child : object.children) Visit(*child, look, visitor);
  if (clip) visitor.LeavesClip();
}

// ---- drawing

struct Controls::Drawing {
  static constexpr bool kMoving = true;
  Painter& painter;
  bool Enters(const Object&) const { return true; }
  void Meets(const Control& control, const Look& look) const {
    if (look.tint.a > 0) control.Draw(painter, look.Place(control.Owner()), look.tint);
  }
  bool EntersClip(const Control& clip, const Look& look) const {
    // Tint only loses alpha on the way down, so the whole subtree can be left out.
    if (look.tint.a <= 0) return false;
    painter.PushClip(look.Place(clip.Owner()), clip.Area());
    return true;
  }
  void LeavesClip() const { painter.PopClip(); }
};

void Controls::Draw(Painter& painter) {
  Drawing drawing{painter};
  Visit(drawing);
}

// ---- finding

struct Controls::HitTest {
  static constexpr bool kMoving = false;  // a button is pressed where it lies at rest
  vec2 point;
  const Object* within;  // a full-screen ad, which alone takes presses
  // Overwritten by each later match: the walk goes in drawing order, so the last one is the
  // topmost.
  const Control* hit = nullptr;

  bool Enters(const Object&) const { return true; }
  bool Holds(const Control& control, const Look& look) const {
    const mat4 place = look.Place(control.Owner());
    if (glm::determinant(place) == 0) return false;
    // The point is brought into the control's own space, so a turned or scaled control is tested
    // against its plain box.
    return control.Area().Holds(vec2(glm::inverse(place) * vec4(point, 0, 1)));
  }
  void Meets(const Control& control, const Look& look) {
    if (!look.takesPresses || !control.takesPresses || !Holds(control, look)) return;
    if (!within || control.Owner().IsWithin(within)) hit = &control;
  }
  // Children of a clip cannot be hit where the clip hides them, even if the clip itself takes no
  // presses.
  bool EntersClip(const Control& clip, const Look& look) const { return Holds(clip, look); }
  void LeavesClip() const {}
};

Control* Controls::At(vec2 place) const {
  HitTest test{place, World::Live().fullScreen.Get()};
  Visit(test);
  return const_cast<Control*>(test.hit);
}

bool Controls::OverControl(vec2 place) const { return At(place) != nullptr; }
bool Controls::OverControl() const { return OverControl(World::Live().input->Place()); }

// ---- pressing

void Controls::Presses() {
  const World& world = World::Live();
  const Input& input = *world.input;
  const float seconds = float(world.realNow - before);
  before = world.realNow;
  // Canvases may have changed their order or place.
  const auto inOrder = [](const Ref<Canvas>& a, const Ref<Canvas>& b) {
    return DrawnBefore(*a, *b);
  };
  // Must come before the sorting, whose comparison dereferences both canvases.
  std::erase(canvases, nullptr);
  if (!std::is_sorted(canvases.begin(), canvases.end(), inOrder)) {
    std::stable_sort(canvases.begin(), canvases.end(), inOrder);
  }

  // On the frame of the release Drag still runs first, so button and slider know the last place
  // before Release. A press and release within one frame go straight from Press to Release.
  if (input.Down()) {
    Press(input.Place());
  } else if (input.Held() || input.Up()) {
    Drag(input.Place(), input.Moved(), seconds);
  }
  if (input.Up()) {
    const auto& touches = input.Touches();
    Release(input.Place(), std::any_of(touches.begin(), touches.end(), [&](const Touch& touch) {
              return touch.phase == TouchPhase::Cancelled && touch.place == input.Place();
            }));
  }
  std::erase_if(swinging,
                [&](const Ref<Button>& button) { return !button || !button->Swing(seconds); });
}

void Controls::Press(vec2 place) {
  const World& world = World::Live();
  // Emptied before the search, so a press on nothing leaves no earlier control held.
  held = {};
  Control* control = At(place);
  if (!control) return;
  Object& object = control->Owner();
  held.control = control;
  held.from = place;
  held.row = object.GetAbove<ScrollRow>();
  held.button = object.Get<Button>();
  held.slider = object.Get<Slider>();
  // The finger may take a slider by its way or by its handle; other controls below the slider do
  // not move it.
  if (!held.slider) {
    Slider* around = object.GetAbove<Slider>();
    if (around && around->handle == &object) held.slider = around;
  }
  // The list is fixed at the press: these same components hear of the drag and the release,
  // wherever the finger goes.
  for (Component* component : object.Components()) {
    const unsigned wants = component->Type().wants;
    if (wants & (kWantsPress | kWantsDrag | kWantsRelease)) held.listeners.push_back(component);
  }
  selected = &object;

  if (held.row) held.row->speed = 0;
  if (held.slider && (!held.slider->interactable || !world.Takes(*held.slider)))
    held.slider = nullptr;
  // A held slider takes the finger from the row around it, so moving the handle does not scroll.
  if (held.slider) {
    held.row = nullptr;
    held.slider->Follow(place);
  }
  if (held.button && (!held.button->interactable || !world.Takes(*held.button)))
    held.button = nullptr;
  if (held.button) {
    held.button->pressed = true;
    swinging.push_back(held.button);
    held.button->onDown();
  }
  TellListeners(kWantsPress, &Component::OnPress);
}

void Controls::Drag(vec2 place, vec2 moved, float seconds) {
  const World& world = World::Live();
  if (held.row && world.Takes(*held.row)) {
    // Only the way along the row counts: in a horizontal one, 25 units sideways start the
    // scrolling, 24 do not, nor does moving up or down. Once started, it lasts until the release.
    const vec2 way = place - held.from;
    if (!held.scrolls && std::abs(held.row->vertical ? way.y : way.x) > kTapRange) {
      held.scrolls = held.row->dragged = true;
      LetGo();
    }
    if (held.scrolls) held.row->Drag(moved, seconds);
  }
  if (held.slider && world.Takes(*held.slider)) held.slider->Follow(place);
  // Sliding off, or under another control, lets the button spring back; coming back presses it
  // again.
  if (held.button) held.button->pressed = world.Takes(*held.button) && At(place) == held.control;
  TellListeners(kWantsDrag, &Component::OnDrag);
}

void Controls::LetGo() {
  // Emptied before onUp runs, so a second LetGo for the same press, as Release makes after
  // scrolling, does nothing.
  const Ref<Button> button = std::exchange(held.button, nullptr);
  if (!button) return;
  button->pressed = false;
  if (World::Live().Takes(*button)) button->onUp();
}

void Controls::Release(vec2 place, bool cancelled) {
  const World& world = World::Live();
  const Ref<Button> button = held.button;
  // Worked out before onUp and the listeners run, since they may move or remove what lies under
  // the finger.
  const bool over = button && !held.scrolls && !cancelled && At(place) == held.control;
  if (held.row) held.row->dragged = false;
  LetGo();
  TellListeners(kWantsRelease, &Component::OnRelease);
  // The press is over before onClick runs; `button` was copied above for that reason.
  held = {};
  // What was told of the release may have changed everything.
  if (over && button && button->interactable && world.Takes(*button)) button->onClick();
}

void Controls::TellListeners(unsigned wanted, void (Component::*call)()) {
  // A copy, so the loop stays valid if a listener causes `held` to change. Each one is tested just
  // before its call, as an earlier one may have removed it.
  const auto listeners = held.listeners;
  for (const Ref<Component>& listener : listeners) {
    if (!listener || !(listener->Type().wants & wanted) || !World::Live().Takes(*listener))
      continue;
    Guarded(listener->KindName() + " on " + listener->Owner().Path(),
            [&] { (listener.Get()->*call)(); });
  }
}
