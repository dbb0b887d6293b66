/*
 * Turns the children of a settings element into the state of the simulated services.
 * ReadSimulatedSettings sends each child to the live service that it concerns, and ReadAnswer
 * finds the script to change by its name in AllScripts. Attributes go through Read, which leaves a
 * value alone when its attribute is absent, so what the services start with stands.
 */
#include "simulated/settings.h"

#include "engine/world/world.h"
#include "simulated/ad_network_a.h"
#include "simulated/ad_network_b.h"
#include "simulated/ad_screen.h"
#include "simulated/analytics_service.h"
#include "simulated/configuration_service.h"
#include "simulated/phone.h"
#include "simulated/web.h"

namespace {

using Scripts = std::vector<std::pair<std::string, Script*>>;

// The names that "of" may hold in an answer element. The pointers lead into services of the live
// world, so the list is built when needed and not kept.
Scripts AllScripts() {
  AdNetworkA& a = AdNetworkA::Live();
  AdNetworkB& b = AdNetworkB::Live();
  return {{"analytics", &AnalyticsService::Live().dependencies},
          {"configuration", &ConfigurationService::Live().fetching},
          {"web", &Web::Live().answers},
          {"a-consent", &a.consentInfo},
          {"a-consent-form", &a.consentForm},
          {"a-start", &a.start},
          {"a-interstitial", &a.interstitial.load},
          {"a-rewarded", &a.rewarded.load},
          {"a-app-open", &a.appOpen.load},
          {"a-banner", &a.bannerLoad},
          {"b-start", &b.start},
          {"b-interstitial", &b.interstitial.load},
          {"b-rewarded", &b.rewarded.load},
          {"b-app-open", &b.appOpen.load},
          {"b-banner", &b.banner.load},
          {"b-rectangle", &b.rectangle.load}};
}

// Reads plain values; there is no scene around them.
class PlainReading final : public Reading {
 public:
  // The text belongs to the base class, so it is set in the body. The node is kept for reporting
  // errors in the value.
  PlainReading(DataNode node, std::string value) : node(std::move(node)) {
    text = std::move(value);
  }
  void Error(const std::string& what) const override { node.Error(what); }
  const Picture* FindLayer(const std::string&) const override { return nullptr; }
  std::optional<vec2> FindPlace(const std::string&) const override { return std::nullopt; }
  void WithText(const std::string&, const std::function<void(const Reading&)>&) const override {}
  void WithElement(const DataNode&, const std::function<void(const Reading&)>&) const override {}

 private:
  DataNode node;
};

template <class T>
void Read(const DataNode& node, std::string_view attribute, T& into) {
  // The type of the target chooses the conversion, so enums, flags and numbers can share this
  // function.
  if (const auto text = node.Attribute(attribute)) ReadValue(into, PlainReading(node, *text));
}

void ReadAnswer(const DataNode& node) {
  const std::string wanted = node.Attribute("of", "");
  std::vector<std::string> names;
  for (const auto& [name, script] : AllScripts()) {
    // Collected on the way, so that after a search without a match the error can list every name.
    names.push_back(name);
    if (name != wanted) continue;
    bool never = false;
    Read(node, "never", never);
    // Set in either case: an element without "never" also undoes an earlier Never. With "succeeds"
    // 0.25 and "after" 2, about three of four usual answers fail, and those come after 2 seconds
    // too.
    script->usual.kind = never ? Reply::Never : Reply::Succeed;
    Read(node, "succeeds", script->chance);
    Read(node, "after", script->usual.delay);
    return;
  }
  node.Error(UnknownName("service", wanted, names));
}

}  // namespace

void ReadSimulatedSettings(const DataNode& settings) {
  static const std::vector<std::string> kKnown = {"phone", "ads", "answer", "configure"};
  for (const DataNode& node : settings.Children()) {
    if (node.Name() == "phone") {
      Read(node, "reachability", Phone::Live().reachability);
    } else if (node.Name() == "ads") {
      Read(node, "secondsToWatch", AdScreens::Live().secondsToWatch);
    } else if (node.Name() == "answer") {
      ReadAnswer(node);
    } else if (node.Name() == "configure") {
      // Changes only what is served; the game reads it after a fetch and an activation. Of two
      // elements with the same key the later one wins.
      ConfigurationService::Live().served[node.Attribute("key", "")] = node.Attribute("value", "");
    } else {
      node.Error(UnknownName("element", node.Name(), kKnown));
    }
  }
}

void SimulatedServices::OnCreate() {
  ReadSimulatedSettings(
      DataNode::Load(Owner().Home().options.assets / "settings" / (settings + ".xml")));
}
