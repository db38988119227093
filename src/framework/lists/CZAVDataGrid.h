#pragma once

#include <any>
#include <memory>

#include "engine/base/Clock.h"
#include "engine/nodes/CZAVNode.h"
#include "framework/lists/RowKey.h"

/// One row's record on its way through a list, with its position from 0. As long as the row is there it keeps
/// this model, and with it its cell.
struct CZAVModel {
  std::any table;
  RowKey key;
  int index = 0;
  Clock::Milliseconds meantFrom = 0;  // by a tap there: another row has stood in its place until then
};
using ModelPtr = std::shared_ptr<CZAVModel>;

/// One cell of a list. It keeps the names of its nodes to itself, so every cell can have a "lbl_name".
class CZAVDataGrid : public CZAVNode {
 public:
  explicit CZAVDataGrid(ModelPtr model) : model(std::move(model)) { SetKeepsNames(true); }

  const ModelPtr& GetModel() const { return model; }
  int GetIndex() const { return model ? model->index : 0; }

  /// As large as what it holds.
  void FitContent() {
    if (!GetChildren().empty()) SetContentSize(GetChildren().front()->GetContentSize());
  }

  /// The cell around a node that was tapped, or nothing.
  static CZAVDataGrid* Around(CZAVNode& node) {
    for (CZAVNode* above = &node; above; above = above->GetParent())
      if (auto* cell = dynamic_cast<CZAVDataGrid*>(above)) return cell;
    return nullptr;
  }

 private:
  ModelPtr model;
};
