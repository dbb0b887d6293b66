/*
 * Borrows the tool for one dab: moves it over, squeezes, shows the cream, and gives the tool back
 * before the count hears of it.
 */
#include "scenes/character/tube_trigger.h"

#include "engine/motion/animator.h"
#include "engine/motion/tween.h"
#include "engine/sprite/sprite.h"
#include "treatment/lent.h"

Routine TubeTrigger::StartAnimation(Ref<Object> tool) {
  const Cream cream = Uses();
  Disarm();
  Lent lent(*tool, Owner());
  Move(*tool, toolOffset, 0.5f).Easing(Ease::Linear);
  co_await Seconds(0.5f);
  if (Animator* tube = tool->Get<Animator>()) tube->Play(cream.clip);
  Begun(*tool);
  co_await Seconds(0.5f);
  cream.sound->Play();
  // kUntilResumed is a marker, not a length: the resumed flag then ends the wait.
  if (cream.seconds == kUntilResumed) {
    const Until clipEnded{[this] { return resumed; }};
    co_await clipEnded;
  } else {
    co_await Seconds(cream.seconds);
  }
  cream.indication->SetActive(false);
  if (Sprite* dab = Get<Sprite>()) dab->colour.a = 1;
  lent.GiveBack();
  Sparkle(Owner());
  cream.count.Report(*tool);
}
