#pragma once
// Her hair is washed: soap rubs foam on, blob by blob, the shower rinses it off, and a tissue dries
// what is wet.
#include "scenes/old_face/old_face_step.h"

// Blobs of foam come or go where the tool is.
//
//   <Hair_Soap_Controller tool="soap" foam="..." alpha="1" fades="shampoo"/>
class Foam : public OldFaceStep {
 public:
  Ref<HeldTool> tool;
  Ref<Object> foam;  // each below it is a blob with a TouchSpot
  float alpha = 1;   // of a blob where the tool has been
  float fadeSeconds = 0.3f;
  int leftOut = 6;    // nobody should hunt for the last of so many
  Ref<Object> shows;  // under the foam, from the beginning on
  Ref<Object> fades;  // at the first touch
  static void Describe(auto& d) {
    OldFaceStep::Describe(d);
    d.Needed("tool", &Foam::tool);
    d.Field("foam", &Foam::foam);
    d.Field("alpha", &Foam::alpha);
    d.Field("fadeSeconds", &Foam::fadeSeconds);
    d.Field("leftOut", &Foam::leftOut);
    d.Field("shows", &Foam::shows);
    d.Field("fades", &Foam::fades);
  }

 protected:
  Routine Treat() override;
  void Touched(Object& blob);
};

//   <Hair_Tissue_Controller tool="tissue" wet="wet"/>          a patch that is rubbed away
class Hair_Tissue_Controller : public OldFaceStep {
 public:
  Ref<HeldTool> tool;
  Ref<RubFade> wet;
  static void Describe(auto& d) {
    OldFaceStep::Describe(d);
    d.Needed("tool", &Hair_Tissue_Controller::tool);
    d.Field("wet", &Hair_Tissue_Controller::wet);
  }

 protected:
  Routine Treat() override;
};

// A bottle is led to the crown of her head and pours by itself.
//
//   <Hair_Shampoo_Controller tool="bottle" place="crown" leans="115" shampooPin="bottle/lid"
//                            shampooDrops="drop" shampooLayer="..."/>
class Hair_Shampoo_Controller : public OldFaceStep {
 public:
  Ref<HeldTool> tool;
  Ref<TouchSpot> place;
  Ref<Object> shampooPin, shampooDrops;  // the bottle's pump, and what comes out
  Ref<Object> shampooLayer;              // on the hair
  float leans = 0;
  std::string sound = "Hair Liquird Dropper";
  static void Describe(auto& d) {
    OldFaceStep::Describe(d);
    d.Needed("tool", &Hair_Shampoo_Controller::tool);
    d.Field("place", &Hair_Shampoo_Controller::place);
    d.Field("shampooPin", &Hair_Shampoo_Controller::shampooPin);
    d.Field("shampooDrops", &Hair_Shampoo_Controller::shampooDrops);
    d.Field("shampooLayer", &Hair_Shampoo_Controller::shampooLayer);
    d.Field("leans", &Hair_Shampoo_Controller::leans);
    d.Field("sound", &Hair_Shampoo_Controller::sound);
  }

 protected:
  Routine Treat() override;
};
