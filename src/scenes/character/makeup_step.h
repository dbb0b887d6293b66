#pragma once
// A step of her make-up: she chooses, it is put on, and she may choose anew.
//
//   Routine LipstickManager::Script() {
//     co_await Choose();                                   // the bar, until the first pick
//     ...
//     co_await Paint(lipstick, "lips-#-upper", "hint-upper-lip", 0.8f);
//     co_await ChooseAnew();                               // the bar, and Next
//   }
//
// All nine people are drawn with the same names of layers. A choice is the number of a look
// (treatment/wear.h), so a step serves everybody, with as many choices as the person has drawn.
#include "engine/sprite/particles.h"
#include "engine/sprite/sprite.h"
#include "scenes/character/module_step.h"

// An outline on her shows where something is painted or put on, as long as this lives. It breathes.
class Outline {
 public:
  explicit Outline(Thing line);

 private:
  const Shown line;
  const Pulse breath;
};

class MakeupStep : public ModuleStep {
 public:
  std::string category;            // of the key that remembers what was unlocked in this level
  std::string picture;             // on the buttons, with # for the number, see art/make-up.xml
  std::vector<std::string> wears;  // her looks that a choice changes: "lips-#"
  std::vector<Choice> items;       // their locks and prices
  std::vector<Choice> pair;        // the same for a person with two to choose from
  View defaultView{{-0.27f, 4.94f}, 15};  // her face
  View view;  // what is made up; of brows and lids the right one, and the left one mirrors it
  static void Describe(auto& d) {
    ModuleStep::Describe(d);
    d.Field("category", &MakeupStep::category);
    d.Field("picture", &MakeupStep::picture);
    d.Field("wears", &MakeupStep::wears);
    d.Field("items", &MakeupStep::items);
    d.Field("pair", &MakeupStep::pair);
    d.Field("defaultView", &MakeupStep::defaultView);
    d.Field("view", &MakeupStep::view);
  }
  void OnCheck(std::vector<std::string>& faults) const override;

 protected:
  // The bar until something is taken, which is then `choice`.
  Routine Choose();
  // It stays until Next, and each pick is worn at once. Then she blinks, and is seen as a whole.
  Routine ChooseAnew();
  // The same when both sides are done, or the left one is left out: first all is put on.
  Routine FinishBothSides();
  void TryOn();  // the bar, from now on; each pick is worn at once
  int Choices() const { return int(Drawn().size()); }

  View ViewOf(const std::string& side) const;  // "right" or "left"
  static Object& Person();
  static Object& Layer(std::string_view name);  // of hers; throws when there is none
  std::string Chosen(std::string look) const;   // "lips-#-upper" with the choice's number
  bool Has(const std::string& look) const;      // the choice is drawn with that layer
  virtual void Wear();                          // the choice

  // That layer of hers, until so much of it is painted. The outline, one for all choices or with a
  // # for each of them, shows where.
  Routine Paint(Ref<HeldTool> tool, std::string layer, std::string outline, float share);
  // A white part of a tool gets the colour that is painted with it.
  void TakeColour(Ref<Sprite> part, std::string layer) const;
  // So does what a brush has on it, its "load", and the powder that falls off.
  void Load(Ref<HeldTool> brush, std::string layer) const;
  // The palette, with the colours of these layers, comes with its brush, which dips, and goes.
  Routine Dip(Ref<HeldTool> brush, Ref<Object> palette, std::vector<std::string> layers);
  Routine GetReady(Ref<HeldTool> brush);  // it glides beside what is painted

 private:
  std::vector<Choice> Drawn() const;  // those that this person has
  std::string Key() const;
};
