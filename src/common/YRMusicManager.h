#pragma once

#include <string>
#include <string_view>

/// The sound of the game: one background music at a time and one-shot effects, by the names of
/// `define/Sounds.h`, as far as the player wants to hear them. Clicks sound by themselves.
namespace YRMusicManager {

/// In a loop. Nothing happens when it is the one that was chosen last and has not been stopped since.
void PlayMusic(std::string_view sound);
/// From its start; the main scene's when none was chosen yet.
void PlayLastMusic();
void StopMusic();
void PauseMusic();
void ResumeMusic();

void PlayEffect(std::string_view sound);
void StopAllEffects();

/// Where the file of a sound lies, "" when there is none.
std::string GetFullPath(std::string_view sound);

}  // namespace YRMusicManager
