/*
 * The whole character is scaled and moved until one eye view sits at its place at full size. The
 * faces are off during the move.
 */
#include "scenes/makeover/near_eye.h"

namespace {
constexpr float kMoves = 1, kIsAdmired = 1;
}

Routine CharacterControllerEyeActivity::MoveCharacter(std::string name) {
  const EyeView* near = Find(name);
  Show(nullptr);
  // A view scaled to 0.25 needs the character at 4. With the view at (0.5, 0.2) and its place at
  // (0, 1), the character goes to (-2, 0.2), since -2 + 4 * 0.5 = 0 and 0.2 + 4 * 0.2 = 1.
  const float size = near ? 1 / near->view->Scale().x : 1;
  const vec2 to =
      near ? Flat(near->place->Position()) - size * Flat(near->view->Position()) : vec2(0);
  Scale(*character, size, kMoves);
  co_await Move(*character, to, kMoves);
  Show(near);
  if (!near) co_await Seconds(kIsAdmired);
}

const EyeView* CharacterControllerEyeActivity::Find(const std::string& name) const {
  for (const EyeView& one : views) {
    if (one.view->name == name) return &one;
  }
  return nullptr;
}

void CharacterControllerEyeActivity::Show(const EyeView* near) {
  whole->SetActive(!near);  // a near eye fills the screen
  for (const EyeView& one : views) {
    one.view->SetActive(!near || near == &one);
    one.view->Find("face")->SetActive(near == &one);
  }
}
