/*
 * Lets a finger turn a page by its corner and computes the fold anew for each position. Taking a
 * page sets pageDragging, OnFrame lets the corner trail the finger, and the release picks the
 * corner to which a tween carries it. PutDown then sorts the pages again and allows the next take.
 * The page in hand is papers[currentPaper - 1] whichever side it came from, so currentPaper
 * already counts it as turned while it is pulled.
 */
#include "scenes/character/page_curl.h"

#include <algorithm>
#include <cmath>
#include <glm/geometric.hpp>
#include <glm/trigonometric.hpp>

#include "engine/base/log.h"
#include "engine/motion/tween.h"
#include "engine/view/input.h"
#include "engine/world/world.h"

namespace {
constexpr float kFollowSpeed = 10;
constexpr float kTurnSeconds = 0.3f;
constexpr float kNearlyThere = 0.98f;   // of the way to a corner, where a turn ends
constexpr float kFallsBackWithin = 10;  // so much nearer to the right corner
constexpr vec2 kFoldPivot{1, 0.35f};

float Angle(vec2 way) { return glm::degrees(std::atan2(way.y, way.x)); }

// The nearest place within the circle, seen from its middle.
vec2 Within(vec2 place, vec2 middle, float radius) {
  const vec2 way = place - middle;
  const float length = glm::length(way);
  // A place outside is drawn back along its own direction: (6, 8) around (0, 0) with radius 5
  // becomes (3, 4).
  return length > radius ? middle + way * (radius / length) : place;
}

// Where the fold meets the lower edge, and its angle, when the page's corner is at `c`.
struct Fold {
  vec2 foot;
  float angle;
};
Fold FoldFor(vec2 c, vec2 corner, vec2 spineBottom) {
  const vec2 middle = (c + corner) * 0.5f;
  const vec2 way = corner - middle;
  // The fold is the perpendicular bisector between `c` and the page's resting corner, followed
  // down to the lower edge. This needs `corner` and `spineBottom` at the same height. With corner
  // (4, -3) and c (2, -1), the middle is (3, -2) and x = 3 - 1 = 2; the foot (2, -3) is 2 away
  // from both.
  float x = middle.x - way.y * std::tan(std::atan2(way.y, way.x));
  // The page is held at the spine, so the foot may not pass it.
  if ((x > spineBottom.x && spineBottom.x > corner.x) ||
      (x < spineBottom.x && spineBottom.x < corner.x)) {
    x = spineBottom.x;
  }
  const vec2 foot(x, spineBottom.y);
  return {foot, Angle(foot - middle)};
}

void Show(Image& page, bool on) {
  if (CanvasGroup* group = page.Get<CanvasGroup>()) {
    group->alpha = on ? 1 : 0;
    group->takesPresses = on;
  }
}

void Place(Object& page, const Object& like) {
  page.SetPosition(like.Position());
  page.SetTurn(like.Turn());
  page.SetScale(like.Scale());
}
}  // namespace

void BandageAnimationController::OnStart() {
  if (!Owner().GetAbove<Canvas>()) {
    LogError("Book Must be a child to canvas diectly or indirectly");
  }
  const vec2 size = bookPanel->Size();
  // Points count from the panel's middle: a panel of 800 by 600 has its spine from (0, -300) to
  // (0, 300) and its right corner at (400, -300).
  sb = {0, -size.y / 2};
  st = {0, size.y / 2};
  EndBottomRight = {size.x / 2, -size.y / 2};
  EndBottomLeft = {-size.x / 2, -size.y / 2};
  clippingPlane->size = {size.x + size.y, size.y * 3};
  clippingPlane->pivot = kFoldPivot;
  if (standsFor) standsFor->SetActive(false);
  UpdatePages();
}

void BandageAnimationController::UpdatePages() {
  Object* panel = &bookPanel->Owner();
  // A page that was pulled still hangs below the clipping plane, so all return to the panel and
  // are hidden before the visible ones are picked.
  for (const Page& page : papers) {
    for (const Ref<Image>& side : {page.Front, page.Back}) {
      side->Owner().SetParent(panel);
      Show(*side, false);
    }
  }
  const int pages = int(papers.size());
  // With currentPaper 2 the last page on the left is index 1, or 0 while page 1 is in hand. A
  // result of -1 means none, and the loop is passed over.
  const int turned =
      std::min(currentPaper, pages) - (pageDragging ? 2 : 1);  // the last one on the left
  for (int i = hasTransparentPages ? 0 : std::max(turned, 0); i <= turned; ++i) {
    Show(*papers[i].Back, true);
    papers[i].Back->Owner().SetSiblingIndex(i);
  }
  const int lowest = hasTransparentPages ? pages - 1 : std::min(currentPaper, pages - 1);
  // Goes from the last page to the first, so the first one still on the right gets the highest
  // index. With three pages and currentPaper 1, page 2 gets 1 and page 1 gets 2.
  for (int i = lowest, order = turned + 1; i >= currentPaper; --i, ++order) {
    Show(*papers[i].Front, true);
    papers[i].Front->Owner().SetSiblingIndex(std::max(order, 0));
    Place(papers[i].Front->Owner(), *rightPageTransform);
  }
}

vec2 BandageAnimationController::Pointer() const {
  return bookPanel->FromView(Owner().Home().input->Place());
}

