/*
 * Adapts the shared level sequence to the foot: it collects the sides that the level's activities
 * use, decides after which activities coins come, and reports the level when it is over. The sides
 * are gathered and laid out before the base class starts, and ShowResult later relies on their
 * order.
 */
#include "scenes/foot/activity_controller.h"

#include <algorithm>

#include "engine/base/log.h"
#include "engine/sprite/sprite.h"
#include "engine/world/world.h"
#include "shell/coin_break.h"
#include "shell/firebase_event_controller.h"
#include "shell/level_progress.h"

void ActivityController_FootASMR::OnStart() {
  for (const Activity& activity : levels.at(LevelNumber()).activities) {
    // Several activities may share a side, which must be laid out only once; those without a side
    // are passed over.
    if (!activity.side || std::ranges::find(sides, activity.side) != sides.end()) continue;
    sides.push_back(activity.side);
    LayAsDrawn(*activity.side, activity.side->name);
  }
  ActivityLevel::OnStart();
}

bool ActivityController_FootASMR::PaysCoins(const Activity&) const {
  if (HasJustPaid() || !AdCountdown::AdIsReady()) return false;
  for (const CoinRule& rule : coinRules) {
    if (rule.at != LevelProgress::LevelIndex()) continue;
    // "never" is tested before "also", so a number in both lists pays nothing.
    if (std::ranges::count(rule.never, activityCounter)) return false;
    if (std::ranges::count(rule.also, activityCounter)) return true;
  }
  // Reached when no rule for this level names the number. With coinsEvery at 3 activities 3, 6 and
  // 9 pay; a rule with never="3, 6" leaves 9.
  return activityCounter % coinsEvery == 0;
}

void ActivityController_FootASMR::ActivityIsOver() {
  Log("Show AD : " + std::to_string(activityCounter));
}

// One activity more is told of than there are.
void ActivityController_FootASMR::LevelIsOver() {
  ReportStart();
  ActivityLevel::LevelIsOver();
  FirebaseEventController::ActivityCompleted(ReportedLevel(), activityCounter);
}

void ActivityController_FootASMR::ShowResult() {
  for (const Ref<Object>& side : sides) side->SetActive(side == sides.front());
}

void ActivityController_FootASMR::HomeButton() {
  if (Owner().Home().Find("/Finish")->Active()) ActivityLevel::HomeButton();
  else LevelProgress::ReturnToMenu();
}
