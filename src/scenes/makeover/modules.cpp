#include "scenes/makeover/modules.h"

#include "engine/world/world.h"

void ReadValue(Module& into, const Reading& r) {
  for (const auto& [key, value] : r.element.Attributes()) {
    if (key == "is") {
      into.is = value;
    } else if (key == "name") {
      into.name = value;
      Modules known;
      r.WithText(value, [&](const Reading& name) { ReadValue(known, name); });
    } else {
      into.variables[key] = value;
    }
  }
}

Found<Object> GameManagerGirlAsmr::Make(const std::string& name, Object* guest) const {
  std::vector<std::string> names;
  for (const Module& module : modules) {
    if (module.name == name)
      return Owner().Home().Instantiate("makeover/" + module.is, guest, module.variables);
    names.push_back(module.name);
  }
  DataErrors::Report(Owner().Path(), UnknownName("module", name, names));
  return nullptr;
}
