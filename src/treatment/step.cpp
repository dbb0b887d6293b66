/*
 * Carries a step from Begin to End: the script runs inside RunToEnd, and its last line, a skip
 * button or another caller leads to End. The flag `runs` lets each of the two happen once per run,
 * and a list shared by the steps tells Live which one was begun last and still runs. Leaving a
 * script, to skip a part or to end, goes through StopScript, which also withdraws offers and sends
 * out the tools BringIn has noted. The rest are short words for scripts; sound, vibration and
 * PanTo do nothing while their manager is missing.
 */
#include "treatment/step.h"

#include <algorithm>

#include "engine/sprite/particles.h"
#include "engine/sprite/sprite.h"
#include "engine/world/world.h"
#include "shell/coin_break.h"
#include "shell/level_runner.h"
#include "shell/vibration_manager.h"

namespace {
constexpr float kArrival = 0.5f;
constexpr const char* kArrivalSound = "Any Object Comes in Screen";
// For their middles, on the view: below the buttons, above the banner.
constexpr Box kRoomForGestures{{-330, -460}, {280, 740}};

std::vector<Ref<Step>> begun;
}  // namespace

Step* Step::Live() {
  std::erase_if(begun, [](const Ref<Step>& step) { return !step || !step->Runs(); });
  return begun.empty() ? nullptr : begun.back().Get();
}

void Step::Begin() {
  // A second Begin during a run changes nothing. After End the step can begin anew, and then the
  // tray, the tools and the gestures count as unknown again.
  if (std::exchange(runs, true)) return;
  knowsTray = false;
  knownTools.clear();
  knownGestures.clear();
  Live();  // forgets those that are over
  begun.push_back(this);
  RunToEnd(Script());
}

Routine Step::RunToEnd(Routine script) {
  // A script that StopScript has stopped does not come back here, so a skipped part does not end
  // the step by itself.
  co_await script;
  End();
}

void Step::SkipTo(const std::function<Routine()>& rest) {
  if (!runs) return;
  // The old script goes first, with its guards, tools and offers, and only then is the new one
  // made. `runs` stays true, so neither Ended nor onEnd is called for a skip.
  StopScript();
  RunToEnd(rest());
}

void Step::StopScript() {
  StopRoutines();
  WithdrawOffers();
  // The member is emptied before any tool is sent out, so a call that leads back here finds
  // nothing to send twice.
  for (const Ref<HeldTool>& tool : std::exchange(tools, {})) {
    if (tool) tool->GoOut();
  }
}

void Step::End() {
  // The flag falls first: a guard or listener that calls End again returns at once, and Live no
  // longer tells this step when Ended and onEnd run.
  if (!std::exchange(runs, false)) return;
  StopScript();
  if (ChoiceBar::Instance) ChoiceBar::Instance->PutAway(*this);
  Ended();
  onEnd();
}

Routine Step::Run(Ref<Step> step) {
  // Made before Begin, so that the inner step also ends when the outer script is stopped during
  // the wait. After a normal end the call to End does nothing.
  const AtLast withThis([step] {
    if (step) step->End();
  });
  step->Begin();
  const Until over{[step] { return !step || !step->Runs(); }};
  co_await over;
}

// ---- a tool comes and goes

Routine Step::BringIn(Ref<HeldTool> tool) {
  // Noted before it has arrived, so a script that is stopped while the tool slides in still sends
  // it out.
  tools.push_back(tool);
  const float seconds = tool->ComeIn();
  // Only the first coming within a step sets up the sounds and makes the tool unknown; when it
  // comes again, both are left as they are.
  if (std::ranges::find(knownTools, tool) == knownTools.end()) {
    knownTools.push_back(tool);
    tool->isKnown = false;
    tool->firstFree = {this, [this] { Play(kArrivalSound); }};
    tool->firstPress = {this, [this] { Play("buttonClickOrItemSelect"); }};
  }
  co_await Seconds(seconds);
}

void Step::SendOut(Ref<HeldTool> tool) {
  std::erase(tools, tool);
  tool->GoOut();
}

