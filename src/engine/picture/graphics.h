#pragma once
// What touches OpenGL ES 2: shaders, buffers, textures to draw into.
#include <memory>

#include "engine/picture/texture.h"

struct Sheet;

// A texture that is drawn into. It comes to be when it is first used and is lost with its context.
class Surface {
 public:
  Surface(int width, int height) : width(width), height(height) {}
  ~Surface();
  Surface(const Surface&) = delete;

  const int width, height;
  unsigned GlName() const;  // 0 before anything was drawn into it
  void Bind();              // drawing goes there from now on
  bool Lost() const;        // what was drawn into it is not there (any more)

 private:
  unsigned texture = 0, frame = 0, context = 0;
};

class Graphics {
 public:
  Graphics();  // in the current drawing context; throws when it cannot draw
  ~Graphics();
  // Counts up with each drawing context: names that belong to one that is gone mean nothing now.
  // 0 while there is none.
  static unsigned Context();

  void Run(const Sheet& sheet);
  static void BindWindow();
  static Pixels Read(int x, int y, int width, int height);  // rows as they lie in the target

 private:
  struct Program;
  std::unique_ptr<Program> untinted, plain, full;
  unsigned corners = 0, quads = 0;
  std::unique_ptr<Texture> white;
};
