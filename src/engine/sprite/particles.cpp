/*
 * Reads particle effects from XML and plays them. Play loads the effect and resets its timers,
 * OnFrame moves what flies and then has Emit add what is due, and Draw works out each particle's
 * look from its age. A particle refers to its source by index, so `loaded` may change only when
 * nothing flies, which Load sees to. ReadValue checks an effect's name as the data is read, before
 * anything plays.
 */
#include "engine/sprite/particles.h"

#include <algorithm>
#include <cmath>
#include <filesystem>
#include <map>
#include <numbers>

#include "engine/picture/painter.h"
#include "engine/picture/picture.h"
#include "engine/world/world.h"

// One kind of particle within an effect. "a b" is a range from which each particle draws its own.
struct ParticleSource {
  std::vector<const Picture*> pictures;  // "drawing:layer, ..."
  std::vector<Colour> colours;           // tints, one for each particle
  bool takesTint = true;                 // of the object that plays it; glitter stays bright
  int count = 0;                         // at once
  float rate = 0;                        // and so many a second
  // Counted from the end of the delay, and it limits `rate` alone; `count` comes once in any case.
  float seconds = 0;                     // for so long; 0: until it is stopped
  float delay = 0;
  vec2 area{0};  // they spring up within this box around the object
  vec2 life{1};
  vec2 speed{0};
  float towards = 90;  // degrees: 0 right, 90 up
  // The whole angle, half to either side: towards 90 with spread 30 gives 75 to 105 degrees.
  float spread = 360;
  bool aimed = false;                 // turns with the object, as a jet does with its nozzle
  float gravity = 0;                  // units a second squared, downwards; negative: it rises
  // Applied as exp(-drag * seconds): 0.1 leaves about 0.905 of the speed after a second.
  float drag = 0;                     // the share of its speed that it loses in a second, about
  float sway = 0;                     // to and fro
  vec2 size{40};                      // the picture's longer side
  vec2 turn{0}, spin{0};              // degrees, and degrees a second
  vec2 tumble{0};                     // degrees a second about its own upright axis, like paper
  std::vector<float> swell{1, 1};     // size over its life, evenly spaced
  // The default stays full for the first half of the life and then fades evenly.
  std::vector<float> alpha{1, 1, 0};  // the same

  static void Describe(auto& d) {
    d.Field("pictures", &ParticleSource::pictures);
    d.Field("colours", &ParticleSource::colours);
    d.Field("takesTint", &ParticleSource::takesTint);
    d.Field("count", &ParticleSource::count);
    d.Field("rate", &ParticleSource::rate);
    d.Field("seconds", &ParticleSource::seconds);
    d.Field("delay", &ParticleSource::delay);
    d.Field("area", &ParticleSource::area);
    d.Field("life", &ParticleSource::life);
    d.Field("speed", &ParticleSource::speed);
    d.Field("towards", &ParticleSource::towards);
    d.Field("spread", &ParticleSource::spread);
    d.Field("aimed", &ParticleSource::aimed);
    d.Field("gravity", &ParticleSource::gravity);
    d.Field("drag", &ParticleSource::drag);
    d.Field("sway", &ParticleSource::sway);
    d.Field("size", &ParticleSource::size);
    d.Field("turn", &ParticleSource::turn);
    d.Field("spin", &ParticleSource::spin);
    d.Field("tumble", &ParticleSource::tumble);
    d.Field("swell", &ParticleSource::swell);
    d.Field("alpha", &ParticleSource::alpha);
  }
};

struct ParticleEffect {
  std::vector<ParticleSource> sources;
  static void Describe(auto& d) { d.Field("source", &ParticleEffect::sources); }
};

namespace {
constexpr size_t kMostFlying = 300;  // of one object
constexpr float kSwaySpeed = 4;      // radians a second
constexpr float kRadians = std::numbers::pi_v<float> / 180;

std::filesystem::path EffectFolder() { return World::Live().options.assets / "particles"; }

// Lets the general ReadValue functions read an effect file. `source` is the node that errors are
// reported at, while `element` and `text` hold the value being read.
class EffectReading final : public Reading {
 public:
  // `element` is copied from the member because `node` has already been moved from.
  explicit EffectReading(DataNode node) : source(std::move(node)) { element = source; }
  void Error(const std::string& what) const override { source.Error(what); }
  const Picture* FindLayer(const std::string& name) const override {
    const Picture* found = FindPicture(name);
    // An unknown picture is reported and comes back as null, which LoadEffect removes.
    if (!found) Error("unknown picture '" + name + "'; name it as drawing:layer");
    return found;
  }
  std::optional<vec2> FindPlace(const std::string&) const override { return std::nullopt; }
  void WithText(const std::string& value,
                const std::function<void(const Reading&)>& use) const override {
    // Built on the same node, so an error in a piece of its text is still reported at that node.
    EffectReading inner(source);
    inner.element = {};
    inner.text = value;
    use(inner);
  }
  void WithElement(const DataNode& node,
                   const std::function<void(const Reading&)>& use) const override {
    use(EffectReading(node));
  }

