#pragma once

#include <memory>
#include <string>
#include <string_view>

#include "engine/base/Scheduler.h"

/// The game's sound: one background music and one-shot effects, by the full path of their files. The sound
/// device is opened when something is first heard. Without a device or a file nothing sounds, but the
/// answers below stay the same, so a test can ask what a player would hear.
class Audio {
 public:
  Audio();
  ~Audio();

  /// Starts from the beginning, once what played before has faded; "" plays nothing.
  void PlayMusic(std::string_view path, bool loop = true);
  /// The file stays loaded: playing it again starts at once.
  void StopMusic();
  void PauseMusic();
  void ResumeMusic();
  /// What plays now, "" when nothing does.
  const std::string& GetMusic() const { return music; }
  bool IsMusicPaused() const { return paused; }

  void PlayEffect(std::string_view path);
  void StopAllEffects();
  /// The effect that was started last, "" since all were stopped.
  const std::string& GetLastEffect() const { return lastEffect; }

  /// The music goes on unheard. Effects still sound: the player has a switch of their own for them.
  void SetSilent(bool on);
  bool IsSilent() const { return silent; }
  /// In a hidden window the music waits, and no effect begins.
  void SetHidden(bool on);

 private:
  struct Device;
  std::unique_ptr<Device> device;
  std::string music, lastEffect;
  Scheduler::Id nextMusic = 0;  // waits for its turn
  bool paused = false, silent = false, hidden = false;

  /// Nothing where there is no sound device.
  Device* Open();
  void LetMusicWait();
};
