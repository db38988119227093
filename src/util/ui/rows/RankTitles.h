#pragma once

#include <memory>
#include <string>
#include <string_view>

#include "engine/nodes/CZAVNode.h"

class CZAVSWFNode;
struct PloyTitleRow;

namespace YRUIUtils {

/// The title that a player has put together from two, by their ids joined by "_": both pictures side by side.
/// An empty node for any other text.
NodePtr CreateGuanpinTitleNode(std::string_view ids);

/// The picture of a title that an activity has given.
std::string GetSpecialTitlePicture(const PloyTitleRow& title);
/// Some of these titles sparkle: the animation, playing, or nothing for the others.
std::shared_ptr<CZAVSWFNode> CreateSparklingTitle(const PloyTitleRow& title);

}  // namespace YRUIUtils
