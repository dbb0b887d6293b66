#pragma once
// A remedy is made on a table of its own: what belongs in it is poured into a bowl and stirred.
#include "engine/sprite/particles.h"
#include "scenes/makeover/makeover_step.h"

struct Ingredient {
  Ref<PressSpot> tool;   // its origin is its mouth
  Ref<Object> contents;  // go out of it
  Ref<Object> mixture;   // and grow in the bowl
  Ref<Particles> stream;
  std::string sound;
  static void Describe(auto& d) {
    d.Field("tool", &Ingredient::tool);
    d.Field("contents", &Ingredient::contents);
    d.Field("mixture", &Ingredient::mixture);
    d.Field("stream", &Ingredient::stream);
    d.Field("sound", &Ingredient::sound);
  }
};

class RemedyMakingGirlAsmr : public MakeoverStep {
 public:
  Ref<Object> remedyScenario;  // the table, where only this step looks
  std::vector<Ingredient> ingredients;
  Ref<Object> overBowl;  // so high they pour
  Ref<PressSpot> simpleSpoon;
  Ref<Animator> mixing;  // its clip "Stir" goes on while the finger moves sideways
  static void Describe(auto& d) {
    MakeoverStep::Describe(d);
    d.Field("remedyScenario", &RemedyMakingGirlAsmr::remedyScenario);
    d.Field("ingredients", &RemedyMakingGirlAsmr::ingredients);
    d.Field("overBowl", &RemedyMakingGirlAsmr::overBowl);
    d.Field("simpleSpoon", &RemedyMakingGirlAsmr::simpleSpoon);
    d.Field("mixing", &RemedyMakingGirlAsmr::mixing);
  }

 protected:
  Routine Script() override;
  Routine Add(const Ingredient* one);
  Routine Pour(const Ingredient* one);
  Routine Stir();
  void Ended() override;
};
