// What is done on the back of the hand, some of it on the palm as well.
#include "play/hand_treatments.h"

// Makes the gestures for the activities on the back of the hand, one method for each, without
// starting a level or waiting for its end. Wash, BlackHeads and Pimples build their paths from
// side and so serve the palm too; the others name the back or pass a bare name on to a helper.
// Each method counts on its activity being live when it is called.
void HandTreatments::Wash() {
  RubOver("SoapHandASMR", side + "/bubbles");
  RubOver("ShowerHandASMR", side + "/bubbles");
}

void HandTreatments::BlackHeads() {
  for (int i = 1; i <= 6; ++i) {
    LeadToNext("remover", side + "/blackheads", 0.3f);
    finger.Press(vec2(0, -4));
    finger.Hold(2);
    finger.Release();
    ToDish("plucker");
  }
}

void HandTreatments::Pimples() {
  // The two sides differ in number: 5 on "Back", 4 on any other side. One round too many would
  // find nothing armed and fail in LeadToNext.
  const int count = side == "Back" ? 5 : 4;
  for (int i = 1; i <= count; ++i) {
    LeadToNext("needle", side + "/pimples", 1.2f);
    TapAnywhere();
    finger.Hold(0.4f);
  }
}

void HandTreatments::Marks() { CreamAndWipe("cream-marks"); }

void HandTreatments::Worms() {
  Pick("tweezers");
  for (int i = 1; i <= 4; ++i) {
    LeadToNext("tweezers", "Back/worms/all", 1.8f);
    ToDish("tweezers");
  }
  Pick("gel-tube");
  finger.Hold(1);
  Picture("gel");
  finger.Press(vec2(0, -1));
  finger.Hold(1.5f);
  Picture("gel-squeezed");
  finger.Release();
  // The places of the gel are rubbed twice, first to spread it and then with the tissue to wipe it
  // off.
  RubOver("spreader", "Back/gel/spread");
  Pick("tissue");
  RubOver("tissue", "Back/gel/spread");
}

void HandTreatments::Wound1() {
  Pick("tweezers");
  for (int i = 1; i <= 3; ++i) {
    LeadToNext("tweezers", "Back/wound-1/plugs", 0.6f);
    finger.Tap(vec2(1, -3));
    finger.Hold(1.3f);
    ToDish("tweezers");
  }
  CutLayers("wound-1/layers");
  CreamAndWipe("cream-wound-1");
}

void HandTreatments::Wound2() {
  Pick("tweezers");
  for (int i = 1; i <= 7; ++i) {
    LeadToNext("tweezers", "Back/wound-2", 0.6f);
    if (!Armed("tweezers")) finger.Tap(vec2(1, -3));  // it holds a plug; worms come at once
    finger.Hold(0.8f);
    ToDish("tweezers");
  }
  // The coins come between the plugs and the layers, so they have to be collected here for the
  // knife to be reached.
  CollectCoins();
  CutLayers("wound-2/layers");
  CreamAndWipe("cream-wound-2");
}

void HandTreatments::Damage() { CreamAndWipe("cream-damage"); }

void HandTreatments::Thumb() {
  Pick("needle");
  LeadTo("needle", "Back/thumb/swelling", 0.8f);
  finger.Tap(vec2(0, -4));
  finger.Hold(0.5f);
  Picture("squeezed");
  LeadTo("thumb-bandage", "Back/thumb/red", 1.5f);
  finger.Tap("Back/thumb-bandage");
  finger.Hold(0.4f);
}
