/*
 * Runs a game frame by frame and owns the tree of objects that lives in it. Step moves two clocks,
 * game time and real time, and passes control through starts, posted answers, presses, fixed
 * steps, frame calls, delayed calls and routines. Nothing is freed where it is destroyed: objects
 * and components gather in the doomed lists, and RemoveDestroyed takes them down near the frame's
 * end. A scene change is likewise only noted in nextScene and carried out after that. Flags on
 * each component (created, told, started) see to it that its life calls come in order and not
 * twice.
 */
#include "engine/world/world.h"

#include <algorithm>
#include <set>

#include "engine/base/log.h"
#include "engine/base/preferences.h"
#include "engine/control/controls.h"
#include "engine/motion/animator.h"
#include "engine/motion/tween.h"
#include "engine/picture/art.h"
#include "engine/sound/sound.h"
#include "engine/touch/contacts.h"
#include "engine/view/input.h"
#include "engine/world/routine_state.h"
#include "engine/world/scene_file.h"

namespace {
World* live = nullptr;

WorldOptions WithFolders(WorldOptions options) {
  if (options.assets.empty()) options.assets = GAME_ASSETS;
  if (options.art.empty()) options.art = GAME_ART;
  return options;
}

std::string Who(const Component& component) {
  return component.KindName() + " on " + component.Owner().Path();
}
}  // namespace

// The options must be declared before the other members, as members are made in the order of their
// declaration and several of these read a folder or a switch from them.
World::World(WorldOptions given)
    : options(WithFolders(std::move(given))),
      input(std::make_unique<Input>()),
      controls(std::make_unique<Controls>()),
      contacts(std::make_unique<Contacts>()),
      tweens(std::make_unique<Tweens>()),
      animators(std::make_unique<Animators>()),
      sounds(std::make_unique<Sounds>(options.sound)),
      preferences(std::make_unique<Preferences>(
          options.data.empty() ? options.data : options.data / "preferences.txt")),
      art(std::make_unique<ArtLibrary>(options.art)) {
  // Throwing here leaves the first world in place, since no destructor runs for a world whose
  // constructor failed and so nobody clears `live`.
  if (live) throw std::logic_error("a world lives already");
  live = this;
  random.seed(std::random_device()());
  root = new Object(*this, "");
  root->active = true;
  if (std::filesystem::exists(options.assets / "scenes" / "list.xml")) {
    for (const DataNode& scene :
         DataNode::Load(options.assets / "scenes" / "list.xml").Children()) {
      sceneList.push_back(scene.Attribute("name", ""));
    }
  }
}

// `live` is cleared last, so that scripts taken down here can still reach the world through
// Live().
World::~World() {
  RemoveDestroyed();
  ClearScene(true);
  delete root;
  live = nullptr;
}

World& World::Live() {
  if (!live) throw std::logic_error("no world lives");
  return *live;
}
bool World::IsLive() { return live != nullptr; }

// ---- the frame

void World::Step(float seconds) {
  ++frameNumber;
  sceneIsNew = false;
  realNow += seconds;
  // Under a full-screen object game time stands still while realNow goes on. With a timeScale of
  // 0.5 a frame of 1/60 s adds 1/120 s to the game.
  frameSeconds = fullScreen ? 0 : seconds * timeScale;
  now += frameSeconds;

  StartNew();
  constexpr float kAfterFullScreen = 0.4f;
  // Pushed ahead in each full-screen frame, so the 0.4 s count from the last of them. After it
  // closes, new presses are ignored until realNow gets there.
  if (fullScreen) pressesFrom = realNow + kAfterFullScreen;
  input->ignoresNew = !fullScreen && realNow < pressesFrom;
  input->BeginFrame();
  RunPosted();
  controls->Presses();
  if (!fullScreen) contacts->Presses();
  // Both clocks are sums of rounded numbers, and a step that ends just at `now` must not slip into
  // the next frame. At 60 frames a second the first frame (0.017) makes no step and the next five
  // one each, the sixth when both sums are about 0.1.
  constexpr double kRounding = 1e-6;
  // Under a full-screen ad what touches stays as it is.
  while (!fullScreen && fixedTime + kFixedStep <= now + kRounding) {
    fixedTime += kFixedStep;
    contacts->FixedStep(kFixedStep);
  }
  // What the presses, answers and contacts above brought to life starts now and gets its first
  // frame call in this same frame.
  StartNew();
  RunFrames(frames, &Component::OnFrame);
  tweens->Step(*this, seconds);
  RunDelayedAndRoutines();
  animators->Step(*this, seconds);
  RunFrames(lateFrames, &Component::OnLateFrame);
  RemoveDestroyed();
  if (!nextScene.empty()) ChangeScene();
  sounds->Update();
}

