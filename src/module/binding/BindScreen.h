#pragma once

#include "common/AccountForm.h"
#include "module/binding/BindingWindow.h"
#include "platform/http/Form.h"

/// What both ways to bind a trial account share: the form, the request and its reply. Whoever leaves without
/// binding meets the reminder again.
class BindScreen : public BindingWindow {
 protected:
  explicit BindScreen(AccountForm::For purpose) : account(*this, purpose) {}
  AccountForm account;

  void RegisterCallback() override;
  void OnDestroy() override;

  void HearReply(std::string_view request);
  Form NewForm(std::string_view method);
  /// What else a success changes.
  virtual void OnBound() {}

 private:
  bool closeByUser = true;

  void OnReply(std::string_view reply);
};
