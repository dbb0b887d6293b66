#include "scenes/face/pus.h"

#include "engine/tween.h"
#include "treatment/shown.h"

namespace {
constexpr float kZoomSize = 3.87f, kZoom = 0.5f;
constexpr float kReaches = 0.5f, kPricks = 1, kHoleAfter = 0.5f, kHoleOpens = 0.5f;
constexpr float kFlows = 1;
}  // namespace

Routine FacePusManager::Script() {
  const Ref<HeldTool> needle = Tool("FacePusPimpleRemovalDrag");
  for (const PusData& pus : facePusData) {
    co_await BringIn(needle, "Face Hole Tool", "Face Hole Tool Pus", &pus.pusLayer->Owner());
    {
      Object& place = *pus.pusLayer->Owner().Parent();
      const Pulse pulse(place);
      const Marker marker(place);
      co_await Touch(needle, pus.pusLayer);
    }
    {
      const CloseUp closeUp(kZoomSize, &pus.pusLayer->Owner());
      co_await Prick(needle, &pus);
      co_await PressOut(&pus);
    }
    const std::vector<Ref<RubFade>> dirt{pus.firstDirtyLayer, pus.secondDirtyLayer};
    co_await WipeOff(dirt);
  }
  co_await PayCoins();
  co_await Repair(&repairGlueData);
}

Routine FacePusManager::Prick(Ref<HeldTool> needle, const PusData* pus) {
  co_await Seconds(kZoom);
  {
    const Lent lent(needle->Owner(), *pus->pusLayer->Owner().Parent());
    Move(*needle, firstPosition, kReaches);
    co_await Seconds(kReaches);
    Play("Needle in Pimple");
    Scale(*pus->hole, 1, kHoleOpens).After(kHoleAfter);
    Move(*needle, secondPosition, kPricks);
    co_await Seconds(kPricks);
  }
  SendOut(needle);
}

Routine FacePusManager::PressOut(const PusData* pus) {
  {
    const Shown hand(pus->handIndication);
    co_await Squeeze();
  }
  VibrateSoftly();
  const LoopingSound oozing("Mucus Letting");
  Scale(*pus->pusLayer, 0, kFlows);
  Scale(*pus->firstDirtyLayer, 1, kFlows);
  Scale(*pus->secondDirtyLayer, 1, kFlows);
  co_await Seconds(kFlows);
}
