#include "play/character_treatments.h"

#include <map>

#include "engine/sprite/sprite.h"
#include "engine/touch/contacts.h"
#include "scenes/character/new_level_manager.h"
#include "shell/coin_break.h"
#include "treatment/grip.h"

namespace {

// The running activity, as its player sees it.
struct Treatment {
  PlayTest& play;
  const std::string name;
  const Ref<Object> module = NewLevelManager::Instance->currentActivity;
  const Ref<Object> tool = module->Find("tool");

  bool Over() const { return !module || CoinBreak::Live().IsShown(); }
  bool ToolIsFree() const { return tool && !tool->Get<Grip>()->isAnimationPlaying; }
  void AwaitTool() {
    play.Await([&] { return ToolIsFree(); }, 4, name + "'s tool");
    play.finger.Hold(0.4f);
    play.TakePicture(name + "-1");
  }
  void AwaitEnd() {
    play.Await([&] { return Over(); }, 8, "the end of " + name);
    play.finger.Hold(0.4f);
    play.TakePicture(name + "-3");
  }

  Object* Waiting(const std::string& tag) const {
    for (Object* spot : play.world.FindTagged(tag)) {
      if (spot->Get<Collider>()->Running()) return spot;
    }
    return nullptr;
  }
  // To each place of that tag, whichever it meets first.
  void Touch(const std::string& tag) {
    AwaitTool();
    while (Object* spot = Waiting(tag)) {
      play.finger.Press(tool);
      play.finger.Aim(tool);
      play.finger.DragTo(spot);
      play.finger.Release();
      play.finger.Hold(1.1f);
      play.TakePicture(name + "-2");
      play.Await([&] { return ToolIsFree() || !Waiting(tag); }, 5, "the tool again");
    }
    AwaitEnd();
  }

  // Over that picture, until it is enough.
  void Rub(const std::string& picture, float seconds) {
    AwaitTool();
    play.finger.Hold(0.2f);
    const Box area = play.world.FindNamed(picture)->Get<Sprite>()->Bounds();
    play.finger.Press(tool);
    play.finger.Aim(tool->Find("tip"));
    play.finger.Rub(
        Box::Around(area.Centre() + vec2(0, area.Size().y / 4), area.Size() * vec2(1, 0.5f)),
        seconds / 2);
    play.TakePicture(name + "-2");
    play.finger.Rub(area, seconds);
    play.finger.Release();
    AwaitEnd();
  }

  void Squeeze() {
    play.finger.Hold(0.6f);
    play.TakePicture(name + "-1");
    play.finger.Tap(vec2(-6, -12));
    play.finger.Hold(0.7f);
    play.TakePicture(name + "-2");
    AwaitEnd();
  }

  void Peel() {
    play.finger.Hold(0.5f);
    play.TakePicture(name + "-1");
    play.finger.Press("Peel/canvas/bandage/corner");
    play.finger.DragBy({-4, 0.6f}, 0.5f);
    play.TakePicture(name + "-2");
    play.finger.DragBy({-5, 0}, 0.4f);
    play.finger.Hold(0.2f);
    play.finger.Release();
    AwaitEnd();
  }

  void Wipe() {
    AwaitTool();
    play.finger.Press(tool);
    play.finger.Aim(tool);
    const std::vector<Object*> places = play.world.FindTagged("Wipe");
    play.finger.DragOver(std::vector(places.begin(), places.begin() + 6), 0.3f);
    play.TakePicture(name + "-2");
    play.finger.DragOver(std::vector(places.begin() + 6, places.end()), 0.3f);
    play.finger.Release();
    AwaitEnd();
  }

  void Massage() {
    for (const char* hint : {"hold-1", "hold-2", "hold-1"}) {
      play.Await([&] { return module->Find(hint)->Active(); }, 3, "a hand");
      play.TakePicture(name + "-1");
      play.finger.Press(vec2(0, -10));
      play.finger.Hold(1.2f);
      play.TakePicture(name + "-2");
      play.finger.Hold(1.6f);
      play.finger.Release();
    }
    AwaitEnd();
  }
};

}  // namespace

bool PlayTreatment(PlayTest& play, const std::string& name) {
  static const std::map<std::string, std::function<void(Treatment&)>> ways{
      {"Pinch", [](Treatment& t) { t.Touch("Pimples"); }},
      {"Pop", [](Treatment& t) { t.Touch("Pimples"); }},
      {"Right drops", [](Treatment& t) { t.Touch("Right drop"); }},
      {"Left drops", [](Treatment& t) { t.Touch("Left drop"); }},
      {"Injection", [](Treatment& t) { t.Touch("Injection"); }},
      {"Pus 1", &Treatment::Squeeze},
      {"Clean 1", [](Treatment& t) { t.Rub("dollop-1", 2); }},
      {"Pus 2", &Treatment::Squeeze},
      {"Clean 2", [](Treatment& t) { t.Rub("dollop-2", 2); }},
      {"Bandage", [](Treatment& t) { t.Touch("Bandage"); }},
      {"Peel", &Treatment::Peel},
      {"Green mask", [](Treatment& t) { t.Rub("green-mask", 4); }},
      {"Foundation", [](Treatment& t) { t.Touch("Foundation"); }},
      {"Sponge", &Treatment::Wipe},
      {"Pink tube", [](Treatment& t) { t.Touch("Pink cream"); }},
      {"Massage", &Treatment::Massage}};
  const auto way = ways.find(name);
  if (way == ways.end()) return false;
  Treatment treatment{play, name};
  way->second(treatment);
  return true;
}
