/*
 * Plays the teeth activity as one coroutine: brushing, a celebration, the gift that swaps the
 * cleaned layer for the white teeth, then coins. Each part is awaited, so the next starts from a
 * finished picture.
 */
#include "scenes/face/teeth.h"

#include "engine/base/log.h"
#include "scenes/face/game_manager.h"
#include "shell/global_script.h"

Routine LipsToothBrushManager::Script() {
  OfferSkip();
  co_await Brush();
  GameManager::instance->Celebrate();
  co_await OpenGift();
  AllIsTreated();
  co_await PayCoins();
}

Routine LipsToothBrushManager::Brush() {
  const Visit brush(toothBrush, "Tooth Brush");
  {
    // The tube's visit ends with this block, before the brushing, while the brush's visit spans
    // the whole routine.
    const Visit tube(toothPaste, "Tooth Paste");
    co_await Arrive();
    co_await Press(toothPaste);
    // The skip offered in Script holds only until the tube is pressed.
    WithdrawOffers();
    GlobalScript::Live().isRewardSeen = true;
    const LoopingSound squeezing("Tooth Paste Loop");
    co_await PlayClip(animator, "Tooth_Paste_Animation");
  }
  toothBrush->onPressed.Add(this, [this] { Play("buttonClickOrItemSelect"); });
  co_await HoldThrough(toothBrush, animator, "Tooth_Brush_Animation", hold);
  Log("Load Next Activity");
}

Routine LipsToothBrushManager::OpenGift() {
  const Visit gift(lipsRewardedActivity, "Lips Rewarded Item");
  co_await Arrive();
  co_await Press(lipsRewardedActivity);
  cleanTeethLayer->SetActive(false);
  originalTeeth->SetActive(true);
  Cheer(originalTeeth);
}
