/*
 * Builds objects and components from scene and template files. It works in two passes:
 * MakeChildren and its helpers make the whole tree, with places and pictures taken from
 * attributes, and note the remaining elements in pending; ReadFields then reads those into the
 * components, when all that one may refer to has been made. On the way down each object copies its
 * parent's Place and changes the copy, so drawing, prefix, unit and origin reach what is below it.
 * TreeReading looks up pictures and marks by that Place. Mistakes are reported on the element and
 * loading goes on where it can.
 */
#include "engine/world/scene_file.h"

#include <algorithm>
#include <set>

#include "engine/control/controls.h"
#include "engine/picture/art.h"
#include "engine/sprite/sprite.h"
#include "engine/world/component.h"
#include "engine/world/world.h"

namespace {
constexpr vec2 kPageCentre{540, 960};
constexpr int kDeepest = 32;  // templates and includes within each other

const std::vector<std::string> kStructure = {"object", "layers", "repeat", "template", "include"};
}  // namespace

// What an object hands down to the elements below it. Being copied for each object, a change holds
// only from there downwards; laid alone is shared between the copies, so that layers elements at
// different depths know what the others have made.
struct TreeLoader::Place {
  const Drawing* drawing = nullptr;
  std::string prefix;
  // How many page units make one world unit: at 100, a length of 250 on the page is 2.5 in the
  // world.
  float unit = 100;
  vec2 world{0};        // the parent's origin on the page, in world units
  DataNode artElement;  // the element that named the drawing: its layers are looked for below it
  std::shared_ptr<std::set<std::string>> laid;  // by <layers/> below the element with `art`
  bool onCanvas = false;  // pictures become images there, and stand where `at` says
};

// Elements whose reading waits until everything is made. It keeps a Place of its own because the
// one it was made under has left the stack by then. Of several values the later win, so the kind's
// own come first and the scene's element last.
struct TreeLoader::Pending {
  Object* holder;
  Component* component;  // null: an event or field of one of the holder's components
  std::vector<DataNode> values;
  Place around;
};

namespace {

// Page y runs down and world y up, and the page's centre becomes the world's origin. At unit 100
// the page point (640, 860) gives (1, 1).
vec2 ToWorldUnits(vec2 onPage, float unit) {
  return {(onPage.x - kPageCentre.x) / unit, (kPageCentre.y - onPage.y) / unit};
}

// Null, with an error, when there is none.
const Drawing* FindDrawing(World& world, const std::string& name, const DataNode& node) {
  // An exception from Find also ends as an error on the node, so one bad drawing does not stop the
  // scene.
  try {
    const Drawing* found = world.art->Find(name);
    if (!found) node.Error(UnknownName("drawing", name, world.art->Names()));
    return found;
  } catch (const std::exception& damaged) {
    node.Error(damaged.what());
    return nullptr;
  }
}

// Reads one element on behalf of one object. The Place is held by reference, so a reading must not
// outlive the one it was given.
class TreeReading final : public Reading {
 public:
  TreeReading(Object* on, DataNode source, const TreeLoader::Place& around)
      : source(std::move(source)), around(around) {
    holder = on;
    // The parameter has been moved from by now; only the member still holds the node.
    element = this->source;
  }

  void Error(const std::string& what) const override { source.Error(what); }

  const Picture* FindLayer(const std::string& name) const override {
    // A colon marks a full name, drawing:layer, which needs no drawing around it.
    if (name.find(':') != name.npos) {
      const Picture* found = FindPicture(name);
      if (!found) Error("unknown picture '" + name + "'");
      return found;
    }
    const Drawing* drawing = around.drawing;
    if (!drawing) {
      Error("picture '" + name + "' without a drawing: name it as drawing:layer or set art");
      return nullptr;
    }
    // The prefixed name goes first: with prefix "cup-", "rim" means "cup-rim" if there is one,
    // else plain "rim".
    for (const std::string& id : {around.prefix + name, name}) {
      if (drawing->FindPicture(id)) return FindPicture(drawing->name + ":" + id);
    }
    std::vector<std::string> names;
    for (const ArtPicture& picture : drawing->pictures) names.push_back(picture.id);
    Error("in drawing '" + drawing->name + "': " + UnknownName("picture", name, names));
    return nullptr;
  }

