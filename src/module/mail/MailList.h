#pragma once

/// What the mailbox, "YRMailMultiplexLogic", asks the list on show.
struct MailList {
  virtual ~MailList() = default;
  /// False when an unread one still holds an award: nothing is deleted then.
  virtual bool DeleteSelectedMails() = 0;
  virtual void SelectAllMails(bool select) = 0;
};
