/*
 * Takes two lenses out of their box and puts them into her eyes. PutIn opens a cap, waits for the
 * player to lead the lens to its eye, then hides the lens and shows the layer of the chosen look
 * in its place. Script closes the caps itself, the right one while the left lens is being fetched.
 */
#include "scenes/character/lenses.h"

#include "scenes/character/eye_movement_effect.h"
#include "treatment/eyes_manager.h"

namespace {
constexpr float kOffsetForCap = 1.5f;  // how far it rises
constexpr vec3 kCapRotation{0, 0, 360};
constexpr int kBeforeCaps = 3;  // in the order of drawing
constexpr float kRises = 0.5f, kBoxMoves = 0.5f, kSettles = 0.5f;

EyeMovementEffect& Pupils() { return *EyesManager::Instance->open->GetBelow<EyeMovementEffect>(); }

// The way is 1 to open and -1 to close. The height is counted from where the cap is now, so the
// move before must have ended: from 0 it rises to 1.5, and from there it sinks back to 0.
void TurnCap(Object& cap, float way) {
  TurnFully(cap, kCapRotation * way, kRises).Loops(2, Loop::Incremental).Easing(Ease::Linear);
  MoveY(cap, cap.Position().y + kOffsetForCap * way, kRises).Easing(Ease::Linear);
}
}  // namespace

Routine EyeBallManager::Script() {
  PanTo(defaultView);
  co_await Choose();
  Pupils().ResetEyes();
  EyesManager::Instance->ManageEyes(true);
  co_await PanTo(view);
  {
    const Visit box(lensBox, "Lens Box");
    co_await Seconds(kBoxMoves);
    co_await PutIn("right");
    CloseCap("right");
    co_await PutIn("left");
    CloseCap("left");
    // The left cap gets the time to sink before the visit of the box ends with this block.
    co_await Seconds(kRises);
  }
  Pupils().AddEyes();
  co_await ChooseAnew();
}

Routine EyeBallManager::PutIn(std::string side) {
  const Ref<HeldTool> lens = lensBox->Find(side + "-lens")->Get<HeldTool>();
  const Ref<Object> worn = &Layer(Chosen("lens-#-" + side));
  const Ref<Object> outline = &Layer("hint-" + side + "-lens");
  lens->Get<Sprite>()->picture = worn->Get<Sprite>()->picture;
  lens->idle = outline;  // it is seen again when she lets go of the lens
  OpenCap(side);
  co_await Seconds(kRises);
  lens->Get<Sprite>()->order = kBeforeCaps;
  {
    const Outline place(outline);
    co_await Touch(lens, Owner().Find(side + "-eye")->Get<TouchSpot>(), nullptr);
  }
  // This undoes the scale of the box: at a scale of 0.5 the lens grows to 2.
  Scale(*lens, 1 / lensBox->Scale().x, kSettles);
  co_await MoveWorld(*lens, Flat(worn->WorldPosition()), kSettles).Easing(Ease::Linear);
  Play("lensIn");
  lens->Owner().SetActive(false);
  worn->SetActive(true);
  Layer(side + "-pupil").SetActive(false);
  Cheer(outline);
}

void EyeBallManager::OpenCap(const std::string& side) {
  Play("contactLensOpen");
  TurnCap(*lensBox->Find(side + "-cap"), 1);
}
void EyeBallManager::CloseCap(const std::string& side) {
  TurnCap(*lensBox->Find(side + "-cap"), -1);
}
