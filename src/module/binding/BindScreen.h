#pragma once

#include "engine/nodes/CZAVTextField.h"
#include "module/binding/BindingWindow.h"
#include "platform/http/Form.h"

/// What both ways to bind a trial account share: the account's name and password, the request and its reply.
/// Whoever leaves without binding meets the reminder again.
class BindScreen : public BindingWindow {
 protected:
  /// A field of the form. It counts as good from a check that finds no fault until the next check.
  struct CheckedField : Child<CZAVTextField> {
    using Child::Child;
    bool isGood = false;
    const std::string& Text() { return (*this)->GetString(); }
    /// Takes the key of the text that says what is wrong, which the player then reads.
    bool Check(std::string_view fault);
  };
  CheckedField txfPassport{*this, "txfPassport"}, txfPassword{*this, "txfPassword"};

  void RegisterCallback() override;
  void OnDestroy() override;
  virtual void CheckPassport();
  virtual void CheckPassword();

  /// What both requests say; each adds its own fields.
  Form NewForm(std::string_view method);
  void HearReply(std::string_view request);
  /// What else a success changes.
  virtual void OnBound() {}

 private:
  bool closeByUser = true;

  void OnReply(std::string_view reply);
};
