/*
 * Opens a panel and, if it holds an offer, fills in the gift's words and picture.
 */
#include "shell/video_offer.h"

void VideoOffer::Show(Object& panel, const Gift& gift) {
  panel.SetActive(true);
  VideoOffer* offer = panel.GetBelow<VideoOffer>();
  if (!offer) return;
  // Kept from the first showing, so that a gift without a picture does not inherit the one shown
  // before it.
  if (!offer->usual) offer->usual = offer->picture->picture;
  offer->words->text = gift.words;
  offer->picture->picture = gift.picture ? gift.picture : offer->usual;
}
