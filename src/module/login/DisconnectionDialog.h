#pragma once

class ZAVByteArray;

/// What others call on the dialog of a lost connection, "YRSessionInvalidLogic".
struct DisconnectionDialog {
  virtual ~DisconnectionDialog() = default;
  /// Shows the texts of that kind: 1 no network, 2 no answer, 3 the player must log in again.
  virtual void InitView(int kind) = 0;
  /// Takes the reply to a reconnect; a success closes the dialog.
  virtual void LoginGameServerCallback(ZAVByteArray& reply) = 0;
};
