#pragma once
// Sounds: assets/sounds/NAME.ogg played by sources that belong to a group. Without a sound device,
// as in tests, everything behaves the same, silently.
//
// Short sounds are decoded once and kept. Tunes are read while they play, one at a time: a later
// one silences the one before until it ends.
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "engine/world/component.h"

enum class SoundGroup { GameSound, GameMusic };
template <>
inline const EnumNames<SoundGroup> namesOf<SoundGroup> = {{"GameSound", SoundGroup::GameSound},
                                                          {"GameMusic", SoundGroup::GameMusic}};

class AudioSource : public Component {
 public:
  std::string clip;  // the file's name; several with commas: one at random
  SoundGroup group = SoundGroup::GameSound;
  float volume = 1;  // may change while it plays
  bool loop = false;
  bool playOnStart = false;

  static void Describe(auto& d) {
    d.Field("clip", &AudioSource::clip);
    d.Field("group", &AudioSource::group);
    d.Field("volume", &AudioSource::volume);
    d.Field("loop", &AudioSource::loop);
    d.Field("playOnStart", &AudioSource::playOnStart);
    d.Operation("Play", &AudioSource::Play);
    d.Operation("PlayIfSilent", &AudioSource::PlayIfSilent);
    d.Operation("Stop", &AudioSource::Stop);
    d.Operation("SetVolume", &AudioSource::SetVolume);
  }
  void Play();  // from the start; nothing while it is switched off
  void PlayIfSilent();
  void Stop();  // fades out in 60 ms
  bool IsPlaying() const;
  void SetVolume(float to) { volume = to; }

  void OnStart() override;
  void OnDisable() override;  // stops
  void OnCheck(std::vector<std::string>& faults) const override;

 private:
  friend class Sounds;
  double endsAt = 0;  // in real time, known without a device too
  long voice = 0;     // the device's, of the sound started last
};

class Sounds {
 public:
  explicit Sounds(bool openDevice);
  ~Sounds();
  void PlayOnce(const std::string& clip, float volume = 1);  // with no source of its own
  // The two exposed volumes, in decibels: 0 full, -80 silent. They last for the whole run.
  void SetGroupVolume(const std::string& name, float decibels);
  float GroupVolume(const std::string& name) const;
  void Update();                          // after volumes changed and sources ended
  float Length(const std::string& clip);  // seconds; 0, logged once, when there is no such file
  std::vector<std::string> played;        // every clip started, newest last; for tests

 private:
  friend class AudioSource;
  struct Device;
  // Starts one of the clips named and returns its length.
  float Start(const std::string& clips, float volume, SoundGroup group, bool loop,
              AudioSource* source);
  int Loudness(float volume, SoundGroup group) const;  // for the device

  std::unique_ptr<Device> device;  // null when there is none
  std::map<SoundGroup, float> decibels{{SoundGroup::GameSound, 0}, {SoundGroup::GameMusic, 0}};
  std::map<std::string, float> lengths;
};
