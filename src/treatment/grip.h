#pragma once
// Carries its object with the finger. The finger keeps its distance to the object, so that a tool
// can be led without being hidden under it.
#include "engine/component.h"
#include "engine/sound.h"

class Grip : public Component {
 public:
  // Where a press takes hold. Controls are never pressed through.
  enum class Reach { Anywhere, OnObject };
  enum class AtRelease { Stay, Snap, Glide };

  bool isAnimationPlaying = false;  // frozen: it can neither be taken nor moved
  bool freezingDrops = false;       // freezing also lets go; else it moves on when it is free again
  Reach reach = Reach::Anywhere;
  vec2 margin{0.5f, 0.5f};  // stays so far inside the view; below 0 it may pass the edge
  AtRelease atRelease = AtRelease::Stay;
  vec3 home{0};  // local; where it snaps or glides to
  float glideSeconds = 0.5f;
  Ref<AudioSource> sound;  // while it is held
  Event<> mouseDown;       // taken
  Event<> mouseUp;         // the finger lifted, also when it held nothing, unless frozen

  static void Describe(auto& d) {
    d.Field("isAnimationPlaying", &Grip::isAnimationPlaying);
    d.Field("freezingDrops", &Grip::freezingDrops);
    d.Field("reach", &Grip::reach);
    d.Field("margin", &Grip::margin);
    d.Field("atRelease", &Grip::atRelease);
    d.Field("home", &Grip::home);
    d.Field("glideSeconds", &Grip::glideSeconds);
    d.Field("sound", &Grip::sound);
    d.Field("mouseDown", &Grip::mouseDown);
    d.Field("mouseUp", &Grip::mouseUp);
  }

  bool IsHeld() const { return held; }
  void LetGo();  // as if the finger had lifted, without the event

  void OnFrame() override;
  void OnPress() override;
  void OnDisable() override;

 protected:
  virtual bool MayTake() const { return true; }  // further gates of a scene
  virtual void Taken() {}                        // hooks of tools that are a grip themselves,
  virtual void Carried() {}                      // before the events
  virtual void Released() {}
  void TakeAgain();  // after a script, when the finger that had it has not lifted since

 private:
  void Take();
  void Carry();
  void Release();
  vec2 FromFinger() const;

  bool wanted = false;  // pressed while frozen: taken as soon as it is free
  bool held = false;
  int press = 0;               // the one that took it last
  vec2 grasp{0}, distance{0};  // from the finger: as it was taken, and now
};
template <>
inline const EnumNames<Grip::Reach> namesOf<Grip::Reach> = {{"Anywhere", Grip::Reach::Anywhere},
                                                            {"OnObject", Grip::Reach::OnObject}};
template <>
inline const EnumNames<Grip::AtRelease> namesOf<Grip::AtRelease> = {
    {"Stay", Grip::AtRelease::Stay},
    {"Snap", Grip::AtRelease::Snap},
    {"Glide", Grip::AtRelease::Glide}};
