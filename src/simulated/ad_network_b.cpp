#include "simulated/ad_network_b.h"

#include "engine/log.h"
#include "engine/world.h"
#include "simulated/ad_screen.h"

namespace {
constexpr float kFullWidth = 1080;

AdInfo InfoOf(const std::string& unit) { return {0.0015, "Test network", unit, ""}; }
void Post(std::function<void()> tell) { World::Live().Post(std::move(tell)); }
}  // namespace

AdNetworkB& AdNetworkB::Live() { return World::Live().Its<AdNetworkB>(); }

void AdNetworkB::Initialize() {
  start.Answer([this](Reply::Kind kind) {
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
      ready.insert(unit);
      loaded();
    } else {
      loadFailed("NoFill");
    }
  });
}

void AdNetworkB::FullScreenFormat::Show(const std::string& unit) {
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

void AdNetworkB::BannerFormat::Create(const std::string& unit, AdPlace place) {
  Destroy(unit);
  banners[unit].place = place;
  load.Answer([this, unit](Reply::Kind kind) {
    const auto found = banners.find(unit);
    if (found == banners.end() || found->second.card) return;
    if (kind != Reply::Succeed) {
      loadFailed("NoFill");
      return;
    }
    Banner& banner = found->second;
    banner.card = AdCard::Make("banner-ad", banner.place,
                               banner.extras["adaptive_banner"] == "true" ? kFullWidth : 0);
    if (banner.card) {
      banner.card->onClick = [this] { clicked(); };
      banner.card->Owner().SetActive(banner.shown);
    }
    loaded();
    revenuePaid(InfoOf(unit));
  });
}

void AdNetworkB::BannerFormat::SetBackground(const std::string& unit, Colour colour) {
  if (banners.count(unit)) banners[unit].background = colour;
}

void AdNetworkB::BannerFormat::SetExtra(const std::string& unit, const std::string& name,
                                        const std::string& value) {
  if (banners.count(unit)) banners[unit].extras[name] = value;
}

void AdNetworkB::BannerFormat::Show(const std::string& unit) {
  const auto found = banners.find(unit);
  if (found == banners.end()) return;
  found->second.shown = true;
  if (found->second.card) found->second.card->Owner().SetActive(true);
}

void AdNetworkB::BannerFormat::Hide(const std::string& unit) {
  const auto found = banners.find(unit);
  if (found == banners.end()) return;
  found->second.shown = false;
  if (found->second.card) found->second.card->Owner().SetActive(false);
}

void AdNetworkB::BannerFormat::Destroy(const std::string& unit) {
  const auto found = banners.find(unit);
  if (found == banners.end()) return;
  if (found->second.card) found->second.card->Owner().Destroy();
  banners.erase(found);
}

void AdNetworkB::RectangleFormat::Create(const std::string& unit, AdPlace place) {
  Destroy(unit);
  rectangles[unit].place = place;
  load.Answer([this, unit](Reply::Kind kind) {
    const auto found = rectangles.find(unit);
    if (found == rectangles.end() || found->second.card || kind != Reply::Succeed) return;
    found->second.card = AdCard::Make("rectangle-ad", found->second.place);
    if (found->second.card) found->second.card->Owner().SetActive(found->second.shown);
    loaded(unit, InfoOf(unit));
  });
}

void AdNetworkB::RectangleFormat::Show(const std::string& unit) {
  const auto found = rectangles.find(unit);
  if (found == rectangles.end()) return;
  found->second.shown = true;
  if (found->second.card) found->second.card->Owner().SetActive(true);
}

void AdNetworkB::RectangleFormat::Destroy(const std::string& unit) {
  const auto found = rectangles.find(unit);
  if (found == rectangles.end()) return;
  if (found->second.card) found->second.card->Owner().Destroy();
  rectangles.erase(found);
}
