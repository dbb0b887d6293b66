/*
 * Plays washing steps in order, each with a tool whose strokes serve as a mask for pictures. Wash
 * sets the masks, brings the tool in, waits for enough areas to be touched, then lets the trail
 * run over the rest and puts away what is finished.
 */
#include "scenes/face/wash.h"

#include "engine/log.h"
#include "engine/tween.h"
#include "scenes/face/game_manager.h"
#include "shell/level_progress.h"
#include "treatment/trail.h"

namespace {
constexpr float kVanishing = 0.4f;
constexpr float kRunsOn = 10;  // foam and water, over all that the finger has left out

void ShowOnly(MaskUse where, const std::vector<Ref<Object>>& pictures) {
  for (const Ref<Object>& picture : pictures) {
    picture->SetActive(true);
    for (Sprite* sprite : picture->GetAllBelow<Sprite>()) sprite->mask = where;
  }
}
}  // namespace

Routine WashRun::Script() {
  for (const WashStep& step : steps) {
    co_await Wash(&step);
    // A step made for another level goes straight on to the next one, with neither celebration nor
    // coins.
    if (step.coinsAtLevel != LevelProgress::LevelIndex()) continue;
    GameManager::instance->Celebrate();
    co_await PayCoins();
  }
}

Routine WashRun::Wash(const WashStep* step) {
  const Ref<HeldTool> tool = step->tool;
  std::vector<Ref<TouchSpot>> areas;
  for (TouchSpot* area : step->areas->GetAllBelow<TouchSpot>()) areas.push_back(area);
  ShowOnly(MaskUse::Inside, step->inside);
  ShowOnly(MaskUse::Outside, step->outside);
  co_await BringIn(tool, step->hint, step->howTo);
  tool->Arm();
  co_await Seconds(step->areasWait);
  co_await TouchAll(tool, areas, step->leftOut);
  Cheer(*step->areas);
  SendOut(tool);
  const Ref<Trail> trail = tool->Get<Trail>();
  trail->Spread(kRunsOn, kVanishing);
  for (const Ref<Object>& picture : step->offAtEnd) {
    for (Sprite* sprite : picture->GetAllBelow<Sprite>()) Fade(*sprite, 0, kVanishing);
  }
  // The fades were started without being awaited; this wait is as long as they are, so the
  // pictures are switched off only once they have faded.
  co_await Seconds(kVanishing);
  for (const Ref<Object>& picture : step->offAtEnd) picture->SetActive(false);
  // Comes last, because pictures masked to the outside would show again where the strokes had
  // hidden them.
  trail->Clear();
  for (const std::string& line : step->log) Log(line);
}
