/*
 * Follows how much of each opened surface is rubbed, and ends at a release once all are done. Late
 * frames read the shares and mark the areas; a press hides the hints, and a release brings back
 * those still needed.
 */
#include "scenes/character/surface_tool.h"

#include <algorithm>

void SurfaceTool::OnStart() {
  Grip& grip = *Get<Grip>();
  grip.mouseDown.Add(this, &SurfaceTool::OnDragMouseDown);
  grip.mouseUp.Add(this, &SurfaceTool::OnDragMouseUp);
  DraggedTool::OnStart();
}

void SurfaceTool::Open(Ref<ScratchSurface> surface, Ref<Object> hint) {
  surface->brush = startingPoint;
  surface->SetEnabled(true);
  hint->SetActive(!Get<Grip>()->IsHeld());
  areas.push_back({surface, hint});
}

void SurfaceTool::OnLateFrame() {
  if (ended) return;
  for (Area& area : areas) {
    const float touched = area.surface->Touched();
    Rubbed(touched);
    if (touched > enough) area.done = true;
  }
}

void SurfaceTool::OnDragMouseDown() { ShowHints(false); }

void SurfaceTool::OnDragMouseUp() {
  // all_of is true for an empty list, so without the first test a release before any Open would
  // end the activity.
  if (!areas.empty() && std::ranges::all_of(areas, &Area::done)) EndActivity();
  else ShowHints(true);
}

void SurfaceTool::ShowHints(bool on) {
  for (const Area& area : areas) area.hint->SetActive(on && !area.done);
}

void SurfaceTool::EndActivity() {
  if (ended) return;
  Sparkle(Owner());
  ShowHints(false);
  for (const Area& area : areas) area.surface->SetEnabled(false);
  DraggedTool::EndActivity();
}
