#pragma once
// Clips, the files in assets/clips. An animator plays them on its object and what lies below it.
//
//   <clips default="Idle" art="tools-grip">
//     <clip name="Idle"/>
//     <clip name="Squeeze" then="Idle">
//       <move object="tube" by="0 -0.3" for="0.4"/>
//       <move object="tube" by="0 0.3" for="0.2" ease="OutBack"/>  begins when the one above has
//       ended <turn by="20" for="0.3" back="true" times="3"/>     the animator's object, there and
//       back <scale object="cap" to="1 0.1" at="0.5" for="0.1"/> <fade object="drop" from="0"
//       to="1" at="0.5" for="0.5"/> <show object="drop" at="0.5"/>  <hide object="drop" at="1"/>
//       <picture object="tube" to="tube-empty" at="0.9"/>
//       <event call="OnSqueezeEnd" with="2"/>     at the clip's end unless it says `at`
//     </clip>
//   </clips>
//
// A file is a set of clips of which an animator plays one at a time; `default` (else the first) is
// played when nothing else was asked for. A clip lasts until its last change or event, or `seconds`
// if that is longer; `loop="true"` plays it without end, `then` names the clip that follows it.
//
// Changes: move, turn, scale, fade, fill, picture, show, hide.
//   object      a path from the animator's object; without it that object itself
//   to          the goal: a local place "x y", a turn about z or "x y z", a size "1.2" or "x y", a
//               share from 0 to 1; `_` for a number leaves it as it is
//   by          the same, counted from where the thing is by then; sizes are multiplied
//   from        where it starts; without it from where it is
//   at, for     when it begins (without it when the one above, of the same kind and object, has
//               ended) and how long it takes (0.5 s)
//   ease        as for tweens
//   back        true: there and back again within that time
//   times       how often
// Where many values follow each other, a track lists them:
//   <track object="lid" of="scale"> <key at="0" to="1 0.1"/> <key at="0.2" to="1"/> </track>
// of: place, turn, scale, alpha, fill, picture, on; keys have `at`, `to` or `by`, `ease`.
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/data.h"
#include "engine/base/maths.h"
#include "engine/motion/tween.h"

struct Picture;

enum class ClipProperty { Place, Turn, Scale, Alpha, Fill, Picture, On };

struct ClipKey {
  float at = 0;
  vec3 value{0};
  bool counted[3] = {true, true, true};  // from where the thing stood when the clip began
  Ease ease = Ease::OutQuad;             // on the way to this key
  const Picture* picture = nullptr;

  vec3 Value(ClipProperty property, vec3 start) const;
};

struct ClipTrack {
  std::string object;  // path from the animator's object
  ClipProperty property = ClipProperty::Place;
  std::vector<ClipKey> keys;  // by time
  std::string where;          // file and line

  bool Jumps() const { return property == ClipProperty::Picture || property == ClipProperty::On; }
  int KeyAt(float time) const;  // the last at or before that time; -1 before the first
  vec3 At(float time, vec3 start) const;
};

// A call of an operation by its name, on the first component beside the animator that knows it.
struct ClipEvent {
  std::string clip;
  std::string call;
  std::optional<std::string> with;  // its argument
  float at = 0;
  std::string where;  // file and line
};

struct Clip {
  std::string name;
  float seconds = 0;
  bool loop = false;
  std::string then;
  std::vector<ClipTrack> tracks;
  std::vector<ClipEvent> events;  // by time
};

struct ClipSet {
  std::string name;
  std::vector<Clip> clips;
  int start = 0;  // the default clip

  const Clip* Find(std::string_view name) const;
  std::vector<std::string> Names() const;
};

ClipSet ReadClips(const DataNode& file, const std::string& name);
