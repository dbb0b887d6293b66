#pragma once
// An object of a scene: a name, a place in the tree and in the world, a switch, components.
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/maths.h"
#include "engine/base/ref.h"

class Component;
class World;
struct TypeInfo;

enum class Keep { World, Local };

class Object final : public Referable {
 public:
  std::string name, tag;

  // ---- tree
  Found<Object> Parent() const { return Found(parent); }
  std::vector<Object*> Children() const;  // a copy, so they may be destroyed or moved meanwhile
  int ChildCount() const;
  Found<Object> Child(int index) const;  // counted from the end when negative; null past either end
  Found<Object> Find(
      std::string_view path) const;  // "a/b", "..", "." and "/" for the scene's root; or null
  std::vector<Object*> FindAll(std::string_view path) const;  // a step may be `*`
  void SetParent(Object* to, Keep keep = Keep::World);        // null: the scene's root
  int SiblingIndex() const;
  void SetSiblingIndex(int index);
  std::string Path() const;
  bool IsWithin(const Object* ancestor) const;  // itself counts

  // ---- place; local unless it says World
  vec3 Position() const { return position; }
  vec3 Turn() const { return turn; }  // Euler angles; a half turn about y mirrors
  vec3 Scale() const { return scale; }
  void SetPosition(vec3 to);
  void SetPosition(vec2 to) { SetPosition(vec3(to, position.z)); }
  void SetTurn(vec3 to);
  void SetTurn(float z) { SetTurn(vec3(turn.x, turn.y, z)); }
  void SetScale(vec3 to);
  void SetScale(float uniform) { SetScale(vec3(uniform)); }
  vec3 WorldPosition() const { return vec3(ToWorld()[3]); }
  void SetWorldPosition(vec3 to);
  void SetWorldPosition(vec2 to) { SetWorldPosition(vec3(to, WorldPosition().z)); }
  float WorldTurn() const;  // about z
  vec2 WorldScale() const;
  const mat4& ToWorld() const;
  vec3 FromWorld(vec3 point) const;  // a world point in this object's own space
  bool hasMoved = false;             // since it was created; nothing clears it

  // ---- switch
  void SetActive(bool on);
  bool ActiveSelf() const { return activeSelf; }
  bool Active() const { return active; }  // with all its parents

  // ---- components
  template <class T>
  Found<T> Get() const;  // the first that is a T; null when there is none
  template <class T>
  std::vector<T*> GetAll() const;
  template <class T>
  Found<T> GetAbove() const;  // here or in the nearest parent
  template <class T>
  Found<T> GetBelow() const;  // here or below, depth first, inactive ones too
  template <class T>
  std::vector<T*> GetAllBelow() const;
  template <class T>
  T& Add();  // created at once when the object is active
  const std::vector<Component*>& Components() const { return components; }

  // Gone for all references at once; disabled, destroyed and freed at the end of the frame.
  void Destroy();
  void DestroyAfter(float seconds);
  void DestroyChildren();
  void KeepAcrossScenes();  // a root object, with all below it

  World& Home() const { return *world; }

 private:
  friend class World;
  friend class Component;
  friend class TreeLoader;
  friend class Controls;
  Object(World& world, std::string name) : name(std::move(name)), world(&world) {}
  ~Object() override;
  Component& Adopt(Component* component, const TypeInfo& type);
  void Touch() const;   // its place in the world must be worked out anew
  void UpdateActive();  // after a change of switch or parent, with callbacks
  void GatherActive(bool parentActive, std::vector<Object*>& changed);
  void EndLifeBelow();

  World* world;
  Object* parent = nullptr;
  std::vector<Object*> children;
  std::vector<Component*> components;
  vec3 position{0}, turn{0}, scale{1};
  mutable mat4 toWorld{1};
  mutable bool placed = false;
  bool activeSelf = true, active = false, kept = false;
};
