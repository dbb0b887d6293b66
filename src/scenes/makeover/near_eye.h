#pragma once
// A guest's eyes are seen from near. Each has a view of its own, drawn large and made small, that
// lies over the eye; its face is switched on when it is near.
//
//   <CharacterControllerEyeActivity character="character" whole="character/whole">
//     <views view="character/right" place="right-place"/>          where its origin is then
//
//   <MoveCharacter to="right"/>                                    a step before the treatment
#include "scenes/makeover/makeover_step.h"

struct EyeView {
  Ref<Object> view, place;
  static void Describe(auto& d) {
    d.Field("view", &EyeView::view);
    d.Field("place", &EyeView::place);
  }
};

class CharacterControllerEyeActivity : public Sole<CharacterControllerEyeActivity> {
 public:
  Ref<Object> character, whole;  // who moves; how she is seen from afar
  std::vector<EyeView> views;
  static void Describe(auto& d) {
    d.Field("character", &CharacterControllerEyeActivity::character);
    d.Field("whole", &CharacterControllerEyeActivity::whole);
    d.Field("views", &CharacterControllerEyeActivity::views);
  }

  // Until that view fills the screen; without one the guest is seen whole again.
  Routine MoveCharacter(std::string view);

 private:
  const EyeView* Find(const std::string& view) const;
  void Show(const EyeView* near);
};

class MoveCharacter : public Step {
 public:
  std::string to;
  static void Describe(auto& d) {
    Step::Describe(d);
    d.Field("to", &MoveCharacter::to);
  }

 protected:
  Routine Script() override { return CharacterControllerEyeActivity::Instance->MoveCharacter(to); }
};

// Switches some of a guest's looks between two treatments.
class DisableEnableSpecificObjects : public Step {
 public:
  std::vector<Ref<Object>> objects;
  bool enable = true;
  static void Describe(auto& d) {
    Step::Describe(d);
    d.Field("objects", &DisableEnableSpecificObjects::objects);
    d.Field("enable", &DisableEnableSpecificObjects::enable);
  }

 protected:
  Routine Script() override {
    for (const Ref<Object>& object : objects) object->SetActive(enable);
    co_return;
  }
};
