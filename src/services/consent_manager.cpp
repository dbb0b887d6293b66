/*
 * Hands the age chosen on a slider to the ads manager together with the consent, and opens the two
 * legal pages whose addresses that manager holds.
 */
#include "services/consent_manager.h"

#include "services/ads_manager.h"
#include "simulated/phone.h"

void ConsentManager::OnSliderValueChange(float value) {
  ageCounter->SetNumber(value);
  ageCounter->text += " Year(s) old";
  // The cast drops the fraction, so 12.9 counts as 12.
  _userAge = int(value);
  continueButton->interactable = value > 0;
}

void ConsentManager::OnConsentButtonPressed() {
  AdsManager::Instance->OnConsentUser(true, _userAge);
  consentDialogue->SetActive(false);
}

void ConsentManager::OnPrivacyPolicyButtonClicked() {
  Phone::Live().OpenUrl(AdsManager::Instance->privacyPolicyLink);
}
void ConsentManager::OnTermsOfUserButtonClicked() {
  Phone::Live().OpenUrl(AdsManager::Instance->termOfUseLink);
}
