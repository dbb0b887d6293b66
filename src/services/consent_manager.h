#pragma once
// The consent dialog: the player's age, Continue, and the pages about privacy and terms.
#include "engine/control/controls.h"
#include "engine/world/component.h"

class ConsentManager : public Component {
 public:
  Ref<Text> ageCounter;
  Ref<Button> continueButton;   // can be pressed once the age is above 0
  Ref<Object> consentDialogue;  // hidden on Continue
  static void Describe(auto& d) {
    d.Field("ageCounter", &ConsentManager::ageCounter);
    d.Field("continueButton", &ConsentManager::continueButton);
    d.Field("consentDialogue", &ConsentManager::consentDialogue);
    d.Operation("OnSliderValueChange", &ConsentManager::OnSliderValueChange);
    d.Operation("OnConsentButtonPressed", &ConsentManager::OnConsentButtonPressed);
    d.Operation("OnPrivacyPolicyButtonClicked", &ConsentManager::OnPrivacyPolicyButtonClicked);
    d.Operation("OnTermsOfUserButtonClicked", &ConsentManager::OnTermsOfUserButtonClicked);
  }
  void OnSliderValueChange(float value);
  void OnConsentButtonPressed();
  void OnPrivacyPolicyButtonClicked();
  void OnTermsOfUserButtonClicked();

 private:
  int _userAge = 0;  // whole years
};

// A consent that only another platform asks for.
class ATTConsent : public Component {
 public:
  static void Describe(auto& d) {
    d.Operation("ShowIOSNativeConsent", &ATTConsent::ShowIOSNativeConsent);
  }
  void ShowIOSNativeConsent() {}
};
