/*
 * Records a frame or a picture into a sheet and then hands it to Graphics. DrawFrame lays the
 * passes out in order: bars, the main camera's world, controls. DrawCamera uses a painter and a
 * world view of its own, draws into a surface and reads the pixels back. Both go through
 * Inner::Run, which makes room among the textures before the sheet is drawn.
 */
#include "engine/view/drawing.h"

#include <algorithm>
#include <ctime>

#include "engine/base/log.h"
#include "engine/control/controls.h"
#include "engine/view/camera.h"
#include "engine/view/world_view.h"
#include "engine/world/world.h"

namespace {

Drawing2D* live = nullptr;

constexpr Colour kBars{0.13f, 0.09f, 0.16f, 1};  // beside the view
constexpr size_t kPageBytes = size_t(40) << 20;  // of baked pages that are kept for later frames

// All of the camera's height; the target's form decides how much is seen at the sides.
Projection ViewOf(const Camera& camera, float aspect) {
  // With Size 9.6 and aspect 9/16, x is scaled by 1/5.4 and y by 1/9.6, so the view's edges land
  // at -1 and 1.
  const vec2 scale = 1.0f / (camera.Size() * vec2(aspect, 1));
  return {scale, -camera.View().Centre() * scale};
}

// What this thread has worked, in seconds: others that want the processor don't count.
double Worked() {
  timespec time{};
  clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
  return double(time.tv_sec) + double(time.tv_nsec) * 1e-9;
}

}  // namespace

struct Drawing2D::Inner {
  Graphics graphics;
  Painter painter;
  WorldView world;
  std::string scene;
  std::vector<Texture*> textures;  // of one sheet
  glm::ivec2 window{0};            // its size in the last frame

  // With what it shows, pages may take so many bytes; those of earlier ones go if need be.
  void Run(const Sheet& sheet, size_t bytesToKeep) {
    textures.clear();
    for (const Sheet::Batch& batch : sheet.batches) {
      if (batch.look.texture) textures.push_back(batch.look.texture);
    }
    Texture::MakeRoom(textures, bytesToKeep);
    graphics.Run(sheet);
  }
};

Drawing2D::Drawing2D() : inner(std::make_unique<Inner>()) { live = this; }
Drawing2D::~Drawing2D() {
  // A newer Drawing2D may have taken the place; that one stays live.
  if (live == this) live = nullptr;
}
Drawing2D* Drawing2D::Live() { return live; }

void Drawing2D::DrawFrame(World& world, int windowWidth, int windowHeight) {
  const double begin = Worked();
  inner->window = {windowWidth, windowHeight};
  Sheet& sheet = *inner->painter.sheet;
  sheet.Clear();
  // A window of 1920 x 1080 gives a view of 607 x 1080 that begins at x = 656.
  const int width = std::min(windowWidth, windowHeight * 9 / 16),
            height = std::min(windowHeight, windowWidth * 16 / 9);
  Sheet::Pass place{.x = (windowWidth - width) / 2,
                    .y = (windowHeight - height) / 2,
                    .width = width,
                    .height = height,
                    .clear = true,
                    .ground = {}};
  if (width < windowWidth || height < windowHeight) {
    Sheet::Pass whole{.width = windowWidth, .height = windowHeight, .clear = true, .ground = kBars};
    sheet.Begin(whole, {});
  }
  if (const Camera* camera = Camera::Main()) {
    place.ground = camera->background;
    place.ground.a = 1;
    inner->world.Draw(inner->painter, world, ViewOf(*camera, Camera::kAspect), place);
    // The controls' pass goes on top of the world; without a camera it must clear the view itself.
    place.clear = false;
  }
  sheet.Begin(place, {2.0f / kViewSize, {0, 0}});
  Guarded("drawing the controls", [&] { world.controls->Draw(inner->painter); });
  const double recorded = Worked();
  // A new scene leaves no bytes for pages that this frame doesn't show.
  const bool sceneChanged = std::exchange(inner->scene, world.sceneName) != world.sceneName;
  inner->Run(sheet, sceneChanged ? 0 : kPageBytes);

  ownSeconds = recorded - begin;
  batches = int(sheet.batches.size());
  sprites = inner->world.sprites;
}

Pixels Drawing2D::PhotographWindow(World& world) {
  const glm::ivec2 size = inner->window;
  if (size.x <= 0 || size.y <= 0) return {};
  // Drawn again because a window's buffer need not keep its picture after it was shown; this also
  // replaces the figures of the last frame.
  DrawFrame(world, size.x, size.y);
  return ReadWindow(size.x, size.y);
}

// Without the remembered name the next DrawFrame takes its scene for a new one.
void Drawing2D::KeepOnlyWhatIsSeen() { inner->scene.clear(); }

Pixels Drawing2D::DrawCamera(World& world, const Camera& camera, int width, int height,
                             bool transparent) {
  if (width <= 0 || height <= 0) return {};
  Surface surface(width, height);
  Painter painter;
  WorldView seen;
  seen.upTo = camera.upTo;
  Colour ground = camera.background;
  ground.a = transparent ? 0 : 1;
  Projection view = ViewOf(camera, float(width) / float(height));
  // OpenGL reads from the bottom row up, so the world is drawn upside down; shift must turn along
  // with scale, or the centre would move.
  view.scale.y = -view.scale.y;  // the top row first
  view.shift.y = -view.shift.y;
  seen.Draw(
      painter, world, view,
      {.target = &surface, .width = width, .height = height, .clear = true, .ground = ground});
  inner->Run(*painter.sheet, kPageBytes);
  surface.Bind();
  return Graphics::Read(0, 0, width, height);
}

Pixels Drawing2D::ReadWindow(int width, int height) {
  Graphics::BindWindow();
  Pixels pixels = Graphics::Read(0, 0, width, height);
  const ptrdiff_t row = ptrdiff_t(4) * width;
  // Rows come bottom first and are swapped in pairs: of 5 rows, 0 with 4 and 1 with 3, while 2
  // stays.
  for (int i = 0; i < height / 2; ++i) {
    std::swap_ranges(pixels.rgba.begin() + i * row, pixels.rgba.begin() + (i + 1) * row,
                     pixels.rgba.begin() + (height - 1 - i) * row);
  }
  return pixels;
}
