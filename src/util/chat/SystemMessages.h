#pragma once

#include <cstdint>
#include <span>
#include <string>
#include <string_view>

/// Texts that the server sends as a message id and values. The message's template says by a number in braces
/// what kind of value stands there: "{5}" is an item by its id, "{17}" a duration in seconds.
namespace YRUtils {

/// Some messages bring names with marks behind them, "Wen|*"; the marks are not shown.
enum class NamesIn : std::uint8_t { Plain, Marked };

/// The template with its values in their order, ready for a rich-text label: what players have written in
/// them carries no markup.
std::string FillSystemMessage(std::string_view content, std::span<const std::string_view> values,
                              NamesIn names = NamesIn::Plain);
std::string FillSystemMessage(std::string_view content, std::span<const std::string> values);

/// The name of a box of the mail, "" for an unknown one.
std::string_view GetMailTypeNameByMailType(int type);

/// One line of the family's history.
std::string ParseLeagueEventDesc(int eventType, std::string_view actor, std::string_view target);

/// "yb" and "yl" become the pictures of yuanbao and silver.
std::string ReplaceIconIdentifyToHtmlStyle(std::string_view text);

/// Without the emoticons that only VIPs may send, unless the player is one.
std::string FilterExpressionForNoneVipUser(std::string_view text);

}  // namespace YRUtils
