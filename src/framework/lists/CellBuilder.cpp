/*
 * Builds a named layout style and wraps it in a cell that takes over the style's name and the
 * content's size.
 */
#include "framework/lists/CellBuilder.h"

#include <fmt/format.h>

#include "engine/base/Log.h"
#include "framework/LayoutBuilder.h"
#include "platform/layout/Layouts.h"

std::shared_ptr<CZAVDataGrid> BuildCell(ZAVUILogicExtend& owner, const ModelPtr& model,
                                        std::string_view style, float width) {
  const NodeConfig* config = Library<Layouts>().FindStyle(style);
  if (!config) WriteLog(fmt::format("a list names the unknown style {}", style));
  const NodePtr content = config ? LayoutBuilder::BuildNode(*config, owner, {width, 0}) : nullptr;
  // An unknown style ends here too, after its log line.
  if (!content) return nullptr;
  auto cell = std::make_shared<CZAVDataGrid>(model);
  cell->SetNodeName(style);
  content->SetNodeName("");  // the cell bears it
  cell->AddChild(content);
  // Reads the first child's size, so the content must already be inside.
  cell->FitContent();
  return cell;
}
