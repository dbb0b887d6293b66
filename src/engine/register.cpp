#include "engine/register.h"

#include "engine/animator.h"
#include "engine/camera.h"
#include "engine/contacts.h"
#include "engine/controls.h"
#include "engine/effects.h"
#include "engine/masks.h"
#include "engine/particles.h"
#include "engine/scratch.h"
#include "engine/sound.h"
#include "engine/sprite.h"
#include "engine/tween.h"

void RegisterEngine() {
  Register<Sprite, Camera, SpriteMask, MaskGroup, Stroke, ScratchSurface, Particles, Shine, Jelly>();
  Register<BoxCollider, CircleCollider, PolygonCollider, FallingBody>();
  Register<TweenAnimation, Animator, AudioSource>();
  Register<Canvas, CanvasGroup, Image, Text, Button, Slider, ScrollRow, ClipBox>();
}