// The condition is asked before each step and once more at the end, so with zero seconds it is
// asked once and no frame runs.
bool World::Run(double seconds, const std::function<bool()>& until) {
  constexpr float kFrame = 1 / 60.0f;
  const double end = realNow + seconds;
  while (realNow < end) {
    if (until && until()) return true;
    Step(kFrame);
  }
  return until ? until() : true;
}

bool World::Takes(const Component& component) const {
  return component.started && component.Running() &&
         (!fullScreen || component.object->IsWithin(fullScreen.Get()));
}

void World::StartNew() {
  // What comes to life meanwhile starts in the next pass.
  for (const Ref<Component>& waiting : std::exchange(waitingToStart, {})) {
    // An entry may be out of date: the component may be gone, or stand here twice after it was
    // enabled, disabled and enabled again before its start. The `started` flag lets only the first
    // entry through.
    Component* component = waiting.Get();
    if (!component || component->started) continue;
    if (!component->Running()) continue;  // queued again when it is enabled
    if (fullScreen && !component->object->IsWithin(fullScreen.Get())) {
      waitingToStart.push_back(waiting);
      continue;
    }
    // Set before the call, so that OnStart comes once even if it throws.
    component->started = true;
    if (component->Wants(kWantsFrame)) frames.push_back(component);
    if (component->Wants(kWantsLateFrame)) lateFrames.push_back(component);
    Guarded(Who(*component), [&] { component->OnStart(); });
  }
}

void World::RunPosted() {
  // In the order of their time; what they post comes in a later frame.
  std::vector<Posted> due;
  for (size_t i = 0; i < posted.size();) {
    // Real time decides, so answers arrive under a full-screen object too.
    if (posted[i].due <= realNow) {
      due.push_back(std::move(posted[i]));
      posted.erase(posted.begin() + i);
    } else {
      ++i;
    }
  }
  // Stable, so answers with the same time keep the order in which they were posted: times 2.0,
  // 1.5, 1.5 run as second, third, first.
  std::stable_sort(due.begin(), due.end(),
                   [](const Posted& a, const Posted& b) { return a.due < b.due; });
  for (const Posted& answer : due) Guarded("answer of a service", [&] { answer.run(); });
}

// Each entry is asked again just before its call, so what an earlier call in the round has
// disabled is passed over. Disabled components keep their place in the list and go on when enabled
// again; only entries whose component is gone are dropped at the end.
void World::RunFrames(std::vector<Ref<Component>>& list, void (Component::*call)()) {
  const size_t count = list.size();
  for (size_t i = 0; i < count; ++i) {
    Component* component = list[i].Get();
    if (!component || !Takes(*component)) continue;
    try {
      (component->*call)();
    } catch (...) {
      // Throws the caught exception again inside Guarded, which deals with it as for other calls.
      // This way the name from Who is put together only on a failure and not for every component
      // in every frame.
      Guarded(Who(*component), [] { throw; });
    }
  }
  std::erase(list, nullptr);
}

// Collects what is due first and then runs it by time, delayed calls and routines mixed: a call
// due at 1.0 comes before a routine due at 1.01, though both fall into one frame.
void World::RunDelayedAndRoutines() {
  struct Due {
    double at;
    // Either this or the routine is set. The pointer stays good while calls add others, because a
    // deque does not move its elements when one is appended.
    Delayed* call;
    std::shared_ptr<RoutineState> routine;
  };
  std::vector<Due> due;
  for (Delayed& call : delayed) {
    if (call.due <= now && !fullScreen) due.push_back({call.due, &call, nullptr});
  }
  for (size_t i = 0; i < routines.size(); ++i) {
    const auto routine = routines[i];
    if (routine->WaitIsOver(*this)) due.push_back({routine->DueInGame(now), nullptr, routine});
  }
  std::stable_sort(due.begin(), due.end(), [](const Due& a, const Due& b) { return a.at < b.at; });
  for (const Due& next : due) {
    if (next.call) {
      // Emptied before it runs, which marks it as done for the clearing below. A call that an
      // earlier one in this round has cancelled is empty already and is skipped.
      const Action run = std::exchange(next.call->run, nullptr);
      if (run) Guarded("delayed call " + next.call->name, [&] { run.CallInPlace(); });
    } else if (!next.routine->over && !next.routine->stopWanted) {
      next.routine->Resume();
    }
  }
  // Erasing moves elements, so it has to wait until no pointer in `due` is used any more.
  std::erase_if(delayed, [](const Delayed& call) { return !call.run; });
  // Routines that waited for others to end go on in the same frame.
  for (bool again = true; again;) {
    again = false;
    for (size_t i = 0; i < routines.size(); ++i) {
      // The copy keeps the state alive while it runs, and the index stays valid if the list grows
      // meanwhile.
      const auto routine = routines[i];
      if (routine->over) continue;
      if (routine->stopWanted || routine->finished) {
        routine->End();
        again = true;
      } else if (routine->wait == RoutineWait::Condition && routine->WaitIsOver(*this)) {
        routine->Resume();
        again = true;
      }
    }
  }
  // StopRoutines and StopRoutinesBelow end routines but leave them in the list, so that loops over
  // it are not upset; here they leave it.
  std::erase_if(routines, [](const auto& routine) { return routine->over; });
}

