/*
 * Washes a hand in two rounds over the same bubbles. Script brings the soap, whose touches run
 * Foam, then the shower, whose touches run Rinse. Each rinsed bubble also lowers the dirt's
 * opacity, kept in fadeEndValue, and a last fade clears what remains.
 */
#include "scenes/hand/wash.h"

#include <algorithm>

#include "shell/level_progress.h"
#include "shell/vibration_manager.h"

namespace {
constexpr int kNotFoamed = 10, kToRinse = 230;
constexpr float kFoams = 0.2f, kRinses = 0.3f, kDirtFades = 0.2f, kDirtLoses = 0.0033f;

void Tickle() {
  if (VibrationManager::instance) VibrationManager::instance->VibrateLight();
}
}  // namespace

Routine DirtController_Hand::Script() {
  const Ref<HeldTool> soap = Tool("SoapHandASMR"), shower = Tool("ShowerHandASMR");
  const std::vector<Ref<TouchSpot>> places = Places();
  co_await BringIn(soap);
  co_await TouchEach(
      soap, places, [this](Object& bubble) { Foam(bubble); }, kNotFoamed);
  SendOut(soap);
  co_await BringIn(shower);
  // With 250 places the last argument is 20, with 200 it is 0. The size becomes an int first, as
  // an unsigned difference would wrap instead of going below zero.
  co_await TouchEach(
      shower, places, [this](Object& bubble) { Rinse(bubble); },
      std::max(0, int(places.size()) - kToRinse));
  SendOut(shower);
  co_await Fade(*dirt, 0, kRinses);
  if (LevelProgress::LevelIndex() == coinsAtLevel) co_await PayCoins();
}

void DirtController_Hand::Ended() {
  dirt->Owner().SetActive(false);
  bubbles->SetActive(false);
}

std::vector<Ref<TouchSpot>> DirtController_Hand::Places() const {
  std::vector<Ref<TouchSpot>> places;
  for (TouchSpot* place : bubbles->GetAllBelow<TouchSpot>()) places.push_back(place);
  return places;
}

void DirtController_Hand::Foam(Object& bubble) {
  Fade(bubble, 1, kFoams);
  Play("Bubble");
  Tickle();
}

void DirtController_Hand::Rinse(Object& bubble) {
  Fade(bubble, 0, kRinses);
  LetFall(bubble);
  Tickle();
  // The target is lowered before the fade starts, so quick touches add up: after 230 bubbles it
  // stands near 0.24.
  Fade(*dirt, fadeEndValue -= kDirtLoses, kDirtFades);
}
