/*
 * Turns the plain words of a message into a rich-text label. Numbers are marked on the raw text
 * first, then the icon words and keywords are replaced, and the players' names go in last and
 * escaped, so that nothing in a name is taken for a mark.
 */
#include "module/windows/MessageText.h"

#include <string>
#include <vector>

#include "common/Markup.h"
#include "common/Texts.h"
#include "util/chat/SystemMessages.h"

namespace {

/// Puts the marks of a highlight around each number. Those inside a tag, such as a colour's, are no numbers.
std::string HighlightNumbers(std::string_view text) {
  std::string marked;
  bool inTag = false, inNumber = false;
  for (std::size_t at = 0; at < text.size(); ++at) {
    const char letter = text[at];
    // A '<' with no '>' after it opens no tag, so both digits of "3 < 5" are marked.
    inTag = inTag || (letter == '<' && text.find('>', at) != std::string_view::npos);
    const bool isDigit = !inTag && letter >= '0' && letter <= '9';
    // A run of digits shares one pair of marks: "x12y" becomes "xυ12βy".
    if (isDigit != inNumber) marked += isDigit ? "υ" : "β";
    inNumber = isDigit;
    marked += letter;
    inTag = inTag && letter != '>';
  }
  if (inNumber) marked += "β";
  return marked;
}

}  // namespace

RichText MessageText(std::string_view text, const MessageLook& look, std::span<const std::string> names) {
  constexpr float lineHeight = 35, fontSize = 24;
  std::string marked = look.numbersStandOut ? HighlightNumbers(text) : std::string(text);
  marked = YRHtmlUtils::ReplaceHtmlKeyWord(YRUtils::ReplaceIconIdentifyToHtmlStyle(marked));
  if (!names.empty()) {
    std::vector<ShownValue> shown;
    for (const std::string& name : names) shown.emplace_back(YRHtmlUtils::Escape(name));
    marked = FillMarks(marked, shown);
  }
  return YRHtmlUtils::CreateXMLWrapperFormatLabelFromHtml(marked, look.lineWidth, lineHeight, fontSize,
                                                          look.colour);
}