void World::StopRoutines(Component& component) {
  for (size_t i = 0; i < routines.size(); ++i) {
    const auto routine = routines[i];
    if (routine->owner == &component || routine->component == &component) routine->End();
  }
}

void World::StopRoutinesBelow(const Object& top) {
  for (size_t i = 0; i < routines.size(); ++i) {
    const auto routine = routines[i];
    if (routine->owner && routine->owner->Owner().IsWithin(&top)) routine->End();
  }
}

// ---- life

void World::Create(Component& component) {
  if (component.created || !component.Alive()) return;
  // Set before the call, so a component whose OnCreate throws still gets its OnDestroy.
  component.created = true;
  Guarded(Who(component), [&] { component.OnCreate(); });
}

// `told` pairs the calls: OnEnable and OnDisable alternate however often this and Disable are
// called. A component not yet created is turned away and must be enabled again after Create.
void World::Enable(Component& component) {
  if (component.told || !component.created || !component.Running()) return;
  component.told = true;
  if (!component.started) waitingToStart.push_back(&component);
  Guarded(Who(component), [&] { component.OnEnable(); });
}

void World::Disable(Component& component) {
  if (!component.told) return;
  component.told = false;
  Guarded(Who(component), [&] { component.OnDisable(); });
}

void World::RemoveDestroyed() {
  // What goes down may destroy more.
  while (!doomedComponents.empty() || !doomedObjects.empty()) {
    for (Component* component : std::exchange(doomedComponents, {})) {
      // Its object may go too, and takes it along.
      bool withObject = false;
      // Looks all the way up: if any object above has ended its life, the component is left for
      // Remove, which calls OnDestroy and frees it with the tree.
      for (const Object* at = component->object; at; at = at->parent) withObject |= !at->Alive();
      if (withObject) continue;
      Disable(*component);
      StopRoutines(*component);
      if (component->created) Guarded(Who(*component), [&] { component->OnDestroy(); });
      std::erase(component->object->components, component);
      Release(component);
    }
    const auto objects = std::exchange(doomedObjects, {});
    std::vector<Object*> tops;
    for (Object* object : objects) {
      // If parent and child are both doomed, only the parent is handed on, as Free deletes the
      // children with it; otherwise the child would be deleted twice.
      const bool inside = object->parent && !object->parent->Alive();
      if (!inside) tops.push_back(object);
    }
    Remove(tops);
  }
}

// Works in stages over all the tops: none is freed before every one is taken down, so an OnDestroy
// can still look at objects that go in the same round.
void World::Remove(const std::vector<Object*>& tops) {
  for (Object* top : tops) top->EndLifeBelow();
  for (Object* top : tops) TakeDown(*top);
  // They leave their parents together: one by one would take the square of their number.
  std::set<Object*> parents;
  // The empty parent pointer also serves as the mark by which the parents sort out their lists
  // below.
  for (Object* top : tops) parents.insert(std::exchange(top->parent, nullptr));
  for (Object* parent : parents) {
    std::erase_if(parent->children, [](const Object* child) { return !child->parent; });
  }
  for (Object* top : tops) Free(*top);
}

// Two passes over the tree, parents before children: everything is disabled and its routines ended
// before the first OnDestroy. The loops go by index, since these calls may add components or
// children.
void World::TakeDown(Object& object) {
  const auto each = [](Object& top, const auto& self, const auto& call) -> void {
    for (size_t i = 0; i < top.components.size(); ++i) call(*top.components[i]);
    for (size_t i = 0; i < top.children.size(); ++i) self(*top.children[i], self, call);
  };
  each(object, each, [&](Component& component) {
    Disable(component);
    StopRoutines(component);
  });
  each(object, each, [&](Component& component) {
    if (component.created) Guarded(Who(component), [&] { component.OnDestroy(); });
  });
}

void World::Free(Object& object) {
  for (Object* child : object.children) Free(*child);
  for (Component* component : object.components) Release(component);
  // Scripts may have destroyed the object again while it was taken down, and the list must not
  // keep a pointer to freed memory.
  std::erase(doomedObjects, &object);
  delete &object;
}

void World::Release(Component* component) {
  std::erase(doomedComponents, component);
  delete component;
}

