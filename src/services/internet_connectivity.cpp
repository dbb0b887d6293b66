/*
 * Asks the ads manager to try the connection again and, if the panel is still active afterwards,
 * switches its text and plays a sound.
 */
#include "services/internet_connectivity.h"

#include "engine/sound/sound.h"
#include "engine/world/world.h"
#include "services/ads_manager.h"

void InternetConnectivity::OnTryAgainButtonPressed() {
  AdsManager::Instance->TryAgainInternetConnectivity();
  if (!Owner().Active()) return;
  Say(true);
  Owner().Home().sounds->PlayOnce("not-available");
}

void InternetConnectivity::Say(bool triedAgain) {
  // Either text may be left unset.
  if (advice) advice->SetActive(!triedAgain);
  if (stillNone) stillNone->SetActive(triedAgain);
}
