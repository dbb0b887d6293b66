/*
 * Plays a level as one routine: Play prepares the scene, treats the activities in order, then
 * shows the result and the finish panel. Treat changes side, guest and camera where needed, runs
 * the steps of an object or of a module's copy, and then reports, cheers and pays. What is on show
 * is remembered in side, guest and module, so that the next activity changes only what differs.
 */
#include "treatment/activity_level.h"

#include "engine/base/preferences.h"
#include "engine/control/controls.h"
#include "engine/view/drawing.h"
#include "engine/world/world.h"
#include "shell/coin_break.h"
#include "shell/coins_manager.h"
#include "shell/firebase_event_controller.h"
#include "shell/level_progress.h"
#include "treatment/black_screen.h"
#include "treatment/face_audio_manager.h"

namespace {
constexpr float kComesNear = 1;  // the camera
constexpr double kJustNow = 0.2;
constexpr float kSettled = 0.4f;  // a person who has just come; no tool can be taken yet
}  // namespace

void ActivityLevel::OnStart() {
  UpdateCoinBar();
  activities = Activities();
  Play();
}

int ActivityLevel::LevelNumber() const { return Owner().Home().preferences->Get("ActivityLevel"); }

std::vector<Activity> ActivityLevel::Activities() {
  // A level number outside the list throws here.
  const Plan& plan = levels.at(LevelNumber());
  for (const Ref<Object>& item : plan.items) item->SetActive(true);
  return plan.activities;
}

Routine ActivityLevel::Play() {
  // Comes before the picture, so that the first side and guest are on it. Treat then finds them
  // there and needs no black screen.
  if (!activities.empty()) Bring(activities.front());
  TakePictureSoon();
  if (reportsAtOnce) ReportLevelStart();
  co_await Seconds(beginsAfter);
  if (!reportsAtOnce) ReportLevelStart();
  // Treat holds this address across its waits and compares it with the last element, so the list
  // must not change during play.
  for (const Activity& next : activities) co_await Treat(&next);
  LevelIsOver();
  if (Drawing2D* drawing = Drawing2D::Live()) drawing->KeepOnlyWhatIsSeen();
  co_await Seconds(pictureAfter);
  ShowResult();
  TakePictureAfter();
  co_await Seconds(finishAfter);
  Owner().Home().Find("/Finish")->SetActive(true);
}

Routine ActivityLevel::Treat(const Activity* activity) {
  if (!IsThere(*activity)) {
    const Action change{this, [this, activity] {
                          Bring(*activity);
                          // No seconds for the camera: it jumps while the screen is black.
                          Show(activity->view, 0);
                        }};
    co_await BlackScreen::Instance->Cover(change, blackSeconds);
  } else {
    Show(activity->view, kComesNear);
  }
  if (module) module->Destroy();
  if (!activity->object) module = Make(*activity);
  const Ref<Object> place = activity->object ? activity->object : module;
  place->SetActive(true);
  if (activity->isReported) ReportStart();
  // Held as Refs because a step may be destroyed while it runs; the wait below takes a vanished
  // step as ended.
  std::vector<Ref<Step>> steps;
  for (Step* step : place->GetAll<Step>()) steps.push_back(step);
  for (const Ref<Step>& step : steps) {
    // Set before Begin because AllIsTreated keeps the progress only when it is true. With two
    // activities of two steps each, it becomes true at the fourth step.
    isLast = activity == &activities.back() && step == steps.back();
    step->Begin();
    const Until over{[step] { return !step || !step->Runs(); }};
    co_await over;
  }
  AllIsTreated();
  if (activity->isReported) ReportEnd();
  // With cheersWithCoins, CoinsCome has celebrated already; coins collected just now mean that a
  // second cheer would follow at once.
  if (!cheersWithCoins || !HasJustPaid()) Celebrate();
  ActivityIsOver();
  if (PaysCoins(*activity)) {
    CoinBreak::Live().Show({});
    const Until collected{[] { return !CoinBreak::Live().IsShown(); }};
    co_await collected;
  }
  co_await Seconds(pause);
}

bool ActivityLevel::IsThere(const Activity& activity) const {
  // An activity that names no side or no guest accepts the present one.
  return (!activity.side || activity.side == side) &&
         (activity.guest.empty() || activity.guest == guestName);
}

