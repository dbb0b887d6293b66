#pragma once
// Integers by text key, kept in one small text file that each write replaces in one step, so that a
// killed program loses nothing. A damaged file's readable part is kept and the file set aside.
#include <filesystem>
#include <map>
#include <string>
#include <string_view>

class Preferences {
 public:
  explicit Preferences(std::filesystem::path file);  // empty: in memory only
  int Get(std::string_view key, int otherwise = 0) const;
  bool Has(std::string_view key) const;
  void Set(std::string_view key, int value);
  void Remove(std::string_view key);
  void RemoveAll();
  const std::map<std::string, int, std::less<>>& All() const { return values; }

 private:
  void Write() const;
  std::filesystem::path file;
  std::map<std::string, int, std::less<>> values;
};
