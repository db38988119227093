#include "engine/audio/Audio.h"

#include <SDL_mixer.h>

#include <map>

#include "engine/base/Desktop.h"
#include "engine/base/Game.h"

struct Audio::Device {
  static constexpr int effectsAtATime = 16;

  bool isOpen = Mix_OpenAudio(44100, MIX_DEFAULT_FORMAT, 2, 2048) == 0;
  std::map<std::string, Mix_Chunk*, std::less<>> effects;  // short ones: each file is read once
  std::string musicPath;
  Mix_Music* music = nullptr;

  Device() { Mix_AllocateChannels(effectsAtATime); }
  ~Device() {
    Mix_HaltChannel(-1);
    for (const auto& [path, effect] : effects) Mix_FreeChunk(effect);
    Mix_FreeMusic(music);
    if (isOpen) Mix_CloseAudio();
  }
  Device(const Device&) = delete;
  Device& operator=(const Device&) = delete;

  Mix_Music* LoadMusic(const std::string& path) {
    if (path == musicPath) return music;
    Mix_FreeMusic(music);
    musicPath = path;
    return music = Mix_LoadMUS(path.c_str());
  }

  Mix_Chunk* LoadEffect(const std::string& path) {
    auto effect = effects.find(path);
    if (effect == effects.end()) effect = effects.emplace(path, Mix_LoadWAV(path.c_str())).first;
    return effect->second;
  }

  static void SetMusicVolume(bool silent) { Mix_VolumeMusic(silent ? 0 : MIX_MAX_VOLUME); }
};

Audio::Audio() = default;
Audio::~Audio() = default;

Audio::Device* Audio::Open() {
  if (!device && The<Desktop>().isPresent) {
    device = std::make_unique<Device>();
    device->SetMusicVolume(silent);
  }
  return device && device->isOpen ? device.get() : nullptr;
}

void Audio::PlayMusic(std::string_view path, bool loop) {
  StopMusic();
  music = path;
  if (music.empty()) return;
  Device* open = Open();
  if (Mix_Music* loaded = open ? open->LoadMusic(music) : nullptr) Mix_PlayMusic(loaded, loop ? -1 : 0);
}

void Audio::StopMusic() {
  music.clear();
  paused = false;
  if (device) Mix_HaltMusic();
}

void Audio::PauseMusic() {
  paused = true;
  if (device) Mix_PauseMusic();
}

void Audio::ResumeMusic() {
  paused = false;
  if (device) Mix_ResumeMusic();
}

void Audio::PlayEffect(std::string_view path) {
  if (path.empty()) return;
  lastEffect = path;
  Device* open = Open();
  if (Mix_Chunk* loaded = open ? open->LoadEffect(lastEffect) : nullptr) Mix_PlayChannel(-1, loaded, 0);
}

void Audio::StopAllEffects() {
  lastEffect.clear();
  if (device) Mix_HaltChannel(-1);
}

void Audio::SetSilent(bool on) {
  silent = on;
  if (device) device->SetMusicVolume(silent);
}