  // "mark:ID", or "mark:drawing/ID" of another one; a picture's place is its centre.
  std::optional<vec2> FindPlace(const std::string& what) const override {
    const bool mark = what.starts_with("mark:");
    // Nothing returned tells the caller that the text is no reference to a place. A reference that
    // fails gives an error and zero instead, so it is not taken for some other kind of value.
    if (!mark && !what.starts_with("picture:")) return std::nullopt;
    const Drawing* drawing = around.drawing;
    std::string id = what.substr(what.find(':') + 1);
    // The first slash parts the drawing from the name, so "mark:cup/rim" looks in drawing cup.
    // Prefix and unit are still those of the surroundings.
    if (const size_t slash = id.find('/'); slash != id.npos) {
      drawing = FindDrawing(holder->Home(), id.substr(0, slash), source);
      if (!drawing) return vec2(0);
      id = id.substr(slash + 1);
    }
    if (!drawing) {
      Error("'" + what + "' without a drawing");
      return vec2(0);
    }
    for (const std::string& full : {around.prefix + id, id}) {
      if (mark) {
        if (const ArtMark* found = drawing->FindMark(full))
          return ToWorldUnits(found->place, around.unit);
      } else if (const ArtPicture* found = drawing->FindPicture(full)) {
        return ToWorldUnits(found->centre, around.unit);
      }
    }
    std::vector<std::string> names;
    for (const ArtMark& known : drawing->marks) {
      if (mark) names.push_back(known.id);
    }
    Error("in drawing '" + drawing->name +
          "': " + UnknownName(mark ? "mark" : "picture", id, names));
    return vec2(0);
  }

  void WithText(const std::string& value,
                const std::function<void(const Reading&)>& use) const override {
    // The source stays the same, so errors in an attribute's text still point at the element that
    // holds it.
    TreeReading inner(holder, source, around);
    inner.element = {};
    inner.text = value;
    use(inner);
  }
  void WithElement(const DataNode& child,
                   const std::function<void(const Reading&)>& use) const override {
    TreeReading inner(holder, child, around);
    inner.text = child.Attribute("value", "");
    use(inner);
  }

 private:
  DataNode source;
  const TreeLoader::Place& around;
};

// Sets the fields that the element names. `enabled` is every component's; `is` was told to the
// kind.
void ReadComponent(Component& component, const Reading& reading) {
  // Read into a copy and set at the end, so the component is switched once, when its fields are
  // in. An element that does not name it leaves it as it was.
  bool enabled = component.Enabled();
  const std::vector<FieldInfo> common = {
      {"enabled", [&](void*, const Reading& r) { ReadValue(enabled, r); }},
      {"is", [](void*, const Reading&) {}}};
  ReadRecord(component.Type().fields, component.Type().self(&component), reading, common);
  component.SetEnabled(enabled);
}

// What an include brings is not looked at.
bool Sets(const DataNode& node, const std::string& field) {
  return !node.Attribute(field, "").empty() ||
         std::ranges::any_of(node.Children(), [&](const DataNode& child) {
           // An include therefore counts as setting the field, so that no error claims something
           // missing that it may bring.
           return child.Name() == field || child.Name() == "include";
         });
}

// Every layer that the element's descendants name themselves.
void GatherNamed(const DataNode& node, const std::string& prefix, std::set<std::string>& named) {
  for (const DataNode& child : node.Children()) {
    if (auto picture = child.Attribute("picture")) {
      named.insert(*picture);
      // Both spellings are kept because FindLayer accepts a layer with or without the prefix.
      named.insert(prefix + *picture);
    }
    // Below an element with its own art the names belong to another drawing.
    if (!child.Attribute("art")) GatherNamed(child, prefix, named);
  }
}

}  // namespace

