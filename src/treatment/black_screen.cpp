/*
 * One call lasts twice `seconds`, since the change runs between two equally long fades, when the
 * picture is fully opaque.
 */
#include "treatment/black_screen.h"

#include "engine/motion/tween.h"
#include "treatment/shown.h"

Routine BlackScreen::Cover(Action change, float seconds) {
  const Shown black(&picture->Owner());
  picture->colour.a = 0;
  Fade(*picture, 1, seconds);
  co_await Seconds(seconds);
  change();
  Fade(*picture, 0, seconds);
  co_await Seconds(seconds);
}
