#pragma once
// Data files: XML elements that know their file and line, with `{name}` filled in from variables
// and `<repeat n="1..5">` unrolled. An error names file and line and never ends the program.
#include <charconv>
#include <filesystem>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace pugi {
struct xml_node_struct;
}

struct DataError {
  std::string where;  // "scenes/MainMenu.xml:12"
  std::string what;
  std::string Text() const { return where + ": " + what; }
};

// Collects the errors of data files while it lives; without one they go to the log.
class DataErrors {
 public:
  DataErrors();
  ~DataErrors();
  DataErrors(const DataErrors&) = delete;
  std::vector<DataError> list;
  static void Report(const std::string& where, const std::string& what);

 private:
  DataErrors* outer;
};

class DataNode {
 public:
  using Variables = std::map<std::string, std::string, std::less<>>;
  struct File;

  DataNode() = default;
  // The root element; empty, with an error reported, when the file is missing or broken.
  static DataNode Load(const std::filesystem::path& path);
  static DataNode Parse(const std::string& text, const std::string& name);

  explicit operator bool() const { return element != nullptr; }
  std::string Name() const;
  std::string Where() const;
  std::optional<std::string> Attribute(std::string_view name) const;
  std::string Attribute(std::string_view name, std::string_view otherwise) const;
  std::vector<std::pair<std::string, std::string>> Attributes() const;
  std::vector<DataNode> Children() const;                  // elements only, repeats unrolled
  DataNode With(const Variables& more) const;              // the same element with more variables
  DataNode WithDefaults(const Variables& defaults) const;  // only what is not set yet
  void Error(const std::string& what) const;

 private:
  pugi::xml_node_struct* element = nullptr;
  std::shared_ptr<File> file;
  std::shared_ptr<const Variables> variables;
};

// `{n}`, `{n-1}`, `{n*0.5+2}`, `{colour}`: replaced by the variable's value or the sum's result.
// Null when a name is unknown or a sum makes no sense.
std::optional<std::string> FillIn(std::string_view text, const DataNode::Variables& variables,
                                  std::string& fault);

// All of the text must be the number.
template <class T>
std::optional<T> ToNumber(std::string_view text) {
  T value{};
  const auto [end, fault] = std::from_chars(text.data(), text.data() + text.size(), value);
  if (fault != std::errc() || end != text.data() + text.size()) return std::nullopt;
  return value;
}

// The candidate most like a misspelled word, or one that begins with it; empty when none is near.
std::string NearestName(std::string_view word, const std::vector<std::string>& candidates);
// "unknown X 'word'; did you mean 'Y'?"
std::string UnknownName(std::string_view what, std::string_view word,
                        const std::vector<std::string>& candidates);
