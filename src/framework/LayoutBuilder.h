#pragma once

#include <memory>
#include <string_view>

#include "framework/ZAVUILogicExtend.h"
#include "platform/layout/Flow.h"

/// Makes screens and their parts from layouts: every node by its kind, embedded screens by their class, all
/// in their places.
namespace LayoutBuilder {

/// The whole tree of logics and nodes of a view; nothing when no class has the name of its logic.
std::shared_ptr<ZAVUILogicExtend> BuildLogic(const NodeConfig& view, Size size);

/// Tells a screen that its layout stands, then its embedded ones, then those that are shown their first page.
void Initialize(ZAVUILogicExtend& screen);

/// Nodes of a style or a part of a layout. What is tapped on them is heard by the owner's handlers.
NodePtr BuildNode(const NodeConfig& config, ZAVUILogicExtend& owner, Size offered);

}  // namespace LayoutBuilder
