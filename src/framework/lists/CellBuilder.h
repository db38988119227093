#pragma once

#include <memory>
#include <string_view>

#include "framework/lists/CZAVDataGrid.h"
#include "framework/ZAVUILogicExtend.h"

/// A cell from a named style of the layouts, as wide as offered; nothing when there is no such style.
std::shared_ptr<CZAVDataGrid> BuildCell(ZAVUILogicExtend& owner, const ModelPtr& model,
                                        std::string_view style, float width);
