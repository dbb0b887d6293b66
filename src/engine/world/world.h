#pragma once
// The world: one scene at a time and what runs it. A frame goes in this order:
//   starts - input - answers of services - control presses - press, drag, release on colliders -
//   fixed steps of 0.02 s (falling pieces, contacts) - starts - frame calls - tweens - delayed
//   calls and routines - animators and their clip events - late frame calls - removal of the
//   destroyed - scene change. Drawing follows, apart.
#include <deque>
#include <filesystem>
#include <functional>
#include <map>
#include <memory>
#include <random>
#include <string>
#include <typeindex>
#include <vector>

#include "engine/base/data.h"
#include "engine/world/component.h"
#include "engine/world/object.h"

class Animators;
class Contacts;
class Controls;
class Input;
class Preferences;
class Sounds;
class Tweens;
class ArtLibrary;

struct WorldOptions {
  std::filesystem::path assets{};  // scenes, templates, clips, sounds; the project's own when empty
  std::filesystem::path art{};     // baked drawings; those of the build when empty
  std::filesystem::path data{};    // preferences and logs; kept in memory only when empty
  bool sound = false;              // open the audio device
};

class World {
 public:
  explicit World(WorldOptions options = {});
  ~World();
  World(const World&) = delete;
  static World& Live();  // the one that lives; throws when there is none
  static bool IsLive();

  // ---- time, in seconds
  double now = 0;  // game time
  double realNow = 0;
  float frameSeconds = 0;  // game time of this frame
  float timeScale = 1;
  static constexpr float kFixedStep = 0.02f;
  void Step(float seconds = 1 / 60.0f);  // one frame
  // Steps until the time is over or the condition holds; false when it never held.
  bool Run(double seconds, const std::function<bool()>& until = {});

  // ---- scenes
  std::vector<std::string> sceneList;  // by index; from assets/scenes/list.xml
  std::string sceneName;
  bool sceneIsNew = false;  // loaded in this frame; nothing in it has started, so it
                            // is not to be seen yet
  float unit = 100;         // drawing units to a world unit, by the scene file
  std::vector<std::string> sortingLayers{"Default"};  // back to front, by the scene file
  bool HasScene(const std::string& name) const;
  void LoadScene(const std::string& name);  // at the end of the frame; throws when there is none
  void LoadScene(int index);
  bool IsLeaving() const { return leaving; }  // while the old scene is taken down
  // The live scene's root; its children are the scene's top objects.
  Object& Root() const { return *root; }
  Object& Create(const std::string& name, Object* parent = nullptr);  // active, at the origin
  // Copies assets/templates/NAME.xml; null, with an error, when there is none.
  Found<Object> Instantiate(const std::string& templateName, Object* parent = nullptr,
                            const DataNode::Variables& variables = {});
  Found<Object> Find(std::string_view path) const { return root->Find(path); }
  Found<Object> FindNamed(std::string_view name) const;  // anywhere, the first in tree order
  template <class T>
  Found<T> FindAny() const {
    return root->GetBelow<T>();
  }
  template <class T>
  std::vector<T*> FindEvery() const {
    return root->GetAllBelow<T>();
  }

  // ---- answers of services: run between frames, in order
  void Post(Action answer);
  void PostLater(float realSeconds, Action answer);
  // While it lives everything but this object stands still: game time, frames, presses. New presses
  // are taken again a moment later: who taps twice to close it means nothing that lies below.
  Ref<Object> fullScreen;
  double pressesFrom = 0;  // in real time
  // The one T of this world, made when first asked for: what higher floors keep while it lives.
  template <class T>
  T& Its() {
    std::shared_ptr<void>& kept = belongings[typeid(T)];
    if (!kept) kept = std::make_shared<T>();
    return *static_cast<T*>(kept.get());
  }
  // Running, started, and not stopped by a full-screen ad: it may get frames, presses, contacts.
  bool Takes(const Component& component) const;

  std::mt19937 random;                  // seeded by tests
  float Random(float low, float high);  // both bounds
  int RandomIndex(int count);           // 0 to count - 1

  const WorldOptions options;
  const std::unique_ptr<Input> input;
  const std::unique_ptr<Controls> controls;
  const std::unique_ptr<Contacts> contacts;
  const std::unique_ptr<Tweens> tweens;
  const std::unique_ptr<Animators> animators;
  const std::unique_ptr<Sounds> sounds;
  const std::unique_ptr<Preferences> preferences;
  const std::unique_ptr<ArtLibrary> art;

 private:
  friend class Object;
  friend class Component;
  friend class Routine;
  friend class TreeLoader;
  friend struct RoutineState;
  friend struct RoutineWait;

  struct Delayed {
    std::string name;
    double due;
    Action run;  // empty once it ran or was cancelled
  };
  struct Posted {
    double due;
    Action run;
  };

  Object& MakeObject(const std::string& name,
                     Object* parent);  // not yet alive to its parent's switch
  void Create(Component& component);
  void Enable(Component& component);
  void Disable(Component& component);
  void StopRoutines(Component& component);
  void StopRoutinesBelow(const Object& top);  // its own, too
  void StartNew();
  void RunPosted();
  void RunFrames(std::vector<Ref<Component>>& list, void (Component::*call)());
  void RunDelayedAndRoutines();
  void RemoveDestroyed();
  void ReadKinds();
  void ChangeScene();
  // Disables and destroys them, whatever their references say, then frees them.
  void Remove(const std::vector<Object*>& tops);
  void ClearScene(bool keptToo);
  void TakeDown(Object& object);
  void Free(Object& object);
  void Release(Component* component);

  std::map<std::type_index, std::shared_ptr<void>> belongings;
  Object* root = nullptr;
  std::vector<Ref<Component>> waitingToStart;
  std::vector<Ref<Component>> frames, lateFrames;
  std::deque<Delayed> delayed;  // in which they stay where they are while others are added
  std::vector<Posted> posted;
  std::vector<std::shared_ptr<RoutineState>> routines;
  std::vector<Object*> doomedObjects;
  std::vector<Component*> doomedComponents;
  std::string nextScene;
  std::map<std::string, DataNode, std::less<>> templates;  // read once
  double fixedTime = 0;
  long frameNumber = 0;
  bool leaving = false, kindsAreRead = false;
};
