#pragma once
// Finds faults in the data of scenes before a player does.
#include <string>
#include <string_view>
#include <vector>

#include "engine/world/world.h"

// Loads each scene and each template and returns every fault: errors in the files, callbacks that
// fail while a scene comes to life, and what components say of themselves (Component::OnCheck).
// A template is loaded alone, so it needs a default for each of its variables.
std::vector<std::string> CheckScenes(const WorldOptions& options = {});

// For OnCheck: adds a fault when assets/FOLDER has no file of that name.
void CheckFile(std::vector<std::string>& faults, std::string_view what, std::string_view folder,
               std::string_view name, std::string_view ending = ".xml");
