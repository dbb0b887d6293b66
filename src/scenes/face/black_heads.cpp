/*
 * Takes the black heads in list order: each is pressed out, its dirt hung on the remover and laid
 * in the tray. CloseHoles is the common end, reached by Script after the last one and by
 * SkipTheRest once it has cleared all of them away.
 */
#include "scenes/face/black_heads.h"

#include "engine/motion/tween.h"
#include "engine/sprite/effects.h"

namespace {
constexpr float kPressesIn = 0.5f, kComesOutAfter = 0.5f, kComesOut = 1;
constexpr vec2 kDrawsBack{0.14f, -0.16f};
}  // namespace

Routine FaceBlackHeadManager::Script() {
  const Ref<HeldTool> remover = Tool("FacePimpleRemovalDrag");
  TheTray()->ComeIn();
  co_await BringIn(remover);
  for (size_t i = 0; i < pimplesList.size(); ++i) {
    co_await PressOut(remover, &pimplesList[i]);
    co_await LayDown(remover, pimplesList[i].dirtyLayer, TheTray());
    // i counts from 0, so with skipAfter 4 the offer comes when the fourth (i = 3) has been laid
    // down; 0 matches none.
    if (int(i) + 1 == skipAfter) OfferSkip([this] { return SkipTheRest(); }, SkipFor::Ad);
  }
  SendOut(remover);
  co_await CloseHoles();
}

Routine FaceBlackHeadManager::PressOut(Ref<HeldTool> remover, const BlackHeadPimple* pimple) {
  Object& head = pimple->secondLayer->Owner();
  const Ref<Object> dirt = pimple->dirtyLayer;
  if (Shine* shine = head.Get<Shine>()) shine->SetEnabled(true);
  {
    const CloseUp near(aim);
    const Pulse pulse(*head.Parent());
    co_await Touch(remover, pimple->secondLayer, head.Parent());
  }
  if (Shine* shine = head.Get<Shine>()) shine->SetEnabled(false);
  {
    const CloseUp closeUp(head, zoom);
    Reach(remover, &head, kPressesIn);
    Scale(head, 0, kComesOut).After(kComesOutAfter);
    Scale(*dirt, 1, kComesOut).After(kComesOutAfter);
    co_await Seconds(squeezesAfter);
    Play("Squeez Black Head");
    // Waits out the rest of 1 s: a sound at 0.3 leaves 0.7 here. The remover thus draws back at
    // the same moment for a squeezesAfter of up to 1, halfway through the head's shrinking, which
    // runs from 0.5 to 1.5 s.
    co_await Seconds(kPressesIn + kComesOutAfter - squeezesAfter);
    co_await Move(*remover, kDrawsBack, kComesOut).Relative();
  }
  Cheer(dirt);
  remover->Hang(*dirt);
}

Routine FaceBlackHeadManager::SkipTheRest() {
  for (const BlackHeadPimple& pimple : pimplesList) {
    pimple.secondLayer->Owner().SetActive(false);
    pimple.dirtyLayer->Destroy();
  }
  co_await CloseHoles();
}

Routine FaceBlackHeadManager::CloseHoles() {
  WithdrawOffers();
  co_await EmptyTray();
  if (cheersWhenCollected) Play("levelCompleteAchievement");
  co_await Repair(&blackHeadRepairGlueData);
}
