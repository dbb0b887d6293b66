/*
 * Turns XML text into light handles on its elements and works out their values only when asked.
 * Load reads a file and hands the text to Parse, whose File is shared by each node reached from
 * the root, so that element pointers stay valid. Attribute and Children fill in braces through
 * FillIn and Sum, using the variables the node carries; With and WithDefaults give a copy with a
 * new map and leave the old one alone. Faults go to DataErrors::Report, and the caller goes on
 * with an empty or shorter result.
 */
#include "engine/base/data.h"

#include <algorithm>
#include <cctype>
#include <charconv>
#include <cmath>
#include <cstring>
#include <fstream>
#include <pugixml.hpp>
#include <sstream>

#include "engine/base/log.h"

// Owns the document that the nodes' bare pointers lead into. The text is kept beside it to turn
// offsets into lines.
struct DataNode::File {
  std::string name;
  std::string text;
  pugi::xml_document document;

  int LineAt(std::ptrdiff_t offset) const {
    const auto end = text.begin() + std::clamp<std::ptrdiff_t>(offset, 0, std::ssize(text));
    return 1 + int(std::count(text.begin(), end, '\n'));
  }
};

namespace {

// A sum over numbers and variables: + - * / and brackets.
class Sum {
 public:
  // Only views and a reference are kept, so the text and the variables must outlive the sum.
  Sum(std::string_view text, const DataNode::Variables& variables)
      : at(text.data()), end(text.data() + text.size()), variables(variables) {}

  // Terms calls Factors and Factors calls Single, which makes * / % bind tighter than + and -.
  // With n = 5, "n-1" reads 5, finds no factor sign, takes the minus and gives 4. Text left over,
  // as in "2 3", makes the whole sum void.
  std::optional<double> Value() {
    const double value = Terms();
    Skip();
    if (bad || at != end) return std::nullopt;
    return value;
  }

 private:
  void Skip() {
    while (at != end && std::isspace(static_cast<unsigned char>(*at))) ++at;
  }
  // Moves on only when the sign matches, apart from spaces, so callers can try one sign after
  // another.
  bool Take(char sign) {
    Skip();
    if (at == end || *at != sign) return false;
    ++at;
    return true;
  }
  // Works from left to right: 7-2-1 is 4.
  double Terms() {
    double value = Factors();
    for (;;) {
      if (Take('+')) value += Factors();
      else if (Take('-')) value -= Factors();
      else return value;
    }
  }
  double Factors() {
    double value = Single();
    for (;;) {
      if (Take('*')) value *= Single();
      else if (Take('/')) value /= Single();
      else if (Take('%')) value = std::fmod(value, Single());
      else return value;
    }
  }
  double Single() {
    // The count never goes down, so it limits the numbers, minus signs and brackets of a whole sum
    // together to 64. That also bounds the recursion.
    if (++depth > 64) return Fail();
    if (Take('-')) return -Single();
    if (Take('(')) {
      const double value = Terms();
      if (!Take(')')) return Fail();
      return value;
    }
    Skip();
    const char* start = at;
    while (at != end && (std::isalnum(static_cast<unsigned char>(*at)) || *at == '.' || *at == '_'))
      ++at;
    std::string word(start, at);
    // A variable comes before a number of the same spelling, and its value must itself be a plain
    // number. An empty word, as after the plus in "2+", fails below.
    if (auto variable = variables.find(word); variable != variables.end()) word = variable->second;
    const auto value = ToNumber<double>(word);
    return value ? *value : Fail();
  }
  // The 0 only lets the callers return normally; Value throws the result away once bad is set.
  double Fail() {
    bad = true;
    return 0;
  }

  const char* at;
  const char* end;
  const DataNode::Variables& variables;
  int depth = 0;
  bool bad = false;
};

std::string Shortest(double value) {
  // Removes rounding noise: 0.1*3-0.3 leaves about 5.6e-17 and is written as 0. Other values get
  // the stream's six digits, so 1/3 becomes 0.333333.
  if (std::abs(value - std::round(value)) < 1e-9) value = std::round(value);
  std::ostringstream out;
  out << value;
  return out.str();
}

}  // namespace

