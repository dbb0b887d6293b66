#include "scenes/face/pops.h"

#include "engine/effects.h"
#include "engine/log.h"
#include "engine/tween.h"
#include "scenes/face/ui_manager.h"
#include "treatment/trail.h"

namespace {
constexpr float kCloseUp = 3.7f, kComesNear = 0.5f;
constexpr float kApproaches = 0.5f, kPierces = 1;
constexpr float kShrinksAfter = 0.5f, kShrinks = 0.5f;
constexpr float kNeedleReturns = 0.5f, kDips = 0.3f;
const std::string kHint = "Pimple-Removal-Face-Chicken-Pop";
}  // namespace

Routine FaceChickenPopsManager::Script() {
  co_await PrickAll();
  co_await Heal();
}

Routine FaceChickenPopsManager::Heal() {
  UiManager::Instance->WithdrawOffers();
  StopHint();
  for (const ChickenPopsData& pop : chickenPopsData) pop.thirdLayer->Owner().SetActive(false);
  Log("Load Next Ear Bud Activity");
  co_await WipeRests();
  Log("Load Next Repair Glue Activity");
  co_await DipBrush();
  co_await Wash(&steps.at(0));
  // They have healed under the mask.
  for (const ChickenPopsData& pop : chickenPopsData) pop.firstLayer->SetActive(false);
  co_await Wash(&steps.at(1));
}

Routine FaceChickenPopsManager::PrickAll() {
  const Ref<HeldTool> needle = Tool("FaceChickenPopPimpleRemovalDrag");
  const Ref<Object> first = &chickenPopsData.at(0).thirdLayer->Owner();
  co_await BringIn(needle, "Face Hole Tool", kHint, first);
  for (int i = 0; i < int(chickenPopsData.size()); ++i) {
    if (i == skipAfter) {
      const Action skip{this, [this] { SkipTo([this] { return Heal(); }); }};
      UiManager::Instance->OfferSkip(SkipFor::Ad, skip);
    }
    co_await Prick(needle, chickenPopsData[i].thirdLayer);
    needle->ComeIn();
    co_await Seconds(kNeedleReturns);
  }
  SendOut(needle);
}

Routine FaceChickenPopsManager::Prick(Ref<HeldTool> needle, Ref<TouchSpot> pop) {
  Object* pivot = pop->Owner().Parent();
  pop->Get<Shine>()->SetEnabled(true);
  {
    const Pulse pulse(*pivot);
    const Marker marker(*pivot);
    co_await Touch(needle, pop);
  }
  pop->Get<Shine>()->SetEnabled(false);
  const CloseUp near(kCloseUp, pivot);
  const Lent lent(needle->Owner(), *pivot);
  co_await Seconds(kComesNear);
  Move(*needle, approach, kApproaches);
  co_await Seconds(kApproaches);
  Play("Needle in Pimple");
  Vibrate();
  Scale(pop->Owner(), 0, kShrinks).After(kShrinksAfter);
  Move(*needle, pierce, kPierces);
  co_await Seconds(kPierces);
  Cheer(*pivot);
}

Routine FaceChickenPopsManager::WipeRests() {
  const Ref<HeldTool> earbud = Tool("FaceChickenPopsEarBudDrag");
  std::vector<Ref<RubFade>> rests;
  for (const ChickenPopsData& pop : chickenPopsData) rests.push_back(pop.secondLayer);
  co_await BringIn(earbud, "Face Hole Tool", kHint, &rests.at(0)->Owner());
  co_await WipeAll(earbud, rests);
  SendOut(earbud);
}

// Before it has been dipped into the bowl it neither paints nor is heard.
Routine FaceChickenPopsManager::DipBrush() {
  const Visit bowl(*faceMaskBowl, "Face Mask Bowl");
  const Ref<AudioSource> painting = std::exchange(faceMaskBrush->sound, {});
  const Ref<Particles> drops = std::exchange(faceMaskBrush->effect, {});
  faceMaskBrush->Get<Trail>()->SetEnabled(false);
  co_await BringIn(faceMaskBrush, "Face-Mask-Brush", "Face-Mask-Bowl");
  co_await Touch(faceMaskBrush, faceMaskBowl);
  const LoopingSound stirring("Cream Rubbing");
  Move(*faceMaskBrush, faceMaskBowl->Owner().Position(), kDips);
  co_await Seconds(kDips);
  co_await PlayClip(faceMaskBrush->Get<Animator>(), "Dip");
  faceMaskBrush->Get<Trail>()->SetEnabled(true);
  faceMaskBrush->effect = drops;
  faceMaskBrush->sound = painting;
}
