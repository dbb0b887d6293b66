/*
 * Finds a sound by its id below its own object and plays or stops it; a LoopingSound does both, at
 * the start and end of its life.
 */
#include "treatment/face_audio_manager.h"

#include "engine/base/log.h"
#include "engine/sound/sound.h"

void FaceAudioManager::Play(std::string_view id) {
  if (Object* sound = Owner().Find(id)) sound->Get<AudioSource>()->Play();
  else LogError("there is no sound '" + std::string(id) + "'");
}

void FaceAudioManager::Stop(std::string_view id) {
  if (Object* sound = Owner().Find(id)) sound->Get<AudioSource>()->Stop();
}

LoopingSound::LoopingSound(std::string id) : id(std::move(id)) {
  // The parameter has been moved from, so the member must be read through `this`. An empty id
  // means no sound, and is not logged as unknown.
  if (FaceAudioManager::Instance && !this->id.empty()) FaceAudioManager::Instance->Play(this->id);
}
LoopingSound::~LoopingSound() {
  if (FaceAudioManager::Instance && !id.empty()) FaceAudioManager::Instance->Stop(id);
}
