/*
 * Plays one activity of the character scene with the simulated finger, as a player would, and
 * takes numbered pictures on the way. PlayTreatment looks up the activity's name in a table of
 * gestures; a name that is not there goes to the make-up and then to a general way that answers
 * whatever waits. The gestures share one Treatment, which keeps the activity that was current when
 * it was made, so it must be made while that activity runs. Each gesture ends by waiting until the
 * activity is over, and leaves the gift, the coins and the next activity to the caller.
 */
#include "play/character_treatments.h"

#include <algorithm>
#include <glm/geometric.hpp>
#include <map>

#include "engine/sprite/scratch.h"
#include "engine/sprite/sprite.h"
#include "engine/view/camera.h"
#include "play/character_makeup.h"
#include "scenes/character/big_pimples.h"
#include "scenes/character/black_head_strips.h"
#include "scenes/character/new_level_manager.h"
#include "scenes/character/pimple_patches.h"
#include "shell/coin_break.h"
#include "treatment/press_spot.h"
#include "treatment/touch_spot.h"

namespace {

// The running activity, as its player sees it.
struct Treatment {
  PlayTest& play;
  const std::string name;
  // Taken once, when the treatment is made. It becomes empty when this activity goes, even if the
  // next one is already there.
  const Ref<Object> module = NewLevelManager::Instance->currentActivity;

  bool Over() const {
    // The coins or the gift may come up while the activity still exists, so any one of the three
    // signs is enough.
    return !module || CoinBreak::Live().IsShown() || play.world.Find("Gifts")->Active();
  }
  void Take() {
    // There must be an armed tool, as the pointer is followed unchecked; the gestures wait for it
    // first.
    const HeldTool& tool = *play.Armed("tool");
    play.finger.Press(tool);
    // With a tip, it is the tip and not the tool itself that is led to the places.
    if (tool.tip) play.finger.Aim(tool.tip);
    else play.finger.Aim(tool);
  }
  void AwaitTool() {
    play.AwaitTool("tool");
    play.finger.Hold(0.4f);
    // Pictures ending in 1 show the start, those in 2 the work and those in 3 the end.
    play.TakePicture(name + "-1");
  }
  void AwaitEnd() {
    play.Await([&] { return Over(); }, 8, "the end of " + name);
    // Lets whatever comes at the end settle before the picture.
    play.finger.Hold(0.4f);
    play.TakePicture(name + "-3");
  }

  // To each place that waits, whichever it meets first.
  void Touch() {
    AwaitTool();
    while (!Over()) {
      const auto spots = play.world.FindEvery<TouchSpot>();
      const auto waiting = std::ranges::find_if(spots, &TouchSpot::IsArmed);
      // Without this check a treatment that is stuck would follow the end of the list.
      ASSERT_NE(waiting, spots.end()) << "nothing waits for the tool of " << name;
      Take();
      play.finger.DragTo(**waiting);
      play.finger.Release();
      play.finger.Hold(1.1f);
      play.TakePicture(name + "-2");
      // After the last place the tool does not come back, so the end has to satisfy this wait too.
      play.Await([&] { return play.Armed("tool") || Over(); }, 5, "the tool again");
    }
    AwaitEnd();
  }

  // Gives the first armed one in the scene, or null if none waits. Callers that follow the result
  // at once rely on an armed tool having a place to go.
  template <class T>
  T* Waiting() const {
    const auto things = play.world.FindEvery<T>();
    const auto waiting = std::ranges::find_if(things, &T::IsArmed);
    return waiting == things.end() ? nullptr : *waiting;
  }

  // Whatever waits for the player.
  bool AsItShows() {
    bool isTreated = false;
    const auto waits = [&] { return Over() || play.Armed("tool") || Waiting<PressSpot>(); };
    // Waits again after every round, for a spot, the tool or the end; the later waits are longer.
    for (play.Await(waits, 8, name); !Over(); play.Await(waits, 12, "more of " + name)) {
      play.finger.Hold(0.4f);
      if (!isTreated) play.TakePicture(name + "-1");
      const auto found = play.world.FindEvery<ScratchSurface>();
      // Kept as Refs, since rubbing one surface may end the activity and destroy the others while
      // the loop still runs.
      const std::vector<Ref<ScratchSurface>> surfaces(found.begin(), found.end());
      // Press spots come first, as they need no tool. Touch spots go before surfaces, so a surface
      // is rubbed only when no spot waits.
      if (const PressSpot* thing = Waiting<PressSpot>()) {
        play.finger.Tap(*thing);
        play.finger.Hold(0.7f);
      } else if (const TouchSpot* spot = Waiting<TouchSpot>()) {
        Take();
        play.finger.DragTo(*spot);
        play.finger.Release();
        play.finger.Hold(1.3f);
      } else if (!surfaces.empty()) {
        Take();
        for (const Ref<ScratchSurface>& surface : surfaces) {
          if (!surface) continue;
          const Box area = surface->Get<Sprite>()->Bounds();
          // First only the lower half, so that the picture shows it half done: an area from y 0 to
          // 8 is rubbed up to 4. Then the whole area follows.
          play.finger.Rub(Box{area.low, vec2(area.high.x, area.Centre().y)}, 2);
          if (!isTreated) play.TakePicture(name + "-2");
          isTreated = true;
          // The first half may have been enough, and then the surface is gone already.
          if (surface) play.finger.Rub(area, 4);
        }
        play.finger.Release();
      } else {
        // A tool is armed but there is nothing known to use it on, so the caller learns that this
        // activity cannot be played.
        return false;
      }
      if (!isTreated) play.TakePicture(name + "-2");
      isTreated = true;
    }
    AwaitEnd();
    // Also false if the activity was over before anything could be done.
    return isTreated;
  }

