// A tool is led to spots, and rubs.
#include <algorithm>
#include <glm/geometric.hpp>
#include <optional>

#include "engine/touch/contacts.h"
#include "engine/world/world.h"
#include "treatment/step.h"
#include "treatment/trail.h"

namespace {
constexpr float kTrayMove = 0.5f;
constexpr float kFallingUnit = 150;  // things fall as fast on the screen in every scene
constexpr float kSomeLeft = 0.3f;    // of the fullest place; a lip or a line is thin everywhere
constexpr float kVanishing = 0.4f, kShareShown = 0.2f;
constexpr float kRunsOn = 10;  // strokes, over all that the finger has left out

// A spot that no longer exists counts as touched, so that no wait hangs on it.
bool IsDone(const Ref<TouchSpot>& spot) { return !spot || spot->WasTouched(); }

// Where a hint leads the tip to. Dishes lie at the foot of the view: their upper edge will do.
vec2 GoalOn(const Object& thing) {
  const Collider* area = thing.Get<Tray>() ? thing.Get<Collider>() : nullptr;
  return area ? vec2(area->Centre().x, area->Bounds().high.y) : PlaceOf(thing);
}

// How far the next of the others is.
float RoomFor(const Ref<TouchSpot>& spot, const std::vector<Ref<TouchSpot>>& all) {
  // The distance to the nearest other spot: for spots at x 0, 30 and 100, the last one has 70. A
  // spot that is alone keeps the largest float, which means no limit.
  float room = std::numeric_limits<float>::max();
  const vec2 place = Flat(spot->Owner().WorldPosition());
  for (const Ref<TouchSpot>& other : all) {
    if (other != spot)
      room = std::min(room, glm::distance(place, Flat(other->Owner().WorldPosition())));
  }
  return room;
}

// While it lives strokes uncover and hide the pictures; then these are whole or gone.
class Washing {
 public:
  explicit Washing(const WashStep& step) : step(step), trail(step.tool->Get<Trail>()) {
    // Strokes left from an earlier washing would otherwise uncover parts of the new pictures
    // before the player has done anything.
    trail->Clear();
    Show(step.inside, MaskUse::Inside);
    Show(step.outside, MaskUse::Outside);
  }
  ~Washing() {
    // Without a mask these are whole again, whatever the strokes have reached; the others are
    // switched off below. This also holds when the script is stopped halfway.
    Show(step.inside, MaskUse::None);
    for (const Ref<Object>& picture : Vanishing()) {
      if (picture) picture->SetActive(false);
    }
    if (trail) trail->Clear();
  }
  Washing(const Washing&) = delete;

  void ShowShare(float share) {
    // At a share of 0.25 the growing pictures go to an opacity of 0.25 and the fading ones to
    // 0.75.
    for (const Ref<Sprite>& picture : step.growing) Fade(*picture, share, kShareShown);
    for (const Ref<Sprite>& picture : step.fading) Fade(*picture, 1 - share, kShareShown);
    if (step.bar) Fill(*step.bar, share, kShareShown);
  }
  void RunOn() {
    // The strokes spread over what was left out while the vanishing pictures fade, so that the
    // destructor's sudden change has nothing left to show.
    trail->Spread(kRunsOn, kVanishing);
    for (const Ref<Object>& picture : Vanishing()) {
      for (Sprite* sprite : picture->GetAllBelow<Sprite>()) Fade(*sprite, 0, kVanishing);
    }
  }

 private:
  static void Show(const std::vector<Ref<Object>>& pictures, MaskUse where) {
    for (const Ref<Object>& picture : pictures) {
      if (!picture) continue;
      picture->SetActive(true);
      for (Sprite* sprite : picture->GetAllBelow<Sprite>()) sprite->mask = where;
    }
  }
  std::vector<Ref<Object>> Vanishing() const {
    std::vector<Ref<Object>> all = step.outside;
    all.insert(all.end(), step.offAtEnd.begin(), step.offAtEnd.end());
    return all;
  }
  // A copy, so the destructor still knows the pictures if the caller's WashStep has changed or
  // gone.
  const WashStep step;
  const Ref<Trail> trail;
};

// A picture that the tool's tip wipes off or paints in; then it is gone or whole.
class Rubbing {
 public:
  Rubbing(Object& picture, const HeldTool& tool, ScratchSurface::Mode mode) : picture(&picture) {
    picture.SetActive(true);
    Object& tip = tool.Tip();
    surface = &picture.Add<ScratchSurface>();
    surface->mode = mode;
    surface->brush = &tip;
    const vec2 size = tip.Get<Collider>()->Bounds().Size();
    // The narrower side of the tip's bounds sets the width: a tip of 40 by 25 rubs 25 wide.
    surface->brushSize = std::min(size.x, size.y);
  }
  ~Rubbing() {
    if (!surface || !picture) return;
    // A painted picture stays, a wiped one goes, even if the player had touched only a part of it.
    picture->SetActive(surface->mode == ScratchSurface::Mode::Paint);
    surface->Destroy();
  }
  Rubbing(const Rubbing&) = delete;

