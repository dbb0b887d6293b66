/*
 * Keeps a list of voices, the sounds now playing, and brings the mixer into line with it on each
 * Update. A source's Play and PlayOnce both go through Sounds::Start, which picks a take, records
 * it, reads its length from the file and, with a device open, adds a voice. Clips longer than
 * kTuneSeconds share the one music stream and begin in UpdateTune, while shorter ones take a mixer
 * channel at once. A source's end is reckoned from that length and the world's real time, so
 * IsPlaying needs no device.
 */
#include "engine/sound/sound.h"

#include <SDL.h>
#include <SDL_mixer.h>

#include <algorithm>
#include <cmath>
#include <cstring>
#include <fstream>
#include <limits>

#include "engine/base/log.h"
#include "engine/world/check.h"
#include "engine/world/world.h"

namespace {
constexpr int kChannels = 64;
constexpr int kFadeMilliseconds = 60;
constexpr float kTuneSeconds = 20;  // longer ones are tunes
constexpr float kSilentDecibels = -80;
constexpr size_t kMostPlayed = 10000;  // remembered

std::filesystem::path FileOf(const std::string& clip) {
  return World::Live().options.assets / "sounds" / (clip + ".ogg");
}

// An Ogg Vorbis file tells its sample rate in its first packet and the number of samples at the
// head of its last page.
float ReadLength(const std::filesystem::path& path) {
  std::ifstream file(path, std::ios::binary | std::ios::ate);
  if (!file) return 0;
  // An Ogg page has at most 27 + 255 + 255 * 255 = 65307 bytes, so a tail of that size holds the
  // whole last page.
  constexpr std::streamoff kHead = 128, kLongestPage = 65307;
  const std::streamoff size = file.tellg();
  const auto read = [&](std::streamoff from, std::streamoff count) {
    std::string part(std::min(count, size - from), '\0');
    file.seekg(from);
    file.read(part.data(), part.size());
    return part;
  };
  const std::string head = read(0, kHead);
  const std::string tail = read(std::max<std::streamoff>(0, size - kLongestPage), kLongestPage);
  const size_t packet = head.find("\1vorbis"), page = tail.rfind("OggS");
  uint32_t rate = 0;
  int64_t samples = 0;
  // Counted from the start of each mark: 7 bytes of "\1vorbis", 4 of version and 1 of channels
  // come before the rate; "OggS", a version byte and a flag byte come before the sample count.
  constexpr size_t kToRate = 12, kToSamples = 6;
  if (packet == head.npos || packet + kToRate + sizeof rate > head.size()) return 0;
  if (page == tail.npos || page + kToSamples + sizeof samples > tail.size()) return 0;
  std::memcpy(&rate, head.data() + packet + kToRate, sizeof rate);
  std::memcpy(&samples, tail.data() + page + kToSamples, sizeof samples);
  // 441000 samples at a rate of 44100 give 10 seconds. A damaged header gives 0, which callers
  // take for a missing sound.
  return rate == 0 || samples < 0 ? 0 : float(double(samples) / rate);
}

// Turns decibels into a factor: -20 gives 0.1, and anything above 0 counts as 0, so a group can't
// be made louder than full.
float Gain(float decibels) {
  return decibels <= kSilentDecibels ? 0 : std::pow(10.0f, std::min(decibels, 0.0f) / 20);
}

std::optional<SoundGroup> ToGroup(const std::string& name) {
  std::vector<std::string> names;
  for (const auto& [known, group] : namesOf<SoundGroup>) {
    if (known == name) return group;
    names.push_back(known);
  }
  LogError(UnknownName("sound group", name, names));
  return std::nullopt;
}
}  // namespace

// ---- what is heard

struct Sounds::Device {
  struct Voice {
    long id;
    int channel;  // kTune for a tune
    std::string clip;
    bool loop;
    Ref<AudioSource> source;  // gives its volume while it is there
    float volume;
    SoundGroup group;
    bool paused = false;
  };
  static constexpr int kTune = -1;

  std::vector<Voice> voices;  // oldest first
  std::map<std::string, Mix_Chunk*> chunks;
  Mix_Music* tune = nullptr;
  // Ids start at 1, so 0 can stand for no tune here and for no voice in a source.
  long lastId = 0, heardTune = 0;  // voices by id

