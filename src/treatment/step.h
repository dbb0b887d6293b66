#pragma once
// A step of a treatment, told by one script from its beginning to its end:
//
//   Routine Splinter::Script() {
//     co_await BringIn(tweezers);
//     co_await Touch(tweezers, splinter);          // a hand shows the way, the player leads them
//     co_await Reach(tweezers, splinter);          // they take hold by themselves
//     co_await Collect(tweezers, splinter, tray);  // the player again
//   }
//
// The script's end is the step's end; a skip calls End() earlier. Only the first end counts. It
// stops the script wherever it is, so that its guards put things right, sends home the tools that
// are still there, and takes back what was offered. A part of a script can be skipped: what follows
// it stands in a routine of its own, and SkipTo or OfferSkip goes there.
//
// Which word?
//   a tool comes, from out of sight or from a tray     BringIn, Pick; it goes: SendOut
//   it is led to a spot; to several, one by one        Touch; TreatAll, or TouchAny and TakeTouched
//   it goes over many spots, each answers at once      TouchEach
//   it works by itself                                 Reach, any tween, PlayClip
//   it carries something away                          Collect, or Hang and LayDown; LetFall
//   it rubs: strokes that uncover and hide pictures    Wash (wash.h)
//     one picture until it is gone, or is painted      Rub
//     patches that fade (rub_fade.h)                   Wipe, WipeAll
//   the finger taps a thing; several; holds one        Press; PressEach; HoldThrough
//     touches, swipes or holds anywhere                Squeeze; Swipe; Scrub drives a clip (way.h)
//   the player chooses one, or tries them on           Choose; OfferChoices
//     goes on, leaves something out, watches a video   PressNext; OfferSkip; OfferReward
//   waiting                                            Seconds, a tween, WaitOnClock, Run
//   showing                                            FadeIn, Gesture, PanTo, BehindBlack
//   praising                                           Cheer, AllIsTreated, PayCoins
//
// Guards last until the end of their block, or of the script:
//   Marker, Pulse    a ring around the next spot; it breathes    CloseUp   the camera is near
//   Shown, Hidden    something is on, or off                     Visit     something comes and goes
//   Beneath          a tool is drawn right under something
//   Errand           the player has something to do, and a hand shows it (errand.h)
//   Armed            a tool stays in the hand from word to word  LoopingSound
//   AtLast           whatever else must be put right
//
// More of what scripts use: Wear puts a look on (wear.h), a PaintedPart takes a brush's colour,
// EyesShut keeps eyes shut (eyes_manager.h). Tilt and SidewaysPan stand beside a tool in its file.
//
// A thing is told by the object or by any of its components (thing.h). Four rules come with
// routines: references are passed by value; each await stands alone in its statement; no word is
// given a list in braces, but one that has a name, or std::vector<...>(...); what `?:` chooses for
// a word gets a name first, if it is no number. What happens at a spot may capture only `this`,
// pointers and numbers (answer.h).
#include <functional>
#include <string>
#include <vector>

#include "engine/motion/animator.h"
#include "engine/motion/tween.h"
#include "engine/sprite/scratch.h"
#include "treatment/answer.h"
#include "treatment/armed.h"
#include "treatment/at_last.h"
#include "treatment/beneath.h"
#include "treatment/camera_transition_manager.h"
#include "treatment/choice_bar.h"
#include "treatment/errand.h"
#include "treatment/face_audio_manager.h"
#include "treatment/held_tool.h"
#include "treatment/marker.h"
#include "treatment/press_spot.h"
#include "treatment/pulse.h"
#include "treatment/rub_fade.h"
#include "treatment/shown.h"
#include "treatment/thing.h"
#include "treatment/tool_tray.h"
#include "treatment/touch_spot.h"
#include "treatment/tray.h"
#include "treatment/ui_manager.h"
#include "treatment/visit.h"
#include "treatment/wash.h"
#include "treatment/way.h"

class Step : public Component {
 public:
  Event<> onEnd;
  static void Describe(auto& d) {
    d.Field("onEnd", &Step::onEnd);
    d.Operation("Begin", &Step::Begin);
    d.Operation("End", &Step::End);
  }
  static Step* Live();  // the last one begun of those that run; null when none does

