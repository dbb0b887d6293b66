#pragma once
// The contract between the tools and the spots of the character scene. A tool reacts to spots of
// its own id; the spot plays its script on tool and face and then tells the tool how to go on.
#include "engine/world/component.h"

// clang-format off
enum class ActivitiesEnum {
  PimplePinch, PimplePop, RightDropper, LeftDropper, Injection, PimplePus, PimplePusCleaning,
  Bandage, GreenMask, Foundation, Sponge, PinkTube, Massage, Worms, WormTube, LipsInjuries,
  LipsTube, LeftNoseWax, RightNoseWax, BlackHead,
};
template <>
inline const EnumNames<ActivitiesEnum> namesOf<ActivitiesEnum> = {
    {"PimplePinch", ActivitiesEnum::PimplePinch}, {"PimplePop", ActivitiesEnum::PimplePop},
    {"RightDropper", ActivitiesEnum::RightDropper}, {"LeftDropper", ActivitiesEnum::LeftDropper},
    {"Injection", ActivitiesEnum::Injection}, {"PimplePus", ActivitiesEnum::PimplePus},
    {"PimplePusCleaning", ActivitiesEnum::PimplePusCleaning}, {"Bandage", ActivitiesEnum::Bandage},
    {"GreenMask", ActivitiesEnum::GreenMask}, {"Foundation", ActivitiesEnum::Foundation},
    {"Sponge", ActivitiesEnum::Sponge}, {"PinkTube", ActivitiesEnum::PinkTube},
    {"Massage", ActivitiesEnum::Massage}, {"Worms", ActivitiesEnum::Worms},
    {"WormTube", ActivitiesEnum::WormTube}, {"LipsInjuries", ActivitiesEnum::LipsInjuries},
    {"LipsTube", ActivitiesEnum::LipsTube}, {"LeftNoseWax", ActivitiesEnum::LeftNoseWax},
    {"RightNoseWax", ActivitiesEnum::RightNoseWax}, {"BlackHead", ActivitiesEnum::BlackHead}};
// clang-format on

class IActivityController {
 public:
  virtual ~IActivityController() = default;
  virtual void ReContinueActivity() = 0;  // the spot is done, others wait: the player goes on
  virtual void EndActivity() = 0;         // the last one is done
};

// Well done: bells, and the particles of that object.
void Sparkle(Object& place);

// A spot on the face.
class TriggerCheck : public Component {
 public:
  ActivitiesEnum activitiesId = ActivitiesEnum::PimplePinch;
  static void Describe(auto& d) { d.Field("activitiesId", &TriggerCheck::activitiesId); }
  virtual void OnItemTrigger(Object& tool) = 0;

 protected:
  void Disarm();  // each spot reacts once, until something arms it again
};

// A spot that belongs to an entry of a list. The name of its parent is the index: "0", "1", ...
class ListedSpot : public TriggerCheck {
 public:
  void OnStart() override;
  void OnCheck(std::vector<std::string>& faults) const override;

 protected:
  int index = 0;
};

// How many spots of a list are done.
struct ActivityCount {
  int currentCount = 0, totalCount = 0;
  void StartPass(size_t spots);  // all of them wait
  // One more: the tool goes on, or home after the last.
  void Report(Object& tool);
};
