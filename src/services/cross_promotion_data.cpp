#include "services/cross_promotion_data.h"

#include <algorithm>
#include <nlohmann/json.hpp>
#include <stdexcept>

namespace {
constexpr size_t kLargestDocument = 1 << 20;
constexpr int kDeepest = 8;
constexpr size_t kMostGames = 10;              // in a list; their pictures all stay in memory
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

std::string TextOf(const nlohmann::json& entry, const char* field) {
  const auto found = entry.find(field);
  return found != entry.end() && found->is_string() ? found->get<std::string>() : "";
}

std::vector<PromotedGame> ReadGames(const nlohmann::json& document, const char* group,
                                    const char* list) {
  std::vector<PromotedGame> games;
  const nlohmann::json none = nlohmann::json::object();
  for (const nlohmann::json& entry :
       document.value(group, none).value(list, nlohmann::json::array())) {
    const PromotedGame game{TextOf(entry, "bundleID"), TextOf(entry, "portraitImagePath"),
                            TextOf(entry, "landscapeImagePath")};
    const bool sound = IsPackageName(game.bundleID) && IsWebAddress(game.portraitImagePath) &&
                       IsWebAddress(game.landscapeImagePath);
    if (sound && games.size() < kMostGames) games.push_back(game);
  }
  return games;
}
}  // namespace

CrossPromotionData ReadCrossPromotionData(const std::string& text) {
  if (text.size() > kLargestDocument) throw std::length_error("the document is too large");
  const auto check = [](int depth, auto&&...) {
    if (depth > kDeepest) throw std::length_error("the document is too deep");
    return true;
  };
  const nlohmann::json document = nlohmann::json::parse(text, check);
  return {ReadGames(document, "interstitialGamesList", "interstitialDataList"),
          ReadGames(document, "bannerGamesList", "bannerDataList")};
}