  // A finger anywhere squeezes; then the tool is led to the next.
  void PressOut() {
    const auto squeezes = [&] {
      for (const PimpleData* pimple : play.world.FindEvery<PimpleData>())
        if (pimple->pinchIndication && pimple->pinchIndication->Active()) return true;
      return false;
    };
    AwaitTool();
    // Three rounds, one for each pimple: lead the tool there, wait for the hand that asks for a
    // squeeze, then tap.
    for (int i = 0; i < 3; ++i) {
      play.Await([&] { return play.Armed("tool") != nullptr; }, 8, "the tool again");
      Take();
      play.finger.DragTo(*Waiting<TouchSpot>());
      play.finger.Release();
      play.finger.Hold(0.8f);
      play.TakePicture(name + "-1b");
      play.Await(squeezes, 5, "a hand");
      play.finger.Hold(0.2f);
      play.TakePicture(name + "-2");
      play.finger.Tap(vec2(-6, -12));
      play.finger.Hold(0.7f);
      play.TakePicture(name + "-2b");
    }
    AwaitEnd();
  }

  void LayPatches() {
    play.finger.Hold(1);
    play.TakePicture(name + "-1");
    for (const vec2 way : {vec2(-4, 6), vec2(-8, 1)}) {  // only the second is a swipe to the left
      play.finger.Press(vec2(5, -3));
      play.finger.DragBy(way, 0.2f);
      play.finger.Release();
    }
    play.finger.Hold(0.9f);
    play.TakePicture(name + "-1b");
    // Each patch is a tool of its own, named 1 to 5, so it is awaited by its number and led to the
    // spot that waits then.
    for (int i = 1; i <= 5; ++i) {
      play.AwaitTool(std::to_string(i));
      play.Lead(std::to_string(i), *Waiting<TouchSpot>());
      play.finger.Hold(0.3f);
      play.TakePicture(name + "-2");
    }
    play.finger.Hold(1.9f);
    play.TakePicture(name + "-2b");
    AwaitEnd();
  }

  // With a tool that is led there first, if there is one.
  void HoldDown() {
    const auto hint = [&] { return module->Find("hint")->Active(); };
    // Some of these activities have no tool and start with the hint at once.
    if (module->Find("tool")) {
      AwaitTool();
      Take();
      play.finger.DragTo(*Waiting<TouchSpot>());
      play.finger.Hold(1.5f);
      EXPECT_FALSE(hint()) << "the finger that has led it there holds it";
      play.finger.Release();
    }
    play.Await(hint, 3, "the hint to hold");
    play.TakePicture(name + "-1b");
    // At most three holds of 1.8 seconds each; it stops sooner if the treatment is over. The
    // pictures end in 2a, 2b and 2c.
    for (int i = 0; i < 3 && !Over(); ++i) {
      play.finger.Press(vec2(0, -10));
      play.finger.Hold(1.5f);
      play.TakePicture(name + "-2" + char('a' + i));
      play.finger.Hold(0.3f);
      play.finger.Release();
      play.finger.Hold(0.1f);
    }
    AwaitEnd();
  }

  // The strip waits for a swipe that way; a slanting one is none.
  void PushStrip(vec2 way) {
    play.finger.Hold(1);
    play.TakePicture(name + "-1");
    const Ref<Object> strip = module->Get<NewCharacterBlackHeadRemoverController>()->strip;
    // The swapped axes make the first swipe slant: for (1, 0) it is (1, 1), for (0, -1) it is (-1,
    // -1). The straight one has to come second, because it ends the activity.
    for (const vec2 moved : {way + vec2(way.y, way.x), way}) {
      ASSERT_FALSE(Over());
      const vec2 waits = Flat(strip->Position());
      play.finger.Press(vec2(0, -6));
      play.finger.DragBy(moved * 8.0f, 0.2f);
      // The dot product measures only the part along the right way. The finger goes 8 units that
      // way, but the strip may lag behind, so 2 are enough.
      EXPECT_GT(glm::dot(Flat(strip->Position()) - waits, way), 2) << "it goes with the finger";
      play.finger.Release();
      // Time for the strip to fall back after the slanting swipe, since the next round measures
      // from where it then is.
      play.finger.Hold(0.6f);
    }
    play.TakePicture(name + "-2");
    AwaitEnd();
  }

