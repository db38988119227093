/*
 * Shows the treasures as a strip of cells with their progress in fragments, and keeps track of the
 * chosen one. A press, or the first page being shown, leads to OnTreasureItemHandler, which stores
 * the place, marks the cell and passes the treasure to the screen around it. Places count from 1
 * towards other screens and indexes from 0 within, so conversions happen at that border. Other
 * screens ask for fresh marks or fresh counts through TreasureList.
 */
#include "common/NodeEffects.h"
#include "module/treasures/Fragments.h"
#include "module/treasures/RobTreasure.h"
#include "module/treasures/Snatch.h"
#include "module/treasures/TreasureList.h"
#include "session/ServerClock.h"
#include "util/Screen.h"
#include "util/things/PicturePaths.h"
#include "util/ui/cards/QualityFrames.h"
#include "util/ui/MarkedRow.h"
#include "util/ui/Things.h"

/// All treasures, side by side. The chosen one is on show below.
class YRRobTreasureListLogic final : public RowList<const CardRow*>, public TreasureList {
  static constexpr int inView = 5;

  const Selection<CardRow> treasures = ModelManager::GetJsonModel(YRDefine::JSON::card_equipment_define)
                                           .GetEquipCardsByGroupType(YRDefine::cardType::treasure);
  MarkedRow marked{*this, "spt_selected"};
  int selected = YRUtils::Given(*this, Param::selected_treasure_idx);

  void RegisterCallback() override {
    OnRowClick("datagrid_treasure_item", &YRRobTreasureListLogic::OnTreasureItemHandler);
  }
  void OnFirstPageShown() override {
    RowList::OnFirstPageShown();
    if (treasures.empty()) return;
    MoveToSelected(false);  // cells are made only near what is in view
    // Chosen as if pressed, so that the screen gets its first treasure. The list is known not to
    // be empty here, which keeps the index valid.
    OnTreasureItemHandler(treasures[static_cast<std::size_t>(SelectedPlace() - 1)]);
  }

  std::vector<const CardRow*> Rows() override { return {treasures.begin(), treasures.end()}; }

  void FillCell(CZAVDataGrid& cell, const CardRow* const& treasure) override {
    const auto fragments = FragmentsOf(*treasure);
    YRUIUtils::ShowThing(cell,
                         {.picture = YRUtils::GetCardPicUrl(*treasure, YRDefine::cardPicType::head),
                          .frame = YRUIUtils::FrameOfQuality(treasure->quality, false),
                          .count = fmt::format("{}/{}", CountHeld(fragments), fragments.size())},
                         {.picture = "spt_head", .count = "lbl_progress"});
    marked.Show(cell);
    ShowReady(cell, *treasure);
  }
  static void ShowReady(CZAVNode& cell, const CardRow& treasure) {
    YRUtils::ShowTipIcon(&*PartOf(cell, "spt_gantanhao"),
                         The<ServerClock>().CheckTreasureCanBeGot(treasure.cid));
  }

  // The chosen one.

  int SelectedPlace() const override {
    // The stored place comes from outside and may not fit the list. Of 8 treasures, 0 gives 1 and
    // 12 gives 8; an empty list gives 1, since the upper bound must not fall below the lower.
    return std::clamp(selected, 1, std::max(static_cast<int>(treasures.size()), 1));
  }

  void OnTreasureItemHandler(const CardRow* const& treasure) {
    const auto index = static_cast<int>(std::ranges::find(treasures, treasure) - treasures.begin());
    CZAVDataGrid* const cell = GetDataGridByIndex(index);
    // Pressing the marked treasure again changes nothing and does not redraw the screen. Without a
    // cell the choice still goes through, only the marking is left out.
    if (cell && marked.IsMarked(*cell)) return;
    selected = index + 1;
    if (cell) marked.Mark(*cell);
    if (auto* screen = dynamic_cast<RobTreasure*>(GetRootLogic())) screen->UpdateTreasure(*treasure);
  }

  /// It stands in the middle where that is possible.
  void MoveToSelected(bool animated) {
    const int count = GetRowsCount();
    if (count == 0) return;
    // The index of the first cell in view. Of 12 treasures, place 7 gives 7 - 2 - 1 = 4, so places
    // 5 to 9 are seen with 7 in the middle. Place 1 is held at 0, and place 12 at 7, so that the
    // strip does not run past its ends.
    const int first = std::clamp(SelectedPlace() - inView / 2 - 1, 0, std::max(count - inView, 0));
    GetMoveView().MoveTo(GetMoveView().GetPage().GetContentSize().width / static_cast<float>(count) *
                             static_cast<float>(first),
                         animated);
  }

 public:
  void UpdateGanTanHaoState() override {
    // Only the marks of cells that exist now are renewed; the others get theirs in FillCell.
    for (int i = 0; i < GetRowsCount(); ++i)
      if (CZAVDataGrid* const cell = GetDataGridByIndex(i))
        ShowReady(*cell, *treasures[static_cast<std::size_t>(i)]);
    MoveToSelected(true);
  }
  void RefreshDataHandler() override {
    Reload();
    MoveToSelected(false);
  }
};
REGISTER_LOGIC(YRRobTreasureListLogic);
