/*
 * Turns the text and elements of data files into C++ values, and converts operation arguments when
 * calls are made. ReadRecord finds the field for each attribute or child element and lets its
 * reader call the fitting ReadValue, which comes back to ReadRecord for nested records. Faults in
 * data go to the Reading's Error and reading continues, mostly with the old value left in place.
 * An argument that cannot become a number throws instead, because by then an operation is being
 * called.
 */
#include "engine/world/description.h"

#include <algorithm>
#include <charconv>
#include <cmath>
#include <sstream>

#include "engine/base/log.h"
#include "engine/world/callback.h"
#include "engine/world/component.h"
#include "engine/world/object.h"
#include "engine/world/scene_file.h"

namespace {
// A file that includes itself is read 32 times before the error ends it.
constexpr int kDeepest = 32;  // includes within each other

template <class Info>
const Info* FindIn(const std::vector<Info>& list, std::string_view name) {
  // The derived class describes itself last and wins.
  const auto found =
      std::find_if(list.rbegin(), list.rend(), [&](const Info& info) { return info.name == name; });
  return found == list.rend() ? nullptr : &*found;
}

std::string_view Trimmed(std::string_view text) {
  const char* kSpace = " \t\r\n";
  const size_t first = text.find_first_not_of(kSpace);
  if (first == text.npos) return {};
  // For " a b " the first and last letters are at 1 and 3, so three characters are kept. The
  // result points into the given text and must not outlive it.
  return text.substr(first, text.find_last_not_of(kSpace) - first + 1);
}

std::optional<float> Number(std::string_view text) {
  text = Trimmed(text);
  if (text.starts_with('+')) text.remove_prefix(1);
  const auto value = ToNumber<float>(text);
  // Infinity and NaN are refused here, so no reader below has to deal with them.
  return value && std::isfinite(*value) ? value : std::nullopt;
}

// As many numbers as the text holds; empty when one of its words is none.
std::vector<float> Numbers(const std::string& text) {
  std::vector<float> values;
  std::istringstream words(text);
  for (std::string word; words >> word;) {
    const auto value = Number(word);
    // No reader accepts an empty list, so one bad word ends in the caller's error instead of a
    // value made of the rest.
    if (!value) return {};
    values.push_back(*value);
  }
  return values;
}

}  // namespace

const FieldInfo* TypeInfo::FindField(std::string_view wanted) const {
  return FindIn(fields, wanted);
}
const OperationInfo* TypeInfo::FindOperation(std::string_view wanted) const {
  return FindIn(operations, wanted);
}

std::vector<std::string> SplitList(const std::string& text) {
  std::vector<std::string> parts;
  std::istringstream in(text);
  for (std::string part; std::getline(in, part, ',');) {
    // Empty parts vanish: "a, ,b," gives just "a" and "b".
    if (const auto trimmed = Trimmed(part); !trimmed.empty()) parts.emplace_back(trimmed);
  }
  return parts;
}

void ReadValue(bool& into, const Reading& r) {
  if (r.text == "true" || r.text == "on" || r.text == "1") into = true;
  else if (r.text == "false" || r.text == "off" || r.text == "0") into = false;
  else r.Error("'" + r.text + "' is neither true nor false");
}

void ReadValue(int& into, const Reading& r) {
  const auto value = Number(r.text);
  // "3.0" is accepted as 3 and "3.5" is not. The limit lies below the largest int, about 2.147e9,
  // so the cast cannot overflow.
  if (!value || *value != std::round(*value) || std::abs(*value) > 2e9f) {
    r.Error("'" + r.text + "' is no whole number");
  } else {
    into = int(*value);
  }
}

void ReadValue(float& into, const Reading& r) {
  if (const auto value = Number(r.text)) into = *value;
  else r.Error("'" + r.text + "' is no number");
}

// A backslash and an n in a data file are a new line.
void ReadValue(std::string& into, const Reading& r) {
  into = r.text;
  // Each round removes one pair, and the new line put in its place cannot form another, so the
  // loop ends.
  for (size_t at; (at = into.find("\\n")) != into.npos;) into.replace(at, 2, "\n");
}

