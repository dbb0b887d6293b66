#pragma once
// The looks of character 1's eyes, which tools ask for. Each is a clip of that name.
#include "engine/motion/animator.h"
#include "services/sole_instance.h"

// After PlayIdleAnimation the eyes come to rest; then tools may show other EyeLashes.
constexpr float kEyesSettle = 0.1f;

// Both eyes, except while the right one is swollen.
class SimpleEyeAnimationHandler : public Sole<SimpleEyeAnimationHandler> {
 public:
  Ref<Animator> animator;
  static void Describe(auto& d) {
    d.Field("animator", &SimpleEyeAnimationHandler::animator);
    d.Operation("OnAnimationComplete", &SimpleEyeAnimationHandler::OnAnimationComplete);
  }

  void PlayLeftSimpleEyeCloseAnimation() { Play("SimpleLeftEyeClose"); }
  void PlayLeftEyeCloseAnimation() { Play("LeftEyeClose"); }
  void PlaySimpleRightLeftEyeCloseAnimation() { Play("SimpleEyeClose"); }
  void PlayBrightEyeCloseAnimation() { Play("BrightEyeClose"); }
  void PlayMassageEyeCloseAnimation() { Play("MassageEyeCloseAnimation"); }
  void PlayMassageAnimation();  // from its beginning the first time, then it goes on
  void PlayIdleAnimation();     // and hands the eyes over to EyeLashes a moment later
  void OnAnimationComplete();   // the eyes stay as they are

 private:
  void Play(const char* look);
  bool massageBegan = false;
};

// The swollen right eye.
class SwellEyeAnimationHandler : public Sole<SwellEyeAnimationHandler> {
 public:
  Ref<Animator> animator;
  static void Describe(auto& d) { d.Field("animator", &SwellEyeAnimationHandler::animator); }

  void PlaySwellEyeCloseAnimation() { animator->Play("SwellEyeClose"); }
  void PlayRightEyeCloseAnimation() { animator->Play("RightEyeClose"); }
  void PlayIdleAnimation() { animator->Play("Idle"); }
};

// The states between the looks: tools switch these on and off.
class EyeLashes : public Sole<EyeLashes> {
 public:
  Ref<Object> leftCloseEyeLash, rightCloseEyeLash, leftOpenEyeLash, rightOpenEyeLash;
  Ref<Object> swellRightCloseEyeLash, swellRightOpenEyeLash;
  Ref<Object> rightBrightEyeLashes, leftBrightEyeLashes;  // shut, after the face was cleaned
  Ref<Object> rightMassageEyeLashes, leftMassageEyeLashes;
  static void Describe(auto& d) {
    d.Field("leftCloseEyeLash", &EyeLashes::leftCloseEyeLash);
    d.Field("rightCloseEyeLash", &EyeLashes::rightCloseEyeLash);
    d.Field("leftOpenEyeLash", &EyeLashes::leftOpenEyeLash);
    d.Field("rightOpenEyeLash", &EyeLashes::rightOpenEyeLash);
    d.Field("swellRightCloseEyeLash", &EyeLashes::swellRightCloseEyeLash);
    d.Field("swellRightOpenEyeLash", &EyeLashes::swellRightOpenEyeLash);
    d.Field("rightBrightEyeLashes", &EyeLashes::rightBrightEyeLashes);
    d.Field("leftBrightEyeLashes", &EyeLashes::leftBrightEyeLashes);
    d.Field("rightMassageEyeLashes", &EyeLashes::rightMassageEyeLashes);
    d.Field("leftMassageEyeLashes", &EyeLashes::leftMassageEyeLashes);
  }

  void ShowShut();    // both eyes, and nothing of them open or swollen
  void ShowBright();  // the same after the face was cleaned

 private:
  void HideOpen();
};

// Marks the face, which moves under the massage.
class Face : public Sole<Face> {};
