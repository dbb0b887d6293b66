#pragma once
// A surface is rubbed with a tool: foam is spread or wiped off, a beard is shaved, balm put on. It
// ends as the finger lifts after enough was touched. All that differs is data:
//
//   in kinds   <FaceMaskSoapingController is="RubRun"/>
//              <FaceMaskSpongeController is="RubRun" mode="Wipe"/>
//   its module <FaceMaskSoapingController tool="tool" surfaces="/Character/*/treated/face-foam"/>
#include "scenes/character/module_step.h"

class RubRun : public ModuleStep {
 public:
  std::vector<Ref<Object>> surfaces;  // pictures that are painted in, or wiped off
  std::vector<Ref<Object>> along;     // rubbed, too, but nobody waits for them
  // Of a face past which they stick out: see scratch.h.
  vec2 faceMiddle{0};
  float faceRim = 0;
  ScratchSurface::Mode mode = ScratchSurface::Mode::Paint;
  float share = 0.9f;                  // of each surface that is enough
  std::vector<Ref<Object>> appearing;  // come before the tool does, as foam on a beard
  std::vector<Ref<Object>> covered;    // lie under them, gone when the tool is there
  std::vector<Ref<Object>> offAtEnd;
  std::vector<Ref<Object>> fading;  // from the end on, while the level goes on
  float fadeSeconds = 2;
  std::vector<Ref<Animator>> then;  // take the surfaces off from the end on
  bool untilLifted = true;  // else it ends as soon as enough was touched, each surface for itself
  bool ringed = false;      // each surface, until it is done
  std::vector<Ref<Object>> indications;  // or one for each, which shows where it will be
  bool isLastTreatment = false;          // then comes who gets the make-up
  static void Describe(auto& d) {
    ModuleStep::Describe(d);
    d.Field("surfaces", &RubRun::surfaces);
    d.Field("along", &RubRun::along);
    d.Field("faceMiddle", &RubRun::faceMiddle);
    d.Field("faceRim", &RubRun::faceRim);
    d.Field("mode", &RubRun::mode);
    d.Field("share", &RubRun::share);
    d.Field("appearing", &RubRun::appearing);
    d.Field("covered", &RubRun::covered);
    d.Field("offAtEnd", &RubRun::offAtEnd);
    d.Field("fading", &RubRun::fading);
    d.Field("fadeSeconds", &RubRun::fadeSeconds);
    d.Field("then", &RubRun::then);
    d.Field("untilLifted", &RubRun::untilLifted);
    d.Field("ringed", &RubRun::ringed);
    d.Field("indications", &RubRun::indications);
    d.Field("isLastTreatment", &RubRun::isLastTreatment);
  }

 protected:
  Routine Script() override;
  Routine MarkUntilDone(int surface);
  void Ended() override;
};
