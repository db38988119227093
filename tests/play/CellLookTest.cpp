#include <algorithm>
#include <set>

#include "engine/nodes/Look.h"
#include "framework/lists/ZAVDataListLogicExtend.h"
#include "practice/Goods.h"
#include "tests/play/Walk.h"

/// A cell is a picture of its row and of what its list knows: whatever the player has tapped, a cell that is
/// built anew must look like the one that stands. Goes through every view and through what its buttons open.

namespace {

/// Seconds run on between two drawings, badges pulse and titles sparkle: hides them, and shows them again.
class WithoutMotion {
 public:
  explicit WithoutMotion(CZAVNode& node) { Hide(node); }
  ~WithoutMotion() {
    for (const NodePtr& node : hidden) node->SetVisible(true);
  }

 private:
  std::vector<NodePtr> hidden;

  void Hide(CZAVNode& node) {
    if (!node.GetIsVisible()) return;
    if (SaysTime(node.GetShownText()) || node.GetRunningActions() > 0) {
      hidden.push_back(node.shared_from_this());
      node.SetVisible(false);
    }
    for (const NodePtr& child : node.GetChildren()) Hide(*child);
  }
};

std::uint64_t LookWithoutMotion(CZAVNode& node) {
  const WithoutMotion hidden(node);
  return LookOf(node);
}

class Visit final : public Walk {
 public:
  explicit Visit(const NamedView& view) : Walk(view, 2) {
    Show(view);
    server.Do([](Practice::Reply& reply) { Given(reply, "E_300000,D_1004_80,C_4005_2,C_3001_1,C_21001_2"); });
    Wait(2s);
    Explore();
  }

 private:
  std::set<std::string> told;

  void OnTap(const Way& way, bool /*hasMoved*/) override {
    std::vector<std::shared_ptr<ZAVLogicExtend>> logics;
    The<LiveLogics>().ForEach([&](const auto& logic) { logics.push_back(logic); });
    for (const auto& logic : logics) {
      auto* const list = dynamic_cast<ZAVDataListLogicExtend*>(logic.get());
      if (list && !list->GetWaitForDestroy() && list->IsShown()) Look(*list, way);
    }
  }

  void Look(ZAVDataListLogicExtend& list, const Way& way) {
    for (int i = 0; i < list.GetRowsCount(); ++i) {
      CZAVDataGrid* const cell = list.GetDataGridByIndex(i);
      const auto anew = cell && cell->GetIsVisible() ? list.CreateDataGrid(cell->GetModel()) : nullptr;
      if (anew && LookWithoutMotion(*anew) != LookWithoutMotion(*cell) &&
          told.insert(list.GetLogicName()).second)
        ADD_FAILURE() << InWords(view, way) << ": " << list.GetLogicName() << ", row " << i;
    }
  }
};

struct CellLookTest : ViewsTest {};

TEST_P(CellLookTest, ACellBuiltAnewLooksTheSame) {
  for (const NamedView& view : Part(ViewsBut({}))) Visit visit(view);
}

INSTANTIATE_TEST_SUITE_P(Views, CellLookTest, ViewsTest::parts);

}  // namespace
