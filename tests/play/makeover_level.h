#pragma once
// Plays levels of the makeover scenes like a player who does what he is shown: swipes where a hand
// swipes, taps what can be tapped, leads tools to all places that wait for them.
//
//   StartLevel(4);
//   Only("ContourApply, Blush");       // else the whole level
//   PlayOn();                          // to the finish panel
#include <set>

#include "play/play_test.h"
#include "scenes/makeover/activity_controller.h"
#include "treatment/choice_bar.h"
#include "treatment/touch_spot.h"

struct MakeoverLevel : PlayTest {
  int choice = 2;      // taken of each row
  bool skips = false;  // whatever can be left out
  int coinsPaid = 0;   // by what was collected

  ActivityControllerGirlAsmr& Runner();
  void Only(
      const std::string& modules);  // with their guests, of whatever level; right after its start
  void PlayOn();

  // For each treatment of the level in play, what is seen of its guest (+) or not any more (-).
  std::vector<std::string> changes;
  void NoteChanges();

  int pictures = 0;
  void Picture(const std::string& what);

 protected:
  void Pause(double seconds);  // and closes ads
  virtual void DoNext();
  void CollectCoins();
  void TakeChoice();
  void Swipe(vec2 way, const std::string& name);
  void Lead(HeldTool& tool);
  void Stir();
  void PaintTattoo();
  void CloseLevel();
  int tattooParts = 0;  // that are painted

 private:
  std::set<std::string> Seen();
  std::set<std::string> seen;  // when the last treatment ended
  Ref<Object> seenGuest;
  int noted = 0;
};
