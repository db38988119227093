/*
 * Shows one mail and turns its buttons into requests, according to what the mail asks for. The
 * kind picks either the pair btn1 and btn2 or the single btn3, and the click handlers decide by
 * the same kind what to send. Most replies then mark the mail as read and close the screen, while
 * a paid name keeps it open and refreshes the text. The read mark is set in the record shared with
 * the list, whose callback redraws the row. A second class shows the mail's text as a list of one
 * row.
 */
#include "common/Fields.h"
#include "common/ServerTime.h"
#include "module/intrigues/Doors.h"
#include "module/intrigues/PalaceRival.h"
#include "module/mail/Doors.h"
#include "module/mail/MailToRead.h"
#include "module/mail/Views.h"
#include "module/treasures/Snatch.h"
#include "protocol/requests/Family.h"
#include "protocol/requests/Friends.h"
#include "util/payment/BuyChecks.h"
#include "util/Screen.h"
#include "util/things/Awards.h"
#include "util/ui/rows/MailRows.h"

namespace {

/// What a mail asks of its reader, by `MailRecord::stype`. All others are only read.
enum Kind : std::uint8_t {
  note = 0,  // perhaps with an award
  friendRequest = 2,
  theft = 4,  // of a treasure
  grudge = 6,
  duel = 7,  // lost in the palace
  familyRequest = 9,
  power = 22,  // of an official, whose name costs something
  secondPower = 23,
  familyOffer = 34,
};

/// The texts of the buttons, "mail_btn_0" and so on.
enum class Title : std::uint8_t {
  // The order is part of the text keys: FindOut is 7 and so reads "mail_btn_7", which OfferName
  // also names directly. A title put in between would shift the texts of all that follow.
  StrikeBack,
  LetItGo,
  Accept,
  Refuse,
  Close,
  Take,
  Answer,
  FindOut,
  DontAsk
};

constexpr int awardWaits = 1;
constexpr int accepted = 1, refused = 2;  // an applicant of the family

// Falls back to a blank record when no mail was given, so the users of the result need no null
// check.
MailPtr MailFor(ZAVLogicExtend& screen) {
  const MailPtr mail = YRUtils::Given(screen, YRDefine::Param::mail_read);
  return mail ? mail : std::make_shared<YRBridge::MailRecord>();
}

}  // namespace

