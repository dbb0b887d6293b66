#pragma once
// Remote configuration: values that the game's makers change from afar. Here the served values come
// from the settings of the simulated services. What was activated once is kept in the game's data
// folder and stays readable when a later fetch fails.
#include <cstdint>
#include <map>
#include <optional>
#include <string>
#include <vector>

#include "engine/base/ref.h"
#include "engine/world/callback.h"
#include "simulated/script.h"

using ConfigurationValues = std::map<std::string, std::string>;

class RemoteConfiguration : public Referable {
 public:
  std::vector<std::string> Keys() const;
  bool Has(const std::string& key) const { return values.count(key) > 0; }
  std::optional<int64_t> Integer(const std::string& key) const;  // absent when it is none
  bool Boolean(const std::string& key) const;                    // false when missing
  std::string Text(const std::string& key) const;

 private:
  friend class ConfigurationService;
  ConfigurationValues values;  // the activated ones
};

struct ConfigurationUpdate {
  std::vector<std::string> keys;
  std::string error;  // empty: the keys can be activated
};

class ConfigurationService {
 public:
  ConfigurationService();
  static ConfigurationService& Live();

  // What the far end serves now. Publish tells the game at once, when it listens.
  ConfigurationValues served;
  void Publish(const ConfigurationValues& changes);

  RemoteConfiguration& Default() { return configuration; }
  Script fetching;  // Nothing: the answer comes before the fetch has completed
  void Fetch(float maxAge, Callback<bool> completed);
  struct {
    bool success = false;
    std::string time;
  } lastFetch;
  void Activate(Action done);
  Event<ConfigurationUpdate> onUpdate;

 private:
  std::string FileName() const;
  RemoteConfiguration configuration;
  ConfigurationValues fetched;
};
