#include "services/cross_promotion_data.h"

#include <algorithm>
#include <nlohmann/json.hpp>
#include <stdexcept>

namespace {
constexpr size_t kLargestDocument = 1 << 20;
constexpr size_t kMostGames = 100;             // in a list
constexpr size_t kLongestText = 1000;

bool IsPackageName(const std::string& text) {
  return !text.empty() && text.size() <= kLongestText &&
         std::all_of(text.begin(), text.end(), [](char c) {
           return (c >= 'a' && c <= 'z') || (c >= 'A' && c <= 'Z') || (c >= '0' && c <= '9') ||
                  c == '.' || c == '_';
         });
}

bool IsWebAddress(const std::string& text) {
  return text.size() <= kLongestText &&
         (text.starts_with("https://") || text.starts_with("http://"));
}

std::vector<PromotedGame> ReadGames(const nlohmann::json& document, const char* group,
                                    const char* list) {
  std::vector<PromotedGame> games;
  const nlohmann::json none = nlohmann::json::object();
  for (const nlohmann::json& entry :
       document.value(group, none).value(list, nlohmann::json::array())) {
    const PromotedGame game{entry.value("bundleID", ""), entry.value("portraitImagePath", ""),
                            entry.value("landscapeImagePath", "")};
    const bool sound = IsPackageName(game.bundleID) && IsWebAddress(game.portraitImagePath) &&
                       IsWebAddress(game.landscapeImagePath);
    if (sound && games.size() < kMostGames) games.push_back(game);
  }
  return games;
}
}  // namespace

CrossPromotionData ReadCrossPromotionData(const std::string& text) {
  if (text.size() > kLargestDocument) throw std::length_error("the document is too large");
  const nlohmann::json document = nlohmann::json::parse(text);
  return {ReadGames(document, "interstitialGamesList", "interstitialDataList"),
          ReadGames(document, "bannerGamesList", "bannerDataList")};
}
