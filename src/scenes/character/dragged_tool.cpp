/*
 * Carries a tool through its life by callbacks. OnStart begins StartActivity, and the end of that
 * slide calls OnStartActivityCompleted, which frees the tool. A contact with a spot of its id
 * freezes it again and hands it to that spot, until ReContinueActivity frees it or EndActivity
 * sends it home. The grip's isAnimationPlaying and `ended` guard these steps.
 */
#include "scenes/character/dragged_tool.h"

#include "engine/sound/sound.h"
#include "engine/world/world.h"
#include "scenes/character/activity_loader.h"
#include "scenes/character/eyes.h"

void DraggedTool::OnCreate() {
  // Must be read before StartActivity moves the tool, since both the slide in and the way home use
  // it.
  defaultPosition = Owner().Position();
  Freeze(true);
}

void DraggedTool::OnStart() {
  if (Grip* grip = Get<Grip>()) grip->mouseDown.Add(this, &DraggedTool::HideGesture);
  activityStart();
  StartActivity();
}

void DraggedTool::StartActivity() {
  Owner().SetPosition(defaultPosition);
  Owner().Home().sounds->PlayOnce(arrivalSound);
  Move(Owner(), startPosition, toolAnimationTime)
      .Easing(Ease::Linear)
      .Then(this, &DraggedTool::OnStartActivityCompleted);
}

void DraggedTool::OnStartActivityCompleted() {
  Freeze(false);
  if (gesture) gesture->SetActive(true);
  PlayIndication();
  PlayEyeBallAnimation();
}

void DraggedTool::HideGesture() {
  if (gesture) gesture->SetActive(false);
}

void DraggedTool::PlayIndication() {
  for (const Ref<Object>& hint : indication) {
    if (hint) hint->SetActive(true);
  }
}

void DraggedTool::PlayEyeBallAnimation() {
  if (EyeBall::Instance) EyeBall::Instance->target = &Owner();
}

void DraggedTool::OnContactEnter(Collider& other) {
  const Grip* grip = Get<Grip>();
  // A tool that is already at work on a spot is frozen, so a second contact can't start another
  // script.
  if (ended || !grip || grip->isAnimationPlaying) return;
  TriggerCheck* spot = other.Owner().Get<TriggerCheck>();
  if (!spot || spot->activitiesId != activityId) return;
  Freeze(true);
  spot->OnItemTrigger(Owner());
}

void DraggedTool::ReContinueActivity() {
  // Once the end has begun, a late call from a spot must not free the tool on its way home.
  if (!ended) Freeze(false);
}

void DraggedTool::EndActivity() {
  if (ended) return;
  // Set before anything else, so a second call, even one made from Ending, returns at once.
  ended = true;
  Freeze(true);
  for (const Ref<Object>& hint : indication) {
    if (hint) hint->SetActive(false);
  }
  Ending();
  Move(Owner(), defaultPosition, toolAnimationTime)
      .Easing(Ease::Linear)
      .After(activityEndDelayTime)
      .Then(this, &DraggedTool::OnActivityEnded);
}

void DraggedTool::OnActivityEnded() {
  // Listeners of this tool are told before the loader.
  activityEnd();
  ActivityLoader::TellEnd(Owner());
}

void DraggedTool::Freeze(bool on) {
  if (Grip* grip = Get<Grip>()) grip->isAnimationPlaying = on;
  if (Collider* collider = Get<Collider>()) collider->SetEnabled(!on);
}
