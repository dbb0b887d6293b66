#pragma once
// Carries its object with the finger. The finger keeps its distance to the object, so that a tool
// can be led without being hidden under it; only near the edges of the view its tip comes nearer
// (full_reach.h). What nobody holds comes back into sight by itself.
#include "engine/motion/tween.h"
#include "engine/sound/sound.h"
#include "engine/world/component.h"
#include "treatment/full_reach.h"

class Grip : public Component {
 public:
  // Where a press takes hold. Controls are never pressed through.
  enum class Reach { Anywhere, OnObject };
  enum class AtRelease { Stay, Snap, Glide };

  Reach reach = Reach::Anywhere;
  bool underFinger = false;  // keeps no distance to it, as the finger itself that spreads gel
  vec2 margin{0.5f, 0.5f};   // stays so far inside the view; below 0 it may pass the edge
  AtRelease atRelease = AtRelease::Stay;
  vec3 home{0};  // local; where it snaps or glides to
  float glideSeconds = 0.5f;
  Ref<AudioSource> sound;  // while it is held
  Event<> mouseDown;       // taken
  Event<> mouseUp;         // the finger lifted, also when it held nothing

  static void Describe(auto& d) {
    d.Field("reach", &Grip::reach);
    d.Field("underFinger", &Grip::underFinger);
    d.Field("margin", &Grip::margin);
    d.Field("atRelease", &Grip::atRelease);
    d.Field("home", &Grip::home);
    d.Field("glideSeconds", &Grip::glideSeconds);
    d.Field("sound", &Grip::sound);
    d.Field("mouseDown", &Grip::mouseDown);
    d.Field("mouseUp", &Grip::mouseUp);
  }

  bool IsHeld() const { return held; }
  bool IsLed() const { return held && distance == grasp; }  // not on its way to the finger any more
  void LetGo();      // as if the finger had lifted, without the event
  void GlideHome();  // until a finger has it again
  bool IsGliding() const { return glide.Running(); }
  vec2 Handle() const;  // the middle of what a finger takes; in the world
  // Where the finger must be for the tip to be there: as it is held, or taken by its handle.
  vec2 FingerFor(vec2 tipPlace) const;

  void OnFrame() override;
  void OnLateFrame() override;
  void OnPress() override;
  void OnDisable() override;

 protected:
  virtual vec2 TipPlace() const;                 // of what is to reach everything; in the world
  virtual bool MayTake() const { return true; }  // further gates of a scene
  virtual void Taken() {}                        // hooks of tools that are a grip themselves,
  virtual void Carried() {}                      // before the events
  virtual void Released() {}
  bool IsTakenItself() const { return isOnIt; }  // by a finger on it, not one that pressed far off
  // After a script: the finger that had it and has not lifted since goes on, without the event; one
  // that has pressed it too early takes it, also when it has gone on. One that has led another tool
  // there only gets what comes under it.
  void TakeAgain();
  // Where the finger was when it pressed, or when a script took over; in the world.
  vec2 takenAt{0};

 private:
  FullReach TakenAt(vec2 finger, vec2 by) const;
  bool IsUnder(vec2 finger) const;
  void Take(vec2 finger);
  void Hold(vec2 by);
  void Carry();
  void Release();
  void ComeIntoSight();
  bool HasFinger() const;
  vec2 FromFinger() const;

  bool held = false;
  bool isOnIt = false;         // the finger that took it
  bool dropped = false;        // in this frame; a script may have it before it leaves
  int press = 0;               // the one that took it last
  vec2 grasp{0}, distance{0};  // from the finger: as it was taken, and now
  FullReach reaches;
  vec2 lastPlace{0};
  Tween glide;  // home
};
template <>
inline const EnumNames<Grip::Reach> namesOf<Grip::Reach> = {{"Anywhere", Grip::Reach::Anywhere},
                                                            {"OnObject", Grip::Reach::OnObject}};
template <>
inline const EnumNames<Grip::AtRelease> namesOf<Grip::AtRelease> = {
    {"Stay", Grip::AtRelease::Stay},
    {"Snap", Grip::AtRelease::Snap},
    {"Glide", Grip::AtRelease::Glide}};