// Loads the file that a template or include element names. The element's other attributes are
// filled in as variables first and those on the file's top element as defaults after them, so with
// size="1" in the file and size="2" on the element, 2 is used.
DataNode Included(const DataNode& element) {
  const bool isTemplate = element.Name() == "template";
  const std::string file = element.Attribute(isTemplate ? "name" : "file", "");
  const DataNode loaded = DataNode::Load(World::Live().options.assets /
                                         (isTemplate ? "templates" : "scenes") / (file + ".xml"));
  if (!loaded) {
    element.Error("'" + file + "' cannot be read");
    return {};
  }
  DataNode::Variables variables, defaults;
  for (auto& [key, value] : element.Attributes()) variables[key] = value;
  variables.erase(isTemplate ? "name" : "file");
  const DataNode filled = loaded.With(variables);
  // Such a file holds its object directly, so the attributes at the top are the object's own and
  // not defaults for variables.
  if (isTemplate && loaded.Name() != "template") return filled;
  for (auto& [key, value] : loaded.Attributes()) defaults[key] = value;
  return filled.WithDefaults(defaults);
}

TreeLoader::TreeLoader(World& world) : world(world) {}
TreeLoader::~TreeLoader() = default;

void TreeLoader::LoadScene(const DataNode& scene, Object& root) {
  Place around;
  // The unit is a divisor, and strtof gives 0 for text that is no number; the lower bound keeps it
  // above zero.
  if (auto unit = scene.Attribute("unit"))
    around.unit = std::max(0.01f, std::strtof(unit->c_str(), nullptr));
  // LoadTemplate takes its unit from here, so objects made later have the scene's size.
  world.unit = around.unit;
  world.sortingLayers = {"Default"};
  if (auto layers = scene.Attribute("layers")) {
    world.sortingLayers.clear();
    std::string name;
    // The added space ends the last name. "Back  Front" gives two names, since an empty one
    // between spaces is skipped.
    for (char c : *layers + " ") {
      if (c != ' ') name += c;
      else if (!name.empty()) world.sortingLayers.push_back(std::exchange(name, ""));
    }
  }
  MakeChildren(scene, root, around);
  ReadFields();
}

Object* TreeLoader::LoadTemplate(const DataNode& file, Object* parent) {
  DataNode top = file;
  if (file.Name() == "template") {
    DataNode::Variables defaults;
    for (auto& [name, value] : file.Attributes()) defaults[name] = value;
    // Variables given by the caller win over the file's defaults.
    const DataNode filled = file.WithDefaults(defaults);
    const auto children = filled.Children();
    if (children.size() != 1) {
      file.Error("a template holds one object");
      return nullptr;
    }
    top = children.front();
  }
  Place around;
  around.unit = world.unit;
  // Places on the page are turned into local ones by taking this off. Below a parent at (2, 0), a
  // picture at (3, 1) gets the local place (1, 1) and, if the parent is neither turned nor scaled,
  // is seen at (3, 1).
  if (parent && parent->Alive()) around.world = Flat(parent->WorldPosition());
  if (parent && parent->GetAbove<Canvas>()) {
    around.onCanvas = true;
    around.unit = 1;
  }
  Object* made = MakeObject(top, parent ? *parent : world.Root(), around);
  ReadFields();
  return made;
}