  // Each is pricked; then it is squeezed and wiped, one by one. The finger that still wipes
  // squeezes the next.
  void PrickAndWipe() {
    AwaitTool();
    // The order found here is also the order in which they are wiped below, so it has to be the
    // order in which the scene squeezes them.
    const auto pimples = play.world.FindEvery<BigPimpleData>();
    for (size_t i = 0; i < pimples.size(); ++i) {
      play.Await([&] { return play.Armed("tool") != nullptr; }, 8, "the needle again");
      Take();
      play.finger.DragTo(*Waiting<TouchSpot>());
      play.finger.Release();
      play.finger.Hold(0.8f);
      play.TakePicture(name + "-1b");
    }
    for (const BigPimpleData* pimple : pimples) {
      if (pimple == pimples.front()) {
        play.Await([&] { return pimple->pusIndication->Active(); }, 5, "a hand");
        play.finger.Hold(0.2f);
        play.TakePicture(name + "-2");
        // Only the first needs a tap; for the others the finger is already at work.
        play.finger.Tap(vec2(-6, -12));
      }
      play.AwaitTool("tissue");
      play.TakePicture(name + "-2b");
      play.finger.Press("tissue");
      play.finger.Aim("tissue/tip");
      play.finger.Rub(*pimple->pusLayer, 3);
      play.finger.Release();
    }
    AwaitEnd();
  }

  // Where the hand points that shows how to peel it.
  void PressHint(const std::string& patch) {
    const Object& hand = *module->Find(patch + "/hint/hand-point");
    // The camera turns the hand's place into the world position that the finger needs. The finger
    // stays down, so the caller has to drag and release it.
    play.finger.Press(Camera::Main()->ToWorld(Flat(hand.WorldPosition())));
  }

  void LayPadsAndPeel() {
    for (int pad = 0; pad < 4; ++pad) {
      play.AwaitTool("pad");
      play.TakePicture(name + "-1");
      play.Lead("pad", *Waiting<TouchSpot>());
      play.finger.Hold(1);
      play.TakePicture(name + "-1b");
    }
    // The patches are numbered from 1, though the pads were counted from 0, and each is peeled
    // only once it is active.
    for (int pad = 1; pad <= 4; ++pad) {
      const std::string patch = "patches/" + std::to_string(pad) + "/patch";
      play.Await([&] { return module->Find(patch)->Active(); }, 6, "a patch to be peeled");
      play.finger.Hold(0.3f);
      play.TakePicture(name + "-2");
      PressHint(patch);
      play.finger.DragBy({-3, 0.3f}, 0.4f);
      play.TakePicture(name + "-2b");
      // Goes on from the first drag without lifting, 7 units to the left in all; the stop between
      // them is for the picture of a half-peeled patch.
      play.finger.DragBy({-4, 0}, 0.3f);
      // The page follows the finger with a delay, so it gets time to catch up before the release.
      play.finger.Hold(0.2f);
      play.finger.Release();
    }
    AwaitEnd();
  }

  // Patch by patch.
  void RubIn() {
    AwaitTool();
    // Goes on until no patch is armed, so the rubbing time has to be enough to finish one. The
    // tool must be armed again right after each release, as Take does not wait.
    while (const RubFade* patch = Waiting<RubFade>()) {
      Take();
      play.finger.Rub(*patch, 1.5f);
      play.TakePicture(name + "-2");
      play.finger.Release();
    }
    AwaitEnd();
  }

  // Over that picture, until it is enough.
  void Rub(const std::string& picture, float seconds) {
    AwaitTool();
    const Box area = play.world.FindNamed(picture)->Get<Sprite>()->Bounds();
    Take();
    // The upper half first, for the picture: with a height of 8 around 0, the centre moves up by 2
    // and the height becomes 4, which gives 0 to 4.
    play.finger.Rub(
        Box::Around(area.Centre() + vec2(0, area.Size().y / 4), area.Size() * vec2(1, 0.5f)),
        seconds / 2);
    play.TakePicture(name + "-2");
    // The whole area with the same touch; the finger is lifted only afterwards, as the treatment
    // may wait for that.
    play.finger.Rub(area, seconds);
    play.finger.Release();
    AwaitEnd();
  }

