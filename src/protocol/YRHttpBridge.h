#pragma once

#include <nlohmann/json.hpp>
#include <optional>
#include <string>
#include <string_view>

#include "platform/http/Form.h"

/// The requests to the account web server and to the game web server. The reply is an event
/// (`MFT_HttpEventReceived`) under the request's name in `YRDefine::ServerCode`; the screen that hears it
/// gives the text to `checkMsgCode`.
///
/// Each form is completed with what the servers want to know of the build and the device.
namespace YRHttpBridge {

// The account web server. The two logins show the spinner themselves.
void registerAccountHandler(Form form);
void loginGameServerHandler(Form form);
void tryPlayGameHandler(Form form);
void bindOldAccountHandler(Form form);
void registerAndBindNewAccountHandler(Form form);
/// Price, yuanbao, the product's id and how many of it.
void GetRechargeOrderId(double cash, int money, std::string_view item, int itemnum);

// The game web server.
void getRandomRoleNameHandler(Form form);
void createGameRoleHandler(Form form);
/// Its address without a path.
std::string GetGameWebServerUrl();

/// The result in a reply, null where success is all. Nothing after a failure: the player has been told why.
std::optional<nlohmann::json> checkMsgCode(std::string_view reply);

}  // namespace YRHttpBridge