  Ref<ScratchSurface> surface;

 private:
  Ref<Object> picture;
};
}  // namespace

Routine Step::Touch(Ref<HeldTool> tool, Ref<TouchSpot> spot, Thing ringed) {
  // Without a ringed thing the hint still leads to the spot itself; only the ring is left out.
  // LayDown uses this for the tray.
  const Errand::Places place = [shown = ringed ? ringed : Thing(spot)] {
    return std::vector{GoalOn(*shown)};
  };
  const Errand errand(tool, place, Errand::How::Brought);
  const Armed armedSpot(spot);
  std::optional<Marker> ring;
  if (ringed) ring.emplace(ringed);
  const Until touched{[spot] { return IsDone(spot); }};
  co_await touched;
}

Routine Step::TouchAny(Ref<HeldTool> tool, std::vector<Ref<TouchSpot>> spots) {
  const Errand errand(tool, WhatWaits(spots), Errand::How::Brought);
  const auto armedSpots = ArmAll(spots);
  std::vector<std::unique_ptr<Marker>> rings;
  for (const Ref<TouchSpot>& spot : spots)
    rings.push_back(std::make_unique<Marker>(spot->Owner(), RoomFor(spot, spots)));
  const Until one{[spots] { return std::ranges::any_of(spots, IsDone); }};
  co_await one;
}

// Takes the first touched spot in the order of the list. An empty result means that none was
// touched or that the one taken off no longer exists, so callers must check it.
Ref<TouchSpot> Step::TakeTouched(std::vector<Ref<TouchSpot>>& spots) {
  const auto found = std::ranges::find_if(spots, IsDone);
  if (found == spots.end()) return nullptr;
  const Ref<TouchSpot> spot = *found;
  spots.erase(found);
  return spot;
}

Routine Step::TreatEach(Ref<HeldTool> tool, std::vector<Ref<TouchSpot>> spots,
                        std::function<Routine(int)> treat) {
  // This copy shrinks, while `spots` keeps its order for the numbers: with A, B and C, the last is
  // still number 2 after B has been treated.
  std::vector<Ref<TouchSpot>> left = spots;
  while (!left.empty()) {
    co_await TouchAny(tool, left);
    const Ref<TouchSpot> spot = TakeTouched(left);
    // A spot that was destroyed is off the list now and needs no treatment.
    if (!spot) continue;
    const Routine work = treat(int(std::ranges::find(spots, spot) - spots.begin()));
    co_await work;
    // Between two spots the tool goes home, unless it is one that stays where it is let go. After
    // the last spot the script decides.
    if (!left.empty() && tool->atRelease != Grip::AtRelease::Stay) tool->GlideHome();
  }
}

Routine Step::TouchEach(Ref<HeldTool> tool, std::vector<Ref<TouchSpot>> spots,
                        Answer<Object&> answer, int leftOut) {
  const Errand errand(tool, WhatWaits(spots));
  const auto armedSpots = ArmAll(spots);
  // The count at which the player may stop. Of 5 spots with 2 left out, it is 2; 9 left out is cut
  // to 4, so at least one must be touched. An empty list gives 0, and the loop does not start.
  const size_t last = std::clamp(leftOut, 0, std::max(0, int(spots.size()) - 1));
  while (spots.size() > last) {
    co_await NextFrame();
    // A quick stroke can touch several spots within one frame, and each gets its answer now.
    while (std::ranges::any_of(spots, IsDone)) {
      if (const Ref<TouchSpot> spot = TakeTouched(spots)) answer(spot->Owner());
    }
  }
  for (const Ref<TouchSpot>& spot : spots) answer(spot->Owner());
}

Routine Step::LayDown(Ref<HeldTool> tool, Thing thing, Ref<Tray> tray) {
  // False the first time something is laid down in this step, true from then on.
  tool->isKnown = std::exchange(knowsTray, true);
  co_await Touch(tool, tray->Get<TouchSpot>(), nullptr);
  // Measured only now, since the player has just moved the tool. It is the thing's middle that
  // must meet the slot: with the slot at x 200, the middle at 180 and the tool at 150, the tool
  // goes to 170.
  const vec2 way = Flat(tray->FreeSlot().WorldPosition()) - BoundsOf(*thing).Centre();
  co_await MoveWorld(*tool, Flat(tool->Owner().WorldPosition()) + way, kTrayMove);
  // The tray takes the thing before the tool leaves, or it would glide home with the tool.
  tray->Put(*thing);
  tool->GlideHome();
}

Routine Step::Collect(Ref<HeldTool> tool, Thing thing, Ref<Tray> dish) {
  tool->Hang(*thing);
  co_await LayDown(tool, thing, dish);
  Play("Things Drop on Tray");
  VibrateSoftly();
  Open(tool);
}