// The element's name decides: first the structure words, then a capital letter for a component.
// What is left can only be a field or event of a component on the same object, which an object
// other than the root may have.
void TreeLoader::MakeChildren(const DataNode& node, Object& parent, const Place& around) {
  for (const DataNode& child : node.Children()) {
    const std::string name = child.Name();
    if (name == "object") {
      MakeObject(child, parent, around);
    } else if (name == "layers") {
      MakeLayers(child, parent, around);
    } else if (name == "template" || name == "include") {
      // Counts files within files, not objects within objects. A file that brings in itself would
      // never end; here 32 levels are read and the next is refused, along with the elements after
      // it in the same list.
      if (depth >= kDeepest) {
        child.Error("templates and includes within each other without end");
        return;
      }
      DataNode top = Included(child);
      ++depth;
      if (name == "include") {
        // Only the children are made, so a unit or layers attribute at the top of an included
        // scene does not change the surroundings.
        MakeChildren(top, parent, around);
      } else {
        if (top.Name() == "template") {
          const auto inner = top.Children();
          // With several objects the first is still made after the error; LoadTemplate makes none
          // in that case.
          if (inner.size() != 1) top.Error("a template holds one object");
          top = inner.empty() ? DataNode() : inner.front();
        }
        if (top) {
          Object* made = MakeObject(top, parent, around);
          // Set after the template's own values, so the element that uses it has the last word.
          // Here on is false only for the exact text "false".
          if (auto as = child.Attribute("as")) made->name = *as;
          if (auto on = child.Attribute("on")) made->activeSelf = *on != "false";
        }
      }
      --depth;
    } else if (!name.empty() && std::isupper(static_cast<unsigned char>(name[0]))) {
      MakeComponent(child, parent, around);
    } else if (&parent != world.root) {
      // Which component knows the name is settled in ReadFields, so the element may stand before
      // its component.
      pending.push_back({&parent, nullptr, {child}, around});
    } else {
      child.Error(UnknownName("element", name, kStructure));
    }
  }
}