Tween Step::Reach(Ref<HeldTool> tool, Thing place, float seconds, vec2 beside) {
  // The tip is to arrive, but the owner is moved, by what the tip still lacks. With the place at x
  // 100, beside -20 and the tip at 30, the way is 50, so an owner at 10 goes to 60. It is measured
  // once, at the call.
  const vec2 way = Flat(place->WorldPosition()) + beside - Flat(tool->Tip().WorldPosition());
  return MoveWorld(*tool, Flat(tool->Owner().WorldPosition()) + way, seconds);
}

Ref<HeldTool> Step::Tool(std::string_view kind) const {
  std::vector<std::string> kinds;
  for (HeldTool* tool : Owner().Home().FindEvery<HeldTool>()) {
    if (tool->KindName() == kind) return tool;
    kinds.push_back(tool->KindName());
  }
  throw std::invalid_argument(UnknownName("tool", kind, kinds));
}

// ---- what is seen and heard

Routine Step::Arrive() {
  co_await Seconds(kArrival);
  Play(kArrivalSound);
}

Ref<Object> Step::Gesture(const std::string& name, Thing at, vec2 beside) const {
  const Ref<Object> hint = Owner().Home().Find("/Gestures/" + name);
  const Camera& camera = *Camera::Main();
  // Each coordinate is limited on its own, in view units: a spot at (400, -500) becomes (280,
  // -460), and is then turned back into a world position.
  const vec2 place = camera.ToView(BoundsOf(*at).Centre() + beside);
  hint->SetWorldPosition(
      camera.ToWorld(glm::clamp(place, kRoomForGestures.low, kRoomForGestures.high)));
  // A tween of its place that is left from an earlier use would carry the hint away again.
  Owner().Home().tweens->StopPlace(*hint);
  hint->SetScale(CameraTransitionManager::Live()->SameOnScreen());
  return hint;
}

bool Step::IsFirst(const Ref<Object>& gesture) {
  if (!gesture || std::ranges::find(knownGestures, gesture->name) != knownGestures.end())
    return false;
  knownGestures.push_back(gesture->name);
  return true;
}

void Step::Cheer(Thing at) {
  Play("smallTaskAchievement");
  Object* stars = Owner().Home().Find("/Sparkles");
  if (!stars) return;
  stars->SetWorldPosition(Flat(at->WorldPosition()));
  if (const CameraTransitionManager* camera = CameraTransitionManager::Live())
    stars->SetScale(camera->SameOnScreen());
  stars->Get<Particles>()->Play();
}

void Step::AllIsTreated() {
  if (LevelRunner* level = LevelRunner::Live()) level->AllIsTreated();
}

Routine Step::PayCoins(bool withAd) {
  if (LevelRunner* level = LevelRunner::Live()) level->CoinsCome();
  CoinBreak::Live().Show({}, withAd);
  const Until collected{[] { return !CoinBreak::Live().IsShown(); }};
  co_await collected;
  // Asked for anew, since the level may have gone while the coins were being collected.
  if (LevelRunner* level = LevelRunner::Live()) level->CoinsAreCollected();
}

// Not by a fade to 0, which begins in the next frame: the picture would flash in this one.
Tween Step::FadeIn(Thing picture, float seconds) {
  picture->Get<Sprite>()->colour.a = 0;
  picture->SetActive(true);
  return Fade(*picture, 1, seconds);
}

Tween Step::PanTo(View view, float seconds) {
  CameraTransitionManager* camera = CameraTransitionManager::Live();
  if (!camera) return {};
  // A view without a size keeps that of the present rest: with a rest of size 600, a size of 0
  // becomes 600. The new rest counts at once, even while the camera is still on its way.
  if (view.size <= 0) view.size = camera->rest.size;
  camera->rest = view;
  return camera->DoCameraPosition(view, seconds);
}

void Step::Play(std::string_view sound) {
  if (FaceAudioManager::Instance) FaceAudioManager::Instance->Play(sound);
}

void Step::Vibrate() {
  if (VibrationManager::instance) VibrationManager::instance->VibrateHeavy();
}

void Step::VibrateSoftly() {
  if (VibrationManager::instance) VibrationManager::instance->VibrateMedium();
}
