/*
 * Values pass through three maps: served is what the far end holds, fetched is what last came
 * over, and configuration is what the game reads. A successful Fetch copies the first to the
 * second; Activate copies the second to the third and writes it to a file, which the constructor
 * reads at the next start. A new value therefore stays invisible to readers until Activate has
 * done its work.
 */
#include "simulated/configuration_service.h"

#include <ctime>
#include <fstream>
#include <nlohmann/json.hpp>
#include <sstream>

#include "engine/base/log.h"
#include "engine/world/world.h"

std::vector<std::string> RemoteConfiguration::Keys() const {
  std::vector<std::string> keys;
  for (const auto& [key, value] : values) keys.push_back(key);
  return keys;
}

std::optional<int64_t> RemoteConfiguration::Integer(const std::string& key) const {
  return ToNumber<int64_t>(Text(key));
}

bool RemoteConfiguration::Boolean(const std::string& key) const {
  const std::string text = Text(key);
  // Only these two spellings count; "True" or "yes" reads as false.
  return text == "true" || text == "1";
}

std::string RemoteConfiguration::Text(const std::string& key) const {
  const auto found = values.find(key);
  return found == values.end() ? "" : found->second;
}

ConfigurationService& ConfigurationService::Live() {
  return World::Live().Its<ConfigurationService>();
}

ConfigurationService::ConfigurationService() {
  std::stringstream text;  // reads nothing where reading fails; parse would throw
  text << std::ifstream(FileName()).rdbuf();
  const auto kept = nlohmann::json::parse(text, nullptr, /*allow_exceptions=*/false);
  // Text that cannot be parsed gives a discarded value, which is no object either, so the game
  // then starts without values.
  if (!kept.is_object()) return;
  for (const auto& [key, value] : kept.items()) {
    if (value.is_string()) configuration.values[key] = value.get<std::string>();
  }
}

std::string ConfigurationService::FileName() const {
  const auto& folder = World::Live().options.data;
  return folder.empty() ? "" : folder / "remote-configuration.json";
}

void ConfigurationService::Fetch(float /*maxAge*/, Callback<bool> completed) {
  fetching.Answer([this, completed](Reply::Kind kind) {
    // Nothing leaves lastFetch and fetched as they were. A failed fetch still completes with true,
    // so the caller has to look at lastFetch.success as well.
    if (kind != Reply::Nothing) {
      const std::time_t now = std::time(nullptr);
      char time[32] = "";
      std::strftime(time, sizeof time, "%Y-%m-%d %H:%M:%S", std::localtime(&now));
      lastFetch = {kind == Reply::Succeed, time};
      if (lastFetch.success) fetched = served;
    }
    completed(kind != Reply::Nothing);
  });
}

void ConfigurationService::Activate(Action done) {
  World::Live().Post([this, done] {
    configuration.values = fetched;
    if (const std::string file = FileName(); !file.empty()) {
      // Replaced in one step, so that a killed program leaves a whole file.
      const std::string fresh = file + ".new";
      const auto replace = nlohmann::json::error_handler_t::replace;  // what is no proper text
      // The unnamed stream closes at the end of this statement, so the text is written out before
      // the rename.
      std::ofstream(fresh) << nlohmann::json(fetched).dump(2, ' ', false, replace) << "\n";
      std::error_code fault;
      std::filesystem::rename(fresh, file, fault);
      if (fault) LogError("Cannot keep the remote configuration: " + fault.message());
    }
    done();
  });
}

void ConfigurationService::Publish(const ConfigurationValues& changes) {
  ConfigurationUpdate update;
  for (const auto& [key, value] : changes) {
    served[key] = value;
    update.keys.push_back(key);
  }
  World::Live().Post([this, update] {
    // Takes over all of served, while the update names just the keys of this change.
    fetched = served;
    onUpdate(update);
  });
}
