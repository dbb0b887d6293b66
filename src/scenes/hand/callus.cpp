/*
 * Takes a callus off layer by layer, first with the knife, then with the tweezers. Both tools go
 * through Work, which reads the current layer and its number from members that Treat sets. Early
 * layers are led by the player's finger; later ones play the same clips on their own.
 */
#include "scenes/hand/callus.h"

namespace {
constexpr float kTakesPlace = 0.5f, kLeaves = 0.5f;
constexpr float kByFinger = 1.5f, kByItself = 2;
constexpr vec2 kLeftEdge{-0.35f, -0.05f}, kMiddle{0, 0};  // in widths of the layer
}  // namespace

Routine SungRemovalController_FrontHandASMR::Treat() {
  // The counter is a member because Work compares it with byHand.
  for (layerCounter = 0; layerCounter < int(sungLayer.size()); ++layerCounter) {
    layer = sungLayer[layerCounter];
    co_await Work(knife, "knife", "Cut", "Knife", kLeftEdge);
    SendOut(knife);
    co_await Work(Tweezer, "tweezers", "Pluck", "Remove Stuck Worm in Skin", kMiddle);
    Play("Remove Dirt Single");
    VibrateSoftly();
    Tweezer->Hang(layer->Owner());
    co_await MoveWorld(*Tweezer, Tweezer->home, kLeaves);
    Open(Tweezer);
    LetFall(layer);
    Cheer(sungLayer.back());
    SendOut(Tweezer);
  }
}

Routine SungRemovalController_FrontHandASMR::Work(Ref<HeldTool> tool, std::string icon,
                                                  std::string clip, std::string sound, vec2 side) {
  // With byHand at 1, layer 0 is led by hand and layers 1 and 2 run by themselves.
  const bool isLed = layerCounter < byHand;
  if (isLed) {
    co_await Pick(tray, icon);
    co_await BringIn(tool);
    co_await Touch(tool, layer);
  } else {
    co_await BringIn(tool);
  }
  // Scales the offset to the layer: one 2 wide and 1 high puts the knife at (-0.7, -0.05) from its
  // middle.
  co_await Reach(tool, layer, kTakesPlace, side * BoundsOf(layer->Owner()).Size());
  const Ref<Animator> toolClip = tool->Get<Animator>(), layerClip = layer->Get<Animator>();
  toolClip->Play(clip);
  if (isLed) {
    const Scrubbing byFinger{.way = kRight,
                             .speed = kByFinger,
                             .sound = sound,
                             .hint = Gesture("right", tool),
                             .along = {toolClip},
                             .vibrates = true};
    co_await Scrub(layerClip, clip, byFinger);
  } else {
    const LoopingSound working(sound);
    // Tool and layer get the same speed so that their clips stay in step.
    toolClip->speed = layerClip->speed = kByItself;
    toolClip->SetEnabled(true);
    co_await PlayClip(layerClip, clip);
  }
  toolClip->SetEnabled(false);
  // The tools serve again for the next layer, which may need normal speed.
  toolClip->speed = layerClip->speed = 1;
}
