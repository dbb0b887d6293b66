#include "scenes/face/black_heads.h"

#include "engine/effects.h"
#include "engine/tween.h"
#include "scenes/face/ui_manager.h"

namespace {
constexpr float kPressesIn = 0.5f, kComesOutAfter = 0.5f, kComesOut = 1;
}

Routine FaceBlackHeadManager::Script() {
  const Ref<HeldTool> remover = Tool("FacePimpleRemovalDrag");
  co_await BringIn(remover, "Pimple Removal", hint, &pimplesList.front().secondLayer->Owner());
  for (size_t i = 0; i < pimplesList.size(); ++i) {
    co_await PressOut(remover, &pimplesList[i]);
    co_await LayDown(remover, pimplesList[i].dirtyLayer, TheTray(), onTray.at(i));
    if (int(i) + 1 == skipAfter) {
      UiManager::Instance->OfferSkip(SkipFor::Ad, {this, &FaceBlackHeadManager::SkipTheRest});
    }
  }
  SendOut(remover);
  co_await CloseHoles();
}

Routine FaceBlackHeadManager::PressOut(Ref<HeldTool> remover, const BlackHeadPimple* pimple) {
  Object& head = pimple->secondLayer->Owner();
  const Ref<Object> dirt = pimple->dirtyLayer;
  if (Shine* shine = head.Get<Shine>()) shine->SetEnabled(true);
  {
    const Pulse pulse(*head.Parent());
    const Marker marker(*head.Parent());
    co_await Touch(remover, pimple->secondLayer);
  }
  if (Shine* shine = head.Get<Shine>()) shine->SetEnabled(false);
  Play("Squeez Black Head");
  {
    const CloseUp closeUp(zoom, &head);
    const Lent lent(remover->Owner(), *head.Parent());
    Move(*remover, firstPosition, kPressesIn);
    Scale(head, 0, kComesOut).After(kComesOutAfter);
    Scale(*dirt, 1, kComesOut).After(kComesOutAfter);
    co_await Seconds(kPressesIn + kComesOutAfter);
    Move(*remover, secondPosition, kComesOut);
    co_await Seconds(kComesOut);
  }
  Cheer(*dirt);
  remover->Hang(*dirt);
  Hint("Tray", &remover->Owner());
}

void FaceBlackHeadManager::SkipTheRest() {
  StopHint();
  for (const BlackHeadPimple& pimple : pimplesList) {
    pimple.secondLayer->Owner().SetActive(false);
    pimple.dirtyLayer->Destroy();
  }
  SkipTo([this] { return CloseHoles(); });
}

Routine FaceBlackHeadManager::CloseHoles() {
  UiManager::Instance->WithdrawOffers();
  co_await EmptyTray();
  co_await Repair(&blackHeadRepairGlueData);
}
