#pragma once
// The first ad network, with its user-consent platform. Ads are loaded as objects that can be shown
// once; what happens to one is told to its own callbacks.
#include <cstdint>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "engine/world/callback.h"
#include "simulated/ad_card.h"
#include "simulated/script.h"

struct AdRequest {};  // nothing can be asked for yet

// What every ad tells.
struct AdEvents {
  Callback<int64_t, std::string> paid;  // in millionths, and the currency
  Action impression, clicked, opened, closed;
};

class AdNetworkA {
 public:
  static AdNetworkA& Live();
  using Fault = std::optional<std::string>;

  // ---- consent
  Script consentInfo, consentForm;
  bool mayRequestAds = true;
  void UpdateConsentInfo(bool underAge, Callback<Fault> done);
  void ShowConsentFormIfRequired(Callback<Fault> done);

  // ---- start
  Script start;
  void Initialize(Callback<bool> done);  // false: there is no status, it failed

  // ---- full-screen ads
  class Ad : public std::enable_shared_from_this<Ad> {
   public:
    AdEvents events;
    Callback<std::string> failedToOpen;
    bool CanShow() const { return ready; }
    void Show(Action onReward = {});
    void Destroy() { ready = false; }
    std::string ResponseInfo() const { return "test ad for " + identifier; }

   private:
    friend class AdNetworkA;
    std::string identifier;
    bool ready = true;
    Script* show = nullptr;
    bool rewarded = false;
  };
  struct Format {
    const char* testIdentifier;
    bool rewarded = false;
    Script load = {}, show = {};
    std::vector<std::string> asked = {};  // identifiers, newest last
    // An ad; or none and an error; or neither.
    using Loaded = Callback<std::shared_ptr<Ad>, Fault>;
    void Load(const std::string& identifier, AdRequest request, Loaded loaded);
  };
  Format interstitial{.testIdentifier = "test-interstitial"};
  Format rewarded{.testIdentifier = "test-rewarded", .rewarded = true};
  Format appOpen{.testIdentifier = "test-app-open"};

  // ---- banners
  static constexpr const char* kTestBanner = "test-banner";
  enum class BannerSize { Standard, AdaptiveFullWidth };
  class Banner : public std::enable_shared_from_this<Banner> {
   public:
    Banner(std::string identifier, BannerSize size, AdPlace place)
        : identifier(std::move(identifier)), size(size), place(place) {}
    AdEvents events;
    Action loaded;
    Callback<std::string> loadFailed;
    void Load(AdRequest request);  // seen as soon as it has loaded, unless hidden by then
    void Show();
    void Hide();
    void Destroy();
    std::string ResponseInfo() const { return "test ad for " + identifier; }
    bool IsSeen() const { return card && card->Owner().Active(); }

    const std::string identifier;
    const BannerSize size;
    const AdPlace place;

   private:
    void Update();
    Ref<AdCard> card;
    bool hidden = false, destroyed = false;
  };
  Script bannerLoad;
};
