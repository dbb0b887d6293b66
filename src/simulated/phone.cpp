/*
 * Links and store pages take the same path: an entry in opened, a line in the log, then a notice
 * that goes by itself. Impacts are merely appended, and launch entries are looked up in the
 * installed set.
 */
#include "simulated/phone.h"

#include <stdexcept>

#include "engine/base/log.h"
#include "engine/world/world.h"

namespace {
constexpr size_t kRemembered = 1000;  // impacts; a long game does not fill the memory
constexpr float kNoticeSeconds = 2.5f;
constexpr size_t kNoticeWidth = 42;  // letters

// What a player sees instead of the page.
void ShowNotice(std::string page) {
  // A page of 50 letters keeps 39 and gets three dots, which makes 42.
  if (page.size() > kNoticeWidth) page = page.substr(0, kNoticeWidth - 3) + "...";
  Object* notice = World::Live().Instantiate("page-notice", nullptr, {{"page", page}});
  if (notice) notice->DestroyAfter(kNoticeSeconds);
}
}  // namespace

Phone& Phone::Live() { return World::Live().Its<Phone>(); }

bool Phone::HasLaunchEntry(const std::string& package) const {
  if (packageQueriesFail) throw std::runtime_error("the package manager does not answer");
  return installed.count(package) > 0;
}

void Phone::OpenUrl(const std::string& url) {
  if (!url.starts_with("https://") && !url.starts_with("http://")) {
    LogError("No web page: '" + url + "'");
    return;
  }
  opened.push_back(url);
  Log("Would open the page " + url);
  // The check above ensures that the slashes are there; + 2 steps over them.
  ShowNotice(url.substr(url.find("//") + 2));
}

void Phone::OpenStorePage(const std::string& package) {
  opened.push_back("store:" + package);
  Log("Would open the store page of " + package);
  ShowNotice("the store page of " + package);
}

void Phone::Vibrate(Impact impact) {
  // At 1000 the oldest 500 go at once, so the list is not shifted at each further impact.
  if (impacts.size() >= kRemembered)
    impacts.erase(impacts.begin(), impacts.begin() + kRemembered / 2);
  impacts.push_back(impact);
}
