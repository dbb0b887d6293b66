#pragma once
// The last treatment of a level: a tattoo. The player sees the design, colours its parts with the
// gun, one after the other, and sees it on the guest. Two buttons then close the level; there is no
// finish panel.
//
//   <TattooController hintBox="hint-box" skinShow="skin" tattooGun="gun" ...>
//     <designs picture="makeover-tattooed:design-2"/>      its parts: template tattoo-design, n="2"
//     <partInformation> <individualPartColors picture="controls:colour-1" colour="#e23b57"/> ...
#include "scenes/makeover/makeover_step.h"
#include "treatment/painted_part.h"

struct TattooDesign {
  const Picture* picture = nullptr;  // coloured
  std::string order = "1 2 3";       // in which its parts are drawn
  static void Describe(auto& d) {
    d.Field("picture", &TattooDesign::picture);
    d.Field("order", &TattooDesign::order);
  }
};

struct TattooColour {
  const Picture* picture = nullptr;
  Colour colour{1, 1, 1, 1};
  static void Describe(auto& d) {
    d.Field("picture", &TattooColour::picture);
    d.Field("colour", &TattooColour::colour);
  }
};

struct IndividualPartInformation {
  std::vector<TattooColour> individualPartColors;
  static void Describe(auto& d) {
    d.Field("individualPartColors", &IndividualPartInformation::individualPartColors);
  }
};

class TattooController : public MakeoverStep {
 public:
  Ref<Object> hintBox;
  Ref<Sprite> hintBoxRefImage;
  Ref<Object> skinShow;  // the skin from near
  Ref<HeldTool> tattooGun;
  Ref<Sprite> tattooGunInnerSprite;   // takes the colour
  std::vector<TattooDesign> designs;  // one of them by chance
  std::vector<IndividualPartInformation> partInformation;
  std::vector<Ref<Object>> tattooPointsReferences;  // where it ends up, one of them by chance
  float sizeOnBody = 0.34f;
  Ref<Object> replayNextPanel;
  static void Describe(auto& d) {
    MakeoverStep::Describe(d);
    d.Field("hintBox", &TattooController::hintBox);
    d.Field("hintBoxRefImage", &TattooController::hintBoxRefImage);
    d.Field("skinShow", &TattooController::skinShow);
    d.Needed("tattooGun", &TattooController::tattooGun);
    d.Field("tattooGunInnerSprite", &TattooController::tattooGunInnerSprite);
    d.Field("designs", &TattooController::designs);
    d.Field("partInformation", &TattooController::partInformation);
    d.Field("tattooPointsReferences", &TattooController::tattooPointsReferences);
    d.Field("sizeOnBody", &TattooController::sizeOnBody);
    d.Field("replayNextPanel", &TattooController::replayNextPanel);
    d.Operation("EndActivity", &TattooController::EndActivity);
    d.Operation("ReplayActivity", &TattooController::ReplayActivity);
  }

  // ---- the buttons that close the level
  void EndActivity();
  void ReplayActivity();

 protected:
  Routine Script() override;
  void ShowSkin(int number);
  Routine ColourPart(int number);
  Routine Paint(Ref<PaintedPart> part);
  bool IsDone(Ref<PaintedPart> part) const;  // enough for Next
  Routine EndTattooPainting();
  void PutOnBody();
  Routine EndGame();

 private:
  Ref<Object> design;
  Colour selectedColor{1, 1, 1, 1};
  int lifted = 0;  // the gun, so often in this part
};
