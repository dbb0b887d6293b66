/*
 * Fills a bar over a fixed time, may show an interstitial on the way, and runs the deferred action
 * at the end. Whoever wants something loaded puts it into LoadingEvent before the bar is full.
 * With an action that succeeds the canvas stays up; without one, or after a failure, it hides
 * itself.
 */
#include "shell/loading_canvas.h"

#include "engine/base/log.h"
#include "engine/motion/tween.h"
#include "engine/world/world.h"
#include "services/ads_manager.h"
#include "services/sole_instance.h"
#include "shell/global_script.h"
#include "shell/main_menu.h"

namespace {
constexpr float kSeconds = 3;

struct Deferred {
  Action action;
};
}  // namespace

Action& LoadingCanvas::LoadingEvent() { return World::Live().Its<Deferred>().action; }

void LoadingCanvas::OnCreate() { ClaimOrRemoveObject(instance, *this); }

void LoadingCanvas::OnEnable() {
  oneTimeAdShow = true;
  StartLoading();
}

void LoadingCanvas::StartLoading() {
  // The tween takes kSeconds from wherever the bar stands, so a partly filled bar moves more
  // slowly.
  loadValue = fillbar ? fillbar->fill : 0;
  Value(*this, loadValue, 1, kSeconds, {this, &LoadingCanvas::OnUpdateValue})
      .Easing(Ease::Linear)
      .Then(this, &LoadingCanvas::OnCompletedLoading);
}

void LoadingCanvas::OnUpdateValue(float value) {
  loadValue = value;
  if (fillbar) fillbar->fill = loadValue;
  if (loadValue < 0.5f || !oneTimeAdShow) return;
  // Updates keep coming after the half, so the flag falls at the first one, from 0 after about 1.5
  // seconds.
  oneTimeAdShow = false;
  bool& asked = GlobalScript::Live().IsReadyToShowAD;
  AdsManager* ads = AdsManager::Instance.Get();
  if (asked && ads && ads->CheckInterstitialIsAvailable()) ads->ShowInterstitial();
  // The request is dropped even if no interstitial was ready, so it cannot carry over to a later
  // loading.
  asked = false;
}

void LoadingCanvas::OnCompletedLoading() {
  // This is read before the action runs, because the action may itself change LoadingEvent.
  const bool leaves = bool(LoadingEvent());
  const bool done = Guarded("LoadingCanvas", [] {
    if (AdsManager* ads = AdsManager::Instance.Get(); ads && ads->FirebaseRemoteConfigObject) {
      Log("My Log : " + ads->FirebaseRemoteConfigObject->Text("GameVersion"));
    }
    LoadingEvent()();
  });
  if (done && leaves) return;
  if (!done) {
    // The player must not stay behind a full bar, nor meet the same failure at the next visit.
    LoadingEvent() = {};
    if (UiManager_MainMenu::Instance) UiManager_MainMenu::Instance->ShowNotice();
  }
  Hide();
}

void LoadingCanvas::Hide() {
  if (fillbar) fillbar->fill = 0;
  oneTimeAdShow = false;
  Log("Current Object");
  Owner().SetActive(false);
  if (AdsManager::Instance) AdsManager::Instance->AskForConsent();
}

// Without this, the tween could go on behind a hidden canvas and still run the action.
void LoadingCanvas::OnDisable() { World::Live().tweens->Stop(Owner()); }
