#pragma once
// Loose skin lies over a wound. A blade cuts it, piece by piece; the finger drives the blade. What
// is below is picked out with tweezers.
//
//   <SkinRemovalWound2_FootASMR Blade="/Tools/blade" Tweezer="/Tools/tweezers">
//     <SkinLayers skin="skin-top" direction="Up" edge="-0.4 -0.3" turn="-17"
//     clip="BladeForTopLayer"/>
#include "scenes/foot/foot_step.h"

struct SkinLayer {
  Ref<TouchSpot> skin;  // with an Animator
  MoveDirection direction = MoveDirection::UpOrDown;
  vec2 edge{0};      // where the blade goes under it, from its middle
  float turn = 0;    // of the blade meanwhile
  std::string clip;  // of the blade, and of the skin
  static void Describe(auto& d) {
    d.Field("skin", &SkinLayer::skin);
    d.Field("direction", &SkinLayer::direction);
    d.Field("edge", &SkinLayer::edge);
    d.Field("turn", &SkinLayer::turn);
    d.Field("clip", &SkinLayer::clip);
  }
};

class SkinStep : public FootStep {
 public:
  Ref<HeldTool> Blade;
  std::vector<SkinLayer> SkinLayers;
  Ref<Object> gesturesAt;  // instead of on the tool, when that lies over another wound
  static void Describe(auto& d) {
    d.Needed("Blade", &SkinStep::Blade);
    d.Field("SkinLayers", &SkinStep::SkinLayers);
    d.Field("gesturesAt", &SkinStep::gesturesAt);
  }

 protected:
  Routine Cut(int number);  // the blade has touched it
  std::vector<Ref<TouchSpot>> Skins() const;
};

// Piece by piece in their order; each is gone once it is cut. Then come coins.
class SkineRemovalController_FootASMR : public SkinStep {
 public:
  static void Describe(auto& d) { SkinStep::Describe(d); }

 protected:
  Routine Script() override;
};

// In any order; tweezers hold each one that is cut, and a swipe to the right takes it away.
class SkinRemovalWound2_FootASMR : public SkinStep {
 public:
  Ref<HeldTool> Tweezer;
  static void Describe(auto& d) {
    SkinStep::Describe(d);
    d.Needed("Tweezer", &SkinRemovalWound2_FootASMR::Tweezer);
  }

 protected:
  Routine Script() override;
  Routine CutAndPull(int number);

 private:
  int LayerCounter = 0;  // those that are gone
};

struct EggInformationWound_FootASMR {
  Ref<TouchSpot> egg;
  Ref<Object> nest;  // closes once it is out
  MoveDirection direction = MoveDirection::Up;
  float turn = 0;  // as it hangs in the tweezers then
  static void Describe(auto& d) {
    d.Field("egg", &EggInformationWound_FootASMR::egg);
    d.Field("nest", &EggInformationWound_FootASMR::nest);
    d.Field("direction", &EggInformationWound_FootASMR::direction);
    d.Field("turn", &EggInformationWound_FootASMR::turn);
  }
};

// Each egg sits tight until the player has pulled for a while.
class TweezerForWounds_FootASMR : public FootStep {
 public:
  Ref<HeldTool> Tweezer;
  std::vector<EggInformationWound_FootASMR> Eggs;
  const Picture* EggSprite = nullptr;  // of an egg that is out
  Ref<Object> gesturesAt;              // as for skin
  bool paysCoins = true;
  static void Describe(auto& d) {
    d.Needed("Tweezer", &TweezerForWounds_FootASMR::Tweezer);
    d.Field("Eggs", &TweezerForWounds_FootASMR::Eggs);
    d.Field("EggSprite", &TweezerForWounds_FootASMR::EggSprite);
    d.Field("gesturesAt", &TweezerForWounds_FootASMR::gesturesAt);
    d.Field("paysCoins", &TweezerForWounds_FootASMR::paysCoins);
  }

 protected:
  Routine Script() override;
  Routine PullOut(int number);
};
