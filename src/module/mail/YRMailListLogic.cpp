/*
 * Lists the mails of one box or of all, page by page, and deletes the ticked ones. Rows of
 * different tabs share one record per mail, found again by id, so a change made through one of
 * them is there for the others when they are drawn. A tap hands the record and a redraw callback
 * to the reader. Deleting counts the unread mails before the request goes out, and the reply takes
 * that number off the role's unread count.
 */
#include <unordered_map>

#include "common/Numbers.h"
#include "framework/lists/TickedList.h"
#include "module/mail/Doors.h"
#include "module/mail/MailToRead.h"
#include "module/mail/Views.h"
#include "protocol/requests/Mail.h"
#include "util/Screen.h"
#include "util/ui/rows/MailRows.h"

namespace {

using YRBridge::MailRecord;

/// The mails that some list has, by id.
struct KnownMails {
  // Weak pointers, so that a record lives just as long as some row or reader holds it.
  std::unordered_map<std::int64_t, std::weak_ptr<MailRecord>> all;
};

/// A mail has one record, whichever tabs show it: read on one of them, it is read on all.
struct Mail : MailPtr {
  Mail(const MailRecord& sent) {  // NOLINT: rows are made of what the server sends
    auto& known = The<KnownMails>().all;
    // Clears the entries whose records have died, or the map would grow with each mail ever
    // listed.
    std::erase_if(known, [](const auto& one) { return one.second.expired(); });
    MailPtr& record = *this;
    // A known mail keeps its record and is overwritten in place, so the pointers held by other
    // tabs or an open reader see the new contents.
    record = known[sent.id].lock();
    if (!record) known[sent.id] = record = std::make_shared<MailRecord>();
    *record = sent;
  }
};

}  // namespace

/// The mails of one box, or of all.
class YRMailListLogic : public TickedList<Mail> {
 protected:
  explicit YRMailListLogic(int box) : box(box) {}

 private:
  const int box;  // of `YRDefine::mailType`
  int unreadToDelete = 0;

  void RegisterCallback() override {
    OnRowClick("btn_already_deal", &YRMailListLogic::OnDealClicked);
    OnRowClick("btn_not_deal", &YRMailListLogic::OnDealClicked);
    PagesFrom<YRBridge::GetMailListMessage_1021>(
        YRBridge::SendGetMailListMessage_1021, &YRBridge::GetMailListMessage_1021::mails,
        &YRBridge::MailPage::pageIndex, &YRBridge::MailPage::totalPagesCount, 0);
    OnMessage(YRBridge::SendGetMailAwardMessage_1023, &YRMailListLogic::SetMailAttachDownload);
    OnReply(YRBridge::DeleteMailMessage_1025, &YRMailListLogic::OnMailsDeleted,
            &YRMailListLogic::OnNotDeleted);
    OnMessage(YRBridge::Push::newMail, &YRMailListLogic::Renew);
    // The shown tab removes its rows through OnMailsDeleted; the hidden ones load again, as they
    // may list the same mails.
    OnMessage(YRBridge::DeleteMailMessage_1025, [this] {  // on another tab
      if (!IsShown()) Renew();
    });
  }

  // Rows.

  void AskPage(int page) override {
    constexpr int ofList = 1, mailsPerPage = 5;
    // The request counts pages from one: page 0 here goes out as 1.
    Ask(YRBridge::SendGetMailListMessage_1021, ofList, box, page + 1, mailsPerPage);
  }

  void FillCell(CZAVDataGrid& cell, const Mail& mail) override { YRUIUtils::ShowMail(cell, *mail); }
  std::int64_t IdOf(const Mail& mail) const override { return mail->id; }

  void OnDealClicked(const Mail& mail) {
    // The reader gets the row's own record, so its read mark needs no copying back, just a redraw.
    // The callback holds a bare `this`: the list must outlive the reader.
    YRUtils::OpenOver(*this, YRDefine::UIView::mail_read, YRDefine::Param::mail_read(mail),
                      YRDefine::Param::mail_read_datagrid([this] { DrawRows(); }));
  }

  void SetMailAttachDownload(const YRBridge::GetMailAwardMessage_1023& taken) {
    constexpr int awardTaken = 2;
    ChangeRow(taken.id, [](Mail& mail) { mail->hasAttach = awardTaken; });
  }

  // Deleting.

  /// An unread letter with a gift stays. One that was read may hold a gift that its reader couldn't take.
  void DeleteTicked() override {
    constexpr int awardWaits = 1;
    // Starts from zero each time, since an earlier try may have counted and then stopped at a
    // dialog. With three mails ticked and two of them unread, it ends at 2.
    unreadToDelete = 0;
    bool hasUnreadAward = false, hasReadAward = false;
    for (const Mail& mail : GetTicked()) {
      unreadToDelete += !mail->read;
      if (mail->hasAttach == awardWaits) (mail->read ? hasReadAward : hasUnreadAward) = true;
    }
    if (hasUnreadAward)
      return YRUtils::OpenCommonTipsLogic(GetRootLogic(), nullptr,
                                          XMLManager::GetString("no_opened_attach_mail"), "");
    if (!hasReadAward) return TickedList::DeleteTicked();
    YRUtils::OpenWormTipsLogic(*this, {.text = XMLManager::GetString("mail_gift_would_be_lost"),
                                       .answer = [this] { TickedList::DeleteTicked(); }});
  }
  void AskToDelete(const std::vector<std::int64_t>& ids) override {
    Ask(YRBridge::DeleteMailMessage_1025, ids);
  }
  void OnMailsDeleted() {
    auto& role = YRCacheManager::GetRoleInfoModel();
    role.SetMailCountNotReaded(YRUtils::Remaining(role.GetMailCountNotReaded(), unreadToDelete));
    OnDeleted();
  }
};

REGISTER_LOGIC_AS(YRMailListLogic, YRMailAllListLogic, YRDefine::mailType::all);
REGISTER_LOGIC_AS(YRMailListLogic, YRMailBattleListLogic, YRDefine::mailType::battle);
REGISTER_LOGIC_AS(YRMailListLogic, YRMailFriendListLogic, YRDefine::mailType::friend_);
REGISTER_LOGIC_AS(YRMailListLogic, YRMailSystemListLogic, YRDefine::mailType::system);