  void Begin();
  void End();
  bool Runs() const { return runs; }

 protected:
  virtual Routine Script() = 0;
  // Leaves the script wherever it is, as End() does, and goes on with that one:
  //   SkipTo([this] { return CloseHoles(); });
  void SkipTo(const std::function<Routine()>& rest);
  virtual void Ended() {}  // before onEnd
  // Another step as a part of this one, which ends with it.
  Routine Run(Ref<Step> step);

  // ---- a tool comes and goes
  // It slides in; the word ends when it is there. It can be taken from the next word on, which
  // shows the player what to do with it.
  Routine BringIn(Ref<HeldTool> tool);
  void SendOut(Ref<HeldTool> tool);
  // Its tip goes there by itself, or so far beside it, as before a prick.
  Tween Reach(Ref<HeldTool> tool, Thing place, float seconds = 0.5f, vec2 beside = vec2(0));
  // A tray comes with that icon, the player taps it, the tray goes.
  Routine Pick(Ref<ToolTray> tray, std::string item);
  // The scene's tool of that kind, by the name of its component; throws when there is none.
  Ref<HeldTool> Tool(std::string_view kind) const;

  // ---- it is led to spots
  // The player may take the tool and leads it to the spot, around which a ring turns; or around
  // another thing, or around none. Then the script has it, where it is; a finger that stays down
  // gets it back at the next such word.
  Routine Touch(Ref<HeldTool> tool, Ref<TouchSpot> spot) { return Touch(tool, spot, spot); }
  Routine Touch(Ref<HeldTool> tool, Ref<TouchSpot> spot, Thing ringed);
  // To any of them, each in a ring. TakeTouched tells which one it was, and takes it off the list.
  Routine TouchAny(Ref<HeldTool> tool, std::vector<Ref<TouchSpot>> spots);
  static Ref<TouchSpot> TakeTouched(std::vector<Ref<TouchSpot>>& spots);
  // To all of them, in any order; at each the tool does what `treat` tells, a script that is given
  // the spot's number: co_await TreatAll(tweezers, worms, &Worms::PullOut);
  template <class Self>
  Routine TreatAll(Ref<HeldTool> tool, std::vector<Ref<TouchSpot>> spots,
                   Routine (Self::*treat)(int)) {
    return TreatEach(tool, std::move(spots), [self = static_cast<Self*>(this), treat](int number) {
      return (self->*treat)(number);
    });
  }
  // Over all of them without a pause; each answers at once, those left out at the end.
  Routine TouchEach(Ref<HeldTool> tool, std::vector<Ref<TouchSpot>> spots, Answer<Object&> answer,
                    int leftOut = 0);
  // The player takes the tool, with the thing on it, to the tray, until it lies there; the tool
  // glides home by itself. The tray needs a TouchSpot beside it.
  Routine LayDown(Ref<HeldTool> tool, Thing thing, Ref<Tray> tray);
  // The tool has hold of what came out and takes it along, and the player lays it into the dish.
  Routine Collect(Ref<HeldTool> tool, Thing thing, Ref<Tray> dish);
  static void Open(Ref<HeldTool> tool);  // by its clip; nobody waits for that
  void LetFall(Thing thing);             // out of the picture, and it is gone

  // ---- it rubs
  // Strokes over counted places, see wash.h. However it ends, the pictures are then whole or gone.
  Routine Wash(const WashStep* step);
  // The pictures are wiped off, or painted in, as wide as the tip, until that share of each was
  // touched, which is cheered, and, if wanted, the finger has lifted. However it ends, they are
  // then gone or whole.
  Routine Rub(Ref<HeldTool> tool, std::vector<Ref<Object>> pictures, ScratchSurface::Mode mode,
              float share, bool untilLifted = false);
  Routine Rub(Ref<HeldTool> tool, Thing picture, ScratchSurface::Mode mode, float share,
              bool untilLifted = false) {
    return Rub(tool, std::vector<Ref<Object>>(1, picture), mode, share, untilLifted);
  }
  float rubbedShare = 0;  // of the last picture, by the player himself
  // Rubs until the patch is gone. The tool stays in the hand when the script has armed it itself,
  // as a tissue that goes from one patch to the next: `const Armed free(tissue);`.
  Routine Wipe(Ref<HeldTool> tool, Ref<RubFade> patch);
  Routine WipeAll(Ref<HeldTool> tool, std::vector<Ref<RubFade>> patches);  // in any order

