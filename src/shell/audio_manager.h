#pragma once
// A table of sounds that scenes play by name. The first one is the background music.
#include <string>
#include <vector>

#include "engine/sound/sound.h"
#include "engine/world/component.h"

class AudioManager : public Component {
 public:
  static inline Ref<AudioManager> instance;

  struct Sound {
    std::string name, clip;
    float volum = 1;
    bool loop = false, playOnAwake = false;
    Ref<AudioSource> source;  // made when the table comes to life
    static void Describe(auto& d) {
      d.Field("name", &Sound::name);
      d.Field("clip", &Sound::clip);
      d.Field("volum", &Sound::volum);
      d.Field("loop", &Sound::loop);
      d.Field("playOnAwake", &Sound::playOnAwake);
    }
  };
  std::vector<Sound> sounds;
  bool isSoundMute = false;
  static void Describe(auto& d) {
    d.Field("sounds", &AudioManager::sounds);
    d.Field("isSoundMute", &AudioManager::isSoundMute);
    d.Operation("Play", &AudioManager::Play);
    d.Operation("Stop", &AudioManager::Stop);
    d.Operation("BgController", &AudioManager::BgController);
    d.Operation("KillAllSounds", &AudioManager::KillAllSounds);
  }

  void Play(const std::string& name);
  void Stop(const std::string& name);
  void BgController(bool play);  // the background music
  void KillAllSounds();          // all but the background music
  void OnCreate() override;

 private:
  AudioSource* Find(const std::string& name);  // null, with an error in the log, when there is none
};
