#include "common/Markup.h"

#include <fmt/format.h>

#include "engine/base/Game.h"
#include "engine/base/Strings.h"
#include "platform/texts/CZAVHtmlHelpler.h"
#include "platform/texts/XMLManager.h"

namespace {

/// What stands for what, from the string table with its patches.
struct Highlights {
  std::vector<std::pair<std::string_view, std::string_view>> pairs;

  Highlights() {
    for (int number = 1; number <= 15; ++number) {
      const std::string_view mark = XMLManager::GetString(fmt::format("html_token_{}_src", number));
      if (!mark.empty())
        pairs.emplace_back(mark, XMLManager::GetString(fmt::format("html_token_{}_des", number)));
    }
  }
};

}  // namespace

namespace YRHtmlUtils {

std::string Escape(std::string_view text) {
  std::string escaped(text);
  ReplaceAll(escaped, "<", "＜");
  ReplaceAll(escaped, ">", "＞");
  // The marks of highlights give way to letters that look like them.
  ReplaceAll(escaped, "β", "ß");
  ReplaceAll(escaped, "υ", "u");
  ReplaceAll(escaped, "μ", "\u00b5");
  ReplaceAll(escaped, "ο", "o");
  ReplaceAll(escaped, "σ", "ς");
  ReplaceAll(escaped, "Ч", "ч");
  ReplaceAll(escaped, "Ф", "ф");
  return escaped;
}

std::string ReplaceHtmlKeyWord(std::string_view text) {
  std::string marked(text);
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
