#pragma once
// Makes object trees from data: scene files and templates.
//
// Elements in lower case are structure, capitalised ones components with their fields:
//   <scene unit="40" layers="Back Default Tools">  unit: drawing units to a world unit
//   <object name= tag= on= at= turn= scale= art= prefix= picture= pivot= alpha= colour= layer=
//   order=
//           mask= flip= unit=>
//   <layers from= to= prefix=/>        an object for every layer of the drawing that the file does
//   not name
//                                      and that no earlier <layers/> has made
//   <repeat n="1..5"> ... </repeat>
//   <template name="coin" .../>        a copy of templates/coin.xml, attributes are its variables
//   <include file="common/play" .../>  the elements of scenes/common/play.xml, as if they stood
//   here;
//                                      within a component its fields
// Both files' outermost elements may give their variables defaults.
//
// `at`: "x y" is a local position; "mark:ID" and "picture:ID" are places on the drawing's page
// (of another drawing as "mark:drawing/ID"). Without it an object with a picture stands where the
// picture stands on its page, any other at its parent's origin. The page's centre is the world's
// origin. `pivot="mark:ID"` or "picture:ID" puts the object's origin on that place of its own
// drawing. Objects below keep their place on the drawing relative to it, so a tool of several
// layers stays whole:
//   <object name="tube" art="tools-wash" pivot="mark:glue-tube-tip" at="6 -17">
//     <object picture="glue-tube"/><object picture="glue-tube-cap"/>
//   </object>
// On a canvas (an object with a <Canvas/>, and all below it) a unit is a drawing unit, a picture
// becomes an <Image>, and an object stands at its parent's origin unless `at` says otherwise.
#include <string>

#include "engine/base/data.h"
#include "engine/world/description.h"

class Component;
class Object;
class World;

class TreeLoader {
 public:
  explicit TreeLoader(World& world);
  ~TreeLoader();
  // Everything stands and all fields are read before the first object comes to life.
  void LoadScene(const DataNode& scene, Object& root);
  // The template's single top object; null when the file has none.
  Object* LoadTemplate(const DataNode& file, Object* parent);

  struct Place;  // what an element inherits: drawing, prefix, unit

 private:
  struct Pending;  // fields to be read when the tree stands
  Object* MakeObject(const DataNode& node, Object& parent, const Place& around);
  void MakeChildren(const DataNode& node, Object& parent, const Place& around);
  void MakeComponent(const DataNode& node, Object& object, const Place& around);
  void MakeLayers(const DataNode& node, Object& parent, const Place& around);
  void ReadFields();

  World& world;
  std::vector<Pending> pending;
  int depth = 0;  // of templates and includes within each other
};

// The file that a <template/> or an <include/> names, its variables filled in; empty when there is
// none.
DataNode Included(const DataNode& element);