  // A Device exists only once both steps have succeeded, so its destructor can close both without
  // asking. The failing second step has to undo the first itself.
  static std::unique_ptr<Device> Open() {
    constexpr int kRate = 44100, kStereo = 2, kBuffer = 512;
    if (SDL_InitSubSystem(SDL_INIT_AUDIO) != 0) return nullptr;
    if (Mix_OpenAudio(kRate, AUDIO_S16SYS, kStereo, kBuffer) != 0) {
      SDL_QuitSubSystem(SDL_INIT_AUDIO);
      return nullptr;
    }
    Mix_AllocateChannels(kChannels);
    return std::make_unique<Device>();
  }
  ~Device() {
    // Everything is halted before its chunk or tune is freed, since the mixer reads from them
    // while they play.
    Mix_HaltChannel(-1);
    Mix_HaltMusic();
    for (auto& [name, chunk] : chunks) Mix_FreeChunk(chunk);
    if (tune) Mix_FreeMusic(tune);
    Mix_CloseAudio();
    SDL_QuitSubSystem(SDL_INIT_AUDIO);
  }

  // An id is returned even when no channel was free and no voice was kept; stopping such an id
  // finds nothing and does no harm.
  long Start(Voice voice, bool isTune, int loudness) {
    voice.id = ++lastId;
    voice.channel = isTune ? kTune : StartChannel(voice, loudness);
    if (isTune || voice.channel >= 0) voices.push_back(std::move(voice));
    return lastId;
  }

  int StartChannel(const Voice& voice, int loudness) {
    // A clip that fails to load stays in the map as null, so the file is tried only once.
    const auto [known, isNew] = chunks.try_emplace(voice.clip, nullptr);
    if (isNew) known->second = Mix_LoadWAV(FileOf(voice.clip).c_str());
    if (!known->second) return -1;
    for (int channel = 0; channel < kChannels; ++channel) {
      if (Mix_Playing(channel)) continue;
      // Set before playing, or the sound would begin at the loudness the channel had for the one
      // before.
      Mix_Volume(channel, loudness);
      return Mix_PlayChannel(channel, known->second, voice.loop ? -1 : 0);
    }
    return -1;  // one more would not be heard among so many
  }

  void Stop(long id) {
    std::erase_if(voices, [&](const Voice& voice) {
      if (voice.id != id) return false;
      if (voice.channel == kTune) return true;  // UpdateTune ends it
      // A paused channel doesn't go on with its fade and would stay taken, so it is halted
      // outright. A fading one still counts as playing, so StartChannel passes it over until it is
      // quiet.
      if (voice.paused) Mix_HaltChannel(voice.channel);
      else Mix_FadeOutChannel(voice.channel, kFadeMilliseconds);
      return true;
    });
  }

  void UpdateChannel(Voice& voice, int loudness, bool pause) {
    Mix_Volume(voice.channel, loudness);
    if (pause == voice.paused) return;
    voice.paused = pause;
    if (pause) Mix_Pause(voice.channel);
    else Mix_Resume(voice.channel);
  }

  // The latest tune is heard, after the one before has faded.
  void UpdateTune(const Voice* latest, int loudness, bool pause) {
    // Ends the heard tune when it was stopped or a later one has come.
    if (heardTune != 0 && (!latest || latest->id != heardTune)) {
      heardTune = 0;
      if (Mix_PausedMusic()) Mix_HaltMusic();
      else Mix_FadeOutMusic(kFadeMilliseconds);
    }
    if (!latest) return;
    if (heardTune == 0) {
      // The old tune is still fading: leave heardTune at 0 and try again on the next Update.
      if (Mix_PlayingMusic()) return;
      if (tune) Mix_FreeMusic(tune);
      tune = Mix_LoadMUS(FileOf(latest->clip).c_str());
      Mix_VolumeMusic(loudness);
      if (tune) Mix_PlayMusic(tune, latest->loop ? -1 : 1);
      // Set even if the file didn't load, so that it isn't tried on each Update; the next one
      // finds no music playing and drops the voice.
      heardTune = latest->id;
    }
    Mix_VolumeMusic(loudness);
    if (pause) Mix_PauseMusic();
    else if (Mix_PausedMusic()) Mix_ResumeMusic();
  }
};

Sounds::Sounds(bool openDevice) {
  if (!openDevice) return;
  device = Device::Open();
  if (!device) Log(std::string("no sound: ") + SDL_GetError());
}
Sounds::~Sounds() = default;

int Sounds::Loudness(float volume, SoundGroup group) const {
  // Volume 0.5 in a group at -20 decibels gives 0.5 * 0.1 * 128 = 6.4, rounded to 6.
  const float gain = Gain(decibels.at(group));
  return int(std::lround(Clamp01(volume) * gain * MIX_MAX_VOLUME));
}

