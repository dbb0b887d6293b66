/*
 * Gives each entry of the table its own AudioSource on an object that survives scene changes, then
 * plays and stops them by name or position. The mute flag is consulted only in Play; the music
 * switch and sounds started at creation do not look at it.
 */
#include "shell/audio_manager.h"

#include "engine/base/log.h"
#include "services/sole_instance.h"

void AudioManager::OnCreate() {
  // A later copy must stop here, before it adds sources to an object that is going away.
  if (!ClaimOrRemoveObject(instance, *this)) return;
  Owner().KeepAcrossScenes();
  for (Sound& sound : sounds) {
    AudioSource& source = Owner().Add<AudioSource>();
    source.clip = sound.clip;
    source.volume = sound.volum;
    source.loop = sound.loop;
    sound.source = &source;
    if (sound.playOnAwake) source.Play();
  }
}

AudioSource* AudioManager::Find(const std::string& name) {
  for (const Sound& sound : sounds) {
    // With duplicate names the first entry wins.
    if (sound.name == name) return sound.source.Get();
  }
  LogError("Sound " + name + " not found");
  return nullptr;
}

void AudioManager::Play(const std::string& name) {
  AudioSource* source = Find(name);
  if (source && !isSoundMute) source->Play();
}

void AudioManager::Stop(const std::string& name) {
  if (AudioSource* source = Find(name)) source->Stop();
}

void AudioManager::BgController(bool play) {
  if (sounds.empty()) return;
  if (play) {
    sounds[0].source->Play();
  } else {
    sounds[0].source->Stop();
  }
}

void AudioManager::KillAllSounds() {
  for (size_t i = 1; i < sounds.size(); ++i) sounds[i].source->Stop();
}
