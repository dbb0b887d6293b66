#include "treatment/face_audio_manager.h"

#include "engine/sound.h"

void FaceAudioManager::Play(std::string_view id) {
  for (Object* sound : Owner().Children()) {
    if (sound->name == id) sound->Get<AudioSource>()->Play();
  }
}

void FaceAudioManager::Stop(std::string_view id) {
  for (Object* sound : Owner().Children()) {
    if (sound->name == id) sound->Get<AudioSource>()->Stop();
  }
}

LoopingSound::LoopingSound(std::string id) : id(std::move(id)) {
  if (FaceAudioManager::Instance) FaceAudioManager::Instance->Play(this->id);
}
LoopingSound::~LoopingSound() {
  if (FaceAudioManager::Instance) FaceAudioManager::Instance->Stop(id);
}