// Makes one object in a fixed order: surroundings, picture, place, then the component that shows
// the picture, and last the children, which need the finished surroundings.
Object* TreeLoader::MakeObject(const DataNode& node, Object& parent, const Place& outer) {
  // An attribute read below has to be listed here too, or it works and is still reported as
  // unknown.
  static const std::vector<std::string> kKnown = {
      "name",  "tag",   "on",     "at",    "turn",  "scale", "art",  "prefix", "picture",
      "pivot", "alpha", "colour", "layer", "order", "mask",  "flip", "fill",   "unit"};
  Place around = outer;
  if (auto art = node.Attribute("art")) {
    around.drawing = FindDrawing(world, *art, node);
    around.prefix.clear();
    around.artElement = node;
    // Made together with the drawing, so MakeLayers may use it whenever there is a drawing.
    around.laid = std::make_shared<std::set<std::string>>();
  }
  // Comes after art, which clears the prefix, so one element may have both.
  if (auto prefix = node.Attribute("prefix")) {
    around.prefix = *prefix;
    around.artElement = node;
  }
  for (const DataNode& child : node.Children()) {
    // The Canvas is looked for before it is made, because the unit and the choice between Image
    // and Sprite must be known beforehand. A unit attribute still overrides the 1 set here.
    const Kind* kind = FindKind(child.Name());
    if (!kind || kind->type != &TypeOf<Canvas>()) continue;
    around.onCanvas = true;
    around.unit = 1;
  }
  if (auto unit = node.Attribute("unit"))
    around.unit = std::max(0.01f, std::strtof(unit->c_str(), nullptr));

  const std::string pictureName = node.Attribute("picture", "");
  Object& object = world.MakeObject(
      node.Attribute("name", pictureName.empty() ? "object" : pictureName), &parent);
  object.tag = node.Attribute("tag", "");

  const TreeReading reading(&object, node, around);
  const Picture* picture = pictureName.empty() ? nullptr : reading.FindLayer(pictureName);
  // Leaves the target at its default when the attribute is absent, and tells whether it was there.
  const auto read = [&](const char* name, auto& into) {
    const auto text = node.Attribute(name);
    if (text) reading.WithText(*text, [&](const Reading& value) { ReadValue(into, value); });
    return text.has_value();
  };

  // The origin on the page: the pivot, else the picture's centre.
  std::optional<vec2> origin;
  vec2 pivot{0};
  if (read("pivot", pivot)) origin = pivot;
  else if (picture) origin = ToWorldUnits(picture->centre, around.unit);

  vec3 local{0};
  const std::string at = node.Attribute("at", "");
  if (!at.empty()) {
    read("at", local);
    // A place named by reference is on the page, plain numbers are local already. With the
    // parent's origin at (1, 2), a mark at (3, 2) gives (2, 0), while "3 2" stays as it is.
    if (at.find(':') != at.npos) local -= vec3(outer.world, 0);
  } else if (origin && !around.onCanvas) {
    local = vec3(*origin - outer.world, 0);
  }
  // Written to the field and not through SetPosition, so hasMoved stays false for a place that
  // comes from the file.
  object.position = local;
  // What is below keeps its place on the drawing relative to this origin, wherever the object
  // stands.
  around.world = origin ? *origin : outer.world + Flat(local);

  if (const std::string turn = node.Attribute("turn", ""); !turn.empty()) {
    // A single number turns about z; a space means that all the angles are given.
    if (turn.find(' ') == turn.npos) read("turn", object.turn.z);
    else read("turn", object.turn);
  }
  if (const std::string scale = node.Attribute("scale", ""); !scale.empty()) {
    vec2 factor{1};
    read("scale", factor);
    object.scale = vec3(factor, 1);
  }
  read("on", object.activeSelf);

  // Also for a picture that is missing: code that looks for the sprite goes on.
  if (!pictureName.empty() && around.onCanvas) {
    Image& image = static_cast<Image&>(object.Adopt(new Image, TypeOf<Image>()));
    image.picture = picture;
    // The pivot is a share of the picture's size, with 0.5 at its centre. A centre 20 to the right
    // of the origin in a picture 100 wide gives 0.3 for x.
    if (origin && picture)
      image.pivot =
          0.5f - (ToWorldUnits(picture->centre, 1) - *origin * around.unit) / picture->size;
    read("colour", image.colour);
    // Follows colour, so that it decides the alpha when both are given.
    read("alpha", image.colour.a);
    read("fill", image.fill);
  } else if (!pictureName.empty()) {
    Sprite& sprite = static_cast<Sprite&>(object.Adopt(new Sprite, TypeOf<Sprite>()));
    sprite.picture = picture;
    sprite.unit = around.unit;
    // Moves the picture back to where the drawing has it when the object stands at a pivot: origin
    // (1, 1) and centre (1, 3) give (0, 2).
    if (origin && picture) sprite.shift = ToWorldUnits(picture->centre, around.unit) - *origin;
    read("colour", sprite.colour);
    read("alpha", sprite.colour.a);
    read("layer", sprite.layer);
    read("order", sprite.order);
    read("mask", sprite.mask);
    read("flip", sprite.flipX);
    read("fill", sprite.fill);
  }
  for (const auto& [name, value] : node.Attributes()) {
    if (std::find(kKnown.begin(), kKnown.end(), name) == kKnown.end()) {
      node.Error(UnknownName("attribute", name, kKnown));
    }
  }
  MakeChildren(node, object, around);
  return &object;
}

