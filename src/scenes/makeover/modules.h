#pragma once
// The treatments of the makeover scenes by their names, and what each one is made of:
//
//   <GameManagerGirlAsmr>
//     <modules name="ContourApply" is="contour" art="makeover-girl"/>
//
// `is` names a file of templates/makeover; all other attributes are its variables.
#include <string>
#include <vector>

#include "services/sole_instance.h"

struct Module {
  std::string name, is;
  DataNode::Variables variables;
};
void ReadValue(Module& into, const Reading& element);

class GameManagerGirlAsmr : public Sole<GameManagerGirlAsmr> {
 public:
  std::vector<Module> modules;
  static void Describe(auto& d) { d.Field("modules", &GameManagerGirlAsmr::modules); }

  // Its treatment, ready to begin; null, with an error, when it is not in the table.
  Found<Object> Make(const std::string& name, Object* guest) const;
};
