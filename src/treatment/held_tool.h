#pragma once
// A tool that waits out of sight until its step brings it in. While it is armed the player can take
// it and lead its tip to spots that wait (touch_spot.h); lifted, the finger leaves it where it
// rests. The tip feels nothing but what the finger leads it to. Words arm it with an Errand.
//
//   <object name="tweezers" at="2 -12">                          out of sight
//     <BoxCollider/>                                             where the finger takes it
//     <HeldTool home="1.5 -2.4" tip="tip" grasp="grasp"/>        where it glides to, and rests
//     <object name="tip" at="-1.1 1.7"><CircleCollider radius="0.2"/></object>
//     ...
#include "engine/sprite/particles.h"
#include "treatment/grip.h"

class HeldTool : public Grip {
 public:
  std::string comesIn, comesOut;  // ids of tweens, for other ways in and out than a glide
  float comeSeconds = 0;          // of that glide; 0: as long as from the hand to its rest
  vec2 restOnView{0};        // rest of its middle on the 1080 x 1920 view at any zoom; or `home`
  Ref<Object> tip;           // what spots feel, with a collider; without one all of the tool
  Ref<Object> grasp;         // what it pulls out hangs here
  Ref<Object> idle, inHand;  // seen while it rests, and while it is held
  Ref<Particles> effect;     // plays while it is held
  bool vibrates = true;      // softly, when it is taken
  bool isKnown = false;      // the player has got on with it since it came
  Action firstFree, firstPress;  // run once, when the player may take it and when he does
  Action locked;                 // runs at each press instead of giving the tool to the player

  HeldTool();
  static void Describe(auto& d) {
    Grip::Describe(d);
    d.Field("comesIn", &HeldTool::comesIn);
    d.Field("comesOut", &HeldTool::comesOut);
    d.Field("comeSeconds", &HeldTool::comeSeconds);
    d.Field("restOnView", &HeldTool::restOnView);
    d.Field("tip", &HeldTool::tip);
    d.Field("grasp", &HeldTool::grasp);
    d.Field("idle", &HeldTool::idle);
    d.Field("inHand", &HeldTool::inHand);
    d.Field("effect", &HeldTool::effect);
    d.Field("vibrates", &HeldTool::vibrates);
  }

  // Switched on, at home again wherever a script had left it, it slides in; returns the time it
  // takes.
  float ComeIn();
  void GoOut();  // disarmed, it slides out
  void Arm();    // the player may take it, or still has it in hand
  void Disarm();
  bool IsArmed() const { return armed; }
  Object& Tip() const { return tip ? *tip : Owner(); }  // what spots feel
  vec2 TipPlace() const override;
  bool IsLedAway() const;  // the finger has moved with it, or before it got it back
  // It holds this from now on, which is drawn right over its hindmost part.
  void Hang(Object& thing);
  // The tool that the finger leads and whose tip that is; null when it is none.
  static HeldTool* WithTip(const Collider& collider);

  void OnCreate() override;
  void OnFrame() override;
  void OnPress() override;
  void OnDisable() override;
  void OnCheck(std::vector<std::string>& faults) const override;

 protected:
  bool MayTake() const override;
  void Taken() override;
  void Carried() override;
  void Released() override;

 private:
  void Show(bool held);
  void TouchUnderFinger() const;
  void SwitchColliders();
  void GoHome();

  bool armed = false, inUse = false;
  float waits = 0;  // seconds that the finger has rested with it
  Ref<Object> homeParent;
  vec3 away{0}, homeTurn{0}, homeScale{1};
};
