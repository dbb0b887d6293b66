#pragma once
// What is rubbed on or off in strokes, told by data: see treatment/wash.h.
//
//   <Eye_Brown_Controller guides="..." bar="/Bar/bar">      shown while it goes on
//     <steps tool="brush" areas="areas" .../>
//   <Hair_Cream_Bowl_Controller bowl="bowl" load="brush/load">
//     <steps .../>                      the brush has dipped in the bowl by itself before
#include "scenes/old_face/old_face_step.h"

class Washes : public OldFaceStep {
 public:
  std::vector<WashStep> steps;
  std::vector<Ref<Object>> guides;  // dashed edges of what is to be rubbed
  Ref<Object> bar;                  // with the picture that the steps fill
  Ref<Object> bowl;                 // has tweens "Bowl Come In" and "Bowl Come Out"
  Ref<Object> load;                 // on the brush, once it has dipped
  static void Describe(auto& d) {
    OldFaceStep::Describe(d);
    d.Field("steps", &Washes::steps);
    d.Field("guides", &Washes::guides);
    d.Field("bar", &Washes::bar);
    d.Field("bowl", &Washes::bowl);
    d.Field("load", &Washes::load);
  }

 protected:
  Routine Treat() override;
  Routine Dip(Ref<HeldTool> brush);
};

// Brushes the hair smooth: one layer of it shows when most is done, the other at the end.
class Hair_Brush_Controller : public Washes {
 public:
  Ref<Object> dirtyHai1, dirtyHai2;
  int firstAt = 72;  // places that were brushed
  static void Describe(auto& d) {
    Washes::Describe(d);
    d.Field("dirtyHai1", &Hair_Brush_Controller::dirtyHai1);
    d.Field("dirtyHai2", &Hair_Brush_Controller::dirtyHai2);
    d.Field("firstAt", &Hair_Brush_Controller::firstAt);
  }

 protected:
  Routine Treat() override;
  Routine ShowFirst();
};
