#pragma once
// The document that lists other games to promote. It comes from afar, so it is read with care.
#include <string>
#include <vector>

struct PromotedGame {
  std::string bundleID, portraitImagePath, landscapeImagePath;
};

struct CrossPromotionData {
  std::vector<PromotedGame> interstitialDataList, bannerDataList;
};

// Leaves out games whose identifier is no package name or whose picture is on no web address.
// Throws when the text is no such document, or is too large or too deep.
CrossPromotionData ReadCrossPromotionData(const std::string& text);
