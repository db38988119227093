/*
 * Plays one piece of music and short effects through SDL_mixer, and keeps `music`, `lastEffect`
 * and the flags apart from the device, so that they answer without one. `PlayMusic` fades out the
 * old piece and leaves the new one to a timer, which opens the device if need be. `Open` creates
 * the device on first use; stopping, pausing or muting does not.
 */
#include "engine/audio/Audio.h"

#include <SDL_mixer.h>

#include <map>
#include <utility>

#include "engine/base/Desktop.h"
#include "engine/base/Game.h"

struct Audio::Device {
  static constexpr int effectsAtATime = 16;
  static constexpr int fadeOut = 400, fadeIn = 250;  // milliseconds

  bool isOpen = Mix_OpenAudio(44100, MIX_DEFAULT_FORMAT, 2, 2048) == 0;
  std::map<std::string, Mix_Chunk*, std::less<>> effects;  // short ones: each file is read once
  std::string musicPath;
  Mix_Music* music = nullptr;

  Device() { Mix_AllocateChannels(effectsAtATime); }
  // Channels stop before their chunks are freed, and everything is freed before the mixer closes.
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

  // A file that fails to load stays in the map as null, so it is not read again.
  Mix_Chunk* LoadEffect(const std::string& path) {
    auto effect = effects.find(path);
    if (effect == effects.end()) effect = effects.emplace(path, Mix_LoadWAV(path.c_str())).first;
    return effect->second;
  }

  // Music that is paused or at volume 0 ends at once, and a fade already under way is not begun
  // anew.
  static void FadeOut() {
    if (Mix_PausedMusic() || Mix_VolumeMusic(-1) == 0)
      Mix_HaltMusic();
    else if (Mix_FadingMusic() != MIX_FADING_OUT)
      Mix_FadeOutMusic(fadeOut);
  }

  void Start(const std::string& path, bool loop) {
    Mix_HaltMusic();
    if (Mix_Music* loaded = LoadMusic(path)) Mix_FadeInMusic(loaded, loop ? -1 : 0, fadeIn);
  }

  static void SetMusicVolume(bool silent) { Mix_VolumeMusic(silent ? 0 : MIX_MAX_VOLUME); }
};

Audio::Audio() = default;
Audio::~Audio() = default;

// A device that failed to open is kept too, so opening is not tried again.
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
  if (!The<Desktop>().isPresent) return;
  // The mixer would hold up the whole game until a fade is over, and the game's first picture until it is
  // open.
  constexpr double firstPicture = 0.1;  // seconds
  // Comes after `StopMusic`, so music still playing here is fading: 400 / 1000.0 gives a wait of
  // 0.4 s.
  const double pause = !device ? firstPicture : Mix_PlayingMusic() ? Device::fadeOut / 1000.0 : 0;
  nextMusic = The<GlobalScheduler>().Once(pause, [this, loop] {
    if (Device* open = Open()) open->Start(music, loop);
    // Applies a pause or a hidden window that came during the wait.
    LetMusicWait();
  });
}

void Audio::StopMusic() {
  music.clear();
  paused = false;
  The<GlobalScheduler>().Cancel(std::exchange(nextMusic, 0));
  if (device) device->FadeOut();
}

// The two reasons are independent: music paused by the game stays paused when the window shows
// again.
void Audio::LetMusicWait() {
  if (device) paused || hidden ? Mix_PauseMusic() : Mix_ResumeMusic();
}

void Audio::PauseMusic() {
  paused = true;
  LetMusicWait();
}

void Audio::ResumeMusic() {
  paused = false;
  LetMusicWait();
}

void Audio::PlayEffect(std::string_view path) {
  if (path.empty() || hidden) return;
  lastEffect = path;
  Device* open = Open();
  // -1 takes any free channel; with all 16 busy the effect is dropped.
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

void Audio::SetHidden(bool on) {
  if (std::exchange(hidden, on) == on) return;
  LetMusicWait();
  if (device && hidden) Mix_HaltChannel(-1);
}
