#pragma once

#include <optional>
#include <string_view>

/// The stores and publishers that the game is built for. The game proxy tells by its platform id which one
/// the running build is of (`YRUtils::GetPlatformIden`).
namespace YRDefine::PlatformType {

inline constexpr std::string_view appstore{"appstore"};
inline constexpr std::string_view pc{"pc"};            // desktop and development
inline constexpr std::string_view kelvaro{"kelvaro"};  // the maker's own accounts and payment
inline constexpr std::string_view tunsa{"tunsa"};      // the partner publisher

/// The running version without its dots: 129 for 1.2.9. Nothing when that is no number.
std::optional<int> GetAppVersionNumber();
inline constexpr int versionWithSdkLogin = 130;

/// The platform id of any other store by its key in `resources/defines.json`, "" for an unknown one. Builds
/// before 1.3.0 have shorter ids.
std::string_view GetId(std::string_view store);

/// Whether the platform is that of a store in a list of `resources/defines.json`, such as
/// "StoresWithNotifyUrl".
bool IsIn(std::string_view listOfStores, std::string_view platform);

}  // namespace YRDefine::PlatformType
