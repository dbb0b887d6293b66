#pragma once
// Five nails from close by: they are clipped, pulled off, scraped, replaced and painted. The cutter
// is locked; who skips it paints at once, and is offered it again afterwards.
//
//   <object name="nails">
//     <NailTreatment tray="offer" lock="offer/lock" cutter="cut" tweezers="pull" scraper="scrape"
//                    newNails="replace" polish="polish"/>
//     <object name="cut"><NailCutter .../></object> ...
//   </object>
//
// Each nail is drawn in several states: long, its remnant once it is clipped, the rough bed below,
// the new one and its paint. The steps list those that they treat; the first of each list belong
// together.
#include "shell/nail_step_lock.h"
#include "treatment/painted_part.h"
#include "treatment/step.h"

// What all of them can do besides.
class NailStep : public Step {
 public:
  std::vector<Ref<Object>> shows, hides;  // as it begins
  bool paysCoins = false;                 // when it is done
  static void Describe(auto& d) {
    Step::Describe(d);
    d.Field("shows", &NailStep::shows);
    d.Field("hides", &NailStep::hides);
    d.Field("paysCoins", &NailStep::paysCoins);
  }

 protected:
  Routine Script() override;
  virtual Routine Treat() = 0;
};

// All of it.
class NailTreatment : public Step {
 public:
  Ref<ToolTray> tray;
  std::string icon = "nail-cutter";
  Ref<NailStepLock> lock;  // over the icon
  Ref<Step> cutter, tweezers, scraper, newNails, polish;
  Ref<Step> afterwards;    // may be none
  bool paysCoins = false;  // when they are painted; no ad follows these
  static void Describe(auto& d) {
    Step::Describe(d);
    d.Field("tray", &NailTreatment::tray);
    d.Field("icon", &NailTreatment::icon);
    d.Field("lock", &NailTreatment::lock);
    d.Field("cutter", &NailTreatment::cutter);
    d.Field("tweezers", &NailTreatment::tweezers);
    d.Field("scraper", &NailTreatment::scraper);
    d.Field("newNails", &NailTreatment::newNails);
    d.Field("polish", &NailTreatment::polish);
    d.Field("afterwards", &NailTreatment::afterwards);
    d.Field("paysCoins", &NailTreatment::paysCoins);
  }

 protected:
  Routine Script() override;

 private:
  Routine OfferCutter();
  bool opened = false, skipped = false;
};

// The cutter is led to a nail; pressed, it runs along the edge.
class NailCutter : public NailStep {
 public:
  Ref<HeldTool> tool;
  Ref<Object> blade;                  // goes under the nail
  std::vector<Ref<TouchSpot>> nails;  // below each a PressSpot, as large as the cutter on it
  std::vector<Ref<Object>> remnants, clippings;
  static void Describe(auto& d) {
    NailStep::Describe(d);
    d.Needed("tool", &NailCutter::tool);
    d.Field("blade", &NailCutter::blade);
    d.Field("nails", &NailCutter::nails);
    d.Field("remnants", &NailCutter::remnants);
    d.Field("clippings", &NailCutter::clippings);
  }

 protected:
  Routine Treat() override;
  Routine Cut(int number);
};

// Each remnant comes off after three strokes downward, and goes into the dish.
class NailTweezers : public NailStep {
 public:
  Ref<HeldTool> tool;  // with the clips Grip and Open
  Ref<Tray> dish;
  std::vector<Ref<TouchSpot>> nails;
  static void Describe(auto& d) {
    NailStep::Describe(d);
    d.Needed("tool", &NailTweezers::tool);
    d.Field("dish", &NailTweezers::dish);
    d.Field("nails", &NailTweezers::nails);
  }

 protected:
  Routine Treat() override;
  Routine PullOff(int number);
};

class NailScraper : public NailStep {
 public:
  // Its default clip plays while the finger moves; dust and noise come from a nail, not from air.
  Ref<HeldTool> tool;
  std::vector<Ref<RubFade>> nails;
  static void Describe(auto& d) {
    NailStep::Describe(d);
    d.Needed("tool", &NailScraper::tool);
    d.Field("nails", &NailScraper::nails);
  }
  void OnFrame() override;

 protected:
  Routine Treat() override;
  void IsClean(Object& nail);
  bool IsOnNail() const;
};

// One after another slides in, large and aslant; pressed, it flies to its place.
class ArtificialNails : public NailStep {
 public:
  std::vector<Ref<PressSpot>> nails;
  vec2 waitsAt{0, -4};
  float waitingSize = 1.4f, waitingTurn = 20;  // against those that it has on the finger
  float flies = 0.5f;
  static void Describe(auto& d) {
    NailStep::Describe(d);
    d.Field("nails", &ArtificialNails::nails);
    d.Field("waitsAt", &ArtificialNails::waitsAt);
    d.Field("waitingSize", &ArtificialNails::waitingSize);
    d.Field("waitingTurn", &ArtificialNails::waitingTurn);
    d.Field("flies", &ArtificialNails::flies);
  }

 protected:
  Routine Treat() override;
};

struct NailColour {
  const Picture* picture = nullptr;
  Colour colour;
  static void Describe(auto& d) {
    d.Field("picture", &NailColour::picture);
    d.Field("colour", &NailColour::colour);
  }
};

// The player picks colours and paints, as long as he likes.
class NailPolish : public NailStep {
 public:
  Ref<HeldTool> Brush;
  Ref<Sprite> UpSide, DownSide;  // its tip, as the stroke goes
  std::vector<Ref<PaintedPart>> nails;
  std::vector<Ref<Object>> gloss;  // over the paint at the end
  std::vector<NailColour> colors;
  static void Describe(auto& d) {
    NailStep::Describe(d);
    d.Needed("Brush", &NailPolish::Brush);
    d.Field("UpSide", &NailPolish::UpSide);
    d.Field("DownSide", &NailPolish::DownSide);
    d.Field("nails", &NailPolish::nails);
    d.Field("gloss", &NailPolish::gloss);
    d.Field("colors", &NailPolish::colors);
  }
  void OnFrame() override;

 protected:
  Routine Treat() override;
  void ChangeColor(int number);

 private:
  Colour colour;
  float lastY = 0;
};
