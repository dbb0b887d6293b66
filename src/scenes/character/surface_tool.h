#pragma once
// A tool that is rubbed over a picture on the face and wipes it off, or paints it in. Once enough
// of each surface is done, the next time the finger lifts ends the activity.
#include <vector>

#include "engine/sprite/scratch.h"
#include "scenes/character/dragged_tool.h"

class SurfaceTool : public DraggedTool {
 public:
  Ref<Object> startingPoint;  // the part of the tool that rubs
  float enough = 0.5f;        // more than this share

  static void Describe(auto& d) {
    DraggedTool::Describe(d);
    d.Field("startingPoint", &SurfaceTool::startingPoint);
    d.Field("enough", &SurfaceTool::enough);
  }

  void EndActivity() override;
  void OnStart() override;
  void OnLateFrame() override;  // after the release was seen: one in this very frame is too early

 protected:
  // From now on the surface takes the tool. The hint shows while nobody rubs.
  void Open(Ref<ScratchSurface> surface, Ref<Object> hint);
  virtual void Rubbed(float /*touched*/) {}  // how much of a surface, each frame

 private:
  void OnDragMouseDown();
  void OnDragMouseUp();
  void ShowHints(bool on);
  struct Area {
    Ref<ScratchSurface> surface;
    Ref<Object> hint;
    bool done = false;  // and stays so
  };
  std::vector<Area> areas;
};
