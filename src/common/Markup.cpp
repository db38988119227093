#include "common/Markup.h"

#include <fmt/format.h>

#include "engine/base/Game.h"
#include "engine/base/Strings.h"
#include "platform/texts/CZAVHtmlHelpler.h"
#include "platform/texts/XMLManager.h"

namespace {

/// What stands for what, from the string table with its patches. Some of the marks are Greek or Russian
/// letters: in a player's words each gives way to a letter that nobody writes, until they are read.
struct Highlights {
  std::vector<std::pair<std::string_view, std::string_view>> pairs;

  Highlights() {
    for (int number = 1; number <= 15; ++number) {
      const std::string_view mark = XMLManager::GetString(fmt::format("html_token_{}_src", number));
      if (!mark.empty())
        pairs.emplace_back(mark, XMLManager::GetString(fmt::format("html_token_{}_des", number)));
    }
  }

  static std::string StandInFor(std::size_t place) {
    // A private-use character, whose last UTF-8 byte is 0x80. With at most 15 pairs the place goes
    // up to 14, which makes it 0x8E, still a valid last byte.
    std::string letter = "\U000F0000";
    letter.back() = static_cast<char>(letter.back() + static_cast<char>(place));
    return letter;
  }
  void Hide(std::string& text) const {
    for (std::size_t i = 0; i < pairs.size(); ++i) ReplaceAll(text, pairs[i].first, StandInFor(i));
  }
  void BringBack(std::string& text) const {
    for (std::size_t i = 0; i < pairs.size(); ++i) ReplaceAll(text, StandInFor(i), pairs[i].first);
  }
};

}  // namespace

namespace YRHtmlUtils {

std::string Escape(std::string_view text) {
  std::string escaped(text);
  // The full-width signs look much the same but open no tag. They are not turned back later,
  // unlike the marks.
  ReplaceAll(escaped, "<", "＜");
  ReplaceAll(escaped, ">", "＞");
  The<Highlights>().Hide(escaped);
  return escaped;
}

std::string ReplaceHtmlKeyWord(std::string_view text) {
  std::string marked(text);
  // The pairs are applied in turn, so a later mark is also replaced within the markup that an
  // earlier one put in.
  for (const auto& [mark, markup] : The<Highlights>().pairs) ReplaceAll(marked, mark, markup);
  return marked;
}

std::string ReplaceHtmlImage(std::string_view text, std::string_view marker, std::string_view markup) {
  std::string marked(text);
  ReplaceAll(marked, marker, markup);
  return marked;
}

RichText CreateXMLWrapperFormatLabelFromHtml(std::string_view markup, float lineWidth, float lineHeight,
                                             float fontSize, Colour colour) {
  RichText text = CZAVHtmlHelpler(fontSize, colour).ParseHtmlString(markup);
  // The highlights have been put in by now, so a mark that comes back here is shown as a plain
  // letter.
  for (RichText::Run& run : text.runs) The<Highlights>().BringBack(run.text);
  text.lineWidth = lineWidth;
  text.lineHeight = lineHeight;
  return text;
}

RichText ReplaceKeyWordAndCreateConfigFromHtml(std::string_view text, float lineWidth, float lineHeight,
                                               float fontSize, Colour colour) {
  return CreateXMLWrapperFormatLabelFromHtml(ReplaceHtmlKeyWord(text), lineWidth, lineHeight, fontSize,
                                             colour);
}

}  // namespace YRHtmlUtils
