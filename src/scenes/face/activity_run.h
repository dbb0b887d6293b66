#pragma once
// An activity of the face scene: an ailment, and the script by which it is treated.
//
// How to add a kind (face_activities.h lists them):
// 1. assets/templates/face/KIND.xml. Its top object carries the activity's component; below it
//    stand the pictures of the ailment, its spots, and tools that only it uses. `{art}`, `{skin}`,
//    `{hair}` name the person's drawing and colouring. Everything is there from the level's start;
//    pictures of a face keep the drawing's order by themselves.
// 2. A class with the fields that the template fills and a Script(), in a file of what is treated;
//    add it to register.cpp. What is only washed or glued needs no class: wash_run.h, repair.h.
// 3. Tools that several kinds use stand in assets/scenes/Face_ASMR.xml. Tool("KIND") finds any tool
//    by the name of its component. Such names with values of their own are listed in
//    assets/kinds/face.xml.
// 4. Put the kind into a level there, and play it in tests/play.
//
//   Routine FaceHairManager::Script() {
//     const Ref<HeldTool> tweezers = Tool("FaceTweezerDrag");
//     co_await BringIn(tweezers);
//     co_await Touch(tweezers, redHair);
//     ...
//   }  // the end of the script is the end of the activity
//
// All words stand in treatment/step.h.
#include <string>
#include <vector>

#include "engine/sprite/sprite.h"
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
  std::string toolAnimation;  // the tube's clip, without its number
  bool isWiped = true;        // else the glue vanishes by itself, and what it covers heals
  int coinsAtLevel = 0;  // at this place of the menu coins are paid instead of wiping; -1: at all
  int adAtLevel = 0;     // at this place of the menu an ad follows
  bool isSilent = false;
  std::vector<GlueSpot> firstLayerOfRepairGlue;
  static void Describe(auto& d) {
    d.Field("toolAnimation", &RepairGlueData::toolAnimation);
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
  void Ended() override;

  // ---- words of scripts, besides those of Step
  Ref<Tray> TheTray() const;  // it comes with the tool that fills it: TheTray()->ComeIn();
  Routine EmptyTray();        // it goes, with what lies in it
  // The last of an activity: glue on each of the spots, then the tissue, or coins.
  Routine Repair(const RepairGlueData* glue);
  // A tissue comes and wipes all of it away.
  Routine WipeOff(std::vector<Ref<RubFade>> dirt);
  // Any part of the person in play; null when there is none.
  Object* Part(std::string_view name) const;

 private:
  Routine Glue(const RepairGlueData* glue, bool isWiped);
  Routine WipeGlue(const RepairGlueData* glue);
  Routine BringTissue(Ref<HeldTool> tissue);
};
