#pragma once
// The sounds of a play scene, by id: each is a child of this component's object that bears the id
// and has an AudioSource. Of those with several clips one is chosen at random.
//
//   <object name="Sounds">
//     <FaceAudioManager/>
//     <object name="Soap"><AudioSource clip="soap" loop="true"/></object>
//     ...
//   FaceAudioManager::Instance->Play("Soap");
//
// Every scene needs these for the words of scripts: "Any Object Comes in Screen",
// "buttonClickOrItemSelect", "smallTaskAchievement", "levelCompleteAchievement".
//
//   LoopingSound water("Hand Shower");       // as long as this lives
#include <string>
#include <string_view>

#include "services/sole_instance.h"

class FaceAudioManager : public Sole<FaceAudioManager> {
 public:
  void Play(std::string_view id);  // an unknown id is logged and plays nothing
  void Stop(std::string_view id);
};

class LoopingSound {
 public:
  explicit LoopingSound(std::string id);
  ~LoopingSound();
  LoopingSound(const LoopingSound&) = delete;

 private:
  std::string id;
};
