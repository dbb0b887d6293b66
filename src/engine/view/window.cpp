/*
 * Opens an SDL window with an OpenGL ES 2 context, turns SDL's events into calls on Input and
 * paces the frames. Two measures are in play: events come in window units, while PixelSize tells
 * the pixels to draw on, which may be more on dense screens. When the constructor fails it undoes
 * its own steps, because no destructor runs then.
 */
#include "engine/view/window.h"

#include <GLES2/gl2.h>
#include <SDL.h>

#include <algorithm>
#include <string>
#include <string_view>

#include "engine/view/input.h"

#ifdef __SANITIZE_ADDRESS__
#include <sanitizer/lsan_interface.h>
#endif

namespace {
double SecondsNow() { return double(SDL_GetPerformanceCounter()) / SDL_GetPerformanceFrequency(); }
}  // namespace

Window::Window(const char* title, glm::ivec2 size, Place place) {
#ifdef __SANITIZE_ADDRESS__
  // Lasts until the constructor ends: what is allocated on this thread meanwhile isn't reported as
  // leaked.
  const __lsan::ScopedDisabler driversKeepWhatTheyTake;
#endif
  // The mouse is one touch, not a second source of them.
  SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
  SDL_SetHint(SDL_HINT_MOUSE_TOUCH_EVENTS, "0");
  SDL_SetHint(SDL_HINT_VIDEO_X11_FORCE_EGL, "1");  // for OpenGL ES without a driver of its own
  const bool hidden = place == Place::OffScreen;
  if (hidden) {
    // Must be set before SDL_InitSubSystem, which chooses the driver.
    SDL_SetHint(SDL_HINT_VIDEODRIVER, "offscreen");
    SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1");  // nobody reads its events, so a signal ends it
  }
  if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0) throw NoDisplay(SDL_GetError());
  // Finding no display, SDL takes a driver that shows nothing.
  const std::string driver = SDL_GetCurrentVideoDriver();
  if (!hidden && (driver == "offscreen" || driver == "dummy")) {
    SDL_QuitSubSystem(SDL_INIT_VIDEO);
    throw NoDisplay("nothing to open a window on");
  }

  SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_ES);
  SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 2);
  SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 0);
  window = SDL_CreateWindow(title, SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, size.x, size.y,
                            SDL_WINDOW_OPENGL | SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI);
  if (window) context = SDL_GL_CreateContext(window);
  if (!context) {
    // Copied first, since the calls below may replace SDL's message.
    const std::string fault = SDL_GetError();
    if (window) SDL_DestroyWindow(window);
    SDL_QuitSubSystem(SDL_INIT_VIDEO);
    throw NoDisplay(fault);
  }
  SDL_GL_SetSwapInterval(1);
  // Some drivers take a swap interval and do not wait.
  SDL_DisplayMode mode{};
  SDL_GetCurrentDisplayMode(0, &mode);
  constexpr int kUsualRate = 60;
  constexpr double kEarly = 0.9;  // leaves the exact moment to the driver
  // At 60 Hz this is 0.9 / 60 = 0.015 seconds; an unknown rate, given as 0, counts as 60.
  leastSeconds = kEarly / (mode.refresh_rate > 0 ? mode.refresh_rate : kUsualRate);
}

Window::~Window() {
  // The context goes first, while its window and the video part still exist.
  SDL_GL_DeleteContext(context);
  SDL_DestroyWindow(window);
  SDL_QuitSubSystem(SDL_INIT_VIDEO);
}

glm::ivec2 Window::PixelSize() const {
  glm::ivec2 size{0};
  SDL_GL_GetDrawableSize(window, &size.x, &size.y);
  return size;
}

glm::vec2 Window::ToView(float x, float y) const {
  glm::ivec2 size{1};
  SDL_GetWindowSize(window, &size.x, &size.y);
  // The same fit as the drawn 9:16 view. A window of 540 x 960 has scale 0.5, so its top middle
  // (270, 0) becomes (0, 960). The lower limit keeps a window without area from dividing by zero.
  const float scale = std::max(0.001f, std::min(size.x / kViewSize.x, size.y / kViewSize.y));
  return {(x - size.x * 0.5f) / scale, (size.y * 0.5f - y) / scale};
}

bool Window::Listen(Input& input) {
  const auto finger = [&](const SDL_TouchFingerEvent& touch) {
    glm::ivec2 size{1};
    SDL_GetWindowSize(window, &size.x, &size.y);
    // SDL gives fingers as shares from 0 to 1 of the window.
    return ToView(touch.x * size.x, touch.y * size.y);
  };
  for (SDL_Event event; SDL_PollEvent(&event);) {
    switch (event.type) {
      case SDL_QUIT:
        return false;
      case SDL_MOUSEBUTTONDOWN:
        if (event.button.button == SDL_BUTTON_LEFT) {
          input.TouchDown(Touch::kMouse, ToView(event.button.x, event.button.y));
        }
        break;
      case SDL_MOUSEMOTION:
        if (event.motion.state & SDL_BUTTON_LMASK) {
          input.TouchMove(Touch::kMouse, ToView(event.motion.x, event.motion.y));
        }
        break;
      case SDL_MOUSEBUTTONUP:
        if (event.button.button == SDL_BUTTON_LEFT) {
          input.TouchUp(Touch::kMouse, ToView(event.button.x, event.button.y));
        }
        break;
      case SDL_FINGERDOWN:
        input.TouchDown(event.tfinger.fingerId, finger(event.tfinger));
        break;
      case SDL_FINGERMOTION:
        input.TouchMove(event.tfinger.fingerId, finger(event.tfinger));
        break;
      case SDL_FINGERUP:
        input.TouchUp(event.tfinger.fingerId, finger(event.tfinger));
        break;
      case SDL_KEYDOWN:
        // Holding the key makes SDL repeat it; only the first press counts.
        if (event.key.keysym.sym == SDLK_s && !event.key.repeat) input.Key('S');
        break;
    }
  }
  return true;
}

void Window::Show() {
  SDL_GL_SwapWindow(window);
  // string_view makes this compare the text, not two pointers.
  if (SDL_GetCurrentVideoDriver() == std::string_view("offscreen")) {
    glFinish();  // no screen sets the pace: frames would pile up in memory
    return;
  }
  // If the swap didn't wait and only 0.005 of 0.015 seconds have gone by, this sleeps for about 10
  // ms; after a full wait it is negative.
  const double early = shownAt + leastSeconds - SecondsNow();
  if (early > 0) SDL_Delay(Uint32(early * 1000));
  shownAt = SecondsNow();
}