  void Squeeze() {
    play.finger.Hold(0.6f);
    play.TakePicture(name + "-1");
    play.finger.Tap(vec2(-6, -12));
    play.finger.Hold(0.7f);
    play.TakePicture(name + "-2");
    AwaitEnd();
  }

  void Peel() {
    play.finger.Hold(0.5f);
    play.TakePicture(name + "-1");
    PressHint("canvas/bandage");
    play.finger.DragBy({-4, 0.6f}, 0.5f);
    play.TakePicture(name + "-2");
    // Together 9 units to the left, well beyond the short pull from which a page falls back.
    play.finger.DragBy({-5, 0}, 0.4f);
    play.finger.Hold(0.2f);
    play.finger.Release();
    AwaitEnd();
  }

  void Wipe() {
    AwaitTool();
    Take();
    const std::vector<Object*> places = module->FindAll("places/*");
    // Three places, a picture, then the others with the finger still down. There must be at least
    // three places for this split.
    play.finger.DragOver(std::vector(places.begin(), places.begin() + 3), 0.3f);
    play.TakePicture(name + "-2");
    play.finger.DragOver(std::vector(places.begin() + 3, places.end()), 0.3f);
    play.finger.Release();
    AwaitEnd();
  }

  void Massage() {
    for (int hand = 0; hand < 3; ++hand) {
      // Each hand shows its hint anew, so a press is made only when one is ready.
      play.Await([&] { return module->Find("hint")->Active(); }, 3, "a hand");
      play.TakePicture(name + "-1");
      play.finger.Press(vec2(0, -10));
      play.finger.Hold(1.2f);
      play.TakePicture(name + "-2");
      // Each hand is held for 2.8 seconds in all, with the picture taken in between.
      play.finger.Hold(1.6f);
      play.finger.Release();
    }
    AwaitEnd();
  }
};

}  // namespace

// Returns whether a way to play the activity was found, not whether its checks passed; those are
// reported to the test framework where they fail.
bool PlayTreatment(PlayTest& play, const std::string& name) {
  // Built once and shared by all calls. Methods without arguments are entered as they are; the
  // lambdas add the picture, the time or the direction.
  static const std::map<std::string, std::function<void(Treatment&)>> ways{
      {"Pinch", &Treatment::Touch},
      {"Pop", &Treatment::Touch},
      {"Right drops", &Treatment::Touch},
      {"Left drops", &Treatment::Touch},
      {"Injection", &Treatment::Touch},
      {"Pus 1", &Treatment::Squeeze},
      {"Clean 1", [](Treatment& t) { t.Rub("dollop-1", 2); }},
      {"Pus 2", &Treatment::Squeeze},
      {"Clean 2", [](Treatment& t) { t.Rub("dollop-2", 2); }},
      {"Bandage", &Treatment::Touch},
      {"Peel", &Treatment::Peel},
      {"Green mask", [](Treatment& t) { t.Rub("green-mask", 4); }},
      {"Foundation", &Treatment::Touch},
      {"Sponge", &Treatment::Wipe},
      {"Pink tube", &Treatment::Touch},
      {"Massage", &Treatment::Massage},
      {"Pimples", &Treatment::PressOut},
      {"Patches", &Treatment::LayPatches},
      {"Conditioner massage", &Treatment::HoldDown},
      {"Serum massage", &Treatment::HoldDown},
      {"Big pimples", &Treatment::PrickAndWipe},
      {"Toner pads", &Treatment::LayPadsAndPeel},
      {"Cream spreader", &Treatment::RubIn},
      {"Hair comb", &Treatment::RubIn},
      {"Brow comb", &Treatment::RubIn},
      {"Grinder", &Treatment::RubIn},
      {"Black head strip centre",
       [](Treatment& t) {
         // The direction is the one in which the strip has to be pushed: down for the centre, up
         // for the chin, towards positive x for the left and negative x for the right.
         t.PushStrip({0, -1});
       }},
      {"Black head strip left",
       [](Treatment& t) {
         t.PushStrip({1, 0});
       }},
      {"Black head strip right",
       [](Treatment& t) {
         t.PushStrip({-1, 0});
       }},
      {"Black head strip chin",
       [](Treatment& t) {
         t.PushStrip({0, 1});
       }},
      {"Hair dryer", &Treatment::HoldDown},
      {"Straightener", &Treatment::HoldDown}};
  const auto way = ways.find(name);
  Treatment treatment{play, name};
  // The make-up is asked first, and the general way is tried only if that does not know the name.
  // New activities with simple spots or surfaces therefore need no entry in the table.
  if (way == ways.end()) return PlayMakeUp(play, name) || treatment.AsItShows();
  way->second(treatment);
  return true;
}