void ReadValue(vec2& into, const Reading& r) {
  if (const auto place = r.FindPlace(r.text)) {
    into = *place;
    return;
  }
  const auto values = Numbers(r.text);
  if (values.size() == 1) into = vec2(values[0]);
  else if (values.size() == 2) into = {values[0], values[1]};
  else r.Error("'" + r.text + "' is no pair 'x y'");
}

void ReadValue(vec3& into, const Reading& r) {
  if (const auto place = r.FindPlace(r.text)) {
    into = vec3(*place, 0);
    return;
  }
  const auto values = Numbers(r.text);
  // Two numbers leave the depth at 0, as a named place does; a single number is refused.
  if (values.size() == 2) into = {values[0], values[1], 0};
  else if (values.size() == 3) into = {values[0], values[1], values[2]};
  else r.Error("'" + r.text + "' is no place 'x y' or 'x y z'");
}

// A variable that is empty names no object.
void ReadValue(Ref<Object>& into, const Reading& r) {
  // A path that leads nowhere also clears the reference, after Resolve has reported it.
  into = r.text.empty() ? nullptr : r.Resolve(r.text);
}

void ReadValue(Colour& into, const Reading& r) {
  unsigned bits = 0;
  const std::string& text = r.text;
  if ((text.size() == 7 || text.size() == 9) && text[0] == '#') {
    const auto [end, fault] = std::from_chars(text.data() + 1, text.data() + text.size(), bits, 16);
    // The whole text must be used up, or "#12345g" would pass as the digits before the g.
    if (fault == std::errc() && end == text.data() + text.size()) {
      // Six digits get a full alpha: #f7b3cf becomes f7b3cfff, so both lengths are taken apart in
      // the same way below.
      if (text.size() == 7) bits = bits << 8 | 0xff;
      into = {(bits >> 24) / 255.0f, (bits >> 16 & 255) / 255.0f, (bits >> 8 & 255) / 255.0f,
              (bits & 255) / 255.0f};
      return;
    }
  }
  r.Error("'" + text + "' is no colour such as #f7b3cf or #f7b3cf80");
}

void ReadRecord(const std::vector<FieldInfo>& fields, void* record, const Reading& r,
                const std::vector<FieldInfo>& more) {
  const auto read = [&](const std::string& name, const Reading& value) {
    for (const auto* known : {&fields, &more}) {
      // The record's own fields come first, so one of them hides a field of the same name in
      // `more`.
      if (const FieldInfo* field = FindIn(*known, name)) return field->read(record, value);
    }
    std::vector<std::string> names;
    for (const auto* known : {&fields, &more}) {
      for (const FieldInfo& field : *known) names.push_back(field.name);
    }
    value.Error(UnknownName("field", name, names));
  };
  // Attributes are read before elements, so an element with the name of an attribute is applied
  // after it.
  for (const auto& [name, text] : r.element.Attributes()) {
    r.WithText(text, [&](const Reading& value) { read(name, value); });
  }
  const std::function<void(const DataNode&, int)> readElements = [&](const DataNode& element,
                                                                     int depth) {
    for (const DataNode& child : element.Children()) {
      if (child.Name() != "include") {
        r.WithElement(child, [&](const Reading& value) { read(child.Name(), value); });
      } else if (depth < kDeepest) {
        // The children of the included element are read as if they stood here, in place and in
        // order, into the same record.
        readElements(Included(child), depth + 1);
      } else {
        child.Error("includes within each other without end");
      }
    }
  };
  readElements(r.element, 0);
}

std::vector<Object*> Reading::ResolveAll(const std::string& path) const {
  auto found = holder ? holder->FindAll(path) : std::vector<Object*>();
  // The search has already failed; this walk only finds words for the error. For "/Root/box/lid"
  // with no lid, it stops at box with "lid" as the step and offers the names of box's children.
  if (found.empty()) {
    // Name the first step that leads nowhere, with its likely meaning.
    std::vector<std::string> names;
    std::string reached, step;
    std::istringstream steps(path);
    Object* at = holder;
    if (at && path.starts_with('/')) at = at->Find("/");
    while (at && std::getline(steps, step, '/')) {
      if (step.empty()) continue;
      Object* next = at->Find(step);
      if (!next) {
        for (Object* child : at->Children()) names.push_back(child->name);
        break;
      }
      at = next;
    }
    // The scene checker recognises this error by its opening quote and slash and by the words
    // "leads to no object", so a change of wording must be made there too.
    Error("'" + path + "' leads to no object: " + UnknownName("child", step, names));
  }
  return found;
}

