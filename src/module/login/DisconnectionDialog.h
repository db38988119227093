#pragma once

#include <cstdint>

class ZAVByteArray;

namespace YRUtils {
enum class Disconnection : std::uint8_t {
  NoNetwork = 1,
  TimeOut = 2,
  LoginAgain = 3,  // only a new login restores the session
};
}  // namespace YRUtils

/// The dialog of a lost connection as other screens call it, "YRSessionInvalidLogic".
struct DisconnectionDialog {
  virtual ~DisconnectionDialog() = default;
  /// Shows what has happened.
  virtual void InitView(YRUtils::Disconnection kind) = 0;
  /// Takes the reply to a reconnect; a success closes the dialog.
  virtual void LoginGameServerCallback(ZAVByteArray& reply) = 0;
};
