/*
 * Leads the chosen lashes onto her eyes as two loose strips. Script waits for the choice, then
 * PutOn runs once for each side: it glues a strip, waits until the player has led it to the eye
 * and lets it glide into place. The strips are props, so at the end they are switched off and Wear
 * puts on the look itself.
 */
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
  const Ref<TouchSpot> eye = Owner().Find(side + "-eye")->Get<TouchSpot>();
  const Ref<Object> outline = &Layer("hint-" + side + "-lashes");
  strip->idle = outline;  // it is seen again when the finger lets go of the strip
  Cut(*strip->Get<Sprite>());
  // Cut takes the left lashes for both strips, so the right one is mirrored with all that is drawn
  // below it.
  for (Sprite* picture : strip->Owner().GetAllBelow<Sprite>()) picture->flipX = side == "right";
  co_await BringIn(strip);
  {
    const LoopingSound glue("tubePlacingSound");
    co_await PlayClip(Get<Animator>(), side == "left" ? "EyeLashTube" : "EyeLashTube_Flipped");
  }
  PlayTweens(*Owner().Find("tube"), "Come Out");
  {
    const Outline place(outline);
    co_await Touch(strip, eye, nullptr);
  }
  Play("eyeLashesPlacement");
  strip->Owner().Find("glue")->SetActive(false);
  strip->Get<Animator>()->Play("LashAnimation");
  co_await Move(*strip, eye->Owner().Position(), kSnapsOn).Easing(Ease::Linear);
  Cheer(outline);
}

// The chosen lashes, as they are drawn on her left eye.
void EyeLashManager::Cut(Sprite& strip) const {
  const Sprite& drawn = *Layer(Chosen("lashes-#-strip")).Get<Sprite>();
  const vec2 eye = Flat(Owner().Find("left-eye")->WorldPosition());
  strip.picture = drawn.picture;
  // The strip will lie on the eye's own position, so the shift makes up the distance: a layer at x
  // 2 with shift 0.5, over an eye at 1.5, gives 1.
  strip.shift = Flat(drawn.Owner().WorldPosition()) + drawn.shift - eye;
}
