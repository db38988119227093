#pragma once

#include <string_view>

/// The requests to the account and game web servers. Each name is also that of the event by which its
/// reply comes back (`MFT_HttpEventReceived`).
namespace YRDefine::ServerCode {
inline constexpr std::string_view bindOldAccMsg{"bindOldAccMsg"};
inline constexpr std::string_view createGameRoleMsg{"createGameRoleMsg"};
inline constexpr std::string_view getRandomRoleNameMsg{"getRandomRoleNameMsg"};
inline constexpr std::string_view getRechargeOrderId{"getRechargeOrderId"};
inline constexpr std::string_view loginWebServerMsg{"loginWebServerMsg"};
inline constexpr std::string_view registerAndBindNewAccMsg{"registerAndBindNewAccMsg"};
inline constexpr std::string_view requestRegisterMsg{"requestRegisterMsg"};
inline constexpr std::string_view tryPlayGameMsg{"tryPlayGameMsg"};
}  // namespace YRDefine::ServerCode
