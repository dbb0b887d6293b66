#pragma once
// Effects that burst from whatever is treated. templates/effects puts them into a scene.
//
//   ParticlesHandler::Play(&ParticlesHandler::pussParticles, pimple);
#include "engine/sprite/particles.h"
#include "services/sole_instance.h"
#include "treatment/thing.h"

class ParticlesHandler : public Sole<ParticlesHandler> {
 public:
  Ref<Particles> pussParticles;     // squeezed out of the skin
  Ref<Particles> healingParticles;  // a nail is clipped
  Ref<Particles> heartsParticles;   // a new nail sits
  Ref<Particles> nailSparkles;      // a nail is clean
  static void Describe(auto& d) {
    d.Field("pussParticles", &ParticlesHandler::pussParticles);
    d.Field("healingParticles", &ParticlesHandler::healingParticles);
    d.Field("heartsParticles", &ParticlesHandler::heartsParticles);
    d.Field("nailSparkles", &ParticlesHandler::nailSparkles);
  }

  // Where that thing's picture is; nothing in a scene without them.
  static void Play(Ref<Particles> ParticlesHandler::*effect, Thing at);
};