 private:
  DataNode source;
};

// Shared by all that play it, for as long as one of them lives.
std::shared_ptr<const ParticleEffect> LoadEffect(const std::string& name) {
  // Weak, so the map itself keeps no effect alive; once the last user is gone, the next call reads
  // the file again.
  static std::map<std::string, std::weak_ptr<const ParticleEffect>, std::less<>> known;
  const std::string file = (EffectFolder() / (name + ".xml")).string();
  if (auto shared = known[file].lock()) return shared;
  const auto effect = std::make_shared<ParticleEffect>();
  // A file that can't be loaded leaves an effect without sources, and Play then emits nothing.
  if (const DataNode root = DataNode::Load(file)) ReadValue(*effect, EffectReading(root));
  // Emit picks a random picture without checking, so no null may stay in a list and no source may
  // have an empty one. It has to be done before the effect is shared, since particles hold indices
  // into `sources`.
  for (ParticleSource& source : effect->sources) std::erase(source.pictures, nullptr);
  std::erase_if(effect->sources,
                [](const ParticleSource& source) { return source.pictures.empty(); });
  known[file] = effect;
  return effect;
}

// Reads a curve of evenly spaced points, with straight lines between them. For {1, 1, 0} at share
// 0.75, `at` is 1.5, halfway from the second point to the third, which gives 0.5. At share 1 both
// indices are the last; an empty curve counts as 1.
float Along(const std::vector<float>& curve, float share) {
  if (curve.empty()) return 1;
  const float at = Clamp01(share) * float(curve.size() - 1);
  const size_t from = size_t(at);
  const size_t to = std::min(from + 1, curve.size() - 1);
  return curve[from] + (curve[to] - curve[from]) * (at - float(from));
}
}  // namespace

void ReadValue(EffectName& into, const Reading& r) {
  // The name is kept even if no such file exists; the error only tells of it.
  into.assign(r.text);
  if (r.text.empty() || std::filesystem::exists(EffectFolder() / (r.text + ".xml"))) return;
  std::vector<std::string> names;
  std::error_code noFolder;
  // With the error code a missing folder gives an empty list of names instead of an exception.
  for (const auto& entry : std::filesystem::directory_iterator(EffectFolder(), noFolder)) {
    names.push_back(entry.path().stem());
  }
  r.Error(UnknownName("effect", r.text, names));
}

Particles::Particles() {
  // Empty means that no layer was chosen. OnEnable then takes the world's last one, which needs
  // the world to have at least one.
  layer.clear();
  order = 100;
}

void Particles::OnEnable() {
  if (layer.empty()) layer = Owner().Home().sortingLayers.back();
  Drawn::OnEnable();
  if (playOnEnable) Play();
}

void Particles::OnDisable() {
  Drawn::OnDisable();
  // What was in the air is dropped, so switching the object on again doesn't show old particles
  // where they hung.
  flying.clear();
  emitting = false;
}

void Particles::Load() {
  if (loaded && loadedName == effect) return;
  flying.clear();  // they belong to the effect before
  loaded = LoadEffect(effect);
  loadedName = effect;
}

void Particles::Play() {
  // Calling this while it emits changes nothing. After Stop it starts anew, and what still flies
  // of the same effect flies on.
  if (emitting || effect.empty() || !Running()) return;
  Load();
  // Below zero marks a source whose first burst is still to come; from then on the entry holds the
  // fraction of a particle owed.
  owed.assign(loaded->sources.size(), -1);
  startedAt = Owner().Home().now;
  // Without this the first particles would be strewn along the way from where it last emitted.
  lastPlace = Flat(Owner().WorldPosition());
  emitting = !loaded->sources.empty();
}

// Only new ones cease; those in the air live out their time.
void Particles::Stop() { emitting = false; }

