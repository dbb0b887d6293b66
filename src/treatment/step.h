#pragma once
// A step of a treatment, told by one script from its beginning to its end:
//
//   Routine FaceHairManager::Script() {
//     co_await BringIn(tweezers);
//     co_await Touch(tweezers, hair);          // until the player has led them there
//     co_await PlayClip(pull, "Pull");
//     tweezers->Hang(*hair);
//     co_await LayDown(tweezers, hair, tray, place);
//     SendOut(tweezers);
//   }
//
// The script's end is the step's end; a skip calls End() earlier. Only the first end counts. It
// stops the script wherever it is, so that its guards put things right (lent.h, pulse.h), and sends
// home the tools that are still there.
//
// A part of a script can be skipped: what follows it stands in a routine of its own, and SkipTo
// goes there.
//
// Words take references by value, and each await stands alone in its statement. No word is given a
// list in braces: write std::vector<...>(...) or name it first.
#include <functional>
#include <string>
#include <vector>

#include "engine/animator.h"
#include "engine/component.h"
#include "treatment/face_audio_manager.h"
#include "treatment/held_tool.h"
#include "treatment/press_spot.h"
#include "treatment/rub_fade.h"
#include "treatment/touch_spot.h"
#include "treatment/tray.h"

// How something is laid on a tray: where the tool stops to let go, in its home, and where the thing
// lies.
struct TrayPlace {
  vec3 tool{0};
  float toolTurn = 0;
  vec3 thing{0};
  float thingTurn = 0;
  static void Describe(auto& d) {
    d.Field("tool", &TrayPlace::tool);
    d.Field("toolTurn", &TrayPlace::toolTurn);
    d.Field("thing", &TrayPlace::thing);
    d.Field("thingTurn", &TrayPlace::thingTurn);
  }
};

// The player can use something while this lives; what was armed before stays so.
template <class T>
class Armed {
 public:
  explicit Armed(Ref<T> thing) : thing(std::move(thing)), was(this->thing->IsArmed()) {
    this->thing->Arm();
  }
  ~Armed() {
    if (thing && !was) thing->Disarm();
  }
  Armed(const Armed&) = delete;

 private:
  Ref<T> thing;
  bool was;
};

class Step : public Component {
 public:
  Event<> onEnd;
  static void Describe(auto& d) {
    d.Field("onEnd", &Step::onEnd);
    d.Operation("Begin", &Step::Begin);
    d.Operation("End", &Step::End);
  }

  void Begin();
  void End();
  bool Runs() const { return runs; }
  void ClipIsOver() { clipIsOver = true; }  // by an event of the clip that PlayClip waits for

 protected:
  virtual Routine Script() = 0;
  // Leaves the script wherever it is, as End() does, and goes on with that one:
  //   SkipTo([this] { return CloseHoles(); });
  void SkipTo(const std::function<Routine()>& rest);
  virtual void Ended() {}      // before onEnd
  virtual void SpotTouched();  // a tool has come to where it was wanted: no hint any more

  // ---- words of scripts: what the player does
  // The tool slides in; the word ends when it is there. It can be taken from the next Touch on.
  Routine BringIn(Ref<HeldTool> tool);
  void SendOut(Ref<HeldTool> tool);
  // The player may take the tool and leads it to the spot. Then neither can be touched; a finger
  // that stays down has the tool again at the next word.
  Routine Touch(Ref<HeldTool> tool, Ref<TouchSpot> spot);
  // To all of them in any order; `leftOut` may be missing. What was touched is told by
  // WasTouched().
  Routine TouchAll(Ref<HeldTool> tool, std::vector<Ref<TouchSpot>> spots, int leftOut = 0);
  // Rubs until the patch is gone. The tool stays in the hand when the script has armed it itself,
  // as a tissue that goes from one patch to the next: `const Armed free(tissue);`.
  Routine Wipe(Ref<HeldTool> tool, Ref<RubFade> patch);
  Routine WipeAll(Ref<HeldTool> tool, std::vector<Ref<RubFade>> patches);  // in any order
  // The player takes the tool, with the thing on it, to the tray, where it is laid down; the tool
  // goes back to its rest. The tray needs a TouchSpot beside it.
  Routine LayDown(Ref<HeldTool> tool, Ref<Object> thing, Ref<Tray> tray, TrayPlace place);
  // The animator is on until the clip is over, or an event of it says so.
  Routine PlayClip(Ref<Animator> animator, std::string clip);
  // So many fingers on the screen at once, or the key S.
  Routine Squeeze(int fingers = 1);
  // The player presses the thing.
  Routine Press(Ref<PressSpot> thing);
  // The clip goes on only while the thing is held.
  Routine HoldThrough(Ref<PressSpot> thing, Ref<Animator> animator, std::string clip);

  // ---- words of scripts: what tells the player what to do, and that it was right
  // BringIn with a sound, the hint to take the tool, and at the first press the one that says what
  // to do with it. The hand of that one glides to `goal`, when one is given.
  Routine BringIn(Ref<HeldTool> tool, std::string hint, std::string howTo,
                  Ref<Object> goal = nullptr);
  // The same for what is pressed where it comes to.
  Routine Arrive(std::string hint);
  // From the scene's table (indication_manager.h), which also says from where to where the hand
  // glides unless it is told here.
  void Hint(std::string_view id, const Object* from = nullptr, const Object* to = nullptr);
  void StopHint();
  void Play(std::string_view sound) { FaceAudioManager::Instance->Play(sound); }
  void Vibrate();        // something gives way
  void VibrateSoftly();  // something is pressed

  // The scene's tool of that kind, by the name of its component; throws when there is none.
  Ref<HeldTool> Tool(std::string_view kind) const;

 private:
  Routine RunToEnd(Routine script);
  void StopScript();
  bool runs = false, clipIsOver = false;
  std::vector<Ref<HeldTool>> tools;  // those that came in and did not go yet
};
