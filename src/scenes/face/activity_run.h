#pragma once
// An activity of the face scene: an ailment, and the script by which it is treated.
//
// How to add a kind (face_activities.h lists them):
// 1. assets/templates/face/KIND.xml. Its top object carries the activity's component; below it stand the
//    pictures of the ailment, its spots, and tools that only it uses. `{art}`, `{skin}`, `{hair}` name the
//    person's drawing and colouring. Everything is there from the level's start; pictures of a face keep the
//    drawing's order by themselves.
// 2. A class with the fields that the template fills and a Script(), in a file of what is treated; add it to
//    register.cpp. What is only washed or only glued needs no class: see wash.h and repair.h.
// 3. Tools that several kinds use stand in assets/scenes/Face_ASMR.xml. Tool("KIND") finds any tool by the name
//    of its component. Such names with values of their own are listed in assets/kinds/face.xml.
// 4. Put the kind into a level there, and play it in tests/play.
//
//   Routine FaceHairManager::Script() {
//     const Ref<HeldTool> tweezers = Tool("FaceTweezerDrag");
//     co_await BringIn(tweezers, "Tweezer", "Tweezer Face Hair");   // hints: take it; bring it there
//     co_await Touch(tweezers, redHair);
//     ...
//   }                                          // the end of the script is the end of the activity
//
// More words stand in treatment/step.h. Guards put things right however a script ends: Pulse (the next spot
// breathes), Lent (a tool moves in the spot's own places), LoopingSound, CloseUp (the camera is near).
#include <string>
#include <vector>

#include "engine/sprite.h"
#include "treatment/face_audio_manager.h"
#include "treatment/lent.h"
#include "treatment/pulse.h"
#include "treatment/step.h"

// Places that are closed with glue, one after another, and wiped. A spot is the picture of the glue, masked,
// with these below it: the mask that its clip moves, and the marker that is seen while it waits.
struct GlueSpot {
  Ref<Object> spot;
  std::string animation;             // its number among the clips
  std::vector<Ref<Sprite>> heals;    // skin that gets well with it
  static void Describe(auto& d) {
    d.Field("spot", &GlueSpot::spot);
    d.Field("animation", &GlueSpot::animation);
    d.Field("heals", &GlueSpot::heals);
  }
};
struct RepairGlueData {
  std::string toolAnimation;         // the tube's clip, without its number
  std::string hint, tissueHint;      // how to use tube and tissue
  bool isWiped = true;               // else the glue vanishes by itself, and what it covers heals
  int coinsAtLevel = 0;              // at this place of the menu coins are paid instead of wiping; -1: at all
  bool isSilent = false;
  std::vector<GlueSpot> firstLayerOfRepairGlue;
  static void Describe(auto& d) {
    d.Field("toolAnimation", &RepairGlueData::toolAnimation);
    d.Field("hint", &RepairGlueData::hint);
    d.Field("tissueHint", &RepairGlueData::tissueHint);
    d.Field("isWiped", &RepairGlueData::isWiped);
    d.Field("coinsAtLevel", &RepairGlueData::coinsAtLevel);
    d.Field("isSilent", &RepairGlueData::isSilent);
    d.Field("firstLayerOfRepairGlue", &RepairGlueData::firstLayerOfRepairGlue);
  }
};

class ActivityRun : public Step {
 public:
  // Parts of the person that the ailment takes the place of ("lips", "hair-front"): hidden until its end.
  std::vector<std::string> covers;
  static void Describe(auto& d) {
    Step::Describe(d);
    d.Field("covers", &ActivityRun::covers);
  }

  virtual void LayOut();             // when the level begins

 protected:
  void Ended() override;             // the level goes on
  void SpotTouched() override;       // no hint any more

  // ---- words of scripts, besides those of Step
  Ref<HeldTool> Tool(std::string_view kind) const;
  Ref<Tray> TheTray() const;
  using Step::BringIn;
  // With a sound, the hint to take it, and at the first press the one that says what to do with it.
  // The hand of that one glides to `goal`, when one is given.
  Routine BringIn(Ref<HeldTool> tool, std::string hint, std::string howTo, Ref<Object> goal = nullptr);
  // The same for what is pressed where it comes to; see Visit.
  Routine Arrive(std::string hint);
  // From where and to where the hand glides stands in the hints' table unless it is told here.
  void Hint(std::string_view id, const Object* from = nullptr, const Object* to = nullptr);
  void StopHint();
  void Play(std::string_view sound) { FaceAudioManager::Instance->Play(sound); }
  // A small thing is done: bells, and stars around the place.
  void Cheer(Object& at);
  void Vibrate();                    // something gives way
  void VibrateSoftly();              // something is pressed
  // Glue on each of the spots, then the tissue, or coins.
  Routine Repair(const RepairGlueData* glue);
  // A tissue comes and wipes all of it away.
  Routine WipeOff(std::vector<Ref<RubFade>> dirt);
  Routine PayCoins();                // the level waits until they are collected
  // Any part of the person in play; null when there is none.
  Object* Part(std::string_view name) const;

 private:
  Routine Glue(const RepairGlueData* glue, bool isWiped);
  Routine WipeGlue(const RepairGlueData* glue);
};

// A thing that is pressed, not carried, is in the picture while this lives. It has tweens "NAME Come In" and
// "NAME Come Out".
class Visit {
 public:
  Visit(Component& thing, std::string name);
  ~Visit();
  Visit(const Visit&) = delete;

 private:
  Ref<Object> thing;
  std::string name;
};

// The camera is near the face while this lives.
class CloseUp {
 public:
  explicit CloseUp(float size, const Object* spot = nullptr);   // which is seen, wherever it is
  ~CloseUp();
  CloseUp(const CloseUp&) = delete;
};
