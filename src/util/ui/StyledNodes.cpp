/*
 * Builds a cell with a fresh model, as wide as the parent, and adds it there; without a cell the
 * parent stays untouched and the result is null.
 */
#include "util/ui/StyledNodes.h"

#include "framework/lists/CellBuilder.h"

namespace YRUIUtils {

std::shared_ptr<CZAVDataGrid> CreateNodeByNode(std::string_view style, CZAVNode& parent,
                                               ZAVUILogicExtend& owner) {
  auto cell = BuildCell(owner, std::make_shared<CZAVModel>(), style, parent.GetContentSize().width);
  if (cell) parent.AddChild(cell);
  return cell;
}

}  // namespace YRUIUtils
