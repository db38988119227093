#include "module/windows/MessageText.h"

#include <string>

#include "common/Markup.h"
#include "util/SystemMessages.h"

namespace {

/// Puts the marks of a highlight around each number. Those inside a tag, such as a colour's, are no numbers.
std::string HighlightNumbers(std::string_view text) {
  std::string marked;
  bool inTag = false, inNumber = false;
  for (std::size_t at = 0; at < text.size(); ++at) {
    const char letter = text[at];
    inTag = inTag || (letter == '<' && text.find('>', at) != std::string_view::npos);
    const bool isDigit = !inTag && letter >= '0' && letter <= '9';
    if (isDigit != inNumber) marked += isDigit ? "υ" : "β";
    inNumber = isDigit;
    marked += letter;
    inTag = inTag && letter != '>';
  }
  if (inNumber) marked += "β";
  return marked;
}

}  // namespace

RichText MessageText(std::string_view text, const MessageLook& look) {
  constexpr float lineHeight = 35, fontSize = 24;
  const std::string marked = look.numbersStandOut ? HighlightNumbers(text) : std::string(text);
  return YRHtmlUtils::ReplaceKeyWordAndCreateConfigFromHtml(
      YRUtils::ReplaceIconIdentifyToHtmlStyle(marked), look.lineWidth, lineHeight, fontSize, look.colour);
}