void Sounds::Update() {
  if (!device) return;
  auto& voices = device->voices;
  // Drops voices that have ended; the mixer counts paused ones as playing, so they stay. A tune
  // that isn't the heard one is only waiting and stays too: once the later tune ends, it starts
  // again from its beginning.
  std::erase_if(voices, [&](const Device::Voice& voice) {
    return voice.channel == Device::kTune ? voice.id == device->heardTune && !Mix_PlayingMusic()
                                          : !Mix_Playing(voice.channel);
  });
  const Object* fullScreen = World::Live().fullScreen.Get();
  const Device::Voice* tune = nullptr;
  int tuneLoudness = 0;
  bool pauseTune = false;
  for (Device::Voice& voice : voices) {
    const AudioSource* source = voice.source.Get();
    // Once the source is gone, the voice goes on with the last volume it had.
    if (source) voice.volume = source->volume;
    const int loudness = Loudness(voice.volume, voice.group);
    // While something fills the screen, sounds from outside it pause, and so do those without a
    // source.
    const bool pause = fullScreen && !(source && source->Owner().IsWithin(fullScreen));
    if (voice.channel != Device::kTune) {
      device->UpdateChannel(voice, loudness, pause);
      continue;
    }
    // Voices stand oldest first, so the last tune met is the latest.
    tune = &voice;
    tuneLoudness = loudness;
    pauseTune = pause;
  }
  device->UpdateTune(tune, tuneLoudness, pauseTune);
}

// ---- what is told

void Sounds::SetGroupVolume(const std::string& name, float to) {
  if (const auto group = ToGroup(name)) decibels[*group] = to;
}

float Sounds::GroupVolume(const std::string& name) const {
  const auto group = ToGroup(name);
  return group ? decibels.at(*group) : kSilentDecibels;
}

float Sounds::Length(const std::string& clip) {
  // A length of 0 is remembered as well, which keeps the error to one for each clip.
  const auto [known, isNew] = lengths.try_emplace(clip, 0);
  if (isNew) {
    known->second = ReadLength(FileOf(clip));
    if (known->second == 0) LogError("there is no sound '" + clip + "'");
  }
  return known->second;
}

float Sounds::Start(const std::string& clips, float volume, SoundGroup group, bool loop,
                    AudioSource* source) {
  const std::vector<std::string> takes = SplitList(clips);
  if (takes.empty()) return 0;
  // Take, record and length are settled before the device is looked at, so a run without one draws
  // the same random numbers.
  const std::string& clip = takes[World::Live().RandomIndex(int(takes.size()))];
  // Dropping the older half at once spares moving the whole list for each new clip.
  if (played.size() == kMostPlayed) played.erase(played.begin(), played.begin() + kMostPlayed / 2);
  played.push_back(clip);
  const float length = Length(clip);
  if (device && length > 0) {
    const long voice = device->Start({0, 0, clip, loop, source, volume, group},
                                     length > kTuneSeconds, Loudness(volume, group));
    if (source) source->voice = voice;
  }
  return length;
}

void Sounds::PlayOnce(const std::string& clip, float volume) {
  Start(clip, volume, SoundGroup::GameSound, false, nullptr);
}

// ---- sources

void AudioSource::Play() {
  // Comes before the check, so a source that is switched off still falls silent, and one source
  // has at most one voice.
  Stop();
  if (!Running()) return;
  const float length = Owner().Home().sounds->Start(clip, volume, group, loop, this);
  // A loop whose file is missing has length 0 and ends at once instead of playing forever.
  endsAt = loop && length > 0 ? std::numeric_limits<double>::infinity()
                              : Owner().Home().realNow + length;
}

void AudioSource::PlayIfSilent() {
  if (!IsPlaying()) Play();
}

void AudioSource::Stop() {
  endsAt = 0;
  if (Sounds& sounds = *Owner().Home().sounds; sounds.device) sounds.device->Stop(voice);
}

bool AudioSource::IsPlaying() const { return Owner().Home().realNow < endsAt; }

void AudioSource::OnStart() {
  if (playOnStart) PlayIfSilent();
}

void AudioSource::OnDisable() { Stop(); }

void AudioSource::OnCheck(std::vector<std::string>& faults) const {
  for (const std::string& name : SplitList(clip))
    CheckFile(faults, "sound", "sounds", name, ".ogg");
}
