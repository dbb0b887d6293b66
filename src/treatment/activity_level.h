#pragma once
// Runs a level that is a list of activities, from the picture before to the finish panel. An
// activity is an object whose own Steps run one after another, in the scene or from a template.
//
//   <object name="Level">
//     <ActivityLevel>
//       <levels items="/Back/all">
//         <activities object="/Back/worms"/>
//         <activities object="/Palm/ring" side="/Palm"/>    the hand has turned, behind black
//       </levels>
//       <levels>
//         <activities module="makeover/lips" guest="makeover/girl" paysCoins="true"/>
//       </levels>
//     </ActivityLevel>
//
// Where a scene does something its own way, its runner derives from this and overrides that.
#include <string>
#include <vector>

#include "engine/sprite/particles.h"
#include "shell/level_runner.h"
#include "treatment/step.h"

struct Activity {
  Ref<Object> object;
  std::string module;      // the template; its copy goes when the next activity begins
  Ref<Object> side;        // of the person: seen from now on, instead of the side before
  std::string guest;       // a template: who is treated from now on, instead of the guest before
  View view;               // the camera's from now on; without one it rests where it did
  bool paysCoins = false;  // at its end
  bool isBefore = false;   // the finish panel compares that side with the end, not the first
  bool isReported = true;  // else its steps tell what begins and ends: ReportStart, ReportEnd
  static void Describe(auto& d) {
    d.Field("object", &Activity::object);
    d.Field("module", &Activity::module);
    d.Field("side", &Activity::side);
    d.Field("guest", &Activity::guest);
    d.Field("view", &Activity::view);
    d.Field("paysCoins", &Activity::paysCoins);
    d.Field("isBefore", &Activity::isBefore);
    d.Field("isReported", &Activity::isReported);
  }
};

class ActivityLevel : public LevelRunner {
 public:
  struct Plan {
    std::vector<Ref<Object>> items;  // switched on for this level
    std::vector<Activity> activities;
    static void Describe(auto& d) {
      d.Field("items", &Plan::items);
      d.Field("activities", &Plan::activities);
    }
  };
  std::vector<Plan> levels;
  float beginsAfter = 1;         // seconds until the first activity
  bool reportsAtOnce = false;    // that the level has started; else with the first activity
  float pause = 0.5f;            // between two, in which tools leave
  float blackSeconds = 0.5f;     // each way, when side or guest change
  float pictureAfter = 0;        // after the last activity
  float finishAfter = 2;         // after that picture
  Ref<Particles> cheer;          // an activity is done
  bool cheersWithCoins = false;  // in the middle of one, too; then not again at its end
  static void Describe(auto& d) {
    d.Field("levels", &ActivityLevel::levels);
    d.Field("beginsAfter", &ActivityLevel::beginsAfter);
    d.Field("reportsAtOnce", &ActivityLevel::reportsAtOnce);
    d.Field("pause", &ActivityLevel::pause);
    d.Field("blackSeconds", &ActivityLevel::blackSeconds);
    d.Field("pictureAfter", &ActivityLevel::pictureAfter);
    d.Field("finishAfter", &ActivityLevel::finishAfter);
    d.Field("cheer", &ActivityLevel::cheer);
    d.Field("cheersWithCoins", &ActivityLevel::cheersWithCoins);
    d.Operation("NextButtonPressed", &ActivityLevel::NextButtonPressed);
    d.Operation("ReplayButtonPressed", &ActivityLevel::ReplayButtonPressed);
    d.Operation("HomeButton", &ActivityLevel::HomeButton);
  }

  int activityCounter = 0;  // those that have ended; the step in play is Step::Live()

  void ReportStart();
  void ReportEnd();  // and counts it
  void Celebrate();

  // ---- buttons
  virtual void NextButtonPressed();
  virtual void ReplayButtonPressed();
  virtual void HomeButton();

  int ActivityCounter() const override { return activityCounter; }
  void AllIsTreated() override;
  void CoinsCome() override;
  void CoinsAreCollected() override;
  void UpdateCoinBar() override;
  void OnStart() override;
  void OnCheck(std::vector<std::string>& faults) const override;

 protected:
  // ---- what scenes may do their own way
  virtual int LevelNumber() const;             // among `levels`: the preference "ActivityLevel"
  virtual std::vector<Activity> Activities();  // of the level in play
  virtual Ref<Object> Make(const Activity& activity) const;  // a copy of its module
  virtual bool PaysCoins(const Activity& activity) const { return activity.paysCoins; }
  bool HasJustPaid() const;         // the activity, for itself
  virtual void ActivityIsOver() {}  // the pause begins
  virtual void LevelIsOver();       // reports it
  virtual void ShowResult() {}      // what the picture after shows, and the finish panel covers

 private:
  Routine Play();
  void ReportLevelStart() const;
  Routine Treat(const Activity* activity);
  bool IsThere(const Activity& activity) const;  // the side and the guest that it needs
  void Bring(const Activity& activity);
  void Show(const View& view, float seconds) const;
  void TakePictureSoon();

  std::vector<Activity> activities;
  Ref<Object> side, guest, module;
  std::string guestName;
  bool isLast = false;         // the step that runs
  double coinsCollected = -1;  // when they were
};
