#include "scenes/face/teeth.h"

#include "engine/log.h"
#include "scenes/face/game_manager.h"
#include "scenes/face/ui_manager.h"
#include "shell/global_script.h"

Routine LipsToothBrushManager::Script() {
  UiManager::Instance->OfferSkip(SkipFor::Free, {this, &Step::End});
  co_await Brush();
  GameManager::instance->Celebrate();
  co_await OpenGift();
  co_await PayCoins();
}

Routine LipsToothBrushManager::Brush() {
  const Visit brush(*toothBrush, "Tooth Brush");
  {
    const Visit tube(*toothPaste, "Tooth Paste");
    co_await Arrive("Tooth Paste");
    co_await Press(toothPaste);
    UiManager::Instance->WithdrawOffers();
    GlobalScript::Live().isRewardSeen = true;
    const LoopingSound squeezing("Tooth Paste Loop");
    co_await PlayClip(animator, "Tooth_Paste_Animation");
  }
  Hint("Tooth Brush");
  toothBrush->onPressed.Add(this, [this] { StopHint(); });
  toothBrush->onReleased.Add(this, [this] {
    const Object& where = toothBrush->Owner();
    Hint("Tooth Brush", &where, &where);
  });
  co_await HoldThrough(toothBrush, animator, "Tooth_Brush_Animation");
  StopHint();
  Log("Load Next Activity");
}

Routine LipsToothBrushManager::OpenGift() {
  const Visit gift(*lipsRewardedActivity, "Lips Rewarded Item");
  co_await Arrive("Lips Rewarded Item");
  co_await Press(lipsRewardedActivity);
  cleanTeethLayer->SetActive(false);
  originalTeeth->SetActive(true);
  Cheer(*originalTeeth);
  GameManager::instance->Celebrate();
}
