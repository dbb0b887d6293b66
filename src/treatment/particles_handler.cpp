/*
 * Moves the one effect of the chosen kind to the middle of a thing's picture, then starts it
 * there.
 */
#include "treatment/particles_handler.h"

#include "treatment/tray.h"

void ParticlesHandler::Play(Ref<Particles> ParticlesHandler::*effect, Thing at) {
  if (!Instance) return;
  const Ref<Particles> particles = Instance.Get()->*effect;
  if (!particles) return;
  particles->Owner().SetWorldPosition(BoundsOf(*at).Centre());
  particles->Play();
}
