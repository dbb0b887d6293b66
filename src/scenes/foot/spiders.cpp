/*
 * Clears a wound in two steps: a spray makes each spider it touches hop up and drop, and a cotton
 * bud rubs the dirt away.
 */
#include "scenes/foot/spiders.h"

#include "engine/touch/contacts.h"

namespace {
constexpr vec2 kJumps{0, 2};  // units a second
}

Routine InsectKillerController_FootASMR::Script() {
  co_await Pick(tray, "insect-spray");
  co_await BringIn(InsectKiller);
  const auto drive = [this](Object& spider) {
    Play("bug-away");
    VibrateSoftly();
    // Comes first, because the next line needs the spider to have a FallingBody.
    LetFall(spider);
    spider.Get<FallingBody>()->velocity = kJumps;
  };
  co_await TouchEach(InsectKiller, SpiderWeb, drive);
  SendOut(InsectKiller);
}

Routine CottonBudController::Script() {
  if (tray) co_await Pick(tray, "cotton-bud");
  co_await BringIn(Bud);
  co_await WipeAll(Bud, dirt);
  Cheer(Bud->tip);
  SendOut(Bud);
}
