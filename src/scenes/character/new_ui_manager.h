#pragma once
// What the character scene shows over its person, besides the panels that all play scenes share:
// the free gift, and who gets it.
#include <vector>

#include "engine/control/controls.h"
#include "engine/sound/sound.h"
#include "services/sole_instance.h"

class NewUiManager : public Sole<NewUiManager> {
 public:
  Ref<Object> finalScreen;
  Ref<Image> startIcon, endIcon;  // beside the coins that an activity pays
  Ref<Text> coinBarText;
  Ref<AudioSource> coinsSound;
  Ref<Object> premiumFreeBundle, premiumFreeBundleForWomen, premiumFreeBundleForMen;
  Ref<Image> characterImageForWomen, characterImageForMen;  // who gets the gift
  std::vector<const Picture*> characterIcons;               // by the level's number in this scene

  static void Describe(auto& d) {
    d.Field("finalScreen", &NewUiManager::finalScreen);
    d.Field("startIcon", &NewUiManager::startIcon);
    d.Field("endIcon", &NewUiManager::endIcon);
    d.Field("coinBarText", &NewUiManager::coinBarText);
    d.Field("coinsSound", &NewUiManager::coinsSound);
    d.Field("premiumFreeBundle", &NewUiManager::premiumFreeBundle);
    d.Field("premiumFreeBundleForWomen", &NewUiManager::premiumFreeBundleForWomen);
    d.Field("premiumFreeBundleForMen", &NewUiManager::premiumFreeBundleForMen);
    d.Field("characterImageForWomen", &NewUiManager::characterImageForWomen);
    d.Field("characterImageForMen", &NewUiManager::characterImageForMen);
    d.Field("characterIcons", &NewUiManager::characterIcons);
    d.Operation("OnHomeButtonPressed", &NewUiManager::OnHomeButtonPressed);
    d.Operation("Next", &NewUiManager::Next);
    d.Operation("OnClaimPressedOfPremiumFreeBundle",
                &NewUiManager::OnClaimPressedOfPremiumFreeBundle);
    d.Operation("OnCrossPressedOfPremiumFreeBundle",
                &NewUiManager::OnCrossPressedOfPremiumFreeBundle);
  }

  void UpdateCoinBar();
  void OpenFinalScreen();
  // Coins for an activity, between her looks before and after, if there are pictures of them.
  // `next` runs when the coins are collected and an ad, if one is ready, is over.
  void OpenActivityProgressionPanel(const Picture* before, const Picture* after, Action next);
  // `next` runs when the gift was claimed or refused.
  void OpenPremiumFreeBundle(bool forMen, Action next);

  // ---- buttons
  void OnHomeButtonPressed();
  void Next();  // the finish panel has paid
  void OnClaimPressedOfPremiumFreeBundle();
  void OnCrossPressedOfPremiumFreeBundle();

  void OnStart() override;
  void OnCheck(std::vector<std::string>& faults) const override;

 private:
  void CloseBundle();
  Action afterBundle;
};