void ActivityLevel::Bring(const Activity& activity) {
  if (activity.side && activity.side != side) {
    if (side) side->SetActive(false);
    side = activity.side;
    side->SetActive(true);
    if (Drawing2D* drawing = Drawing2D::Live()) drawing->KeepOnlyWhatIsSeen();
    if (activity.isBefore) TakePictureSoon();
  }
  if (!activity.guest.empty() && activity.guest != guestName) {
    if (guest) guest->Destroy();
    // The template's name is kept since that is what activities give. Two in a row with the same
    // guest thus keep the same person instead of a fresh copy.
    guestName = activity.guest;
    guest = Owner().Home().Instantiate(guestName, &Owner());
    TakePictureSoon();  // the finish panel compares each guest with himself
  }
}

void ActivityLevel::Show(const View& view, float seconds) const {
  CameraTransitionManager* camera = CameraTransitionManager::Live();
  if (!camera) return;
  // A view of size 0 counts as none, and the camera goes back to where it last rested.
  if (view.size > 0) camera->rest = view;
  camera->DoCameraPosition(camera->rest, seconds);  // a tool may have led it aside
}

Ref<Object> ActivityLevel::Make(const Activity& activity) const {
  return Owner().Home().Instantiate(activity.module, &Owner());
}

void ActivityLevel::TakePictureSoon() {
  After(kSettled, [] { TakePictureBefore(); });
}

void ActivityLevel::ReportLevelStart() const {
  if (!activities.empty()) FirebaseEventController::LevelStarted(ReportedLevel());
}

void ActivityLevel::ReportStart() {
  FirebaseEventController::ActivityStarted(ReportedLevel(), activityCounter);
}

void ActivityLevel::ReportEnd() {
  // Counts after reporting, so start and end carry the same number: 0 and 0 for the first
  // activity, 1 and 1 for the second.
  FirebaseEventController::ActivityCompleted(ReportedLevel(), activityCounter++);
}

void ActivityLevel::LevelIsOver() { FirebaseEventController::LevelCompleted(ReportedLevel()); }

void ActivityLevel::AllIsTreated() {
  if (isLast) LevelProgress::Keep();
}

void ActivityLevel::CoinsCome() {
  if (cheersWithCoins) Celebrate();
}

void ActivityLevel::CoinsAreCollected() { coinsCollected = Owner().Home().now; }

// Coins collected at 10.0 count until 10.2. The initial -1 lies far enough back that nothing
// counts as paid at time 0.
bool ActivityLevel::HasJustPaid() const { return Owner().Home().now < coinsCollected + kJustNow; }

void ActivityLevel::Celebrate() {
  if (FaceAudioManager::Instance) FaceAudioManager::Instance->Play("levelCompleteAchievement");
  if (cheer) cheer->Play();
}

void ActivityLevel::UpdateCoinBar() {
  if (Object* amount = Owner().Home().Find("/Hud/coins/amount"))
    amount->Get<Text>()->SetNumber(CoinsManager::GetCoins());
}

void ActivityLevel::NextButtonPressed() { LevelProgress::Next(); }
void ActivityLevel::ReplayButtonPressed() { LevelProgress::Replay(); }
void ActivityLevel::HomeButton() { LevelProgress::Home(); }

// All of it is laid out as in play: what it names of the scene must be there.
void ActivityLevel::OnCheck(std::vector<std::string>& faults) const {
  // Stays until another guest replaces it, as in play, so that modules without a guest of their
  // own are laid out with the person before.
  Ref<Object> person;
  for (const Plan& level : levels) {
    for (const Activity& activity : level.activities) {
      if (!activity.guest.empty()) {
        if (person) person->Destroy();
        person = Owner().Home().Instantiate(activity.guest, &Owner());
      }
      const Ref<Object> place = activity.object ? activity.object : Make(activity);
      if (place && !place->Get<Step>())
        faults.push_back("'" + place->Path() + "' is no activity: it has no step");
      // Only copies made for the check are removed; objects of the scene stay.
      if (place && !activity.object) place->Destroy();
    }
  }
}
