#pragma once
// Particles: small pictures that spring from an object and fly on in the world: sparkles, water,
// confetti. What an effect does stands in assets/particles/NAME.xml. All its lengths are drawing
// units, so it looks the same in a scene of any scale; the object's own scale makes it larger.
#include <memory>
#include <string>
#include <vector>

#include "engine/sprite/drawn.h"

struct ParticleEffect;

// The name of a file in assets/particles; a scene file that names a missing one gets an error.
struct EffectName : std::string {
  using std::string::string;
  EffectName() = default;
  EffectName(std::string name) : std::string(std::move(name)) {}
};
void ReadValue(EffectName& into, const Reading& r);

class Particles : public Drawn {
 public:
  EffectName effect;  // "sparkles", "water", "confetti", ...
  bool playOnEnable = true;
  Colour tint;  // on top of the effect's own colours

  Particles();  // in front of everything, unless layer and order say otherwise
  static void Describe(auto& d) {
    d.Field("effect", &Particles::effect);
    d.Field("playOnEnable", &Particles::playOnEnable);
    d.Field("tint", &Particles::tint);
    d.Field("layer", &Particles::layer);
    d.Field("order", &Particles::order);
    d.Operation("Play", &Particles::Play);
    d.Operation("Stop", &Particles::Stop);
  }
  void Play();  // no restart while new ones still come; else they are added
  void Stop();  // no new ones; those in the air play out
  bool IsPlaying() const { return emitting || !flying.empty(); }
  int Flying() const { return int(flying.size()); }

  void OnEnable() override;
  void OnDisable() override;  // all vanish at once
  void OnFrame() override;
  void Draw(Painter& painter) override;

 private:
  struct Particle {
    vec2 place, velocity;  // world
    float age, life, size, sway, turn, spin, tumble, phase;
    Colour colour;
    const Picture* picture;
    int source;
  };
  void Load();
  void Emit(int source, int count);

  std::shared_ptr<const ParticleEffect> loaded;
  std::string loadedName;
  std::vector<Particle> flying;
  std::vector<float> owed;  // by source: the part of a particle that is due; -1 before its burst
  double startedAt = 0;
  vec2 lastPlace{0};
  bool emitting = false;
};
