/*
 * Turns the running version into a number, picks by it the table of platform ids that fits the
 * build, and compares ids on that basis.
 */
#include "define/Platforms.h"

#include <algorithm>
#include <charconv>
#include <string>

#include "define/DefinesFile.h"
#include "platform/proxy/CZAVGameProxy.h"

namespace YRDefine::PlatformType {

std::optional<int> GetAppVersionNumber() {
  const CZAVGameProxy* proxy = GameProxyManager::GetGameProxy();
  if (!proxy) return {};
  std::string digits = proxy->GetAPPVersion();
  std::erase(digits, '.');
  int number = 0;
  const auto [end, error] = std::from_chars(digits.data(), digits.data() + digits.size(), number);
  // Both checks are needed: an empty text gives an error, while "130b" reads as 130 but stops
  // before the end.
  if (error != std::errc() || end != digits.data() + digits.size()) return {};
  return number;
}

std::string_view GetId(std::string_view store) {
  // An unreadable version counts as 130 and so takes the newer table.
  const bool isOld = GetAppVersionNumber().value_or(versionWithSdkLogin) < versionWithSdkLogin;
  const nlohmann::json& id = DefinesFile::Get(isOld ? "PlatformTypeBefore130" : "PlatformType", store);
  return id.is_string() ? std::string_view(id.get_ref<const std::string&>()) : std::string_view();
}

bool IsIn(std::string_view listOfStores, std::string_view platform) {
  const nlohmann::json& stores = DefinesFile::Get(listOfStores);
  // An unknown store has the id "", which an empty platform would otherwise match.
  return !platform.empty() &&
         std::any_of(stores.begin(), stores.end(), [platform](const nlohmann::json& store) {
           return GetId(store.get_ref<const std::string&>()) == platform;
         });
}

}  // namespace YRDefine::PlatformType
