#include <algorithm>
#include <map>
#include <set>

#include "engine/nodes/Look.h"
#include "framework/lists/ZAVDataListLogicExtend.h"
#include "practice/Goods.h"
#include "tests/play/EveryView.h"

/// A cell is a picture of its row and of what its list knows: whatever the player has tapped, a cell that is built
/// anew must look like the one that stands. Goes through every view and through what its buttons open.

namespace {

/// What a cell of these lists shows moves by itself.
constexpr std::array<std::string_view, 0> moving{};

/// Seconds run on between two drawings: hides what says them, and shows it again.
class WithoutTimes {
 public:
  explicit WithoutTimes(CZAVNode& node) { Hide(node); }
  ~WithoutTimes() {
    for (const NodePtr& node : hidden) node->SetVisible(true);
  }

 private:
  std::vector<NodePtr> hidden;

  void Hide(CZAVNode& node) {
    if (!node.GetIsVisible()) return;
    if (SaysTime(node.GetShownText())) {
      hidden.push_back(node.shared_from_this());
      node.SetVisible(false);
    }
    for (const NodePtr& child : node.GetChildren()) Hide(*child);
  }
};

std::uint64_t LookWithoutTimes(CZAVNode& node) {
  const WithoutTimes hidden(node);
  return LookOf(node);
}

struct Button {
  std::string name;
  int number = 1;
  bool operator==(const Button&) const = default;
};
using Way = std::vector<Button>;

class Visit final : public EveryView {
 public:
  explicit Visit(const NamedView& view) : view(view) {
    Show(view);
    server.Do([](Practice::Reply& reply) { Given(reply, "E_300000,D_1004_80,C_4005_2,C_3001_1,C_21001_2"); });
    Wait(2s);
    Explore({}, view.name);
  }

 private:
  const NamedView& view;
  std::set<std::string> told;

  void Explore(const Way& way, const std::string& where) {
    Go(way);
    Look(where);
    std::map<std::string, int> count;
    bool hasMoved = false;
    for (const std::string& name : Buttons()) {
      const Button button{name, ++count[name]};
      const bool leadsAway = name == "btn_return" || name == "btn_cancel" || name.starts_with("btn_close");
      if (button.number > 2 || leadsAway || std::ranges::count(way, button) > 0) continue;
      if (hasMoved || !Stands()) Go(way);
      if (!Take(button)) continue;
      const std::string there = fmt::format("{} > {} #{}", where, name, button.number);
      Look(there);
      const bool isTab = name.starts_with("btn_tab") || name == "datagrid_activity_item";
      hasMoved = isTab || !Stands();
      if (hasMoved && way.empty()) Explore({button}, there);
    }
  }
  void Go(const Way& way) {
    Show(view);
    Wait(1s);
    for (const Button& button : way) Take(button);
    Settle();
  }
  bool Take(const Button& button) {
    try {
      Tap(button.name, button.number);
    } catch (const CannotDo&) {
      return false;
    }
    Wait(1500ms);
    return true;
  }

  void Look(const std::string& where) {
    std::vector<std::shared_ptr<ZAVLogicExtend>> logics;
    The<LiveLogics>().ForEach([&](const auto& logic) { logics.push_back(logic); });
    for (const auto& logic : logics) {
      auto* const list = dynamic_cast<ZAVDataListLogicExtend*>(logic.get());
      if (!list || list->GetWaitForDestroy() || !list->IsShown()) continue;
      for (int i = 0; i < list->GetRowsCount(); ++i) {
        CZAVDataGrid* const cell = list->GetDataGridByIndex(i);
        const auto anew = cell && cell->GetIsVisible() ? list->CreateDataGrid(cell->GetModel()) : nullptr;
        if (!anew || LookWithoutTimes(*anew) == LookWithoutTimes(*cell)) continue;
        if (std::ranges::count(moving, list->GetLogicName()) == 0 && told.insert(list->GetLogicName()).second)
          ADD_FAILURE() << where << ": " << list->GetLogicName() << ", row " << i;
      }
    }
  }
};

constexpr int parts = 16;
struct CellLookTest : testing::TestWithParam<int> {};

TEST_P(CellLookTest, ACellBuiltAnewLooksTheSame) {
  const std::vector<NamedView> views = ViewsBut({});
  for (std::size_t i = static_cast<std::size_t>(GetParam()); i < views.size(); i += parts) Visit visit(views[i]);
}

INSTANTIATE_TEST_SUITE_P(Views, CellLookTest, testing::Range(0, parts));

}  // namespace