// Makes a sprite object for each layer of the drawing that lies in the range, has the prefix and
// is not made elsewhere.
void TreeLoader::MakeLayers(const DataNode& node, Object& parent, const Place& around) {
  if (!around.drawing) {
    node.Error("layers without a drawing: set art on an object around them");
    return;
  }
  std::set<std::string> named;
  // Layers that other elements name get their object there, whether those stand before or after
  // this one.
  GatherNamed(around.artElement, around.prefix, named);
  const auto& pictures = around.drawing->pictures;
  const auto bound = [&](const char* attribute, size_t otherwise) {
    const auto id = node.Attribute(attribute);
    // Without the attribute, or after an error for an unknown name, the range stays open on that
    // side.
    if (!id) return otherwise;
    for (size_t i = 0; i < pictures.size(); ++i) {
      if (pictures[i].id == *id || pictures[i].id == around.prefix + *id) return i;
    }
    std::vector<std::string> names;
    for (const ArtPicture& picture : pictures) names.push_back(picture.id);
    node.Error(UnknownName("picture", *id, names));
    return otherwise;
  };
  const size_t first = bound("from", 0), last = bound("to", pictures.size());
  const std::string wanted = around.prefix + node.Attribute("prefix", "");
  // The end is included: from the picture at 2 to the one at 4 makes three. An open end equals the
  // size, hence the first test.
  for (size_t i = first; i < pictures.size() && i <= last; ++i) {
    const ArtPicture& art = pictures[i];
    if (!art.id.starts_with(wanted) || named.count(art.id)) continue;
    // A layer that falls into the ranges of two layers elements is made by the first of them.
    if (!around.laid->insert(art.id).second) continue;
    const Picture* picture = FindPicture(around.drawing->name + ":" + art.id);
    // The cut is within the text, since the name begins with wanted and that begins with this
    // prefix: "cup-rim" under "cup-" becomes "rim".
    Object& object = world.MakeObject(art.id.substr(around.prefix.size()), &parent);
    object.position = vec3(ToWorldUnits(art.centre, around.unit) - around.world, 0);
    object.activeSelf = art.start;
    Sprite& sprite = static_cast<Sprite&>(object.Adopt(new Sprite, TypeOf<Sprite>()));
    sprite.picture = picture;
    sprite.unit = around.unit;
  }
}

void TreeLoader::MakeComponent(const DataNode& node, Object& object, const Place& around) {
  const Kind* kind = FindKind(node.Name());
  if (!kind) {
    node.Error(UnknownName("component", node.Name(), KindNames()));
    return;
  }
  if (!kind->type->make) {
    node.Error("'" + node.Name() + "' is a base and cannot stand in a scene itself");
    return;
  }
  Component& component = object.Adopt(kind->type->make(), *kind->type);
  // Adopt has set the type's name; a kind can have another, with values of its own for the same
  // type.
  component.kindName = kind->name;
  // Set before the fields are read, as for a sprite made by a picture attribute.
  if (Sprite* sprite = dynamic_cast<Sprite*>(&component)) sprite->unit = around.unit;
  Pending fields{&object, &component, kind->values, around};
  fields.values.push_back(node);
  pending.push_back(std::move(fields));
}

void TreeLoader::ReadFields() {
  // Reading may not add to the list: everything was made before.
  for (const Pending& fields : std::exchange(pending, {})) {
    for (const DataNode& node : fields.values) {
      const TreeReading reading(fields.holder, node, fields.around);
      if (fields.component) {
        ReadComponent(*fields.component, reading);
        continue;
      }
      // An element such as <onEnd> beside the components belongs to the one that knows it.
      bool known = false;
      std::vector<std::string> names = kStructure;
      for (Component* component : fields.holder->Components()) {
        const TypeInfo& type = component->Type();
        // The first component in order that has such a field takes the element, and the others do
        // not see it.
        if (const FieldInfo* field = type.FindField(node.Name())) {
          reading.WithElement(
              node, [&](const Reading& value) { field->read(type.self(component), value); });
          known = true;
          break;
        }
        // Gathered on the way, so the error can offer the fields of the components that were
        // asked.
        for (const FieldInfo& field : type.fields) names.push_back(field.name);
      }
      if (!known) node.Error(UnknownName("element", node.Name(), names));
    }
    if (!fields.component) continue;
    for (const FieldInfo& field : fields.component->Type().fields) {
      const auto sets = [&](const DataNode& node) { return Sets(node, field.name); };
      // The kind's own values count as well as the scene's element. The error goes to the last of
      // them, which is that element.
      if (field.needed && std::ranges::none_of(fields.values, sets))
        fields.values.back().Error(fields.component->KindName() + " needs " + field.name);
    }
  }
}
