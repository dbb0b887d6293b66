/*
 * Turns the downloaded or saved text into two lists of games. The size is checked before parsing
 * and the depth during it, so an oversized document is refused early. After that, missing or
 * mistyped parts do not throw: they read as null or empty text, and the entry check then drops the
 * game.
 */
#include "services/cross_promotion_data.h"

#include <algorithm>
#include <nlohmann/json.hpp>
#include <stdexcept>

namespace {
constexpr size_t kLargestDocument = 1 << 20;
constexpr int kDeepest = 8;
constexpr size_t kMostGames = 10;  // in a list; their pictures all stay in memory
constexpr size_t kLongestText = 1000;

// Checks the characters only, so "a" passes as well as "com.some.game". The accepted id later goes
// to OpenStorePage.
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

// Null where there is none.
const nlohmann::json& Within(const nlohmann::json& around, const char* name) {
  // Static, because the function returns a reference that must outlive the call. Searching a value
  // that is no object finds nothing, so calls can be nested without checks.
  static const nlohmann::json none;
  const auto found = around.find(name);
  return found == around.end() ? none : *found;
}

std::string TextOf(const nlohmann::json& entry, const char* name) {
  const nlohmann::json& text = Within(entry, name);
  return text.is_string() ? text.get<std::string>() : "";
}

std::vector<PromotedGame> ReadGames(const nlohmann::json& document, const char* group,
                                    const char* list) {
  std::vector<PromotedGame> games;
  // A null list gives no passes, so a missing group or list yields an empty result.
  for (const nlohmann::json& entry : Within(Within(document, group), list)) {
    const PromotedGame game{TextOf(entry, "bundleID"), TextOf(entry, "portraitImagePath"),
                            TextOf(entry, "landscapeImagePath")};
    const bool sound = IsPackageName(game.bundleID) && IsWebAddress(game.portraitImagePath) &&
                       IsWebAddress(game.landscapeImagePath);
    // Only sound entries count toward the limit: with 3 unsound and 12 sound ones, the first 10
    // sound ones are kept.
    if (sound && games.size() < kMostGames) games.push_back(game);
  }
  return games;
}
}  // namespace

CrossPromotionData ReadCrossPromotionData(const std::string& text) {
  if (text.size() > kLargestDocument) throw std::length_error("the document is too large");
  // The parser calls this while it reads. Throwing stops it at once, and returning true keeps the
  // value just read.
  const auto check = [](int depth, auto&&...) {
    if (depth > kDeepest) throw std::length_error("the document is too deep");
    return true;
  };
  const nlohmann::json document = nlohmann::json::parse(text, check);
  if (!document.is_object()) throw std::invalid_argument("the document has no lists");
  return {ReadGames(document, "interstitialGamesList", "interstitialDataList"),
          ReadGames(document, "bannerGamesList", "bannerDataList")};
}
