/*
 * Brings in the tool, takes off its cap if it has one, and treats the places as the player reaches
 * them. `places` keeps the order of `spots`, so one number serves both.
 */
#include "scenes/old_face/spot_tool.h"

namespace {
constexpr float kReaches = 0.5f, kLeans = 0.3f, kGoes = 0.5f;
}

Routine SpotTool::Treat() {
  co_await BringIn(tool);
  if (cap) co_await TakeOffCap();
  std::vector<Ref<TouchSpot>> places;
  for (const TreatedSpot& spot : spots) places.push_back(spot.place);
  co_await TreatAll(tool, places, &SpotTool::TreatSpot);
}

Routine SpotTool::TakeOffCap() {
  if (!capSound.empty()) Play(capSound);
  // Not awaited: the pictures fade while the cap moves away in the same time.
  for (Sprite* picture : cap->GetAllBelow<Sprite>())
    Fade(*picture, 0, capSeconds).Easing(Ease::InQuad);
  co_await Move(*cap, Flat(cap->Position()) + capGoes, capSeconds);
  cap->SetActive(false);
}

Routine SpotTool::TreatSpot(int number) {
  const TreatedSpot& spot = spots[number];
  const auto near = Near(spot.place);
  if (leans != 0) Turn(*tool, leans, kReaches);
  co_await Reach(tool, spot.comes, kReaches);
  const LoopingSound working(sound);
  if (drops) drops->Play();
  // Neither is awaited. With `works` at 1, a growing picture needs the whole second, a fading one
  // is complete after half of it.
  if (grows) GrowIn(spot.comes, works);
  else FadeIn(spot.comes, works / 2);
  co_await Seconds(works);
  if (drops) drops->Stop();
  if (leans != 0) Turn(*tool, 0, kLeans);
  Cheer(spot.comes);
  // Without anything to go, what has come stays.
  if (spot.goes.empty()) co_return;
  Fade(*spot.comes, 0, kGoes);
  for (const Ref<Object>& gone : spot.goes) Fade(*gone, 0, kGoes);
}
