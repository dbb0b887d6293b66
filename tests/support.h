/*
 * Gives a test a fresh temporary folder to fill with files and read back. It exists on disk from
 * construction to destruction.
 */
#pragma once
// What several tests need.
#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <sstream>
#include <stdexcept>
#include <string>

// A folder of its own for each test; gone with it.
class TestFolder {
 public:
  const std::filesystem::path path;

  TestFolder() : path(Unused()) {}
  ~TestFolder() { std::filesystem::remove_all(path); }
  // A copy would delete the same folder a second time.
  TestFolder(const TestFolder&) = delete;

  void Write(const std::string& name, const std::string& text) const {
    std::filesystem::create_directories((path / name).parent_path());
    std::ofstream(path / name, std::ios::binary) << text;
  }
  std::string Read(const std::string& name) const {
    std::stringstream text;
    text << std::ifstream(path / name, std::ios::binary).rdbuf();
    return text.str();
  }

 private:
  static std::filesystem::path Unused() {
    // mkdtemp replaces the six X in place, so it needs a writable string, which then holds the
    // folder's real name.
    std::string name = (std::filesystem::temp_directory_path() / "game-test-XXXXXX").string();
    if (!mkdtemp(name.data())) throw std::runtime_error("no folder for a test");
    return name;
  }
};
