/*
 * Remembers which background music was chosen and hands sounds to the audio engine as far as the
 * player's switches allow. The choice is recorded even while music is off, so that PlayLastMusic
 * can start it later. Music and effects both find their file through GetFullPath.
 */
#include "common/YRMusicManager.h"

#include <filesystem>

#include "common/YRFileUtils.h"
#include "define/Sounds.h"
#include "engine/audio/Audio.h"
#include "engine/base/Game.h"
#include "framework/LogicManager.h"
#include "platform/device/ZAVPlatformUtil.h"
#include "platform/files/FileUtil.h"

namespace {

/// The choice outlasts a time with the music switched off.
struct ChosenMusic {
  // The name as the caller gave it, not a path; empty until the first choice.
  std::string curMusicType;
  bool music_stoped = false;
};

void StartMusic(std::string_view sound) {
  if (YRFileUtils::getMusicOn()) The<Audio>().PlayMusic(YRMusicManager::GetFullPath(sound));
}

std::string FullPathIfThere(const std::filesystem::path& relative) {
  std::string path = FileUtil::RelativePathToFullPath(relative.native());
  return FileUtil::CheckFileExistWithFullPath(path) ? path : "";
}

}  // namespace

namespace YRMusicManager {

void PlayMusic(std::string_view sound) {
  auto& chosen = The<ChosenMusic>();
  // A stop makes the name count as forgotten, so that the same sound passes the next test: A,
  // stop, A starts A again, while A, A leaves it playing.
  if (std::exchange(chosen.music_stoped, false)) chosen.curMusicType.clear();
  if (sound == chosen.curMusicType) return;
  The<Audio>().StopMusic();
  chosen.curMusicType = sound;
  StartMusic(sound);
}

void PlayLastMusic() {
  auto& chosen = The<ChosenMusic>();
  if (chosen.curMusicType.empty()) chosen.curMusicType = std::string_view(YRDefine::MusicType::main_scene);
  chosen.music_stoped = false;
  StartMusic(chosen.curMusicType);
}

void StopMusic() {
  The<Audio>().StopMusic();
  The<ChosenMusic>().music_stoped = true;
}
void PauseMusic() { The<Audio>().PauseMusic(); }
void ResumeMusic() {
  if (YRFileUtils::getMusicOn()) The<Audio>().ResumeMusic();
}

void PlayEffect(std::string_view sound) {
  if (YRFileUtils::getMusicEffectOn()) The<Audio>().PlayEffect(GetFullPath(sound));
}
void StopAllEffects() { The<Audio>().StopAllEffects(); }

std::string GetFullPath(std::string_view sound) {
  // The music of the start-up lies beside the resource folder.
  std::filesystem::path path = sound == "core/update.ogg" ? "" : FileUtil::GetResPath();
  path /= sound;
  // On Android both endings are tried, .mp3 first: "click.wav" gives click.mp3 if that exists,
  // else click.wav. The first try changes the path itself, so the ending has to be set again for
  // the second.
  if (ZAVPlatformUtil::GetDeviceType() == "android" &&
      (path.extension() == ".wav" || path.extension() == ".mp3")) {
    const std::string smaller = FullPathIfThere(path.replace_extension(".mp3"));
    if (!smaller.empty()) return smaller;
    path.replace_extension(".wav");
  }
  return FullPathIfThere(path);
}

}  // namespace YRMusicManager
