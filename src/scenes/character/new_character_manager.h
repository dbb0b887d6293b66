#pragma once
// On a character: exchanges the treated person for the one who gets her make-up.
#include "services/sole_instance.h"

class NewCharacterManager : public Sole<NewCharacterManager> {
 public:
  Ref<Object> simpleCharacter, makeUpCharacter;
  static void Describe(auto& d) {
    d.Field("simpleCharacter", &NewCharacterManager::simpleCharacter);
    d.Field("makeUpCharacter", &NewCharacterManager::makeUpCharacter);
    d.Operation("SwitchCharacter", &NewCharacterManager::SwitchCharacter);
  }
  void SwitchCharacter() {  // unseen, while the screen is black
    simpleCharacter->SetActive(false);
    makeUpCharacter->SetActive(true);
  }
};