/// One mail, and what it offers to do.
class YRMailReadLogic final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};
  const MailPtr mail = MailFor(*this);
  // The state at opening, which Close compares with the present one. It must be declared after
  // `mail`, because members are initialised in the order of their declaration.
  const bool wasRead = mail->read;
  const std::function<void()> showInRow = YRUtils::Given(*this, YRDefine::Param::mail_read_datagrid);
  /// A player's letter asks for nothing, whatever it says that it is.
  const int kind = YRUIUtils::IsLetter(*mail) ? int{note} : mail->stype;

  void RegisterCallback() override {
    OnClick("btn1", &YRMailReadLogic::OnFirst);
    OnClick("btn2", &YRMailReadLogic::OnSecond);
    OnClick("btn3", &YRMailReadLogic::OnOnly);
    OnClick("btnClose", &YRMailReadLogic::Close);
    OnReply(YRBridge::SendPaidName_1022, &YRMailReadLogic::OnNameKnown);
    // A refused award just leaves: the mail is not marked as read here, and the gift can be asked
    // for again.
    OnReply(YRBridge::SendGetMailAwardMessage_1023, [this] { MarkReadAndClose(); }, &YRMailReadLogic::Leave);
    OnReply(YRBridge::SendPalaceRivalQuery_1073, &YRMailReadLogic::OnRival, &YRMailReadLogic::Leave);
    // Until the server has taken her answer, the letter keeps its question.
    OnReply(YRBridge::SendConfirmAddFriendMessage_1131, &YRMailReadLogic::MarkReadAndClose);
    OnReply(YRBridge::SendRefuseAddFriendMessage_1137, &YRMailReadLogic::MarkReadAndClose);
    OnReply(YRBridge::SendFamilyApplicantAnswer_1354, &YRMailReadLogic::MarkReadAndClose);
    OnReply(YRBridge::SendFamilyOfferAnswer_1380, &YRMailReadLogic::MarkReadAndClose);
    OnReply(YRBridge::SendTreasureFight_1182, &YRMailReadLogic::MarkReadAndClose);
  }

  bool IsInFriendsBox() const { return mail->btype == YRDefine::mailType::friend_; }
  bool IsPower() const { return kind == power || kind == secondPower; }
  // A request counts as answered once its mail is read, so a second tap after that sends no second
  // answer.
  bool Asks(Kind wanted) const { return kind == wanted && !mail->read; }
  // Looked up anew at each use instead of being kept, and Answer, Close and OnRival allow for its
  // being null.
  static ZAVLogicExtend* Mailbox() { return LogicManager::FindLogic(YRDefine::Logic::mail); }

  // What it shows.

  void CustomInitializeAfterDataAndResLoaded() override {
    const auto write = [this](const char* label, std::string_view text) {
      Child<CZAVLabel>(*this, label)->SetString(text);
    };
    if (IsInFriendsBox())
      Child<CZAVSprite>(*this, "sprite_title")->SetSpriteNameUsingBatch("title_friend_mail.png");
    write("lbl_date", YRUtils::FormatDate(mail->time));
    // A power comes first, so its sender line shows the fixed text even if the record has a role
    // name.
    write("lbl_sender", IsPower()                ? XMLManager::GetString("libu")
                        : mail->roleName.empty() ? XMLManager::GetString("system")
                                                 : std::string_view(mail->roleName));
    if (!mail->attach.empty()) write("lbl_award", YRUtils::GetAwardStringByAward(mail->attach));
    ShowButtons();
  }

  void ShowButtons() {
    if (YRUIUtils::IsLetter(*mail)) return ShowButtons(Title::Close, Title::Answer);
    switch (kind) {
      case note:
        return ShowButton(mail->hasAttach == awardWaits ? Title::Take : Title::Close);
      case friendRequest:
      case familyRequest:
      case familyOffer:
        return mail->read ? ShowButton(Title::Close) : ShowButtons(Title::Refuse, Title::Accept);
      case power:
      case secondPower:
        return mail->read ? ShowButton(Title::Close) : ShowButtons(Title::DontAsk, Title::FindOut);
      case theft:
      case grudge:
      case duel: {
        // The second field tells whether there is still something to do: "a#0" gives just Close,
        // while "a#1#b#7" offers to strike back. Having been read makes no difference here, unlike
        // with the requests above.
        const Fields fields{mail->content, "#"};
        const bool canAct = fields.size() > 1 && fields[1] != "0";
        return canAct ? ShowButtons(Title::LetItGo, Title::StrikeBack) : ShowButton(Title::Close);
      }
      default:
        return ShowButton(Title::Close);
    }
  }
  // Hides the pair explicitly, because OnNameKnown calls this when FindOut and DontAsk are already
  // on the screen.
  void ShowButton(Title only) {
    Entitle("btn3", only);
    for (const char* other : {"btn1", "btn2"}) Child<CZAVBtn>(*this, other)->SetVisible(false);
  }
  void ShowButtons(Title first, Title second) {
    Entitle("btn1", first);
    Entitle("btn2", second);
    Child<CZAVBtn>(*this, "btn3")->SetVisible(false);
  }
  void Entitle(const char* name, Title title) {
    Child<CZAVBtn> button{*this, name};
    // ShowButtons may have hidden this button before, so giving it a title must also bring it
    // back.
    button->SetVisible(true);
    button->SetNormalTitle(XMLManager::GetString(fmt::format("mail_btn_{}", static_cast<int>(title))));
  }

  // What its buttons do.

  void OnFirst() {
    // Declining to pay does not mark the mail as read, so the name is offered again at the next
    // opening.
    if (IsPower()) return Close();
    if (Asks(friendRequest)) return Ask(YRBridge::SendRefuseAddFriendMessage_1137, Requester());
    if (Asks(familyRequest)) return Ask(YRBridge::SendFamilyApplicantAnswer_1354, refused, mail->roleName);
    // Letting a matter go, refusing a family's offer and closing a letter all end here, with no
    // answer sent apart from the read mark.
    MarkReadAndClose();
  }

  void OnSecond() {
    const Fields fields{mail->content, "#"};
    if (YRUIUtils::IsLetter(*mail)) return Answer();
    if (IsPower()) return OfferName();
    // The rival's rank is needed before anything can open, so this asks for it and OnRival goes on
    // from there.
    if (kind == duel) return Ask(YRBridge::SendPalaceRivalQuery_1073, fields[2]);
    if (kind == theft) return StrikeBack(fields);
    if (Asks(friendRequest)) return Ask(YRBridge::SendConfirmAddFriendMessage_1131, Requester());
    if (Asks(familyRequest)) return Ask(YRBridge::SendFamilyApplicantAnswer_1354, accepted, mail->roleName);
    // The request takes these two fields in reverse: "a#b#c#d#9" sends 9 first and then "d".
    if (Asks(familyOffer)) return Ask(YRBridge::SendFamilyOfferAnswer_1380, fields.Number(4), fields[3]);
    MarkReadAndClose();
  }

  void OnOnly() {
    if (IsPower()) return Close();
    // Closing waits for the reply, so that a failed request doesn't mark the gift's mail as read.
    if (kind == note && mail->hasAttach == awardWaits)
      return Ask(YRBridge::SendGetMailAwardMessage_1023, mail->id);
    MarkReadAndClose();
  }

  /// Who wants to be a friend.
  std::string_view Requester() const { return Fields{mail->content, "##"}[1]; }

  void MarkRead() {
    if (mail->read) return;  // it is not counted twice
    // No reply is awaited: the record is marked and the row redrawn at once.
    YRBridge::SendReadMailMessage_1022(mail->id);
    ShowRead();
  }
  // Kept apart from MarkRead for OnNameKnown, which sets the mark without sending the read
  // message.
  void ShowRead() {
    mail->read = true;
    // The opener may have given no callback, and calling an empty std::function throws.
    if (showInRow) showInRow();
  }
  void MarkReadAndClose() {
    MarkRead();
    Leave();
  }
  void Leave() { ZAVLogicUtil::CloseLogic(this); }

  /// The name of an official that was paid for is to be read in the list too.
  void Close() {
    auto* const mailbox = dynamic_cast<ZAVMultiplexLogicExtend*>(Mailbox());
    // Within this class a power becomes read through OnNameKnown alone, so a changed mark means
    // that the name was bought during this visit. A mail that was read before leaves the mailbox
    // on its page.
    if (IsPower() && mail->read != wasRead && mailbox) mailbox->ChangePageByPageIndex(0);
    Leave();
  }

  void Answer() {
    if (!Mailbox()) return;
    // Opens over the mailbox and not over this screen, which closes right afterwards.
    YRUtils::OpenOver(*Mailbox(), YRDefine::UIView::interact_mail,
                      YRDefine::Param::write_mail(mail->roleName));
    MarkReadAndClose();
  }

  /// When she is too tired, she can come back to the mail. The mailbox shows the battle.
  void StrikeBack(const Fields& fields) {
    if (!YRUtils::CheckEnergyHandler(Mailbox())) return Leave();
    // The lambda may run after OnSecond has returned and its `fields` are gone, so it keeps its
    // own copy of the name and the number.
    SnatchDespiteTruce(*this, [this, thief = std::string(fields[2]), piece = fields.Number(3)] {
      Ask(YRBridge::SendTreasureFight_1182, thief, piece);
    });
  }

  // The name of an official who has used a power on the player.

  void OfferName() {
    constexpr int price = 100;
    // The `stands` condition turns false as soon as ShowRead has marked the mail, since there is
    // then no name left to buy.
    YRUtils::OpenConfirmBuyLogic(*this, {.text = TextWith("guanquan_format_label", price),
                                         .okTitle = XMLManager::GetString("mail_btn_7"),
                                         .stands = [this] { return !mail->read; },
                                         .answer = [this] { Ask(YRBridge::SendPaidName_1022, mail->id); }});
  }
  void OnNameKnown() {
    // Marks the record before the text is loaded again, because the text screen works from the
    // mail too. The buttons must change as well, or the name would be offered a second time.
    ShowRead();
    ShowButton(Title::Close);
    if (auto* text = FindLogic<ZAVDataListLogicExtend>("YRMailTextLogic")) text->ReloadFromStart();
  }

  // Somebody who has won a duel in the palace.

  void OnRival(const PalaceRival& rival) {
    constexpr int ranksApart = 3;
    ZAVLogicExtend* const mailbox = Mailbox();
    const int rank = YRCacheManager::GetRoleInfoModel().GetOfficerRank();
    // The distance counts both ways and three is still allowed: rank 5 may meet rank 8 or rank 2,
    // but not rank 9.
    if (std::abs(rank - rival.rank) > ranksApart)
      YRUtils::OpenCommonTipsLogic(mailbox, nullptr, XMLManager::GetString("different_official_rank"), "");
    else if (mailbox)
      YRUtils::OpenOver(*mailbox, YRDefine::UIView::UIPalaceFightEncounter,
                        YRDefine::Param::palace_fight_challenge_player(rival));
    // Reached after the refusal for rank as well, so the mail is marked as read either way.
    MarkReadAndClose();
  }
};
REGISTER_LOGIC(YRMailReadLogic);

/// Its text, which may be long.
class YRMailTextLogic final : public RowList<MailPtr> {
  // Taken from the same parameter as the reader's mail, so that both work on one record and a
  // reload picks up its changes.
  const MailPtr shown = MailFor(*this);

  std::vector<MailPtr> Rows() override { return {shown}; }
  void FillCell(CZAVDataGrid& cell, const MailPtr& mail) override {
    PartOf<CZAVFormatLabel>(cell, "fb_content")->SetText(YRUIUtils::GetMailText(*mail, mailTextOpened));
  }
};
REGISTER_LOGIC(YRMailTextLogic);
