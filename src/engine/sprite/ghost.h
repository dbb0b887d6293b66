#pragma once
// What a thing will look like somewhere else: its pictures once more, pale.
//
//   Ghost& there = world.Create("there").Add<Ghost>();
//   there.Copy(tool);
//   there.beside = goal - tip;
#include <vector>

#include "engine/sprite/sprite.h"

class Ghost : public Drawn {
 public:
  vec2 beside{0};  // so far from the thing; in the world
  float strength = 0.75f;
  static void Describe(auto&) {}

  // As it looks with that part of it switched on, and that off.
  void Copy(const Object& thing, const Object* on = nullptr, const Object* off = nullptr);
  void Draw(Painter& painter) override;

 private:
  std::vector<Ref<Sprite>> pictures;  // back to front
};
