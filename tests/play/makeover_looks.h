/*
 * Lists, as three plain texts, how the look of the guests changes from treatment to treatment. An
 * entry starts at the margin with the treatment's name and a colon, and indented lines carry it
 * on; each text opens with an empty line. Changes add up, so an entry makes sense only after those
 * above it: character/right/face comes with PimpleModuleRightEye and goes with
 * EyeMucusRemovingLeftEye, which brings character/left/face, and that one goes when LipsReplace
 * brings character/whole/lips. A name with nothing after its colon changes no picture but keeps
 * its place in the order.
 */
#pragma once
// What each treatment changes on its guest, in the order of the levels: what is seen from then on
// (+), and what is not any more (-).

const char* const kGirl = R"(
PimpleModuleRightEye: +character/right/face -character/right/pimple-1 -character/right/pimple-2
    -character/right/pimple-3 -character/right/pimple-4
WormRemovalRightEye: -character/right/worm-1 -character/right/worm-2 -character/right/worm-3
    -character/right/worm-4
WormsMarksRightEye:
EyeTreatmentRightEye: +character/right/eye-healed -character/right/eye-sick
    -character/right/lids-shut/sick
LensReplacingRightEye: +character/right/lens-new -character/right/lens-old
EyeMucusRightEye: -character/right/mucus
EyeMucusRemovingLeftEye: +character/left/face -character/left/mucus -character/right/face
SpoiledEyeLeftEye: -character/left/smeared-mascara
EyeLashRemovalLeftEye: -character/left/open/lashes-old
MucusRemoveOnLashLeftEye:
MucusLayerRemoveWithTweezer:
LipsReplace: +character/whole/lips -character/left/face
PimplesModule: -pimple-1 -pimple-2 -pimple-3 -pimple-4 -pimple-5
SpoiledEye: -smeared-mascara
SpoiledLips: -chapped-lips
EyeMucusRemoval: +right-eye-healed -mucus -right-eye-sick
LensReplacing: +right-lens-new -right-lens-old
RemedyMaking:
GreenMaskApplying: +green-mask
GreenMaskRemoving: -dry-skin -green-mask
WhiteMaskApplying: +white-mask
WhiteMaskRemoving: -dull-skin -lids/shut/lids-dullness -white-mask
FoundationModule: -uneven-skin
DarkCircle: +lids/shut/clean -dark-circles -lids/shut/dull
ContourApply: +contour
Blush: +blush-2
EyeBrow: +brows-2 -brows-own
EyeLash: +lids/open/lashes-2 +lids/shut/lashes-2
LipStick: +lips-2
EyeColor: +lids/open/around/eye-shadow-2 +lids/shut/eye-shadow-2
Hairs: +clothes-new +hair-new-back +hair-new-front -clothes-own -hair-own-back -hair-own-front
)";

// The same path can stand for different pictures here: pimple-1 is taken away for the foot, the
// armpit and the face with no plus in between, so read it together with the end of the treatment's
// name. Names are not unique either: LipsChangingBlackLady stands twice, first taking lips-damaged
// away and later changing nothing, so only the position tells the two apart. The armpit's pimples
// leave marks that a later entry removes, together with worm marks that no entry adds.
const char* const kLady = R"(
PimplesModuleFoot: -pimple-1 -pimple-2 -pimple-3 -pimple-4 -pimple-5
RazorModuleFoot: -hairs
PimpleMarksRemovingModuleFoot: -marks
NailsTreatmentFoot: +glow +nails-2 -nails-dirty
PimplesModuleArmPit: +pimple-1-mark +pimple-2-mark +pimple-3-mark +pimple-4-mark +pimple-5-mark
    -pimple-1 -pimple-2 -pimple-3 -pimple-4 -pimple-5
WormRemovalModuleArmPit: -worm-1 -worm-2 -worm-3 -worm-4 -worm-5
SprayInsectRemovalModuleArmPit: -fly-1 -fly-2 -fly-3 -fly-4 -fly-5
WaxModuleArmPit: -hairs
WormsMarksRemovalModuleArmPit: -pimple-1-mark -pimple-2-mark -pimple-3-mark -pimple-4-mark
    -pimple-5-mark -worm-mark-1 -worm-mark-2 -worm-mark-3 -worm-mark-4 -worm-mark-5
