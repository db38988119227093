/*
 * Checks which file the music manager hands to the audio layer when music is switched off,
 * repeated or stopped, and when the game runs on a phone. Small files with placeholder text are
 * enough for that, as the tests compare names alone. The last test is different: it opens a real
 * mixer and loads the sounds the game ships with.
 */
#include "common/YRMusicManager.h"

#include <SDL_mixer.h>

#include <cstdlib>
#include <fstream>
#include <nlohmann/json.hpp>

#include "common/YRFileUtils.h"
#include "core/HandOver.h"
#include "define/Sounds.h"
#include "engine/audio/Audio.h"
#include "framework/LogicManager.h"
#include "platform/device/ZAVPlatformUtil.h"
#include "platform/files/FileUtil.h"
#include "platform/files/Folders.h"
#include "tests/GameTest.h"

namespace {

/// The sound files lie in the writable folder, as a patch would bring them.
class MusicManagerTest : public GameTest {
 protected:
  MusicManagerTest() {
    FileUtil::SetLoadFromWriteablePath(true);
    for (const char* file : {"a.mp3", "b.mp3", "c.wav"}) Deliver(file);
  }
  static void Deliver(std::string_view sound) {
    const auto path = The<Folders>().writable / "MIRELOT_M_RES" / sound;
    std::filesystem::create_directories(path.parent_path());
    std::ofstream(path) << "sound";
  }
  // Compares the bare file name, so the folder a sound was found in plays no part.
  static std::string Playing() { return std::filesystem::path(The<Audio>().GetMusic()).filename(); }
  static std::string LastEffect() { return std::filesystem::path(The<Audio>().GetLastEffect()).filename(); }
};

TEST_F(MusicManagerTest, RemembersTheChoiceWhileMusicIsOff) {
  YRMusicManager::PlayMusic("a.mp3");
  EXPECT_EQ(Playing(), "a.mp3");
  YRFileUtils::setMusicOn(false);
  YRMusicManager::StopMusic();
  // While music is off this must start nothing but still replace a.mp3 as the remembered choice.
  YRMusicManager::PlayMusic("b.mp3");
  EXPECT_EQ(Playing(), "");
  YRFileUtils::setMusicOn(true);
  YRMusicManager::PlayLastMusic();
  EXPECT_EQ(Playing(), "b.mp3");
}

TEST_F(MusicManagerTest, TheSameMusicGoesOnUnlessItWasStopped) {
  YRMusicManager::PlayMusic("a.mp3");
  // Goes past the manager, which still believes that a.mp3 is playing. If the next call started
  // the music anew, the mark would be overwritten.
  The<Audio>().PlayMusic("marked");
  YRMusicManager::PlayMusic("a.mp3");
  EXPECT_EQ(Playing(), "marked") << "it must not start anew";
  YRMusicManager::StopMusic();
  YRMusicManager::PlayMusic("a.mp3");
  EXPECT_EQ(Playing(), "a.mp3");
}

TEST_F(MusicManagerTest, APhoneTakesTheSmallerFileWhereThereIsOne) {
  The<Device>().type = "android";
  YRMusicManager::PlayEffect("c.wav");
  EXPECT_EQ(LastEffect(), "c.wav");
  // There is an a.mp3 but no a.wav, so the phone gets the former. For c.wav no mp3 exists, and the
  // name stays as asked.
  YRMusicManager::PlayEffect("a.wav");
  EXPECT_EQ(LastEffect(), "a.mp3");
}

TEST_F(MusicManagerTest, ClicksSoundByThemselves) {
  using namespace YRDefine::MusicEffectType;  // NOLINT
  Deliver(Mirelot_SE_001_Button);
  AtHandOver::Run();
  ZAVLogicUtil::OpenLogic(YRDefine::View("UICommonTips"), nullptr);
  // Nothing here plays a sound; the tap on an ordinary button has to do so.
  Tap("btn_ok");
  EXPECT_EQ(The<Audio>().GetLastEffect(), YRMusicManager::GetFullPath(Mirelot_SE_001_Button));
  // Without this, two empty paths would count as equal above.
  EXPECT_NE(The<Audio>().GetLastEffect(), "");
}

TEST_F(MusicManagerTest, EverySoundOfTheGameCanBePlayed) {
  // Has to be set before the mixer opens; SDL then needs no sound device.
  setenv("SDL_AUDIODRIVER", "dummy", 1);
  ASSERT_EQ(Mix_OpenAudio(44100, MIX_DEFAULT_FORMAT, 2, 2048), 0);
  // Looks for the shipped files instead of the placeholders from the constructor, which no decoder
  // could read.
  FileUtil::SetLoadFromWriteablePath(false);
  std::vector<std::string> sounds{"core/update.ogg"};
  const auto defines = nlohmann::json::parse(std::ifstream(The<Folders>().resources / "defines.json"));
  for (const char* kind : {"MusicType", "MusicEffectType"})
    for (const auto& sound : defines.at(kind)) sounds.push_back(sound);
  for (const std::string& sound : sounds) {
    Mix_Music* const music = Mix_LoadMUS(YRMusicManager::GetFullPath(sound).c_str());
    // Goes on after a failure, so one run names all sounds that cannot be loaded.
    EXPECT_TRUE(music) << sound;
    Mix_FreeMusic(music);
  }
  Mix_CloseAudio();
}

}  // namespace
