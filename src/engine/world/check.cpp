/*
 * Tries out the scene list, each whole scene and each template, each in a fresh world of its own,
 * and gathers what goes wrong into one list of texts without duplicates. Watch does the work: it
 * runs the given step, asks the components that are still alive for their own faults, and then
 * adds the data errors and logged errors. The first run also yields the assets folder that the
 * later runs search, so it has to come first.
 */
#include "engine/world/check.h"

#include <algorithm>

#include "engine/base/log.h"

namespace {

// The names of the files in a folder and those below it, as data names them: without their ending.
std::vector<std::string> NamesIn(const std::filesystem::path& folder, std::string_view ending) {
  std::vector<std::string> names;
  // With an error code, a folder that cannot be opened gives an empty list instead of an
  // exception.
  std::error_code missing;
  for (const auto& entry : std::filesystem::recursive_directory_iterator(folder, missing)) {
    // Below "scenes", the file parts/door.xml becomes "parts/door".
    const std::filesystem::path file = entry.path().lexically_relative(folder);
    if (file.extension() == ending) names.push_back((file.parent_path() / file.stem()).string());
  }
  std::sort(names.begin(), names.end());
  return names;
}

class Findings {
 public:
  std::vector<std::string> list;

  void Add(const std::string& fault) {
    if (std::find(list.begin(), list.end(), fault) == list.end()) list.push_back(fault);
  }

  // Whatever goes wrong while it runs in a fresh world.
  void Watch(const WorldOptions& options, const std::string& where,
             const std::function<void(World&)>& run) {
    DataErrors errors;
    LogCapture log;
    {
      // The world ends with this block, before the two collectors are read, so they outlive it and
      // can still take in what its destruction reports.
      World world(options);
      Guarded(where, [&] { run(world); });
      for (Component* component : world.FindEvery<Component>()) {
        if (!component->Alive()) continue;  // taken away by the check of another
        std::vector<std::string> faults;
        component->OnCheck(faults);
        for (const std::string& fault : faults) {
          Add(where + ": " + component->KindName() + " on " + component->Owner().Path() + ": " +
              fault);
        }
      }
    }
    for (const DataError& error : errors.list) {
      if (!IsOutside(error)) Add(error.Text());
    }
    for (const std::string& error : log.errors) Add(where + ": " + error);
  }

  bool alone = false;  // a template, without the scene that it will stand in

 private:
  bool IsOutside(const DataError& error) const {
    // A template may point at "/Driver", which only a scene has, so that error is dropped; a
    // relative path that fails is still reported.
    return alone && error.what.starts_with("'/") &&
           error.what.find("leads to no object") != std::string::npos;
  }
};

}  // namespace

std::vector<std::string> CheckScenes(const WorldOptions& options) {
  Findings findings;
  std::filesystem::path assets;
  findings.Watch(options, "scenes/list.xml", [&](World& world) {
    assets = world.options.assets;
    for (const std::string& scene : world.sceneList) {
      if (!world.HasScene(scene)) LogError("there is no scene '" + scene + "'");
    }
  });
  for (const std::string& scene : NamesIn(assets / "scenes", ".xml")) {
    const bool isPart = scene.find('/') != scene.npos;  // included by scenes
    if (scene == "list" || isPart) continue;
    findings.Watch(options, "scenes/" + scene + ".xml", [&](World& world) {
      world.LoadScene(scene);
      world.Step();
    });
  }
  // Set only after the scenes are done, since a path from the root that fails there is a real
  // fault.
  findings.alone = true;
  for (const std::string& name : NamesIn(assets / "templates", ".xml")) {
    findings.Watch(options, "templates/" + name + ".xml",
                   [&](World& world) { world.Instantiate(name); });
  }
  return findings.list;
}

void CheckFile(std::vector<std::string>& faults, std::string_view what, std::string_view folder,
               std::string_view name, std::string_view ending) {
  // Needs a live world, and reads the folder anew at each call.
  const std::vector<std::string> names = NamesIn(World::Live().options.assets / folder, ending);
  if (std::find(names.begin(), names.end(), name) == names.end()) {
    faults.push_back(UnknownName(what, name, names));
  }
}
