#include "treatment/step.h"

#include <algorithm>

#include "engine/input.h"
#include "engine/tween.h"
#include "engine/world.h"
#include "shell/vibration_manager.h"
#include "treatment/indication_manager.h"

namespace {
constexpr float kTrayMove = 0.5f;
constexpr float kArrival = 0.5f;
constexpr const char* kArrivalSound = "Any Object Comes in Screen";

// At rest again however the script ends, so that no event of its clip reaches the next step.
class Playing {
 public:
  explicit Playing(Ref<Animator> animator) : animator(std::move(animator)) {}
  ~Playing() {
    if (animator) animator->SetEnabled(false);
  }
  Playing(const Playing&) = delete;

 private:
  Ref<Animator> animator;
};
}  // namespace

void Step::Begin() {
  if (std::exchange(runs, true)) return;
  RunToEnd(Script());
}

Routine Step::RunToEnd(Routine script) {
  co_await script;
  End();
}

void Step::SkipTo(const std::function<Routine()>& rest) {
  if (!runs) return;
  StopScript();
  RunToEnd(rest());
}

void Step::StopScript() {
  StopRoutines();
  for (const Ref<HeldTool>& tool : std::exchange(tools, {})) {
    if (tool) tool->GoOut();
  }
}

void Step::End() {
  if (!std::exchange(runs, false)) return;
  StopScript();
  StopHint();
  Ended();
  onEnd();
}

void Step::SpotTouched() { StopHint(); }

Routine Step::BringIn(Ref<HeldTool> tool) {
  tools.push_back(tool);
  const float seconds = tool->ComeIn();
  co_await Seconds(seconds);
}

void Step::SendOut(Ref<HeldTool> tool) {
  std::erase(tools, tool);
  tool->GoOut();
}

Routine Step::Touch(Ref<HeldTool> tool, Ref<TouchSpot> spot) {
  const Armed armedTool(tool);
  const Armed armedSpot(spot);
  const Until touched{[spot] { return !spot || spot->WasTouched(); }};
  co_await touched;
  SpotTouched();
}

Routine Step::TouchAll(Ref<HeldTool> tool, std::vector<Ref<TouchSpot>> spots, int leftOut) {
  const Armed armedTool(tool);
  std::vector<std::unique_ptr<Armed<TouchSpot>>> armedSpots;
  for (const Ref<TouchSpot>& spot : spots)
    armedSpots.push_back(std::make_unique<Armed<TouchSpot>>(spot));
  const int needed = std::max(1, int(spots.size()) - leftOut);
  const auto count = [spots] {
    return int(std::count_if(spots.begin(), spots.end(),
                             [](const auto& spot) { return !spot || spot->WasTouched(); }));
  };
  for (int touched = 0; touched < needed;) {
    const Until another{[count, touched] { return count() > touched; }};
    co_await another;
    touched = count();
    SpotTouched();
  }
}

Routine Step::Wipe(Ref<HeldTool> tool, Ref<RubFade> patch) {
  co_await WipeAll(tool, std::vector<Ref<RubFade>>(1, patch));
}

Routine Step::WipeAll(Ref<HeldTool> tool, std::vector<Ref<RubFade>> patches) {
  const Armed armedTool(tool);
  std::vector<std::unique_ptr<Armed<RubFade>>> armedPatches;
  for (const Ref<RubFade>& patch : patches)
    armedPatches.push_back(std::make_unique<Armed<RubFade>>(patch));
  const auto left = [patches] {
    float sum = 0;
    for (const Ref<RubFade>& patch : patches) sum += patch ? patch->value : 0;
    return sum;
  };
  const Until begun{[left, before = left()] { return left() < before; }};
  co_await begun;
  SpotTouched();
  const Until gone{[patches] {
    return std::all_of(patches.begin(), patches.end(),
                       [](const auto& patch) { return !patch || patch->IsDone(); });
  }};
  co_await gone;
  SpotTouched();
}

Routine Step::LayDown(Ref<HeldTool> tool, Ref<Object> thing, Ref<Tray> tray, TrayPlace place) {
  co_await Touch(tool, tray->Get<TouchSpot>());
  Move(*tool, place.tool, kTrayMove);
  Turn(*tool, place.toolTurn, kTrayMove);
  co_await Seconds(kTrayMove);
  tray->Put(*thing, place.thing, place.thingTurn);
  Move(*tool, tool->home, kTrayMove);
  Turn(*tool, 0, kTrayMove);
  co_await Seconds(kTrayMove);
}

Routine Step::PlayClip(Ref<Animator> animator, std::string clip) {
  const Playing playing(animator);
  clipIsOver = false;
  animator->SetEnabled(true);
  animator->Play(clip);
  const Until over{[this, animator] { return clipIsOver || !animator || !animator->IsPlaying(); }};
  co_await over;
}

Routine Step::Squeeze(int fingers) {
  World* world = &Owner().Home();
  co_await NextFrame();  // the touch that led here is not the one
  const Until squeezed{[world, fingers] {
    const Input& input = *world->input;
    return input.KeyDown('S') || (input.SqueezeDown() && input.TouchCount() >= fingers);
  }};
  co_await squeezed;
}

Routine Step::Press(Ref<PressSpot> thing) {
  const Armed armed(thing);
  const Until pressed{[thing] { return !thing || thing->WasPressed(); }};
  co_await pressed;
  SpotTouched();
}

Routine Step::HoldThrough(Ref<PressSpot> thing, Ref<Animator> animator, std::string clip) {
  const Armed armed(thing);
  const Playing playing(animator);
  clipIsOver = false;
  animator->Play(clip);
  animator->SetEnabled(false);
  while (!clipIsOver && animator->Part() < 1) {
    if (animator->Enabled() != thing->IsHeld()) animator->SetEnabled(thing->IsHeld());
    co_await NextFrame();
  }
  SpotTouched();
}

Routine Step::BringIn(Ref<HeldTool> tool, std::string hint, std::string howTo,
                      Ref<Object> goal) {
  co_await BringIn(tool);
  Play(kArrivalSound);
  Hint(hint);
  tool->firstPress = {this, [this, howTo, tool, goal] {
                        FaceAudioManager::Instance->PlayButtonClick();
                        Hint(howTo, goal ? &tool->Owner() : nullptr, goal.Get());
                      }};
}

Routine Step::Arrive(std::string hint) {
  co_await Seconds(kArrival);
  Play(kArrivalSound);
  Hint(hint);
}

void Step::Hint(std::string_view id, const Object* from, const Object* to) {
  IndicationManager::Instance->PlayIndication(id, from, to);
}

void Step::StopHint() {
  if (IndicationManager::Instance) IndicationManager::Instance->StopIndication();
}

void Step::Vibrate() {
  if (VibrationManager::instance) VibrationManager::instance->VibrateHeavy();
}

void Step::VibrateSoftly() {
  if (VibrationManager::instance) VibrationManager::instance->VibrateMedium();
}

Ref<HeldTool> Step::Tool(std::string_view kind) const {
  std::vector<std::string> kinds;
  for (HeldTool* tool : Owner().Home().FindEvery<HeldTool>()) {
    if (tool->KindName() == kind) return tool;
    kinds.push_back(tool->KindName());
  }
  throw std::invalid_argument(UnknownName("tool", kind, kinds));
}
