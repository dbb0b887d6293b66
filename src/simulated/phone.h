#pragma once
// What a phone would tell the game and do for it. Nothing leaves the program: links and store pages
// are recorded and named on a notice, impacts are recorded.
#include <set>
#include <string>
#include <vector>

#include "engine/world/callback.h"

enum class Reachability { None, MobileData, LocalNetwork };
template <>
inline const EnumNames<Reachability> namesOf<Reachability> = {
    {"None", Reachability::None},
    {"MobileData", Reachability::MobileData},
    {"LocalNetwork", Reachability::LocalNetwork}};

enum class Impact { Light, Medium, Heavy };

class Phone {
 public:
  static Phone& Live();  // this world's

  Reachability reachability = Reachability::LocalNetwork;
  bool IsOnline() const { return reachability != Reachability::None; }
  bool portrait = true;

  // The game comes back to the foreground: after a full-screen ad or a stay in the background.
  // Desktop window focus has no part in it.
  Event<> onForeground;

  // ---- other programs
  std::string ownPackage = "game.treatment.makeover";
  std::set<std::string> installed;
  bool packageQueriesFail = false;
  bool HasLaunchEntry(const std::string& package) const;  // throws when the query fails

  void OpenUrl(const std::string& url);  // only http and https
  void OpenStorePage(const std::string& package);
  std::vector<std::string> opened;  // pages, newest last; store pages as "store:PACKAGE"

  // ---- haptics
  void Vibrate(Impact impact);
  std::vector<Impact> impacts;  // newest last
};
