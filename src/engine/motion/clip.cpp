/*
 * Reads clip files into sets of tracks and events, and works out the value of a track at a time.
 * ReadClips makes one Clip for a node and hands it to a ClipReader, which turns changes and listed
 * keys into the same kind of keys, appended to one track per object and property. Key values stay
 * relative until they are played, when ClipKey::Value joins them with the place the thing started
 * from. Faults are reported on their node and reading goes on with a usable value. Length, event
 * times and event order are settled after the children are read, because they depend on them.
 */
#include "engine/motion/clip.h"

#include <algorithm>
#include <sstream>

#include "engine/picture/picture.h"

namespace {
constexpr float kShortestLoop = 0.01f;
constexpr float kUsualSeconds = 0.5f;

// Ties the name of a change element, and the name a `track` gives in `of`, to a property. `show`
// and `hide` both lead to the track `on`.
struct Property {
  const char* element;
  const char* track;
  ClipProperty is;
};
constexpr Property kProperties[] = {
    {"move", "place", ClipProperty::Place},  {"turn", "turn", ClipProperty::Turn},
    {"scale", "scale", ClipProperty::Scale}, {"fade", "alpha", ClipProperty::Alpha},
    {"fill", "fill", ClipProperty::Fill},    {"picture", "picture", ClipProperty::Picture},
    {"show", "on", ClipProperty::On},        {"hide", "on", ClipProperty::On}};

// Fills the clip it refers to, so that clip must stay where it is until Read is done.
class ClipReader {
 public:
  ClipReader(Clip& clip, std::string art) : clip(clip), art(std::move(art)) {}

  void Read(const DataNode& node) {
    Allow(node, {"name", "seconds", "loop", "then"});
    for (const DataNode& child : node.Children()) {
      if (child.Name() == "event") ReadEvent(child);
      else if (child.Name() == "track") ReadTrack(child);
      else ReadChange(child);
    }
    float last = 0;
    // back() needs a key in each track: ReadChange adds at least one, and ReadTrack takes an empty
    // track out again.
    for (const ClipTrack& track : clip.tracks) last = std::max(last, track.keys.back().at);
    for (const ClipEvent& event : clip.events) last = std::max(last, event.at);
    clip.seconds = Number(node, "seconds", last);
    if (clip.seconds < last) {
      node.Error("the clip is longer than its " + node.Attribute("seconds", "") + " seconds");
      clip.seconds = last;
    }
    // An event without `at` was read as -1, which did not count towards `last`. It can be placed
    // now that the length is known: with changes up to 0.6 it comes at 0.6, with seconds="1" at 1.
    // Sorting has to follow, as Advance goes through the events by index; events of equal time
    // keep the file's order.
    for (ClipEvent& event : clip.events) {
      if (event.at < 0) event.at = clip.seconds;
    }
    std::stable_sort(clip.events.begin(), clip.events.end(),
                     [](const ClipEvent& a, const ClipEvent& b) { return a.at < b.at; });
    clip.loop = Switch(node, "loop");
    // With a length of 0 Advance would reach the end again and again without using up time, and
    // not return.
    if (clip.loop && clip.seconds < kShortestLoop) {
      node.Error("a clip that loops needs a length");
      clip.loop = false;
    }
  }

  static void Allow(const DataNode& node, const std::vector<std::string>& names) {
    for (const auto& [name, text] : node.Attributes()) {
      if (std::find(names.begin(), names.end(), name) == names.end()) {
        node.Error(UnknownName("attribute", name, names));
      }
    }
  }

 private:
  void ReadEvent(const DataNode& node) {
    Allow(node, {"call", "with", "at"});
    ClipEvent event{clip.name, node.Attribute("call", ""), node.Attribute("with"),
                    Number(node, "at", -1), node.Where()};
    if (event.call.empty()) node.Error("an event needs a `call`");
    else clip.events.push_back(std::move(event));
  }

