#pragma once

#include <memory>
#include <span>
#include <string>
#include <string_view>

#include "engine/graphics/TextLayout.h"
#include "engine/nodes/CZAVFormatLabel.h"

/// Marked-up texts as new labels below a node. Each is called "fb_content".
namespace YRUIUtils {

/// One line of any size.
std::shared_ptr<CZAVFormatLabel> AddOneLine(CZAVNode& parent, std::string_view text, float lineWidth,
                                            float lineHeight, float fontSize, Colour colour);

/// One line of the size that tickers have, ready with its markup.
std::shared_ptr<CZAVFormatLabel> CreateOneLineFormatLabelInSystemChatNodeConfig(CZAVNode& parent,
                                                                                std::string_view text,
                                                                                Colour colour = {47, 0, 0});

/// A system message with its values, white, with its middle at that height of the parent.
std::shared_ptr<CZAVFormatLabel> CreateFormatLabelByWordId(CZAVNode& parent, int messageId,
                                                           std::span<const std::string> values,
                                                           float lineWidth, float centreY);

/// A system message as the server writes it into a list, its id and its values joined by "#". It takes the
/// place of all that the node holds: one pale line, smaller where it would be too long.
void CreateOneLineSystemMsgInNode(CZAVNode& node, std::string_view message,
                                  TextAlign align = TextAlign::Centre);

}  // namespace YRUIUtils
