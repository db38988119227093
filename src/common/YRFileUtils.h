#pragma once

#include <string>
#include <string_view>

/// What the game remembers on this device: who played last and where, and the player's switches. Each value
/// is on the disk at once. What belongs to one role is in `util/chat/RecentEmoticons.h`.
namespace YRFileUtils {

// The last login.
void saveUserPassport(std::string_view account);
std::string getUserPassport();
/// Kept where the device keeps its secrets; "" forgets it.
void saveUserPassword(std::string_view password);
std::string getUserPassword();
void setUserLoginServerId(std::string_view id);
std::string getUserLoginServerId();
void setUserLoginServerName(std::string_view name);
std::string getUserLoginServerName();

// Sound.
/// Also silences the music that plays, or lets it be heard again.
void setMusicOn(bool on);
bool getMusicOn();
void setMusicEffectOn(bool on);
bool getMusicEffectOn();

// Story, guide and tips.
/// "1" skips, "0" does not.
void SetIsSkipPlot(std::string_view skips);
std::string GetIsSkipPlot();
std::string GetPrinceHuntTipStatus();
void UpdatePrinceHuntTipStatus();

}  // namespace YRFileUtils
