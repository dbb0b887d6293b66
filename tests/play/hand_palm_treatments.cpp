// What is done on the palm.
#include "play/hand_treatments.h"

// Makes the gestures for the activities on the palm, one method for each, while starting the level
// and waiting for its end is left to the caller. Most repeat one pattern: lead a tool to the next
// spot still armed, work there, and go on as often as there are things to treat. Creaming comes
// last where a method has it, and callus and glass have it as activities of their own.
void HandTreatments::MovingWorms() {
  for (int i = 1; i <= 4; ++i) {
    LeadToNext("tweezers", "Palm/burrows", 2.8f);
    ToDish("tweezers");
  }
}

void HandTreatments::WormHoles() {
  for (int i = 1; i <= 4; ++i) {
    // The group is the same as for the worms, since LeadToNext passes over spots that are no
    // longer armed.
    LeadToNext("pus-remover", "Palm/burrows", 0.4f);
    TapAnywhere();
    finger.Hold(1);
  }
  // Nothing of the burrows may be seen once the holes are treated: a part counts as gone when it
  // is narrower than 0.01. This is checked before the cream goes on.
  for (Sprite* part : world.Find("/Palm/burrows/all")->GetAllBelow<Sprite>())
    EXPECT_LT(part->Bounds().Size().x, 0.01f) << part->picture->name << " is left of a burrow";
  CreamAndWipe("cream-worm-holes");
}

void HandTreatments::Callus() {
  Pick("knife");
  LeadTo("knife", "Palm/callus/layers/1", 0.6f);
  SwipeRight(1.2f);
  Pick("tweezers");
  LeadTo("tweezers", "Palm/callus/layers/1", 0.6f);
  SwipeRight(1.2f);
  // No gesture here: the layers that are left have 2 and then 1 more to go by themselves before
  // the worms are reached.
  finger.Hold(2);
  Picture("by-itself");
  finger.Hold(1);
  Picture("by-itself");
  for (int i = 1; i <= 3; ++i) {
    LeadToNext("tweezers", "Palm/callus/worms", 1.8f);
    ToDish("tweezers");
  }
}

void HandTreatments::CallusCream() { CreamAndWipe("cream-callus"); }

void HandTreatments::Glass() {
  for (int i = 1; i <= 3; ++i) {
    LeadToNext("tweezers", "Palm/glass/shards", 1.8f);
    finger.Press(vec2(0, -4));
    finger.Hold(1.2f);
    finger.Release();
    finger.Hold(0.3f);
    ToDish("tweezers");
  }
}

void HandTreatments::GlassCream() { CreamAndWipe("cream-glass"); }

void HandTreatments::RingFinger() {
  Pick("tweezers");
  for (int i = 1; i <= 3; ++i) {
    LeadToNext("tweezers", "Palm/worms/all", 1.8f);
    ToDish("tweezers");
  }
  Pick("needle");
  for (int i = 1; i <= 3; ++i) {
    LeadToNext("needle", "Palm/ring-finger/pimples", 1.7f);
    TapAnywhere();
  }
  Pick("ring-cutter");
  LeadTo("ring-cutter", "Palm/ring-finger/ring", 0.2f);
  CreamAndWipe("cream-finger");
}

void HandTreatments::PalmWound() {
  CutLayers("wound/layers");
  CreamAndWipe("cream-wound");
}

void HandTreatments::BrokenFinger() {
  // The finger breaks by itself, and the sign for the swipe shows when it has. Swiping before that
  // would come too early, so this waits for the sign and not for a fixed time.
  Await([&] { return world.Find("/Gestures/right")->Active(); }, 6, "the finger to break");
  finger.Hold(0.5f);
  Picture("broken");
  SwipeRight(1.6f);
  LeadTo("finger-bandage", "Palm/broken/finger/bone", 1.5f);
  finger.Tap("Palm/bandage");
  finger.Hold(0.6f);
}
