/*
 * Sets the frame around the list of opponents: a field for a name and the player's range of
 * attack. A query takes the trimmed name from the field to the list, which is a separate logic
 * found by its name. The treasure's index is kept here just to be handed back on return.
 */
#include <fmt/format.h>

#include "engine/nodes/CZAVTextField.h"
#include "module/treasures/Doors.h"
#include "module/treasures/Snatch.h"
#include "util/Screen.h"
#include "util/things/Cards.h"
#include "util/ui/Meters.h"
#include "util/ui/OpponentList.h"

/// The players who have the wanted fragment. She looks for one by name, or takes one of the list. The battles
/// play over this screen.
class YRRobTreasurePlayerListLogic final : public ZAVUILogicExtend, public RobTreasureHolders {
  BottomBarHere bar{*this};
  Child<CZAVNode> attack{*this, "datagrid_attack"};
  Child<CZAVTextField> wantedName{*this, "txf_player_name"};
  const int treasure = YRUtils::Given(*this, Param::selected_treasure_idx);

 public:
  void OnReturnHandler() override {
    YRUtils::LeaveFor(*this, UIView::rob_treasure, Param::selected_treasure_idx(treasure));
  }

 private:
  void RegisterCallback() override {
    OnClick("btn_return", &YRRobTreasurePlayerListLogic::OnReturnHandler);
    OnClick("btn_query", &YRRobTreasurePlayerListLogic::QueryPlayerHandler);
    Follow(&YRRobTreasurePlayerListLogic::InitView);
  }
  void InitView() {
    const ValueRange range = YRUtils::GetAtkRange();
    // A range from 100 to 250 is shown as "100-250".
    YRUIUtils::UpdateCommonDataGridValue(*attack, fmt::format("{}-{}", range.low, range.high));
  }

  void QueryPlayerHandler() {
    const std::string name{YRUtils::Trimmed(wantedName->GetString())};
    // Written back so that the field shows exactly what is searched for.
    wantedName->SetString(name);
    // Without the list on screen the query ends here, with the field already trimmed.
    if (auto* list = FindLogic<OpponentSearch>("YRTreasurePlayerListVerLogic"))
      list->QueryPlayerHandler(name);
  }
};
REGISTER_LOGIC(YRRobTreasurePlayerListLogic);