GreenMaskModuleArmPit: +glow -dull-skin
PimplesModuleBlackLady: -pimple-1 -pimple-2 -pimple-3 -pimple-4
WormsRemovingBlackLady: -worm-1 -worm-2 -worm-3 -worm-4
EyeTreatmentBlackLady: -lids/shut/right-lid-sick -right-eye-sick
BeardCuttingBlackLady: -beard
GreenMaskApplyingBlackLady: +green-mask
GreenMaskRemovingBlackLady: -dry-skin -green-mask
WhiteMaskApplyingBlackLady: +white-mask
WhiteMaskRemovingBlackLady: -dull-skin -lids/shut/lids-dullness -white-mask
FoundationModuleBlackLady: -uneven-skin
DarkCircleBlackLady: +lids/shut/clean -dark-circles -lids/shut/dull
LipsChangingBlackLady: -lips-damaged
BlushBlackLady: +blush-2
EyeBrowBlackLady: +brows-2 -brows-own
EyeLashBlackLady: +lids/open/lashes-2 +lids/shut/lashes-2
EyeColorBlackLady: +lids/open/around/eye-shadow-2 +lids/shut/eye-shadow-2
LipsChangingBlackLady:
LipStickBlackLady: +lips-2
EarRingsBlackLady: +earring-2-left +earring-2-right
HairsBlackLady: +clothes-new +hair-new-back +hair-new-front -clothes-own -hair-own-back
    -hair-own-front
)";

// Two guests follow one another, the second from BeardShavingModule on, so beard, dark-circles and
// brows-own go twice. Some pictures are only a stage: lids/shut/rough gives way to lids/shut/dull
// when the white mask comes off, and that to lids/shut/clean with the dark circles. The guests
// differ in small things that are easily levelled by mistake: lip-balm stays on the first but goes
// with the second's lipstick, and five piercings leave only four holes to remove.
const char* const kTattooed = R"(
PiercingModuleBlackMale: -piercing-1 -piercing-2 -piercing-3 -piercing-4 -piercing-5
PiercingMarksRemovingModuleBlackMale: -piercing-hole-1 -piercing-hole-2 -piercing-hole-3
    -piercing-hole-4
BeardRemovingBlackMale: -beard
WhiteFaceMaskApplyingBlackMale: +white-mask
WhiteFaceMaskRemovingBlackMale: +lids/shut/dull -dull-skin -hair-rough -lids/shut/rough
    -rough-face -white-mask
DarkCircleRemovingBlackMale: +lids/shut/clean -dark-circles -lids/shut/dull
BalmCoatingBlackMale: +lip-balm -chapped-lips
BlushApplyingBlackMale: +blush-2
EyeBrowBlackMale: +brows-2 -brows-own
EyeLashBlackMale: +lids/open/lashes-2 +lids/shut/lashes-2
LensReplacingBlackMale: +left-lens-new +right-lens-new -left-lens-old -right-lens-old
NoseChangeBlackMale: -nose
HairChangeBlackMale: +clothes-new +hair-2 -clothes-own -hair
BeardShavingModule: +foam
BeardRemovingModule: -beard -foam
TattooRemovingWithCreamModule: +cream-left +cream-right
TattooRemovingCreamWithTissueModule: -cream-left -cream-right -tattoo-left-cheek
    -tattoo-right-cheek
TattooCleaningTattooedMale: -tattoo-arms -tattoo-chest
GreenMaskApplyingTattooedMale: +green-mask
GreenMaskRemovingTattooedMale: -dry-skin -green-mask
DarkCirclesRemovingTattooedMale: +lids/shut/clean -dark-circles -lids/shut/dull
SugarCoatingModule: -chapped-lips
BalmCoatingModule: +lip-balm
ContourApplyTattooedMale: +contour
BlushApplyingTattooedMale: +blush-2
EyeBrowApplyingTattooedMale: +brows-2 -brows-own
EyeLashApplyingTattooedMale: +lids/open/lashes-2 +lids/shut/lashes-2
EyeMakeupTattooedMale: +lids/open/around/eye-shadow-2 +lids/shut/eye-shadow-2
LipstickApplyingTattooedMale: +lips-2 -lip-balm
HairChangeTattooedMale: +clothes-new +hair-2 -clothes-own -hair-own
HairSprayingModule: +sprayed-2
)";
