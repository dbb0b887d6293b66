// How fast the game draws: build/bench. Times are those of the named work alone, in an otherwise
// quiet process; drawing in software stands aside where it says "own".
#include <GLES2/gl2.h>
#include <SDL.h>
#include <benchmark/benchmark.h>

#include <chrono>
#include <cmath>
#include <ctime>
#include <filesystem>

#include "engine/motion/animator.h"
#include "engine/motion/tween.h"
#include "engine/register.h"
#include "engine/sprite/masks.h"
#include "engine/sprite/sprite.h"
#include "engine/touch/contacts.h"
#include "engine/view/camera.h"
#include "engine/view/drawing.h"
#include "engine/view/window.h"
#include "engine/world/world.h"

namespace {

constexpr glm::ivec2 kSize{540, 960};

// CPU time of the calling thread alone, so waiting and the work of other threads are left out.
double Worked() {  // by this thread, in seconds
  timespec time{};
  clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
  return double(time.tv_sec) + double(time.tv_nsec) * 1e-9;
}
// Wall-clock time that never runs backwards. The two sprite benchmarks use it because they also
// wait for the drawing to be finished, which Worked would not count.
double Passed() {
  return std::chrono::duration<double>(std::chrono::steady_clock::now().time_since_epoch()).count();
}

// A world to draw, 9 x 16 units.
struct Stage {
  // Members are made in this order and destroyed in reverse, so the window is there before the
  // drawing and the texture and outlasts both.
  Window window{"bench", kSize, Window::Place::OffScreen};
  Drawing2D drawing;
  World world{
      {.assets = std::filesystem::path(__FILE__).parent_path() / "assets", .art = {}, .data = {}}};
  // 64 x 64 pixels of four bytes, all 200; SpritesSdl uploads the same bytes.
  Texture texture{Pixels{64, 64, std::vector<uint8_t>(64 * 64 * 4, 200)}};

