#include "scenes/character/lashes.h"

#include "treatment/eyes_manager.h"

namespace {
constexpr float kSnapsOn = 0.5f;
constexpr float kLooksAtThem = 1;
}  // namespace

Routine EyeLashManager::Script() {
  PanTo(view);
  co_await Choose();
  EyesManager::Instance->ManageEyes(false);
  co_await PutOn("left");
  co_await PutOn("right");
  co_await Seconds(kLooksAtThem);
  for (const char* strip : {"left", "right"}) Owner().Find(strip)->SetActive(false);
  Wear();
  co_await ChooseAnew();
}

Routine EyeLashManager::PutOn(std::string side) {
  const Ref<HeldTool> strip = Owner().Find(side)->Get<HeldTool>();
  const Ref<Object> outline = &Layer("hint-" + side + "-lashes");
  strip->Get<Sprite>()->picture = Layer(Chosen("lashes-#-strip")).Get<Sprite>()->picture;
  strip->idle = outline;  // it is seen again when she lets go of the strip
  co_await BringIn(strip);
  {
    const LoopingSound glue("tubePlacingSound");
    co_await PlayClip(Get<Animator>(), side == "left" ? "EyeLashTube" : "EyeLashTube_Flipped");
  }
  const Ref<TouchSpot> eye = Owner().Find(side + "-eye")->Get<TouchSpot>();
  {
    const Shown place(outline);
    Hint(strip, outline);
    co_await Touch(strip, eye);
  }
  Play("eyeLashesPlacement");
  strip->Owner().Find("glue")->SetActive(false);
  co_await Move(*strip, eye->Owner().Position(), kSnapsOn).Easing(Ease::Linear);
}
