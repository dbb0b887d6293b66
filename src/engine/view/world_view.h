#pragma once
// What one camera sees of the world, with the covers of its mask groups and lines, which are kept
// from frame to frame.
#include <memory>
#include <string>
#include <vector>

#include "engine/sprite/scenery.h"
#include "engine/view/cover.h"

class World;

class WorldView {
 public:
  // `place` says where in which target, and on which ground.
  void Draw(Painter& painter, const World& world, const Projection& view, const Sheet::Pass& place);
  std::string upTo;  // the frontmost sorting layer that is drawn; all when empty
  int sprites = 0;   // of the last drawing

 private:
  // Masks of one group, or lines that are drawn as one.
  struct Layer {
    const void* key = nullptr;
    std::unique_ptr<Cover> cover;
    std::vector<Stroke*> strokes;
    std::vector<SpriteMask*> masks;
    bool Empty() const { return strokes.empty() && masks.empty(); }
  };
  Layer& LayerOf(std::vector<Layer>& layers, const void* key);
  void Gather(const std::vector<Scenery::Entry>& entries);
  void Update(std::vector<Layer>& layers, Painter& painter, const Projection& view,
              const Sheet::Pass& place, int height);
  void DrawLine(Sheet& sheet, Painter& painter, const Stroke& first);

  std::vector<Layer> groups;  // by the group's object
  std::vector<Layer> lines;   // by their first stroke
};
