#pragma once

#include "engine/nodes/RichText.h"
#include "protocol/requests/Mail.h"

class CZAVNode;

/// How a mail's text is set.
struct MailTextLook {
  float lineWidth;
  Colour colour;
  float fontSize;
  bool isInList;  // a letter has its sender before it there, and only begins
};
inline constexpr MailTextLook mailTextInList{280, {85, 15, 0}, 22, true};
inline constexpr MailTextLook mailTextOpened{360, {255, 230, 162}, 26, false};

/// The mailbox: its rows, and the text of a mail for the window in which it is read.
namespace YRUIUtils {

/// Whether a player has written it, as all that lies in the friends' box.
bool IsLetter(const YRBridge::MailRecord& mail);

void ShowMail(CZAVNode& row, const YRBridge::MailRecord& mail);

/// Ready for a rich-text label. The official who has used a power on the player stays hidden until the mail
/// is read.
RichText GetMailText(const YRBridge::MailRecord& mail, const MailTextLook& look);

}  // namespace YRUIUtils
