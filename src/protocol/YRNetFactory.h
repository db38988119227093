#pragma once

#include <cstdint>
#include <string>
#include <utility>

#include "platform/bytes/ZAVByteArray.h"

/// What all messages of the game server have in common: how a request begins, how a refusal is told to the
/// player, and the login reply, which brings the session key.
namespace YRNetFactory {

/// The text of an error code.
std::string GetErrorText(int code);
/// Whether it says more than that something cannot be done just now.
bool NamesReason(int code);
void SocketMsgErrorHandler(const ZAVByteArray& pack);

/// Goes to the first field of the reply. False when the server refused; the player has been told then, once
/// a message.
bool CheckMsgCode(ZAVByteArray& pack);

/// The official power would only work by force, for a price: the screen asks the player itself.
inline constexpr int errorUnlessForced = 5848;
/// True and 0, or false and that code or else the message's id, the player having been told. It does not
/// move the read position.
std::pair<bool, int> CheckMsgCodeUnlessForced(ZAVByteArray& pack);

/// Takes over a successful reply 1000: what was known of an earlier session is dropped, and the connection
/// has its key.
void ParseAndUpdateRoleInfoData(ZAVByteArray& pack);

}  // namespace YRNetFactory
