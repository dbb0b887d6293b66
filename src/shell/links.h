#pragma once
// The pages that the game leads to.
namespace links {
constexpr const char* kStorePage = "https://example.org/store/details?id=";  // a package follows
constexpr const char* kMoreGames = "https://example.org/store/makers/tidy-salon";
constexpr const char* kPrivacy = "https://example.org/privacy";
}  // namespace links
