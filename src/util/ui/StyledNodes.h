#pragma once

#include <memory>
#include <string_view>

#include "framework/lists/CZAVDataGrid.h"

class ZAVUILogicExtend;

namespace YRUIUtils {

/// A cell of a named style below a node, where no list makes it. The owner hears its taps. Nothing when there
/// is no such style.
std::shared_ptr<CZAVDataGrid> CreateNodeByNode(std::string_view style, CZAVNode& parent,
                                               ZAVUILogicExtend& owner);

}  // namespace YRUIUtils
