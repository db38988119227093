#include <unordered_map>

#include "framework/lists/TickedList.h"
#include "module/mail/MailList.h"
#include "module/mail/MailToRead.h"
#include "protocol/requests/Mail.h"
#include "protocol/YRNetFactory.h"
#include "util/Screen.h"
#include "util/ui/MailRows.h"

namespace {

using YRBridge::MailRecord;

/// The mails that some list has, by id.
struct KnownMails {
  std::unordered_map<std::int64_t, std::weak_ptr<MailRecord>> all;
};

/// A mail has one record, whichever tabs show it: read on one of them, it is read on all.
struct Mail : MailPtr {
  Mail(const MailRecord& sent) {  // NOLINT: rows are made of what the server sends
    auto& known = The<KnownMails>().all;
    std::erase_if(known, [](const auto& one) { return one.second.expired(); });
    MailPtr& record = *this;
    record = known[sent.id].lock();
    if (!record) known[sent.id] = record = std::make_shared<MailRecord>();
    *record = sent;
  }
};

}  // namespace

/// The mails of one box, or of all.
class YRMailListLogic : public TickedList<Mail>, public MailList {
 protected:
  explicit YRMailListLogic(int box) : box(box) {}

 private:
  const int box;  // of `YRDefine::mailType`
  int unreadToDelete = 0;
  bool isStale = false;  // mails were deleted on another tab

  void RegisterCallback() override {
    OnClick("btn_already_deal", &YRMailListLogic::OnDealClicked);
    OnClick("btn_not_deal", &YRMailListLogic::OnDealClicked);
    PagesFrom<YRBridge::GetMailListMessage_1021>(1021, &YRBridge::GetMailListMessage_1021::mails,
                                                 &YRBridge::MailPage::pageIndex,
                                                 &YRBridge::MailPage::totalPagesCount, 0);
    OnMessage(1023, &YRMailListLogic::SetMailAttachDownload);
    OnMessage(1025, &YRMailListLogic::OnDeleted);
  }

  // Rows.

  void AskPage(int page) override {
    constexpr int ofList = 1, mailsPerPage = 5;
    Ask(YRBridge::SendGetMailListMessage_1021, ofList, box, page + 1, mailsPerPage);
  }

  void FillCell(CZAVDataGrid& cell, const Mail& mail) override { YRUIUtils::ShowMail(cell, *mail); }
  std::int64_t IdOf(const Mail& mail) const override { return mail->id; }

  /// Another tab may have changed them.
  void OnShownAgain() override {
    if (std::exchange(isStale, false)) return RefreshWithClearInnerData(0);
    TickedList::OnShownAgain();
    ForEachRow([](const Mail& mail, CZAVDataGrid* cell) {
      if (!cell) return;
      YRUIUtils::ShowReadBtnInMailDataGrid(*cell, mail->read);
      YRUIUtils::SetAttachInMailDataGrid(*cell, mail->hasAttach);
    });
  }

  void OnDealClicked(CZAVNode& button) {
    CZAVDataGrid* const cell = CZAVDataGrid::Around(button);
    ZAVLogicExtend* const mailbox = LogicManager::FindLogic(YRDefine::Logic::mail);
    if (!cell || !mailbox) return;
    YRUtils::AddParam<MailPtr>(YRDefine::Param::mail_read, RowOf(*cell->GetModel()));
    YRUtils::AddParam<std::weak_ptr<CZAVNode>>(YRDefine::Param::mail_read_datagrid, cell->weak_from_this());
    ZAVLogicUtil::OpenLogic(YRDefine::UIView::mail_read, mailbox);
  }

  void SetMailAttachDownload(const YRBridge::GetMailAwardMessage_1023& taken) {
    constexpr int awardTaken = 2;
    ForEachRow([&](const Mail& mail, CZAVDataGrid* cell) {
      if (mail->id != taken.id) return;
      mail->hasAttach = awardTaken;
      if (cell) YRUIUtils::SetAttachInMailDataGrid(*cell, awardTaken);
    });
  }

  // Deleting.

  void SelectAllMails(bool select) override { TickAll(select); }

  bool DeleteSelectedMails() override {
    constexpr int awardWaits = 1;
    unreadToDelete = 0;
    bool wouldLoseAward = false;
    ForEachRow([&](const Mail& mail, CZAVDataGrid*) {
      if (!IsTicked(mail)) return;
      unreadToDelete += !mail->read;
      wouldLoseAward |= !mail->read && mail->hasAttach == awardWaits;
    });
    if (wouldLoseAward) return false;
    if (const auto ids = TickedIds(); !ids.empty()) Ask(YRBridge::DeleteMailMessage_1025, ids);
    return true;
  }

  /// After a refusal the list shows what is still there.
  void OnDeleted(ZAVByteArray& pack) {
    const bool isDone = YRNetFactory::CheckMsgCode(pack);
    if (!IsShown()) {
      isStale = GetRowsCount() > 0;
      return;
    }
    auto& role = YRCacheManager::GetRoleInfoModel();
    const int deleted = std::exchange(unreadToDelete, 0);
    if (isDone) role.SetMailCountNotReaded(std::max(role.GetMailCountNotReaded() - deleted, 0));
    ForgetTicks();
    RefreshWithClearInnerData(0);
  }
};

REGISTER_LOGIC_AS(YRMailListLogic, YRMailAllListLogic, YRDefine::mailType::all);
REGISTER_LOGIC_AS(YRMailListLogic, YRMailBattleListLogic, YRDefine::mailType::battle);
REGISTER_LOGIC_AS(YRMailListLogic, YRMailFriendListLogic, YRDefine::mailType::friend_);
REGISTER_LOGIC_AS(YRMailListLogic, YRMailSystemListLogic, YRDefine::mailType::system);
