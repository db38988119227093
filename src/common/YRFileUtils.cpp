/*
 * Keeps small values as texts in the device's settings, each under a fixed key, with one pair of
 * helpers to write and read them. The password alone takes another way, through the credential
 * store. Switches are stored as "true" or "false".
 */
#include "common/YRFileUtils.h"

#include "engine/audio/Audio.h"
#include "engine/base/Game.h"
#include "platform/settings/Credentials.h"
#include "platform/settings/Settings.h"

namespace {

void Save(std::string_view key, std::string_view value) {
  The<Settings>().SetString(key, value);
  The<Settings>().Flush();
}
std::string Load(std::string_view key) { return The<Settings>().GetString(key); }

constexpr std::string_view password{"YR_ACC_PASSWORD"};

}  // namespace

namespace YRFileUtils {

void saveUserPassport(std::string_view account) { Save("YR_ACC_PASSPORT", account); }
std::string getUserPassport() { return Load("YR_ACC_PASSPORT"); }
void saveUserPassword(std::string_view secret) { The<Credentials>().Save(password, secret); }
std::string getUserPassword() { return The<Credentials>().Load(password); }
void setUserLoginServerId(std::string_view id) { Save("YR_LOGIN_SID", id); }
std::string getUserLoginServerId() { return Load("YR_LOGIN_SID"); }
void setUserLoginServerName(std::string_view name) { Save("YR_LOGIN_SNAME", name); }
std::string getUserLoginServerName() { return Load("YR_LOGIN_SNAME"); }

// The stored switch decides whether later music starts, while the call to the audio engine changes
// what is heard now; both are needed.
void setMusicOn(bool on) {
  Save("YR_MUSIC_ON", on ? "true" : "false");
  The<Audio>().SetSilent(!on);
}
// Whatever is not the text "false" counts as on, so an empty value leaves the music on.
bool getMusicOn() { return Load("YR_MUSIC_ON") != "false"; }
// Only stored: PlayEffect asks for it before each effect, and nothing here stops one that already
// sounds.
void setMusicEffectOn(bool on) { Save("YR_MUSIC_EFFECT_ON", on ? "true" : "false"); }
bool getMusicEffectOn() { return Load("YR_MUSIC_EFFECT_ON") != "false"; }

void SetIsSkipPlot(std::string_view skips) { Save("YR_SKIP_PLOT", skips); }
std::string GetIsSkipPlot() { return Load("YR_SKIP_PLOT"); }
std::string GetPrinceHuntTipStatus() { return Load("PRINCE_HUNT_TIP"); }
void UpdatePrinceHuntTipStatus() { Save("PRINCE_HUNT_TIP", "true"); }

}  // namespace YRFileUtils