// ---- scenes

bool World::HasScene(const std::string& name) const {
  // An empty name has to be refused, since an empty nextScene means that no change is wanted.
  return !name.empty() && name.find("..") == name.npos &&
         std::filesystem::exists(options.assets / "scenes" / (name + ".xml"));
}

// Only notes the name; of several calls in one frame the last one wins.
void World::LoadScene(const std::string& name) {
  if (!HasScene(name)) throw std::invalid_argument("there is no scene '" + name + "'");
  nextScene = name;
}

void World::LoadScene(int index) {
  if (index < 0 || index >= int(sceneList.size())) {
    throw std::out_of_range("there is no scene number " + std::to_string(index));
  }
  LoadScene(sceneList[index]);
}

// Once a world: by its first scene all types are registered.
void World::ReadKinds() {
  if (std::exchange(kindsAreRead, true)) return;
  std::error_code missing;
  // With the error code a folder that does not exist gives an empty loop instead of an exception.
  for (const auto& entry : std::filesystem::directory_iterator(options.assets / "kinds", missing)) {
    LoadKinds(DataNode::Load(entry.path()));
  }
}

void World::ChangeScene() {
  const std::string name = std::exchange(nextScene, "");
  ClearScene(false);
  nextScene.clear();  // nothing of the old scene decides what comes after this one

  sceneName = name;
  ReadKinds();
  const DataNode file = DataNode::Load(options.assets / "scenes" / (name + ".xml"));
  if (file) Guarded("scene " + name, [&] { TreeLoader(*this).LoadScene(file, *root); });
  // ClearScene switched the root off. The new tree comes to life here in one go, once it all
  // stands, and this runs even when loading failed.
  root->UpdateActive();
  sceneIsNew = true;
}

void World::ClearScene(bool keptToo) {
  leaving = true;
  root->active = false;  // what is made meanwhile never comes to life, and goes in the next round
  // Goes round until nothing is left to remove, because an OnDestroy may make new top objects.
  for (;;) {
    // All scripts end before anything is gone, as one may put right what is another's.
    for (const Object* top : root->Children()) {
      if (keptToo || !top->kept) StopRoutinesBelow(*top);
    }
    std::vector<Object*> tops = root->children;
    if (!keptToo) std::erase_if(tops, [](const Object* top) { return top->kept; });
    if (tops.empty()) break;
    Remove(tops);
  }
  // Objects that are kept may have doomed components or children of their own, which the rounds
  // above do not reach.
  RemoveDestroyed();
  leaving = false;
}

Object& World::MakeObject(const std::string& name, Object* parent) {
  Object* object = new Object(*this, name);
  object->parent = parent ? parent : root;
  object->parent->children.push_back(object);
  return *object;
}

Object& World::Create(const std::string& name, Object* parent) {
  Object& object = MakeObject(name, parent);
  object.UpdateActive();
  return object;
}

Found<Object> World::Instantiate(const std::string& name, Object* parent,
                                 const DataNode::Variables& variables) {
  auto known = templates.find(name);
  if (known == templates.end()) {
    // A file that could not be found is remembered as well, so it is looked for only once in a
    // world's life.
    known = templates.emplace(name, DataNode::Load(options.assets / "templates" / (name + ".xml")))
                .first;
  }
  Object* made = nullptr;
  if (known->second) made = TreeLoader(*this).LoadTemplate(known->second.With(variables), parent);
  if (made) made->UpdateActive();
  return Found(made);
}

// Goes deep before it goes on: a match below the first child is found before a second child of
// that name. An object that has ended its life is passed over with all below it.
Found<Object> World::FindNamed(std::string_view name) const {
  const auto search = [&](Object* at, const auto& self) -> Object* {
    for (Object* child : at->children) {
      if (!child->Alive()) continue;
      if (child->name == name) return child;
      if (Object* found = self(child, self)) return found;
    }
    return nullptr;
  };
  return Found(search(root, search));
}

// ---- services and chance

void World::Post(Action answer) { PostLater(0, std::move(answer)); }
void World::PostLater(float realSeconds, Action answer) {
  posted.push_back({realNow + realSeconds, std::move(answer)});
}

float World::Random(float low, float high) {
  // The distribution leaves out its upper bound, so it is given the next float above `high`, and
  // `high` itself can come up. With equal or swapped bounds `low` is returned and no number is
  // drawn.
  return low >= high
             ? low
             : std::uniform_real_distribution<float>(low, std::nextafter(high, high + 1))(random);
}
int World::RandomIndex(int count) {
  // A count of zero gives 0 too, so the caller must check for an empty list before using the
  // index.
  return count <= 1 ? 0 : std::uniform_int_distribution<int>(0, count - 1)(random);
}
