#pragma once
// What takes a place in the world's order of drawing: sprites, strokes, particles. They are drawn
// by sorting layer, order, then the number that each gets when it is made, so what comes to life
// late keeps its place.
#include <string>

#include "engine/base/maths.h"
#include "engine/world/component.h"

class Painter;

class Drawn : public Component {
 public:
  std::string layer = "Default";  // sorting layer, listed by the scene
  int order = 0;
  unsigned number;

  Drawn();
  ~Drawn() override;
  void LieUnder(const Drawn& other);  // right under it, above all that lies there before it
  // Called for each picture that is made of the world; places are the world's. What lies outside
  // the view costs little, but whoever can tell cheaply leaves it out.
  virtual void Draw(Painter& painter) = 0;

  // These two keep the list of what is seen: a derived class that overrides them calls them.
  void OnEnable() override;
  void OnDisable() override;

 private:
  friend class Scenery;
  bool listed = false;
  size_t entry = 0;  // its place in that list
};
