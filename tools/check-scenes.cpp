// Lists every fault in the game's scenes and templates; fails when there are any.
#include <cstdio>

#include "engine/world/check.h"
#include "scenes/register.h"

int main() {
  RegisterScenes();
  const std::vector<std::string> faults = CheckScenes();
  for (const std::string& fault : faults) std::printf("%s\n", fault.c_str());
  if (faults.empty()) std::printf("All scenes are sound.\n");
  else std::printf("%zu faults\n", faults.size());
  return faults.empty() ? 0 : 1;
}
