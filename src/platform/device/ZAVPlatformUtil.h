#pragma once

#include <functional>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

/// What the game knows of the device, and what it asks of it. The main loop carries out the two requests.
struct Device {
  std::string type = "pc";         // screens only ask whether it is "android"
  std::optional<bool> hasNetwork;  // set by tests, and where the server is on this machine
  bool isMetered = false;          // each megabyte costs the player: ask before a download
  bool exitRequested = false;
  bool restartRequested = false;
  std::vector<std::string> openedAddresses;
  /// Lets the player choose a picture of her own: gives its data, or "" when she thinks better of it. A
  /// device without a chooser has none.
  std::function<void(std::function<void(std::string picture)> chosen)> choosePicture;
};

namespace ZAVPlatformUtil {

/// Made up once and kept in the settings. The server knows a trial player by the second one.
std::string GetDeviceID();
std::string GetDeviceMac();
std::string GetDeviceModel();
const std::string& GetDeviceType();
std::string GetSystemVersion();
/// The advertising partner that brought the player; there is none on a desktop.
constexpr std::string_view GetCpaID() { return ""; }
bool GetIsNetworkAvailable();

void ExitGame();
void RestartGame();
/// Opens a web page outside the game. Anything but an http or https address is ignored.
void JumpToDownloadSetupPackUrl(std::string_view address);

}  // namespace ZAVPlatformUtil