  void ReadTrack(const DataNode& node) {
    Allow(node, {"object", "of"});
    std::vector<std::string> names;
    for (const Property& property : kProperties) {
      if (node.Attribute("of", "") == property.track) {
        ClipTrack& track = TrackOf(node, property.is);
        for (const DataNode& key : node.Children()) {
          Allow(key, {"at", "to", "by", "ease"});
          const float at = Number(key, "at", 0);
          // Gives a smooth track a key at 0 that means "as it stands", so the thing travels to its
          // first key; otherwise it would have that key's value from the start. Pictures and
          // switches need none, as they stay untouched until their first key.
          if (at > 0 && track.keys.empty() && !track.Jumps()) track.keys.push_back(Start(track));
          ClipKey next = Goal(key, track, Before(track));
          next.at = Later(key, track, at);
          track.keys.push_back(next);
        }
        // A track without keys can only have been added by this call, so it is the last one.
        if (track.keys.empty()) clip.tracks.pop_back();
        return;
      }
      names.emplace_back(property.track);
    }
    node.Error(UnknownName("kind of track", node.Attribute("of", ""), names));
  }

  void ReadChange(const DataNode& node) {
    const auto property = std::find_if(std::begin(kProperties), std::end(kProperties),
                                       [&](const Property& p) { return node.Name() == p.element; });
    if (property == std::end(kProperties)) {
      std::vector<std::string> names{"event", "track"};
      for (const Property& known : kProperties) names.emplace_back(known.element);
      node.Error(UnknownName("element", node.Name(), names));
      return;
    }
    ClipTrack& track = TrackOf(node, property->is);
    // Without `at` the change follows the last key of its own track, whatever other tracks do
    // meanwhile.
    const float begin =
        Later(node, track, Number(node, "at", track.keys.empty() ? 0 : track.keys.back().at));
    if (track.Jumps()) {
      Allow(node, property->is == ClipProperty::On
                      ? std::vector<std::string>{"object", "at"}
                      : std::vector<std::string>{"object", "at", "to"});
      ClipKey key =
          property->is == ClipProperty::On ? Start(track) : Goal(node, track, Start(track));
      if (property->is == ClipProperty::On) key.value = vec3(node.Name() == "show");
      key.at = begin;
      track.keys.push_back(key);
      return;
    }
    Allow(node, {"object", "to", "by", "from", "at", "for", "ease", "back", "times"});
    const float length = Number(node, "for", kUsualSeconds);
    const bool back = Switch(node, "back");
    const int times = std::max(1, int(Number(node, "times", 1)));
    if (track.keys.empty()) track.keys.push_back(Start(track));
    ClipKey here = track.keys.back();
    if (const auto from = node.Attribute("from")) here = Changed(node, track, here, *from, false);
    // Without `from` this key repeats the last value, so the thing rests until `begin`: after a
    // move that ended at 0.4, one at 0.6 would otherwise set off at 0.4 already. With `from` at
    // the time of the last key there are two keys at one time, and the thing jumps to the later.
    if (begin > track.keys.back().at || node.Attribute("from")) {
      here.at = begin;
      track.keys.push_back(here);
    }
    // `by="20" for="0.3" back="true" times="3"` gives 20 at 0.15, 0 at 0.3, 20 at 0.45 and so on
    // up to 0 at 0.9. Without `back` the goal becomes the next starting point, so the same change
    // adds up to 20, 40 and 60.
    for (int i = 0; i < times; ++i) {
      const float start = begin + length * float(i);
      ClipKey there = Goal(node, track, here);
      there.at = start + (back ? length / 2 : length);
      track.keys.push_back(there);
      if (!back) {
        here = there;
        continue;
      }
      here.ease = there.ease;
      here.at = start + length;
      track.keys.push_back(here);
    }
  }

  // Changes of one kind on one object share a track.
  ClipTrack& TrackOf(const DataNode& node, ClipProperty property) {
    const std::string object = node.Attribute("object", ".");
    for (ClipTrack& track : clip.tracks) {
      if (track.object == object && track.property == property) return track;
    }
    return clip.tracks.emplace_back(ClipTrack{object, property, {}, node.Where()});
  }

