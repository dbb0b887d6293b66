/*
 * Plays a second ad network, where ads are known by their unit's name and outcomes come from
 * scripts. Full-screen formats keep a set of units that are ready; showing one takes it out of the
 * set and passes its events on from the shared ad screen. Card formats keep a record for each unit
 * from its creation, so settings and visibility can be given before the card exists and are
 * applied when the load succeeds.
 */
#include "simulated/ad_network_b.h"

#include "engine/base/log.h"
#include "engine/world/world.h"
#include "simulated/ad_screen.h"

namespace {
constexpr float kFullWidth = 1080;

AdInfo InfoOf(const std::string& unit) { return {0.0015, "Test network", unit, ""}; }
void Post(std::function<void()> tell) { World::Live().Post(std::move(tell)); }
}  // namespace

AdNetworkB& AdNetworkB::Live() { return World::Live().Its<AdNetworkB>(); }

void AdNetworkB::Initialize() {
  start.Answer([this](Reply::Kind kind) {
    // Any other reply is silent: listeners hear nothing of a failed start.
    if (kind == Reply::Succeed) initialised();
  });
}

void AdNetworkB::ShowDebugger() {
  debuggerShown = true;
  Log("The second ad network would show its debugger");
}

void AdNetworkB::FullScreenFormat::Load(const std::string& unit) {
  load.Answer([this, unit](Reply::Kind kind) {
    if (kind == Reply::Succeed) {
      // A set, so loading a unit twice before showing it still gives one showing.
      ready.insert(unit);
      loaded();
    } else {
      loadFailed("NoFill");
    }
  });
}

void AdNetworkB::FullScreenFormat::Show(const std::string& unit) {
  // Checks and uses up the unit in one step: erase returns 0 for a unit that is not ready. Since
  // this comes before the script's reply, a failed display needs a new load as well.
  if (!ready.erase(unit)) return;
  const auto fail = [this](const std::string& code) {
    Post([this, code] { displayFailed(code); });
  };
  if (show.Take().kind != Reply::Succeed) {
    fail("AdDisplayFailed");
    return;
  }
  AdShowing showing;
  showing.rewarded = givesReward;
  showing.opened = [this, unit] {
    displayed();
    revenuePaid(InfoOf(unit));
  };
  showing.clicked = [this] { clicked(); };
  showing.rewardEarned = [this] { rewardReceived(); };
  showing.closed = [this] { hidden(); };
  if (!AdScreens::Live().Show(showing)) fail("FullscreenAdAlreadyShowing");
}

void AdNetworkB::CardFormat::Create(const std::string& unit, AdPlace place) {
  // A unit created again starts afresh: its old card goes, and so do its extras and its shown
  // flag.
  Destroy(unit);
  ads[unit].place = place;
  load.Answer([this, unit](Reply::Kind kind) {
    // Looked up anew by name, because the record may have been destroyed or replaced since the
    // request; a pointer taken back then could dangle.
    Ad* ad = Find(unit);
    // With two requests pending for one unit, the first success makes the card and the later reply
    // is dropped here.
    if (!ad || ad->card) return;
    if (kind != Reply::Succeed) {
      loadFailed("NoFill");
      return;
    }
    // Read only now, so an extra set after Create still counts if it comes before the reply. Later
    // changes do not alter the card's width.
    const bool adaptive = ad->extras["adaptive_banner"] == "true";
    ad->card = AdCard::Make(templateName, ad->place, adaptive ? kFullWidth : 0);
    if (ad->card) {
      ad->card->onClick = [this] { clicked(); };
      // Catches up with a Show or Hide that came while there was no card.
      ad->card->Owner().SetActive(ad->shown);
    }
    loaded(unit, InfoOf(unit));
    revenuePaid(InfoOf(unit));
  });
}

AdNetworkB::CardFormat::Ad* AdNetworkB::CardFormat::Find(const std::string& unit) {
  const auto found = ads.find(unit);
  return found == ads.end() ? nullptr : &found->second;
}

void AdNetworkB::CardFormat::SetBackground(const std::string& unit, Colour colour) {
  if (Ad* ad = Find(unit)) ad->background = colour;
}

void AdNetworkB::CardFormat::SetExtra(const std::string& unit, const std::string& name,
                                      const std::string& value) {
  if (Ad* ad = Find(unit)) ad->extras[name] = value;
}

void AdNetworkB::CardFormat::SetShown(const std::string& unit, bool shown) {
  Ad* ad = Find(unit);
  // An unknown unit is ignored, so Show has an effect only after Create.
  if (!ad) return;
  ad->shown = shown;
  if (ad->card) ad->card->Owner().SetActive(shown);
}
void AdNetworkB::CardFormat::Show(const std::string& unit) { SetShown(unit, true); }
void AdNetworkB::CardFormat::Hide(const std::string& unit) { SetShown(unit, false); }

void AdNetworkB::CardFormat::Destroy(const std::string& unit) {
  Ad* ad = Find(unit);
  // The card is destroyed before the record is erased, as the pointer is no longer valid
  // afterwards. Create relies on an unknown unit doing no harm.
  if (ad && ad->card) ad->card->Owner().Destroy();
  ads.erase(unit);
}

bool AdNetworkB::CardFormat::IsSeen(const std::string& unit) const {
  const auto found = ads.find(unit);
  return found != ads.end() && found->second.card && found->second.card->Owner().Active();
}
