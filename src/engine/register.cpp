/*
 * Passes each component type that scene files may name to the Register template. A new component
 * has to join one of these lists before a scene can use it; where it stands in them only groups
 * related types.
 */
#include "engine/register.h"

#include "engine/control/controls.h"
#include "engine/motion/animator.h"
#include "engine/motion/tween.h"
#include "engine/sound/sound.h"
#include "engine/sprite/effects.h"
#include "engine/sprite/masks.h"
#include "engine/sprite/particles.h"
#include "engine/sprite/scratch.h"
#include "engine/sprite/sprite.h"
#include "engine/touch/contacts.h"
#include "engine/view/camera.h"

void RegisterEngine() {
  Register<Sprite, Camera, SpriteMask, MaskGroup, Stroke, ScratchSurface, Particles, Shine,
           Jelly>();
  Register<BoxCollider, CircleCollider, PolygonCollider, FallingBody>();
  Register<TweenAnimation, Animator, AudioSource>();
  Register<Canvas, CanvasGroup, Image, Text, Button, Slider, ScrollRow, ClipBox>();
}
