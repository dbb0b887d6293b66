/*
 * Plays an ad network whose outcomes come from scripts: each request asks its script for a reply
 * and turns that into the caller's callback. A loaded full-screen ad is an object of its own that
 * carries its format's show script, and showing it hands its events to the shared ad screen. A
 * banner instead makes a card when its load succeeds and keeps that card in step with its hidden
 * flag.
 */
#include "simulated/ad_network_a.h"

#include "engine/world/world.h"
#include "simulated/ad_screen.h"

namespace {
constexpr int64_t kPaid = 1500;  // millionths
constexpr const char* kCurrency = "USD";
constexpr float kFullWidth = 1080;
}  // namespace

AdNetworkA& AdNetworkA::Live() { return World::Live().Its<AdNetworkA>(); }

void AdNetworkA::UpdateConsentInfo(bool /*underAge*/, Callback<Fault> done) {
  consentInfo.Answer([done](Reply::Kind kind) {
    done(kind == Reply::Succeed ? Fault() : Fault("no answer about consent"));
  });
}

void AdNetworkA::ShowConsentFormIfRequired(Callback<Fault> done) {
  consentForm.Answer([done](Reply::Kind kind) {
    done(kind == Reply::Succeed ? Fault() : Fault("no consent form"));
  });
}

void AdNetworkA::Initialize(Callback<bool> done) {
  start.Answer([done](Reply::Kind kind) { done(kind == Reply::Succeed); });
}

void AdNetworkA::Format::Load(const std::string& identifier, AdRequest, Loaded loaded) {
  // Recorded before the reply, so failed and unanswered requests are listed too.
  asked.push_back(identifier);
  load.Answer([this, identifier, loaded](Reply::Kind kind) {
    if (kind != Reply::Succeed) {
      // Three outcomes: an ad without a fault, no ad with "no fill", or, for a reply that is
      // neither success nor failure, no ad and no fault.
      loaded(nullptr, kind == Reply::Fail ? Fault("no fill") : Fault());
      return;
    }
    const auto ad = std::make_shared<Ad>();
    ad->identifier = identifier;
    // Points into the format, so the ad must not be shown after its format is gone.
    ad->show = &show;
    ad->rewarded = rewarded;
    loaded(ad, Fault());
  });
}

void AdNetworkA::Ad::Show(Action onReward) {
  if (!ready) return;
  // Spent before the outcome is known: an ad that fails to open cannot be tried again, and a
  // second Show does nothing.
  ready = false;
  // The callbacks below share ownership, so the ad lives on while it is shown even if its caller
  // lets go of it. This needs an ad that is held by a shared_ptr, as Load makes it.
  const auto self = shared_from_this();
  const auto fail = [self](const std::string& why) {
    World::Live().Post([self, why] { self->failedToOpen(why); });
  };
  if (show->Take().kind != Reply::Succeed) {
    fail("nothing to show");
    return;
  }
  AdShowing showing;
  showing.rewarded = rewarded;
  showing.opened = [self] {
    self->events.opened();
    self->events.impression();
    self->events.paid(kPaid, kCurrency);
  };
  showing.clicked = [self] { self->events.clicked(); };
  // Passed on for any format, but the screen pays it out only if the showing is marked as
  // rewarded.
  showing.rewardEarned = onReward;
  showing.closed = [self] { self->events.closed(); };
  if (!AdScreens::Live().Show(showing)) fail("another ad is shown");
}

void AdNetworkA::Banner::Load(AdRequest) {
  AdNetworkA::Live().bannerLoad.Answer([self = shared_from_this()](Reply::Kind kind) {
    // The banner may have been destroyed while the reply was pending. Then no card is made and
    // nobody is told.
    if (self->destroyed) return;
    if (kind != Reply::Succeed) {
      self->loadFailed("no fill");
      return;
    }
    self->card = AdCard::Make("banner-ad", self->place,
                              self->size == BannerSize::AdaptiveFullWidth ? kFullWidth : 0);
    if (self->card) self->card->onClick = [self] { self->events.clicked(); };
    // The card is made hidden, so this is what shows it, unless Hide was called during the load.
    self->Update();
    self->loaded();
    self->events.impression();
    self->events.paid(kPaid, kCurrency);
  });
}

void AdNetworkA::Banner::Show() {
  hidden = false;
  Update();
}
void AdNetworkA::Banner::Hide() {
  hidden = true;
  Update();
}
void AdNetworkA::Banner::Update() {
  if (card) card->Owner().SetActive(!hidden);
}
void AdNetworkA::Banner::Destroy() {
  destroyed = true;
  if (card) card->Owner().Destroy();
}
