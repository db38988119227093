#pragma once

#include "common/AccountForm.h"
#include "module/binding/BindingWindow.h"
#include "platform/http/Form.h"

/// The parts that both ways to bind a trial account share: the form, the request and its reply. Leaving
/// without binding brings the reminder again.
class BindScreen : public BindingWindow {
 protected:
  /// The request is the one that binds, by its name in `YRDefine::ServerCode`.
  BindScreen(AccountForm::For purpose, std::string_view request);
  AccountForm account;

  void OnDestroy() override;

  Form NewForm(std::string_view method);
  /// What else a success changes.
  virtual void OnBound() {}

 private:
  bool closeByUser = true;

  void OnReply(std::string_view reply);
};
