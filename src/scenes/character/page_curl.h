#pragma once
// A patch that is pulled off by its corner: it curls back like a page of a book and, let go, turns
// over or falls back.
//
// The patch lies on the right half of `bookPanel`, whose middle line is the spine; all points are
// the panel's own. While it is pulled, `clippingPlane` is a large box whose right edge lies on the
// fold. It shows what is left of the fold: of the front what still lies flat, of the back what has
// come over.
#include <vector>

#include "engine/control/controls.h"

class BandageAnimationController : public Component {
 public:
  struct Page {
    Ref<Image> Front, Back;  // each with a CanvasGroup, its origin at its lower left corner
    static void Describe(auto& d) {
      d.Field("Front", &Page::Front);
      d.Field("Back", &Page::Back);
    }
  };
  Ref<Control> bookPanel;
  Ref<ClipBox> clippingPlane;
  Ref<Object> rightPageTransform;  // where a page lies that was not turned yet
  bool interactable = true;
  bool hasTransparentPages = true;                   // those below shine through, so all are shown
  int currentPaper = 0;                              // the first page that still lies on the right
  int startFlippingPaper = 0, endFlippingPaper = 1;  // the pages that may be turned
  std::vector<Page> papers;
  Ref<Object> standsFor;   // the worn patch that it takes the place of
  Ref<Object> indication;  // the hint, while nobody pulls
  Event<> onPageFlipped;   // let go, it is going to turn over
  Event<> onFlip;          // it lies on the left

  static void Describe(auto& d) {
    using Peel = BandageAnimationController;
    d.Field("bookPanel", &Peel::bookPanel);
    d.Field("clippingPlane", &Peel::clippingPlane);
    d.Field("rightPageTransform", &Peel::rightPageTransform);
    d.Field("interactable", &Peel::interactable);
    d.Field("hasTransparentPages", &Peel::hasTransparentPages);
    d.Field("currentPaper", &Peel::currentPaper);
    d.Field("startFlippingPaper", &Peel::startFlippingPaper);
    d.Field("endFlippingPaper", &Peel::endFlippingPaper);
    d.Field("papers", &Peel::papers);
    d.Field("standsFor", &Peel::standsFor);
    d.Field("indication", &Peel::indication);
    d.Field("onPageFlipped", &Peel::onPageFlipped);
    d.Field("onFlip", &Peel::onFlip);
    d.Operation("OnMouseDragRightPage", &Peel::OnMouseDragRightPage);
    d.Operation("OnMouseDragLeftPage", &Peel::OnMouseDragLeftPage);
    d.Operation("OnMouseRelease", &Peel::OnMouseRelease);
  }

  void OnMouseDragRightPage();  // a finger takes the first page on the right
  void OnMouseDragLeftPage();   // or the last one on the left, to turn it back
  void OnMouseRelease();
  void SetCurrentPaper(int to);  // without turning, within the pages that may be turned
  bool IsTurned() const { return currentPaper > 0 && !pageDragging && !tweening; }

  void OnStart() override;
  void OnFrame() override;

 private:
  bool MayTake() const { return interactable && !tweening && !pageDragging; }
  void Take();
  vec2 Pointer() const;
  void UpdatePages();
  void UpdateBookRTLToPoint(vec2 followPoint);
  vec2 Calc_C_Position(vec2 followPoint) const;
  void TweenTo(vec2 corner, void (BandageAnimationController::*then)());
  void TurnedBack();
  void Flipped();
  void PutDown();

  vec2 sb{0}, st{0};  // the spine's ends
  vec2 EndBottomLeft{0}, EndBottomRight{0};
  vec2 f{0}, c{0};           // follows the finger; the page's corner, as far as it reaches
  Ref<Image> _left, _right;  // front and back of the page that is turned
  bool pageDragging = false, tweening = false;
};
