#pragma once
// An activity of the face scene: an ailment, and the script by which it is treated.
//
// How to add a kind (face_activities.h lists them):
// 1. assets/templates/face/KIND.xml. Its top object carries the activity's component; below it
//    stand the pictures of the ailment, its spots, and tools that only it uses. `{art}`, `{skin}`,
//    `{hair}` name the person's drawing and colouring. Everything is there from the level's start;
//    pictures of a face keep the drawing's order by themselves.
// 2. A class with the fields that the template fills and a Script(), in a file of what is treated;
//    add it to register.cpp. What is only washed or only glued needs no class: see wash.h, repair.h.
// 3. Tools that several kinds use stand in assets/scenes/Face_ASMR.xml. Tool("KIND") finds any tool
//    by the name of its component. Such names with values of their own are listed in
//    assets/kinds/face.xml.
// 4. Put the kind into a level there, and play it in tests/play.
//
//   Routine FaceHairManager::Script() {
//     const Ref<HeldTool> tweezers = Tool("FaceTweezerDrag");
//     // With two hints: take it; bring it there.
//     co_await BringIn(tweezers, "Tweezer", "Tweezer Face Hair");
//     co_await Touch(tweezers, redHair);
//     ...
//   }  // the end of the script is the end of the activity
//
// More words stand in treatment/step.h. Guards put things right however a script ends: Pulse and
// Marker (the next spot breathes, in a turning ring), Lent (a tool moves in the spot's own places),
// LoopingSound, CloseUp (the camera is near).
#include <string>
#include <vector>

#include "engine/sprite.h"
#include "treatment/face_audio_manager.h"
#include "treatment/lent.h"
#include "treatment/marker.h"
#include "treatment/pulse.h"
#include "treatment/step.h"

// Places that are closed with glue, one after another, and wiped. A spot is the picture of the
// glue, masked, with the mask below it that its clip moves.
struct GlueSpot {
  Ref<Object> spot;
  std::string animation;           // its number among the clips
  std::vector<Ref<Sprite>> heals;  // skin that gets well with it
  static void Describe(auto& d) {
    d.Field("spot", &GlueSpot::spot);
    d.Field("animation", &GlueSpot::animation);
    d.Field("heals", &GlueSpot::heals);
  }
};
struct RepairGlueData {
  std::string toolAnimation;     // the tube's clip, without its number
  std::string hint, tissueHint;  // how to use tube and tissue
  bool isWiped = true;           // else the glue vanishes by itself, and what it covers heals
  int coinsAtLevel = 0;  // at this place of the menu coins are paid instead of wiping; -1: at all
  int adAtLevel = 0;     // at this place of the menu an ad follows
  bool isSilent = false;
  std::vector<GlueSpot> firstLayerOfRepairGlue;
  static void Describe(auto& d) {
    d.Field("toolAnimation", &RepairGlueData::toolAnimation);
    d.Field("hint", &RepairGlueData::hint);
    d.Field("tissueHint", &RepairGlueData::tissueHint);
    d.Field("isWiped", &RepairGlueData::isWiped);
    d.Field("coinsAtLevel", &RepairGlueData::coinsAtLevel);
    d.Field("adAtLevel", &RepairGlueData::adAtLevel);
    d.Field("isSilent", &RepairGlueData::isSilent);
    d.Field("firstLayerOfRepairGlue", &RepairGlueData::firstLayerOfRepairGlue);
  }
};

class ActivityRun : public Step {
 public:
  // Parts of the person that the ailment takes the place of ("lips", "hair-front"): hidden until
  // its end.
  std::vector<std::string> covers;
  static void Describe(auto& d) {
    Step::Describe(d);
    d.Field("covers", &ActivityRun::covers);
  }

  virtual void LayOut();  // when the level begins

 protected:
  void Ended() override;  // the level goes on

  // ---- words of scripts, besides those of Step
  Ref<Tray> TheTray() const;
  Routine EmptyTray();  // it slides away and comes back
  // A small thing is done: bells, and stars around the place.
  void Cheer(Object& at);
  // Glue on each of the spots, then the tissue, or coins.
  Routine Repair(const RepairGlueData* glue);
  // A tissue comes and wipes all of it away.
  Routine WipeOff(std::vector<Ref<RubFade>> dirt);
  Routine PayCoins();  // the level waits until they are collected
  // Any part of the person in play; null when there is none.
  Object* Part(std::string_view name) const;

 private:
  Routine Glue(const RepairGlueData* glue, bool isWiped);
  Routine WipeGlue(const RepairGlueData* glue);
  Routine BringTissue(Ref<HeldTool> tissue, std::string howTo, Ref<Object> goal);
};

// A thing that is pressed, not carried, is in the picture while this lives. It has tweens "NAME
// Come In" and "NAME Come Out".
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
  explicit CloseUp(float size, const Object* spot = nullptr);  // which is seen, wherever it is
  ~CloseUp();
  CloseUp(const CloseUp&) = delete;
};
