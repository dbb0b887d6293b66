#pragma once
// Progress through the 22 levels, and the ways out of one. A runner's finish panel needs no more
// than
//
//   void NextButtonPressed() { LevelProgress::Next(); }
//   void ReplayButtonPressed() { LevelProgress::Replay(); }
//   void HomeButton() { LevelProgress::Home(); }
//
// All ways but ReplayAtOnce lead through the menu's loading bar, with an interstitial when one is
// ready.
#include "engine/world/callback.h"

class LevelProgress {
 public:
  // What the menu's Play button starts afterwards.
  enum class PlayButton {
    Level,   // what "LevelIndex" says now
    Newest,  // the newest unlocked level
    AsItWas
  };

  static void Next(PlayButton plays = PlayButton::Level);
  static void Replay(PlayButton plays = PlayButton::Level);
  static void ReplayAtOnce();  // the same without the menu's loading bar
  static void Home();

  // The level that is played counts from now on, whichever way leads out of it, and when the game
  // is closed, too; the menu's Play button goes on with the newest.
  static void Keep();

  // ---- the steps they are made of
  static int LevelIndex();     // 1-based place in the menu of the level that is played
  static void MarkFinished();  // unlocks the level after the newest, gives this one its tick
  static void Advance();       // from the last level to the first
  static void SetPlayButton(PlayButton plays);
  // The menu's loading bar runs `then`; without one the menu stays.
  static void ReturnToMenu(Action then = {});
};
