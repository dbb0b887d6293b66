#pragma once

#include <filesystem>
#include <span>
#include <string_view>

#include "engine/picture/art.h"

// How baked art lies on disk. The baker writes with these functions, the art library reads.
// A drawing is one small file with its pictures, marks and page sizes, and one file a page.

// Raise it when the files are laid out otherwise or when the baker draws or packs otherwise:
// every drawing is then baked anew.
inline constexpr uint32_t artVersion = 2;

inline constexpr std::string_view drawingEnding = ".art";
inline constexpr std::string_view pageEnding = ".page";
std::filesystem::path DrawingFile(const std::filesystem::path& folder, std::string_view drawing);
std::filesystem::path PageFile(const std::filesystem::path& folder, std::string_view drawing,
                               int page);

// Loading throws std::runtime_error with the file's name when the file is missing, damaged or of
// another version. Saving replaces a file in one step.
Drawing LoadDrawing(const std::filesystem::path& file);
void SaveDrawing(const std::filesystem::path& file, const Drawing& drawing);
PagePixels LoadPage(const std::filesystem::path& file, ArtPage expected);
void SavePage(const std::filesystem::path& file, const PagePixels& page);

uint64_t Checksum(std::span<const char> bytes);
