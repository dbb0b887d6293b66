/*
 * Gives each kind of activity a number and a text. GameManager goes through the kinds in a level's
 * toolsList, asks ActivityManager for the activity of each, and puts NameOf(kind) into the log
 * when there is none. Enum and table describe the same list twice, and NameOf relies on both
 * having the same order.
 */
#pragma once
// The twenty kinds of activities of the face scene. Each has a template of its own name in
// assets/templates/face, in which the activity's component stands on top.
#include <vector>

#include "engine/world/description.h"

// No value is set by hand, so the kinds count up from 0 without gaps, which lets NameOf use them
// as indexes. A kind put in the middle shifts the numbers of those after it.
enum class Face_Activities {
  FaceDustActivity,
  FaceHairRedDotActivity,
  FaceBlackHeadActivity,
  FacePimpleActivity,
  FacePusActivity,
  FaceInjuryRepairGlueActivity,
  FaceChickenPopActivity,
  HairDirtyActivity,
  EyeLenRewardedActivity,
  EyeDustActivity,
  EyeBrownActivity,
  EyeLashesActivity,
  EyeChangeRewardedActivity,
  LipsInjuryActivity,
  LipsWithTeethActivity,
  NoseMaskActivity,
  NoseRepairGlueActivity,
  NoseBlackHeadActivity,
  NosePimpleActivity,
  FacePiercingActivity
};
// The entries must follow the order of the enum: EyeDustActivity is 9 there and has to be the
// tenth pair here.
template <>
inline const EnumNames<Face_Activities> namesOf<Face_Activities> = {
    {"FaceDustActivity", Face_Activities::FaceDustActivity},
    {"FaceHairRedDotActivity", Face_Activities::FaceHairRedDotActivity},
    {"FaceBlackHeadActivity", Face_Activities::FaceBlackHeadActivity},
    {"FacePimpleActivity", Face_Activities::FacePimpleActivity},
    {"FacePusActivity", Face_Activities::FacePusActivity},
    {"FaceInjuryRepairGlueActivity", Face_Activities::FaceInjuryRepairGlueActivity},
    {"FaceChickenPopActivity", Face_Activities::FaceChickenPopActivity},
    {"HairDirtyActivity", Face_Activities::HairDirtyActivity},
    {"EyeLenRewardedActivity", Face_Activities::EyeLenRewardedActivity},
    {"EyeDustActivity", Face_Activities::EyeDustActivity},
    {"EyeBrownActivity", Face_Activities::EyeBrownActivity},
    {"EyeLashesActivity", Face_Activities::EyeLashesActivity},
    {"EyeChangeRewardedActivity", Face_Activities::EyeChangeRewardedActivity},
    {"LipsInjuryActivity", Face_Activities::LipsInjuryActivity},
    {"LipsWithTeethActivity", Face_Activities::LipsWithTeethActivity},
    {"NoseMaskActivity", Face_Activities::NoseMaskActivity},
    {"NoseRepairGlueActivity", Face_Activities::NoseRepairGlueActivity},
    {"NoseBlackHeadActivity", Face_Activities::NoseBlackHeadActivity},
    {"NosePimpleActivity", Face_Activities::NosePimpleActivity},
    {"FacePiercingActivity", Face_Activities::FacePiercingActivity}};

// Takes the pair by position, without a search or a range check, so a kind without an entry would
// read past the table.
inline const std::string& NameOf(Face_Activities kind) {
  return namesOf<Face_Activities>[size_t(kind)].first;
}
