/*
 * Pricks the pops, wipes off their rests, dips the brush, paints the mask and rinses it off. Heal
 * is reached in two ways: after PrickAll, or through the skip offered within it. It therefore
 * first brings every pop to the same state, whether pricked or not.
 */
#include "scenes/face/pops.h"

#include "engine/base/log.h"
#include "engine/motion/tween.h"
#include "engine/sprite/effects.h"
#include "treatment/trail.h"

namespace {
constexpr float kCloseUp = 3.7f, kComesNear = 0.5f;
constexpr float kApproaches = 0.5f, kPierces = 1;
constexpr vec2 kBeforeIt{0.25f, -0.3f};
constexpr float kShrinksAfter = 0.5f, kShrinks = 0.5f;
constexpr float kNeedleReturns = 0.5f, kDips = 0.3f;
}  // namespace

Routine FaceChickenPopsManager::Script() {
  co_await PrickAll();
  co_await Heal();
}

Routine FaceChickenPopsManager::Heal() {
  // The offer must go first, or the player could still skip into Heal while it runs.
  WithdrawOffers();
  // After a skip some pops were never pricked; their heads vanish here.
  for (const ChickenPopsData& pop : chickenPopsData) pop.thirdLayer->Owner().SetActive(false);
  Log("Load Next Ear Bud Activity");
  co_await WipeRests();
  Log("Load Next Repair Glue Activity");
  co_await DipBrush();
  co_await WashOff(&steps.at(0));
  // They have healed under the mask.
  for (const ChickenPopsData& pop : chickenPopsData) pop.firstLayer->SetActive(false);
  co_await WashOff(&steps.at(1));
}

Routine FaceChickenPopsManager::PrickAll() {
  const Ref<HeldTool> needle = Tool("FaceChickenPopPimpleRemovalDrag");
  co_await BringIn(needle);
  const int count = int(chickenPopsData.size());
  for (int i = 0; i < count; ++i) {
    // Checked before pricking: with skipAfter 5 and eight pops it comes when five are done and
    // three are left. With five pops or fewer it never comes.
    if (i == skipAfter) OfferSkip([this] { return Heal(); }, SkipFor::Ad);
    co_await Prick(needle, chickenPopsData[i].thirdLayer);
    if (i + 1 == count) break;
    needle->ComeIn();
    co_await Seconds(kNeedleReturns);
  }
  SendOut(needle);
}

Routine FaceChickenPopsManager::Prick(Ref<HeldTool> needle, Ref<TouchSpot> pop) {
  Object* pivot = pop->Owner().Parent();
  pop->Get<Shine>()->SetEnabled(true);
  {
    const Pulse pulse(pivot);
    co_await Touch(needle, pop, pivot);
  }
  pop->Get<Shine>()->SetEnabled(false);
  const CloseUp near(pivot, kCloseUp);
  co_await Seconds(kComesNear);
  co_await Reach(needle, pivot, kApproaches, kBeforeIt);
  Play("Needle in Pimple");
  Vibrate();
  // Waits 0.5 s and shrinks for 0.5 s, so the head is gone just as the needle's 1 s way in ends.
  Scale(pop->Owner(), 0, kShrinks).After(kShrinksAfter);
  co_await Reach(needle, pivot, kPierces);
  Cheer(pivot);
}

Routine FaceChickenPopsManager::WipeRests() {
  const Ref<HeldTool> earbud = Tool("FaceChickenPopsEarBudDrag");
  std::vector<Ref<RubFade>> rests;
  for (const ChickenPopsData& pop : chickenPopsData) rests.push_back(pop.secondLayer);
  co_await BringIn(earbud);
  co_await WipeAll(earbud, rests);
  SendOut(earbud);
}

// Before it has been dipped into the bowl it neither paints nor is heard.
Routine FaceChickenPopsManager::DipBrush() {
  const Visit bowl(faceMaskBowl, "Face Mask Bowl");
  // Taken off the brush and kept here, to be given back after the dip. The routine must run to its
  // end, or the brush would stay mute and without drops.
  const Ref<AudioSource> painting = std::exchange(faceMaskBrush->sound, {});
  const Ref<Particles> drops = std::exchange(faceMaskBrush->effect, {});
  faceMaskBrush->Get<Trail>()->SetEnabled(false);
  co_await BringIn(faceMaskBrush);
  co_await Touch(faceMaskBrush, faceMaskBowl, nullptr);
  const LoopingSound stirring("Cream Rubbing");
  co_await Move(*faceMaskBrush, faceMaskBowl->Owner().Position(), kDips);
  co_await PlayClip(faceMaskBrush->Get<Animator>(), "Dip");
  faceMaskBrush->Get<Trail>()->SetEnabled(true);
  faceMaskBrush->effect = drops;
  faceMaskBrush->sound = painting;
  faceMaskBrush->isKnown = false;  // what it paints is new
}