// Copies plain text and replaces each pair of braces in turn: "row{n-1}" with n = 3 gives "row2".
// What is put in is not searched for braces again. On failure only the fault is of use.
std::optional<std::string> FillIn(std::string_view text, const DataNode::Variables& variables,
                                  std::string& fault) {
  std::string result;
  while (!text.empty()) {
    const size_t open = text.find('{');
    result += text.substr(0, open);
    if (open == text.npos) break;
    const size_t close = text.find('}', open);
    if (close == text.npos) {
      fault = "'{' without '}'";
      return std::nullopt;
    }
    const std::string_view inner = text.substr(open + 1, close - open - 1);
    // The whole inner text is tried as a name first, so a value that is no number, such as a
    // colour, goes in unchanged.
    if (auto variable = variables.find(inner); variable != variables.end()) {
      result += variable->second;
    } else if (auto value = Sum(inner, variables).Value()) {
      result += Shortest(*value);
    } else {
      std::vector<std::string> names;
      for (const auto& [name, unused] : variables) names.push_back(name);
      fault = UnknownName("variable", inner, names);
      return std::nullopt;
    }
    text.remove_prefix(close + 1);
  }
  return result;
}

namespace {
// One for each thread: a collector does not see errors reported from another thread.
thread_local DataErrors* collector = nullptr;
}

// Collectors nest, and only the innermost receives. They must go in the reverse order of their
// making, as local variables do.
DataErrors::DataErrors() : outer(collector) { collector = this; }
DataErrors::~DataErrors() { collector = outer; }

void DataErrors::Report(const std::string& where, const std::string& what) {
  if (collector) {
    collector->list.push_back({where, what});
  } else {
    LogError(DataError{where, what}.Text());
  }
}

DataNode DataNode::Load(const std::filesystem::path& path) {
  // The last folder and the file name are enough for messages: "assets/scenes/Main.xml" is called
  // "scenes/Main.xml".
  const std::string name =
      (path.has_parent_path() ? path.parent_path().filename() / path.filename() : path).string();
  std::ifstream in(path, std::ios::binary);
  // Opening a folder as a stream can succeed, so it is ruled out separately.
  if (!in || std::filesystem::is_directory(path)) {
    DataErrors::Report(name, "no such file");
    return {};
  }
  std::stringstream text;
  text << in.rdbuf();
  return Parse(text.str(), name);
}

DataNode DataNode::Parse(const std::string& text, const std::string& name) {
  auto file = std::make_shared<File>();
  file->name = name;
  file->text = text;
  const auto result = file->document.load_buffer(text.data(), text.size());
  if (!result) {
    DataErrors::Report(name + ":" + std::to_string(file->LineAt(result.offset)),
                       result.description());
    return {};
  }
  DataNode node;
  node.element = file->document.document_element().internal_object();
  node.file = file;
  // Set even though it is empty, because Attribute, With and WithDefaults use it without a test.
  node.variables = std::make_shared<Variables>();
  if (!node.element) DataErrors::Report(name + ":1", "the file holds no element");
  return node;
}

std::string DataNode::Name() const { return pugi::xml_node(element).name(); }

std::string DataNode::Where() const {
  if (!file) return "(no file)";
  return file->name + ":" + std::to_string(file->LineAt(pugi::xml_node(element).offset_debug()));
}

std::optional<std::string> DataNode::Attribute(std::string_view name) const {
  for (const pugi::xml_attribute& attribute : pugi::xml_node(element).attributes()) {
    if (name != attribute.name()) continue;
    std::string fault;
    if (!std::strchr(attribute.value(), '{')) return attribute.value();
    auto text = FillIn(attribute.value(), *variables, fault);
    if (!text) Error(fault);
    // A faulty value counts as present but empty. Null is kept for an attribute that is absent, so
    // a caller's default does not hide the error.
    return text ? text : std::string();
  }
  return std::nullopt;
}

std::string DataNode::Attribute(std::string_view name, std::string_view otherwise) const {
  auto value = Attribute(name);
  return value ? *value : std::string(otherwise);
}

std::vector<std::pair<std::string, std::string>> DataNode::Attributes() const {
  std::vector<std::pair<std::string, std::string>> all;
  for (const pugi::xml_attribute& attribute : pugi::xml_node(element).attributes()) {
    all.emplace_back(attribute.name(), Attribute(attribute.name(), ""));
  }
  return all;
}

