/*
 * Pricks, squeezes and wipes one pimple after another, then pays and glues the holes. One close-up
 * spans the prick and the squeeze, and ends before the tissue comes.
 */
#include "scenes/face/pus.h"

#include "engine/motion/tween.h"

namespace {
constexpr float kZoomSize = 3.87f, kZoom = 0.5f;
constexpr float kReaches = 0.5f, kPricks = 1, kHoleAfter = 0.5f, kHoleOpens = 0.5f;
constexpr float kFlows = 1;
constexpr vec2 kBeforeIt{0.25f, -0.35f};
}  // namespace

Routine FacePusManager::Script() {
  const Ref<HeldTool> needle = Tool("FacePusPimpleRemovalDrag");
  for (const PusData& pus : facePusData) {
    // Within the loop, because Prick sends the needle out each time.
    co_await BringIn(needle);
    {
      Object& place = *pus.pusLayer->Owner().Parent();
      const Pulse pulse(place);
      co_await Touch(needle, pus.pusLayer, place);
    }
    {
      const CloseUp closeUp(pus.pusLayer, kZoomSize);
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
  const Ref<Object> head = &pus->pusLayer->Owner();
  co_await Reach(needle, head, kReaches, kBeforeIt);
  Play("Needle in Pimple");
  // Starts halfway through the needle's 1 s way in and ends with it: 0.5 s of delay and 0.5 s of
  // opening.
  Scale(*pus->hole, 1, kHoleOpens).After(kHoleAfter);
  co_await Reach(needle, head, kPricks);
  SendOut(needle);
}

Routine FacePusManager::PressOut(const PusData* pus) {
  co_await Squeeze(pus->handIndication);
  VibrateSoftly();
  const LoopingSound oozing("Mucus Letting");
  // The head shrinks while both dirty layers grow; the wait below lasts as long, so wiping starts
  // with them at full size.
  Scale(*pus->pusLayer, 0, kFlows);
  Scale(*pus->firstDirtyLayer, 1, kFlows);
  Scale(*pus->secondDirtyLayer, 1, kFlows);
  co_await Seconds(kFlows);
}