void Particles::OnFrame() {
  if (!IsPlaying()) return;
  const World& world = Owner().Home();
  const float seconds = world.frameSeconds;
  const vec2 scale = Owner().WorldScale();
  // Effects give lengths in picture units. This turns them into world units and follows the
  // object's size by the geometric mean of its scale, so a scale of 4 by 1 counts as 2.
  const float unit = std::sqrt(std::abs(scale.x * scale.y)) / world.unit;

  for (Particle& particle : flying) {
    const ParticleSource& source = loaded->sources[particle.source];
    particle.age += seconds;
    particle.velocity.y -= source.gravity * unit * seconds;
    // The exponential makes two half steps equal one whole step, so drag doesn't depend on the
    // frame rate.
    particle.velocity *= std::exp(-source.drag * seconds);
    particle.place += particle.velocity * seconds;
  }
  std::erase_if(flying, [](const Particle& particle) { return particle.age >= particle.life; });

  if (!emitting) return;
  const float playing = float(world.now - startedAt);
  bool more = false;
  for (size_t i = 0; i < owed.size(); ++i) {
    const ParticleSource& source = loaded->sources[i];
    if (playing < source.delay) {
      // A source that still waits for its delay keeps the effect going, even if the others are
      // done.
      more = true;
      continue;
    }
    if (owed[i] < 0) {
      owed[i] = 0;
      Emit(int(i), source.count);
    }
    if (source.rate <= 0 || (source.seconds > 0 && playing >= source.delay + source.seconds))
      continue;
    more = true;
    // At rate 30 and 60 frames a second each frame adds 0.5, so one particle comes every second
    // frame. The rest is carried over, or low rates would never emit.
    owed[i] += source.rate * seconds;
    const int due = int(owed[i]);
    owed[i] -= float(due);
    Emit(int(i), due);
  }
  // When no source has more to give, emitting ends by itself and Play can start it again.
  emitting = more;
  // Moved on only after Emit, which spreads new particles between the old place and the new.
  lastPlace = Flat(Owner().WorldPosition());
}

void Particles::Emit(int index, int count) {
  World& world = Owner().Home();
  const ParticleSource& source = loaded->sources[index];
  const auto within = [&](vec2 range) {
    // A range of one value uses no random number; the ends may come in either order.
    return range.x == range.y
               ? range.x
               : world.Random(std::min(range.x, range.y), std::max(range.x, range.y));
  };
  const vec2 scale = Owner().WorldScale();
  const float unit = std::sqrt(std::abs(scale.x * scale.y)) / world.unit;
  const mat4& toWorld = Owner().ToWorld();
  const auto placed = [&](vec2 offset) {
    // The fourth component 0 leaves out the object's position: the matrix turns and scales the
    // offset but doesn't shift it.
    return source.aimed ? Flat(vec3(toWorld * vec4(offset / world.unit, 0, 0))) : offset * unit;
  };
  const vec2 place = Flat(Owner().WorldPosition());

  const auto oneOf = [&](const auto& list) { return list[world.RandomIndex(int(list.size()))]; };
  // At the limit the remaining particles are dropped, not put off to a later frame.
  for (; count > 0 && flying.size() < kMostFlying; --count) {
    const float angle = (source.towards + world.Random(-0.5f, 0.5f) * source.spread) * kRadians;
    const vec2 offset = source.area * vec2(world.Random(-0.5f, 0.5f), world.Random(-0.5f, 0.5f));
    Particle particle;
    // All along the way of a tool that moves fast, not in clumps.
    particle.place = glm::mix(lastPlace, place, world.Random(0, 1)) + placed(offset);
    particle.velocity = placed(vec2(std::cos(angle), std::sin(angle)) * within(source.speed));
    particle.age = 0;
    // Kept above zero because Draw divides by it.
    particle.life = std::max(0.01f, within(source.life));
    particle.size = within(source.size) * unit;
    particle.sway = source.sway * unit;
    particle.turn = within(source.turn);
    particle.spin = within(source.spin);
    particle.tumble = within(source.tumble);
    // Degrees; sets tumble and sway off at a different point for each particle, so that they don't
    // move in step.
    particle.phase = world.Random(0, 360);
    particle.picture = oneOf(source.pictures);
    if (!source.colours.empty()) particle.colour = oneOf(source.colours);
    particle.source = index;
    flying.push_back(particle);
  }
}

void Particles::Draw(Painter& painter) {
  for (const Particle& particle : flying) {
    const ParticleSource& source = loaded->sources[particle.source];
    const float share = particle.age / particle.life;
    const vec2 form = particle.picture->size;
    // The longer side gets the particle's size and the shape is kept: a picture of 200 by 100 at
    // size 40 becomes 40 by 20, before swell.
    vec2 size = form / std::max(form.x, form.y) * particle.size * Along(source.swell, share);
    if (particle.tumble != 0) {
      // The width shrinks to nothing and grows back, as of a flat thing seen while it turns.
      size.x *= std::abs(std::cos((particle.phase + particle.tumble * particle.age) * kRadians));
    }
    vec2 place = particle.place;
    if (particle.sway != 0) {
      const float phase = particle.phase * kRadians;
      // Subtracting the sine of the phase makes the sway 0 at age 0, so a particle starts exactly
      // where it was emitted.
      place.x += particle.sway * (std::sin(particle.age * kSwaySpeed + phase) - std::sin(phase));
    }
    // The tint is read at each drawing, so a change also shows on particles already flying.
    Colour colour = source.takesTint ? particle.colour * tint : particle.colour;
    colour.a *= Along(source.alpha, share);
    painter.Draw(*particle.picture, place, size, particle.turn + particle.spin * particle.age,
                 colour);
  }
}
