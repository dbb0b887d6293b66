#pragma once
// Cream is drawn over what is sore until it covers it, and wiped off again with a tissue; what it
// lay on is healed.
//
//   <object name="marks">
//     <CreamStep tray="/Tools/icons" icon="cream-tube" tube="/Tools/tube" cream="/Back/cream"
//                heals="/Back/marks"/>
//     <TissueStep tray="/Tools/icons" icon="tissue" tissue="/Tools/tissue" cream="/Back/cream"/>
//   </object>
//
// The cream is a picture that is off at first, with a MaskGroup beside it. The places that count
// lie below it, each with a TouchSpot. The tube has a Trail beside it. Without a tray the tools
// come in by themselves.
#include "treatment/step.h"

class CreamStep : public Step {
 public:
  Ref<ToolTray> tray;
  std::string icon = "cream-tube";
  Ref<HeldTool> tube;
  Ref<Object> cream;
  std::vector<Ref<Object>> heals;  // gone under the cream; they shine until then
  int leftOut = 3;                 // places that the tube may miss
  static void Describe(auto& d) {
    Step::Describe(d);
    d.Field("tray", &CreamStep::tray);
    d.Field("icon", &CreamStep::icon);
    d.Needed("tube", &CreamStep::tube);
    d.Field("cream", &CreamStep::cream);
    d.Field("heals", &CreamStep::heals);
    d.Field("leftOut", &CreamStep::leftOut);
  }

 protected:
  Routine Script() override;

 private:
  WashStep covering;
};

class TissueStep : public Step {
 public:
  Ref<ToolTray> tray;
  std::string icon = "tissue";
  Ref<HeldTool> tissue;
  Ref<Object> cream;
  std::vector<Ref<Object>> heals;  // gone as the tissue comes
  float FadeValue = 0.1f;          // the cream loses so much at each place, until a fifth is left
  int paysUpTo = -1;               // coins at the end, if not more activities of the level are over
  static void Describe(auto& d) {
    Step::Describe(d);
    d.Field("tray", &TissueStep::tray);
    d.Field("icon", &TissueStep::icon);
    d.Needed("tissue", &TissueStep::tissue);
    d.Field("cream", &TissueStep::cream);
    d.Field("heals", &TissueStep::heals);
    d.Field("FadeValue", &TissueStep::FadeValue);
    d.Field("paysUpTo", &TissueStep::paysUpTo);
  }

 protected:
  Routine Script() override;
  void Ended() override;

 private:
  void FadeTo(float alpha);
  float currentFadeValue = 1;  // of the cream
};
