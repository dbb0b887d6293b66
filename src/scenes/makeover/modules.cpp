/*
 * Reads the table of treatments and builds one by name from its template. The first entry with
 * that name wins; the names passed on the way are gathered only for the error report.
 */
#include "scenes/makeover/modules.h"

#include "engine/world/world.h"

void ReadValue(Module& into, const Reading& r) {
  for (const auto& [key, value] : r.element.Attributes()) {
    if (key == "is") into.is = value;
    else if (key == "name") into.name = value;
    else into.variables[key] = value;
  }
}

Found<Object> GameManagerGirlAsmr::Make(const std::string& name, Object* guest) const {
  std::vector<std::string> names;
  for (const Module& one : modules) {
    if (one.name == name)
      return Owner().Home().Instantiate("makeover/" + one.is, guest, one.variables);
    names.push_back(one.name);
  }
  DataErrors::Report(Owner().Path(), UnknownName("module", name, names));
  return nullptr;
}