  Stage() {
    // The fixed seed gives each run the same places, so that times can be compared.
    world.random.seed(1);
    Camera& camera = world.Create("camera").Add<Camera>();
    camera.main = true;
    // The height of 16 units fills 960 pixels, which makes 60 pixels a unit; SpritesOurs relies on
    // this.
    camera.size = 8;
  }
  // The braces fix the order of the two calls, x before y, which keeps the places repeatable.
  vec2 Anywhere() { return {world.Random(-4, 4), world.Random(-7, 7)}; }
  Sprite& Add(Object* parent = nullptr) {
    Object& object = world.Create("sprite", parent);
    object.SetPosition(Anywhere());
    Sprite& sprite = object.Add<Sprite>();
    sprite.picture = texture.WholePicture("square");
    return sprite;
  }
  void Draw() { drawing.DrawFrame(world, kSize.x, kSize.y); }
};

// Gives some colliders a callback, so that calling into components is part of the measured step.
struct Touched : Component {
  int contacts = 0;
  void OnContactEnter(Collider&) override { ++contacts; }
};

// 300 sprites, 3 mask groups, 100 colliders, 100 tweens, 20 animators; the program's own time.
void BusyFrame(benchmark::State& state) {
  Stage stage;
  World& world = stage.world;
  std::vector<Object*> groups;
  std::vector<Stroke*> strokes;
  for (int i = 0; i < 3; ++i) {
    Object& group = world.Create("group");
    group.Add<MaskGroup>();
    groups.push_back(&group);
    strokes.push_back(&world.Create("stroke", &group).Add<Stroke>());
    world.Create("mask", &group).Add<SpriteMask>().picture = stage.texture.WholePicture("square");
  }
  for (int i = 0; i < 300; ++i) {
    // The 150 odd sprites go to the groups, 50 to each: 1 to group 1, 3 to group 0, 5 to group 2.
    Sprite& sprite = stage.Add(i % 2 ? groups[i % 3] : nullptr);
    Object& object = sprite.Owner();
    sprite.order = i % 7;
    // Remainders 1 and 3 are odd, so a masked sprite always has a mask group above it. There are
    // 30 of each kind.
    if (i % 10 == 1) sprite.mask = MaskUse::Inside;
    if (i % 10 == 3) sprite.mask = MaskUse::Outside;
    // The ranges do not overlap: 0 to 99 move, 100 to 199 collide, the first ten of those also
    // count contacts, and 200 to 219 are animated.
    if (i < 100) Move(object, stage.Anywhere(), 1).Loops(-1, Loop::PingPong);
    if (i >= 100 && i < 200) object.Add<BoxCollider>();
    if (i >= 100 && i < 110) object.Add<Touched>();
    if (i >= 200 && i < 220) object.Add<Animator>().clips = "sway";
  }
  double stepping = 0, drawing = 0;
  int frame = 0;
  const auto run = [&] {
    const float angle = float(++frame) * 0.1f;
    // Keeps the stroke at 1000 points or fewer, since the library decides how many frames run and
    // the cost would otherwise grow with that number.
    if (frame % 1000 == 0) strokes[0]->Clear();
    strokes[0]->AddPoint(vec2(std::cos(angle), std::sin(angle)) * 3.0f);
    const double begin = Worked();
    world.Step();
    // Taken before Draw, so that stepping and drawing can be reported apart.
    const double step = Worked() - begin;
    stage.Draw();
    stepping += step;
    drawing += stage.drawing.ownSeconds;
    return step + stage.drawing.ownSeconds;
  };
  for (int i = 0; i < 5; ++i) run();
  // The five warm-up frames are dropped from the sums, which are later divided by the counted
  // iterations only. The frame number runs on, so the stroke continues.
  stepping = drawing = 0;
  for (auto _ : state) state.SetIterationTime(run());
  const auto each = [&](double seconds) {
    // Milliseconds a frame: 0.5 s over 100 iterations gives 5.
    return benchmark::Counter(seconds * 1e3 / double(state.iterations()));
  };
  state.counters["step_ms"] = each(stepping);
  state.counters["drawing_ms"] = each(drawing);
  // The figure of the last frame drawn, not a mean.
  state.counters["batches"] = stage.drawing.batches;
}
BENCHMARK(BusyFrame)->UseManualTime()->Unit(benchmark::kMillisecond);

// ---- sprites a second, drawn to the end, beside the 2D renderer that comes with SDL
constexpr int kSprites = 10000;
constexpr float kSpriteSize = 16;  // pixels

void SpritesOurs(benchmark::State& state) {
  Stage stage;
  // 64 * 60 / 16 is 240 picture pixels a unit. The 64-pixel picture is then 64 / 240 of a unit
  // wide, which at 60 pixels a unit is 16 on the screen.
  for (int i = 0; i < kSprites; ++i) stage.Add().unit = 64 * 60 / kSpriteSize;
  const auto run = [&] {
    const double begin = Passed();
    stage.Draw();
    // GL may only have queued the calls. This waits until they are carried out, so the time covers
    // the drawing itself.
    glFinish();
    return Passed() - begin;
  };
  // One frame outside the measurement takes the cost of first use.
  run();
  for (auto _ : state) state.SetIterationTime(run());
  state.SetItemsProcessed(int64_t(state.iterations()) * kSprites);
}

// Sampled and blended as ours are, and in as few calls.
void SpritesSdl(benchmark::State& state) {
  Stage();  // the C library keeps memory for the driver from now on, as it does for ours
  // Hints come first: SDL reads the video driver's when video starts and the others when the
  // renderer is made.
  SDL_SetHint(SDL_HINT_VIDEODRIVER, "offscreen");
  SDL_SetHint(SDL_HINT_RENDER_DRIVER, "opengles2");
  SDL_SetHint(SDL_HINT_RENDER_BATCHING, "1");
  SDL_InitSubSystem(SDL_INIT_VIDEO);
  SDL_Window* window = SDL_CreateWindow("bench", 0, 0, kSize.x, kSize.y, SDL_WINDOW_OPENGL);
  SDL_Renderer* renderer = SDL_CreateRenderer(window, -1, SDL_RENDERER_ACCELERATED);
  SDL_Texture* texture = renderer ? SDL_CreateTexture(renderer, SDL_PIXELFORMAT_RGBA32,
                                                      SDL_TEXTUREACCESS_STATIC, 64, 64)
                                  : nullptr;
  // A renderer that could not be made leaves the texture null too, so one test covers both.
  if (!texture) {
    state.SkipWithError(SDL_GetError());
    return;
  }
  const std::vector<uint8_t> pixels(64 * 64 * 4, 200);
  SDL_UpdateTexture(texture, nullptr, pixels.data(), 64 * 4);
  SDL_SetTextureScaleMode(texture, SDL_ScaleModeLinear);
  SDL_SetTextureBlendMode(
      texture,
      SDL_ComposeCustomBlendMode(  // premultiplied
          SDL_BLENDFACTOR_ONE, SDL_BLENDFACTOR_ONE_MINUS_SRC_ALPHA, SDL_BLENDOPERATION_ADD,
          SDL_BLENDFACTOR_ONE, SDL_BLENDFACTOR_ONE_MINUS_SRC_ALPHA, SDL_BLENDOPERATION_ADD));
  std::mt19937 random(1);
  // The range of Stage::Anywhere in pixels: x of -4 is 270 - 4 * 60 = 30, and y of 7 lies 420 from
  // the middle at 480, giving 60 and 900.
  std::uniform_real_distribution<float> x(30, 510), y(60, 900);
  // Chosen beforehand, so that the random numbers are not timed.
  std::vector<SDL_FRect> places;
  for (int i = 0; i < kSprites; ++i)
    places.push_back({x(random), y(random), kSpriteSize, kSpriteSize});
  const auto run = [&] {
    const double begin = Passed();
    SDL_SetRenderDrawColor(renderer, 255, 255, 255, 255);
    SDL_RenderClear(renderer);
    for (const SDL_FRect& place : places) SDL_RenderCopyF(renderer, texture, nullptr, &place);
    // With batching on, SDL holds the copies back. They must reach GL before glFinish, or it would
    // not wait for them.
    SDL_RenderFlush(renderer);
    glFinish();
    return Passed() - begin;
  };
  run();
  for (auto _ : state) state.SetIterationTime(run());
  state.SetItemsProcessed(int64_t(state.iterations()) * kSprites);
  SDL_DestroyTexture(texture);
  SDL_DestroyRenderer(renderer);
  SDL_DestroyWindow(window);
  SDL_QuitSubSystem(SDL_INIT_VIDEO);
}
BENCHMARK(SpritesOurs)->UseManualTime()->Unit(benchmark::kMillisecond);
BENCHMARK(SpritesSdl)->UseManualTime()->Unit(benchmark::kMillisecond);

// ---- as many sprites, taken down together as at the end of a scene
void TakingDown(benchmark::State& state) {
  Stage stage;
  for (auto _ : state) {
    for (int i = 0; i < kSprites; ++i) stage.Add();
    const double begin = Worked();
    // Building the sprites is not timed. The step is, so that work the world leaves to it counts
    // as well.
    stage.world.Root().DestroyChildren();
    stage.world.Step();
    state.SetIterationTime(Worked() - begin);
  }
}
BENCHMARK(TakingDown)->UseManualTime()->Unit(benchmark::kMillisecond);

// ---- a frame in which a mask's stroke of so many points grows by one, all work of this thread
void GrowingStroke(benchmark::State& state) {
  Stage stage;
  stage.Add().mask = MaskUse::Inside;
  Stroke& stroke = stage.world.Create("stroke").Add<Stroke>();
  // The lambda keeps its own angle between calls. Points lie about 0.15 units apart on a circle of
  // radius 3, some 126 to a turn, so 5000 points go round about 40 times.
  auto grow = [&, angle = 0.0f]() mutable {
    angle += 0.05f;
    stroke.AddPoint(vec2(std::cos(angle), std::sin(angle)) * 3.0f);
  };
  for (int i = 0; i < state.range(0); ++i) grow();
  // Draws the whole stroke once untimed; each timed frame then has a single new point.
  stage.Draw();
  for (auto _ : state) {
    grow();
    const double begin = Worked();
    stage.Draw();
    state.SetIterationTime(Worked() - begin);
    // Showing the frame stays outside the timed part.
    stage.window.Show();
  }
}
// The fixed number of iterations bounds the growth: the strokes end at 350 and 5300 points,
// whatever the speed of the machine.
BENCHMARK(GrowingStroke)
    ->Arg(50)
    ->Arg(5000)
    ->Iterations(300)
    ->UseManualTime()
    ->Unit(benchmark::kMillisecond);

}  // namespace

int main(int count, char** words) {
  benchmark::Initialize(&count, words);
  RegisterEngine();
  benchmark::RunSpecifiedBenchmarks();
}