std::vector<DataNode> DataNode::Children() const {
  std::vector<DataNode> all;
  for (const pugi::xml_node& child : pugi::xml_node(element).children()) {
    if (child.type() != pugi::node_element) continue;
    // The copy passes on the file and the variables; only the element changes.
    DataNode node = *this;
    node.element = child.internal_object();
    if (std::string_view(child.name()) != "repeat") {
      all.push_back(node);
      continue;
    }
    // <repeat n="1..5"> counts; <repeat side="left right"> goes through words.
    for (const auto& [name, range] : node.Attributes()) {
      std::vector<std::string> values;
      const size_t dots = range.find("..");
      if (dots != range.npos) {
        int first = 0, last = -1;
        const char* start = range.data();
        const auto one = std::from_chars(start, start + dots, first);
        const auto two = std::from_chars(start + dots + 2, start + range.size(), last);
        constexpr int kMost = 10000;
        if (one.ec != std::errc() || two.ec != std::errc() || last - first > kMost) {
          node.Error("'" + range + "' is no range such as 1..5");
          continue;
        }
        // Both ends are included, and a range such as 5..1 gives nothing.
        for (int n = first; n <= last; ++n) values.push_back(std::to_string(n));
      } else {
        std::istringstream words(range);
        for (std::string word; words >> word;) values.push_back(word);
      }
      for (const std::string& value : values) {
        // Going through Children again unrolls repeats within repeats, and the inner ones see the
        // outer counter. An outer a="1..2" around an inner b="1..{a}" yields the content 1 + 2 = 3
        // times.
        for (DataNode& inner : node.With({{name, value}}).Children())
          all.push_back(std::move(inner));
      }
      break;  // one counter a repeat
    }
  }
  return all;
}

DataNode DataNode::With(const Variables& more) const {
  DataNode node = *this;
  auto merged = std::make_shared<Variables>(more);
  // insert leaves existing keys alone, so the new variables win over those the node had.
  // WithDefaults starts from the other map for the opposite result.
  merged->insert(variables->begin(), variables->end());
  node.variables = merged;
  return node;
}

DataNode DataNode::WithDefaults(const Variables& defaults) const {
  DataNode node = *this;
  auto merged = std::make_shared<Variables>(*variables);
  merged->insert(defaults.begin(), defaults.end());
  node.variables = merged;
  return node;
}

void DataNode::Error(const std::string& what) const { DataErrors::Report(Where(), what); }

std::string NearestName(std::string_view word, const std::vector<std::string>& candidates) {
  // Counts the letters to add, drop or change, whatever their case. One row is enough: row[j] is
  // the distance to the first j letters of b, and diagonal saves the value of the row before that
  // was just overwritten.
  const auto distance = [](std::string_view a, std::string_view b) {
    std::vector<size_t> row(b.size() + 1);
    for (size_t j = 0; j <= b.size(); ++j) row[j] = j;
    for (size_t i = 1; i <= a.size(); ++i) {
      size_t diagonal = row[0];
      row[0] = i;
      for (size_t j = 1; j <= b.size(); ++j) {
        const bool same = std::tolower(static_cast<unsigned char>(a[i - 1])) ==
                          std::tolower(static_cast<unsigned char>(b[j - 1]));
        const size_t next = std::min({row[j] + 1, row[j - 1] + 1, diagonal + (same ? 0 : 1)});
        diagonal = std::exchange(row[j], next);
      }
    }
    return row.back();
  };
  std::string best;
  constexpr size_t kNear = 2;
  // Longer words may differ more: 2 letters for a word of three, 4 for one of eight.
  size_t least = std::max(kNear, word.size() / 2);
  for (const std::string& candidate : candidates) {
    const bool isBeginning = !word.empty() && candidate.starts_with(word);
    // A beginning counts as no further than 2, so "col" finds "colourful" though six letters are
    // lacking.
    const size_t away = std::min(distance(word, candidate), isBeginning ? kNear : candidate.npos);
    // The limit itself is near enough for the first match; after that only a smaller distance
    // wins, so ties go to the earlier candidate.
    if (away <= least && (best.empty() || away < least)) {
      best = candidate;
      least = away;
    }
  }
  return best;
}

std::string UnknownName(std::string_view what, std::string_view word,
                        const std::vector<std::string>& candidates) {
  std::string text = "unknown " + std::string(what) + " '" + std::string(word) + "'";
  const std::string near = NearestName(word, candidates);
  return near.empty() ? text : text + "; did you mean '" + near + "'?";
}
