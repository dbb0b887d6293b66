#pragma once
// Her eyes: the swollen one pops and is dressed, a cotton bud takes the crumbs beside it away, and
// a box holds new lenses for both.
#include "scenes/old_face/old_face_step.h"

// What lies in a tray at first, then on the eye.
struct EyeDressing {
  Ref<PressSpot> tool;
  Ref<Object> onEye;
  static void Describe(auto& d) {
    d.Field("tool", &EyeDressing::tool);
    d.Field("onEye", &EyeDressing::onEye);
  }
};

// A touch anywhere pops the swelling; then the player taps one dressing after another.
//
//   <SwellEyeController pinchIndication="hint" swellEye="..." splash="...">
//     <dressings tool="pad" onEye="/Level/old-woman/treated/bandage"/>
class SwellEyeController : public OldFaceStep {
 public:
  Ref<Object> pinchIndication;
  Ref<Object> swellEye, splash;
  std::vector<EyeDressing> dressings;
  static void Describe(auto& d) {
    OldFaceStep::Describe(d);
    d.Field("pinchIndication", &SwellEyeController::pinchIndication);
    d.Field("swellEye", &SwellEyeController::swellEye);
    d.Field("splash", &SwellEyeController::splash);
    d.Field("dressings", &SwellEyeController::dressings);
  }

 protected:
  Routine Treat() override;
  Routine Pop();
  Routine LayOn(const EyeDressing* dressing);
};

//   <Cotton_Bud_Controller tool="bud" place="place" crumbs="/Level/old-woman/treated/eye-crumbs"/>
class Cotton_Bud_Controller : public OldFaceStep {
 public:
  Ref<HeldTool> tool;
  Ref<TouchSpot> place;
  Ref<Object> crumbs;
  std::vector<Ref<RubFade>> dirts;  // wiped off instead of the crumbs, when there are any
  static void Describe(auto& d) {
    OldFaceStep::Describe(d);
    d.Needed("tool", &Cotton_Bud_Controller::tool);
    d.Field("place", &Cotton_Bud_Controller::place);
    d.Field("crumbs", &Cotton_Bud_Controller::crumbs);
    d.Field("dirts", &Cotton_Bud_Controller::dirts);
  }

 protected:
  Routine Treat() override;
};

struct BoxedLens {
  Ref<Object> lens, lid;  // in the box
  Ref<Object> newEye, oldEye;
  static void Describe(auto& d) {
    d.Field("lens", &BoxedLens::lens);
    d.Field("lid", &BoxedLens::lid);
    d.Field("newEye", &BoxedLens::newEye);
    d.Field("oldEye", &BoxedLens::oldEye);
  }
};

// One tap, and they fly into her eyes, one after the other.
//
//   <Eye_Lens_Change_Controller box="box" heartParticles="hearts">
//     <lenses lens="box/lens-left" lid="box/lens-cap-left" newEye="..." oldEye="..."/>
class Eye_Lens_Change_Controller : public OldFaceStep {
 public:
  Ref<PressSpot> box;  // has tweens "Lens Box Come In" and "Lens Box Come Out"
  std::vector<BoxedLens> lenses;
  Ref<Particles> heartParticles;
  static void Describe(auto& d) {
    OldFaceStep::Describe(d);
    d.Field("box", &Eye_Lens_Change_Controller::box);
    d.Field("lenses", &Eye_Lens_Change_Controller::lenses);
    d.Field("heartParticles", &Eye_Lens_Change_Controller::heartParticles);
  }

 protected:
  Routine Treat() override;
  Routine PutIn(const BoxedLens* lens);
};
