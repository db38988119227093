#pragma once

#include <string_view>

#include "engine/nodes/CZAVNode.h"

namespace YRUIUtils {

/// The title that a player has put together from two, by their ids joined by "_": both pictures side by side.
/// An empty node for any other text.
NodePtr CreateGuanpinTitleNode(std::string_view ids);

}  // namespace YRUIUtils
