#pragma once
// Says on its panel what a video is offered for. Whoever opens such a panel names it:
//
//   VideoOffer::Show(*panel, {"Twice the coins!", coins});
#include <string>

#include "engine/control/controls.h"
#include "engine/world/component.h"

struct Gift {
  std::string words = "Free gift!";  // short, they stand on the ribbon
  const Picture* picture = nullptr;  // none: the panel's own
  static void Describe(auto& d) {
    d.Field("words", &Gift::words);
    d.Field("picture", &Gift::picture);
  }
};

class VideoOffer : public Component {
 public:
  Ref<Text> words;
  Ref<Image> picture;
  static void Describe(auto& d) {
    d.Field("words", &VideoOffer::words);
    d.Field("picture", &VideoOffer::picture);
  }
  static void Show(Object& panel, const Gift& gift);

 private:
  const Picture* usual = nullptr;
};
