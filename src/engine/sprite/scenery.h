#pragma once
// What the live world has to show, kept in the order of drawing from frame to frame.
#include <cstdint>
#include <string>
#include <vector>

class Camera;
class Drawn;
class MaskGroup;
class Object;
class Sprite;
class SpriteMask;
class Stroke;

class Scenery {
 public:
  static Scenery& Live();

  struct Entry {
    uint64_t place;  // sorting layer, order, number
    Drawn* drawn;
    Sprite* sprite;  // null when it is something else
    Stroke* stroke;
  };
  // Back to front.
  const std::vector<Entry>& Sorted(const std::vector<std::string>& sortingLayers);
  // The nearest ancestor that is a mask group; null: the scene.
  const Object* GroupOf(const Object& object) const;

  void Add(Drawn& drawn);
  void Remove(Drawn& drawn);

  std::vector<Camera*> cameras;
  std::vector<SpriteMask*> masks;
  std::vector<MaskGroup*> groups;

 private:
  std::vector<Entry> entries;
};
