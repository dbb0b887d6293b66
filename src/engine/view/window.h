#pragma once
// The window: a place to draw on, and where touches, mouse and keys come from.
#include <glm/vec2.hpp>
#include <stdexcept>

class Input;
struct SDL_Window;

struct NoDisplay : std::runtime_error {
  using std::runtime_error::runtime_error;
};

class Window {
 public:
  enum class Place { OnScreen, OffScreen };  // off screen it needs no display
  // Its drawing context is the current one. Throws NoDisplay.
  Window(const char* title, glm::ivec2 size, Place place);
  ~Window();
  Window(const Window&) = delete;

  // Hands on what the player did since the last call; false when the window was closed.
  bool Listen(Input& input);
  glm::ivec2 PixelSize() const;
  void Show();  // what was drawn, at the screen's pace

 private:
  glm::vec2 ToView(float x, float y) const;  // from the window's own coordinates

  SDL_Window* window = nullptr;
  void* context = nullptr;
  double shownAt = 0, leastSeconds = 0;  // between two frames
};
