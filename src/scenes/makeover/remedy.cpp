/*
 * Moves the view to the table behind a black screen, adds the ingredients in the order of their
 * list, has them stirred and goes back. Add leads one tool over the bowl and leaves the emptying
 * to Pour; Stir swaps the spoon for an animated one once it has reached the bowl.
 */
#include "scenes/makeover/remedy.h"

namespace {
constexpr float kFlies = 1, kTilts = 0.6f, kPours = 2, kLeaves = 0.7f;
constexpr float kPouringTurn = -100;
constexpr vec2 kBelow{0, -2.4f};
constexpr float kOffScreen = -8, kSpoonSinks = 1;
}  // namespace

Routine RemedyMakingGirlAsmr::Script() {
  co_await BehindBlack([this] {
    remedyScenario->SetActive(true);
    PanTo(View{.place = Flat(remedyScenario->WorldPosition())}, 0);
  });
  for (const Ingredient& one : ingredients) co_await Add(&one);
  co_await Stir();
  // Ended is called while the screen is black, so the change of view is not seen. It sets fixed
  // values, so a second call changes nothing.
  co_await BehindBlack([this] { Ended(); });
}

Routine RemedyMakingGirlAsmr::Add(const Ingredient* one) {
  co_await SlideIn(&one->tool->Owner());
  co_await Press(one->tool);
  Play("ClickRemedyTools");
  Vibrate();
  // Across from the mixture, height from overBowl: (1, -2) and (0, 3) give (1, 3), straight above
  // the place where the mixture grows.
  const vec2 over(one->mixture->WorldPosition().x, overBowl->WorldPosition().y);
  co_await MoveWorld(*one->tool, over, kFlies);
  co_await SwipeAsShown(kRight, one->tool, kBelow);
  co_await Pour(one);
  co_await Turn(*one->tool, 0, kTilts);
  co_await MoveX(*one->tool, kOffScreen, kLeaves).Easing(Ease::InQuad);
}

Routine RemedyMakingGirlAsmr::Pour(const Ingredient* one) {
  co_await Turn(*one->tool, kPouringTurn, kTilts);
  Play(one->sound);
  one->stream->Play();
  // Not awaited: it lasts kPours like the growth below, so the tool is empty when the stream
  // stops.
  Fade(*one->contents, 0, kPours);
  one->mixture->SetActive(true);
  one->mixture->SetScale(0);
  co_await Scale(*one->mixture, 1, kPours);
  one->stream->Stop();
}

Routine RemedyMakingGirlAsmr::Stir() {
  co_await SlideIn(&simpleSpoon->Owner());
  co_await Press(simpleSpoon);
  Play("ClickRemedyTools");
  Vibrate();
  co_await MoveWorld(*simpleSpoon, Flat(mixing->Owner().WorldPosition()), kSpoonSinks);
  simpleSpoon->Owner().SetActive(false);
  mixing->Owner().SetActive(true);
  const Scrubbing sideways{
      .way = kSideways, .sound = "Mixing", .hint = Gesture("sideways", mixing), .vibrates = true};
  co_await Scrub(mixing, "Stir", sideways);
  Cheer(mixing);
  co_await Seconds(kLeaves);
}

void RemedyMakingGirlAsmr::Ended() {
  remedyScenario->SetActive(false);
  PanTo(View{}, 0);
}
