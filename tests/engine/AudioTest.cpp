/*
 * Checks what the audio reports about music and effects, with the parameter choosing whether a
 * sound device is present. The fixture builds a game, sets that choice and writes a tiny WAV file;
 * the tests then talk to the shared Audio. Where a test asks SDL_mixer what sounds, it first uses
 * Pass to move the clock and run the global scheduler.
 */
#include "engine/audio/Audio.h"

#include <gtest/gtest.h>
#include <SDL_mixer.h>

#include <cstdlib>
#include <filesystem>
#include <fstream>

#include "engine/base/Clock.h"
#include "engine/base/Desktop.h"
#include "engine/base/Game.h"
#include "engine/base/Scheduler.h"

namespace {

/// With a sound device and without one, the game gets the same answers.
class AudioTest : public testing::TestWithParam<bool> {
 protected:
  Game game;
  // The process id keeps test runs at the same time from writing or removing each other's file.
  const std::string sound =
      std::filesystem::temp_directory_path() / ("palace-" + std::to_string(getpid()) + ".wav");

  AudioTest() {
    setenv("SDL_AUDIODRIVER", "dummy", 1);
    The<Desktop>().isPresent = GetParam();
    // The length is given because the header holds zero bytes, at which a plain C string would
    // end.
    const std::string header(
        "RIFF\x2C\0\0\0WAVEfmt \x10\0\0\0\1\0\1\0\x44\xAC\0\0\x88\x58\1\0\2\0\x10\0data\x08\0\0\0", 44);
    std::ofstream(sound, std::ios::binary) << header << std::string(8, '\0');
  }
  ~AudioTest() override { std::filesystem::remove(sound); }

  static void Pass(Clock::Milliseconds time) {
    The<Clock>().Advance(time);
    The<GlobalScheduler>().Run();
  }
};

TEST_P(AudioTest, RemembersWhatThePlayerHears) {
  Audio& audio = The<Audio>();
  audio.PlayMusic(sound);
  audio.PauseMusic();
  EXPECT_EQ(audio.GetMusic(), sound);
  EXPECT_TRUE(audio.IsMusicPaused());
  audio.SetSilent(true);
  // A new piece is remembered even when silent and without a file, and it takes back the earlier
  // pause.
  audio.PlayMusic("/no/such/file.mp3");
  EXPECT_EQ(audio.GetMusic(), "/no/such/file.mp3");
  EXPECT_FALSE(audio.IsMusicPaused());
  audio.PlayMusic("");
  EXPECT_EQ(audio.GetMusic(), "");

  audio.PlayEffect(sound);
  audio.PlayEffect(sound);
  // An empty name leaves the last effect as it was.
  audio.PlayEffect("");
  EXPECT_EQ(audio.GetLastEffect(), sound);
  audio.PlayEffect("/no/such/file.wav");
  audio.StopAllEffects();
  EXPECT_EQ(audio.GetLastEffect(), "");
}

TEST_P(AudioTest, NothingSoundsInAHiddenWindow) {
  Audio& audio = The<Audio>();
  audio.PlayMusic(sound);
  Pass(500);
  audio.SetHidden(true);
  // Resuming must not break through the hiding: with a device the music stays paused until the
  // window is shown again.
  audio.ResumeMusic();
  audio.PlayEffect(sound);
  EXPECT_EQ(Mix_PausedMusic(), GetParam());
  EXPECT_EQ(audio.GetLastEffect(), "");
  audio.SetHidden(false);
  EXPECT_FALSE(Mix_PausedMusic());
}

TEST_P(AudioTest, TheNextMusicBeginsAfterTheFade) {
  Audio& audio = The<Audio>();
  for (int piece = 0; piece < 2; ++piece) {
    audio.PlayMusic(sound);
    Pass(500);
    EXPECT_EQ(Mix_PlayingMusic() != 0, GetParam());
  }
  audio.StopMusic();
  // This piece is still waiting for the fade when the next stop comes, which must take it out of
  // the queue.
  audio.PlayMusic(sound);
  audio.StopMusic();
  Pass(500);
  EXPECT_NE(Mix_FadingMusic(), MIX_FADING_IN) << "nothing begins that was stopped before its turn";
}

INSTANTIATE_TEST_SUITE_P(Devices, AudioTest, testing::Bool());

}  // namespace