  // ---- the bare finger; none of this counts on a button
  // A hand taps what is to be pressed. The other words are given a gesture that shows them.
  Routine Press(Ref<PressSpot> thing);
  // In any order; each answers once.
  Routine PressEach(std::vector<Ref<PressSpot>> things, Answer<Object&> answer);
  // The clip goes on only while the thing is held.
  Routine HoldThrough(Ref<PressSpot> thing, Ref<Animator> animator, std::string clip,
                      Ref<Object> gesture);
  // So many fingers on the screen at once, wherever they are. Those that are down already will do,
  // once the player has seen why. The mouse or the key S does for all of them.
  Routine Squeeze(Ref<Object> gesture, int fingers = 1);
  // One movement that way (way.h). A finger that is down already will do.
  Routine Swipe(Way way, Ref<Object> gesture);
  bool Swiped(Way way) const;  // in this frame
  // The clip goes on only while a finger moves that way, or holds: see way.h.
  Routine Scrub(Ref<Animator> animator, std::string clip, const Scrubbing& how);
  Routine Scrub(Ref<Animator> animator, std::string clip, Scrubbing&& how) = delete;
  // From now on that happens at each press, wherever it is; nobody waits for it.
  Routine AtEachPress(Answer<> answer);

  // ---- time
  // The animator is on until the clip is over.
  Routine PlayClip(Ref<Animator> animator, std::string clip);
  Routine WaitOnClock(float seconds);  // that is seen, and ticks

  // ---- choices and ways on
  // A row of pictures, until one is taken: `choice` is its number, from 1.
  Routine Choose(std::vector<Choice> choices, std::string key = "", int worn = 0);
  int choice = 0;
  // A row that stays while the script goes on, until its end or the next row. Each one that is
  // taken answers at once: the player tries them on, and presses Next.
  void OfferChoices(std::vector<Choice> choices, std::string key, Answer<int> taken, int worn = 0);
  Routine PressNext();
  // A button that goes on with that part of the script, or ends the step. It goes with the script.
  void OfferSkip(std::function<Routine()> rest = {}, SkipFor price = SkipFor::Free);
  // A panel that offers that for a video; `reward` follows it.
  void OfferReward(const Gift& gift, Action reward, Action declined = {});
  void WithdrawOffers();

  // ---- what is seen and heard
  Routine Arrive();  // of what is pressed where it comes to, with the sound
  // One of the scene's gestures, /Gestures/right, hold, tap ..., on that thing or so far beside
  // it, but well inside the view. It hides least on the tool at work.
  Ref<Object> Gesture(const std::string& name, Thing at, vec2 beside = vec2(0)) const;
  void Cheer(Thing at);                  // a small thing is done: bells, and stars around it
  Routine PayCoins(bool withAd = true);  // until they are collected
  // Nothing is left to treat. Who leaves at the coins that may follow has played the level, if it
  // closes with this step.
  void AllIsTreated();
  static Tween FadeIn(Thing picture, float seconds);  // one that was off
  Tween PanTo(View view, float seconds = 0.5f);       // the camera rests there from now on
  // The screen turns black, that happens unseen, and it is back.
  Routine BehindBlack(Answer<> unseen, float seconds = 0.5f);
  void Play(std::string_view sound);
  void Vibrate();        // something gives way
  void VibrateSoftly();  // something is pressed

 private:
  Routine RunToEnd(Routine script);
  void StopScript();
  Routine TreatEach(Ref<HeldTool> tool, std::vector<Ref<TouchSpot>> spots,
                    std::function<Routine(int)> treat);
  bool IsFirst(const Ref<Object>& gesture);  // in this step; those of one name are one
  bool runs = false, knowsTray = false;
  std::vector<Ref<HeldTool>> knownTools;  // they have come before
  std::vector<std::string> knownGestures;
  std::vector<Ref<HeldTool>> tools;  // those that came in and did not go yet
};
