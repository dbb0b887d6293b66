#pragma once
// Draws the live world with OpenGL ES 2: the main camera's view of all sprites, then the canvases.
#include <memory>

#include "engine/base/maths.h"
#include "engine/picture/texture.h"

class Camera;
class World;

class Drawing2D {
 public:
  Drawing2D();  // in the current drawing context
  ~Drawing2D();
  static Drawing2D* Live();  // null without a display of any kind

  // Into the window's framebuffer, the view keeping 9:16 in the middle.
  void DrawFrame(World& world, int windowWidth, int windowHeight);
  Pixels DrawCamera(World& world, const Camera& camera, int width, int height, bool transparent);
  void KeepOnlyWhatIsSeen();  // from the next frame on; the rest is read again when needed
  Pixels ReadWindow(int width, int height);  // what DrawFrame drew
  // The window as the player sees it now, buttons and all; empty before the first frame.
  Pixels PhotographWindow(World& world);

  // Of the last frame, for the benchmark: the program's own time without the OpenGL calls.
  double ownSeconds = 0;
  int batches = 0, sprites = 0;

 private:
  struct Inner;
  std::unique_ptr<Inner> inner;
};
