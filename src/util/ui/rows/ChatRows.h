#pragma once

#include <memory>
#include <string_view>

#include "data/cache/YRChatModel.h"
#include "engine/nodes/CZAVFormatLabel.h"

struct ChatEmojiRow;

/// The lines of the chat, as its lists and its tickers show them. A list says in `StyleOf` and in `FillCell`:
///
///     return YRUIUtils::StyleOfChatLine(*line);
///     YRUIUtils::ShowChatLine(cell, *line, GetLogicName());
namespace YRUIUtils {

/// The style of its row: of what the palace says, of a large emoticon, or of a speech bubble.
std::string_view StyleOfChatLine(const YRChatModel& line);
/// Fills a new row. The player's own lines stand at the right. A title that moves is the row's user data, a
/// `std::shared_ptr<CZAVSWFNode>`, for lists that start it again.
void ShowChatLine(CZAVNode& row, const YRChatModel& line);
bool IsOwnChatLine(const YRChatModel& line);

/// "official_7" is a line that is one large emoticon; whatever else players type is not.
const ChatEmojiRow* FindLargeEmoticon(std::string_view line);
/// A player's line where there is no room for pictures: a large emoticon by its name.
std::string_view GetChatLineInWords(const YRChatModel& line);

/// One line of a ticker, below a node, with the speaker's title and name before it.
std::shared_ptr<CZAVFormatLabel> CreateOneLineFormatLabelInNormalChatNodeConfig(CZAVNode& parent,
                                                                                const YRChatModel& line,
                                                                                Colour colour = {47, 0, 0});

}  // namespace YRUIUtils
