#include "play/character_makeup.h"

#include <map>

#include "scenes/character/new_level_manager.h"
#include "treatment/choice_bar.h"

namespace {

struct MakeUp {
  PlayTest& play;
  const std::string name;
  const Ref<Object> module = NewLevelManager::Instance->currentActivity;

  void Pick(int number) {
    const Ref<Object> button = ChoiceBar::Instance->row->Find(std::to_string(number));
    ASSERT_TRUE(button) << "no choice " << number << " of " << name;
    play.finger.Tap(*button);
  }
  void AwaitBar() {
    play.Await([] { return ChoiceBar::Instance->bar->Active(); }, 3, "the choices of " + name);
    play.finger.Hold(0.7f);
  }
  void PressNext() {
    play.TakePicture(name + "-3");
    play.finger.Tap("More/next");
    play.Await([&] { return !module; }, 4, "the end of " + name);
  }

  void TryOn() {
    AwaitBar();
    play.TakePicture(name + "-1");
    EXPECT_FALSE(play.world.Find("More/next")->Active());
    Pick(3);
    play.finger.Hold(0.7f);
    play.TakePicture(name + "-2");
    Pick(1);
    play.finger.Hold(0.7f);
    PressNext();
  }
};

}  // namespace

bool PlayMakeUp(PlayTest& play, const std::string& name) {
  static const std::map<std::string, std::function<void(MakeUp&)>> ways{
      {"Dress", &MakeUp::TryOn},
      {"Necklace", &MakeUp::TryOn},
      {"Earrings", &MakeUp::TryOn},
      {"Hair", &MakeUp::TryOn}};
  const auto way = ways.find(name);
  if (way == ways.end()) return false;
  MakeUp step{play, name};
  way->second(step);
  return true;
}
