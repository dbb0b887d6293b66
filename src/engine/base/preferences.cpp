/*
 * Keeps a map of integers in memory and mirrors it to a text file. The constructor reads the file
 * line by line through FromLine; later reads are answered from the map alone. Each real change
 * makes Write turn the whole map into text with ToLine and hand it to Replace, which swaps the
 * file in one step. A write that fails is logged, and the map keeps the new value.
 */
#include "engine/base/preferences.h"

#include <fcntl.h>
#include <unistd.h>

#include <cerrno>
#include <cstdio>
#include <fstream>
#include <optional>
#include <sstream>

#include "engine/base/data.h"
#include "engine/base/log.h"

namespace {

// A line is KEY=VALUE. The last '=' parts them, so a key may hold others.
std::string ToLine(std::string_view key, int value) {
  // A line end in a key would split the entry, so it is escaped, and so is the backslash that
  // marks escapes. The key "a=b" with 3 needs neither and becomes "a=b=3".
  std::string line;
  for (char c : key) {
    if (c == '\\') line += "\\\\";
    else if (c == '\n') line += "\\n";
    else line += c;
  }
  return line + "=" + std::to_string(value) + "\n";
}

std::optional<std::pair<std::string, int>> FromLine(std::string_view line) {
  const size_t sign = line.rfind('=');
  if (sign == line.npos) return std::nullopt;
  const auto value = ToNumber<int>(line.substr(sign + 1));
  if (!value) return std::nullopt;
  std::string key;
  for (size_t i = 0; i < sign; ++i) {
    if (line[i] != '\\') {
      key += line[i];
    } else if (++i < sign && (line[i] == 'n' || line[i] == '\\')) {
      key += line[i] == 'n' ? '\n' : '\\';
    } else {
      return std::nullopt;
    }
  }
  return std::pair(key, *value);
}

bool WriteAll(int to, std::string_view text) {
  while (!text.empty()) {
    const ssize_t written = write(to, text.data(), text.size());
    // A signal may interrupt the call before anything is written, so it is tried again. A partial
    // write goes round the loop with the rest.
    if (written < 0 && errno == EINTR) continue;
    if (written <= 0) return false;
    text.remove_prefix(written);
  }
  return true;
}

// After a cut of power the file is the old one or the new one, never a part.
bool Replace(const std::filesystem::path& file, std::string_view text) {
  // Beside the real file, hence on the same file system, where rename replaces in one step.
  const std::string fresh = file.string() + ".new";
  const int out = open(fresh.c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC, 0644);
  if (out < 0) return false;
  // The bytes must be on the disk before the rename, or the new name could lead to missing
  // content.
  const bool written = WriteAll(out, text) && fsync(out) == 0;
  // close stands first so that it runs even when writing failed; the rename needs all to have gone
  // well.
  return close(out) == 0 && written && std::rename(fresh.c_str(), file.c_str()) == 0;
}

}  // namespace

Preferences::Preferences(std::filesystem::path at) : file(std::move(at)) {
  if (file.empty()) return;
  std::error_code ignored;
  std::filesystem::create_directories(file.parent_path(), ignored);
  std::ifstream in(file, std::ios::binary);
  if (!in) return;
  std::stringstream all;
  all << in.rdbuf();
  const std::string text = all.str();
  bool damaged = false;
  for (size_t start = 0; start < text.size();) {
    const size_t end = text.find('\n', start);
    // Without its end a number may have lost digits.
    const auto entry = end == text.npos
                           ? std::nullopt
                           : FromLine(std::string_view(text).substr(start, end - start));
    // When a key occurs twice, the later line wins.
    if (entry) values[entry->first] = entry->second;
    else damaged = true;
    start = end == text.npos ? end : end + 1;
  }
  if (!damaged) return;
  const auto aside = std::filesystem::path(file).replace_extension(".damaged");
  LogError(file.filename().string() + " is damaged; kept as " + aside.filename().string() + ", " +
           std::to_string(values.size()) + " values could be read");
  std::filesystem::copy_file(file, aside, std::filesystem::copy_options::overwrite_existing,
                             ignored);
  // Comes after the copy, since it replaces the damaged file with the readable values.
  Write();
}

int Preferences::Get(std::string_view key, int otherwise) const {
  const auto found = values.find(key);
  return found == values.end() ? otherwise : found->second;
}

bool Preferences::Has(std::string_view key) const { return values.find(key) != values.end(); }

void Preferences::Set(std::string_view key, int value) {
  const auto [entry, isNew] = values.try_emplace(std::string(key), value);
  // An unchanged value costs no write, but a new key is written even when its value is 0.
  if (!isNew && entry->second == value) return;
  entry->second = value;
  Write();
}

void Preferences::Remove(std::string_view key) {
  const auto found = values.find(key);
  if (found == values.end()) return;
  values.erase(found);
  Write();
}

void Preferences::RemoveAll() {
  if (values.empty()) return;
  values.clear();
  Write();
}

void Preferences::Write() const {
  if (file.empty()) return;
  std::string text;
  for (const auto& [key, value] : values) text += ToLine(key, value);
  if (!Replace(file, text)) LogError("cannot write " + file.string());
}
