// What the player does in the window reaches the game in its own units.
#include "engine/view/window.h"

#include <SDL.h>
#include <gtest/gtest.h>

#include "engine/view/input.h"

namespace {

TEST(WindowTest, MouseAndFingersTouchTheSamePlaces) {
  // Twice as wide as the view, which stands in the middle: 500 x 400 shows 225 x 400 of it.
  Window window("test", {500, 400}, Window::Place::OffScreen);
  Input input;
  const auto send = [&](SDL_Event event) {
    SDL_PushEvent(&event);
    EXPECT_TRUE(window.Listen(input));
    input.BeginFrame();
  };
  SDL_Event mouse{};
  mouse.type = SDL_MOUSEBUTTONDOWN;
  mouse.button.button = SDL_BUTTON_LEFT;
  mouse.button.x = 250;
  mouse.button.y = 100;
  send(mouse);
  EXPECT_TRUE(input.Down());
  EXPECT_EQ(input.Place(), vec2(0, 480));
  mouse.type = SDL_MOUSEBUTTONUP;
  send(mouse);
  EXPECT_TRUE(input.Up());

  SDL_Event finger{};
  finger.type = SDL_FINGERDOWN;
  finger.tfinger.x = 0.5f;
  finger.tfinger.y = 1;
  send(finger);
  EXPECT_TRUE(input.Down());
  EXPECT_EQ(input.Place(), vec2(0, -960));

  SDL_Event key{};
  key.type = SDL_KEYDOWN;
  key.key.keysym.sym = SDLK_s;
  send(key);
  EXPECT_TRUE(input.KeyDown('S'));

  SDL_Event quit{};
  quit.type = SDL_QUIT;
  SDL_PushEvent(&quit);
  EXPECT_FALSE(window.Listen(input));
}

}  // namespace
