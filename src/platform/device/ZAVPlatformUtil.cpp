#include "platform/device/ZAVPlatformUtil.h"

#include <ifaddrs.h>
#include <net/if.h>
#include <SDL.h>
#include <sys/socket.h>
#include <sys/utsname.h>

#include <memory>
#include <random>

#include <fmt/format.h>

#include "engine/base/Desktop.h"
#include "engine/base/Game.h"
#include "platform/settings/Settings.h"

namespace {

bool HasNetworkInterface() {
  ifaddrs* first = nullptr;
  if (getifaddrs(&first) != 0) return true;  // nobody knows: the connection itself will tell
  const std::unique_ptr<ifaddrs, void (*)(ifaddrs*)> list(first, freeifaddrs);
  for (const ifaddrs* each = first; each; each = each->ifa_next) {
    const bool isUp = (each->ifa_flags & IFF_UP) && (each->ifa_flags & IFF_RUNNING);
    const int family = each->ifa_addr ? each->ifa_addr->sa_family : AF_UNSPEC;
    if (isUp && !(each->ifa_flags & IFF_LOOPBACK) && (family == AF_INET || family == AF_INET6)) return true;
  }
  return false;
}

utsname SystemName() {
  utsname name{};
  uname(&name);
  return name;
}

}  // namespace

namespace ZAVPlatformUtil {

std::string GetDeviceID() {
  constexpr std::string_view key = "device_id";
  Settings& settings = The<Settings>();
  if (settings.GetString(key).empty()) {
    std::random_device chance;
    settings.SetString(key, fmt::format("{:08x}{:08x}{:08x}{:08x}", chance(), chance(), chance(), chance()));
    settings.Flush();
  }
  return settings.GetString(key);
}

std::string GetDeviceMac() {
  const std::string id = GetDeviceID();
  std::string mac = "02";  // the mark of an address that no maker gave out
  for (std::size_t place = 0; place + 2 <= id.size() && mac.size() < 17; place += 2)
    mac += ':' + id.substr(place, 2);
  return mac;
}

const std::string& GetDeviceType() { return The<Device>().type; }
std::string GetDeviceModel() { return SystemName().machine; }
std::string GetSystemVersion() { return SystemName().release; }

bool GetIsNetworkAvailable() {
  const auto& known = The<Device>().hasNetwork;
  return known ? *known : !The<Desktop>().isPresent || HasNetworkInterface();
}

void ExitGame() { The<Device>().exitRequested = true; }
void RestartGame() { The<Device>().restartRequested = true; }

void JumpToDownloadSetupPackUrl(std::string_view address) {
  if (!address.starts_with("https://") && !address.starts_with("http://")) return;
  const std::string& opened = The<Device>().openedAddresses.emplace_back(address);
  if (The<Desktop>().isPresent) SDL_OpenURL(opened.c_str());
}

}  // namespace ZAVPlatformUtil