void Step::Open(Ref<HeldTool> tool) {
  const Ref<Animator> arms = tool->Get<Animator>();
  // PlayClip leaves its animator switched off, so it must be switched on before a clip can run.
  arms->SetEnabled(true);
  arms->Play("Open");
}

void Step::LetFall(Thing thing) {
  // Released first, so that it no longer follows what it hung on, such as a moving tool.
  thing->SetParent(nullptr);
  // Divided by the scene's unit: 150 for a unit of 1, 75 for a unit of 2.
  thing->Add<FallingBody>().gravity = kFallingUnit / Owner().Home().unit;
}

std::vector<Ref<TouchSpot>> WashStep::Spots() const {
  std::vector<Ref<TouchSpot>> spots;
  for (TouchSpot* spot : areas->GetAllBelow<TouchSpot>()) spots.push_back(spot);
  return spots;
}

// Of 10 areas with 3 left out, 7 are needed; with 12 left out it is still 1, which also keeps the
// division in Wash from being one by zero.
int WashStep::Needed() const { return std::max(1, int(Spots().size()) - leftOut); }

int WashStep::Done() const { return int(std::ranges::count_if(Spots(), IsDone)); }

Routine Step::Wash(const WashStep* step) {
  const Ref<HeldTool> tool = step->tool;
  const std::vector<Ref<TouchSpot>> areas = step->Spots();
  if (areas.empty()) throw std::invalid_argument("no TouchSpot below " + step->areas->Path());
  // Stands before the tool comes in, so the pictures are already masked and at share 0 while it
  // slides.
  Washing washing(*step);
  washing.ShowShare(0);
  // The script may have brought the tool in itself; then it must not slide in a second time.
  const bool isThere = std::ranges::find(tools, tool) != tools.end();
  if (!isThere) co_await BringIn(tool);
  {
    const Errand errand(tool, WhatWaits(areas));
    const auto armedAreas = ArmAll(areas);
    bool isEnough = false;
    // Being enough does not end it while `untilLifted` is set and the tool is still held.
    for (int done = 0; !isEnough || (step->untilLifted && tool->IsHeld());) {
      co_await NextFrame();
      const int before = std::exchange(done, step->Done());
      // Shown only when the count has changed, since each call starts new fades. 3 of 7 gives
      // about 0.43, and more than needed stays at 1.
      if (done != before) washing.ShowShare(std::min(1.0f, float(done) / step->Needed()));
      const bool wasEnough = std::exchange(isEnough, step->IsEnough());
      if (isEnough && !wasEnough) Cheer(tool->Tip());
    }
  }
  SendOut(tool);
  washing.RunOn();
  // `washing` must outlive the fades that RunOn has begun, because its destructor switches the
  // pictures off.
  co_await Seconds(kVanishing);
}

Routine Step::Rub(Ref<HeldTool> tool, std::vector<Ref<Object>> pictures, ScratchSurface::Mode mode,
                  float share, bool untilLifted) {
  std::vector<std::unique_ptr<Rubbing>> rubbed;
  for (const Ref<Object>& picture : pictures)
    rubbed.push_back(std::make_unique<Rubbing>(*picture, *tool, mode));
  const Errand errand(tool, [pictures, share] {  // one after another
    // The hint shows places on the first picture that is still below the share, and moves to the
    // next when that one is done.
    for (const Ref<Object>& picture : pictures) {
      const ScratchSurface* surface = picture ? picture->Get<ScratchSurface>() : nullptr;
      if (surface && surface->Touched() < share) return surface->Untouched(kSomeLeft);
    }
    return std::vector<vec2>();
  });
  for (bool isDone = false; !isDone || (untilLifted && tool->IsHeld());) {
    co_await NextFrame();
    // Taken as done until a picture below the share says otherwise. With a share of 0.8, pictures
    // at 0.85 and 0.5 keep the loop going. The old value lets the cheer come once, at the change.
    const bool wasDone = std::exchange(isDone, true);
    for (const auto& one : rubbed) {
      // The surface takes strokes only while the player leads the tool, not when it moves by
      // itself.
      one->surface->SetEnabled(tool->IsLed());
      rubbedShare = one->surface->Touched();
      if (rubbedShare < share) isDone = false;
      else if (!untilLifted && one->surface->Touched() < 1) one->surface->FinishAll();
    }
    if (isDone && !wasDone) Cheer(tool->Tip());
  }
}

Routine Step::Wipe(Ref<HeldTool> tool, Ref<RubFade> patch) {
  co_await WipeAll(tool, std::vector<Ref<RubFade>>(1, patch));
}

Routine Step::WipeAll(Ref<HeldTool> tool, std::vector<Ref<RubFade>> patches) {
  const Errand errand(tool, WhatWaits(patches));
  const auto armedPatches = ArmAll(patches);
  // A patch that no longer exists counts as gone, and an empty list ends the wait at once.
  const auto isGone = [](const Ref<RubFade>& patch) { return !patch || patch->IsDone(); };
  const Until gone{[patches, isGone] { return std::ranges::all_of(patches, isGone); }};
  co_await gone;
}
