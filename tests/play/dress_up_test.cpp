// The dress-up of both old faces. The treatments before it are ended as they begin.
#include "play/play_test.h"
#include "scenes/old_face/dress_up.h"

namespace {

struct DressUpPlay : PlayTest {
  DressUp* dressUp = nullptr;

  void StartDressUp(int place) {
    StartLevel(place);
    Await(
        [&] {
          dressUp = dynamic_cast<DressUp*>(Step::Live());
          if (!dressUp && Step::Live()) Step::Live()->End();
          return dressUp != nullptr;
        },
        60, "the dress-up");
    Await([&] { return ChoiceBar::Instance->bar->Active(); }, 5, "the first row");
    finger.Hold(0.7f);
  }
  void Choose(int look) { finger.Tap("Choices/bar/row/" + std::to_string(look)); }
  void PressNext() {
    Await([&] { return UiManager::Instance->nextButton->Active(); }, 8, "Next");
    finger.Tap("More/next");
  }
  // Rubs the brush over its places.
  void Paint(const DressUpRow& row) {
    const HeldTool& tool = *row.brush.tool;
    Take(tool.Name());
    std::vector<Target> places;
    for (Object* place : row.brush.areas->Children()) places.push_back(place);
    finger.DragOver(places, 0.12f);
    finger.Release();
  }
};

TEST_F(DressUpPlay, OldWoman) {
  StartDressUp(2);
  for (const DressUpRow& row : dressUp->rows) {
    TakePicture(row.name + "-0");
    for (const int look : {1, 2, 3}) {
      Choose(look);
      if (row.brush.tool) {
        finger.Hold(1.6f);
        TakePicture(row.name + "-" + std::to_string(look) + "-brush");
        Paint(row);
      }
      finger.Hold(0.7f);
      TakePicture(row.name + "-" + std::to_string(look));
    }
    PressNext();
    finger.Hold(0.3f);
  }
  finger.Hold(1);
  TakePicture("end");
}

}  // namespace
