/*
 * Drains the dial's picture evenly from full to empty while its sound plays, and finishes when the
 * seconds are over.
 */
#include "treatment/clock.h"

#include "engine/motion/tween.h"
#include "engine/sound/sound.h"
#include "treatment/shown.h"

Routine Clock::Run(float seconds) {
  const Shown shown(dial);
  dial->Get<AudioSource>()->Play();
  rest->fill = 1;
  Fill(*rest, 0, seconds).Easing(Ease::Linear);
  co_await Seconds(seconds);
}