  // The key that changes nothing: with `counted` set on all axes, 0 is added to the start, or the
  // size is multiplied by 1.
  static ClipKey Start(const ClipTrack& track) {
    ClipKey key;
    key.value = vec3(track.property == ClipProperty::Scale ? 1 : 0);
    return key;
  }
  static ClipKey Before(const ClipTrack& track) {
    return track.keys.empty() ? Start(track) : track.keys.back();
  }

  // Returns a time not before the track's last key, because KeyAt stops at the first key still to
  // come and relies on rising times. A time below 0 gets one message, not both.
  float Later(const DataNode& node, const ClipTrack& track, float at) {
    if (at < 0) node.Error("a clip begins at 0");
    const float last = track.keys.empty() ? 0 : track.keys.back().at;
    if (at >= last) return at;
    if (at >= 0) node.Error("it begins before the one above it has ended");
    return last;
  }

  ClipKey Goal(const DataNode& node, const ClipTrack& track, const ClipKey& before) {
    const auto to = node.Attribute("to"), by = node.Attribute("by");
    // True when both are given or neither is; the goal is then the value before, so the thing
    // rests.
    if (!to == !by) {
      node.Error("needs either `to` or `by`");
      return before;
    }
    ClipKey key = Changed(node, track, before, to ? *to : *by, !to);
    // Set anew, or the key would carry on the ease of the one it was copied from.
    key.ease = Ease::OutQuad;
    if (const auto ease = node.Attribute("ease")) ReadName(key.ease, *ease, node, "ease");
    return key;
  }

  // Alters a copy of the key before, so what the text leaves out keeps its value. `counted` says
  // that the text is a `by`; key.counted, per axis, that the value is relative to the start. A
  // `by` leaves those flags alone: after to="5 0", by="2 0" gives a fixed 7, while by="2 0" and
  // then by="1 0" on a thing that stood at 3 gives 3 + 3 = 6.
  ClipKey Changed(const DataNode& node, const ClipTrack& track, ClipKey key,
                  const std::string& text, bool counted) {
    if (track.property == ClipProperty::Picture) {
      // A name without a colon is looked up in the file's `art`: with art="tools", "tube" becomes
      // "tools:tube".
      const std::string name = text.find(':') == text.npos ? art + ":" + text : text;
      key.picture = text == "none" ? nullptr : FindPicture(name);
      if (!key.picture && text != "none") node.Error("there is no picture '" + name + "'");
      return key;
    }
    if (track.property == ClipProperty::On) {
      key.value = vec3(text == "true" || text == "on");
      return key;
    }
    std::istringstream in(text);
    std::vector<std::string> words;
    for (std::string word; in >> word;) words.push_back(word);
    size_t most = 3;
    if (track.property == ClipProperty::Alpha || track.property == ClipProperty::Fill) most = 1;
    // One number turns about z and leaves x and y; one size goes for x and y and leaves z. A place
    // needs at least two numbers.
    if (track.property == ClipProperty::Turn && words.size() == 1) words = {"_", "_", words[0]};
    if (track.property == ClipProperty::Scale && words.size() == 1) words.push_back(words[0]);
    if (words.empty() || words.size() > most ||
        (track.property == ClipProperty::Place && words.size() == 1)) {
      node.Error("'" + text + "' is no goal for this");
      return key;
    }
    for (size_t i = 0; i < words.size(); ++i) {
      if (words[i] == "_") continue;
      const float value = NumberOf(node, words[i], 0);
      if (!counted) {
        key.value[int(i)] = value;
        key.counted[i] = false;
      } else if (track.property == ClipProperty::Scale) {
        // Sizes multiply: by 2 and then by 3 makes 6 times the start.
        key.value[int(i)] *= value;
      } else {
        key.value[int(i)] += value;
      }
    }
    return key;
  }