Object* Reading::Resolve(const std::string& path) const {
  // When several objects match, the first is taken. Null means that the error has been reported,
  // so callers need not add one.
  const auto found = ResolveAll(path);
  return found.empty() ? nullptr : found.front();
}

// ---- arguments

template <>
bool ArgumentAs<bool>(const Argument& argument) {
  if (const bool* value = std::get_if<bool>(&argument)) return *value;
  if (const std::string* text = std::get_if<std::string>(&argument))
    return *text == "true" || *text == "1";
  return ArgumentAs<float>(argument) != 0;
}
template <>
int ArgumentAs<int>(const Argument& argument) {
  if (const int* value = std::get_if<int>(&argument)) return *value;
  // Halves round away from zero: 2.5 gives 3 and -2.5 gives -3. Text such as "7" takes this way
  // too.
  return int(std::lround(ArgumentAs<float>(argument)));
}
template <>
float ArgumentAs<float>(const Argument& argument) {
  if (const float* value = std::get_if<float>(&argument)) return *value;
  if (const int* value = std::get_if<int>(&argument)) return float(*value);
  if (const bool* value = std::get_if<bool>(&argument)) return *value ? 1 : 0;
  if (const std::string* text = std::get_if<std::string>(&argument)) {
    if (const auto value = Number(*text)) return *value;
  }
  // Reached without an argument, with text that is no number, and with an object; the other
  // conversions that fall back on this one throw here as well.
  throw std::invalid_argument("an operation that takes a number was called without one");
}
template <>
std::string ArgumentAs<std::string>(const Argument& argument) {
  if (const std::string* text = std::get_if<std::string>(&argument)) return *text;
  // Index 0 is the empty argument, which becomes empty text. Numbers and switches are printed as
  // numbers, so true gives "1".
  if (argument.index() == 0) return {};
  std::ostringstream out;
  out << ArgumentAs<float>(argument);
  return out.str();
}
template <>
Ref<Object> ArgumentAs<Ref<Object>>(const Argument& argument) {
  const Ref<Object>* object = std::get_if<Ref<Object>>(&argument);
  // Anything but an object gives an empty reference; text is not looked up as a path.
  return object ? *object : Ref<Object>();
}

// ---- events

void GuardCallback(const std::function<void()>& run) { Guarded("event", run); }

void WiredCall::operator()(const Argument& fromEvent) const {
  Guarded("event calling " + operation->name, [&] {
    // An argument written in the data wins over the event's own. The event's is empty unless it
    // passes exactly one value that an Argument can hold.
    operation->run(target->Type().self(&*target), hasArgument ? argument : fromEvent);
  });
}

void WiredCall::Read(std::vector<WiredCall>& into, const Reading& r) {
  const std::string call = r.element ? r.element.Attribute("call", "") : r.text;
  if (!r.element && call.empty()) return;  // a template's button whose user listens to it by code
  // "/Driver.LoadNextActivity" divides into the path "/Driver" and the operation
  // "LoadNextActivity".
  const size_t dot = call.rfind('.');
  if (dot == call.npos || dot + 1 == call.size()) {
    r.Error("'" + call + "' is no call such as /Driver.LoadNextActivity");
    return;
  }
  const std::string operation = call.substr(dot + 1);
  // ".Close" and "..  .Close" keep their dots: only the last one divides.
  const std::string path = dot == 0 ? "." : call.substr(0, dot);
  Object* object = r.Resolve(path);
  if (!object) return;
  std::vector<std::string> known;
  // The first component with such an operation gets the call, and later ones on the same object
  // are not asked. The names passed on the way are kept for the error at the end.
  for (Component* component : object->Components()) {
    if (const OperationInfo* found = component->Type().FindOperation(operation)) {
      WiredCall wired{component, found, {}, false};
      if (r.element) {
        if (auto argument = r.element.Attribute("with")) {
          // Stays as written until the call runs; then "3" becomes a number if the operation takes
          // one.
          wired.argument = *argument;
          wired.hasArgument = true;
        }
      }
      into.push_back(wired);
      return;
    }
    for (const auto& info : component->Type().operations) known.push_back(info.name);
  }
  r.Error("on '" + path + "': " + UnknownName("operation", operation, known));
}
