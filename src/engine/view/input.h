#pragma once
// The finger: touches, or the mouse as one touch, and the key S. Positions are in the window's
// view, 1080 x 1920, from the centre, y up.
//
// The first touch drives the pointer; further ones are only counted. When the first lifts the
// pointer ends, also while others stay, and the next new touch takes it. Every beginning and every
// end is seen for a whole frame: a tap within one frame is down in one frame and up in the next.
#include <string>
#include <vector>

#include "engine/base/maths.h"

enum class TouchPhase { Began, Moved, Stationary, Ended, Cancelled };

struct Touch {
  static constexpr long kMouse = -1;  // its touch; fingers count from 0
  long id = 0;
  TouchPhase phase = TouchPhase::Began;
  vec2 place{0};
  bool Left() const { return phase == TouchPhase::Ended || phase == TouchPhase::Cancelled; }
};

class Input {
 public:
  // ---- this frame
  bool Down() const { return down; }    // the first finger touched this frame
  bool Held() const { return held; }    // it is on the screen (also in the frame it touched)
  bool Up() const { return up; }        // it left this frame, or the system took it away
  vec2 Place() const { return place; }  // on the view; where it left when it is gone
  vec2 WorldPlace() const;              // through the main camera
  vec2 WorldPlacePressed() const;       // where it touched; the same
  // Since the last frame, in view units; exactly 0 when still or just pressed.
  vec2 Moved() const { return moved; }
  vec2 WorldMoved() const;  // the same through the main camera
  int TouchCount() const { return int(touches.size()); }
  // Oldest first, with those that left this frame; the count holds them too.
  const std::vector<Touch>& Touches() const { return touches; }
  bool KeyDown(char key) const;  // went down this frame; capitals and small letters are one
  int pressNumber = 0;           // counts the pointer's presses
  int usedPress = 0;             // the last one that has led something
  bool ignoresNew = false;       // what begins to touch now is never seen

  // ---- what happened since the last frame, in order; from the window or a test
  void TouchDown(long id, vec2 place);
  void TouchMove(long id, vec2 place);
  void TouchUp(long id, vec2 place, bool cancelled = false);
  void Key(char key);
  void BeginFrame();  // takes what came in

 private:
  struct Happening {
    enum Kind { Touching, Moving, Leaving, Cancelling } kind;
    long id;
    vec2 place;
  };
  bool Take(const Happening& next);  // false: it must wait for the next frame
  Touch* FindTouch(long id);

  std::vector<Happening> waiting;
  std::string waitingKeys;
  std::vector<Touch> touches;
  std::string keys;
  long pointer = 0;  // the touch that drives it, while held
  vec2 place{0}, pressed{0}, moved{0};
  bool down = false, held = false, up = false;
};
