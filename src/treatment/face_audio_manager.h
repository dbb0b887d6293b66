#pragma once
// The sounds of the face scenes, by id: each is a child of this component's object that bears the id
// and has an AudioSource. Three of them are cheers and clicks, of which one is chosen at random.
//
//   FaceAudioManager::Instance->Play("Soap");
//
//   LoopingSound water("Hand Shower");       // as long as this lives
#include <string>
#include <string_view>

#include "services/sole_instance.h"

class FaceAudioManager : public Sole<FaceAudioManager> {
 public:
  void Play(std::string_view id);    // an unknown id plays nothing
  void Stop(std::string_view id);
  void PlayLevelCompleteAchievement() { Play("levelCompleteAchievement"); }
  void PlaySmallTaskCompleteAchievement() { Play("smallTaskAchievement"); }
  void PlayButtonClick() { Play("buttonClickOrItemSelect"); }
};

class LoopingSound {
 public:
  explicit LoopingSound(std::string id);
  ~LoopingSound();
  LoopingSound(const LoopingSound&) = delete;

 private:
  std::string id;
};
