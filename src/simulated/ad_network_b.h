#pragma once
// The second ad network. Everything goes by ad-unit identifier; what happens is told to all who
// listen to the format's events.
#include <map>
#include <set>
#include <string>
#include <vector>

#include "engine/base/maths.h"
#include "engine/world/callback.h"
#include "simulated/ad_card.h"
#include "simulated/script.h"

struct AdInfo {
  double revenue = 0;
  std::string networkName, adUnitIdentifier, placement;
};

class AdNetworkB {
 public:
  static AdNetworkB& Live();

  Script start;
  std::string key;
  Event<> initialised;
  void Initialize();
  std::string CountryCode() const { return "DE"; }
  void ShowDebugger();
  bool debuggerShown = false;

  class FullScreenFormat {
   public:
    explicit FullScreenFormat(bool givesReward) : givesReward(givesReward) {}
    Script load, show;
    Event<> loaded, displayed, clicked, rewardReceived, hidden;
    Event<std::string> loadFailed, displayFailed;  // with the name of the error's code
    Event<AdInfo> revenuePaid;
    void Load(const std::string& unit);
    bool IsReady(const std::string& unit) const { return ready.count(unit) > 0; }
    void Show(const std::string& unit);

   private:
    const bool givesReward;
    std::set<std::string> ready;
  };
  FullScreenFormat interstitial{false}, rewarded{true}, appOpen{false};

  // Small ads over the game that goes on.
  class CardFormat {
   public:
    explicit CardFormat(const char* templateName) : templateName(templateName) {}
    Script load;
    Event<std::string, AdInfo> loaded;  // with the unit
    Event<> clicked;
    Event<std::string> loadFailed;
    Event<AdInfo> revenuePaid;
    void Create(const std::string& unit, AdPlace place);  // starts to load
    void SetBackground(const std::string& unit, Colour colour);
    void SetExtra(const std::string& unit, const std::string& name, const std::string& value);
    void Show(const std::string& unit);  // also before it has loaded
    void Hide(const std::string& unit);
    void Destroy(const std::string& unit);
    bool IsSeen(const std::string& unit) const;

   private:
    struct Ad {
      AdPlace place;
      Colour background;
      std::map<std::string, std::string> extras;
      bool shown = false;
      Ref<AdCard> card;  // once loaded
    };
    Ad* Find(const std::string& unit);
    void SetShown(const std::string& unit, bool shown);
    const char* const templateName;
    std::map<std::string, Ad> ads;  // by unit
  } banner{"banner-ad"}, rectangle{"rectangle-ad"};
};
