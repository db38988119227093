#pragma once

#include <string>
#include <string_view>

#include "engine/nodes/RichText.h"

/// Marked-up texts on their way to a rich-text label. The marks that the program's own texts use for
/// highlights stand in the string table, as "html_token_<i>_src" and "html_token_<i>_des".
namespace YRHtmlUtils {

/// What a player has written, so that it carries no markup and no highlight. For the functions below, which
/// show it as she wrote it.
std::string Escape(std::string_view text);

std::string ReplaceHtmlKeyWord(std::string_view text);
std::string ReplaceHtmlImage(std::string_view text, std::string_view marker, std::string_view markup);

RichText CreateXMLWrapperFormatLabelFromHtml(std::string_view markup, float lineWidth, float lineHeight,
                                             float fontSize, Colour colour);
/// The highlights first, then the markup.
RichText ReplaceKeyWordAndCreateConfigFromHtml(std::string_view text, float lineWidth, float lineHeight,
                                               float fontSize, Colour colour);

}  // namespace YRHtmlUtils
