#pragma once
// A step of her make-up: she chooses, it is put on, and she may choose anew.
//
//   Routine LipstickManager::Script() {
//     co_await Choose();                                   // the bar, until the first pick
//     ...
//     co_await Paint(lipstick, Chosen("lips-#-upper"), 0.8f);
//     co_await ChooseAnew();                               // the bar and Next
//   }
//
// All nine people are drawn with the same names of layers. A choice is the number of a look
// (treatment/wear.h), so a step serves everybody, with as many choices as the person has drawn.
#include "scenes/character/module_step.h"

class MakeupStep : public ModuleStep {
 public:
  std::string category;             // of the key that remembers what was unlocked in this level
  std::string picture;              // on the buttons, with # for the number, see art/make-up.xml
  std::vector<std::string> wears;   // her looks that a choice changes: "lips-#"
  std::vector<Choice> items;        // their locks and prices
  View defaultView{{-0.27f, 4.94f}, 15};  // her face
  View view;                        // what is made up
  static void Describe(auto& d) {
    ModuleStep::Describe(d);
    d.Field("category", &MakeupStep::category);
    d.Field("picture", &MakeupStep::picture);
    d.Field("wears", &MakeupStep::wears);
    d.Field("items", &MakeupStep::items);
    d.Field("defaultView", &MakeupStep::defaultView);
    d.Field("view", &MakeupStep::view);
  }
  void OnCheck(std::vector<std::string>& faults) const override;

 protected:
  // The bar until something is taken, which is then `choice`.
  Routine Choose();
  // It stays until Next, and each pick is worn at once. Then she blinks, and is seen as a whole.
  Routine ChooseAnew();
  void OfferChoices(Answer<int> taken);

  static Object& Person();
  static Object& Layer(std::string_view name);  // of hers; throws when there is none
  std::string Chosen(std::string look) const;   // "lips-#-upper" with the choice's number
  void Wear();                                  // the choice
  Routine Paint(Ref<HeldTool> tool, std::string layer, float share);

 private:
  std::vector<Choice> Drawn() const;  // those that this person has
  std::string Key() const;
};