  static float NumberOf(const DataNode& node, const std::string& text, float otherwise) {
    // A leading `+` is cut off before reading, so "+20" is 20. The bound also turns away infinity
    // and not-a-number, which fail the comparison.
    const auto value = ToNumber<float>(std::string_view(text).substr(text.starts_with('+')));
    if (value && std::abs(*value) < 1e6f) return *value;
    node.Error("'" + text + "' is no number");
    return otherwise;
  }
  static float Number(const DataNode& node, const char* name, float otherwise) {
    const auto text = node.Attribute(name);
    return text ? NumberOf(node, *text, otherwise) : otherwise;
  }
  static bool Switch(const DataNode& node, const char* name) {
    const std::string text = node.Attribute(name, "false");
    if (text != "true" && text != "false") node.Error("'" + text + "' is neither true nor false");
    return text == "true";
  }

  Clip& clip;
  std::string art;
};
}  // namespace

// Decided per axis: with to="_ 5" on a thing that stood at (3, 1), x stays relative and gives 3 +
// 0, while y is 5.
vec3 ClipKey::Value(ClipProperty property, vec3 start) const {
  vec3 result = value;
  for (int i = 0; i < 3; ++i) {
    if (counted[i])
      result[i] = property == ClipProperty::Scale ? start[i] * value[i] : start[i] + value[i];
  }
  return result;
}

// Of several keys at the same time the last one wins, which is how a `from` takes effect at once.
int ClipTrack::KeyAt(float time) const {
  int at = -1;
  while (at + 1 < int(keys.size()) && keys[at + 1].at <= time) ++at;
  return at;
}

// The track must have a key. Before the first key its value holds, after the last key the last
// one's.
vec3 ClipTrack::At(float time, vec3 start) const {
  const int key = KeyAt(time);
  if (key < 0) return keys.front().Value(property, start);
  const vec3 here = keys[key].Value(property, start);
  if (key + 1 == int(keys.size())) return here;
  const ClipKey& next = keys[key + 1];
  // The next key is later than `time` and this one is not, so the divisor is above 0 even where
  // two keys share a time. The ease belongs to the key being approached; one like OutBack takes
  // `part` beyond 1 for a while.
  const float part = Eased(next.ease, (time - keys[key].at) / (next.at - keys[key].at));
  return here * (1 - part) + next.Value(property, start) * part;
}

// The pointer goes into `clips` and holds as long as that vector is not changed.
const Clip* ClipSet::Find(std::string_view wanted) const {
  for (const Clip& clip : clips) {
    if (clip.name == wanted) return &clip;
  }
  return nullptr;
}

std::vector<std::string> ClipSet::Names() const {
  std::vector<std::string> names;
  for (const Clip& clip : clips) names.push_back(clip.name);
  return names;
}

ClipSet ReadClips(const DataNode& file, const std::string& name) {
  ClipSet set;
  set.name = name;
  // An animator takes a set without clips as nothing to play.
  if (!file) return set;
  ClipReader::Allow(file, {"default", "art"});
  const std::vector<DataNode> nodes = file.Children();
  for (const DataNode& node : nodes) {
    Clip clip;
    clip.name = node.Attribute("name", "");
    clip.then = node.Attribute("then", "");
    if (node.Name() != "clip") node.Error(UnknownName("element", node.Name(), {"clip"}));
    else if (clip.name.empty()) node.Error("a clip needs a name");
    else if (set.Find(clip.name)) node.Error("there are two clips '" + clip.name + "'");
    // The name must be set before Read, which copies it into the events.
    ClipReader(clip, file.Attribute("art", "")).Read(node);
    // Faulty clips are added as well, so that clip i belongs to node i in the loop below.
    set.clips.push_back(std::move(clip));
  }
  // A second pass, because `then` may name a clip further down. An unknown name is cleared, and
  // the clip simply ends.
  for (size_t i = 0; i < nodes.size(); ++i) {
    std::string& then = set.clips[i].then;
    if (then.empty() || set.Find(then)) continue;
    nodes[i].Error(UnknownName("clip", then, set.Names()));
    then.clear();
  }
  if (const auto start = file.Attribute("default")) {
    const Clip* found = set.Find(*start);
    // Kept as an index, which stays right when the set is copied or moved; without a known default
    // it remains 0, the first clip.
    if (found) set.start = int(found - set.clips.data());
    else file.Error(UnknownName("clip", *start, set.Names()));
  }
  return set;
}