void BandageAnimationController::OnMouseDragRightPage() {
  if (!MayTake() || currentPaper >= int(papers.size()) || currentPaper > endFlippingPaper) return;
  ++currentPaper;
  Take();
}

void BandageAnimationController::OnMouseDragLeftPage() {
  if (!MayTake() || currentPaper <= startFlippingPaper) return;
  Take();
}

void BandageAnimationController::Take() {
  // Set before UpdatePages, which then leaves this page out of the left pile. It hides both sides
  // as well, so they are shown again afterwards.
  pageDragging = true;
  if (indication) indication->SetActive(false);
  UpdatePages();
  _left = papers.at(currentPaper - 1).Front;
  _right = papers.at(currentPaper - 1).Back;
  Show(*_left, true);
  Show(*_right, true);
  clippingPlane->Owner().SetActive(true);
  UpdateBookRTLToPoint(Pointer());
}

void BandageAnimationController::OnFrame() {
  if (!pageDragging || !interactable) return;
  // The share of the remaining way covered in this frame: a sixth at 60 frames a second. The clamp
  // keeps a frame longer than 0.1 seconds from overshooting.
  const float part = Clamp01(kFollowSpeed * Owner().Home().frameSeconds);
  UpdateBookRTLToPoint(f + (Pointer() - f) * part);
}

void BandageAnimationController::UpdateBookRTLToPoint(vec2 followPoint) {
  f = followPoint;
  c = Calc_C_Position(f);
  const Fold fold = FoldFor(c, EndBottomRight, sb);
  // The fold's angle points down or up, depending on the side of the lower edge on which the
  // corner is. Half a turn is taken off in the second case, so the plane keeps its shown side:
  // -135 gives -45, and 135 gives 45.
  const float turn = (fold.angle >= -90 ? fold.angle - 180 : fold.angle) + 90;
  Object& panel = bookPanel->Owner();
  Object& plane = clippingPlane->Owner();
  plane.SetPosition(fold.foot);
  plane.SetTurn(turn);

  // Both sides are placed on the panel and then cut by the plane.
  Object& front = _left->Owner();
  // Since the last call the sides hang on the plane; they go back to the panel first because the
  // points below are the panel's.
  front.SetParent(&panel);
  Place(front, *rightPageTransform);
  Object& back = _right->Owner();
  back.SetParent(&panel);
  back.SetPosition(c);
  // The back's origin lies at `c`, and its lower edge runs from there to the foot of the fold.
  back.SetTurn(Angle(fold.foot - c));
  front.SetParent(&plane);
  back.SetParent(&plane);
  front.SetSiblingIndex(0);
}

vec2 BandageAnimationController::Calc_C_Position(vec2 followPoint) const {
  // Paper does not stretch: the corner stays within a page's width of the spine's lower end and
  // within its diagonal of the upper end. For a page of 300 by 400 these are 300 and 500.
  const vec2 reached = Within(followPoint, sb, glm::distance(sb, EndBottomRight));
  return Within(reached, st, glm::distance(st, EndBottomRight));
}

void BandageAnimationController::OnMouseRelease() {
  if (!interactable || !pageDragging) return;
  pageDragging = false;
  const vec2 pulledTo = Calc_C_Position(Pointer());  // a brisk finger is ahead of the page
  // A tie turns the page over. At 385 from the right corner and 400 from the left it falls back,
  // at 395 it turns.
  if (glm::distance(pulledTo, EndBottomRight) <
      glm::distance(pulledTo, EndBottomLeft) - kFallsBackWithin) {
    TweenTo(EndBottomRight, &BandageAnimationController::TurnedBack);
    return;
  }
  Log("Page Flipped");
  onPageFlipped();
  TweenTo(EndBottomLeft, &BandageAnimationController::Flipped);
}

void BandageAnimationController::TweenTo(vec2 corner, void (BandageAnimationController::*then)()) {
  tweening = true;
  // Starts from the trailing point that is shown, not from the finger, so the page does not jump.
  // Scaling a corner works because the origin is the panel's middle: (400, -300) becomes (392,
  // -294).
  const vec2 from = f, to = corner * kNearlyThere;
  Value(*this, 0, 1, kTurnSeconds,
        {this, [this, from, to](float part) { UpdateBookRTLToPoint(from + (to - from) * part); }})
      .Then(this, then);
}

void BandageAnimationController::TurnedBack() {
  // Takes back the count for the page in hand, before PutDown sorts the pages by it.
  --currentPaper;
  PutDown();
  if (indication) indication->SetActive(true);
}

void BandageAnimationController::Flipped() {
  PutDown();
  onFlip();
}

void BandageAnimationController::PutDown() {
  // Brings both sides back to the panel before the plane they hang on is switched off. The release
  // has already cleared pageDragging, so the page is sorted in with the others.
  UpdatePages();
  clippingPlane->Owner().SetActive(false);
  tweening = false;
}

void BandageAnimationController::SetCurrentPaper(int to) {
  if (to == currentPaper) return;
  // currentPaper counts turned pages, so its upper limit is one past the last page that may be
  // turned.
  currentPaper = std::clamp(to, startFlippingPaper, endFlippingPaper + 1);
  UpdatePages();
}
