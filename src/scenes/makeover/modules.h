#pragma once
// The treatments of the makeover scenes by their names, and what each one is made of:
//
//   <GameManagerGirlAsmr>
//     <modules name="ContourApply" is="contour" art="makeover-girl"/>
//     <steps name="Tattoo" is="tattoo"/>                                 that are no module
//
// `is` names a file of templates/makeover; all other attributes are its variables.
#include <string>
#include <vector>

#include "services/sole_instance.h"

// clang-format off
#define MAKEOVER_MODULES(X)                                                                  \
  /* the girl */                                                                             \
  X(PimplesModule) X(SpoiledEye) X(SpoiledLips) X(EyeMucusRemoval) X(LensReplacing)          \
  X(RemedyMaking) X(GreenMaskApplying) X(GreenMaskRemoving) X(WhiteMaskApplying)             \
  X(WhiteMaskRemoving) X(FoundationModule) X(DarkCircle) X(ContourApply) X(Blush) X(EyeBrow) \
  X(EyeLash) X(LipStick) X(EyeColor) X(Hairs)                                                \
  /* the lady */                                                                             \
  X(PimplesModuleBlackLady) X(EyeTreatmentBlackLady) X(GreenMaskApplyingBlackLady)           \
  X(GreenMaskRemovingBlackLady) X(WhiteMaskApplyingBlackLady) X(WhiteMaskRemovingBlackLady)  \
  X(FoundationModuleBlackLady) X(DarkCircleBlackLady) X(BlushBlackLady) X(EyeBrowBlackLady)  \
  X(EyeLashBlackLady) X(LipStickBlackLady) X(EyeColorBlackLady) X(HairsBlackLady)            \
  X(BeardCuttingBlackLady) X(LipsChangingBlackLady) X(WormsRemovingBlackLady)                \
  X(EarRingsBlackLady)                                                                       \
  /* the tattooed man */                                                                     \
  X(TattooCleaningTattooedMale) X(BeardShavingModule) X(BeardRemovingModule)                 \
  X(GreenMaskApplyingTattooedMale) X(GreenMaskRemovingTattooedMale)                          \
  X(DarkCirclesRemovingTattooedMale) X(ContourApplyTattooedMale)                             \
  X(BlushApplyingTattooedMale) X(EyeBrowApplyingTattooedMale) X(EyeLashApplyingTattooedMale) \
  X(EyeMakeupTattooedMale) X(HairChangeTattooedMale) X(TattooRemovingWithCreamModule)        \
  X(TattooRemovingCreamWithTissueModule) X(SugarCoatingModule) X(BalmCoatingModule)          \
  X(LipstickApplyingTattooedMale) X(HairSprayingModule)                                      \
  /* the man */                                                                              \
  X(PiercingModuleBlackMale) X(PiercingMarksRemovingModuleBlackMale)                         \
  X(InjectionModuleBlackGuy) X(BeardRemovingBlackMale) X(WhiteFaceMaskApplyingBlackMale)     \
  X(WhiteFaceMaskRemovingBlackMale) X(DarkCircleRemovingBlackMale) X(BlushApplyingBlackMale) \
  X(EyeBrowBlackMale) X(EyeLashBlackMale) X(LensReplacingBlackMale) X(BalmCoatingBlackMale)  \
  X(HairChangeBlackMale) X(NoseChangeBlackMale)                                              \
  /* an armpit */                                                                            \
  X(PimplesModuleArmPit) X(WormRemovalModuleArmPit) X(SprayInsectRemovalModuleArmPit)        \
  X(WaxModuleArmPit) X(WormsMarksRemovalModuleArmPit) X(GreenMaskModuleArmPit)               \
  /* a foot */                                                                               \
  X(PimplesModuleFoot) X(RazorModuleFoot) X(PimpleMarksRemovingModuleFoot)                   \
  X(NailsTreatmentFoot)                                                                      \
  /* an eye from near: the right one */                                                      \
  X(PimpleModuleRightEye) X(WormRemovalRightEye) X(WormsMarksRightEye)                       \
  X(EyeTreatmentRightEye) X(LensReplacingRightEye) X(EyeMucusRightEye)                       \
  /* the left one */                                                                         \
  X(EyeMucusRemovingLeftEye) X(SpoiledEyeLeftEye) X(EyeLashRemovalLeftEye)                   \
  X(MucusRemoveOnLashLeftEye) X(MucusLayerRemoveWithTweezer) X(LipsReplace)
// clang-format on

enum class Modules {
#define MAKEOVER_MODULE(name) name,
  MAKEOVER_MODULES(MAKEOVER_MODULE)
#undef MAKEOVER_MODULE
};
template <>
inline const EnumNames<Modules> namesOf<Modules> = {
#define MAKEOVER_MODULE(name) {#name, Modules::name},
    MAKEOVER_MODULES(MAKEOVER_MODULE)
#undef MAKEOVER_MODULE
};

struct Module {
  std::string name;  // one of Modules
  std::string is;
  DataNode::Variables variables;
};
void ReadValue(Module& into, const Reading& element);

struct OtherStep : Module {};  // by any name
void ReadValue(OtherStep& into, const Reading& element);

class GameManagerGirlAsmr : public Sole<GameManagerGirlAsmr> {
 public:
  std::vector<Module> modules;
  std::vector<OtherStep> steps;
  static void Describe(auto& d) {
    d.Field("modules", &GameManagerGirlAsmr::modules);
    d.Field("steps", &GameManagerGirlAsmr::steps);
  }

  // Its treatment, ready to begin; null, with an error, when it is not in the table.
  Found<Object> Make(const std::string& name, Object* guest) const;
};
