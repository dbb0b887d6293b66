#pragma once
// The live level: a play scene's runner derives from it, and the floors below know the scene only
// by it. One in a play scene, none in the menu.
//
//   if (LevelRunner* level = LevelRunner::Live()) level->UpdateCoinBar();
//
// Most scenes play a list of activities: treatment/activity_level.h does that.
#include "engine/world/component.h"

class LevelRunner : public Component {
 public:
  LevelRunner();               // a new level begins: no interstitial has been shown in it
  static LevelRunner* Live();  // null outside play scenes

  virtual int ActivityCounter() const = 0;  // reported with ads and offers
  virtual int ReportedLevel() const;        // reported with interstitials: "LevelIndex"
  virtual void UpdateCoinBar() = 0;         // writes the balance into the scene's label
  virtual void PlayCoinSound() {}           // coins are being spent
  // A treatment has nothing left to do; coins may still come before its end.
  virtual void AllIsTreated() {}
  virtual void CoinsCome() {}
  virtual void CoinsAreCollected() {}
  // Whether its locked items of the tag "Temporary" are told as rewarded offers.
  virtual bool OffersTemporaryItems() const { return true; }

 protected:
  // The finish panel compares two pictures. The first is taken when the person has settled, before
  // a tool can be used; the second, when all is done, puts both on the panel.
  static void TakePictureBefore();
  static void TakePictureAfter();
};
