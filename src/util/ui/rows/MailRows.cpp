/*
 * Fills a mailbox row and builds the text of a mail, for the list and for the opened window alike.
 * ShowMail and the window both go through GetMailText, which lets GetWords choose the words and
 * then converts them to rich text. The content is either a letter, ready words, or a reference: a
 * message id and values joined by "#", which are filled into a text from the config. Whether the
 * mail has been read decides if hidden values are left out.
 */
#include "util/ui/rows/MailRows.h"

#include <algorithm>
#include <array>
#include <string>
#include <vector>

#include "common/Fields.h"
#include "common/Markup.h"
#include "data/config/Messages.h"
#include "define/Values.h"
#include "engine/base/Strings.h"
#include "engine/nodes/CZAVFormatLabel.h"
#include "engine/nodes/CZAVSprite.h"
#include "engine/nodes/PartOf.h"
#include "platform/texts/XMLManager.h"
#include "util/chat/SystemMessages.h"
#include "util/ui/cards/SmallCard.h"

using YRBridge::MailRecord;

namespace {

/// References whose values can be hidden until the mail is read: "Wen|*". A letter is none, whatever it looks
/// like.
bool MayHideValues(const MailRecord& mail, const Fields& content) {
  constexpr std::array kinds{0, 1, 2, 22, 23};
  // Some of these kinds may hold plain words, so the content has to look like a reference too:
  // "1024#x#Wen|*" passes, while "Hello#all" fails because its first field isn't made of digits.
  return !YRUIUtils::IsLetter(mail) && std::ranges::find(kinds, mail.stype) != kinds.end() &&
         content.size() > 1 &&
         std::ranges::all_of(content[0], [](char letter) { return letter >= '0' && letter <= '9'; });
}

/// "The message's id, something, its values", joined by "#".
std::string FillReference(const MailRecord& mail, const Fields& content, YRUtils::NamesIn names) {
  std::string message = ModelManager::GetJsonModel(YRDefine::JSON::system_message).GetContentByID(content[0]);
  // The first two fields are no values. The minimum keeps the start from passing the end:
  // "1024#x#Wen#5" gives Wen and 5, "1024#x" gives none.
  std::vector<std::string_view> values(content.begin() + std::min<std::ptrdiff_t>(2, std::ssize(content)),
                                       content.end());
  if (names == YRUtils::NamesIn::Marked) {
    // While the mail is unread, hidden values are removed and not blanked, so those behind them
    // move forward.
    if (!mail.read)
      std::erase_if(values, [](std::string_view value) { return value == "*" || value.ends_with("|*"); });
    else if (mail.stype > 2)  // an official has used a power on the player
      ReplaceAll(message, XMLManager::GetString("mail_guanquan_name"), "【μ{1}β】υ{0}β");
  }
  return YRUtils::FillSystemMessage(message, values, names);
}

/// How a letter begins; a row has no room for more.
std::string BeginningOf(std::string_view letter) {
  constexpr std::size_t most = 100;
  // Only the first line counts; without a line break the minimum turns npos into the whole length.
  std::size_t end = std::min(letter.find('\n'), letter.size());
  if (end > most) {
    end = letter.substr(0, most).rfind(' ');
    // The limit counts bytes, so without a space the cut can fall inside a UTF-8 character. With
    // characters of three bytes, byte 100 lies within the 34th, and the loop steps back to 99,
    // which leaves 33 whole ones.
    if (end == letter.npos) end = most;
    while (end > 0 && (letter[end] & 0xC0) == 0x80) --end;  // inside a character
  }
  return end == letter.size() ? std::string(letter) : std::string(letter.substr(0, end)) + " …";
}

std::string GetWords(const MailRecord& mail, bool isInList) {
  const Fields content{mail.content, "#"};
  // Comes before the test for stype 0, because a mail of that kind can be a reference as well.
  if (MayHideValues(mail, content)) return FillReference(mail, content, YRUtils::NamesIn::Marked);
  if (YRUIUtils::IsLetter(mail)) {
    if (!isInList) return YRHtmlUtils::Escape(mail.content);
    const std::string sender = mail.roleName.empty() ? "" : YRHtmlUtils::Escape(mail.roleName) + ": ";
    // Shortened before it is escaped, so that the cut can't split an escape sequence and the limit
    // counts the letter's own bytes.
    return sender + YRHtmlUtils::Escape(BeginningOf(mail.content));
  }
  // What is left of kind 0 is text that is shown as it came; other kinds are references filled
  // without marks.
  return mail.stype == 0 ? mail.content : FillReference(mail, content, YRUtils::NamesIn::Plain);
}

std::string_view GetPictureOfBox(int box) {
  switch (box) {
    case YRDefine::mailType::system:
      return "mail_system.jpg";
    case YRDefine::mailType::battle:
      return "mail_battle.jpg";
    case YRDefine::mailType::friend_:
      return "mail_friend.jpg";
    default:
      return "";
  }
}

void ShowReadBtnInMailDataGrid(CZAVNode& row, bool read) {
  // Exactly one of the two buttons is visible and can be touched.
  PartOf(row, "btn_already_deal")->SetVisibleAndRespondTouchRecur(read);
  PartOf(row, "btn_not_deal")->SetVisibleAndRespondTouchRecur(!read);
}

/// 0 nothing attached, 1 something, 2 something that the player has taken.
void SetAttachInMailDataGrid(CZAVNode& row, int attached) {
  // An unknown value leaves both sprites as they are.
  if (attached < 0 || attached > 2) return;
  PartOf(row, "sprite_attach_not_download")->SetVisibleRecur(attached == 1);
  PartOf(row, "sprite_attach_already_download")->SetVisibleRecur(attached == 2);
}

}  // namespace

namespace YRUIUtils {

bool IsLetter(const MailRecord& mail) { return mail.btype == YRDefine::mailType::friend_; }

void ShowMail(CZAVNode& row, const MailRecord& mail) {
  PartOf<CZAVFormatLabel>(row, "fb_content")->SetText(GetMailText(mail, mailTextInList));
  ShowReadBtnInMailDataGrid(row, mail.read);
  SetAttachInMailDataGrid(row, mail.hasAttach);
  // The card stands for the mailbox and not for a player: its head is the picture of the box and
  // its name that of the mail's type.
  const auto box = PartOf(row, "datagrid_card_small");
  const auto head = PartOf<CZAVSprite>(*box, "sprite_head");
  head->SetVisibleRecur(true);
  head->SetSpriteNameUsingBatch(GetPictureOfBox(mail.btype));
  SetSmallCardNodeName(*box, YRUtils::GetMailTypeNameByMailType(mail.btype));
}

RichText GetMailText(const MailRecord& mail, const MailTextLook& look) {
  std::string words = GetWords(mail, look.isInList);
  // Done before the conversion, which then meets font tags in place of these two marks. In the
  // list the marks are left for the converter.
  if (!look.isInList) {  // it stands on dark ground, where the usual colours of names can't be read
    ReplaceAll(words, "μ", "<font color=\"#ffb199\">");
    ReplaceAll(words, "υ", "<font color=\"#a5dcff\">");
  }
  return YRHtmlUtils::ReplaceKeyWordAndCreateConfigFromHtml(words, look.lineWidth, 28, look.fontSize,
                                                            look.colour);
}

}  // namespace YRUIUtils
