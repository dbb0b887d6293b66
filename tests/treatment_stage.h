/*
 * Lets a test play a finger on a world built in code. The types are registered before the first
 * object is made; then come the camera and a tool that waits at (0, -12) until a step or ComeIn
 * brings it to its home. Subclasses add spots and lead the tool to them, and the destructor fails
 * a test that has logged an error.
 */
#pragma once
// An empty stage for tools, spots and scripts: a camera, and a tool that rests at (0, -5).
#include <gtest/gtest.h>

#include "engine/base/log.h"
#include "engine/register.h"
#include "engine/sprite/sprite.h"
#include "engine/touch/contacts.h"
#include "engine/view/camera.h"
#include "finger.h"
#include "treatment/register.h"
#include "treatment/step.h"

using Lines = std::vector<std::string>;

struct Stage : testing::Test {
  LogCapture log;
  World world;
  Finger finger{world};
  HeldTool* tool = nullptr;

  Stage() {
    RegisterEngine();
    RegisterTreatment();
    Camera& camera = world.Create("camera").Add<Camera>();
    camera.main = true;
    camera.size = 8;
    Object& held = world.Create("tool");
    held.SetPosition(vec2(0, -12));
    held.Add<BoxCollider>().size = {2, 2};
    Object& tip = world.Create("tip", &held);
    // Counted from the tool, so at home the tip is at (-1, -3).
    tip.SetPosition(vec2(-1, 2));
    tip.Add<CircleCollider>().radius = 0.2f;
    tool = &held.Add<HeldTool>();
    tool->home = {0, -5, 0};
    tool->tip = &tip;
  }
  ~Stage() override { EXPECT_TRUE(log.errors.empty()) << log.errors.front(); }

  TouchSpot& AddSpot(const std::string& name, vec2 place, Object* parent = nullptr) {
    Object& spot = world.Create(name, parent);
    spot.SetWorldPosition(place);
    spot.Add<BoxCollider>().size = {0.6f, 0.6f};
    return spot.Add<TouchSpot>();
  }
  vec2 ToolPlace() const { return Flat(tool->Owner().WorldPosition()); }
  vec2 TipPlace() const { return Flat(tool->tip->WorldPosition()); }
  // Aim makes the tip arrive at the spot instead of the finger.
  void Lead(const Target& spot) {
    finger.Press("tool");
    finger.Aim("tip");
    finger.DragTo(spot);
    finger.Hold(0.1f);
    finger.Release();
  }
};
