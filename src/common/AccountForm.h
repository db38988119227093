#pragma once

#include "engine/nodes/CZAVTextField.h"
#include "framework/ZAVUILogicExtend.h"
#include "platform/http/Form.h"

/// The fields in which a player writes an account, at the login and wherever one is made or bound: its name
/// and password and, for a new one, the password again and an e-mail address. Each is checked by the
/// `AccountRules` when the player leaves it, and a fault is told.
class AccountForm {
 public:
  struct Field : Child<CZAVTextField> {
    using Child::Child;
    const std::string& Text() { return (*this)->GetString(); }
    bool isGood = false;  // since its last check
  };
  Field passport, password, repeat, email;

  enum class For : std::uint8_t { KnownAccount, NewAccount };
  AccountForm(ZAVUILogicExtend& screen, For purpose);

  /// Whether all can be sent. Else the first field that is not good is checked again, so that the player
  /// reads why.
  bool IsReady();
  /// What the account server is told: the account, and the device on which it was written.
  Form ToForm();

 private:
  const bool isNew;

  void CheckPassport();
  void CheckPassword();
  void CheckRepeat();
  void CheckEmail();
};
