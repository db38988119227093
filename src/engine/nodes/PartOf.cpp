#include "engine/nodes/PartOf.h"

#include <fmt/format.h>

#include "engine/base/Log.h"

/// Named as the nearest node around it that bears a name, such as the style of a cell.
void LogMissingPart(const CZAVNode& node, std::string_view part) {
  const CZAVNode* named = &node;
  while (named->GetNodeName().empty() && named->GetParent()) named = named->GetParent();
  WriteLog(fmt::format("{} has no node {}", named->GetNodeName(), part));
}
