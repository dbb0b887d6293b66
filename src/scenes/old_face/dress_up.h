#pragma once
// The guest is clean. The screen turns black for a moment, and there she is, to be given hair,
// eyes, lips and a dress: row after row of pictures. The player tries on as many of a row as she
// likes, and presses Next.
//
//   <DressUp treated="/Level/old-woman/treated" person="/Level/old-woman/made-up"
//            pictures="old-face-buttons:old-woman-" offer="offer">
//     <whole size="12" place="0 -1.1"/>
//     <rows name="hair" looks="hair-#" locked="4"><view size="12" place="0 -1.1"/></rows>
//     <rows name="lips" looks="lips-#" guide="/Level/old-woman/made-up/hint-lips">
//       <view size="8" place="0 -2.77"/><brush tool="lipstick" areas="lips"/>       painted on
//     </rows>
//     <rows name="lashes" looks="lashes-#-open" painted="lashes-#-shut" ...>        on shut eyes
#include <string>
#include <vector>

#include "scenes/old_face/nose_offer.h"
#include "treatment/activity_level.h"

struct DressUpRow {
  std::string name;     // its buttons show the pictures of that name
  std::string looks;    // what she wears of it, see wear.h
  std::string painted;  // what is painted instead while her eyes are shut
  View view;            // from the first choice on
  int locked = 0;       // that one waits for a video
  bool adFollows = false;
  // ---- painted on, when the brush has a tool
  WashStep brush;
  Ref<Object> guide;                  // a dashed edge around the place
  Ref<Sprite> load;                   // what the tool has on it: of the choice's colour,
  std::vector<const Picture*> loads;  // or drawn for each choice
  Ref<Animator> opening;              // plays "Open" before the tool can be taken
  bool mayBeLeft = false;             // Next shows before it is painted
  static void Describe(auto& d) {
    d.Field("name", &DressUpRow::name);
    d.Field("looks", &DressUpRow::looks);
    d.Field("painted", &DressUpRow::painted);
    d.Field("view", &DressUpRow::view);
    d.Field("locked", &DressUpRow::locked);
    d.Field("adFollows", &DressUpRow::adFollows);
    d.Field("brush", &DressUpRow::brush);
    d.Field("guide", &DressUpRow::guide);
    d.Field("load", &DressUpRow::load);
    d.Field("loads", &DressUpRow::loads);
    d.Field("opening", &DressUpRow::opening);
    d.Field("mayBeLeft", &DressUpRow::mayBeLeft);
  }
};

class DressUp : public Step {
 public:
  Ref<Object> treated, person;  // as she was, and as she will be
  std::string pictures;         // how the names of the buttons' pictures begin
  View whole;                   // all of her
  std::vector<DressUpRow> rows;
  Ref<NoseOffer> offer;
  View offered;  // where the offer waits after the last row
  static void Describe(auto& d) {
    Step::Describe(d);
    d.Field("treated", &DressUp::treated);
    d.Field("person", &DressUp::person);
    d.Field("pictures", &DressUp::pictures);
    d.Field("whole", &DressUp::whole);
    d.Field("rows", &DressUp::rows);
    d.Field("offer", &DressUp::offer);
    d.Field("offered", &DressUp::offered);
  }

  void OnCheck(std::vector<std::string>& faults) const override;

 protected:
  Routine Script() override;
  void Ended() override;

 private:
  Routine PlayRow(const DressUpRow* row);
  void ShowRow();
  void Lock(int look);
  void Take(int look);
  Routine Paint(int look);
  void Load(int look, const Object& colour);
  void EndBrush();
  Routine TakeOffer();
  void GiveWay();
  void ComeBack();
  Routine Crown();
  const Picture* ButtonPicture(const DressUpRow& row, int look) const;

  const DressUpRow* row = nullptr;  // none before the first and after the last
  int worn = 0;                     // of this row
  bool mayGoOn = false;             // something of it was put on
  bool isCrowned = false;
  bool givesWay = false;  // to the offer
  bool hadNext = false;   // the button was seen then
  Routine painting, offering;
};
