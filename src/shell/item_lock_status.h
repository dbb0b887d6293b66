#pragma once
// The lock over an item, opened once and for ever by a video. It lies on the item's button and
// takes its press; tagged "Temporary", its press opens the scene's offer:
//
//   <object name="lock" tag="Temporary">
//     <Image picture="controls:item-locked"/><ItemLockStatus_personal/>
//     <Button onClick=".OpenRewardPanel"/>
//   </object>
//
// The names of the lock and of the three objects around it are the key by which it is remembered:
// give each item a name of its own, and never rename one.
#include <string>

#include "engine/world/component.h"
#include "shell/video_offer.h"

class ItemLockStatus_personal : public Component {
 public:
  bool isItemUnlocked = false;
  Gift gift;  // what the offer says and shows
  static void Describe(auto& d) {
    d.Field("isItemUnlocked", &ItemLockStatus_personal::isItemUnlocked);
    d.Field("gift", &ItemLockStatus_personal::gift);
    d.Operation("UnlockItem", &ItemLockStatus_personal::UnlockItem);
    d.Operation("OpenRewardPanel", &ItemLockStatus_personal::OpenRewardPanel);
  }
  void UnlockItem();
  void OpenRewardPanel();
  void OnEnable() override;

 private:
  std::string Key() const;
};
