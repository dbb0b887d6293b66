/*
 * Curls the strands one at a time in list order, then drops the rollers and plays the hair's clip.
 */
#include "scenes/character/hair_curls.h"

#include "engine/base/log.h"
#include "engine/sprite/sprite.h"

Routine Character7HairCurlController::Script() {
  for (size_t i = 0; i < strands.size(); ++i) co_await Curl(int(i));
  Play("hairCurlsFall");
  co_await PlayClip(hair, "Curl");
}

Routine Character7HairCurlController::Curl(int strand) {
  Log("Activity Start");
  const Ref<TouchSpot> spot = strands[strand];
  const Ref<Object> roller = hairCurls.at(strand);
  roller->SetActive(true);
  co_await BringIn(tool);
  co_await LeadTo(spot);
  Play("hairCurlSound");
  co_await Reach(tool, spot);
  // The strand's roller appears in the same step in which the tool's is hidden, so it seems to
  // pass over.
  spot->Get<Sprite>()->colour.a = 1;
  roller->SetActive(false);
  Cheer(spot);
  SendOut(tool);
  // The next strand brings in the same tool, which must be gone by then.
  co_await Seconds(kWayOut);
}
