/*
 * Shows what the last round was worth and hands the full prize table to the list below it.
 * SetMetaData drives both: it picks the rows for this banquet, looks for the one whose range holds
 * the player's taps, and passes all of them on.
 */
#include "data/config/Rewards.h"
#include "module/banquet/BanquetScreen.h"
#include "util/Screen.h"
#include "util/ui/AwardCells.h"
#include "util/ui/StyledNodes.h"

namespace {

/// What the banquet gives for how many taps, by its size.
Selection<RewardRow> PrizesOf(const YRBridge::BanquetEntry_1284& standing) {
  // Each size has its own family of rows: lunchID 3 reads 122 when isSame is 1, and otherwise 125.
  const int firstFamily = standing.isSame == 1 ? 120 : 123;
  return ModelManager::GetJsonModel(YRDefine::JSON::reward_template)
      .GetAllDataBybtype(firstFamily + standing.lunchID - 1);
}
bool Covers(const RewardRow& prize, int taps) {
  // Both ends count: "21_50" covers 21 as well as 50.
  const Fields range{prize.stype, "_"};
  return taps >= range.Number(0) && taps <= range.Number(1);
}

}  // namespace

/// All prizes of the banquet.
class YRGuanquanExRewardsListLogic final : public RowList<const RewardRow*> {
  Selection<RewardRow> prizes;

 public:
  void SetMetaData(Selection<RewardRow> shown) {
    // Stored before the reload, which takes its rows from here.
    prizes = std::move(shown);
    ReloadFromStart();
  }

 private:
  std::vector<const RewardRow*> Rows() override { return prizes; }
  void FillCell(CZAVDataGrid& cell, const RewardRow* const& prize) override {
    SetText(cell, "label_rank", prize->name);
    YRUIUtils::ShowAwards(cell, "datagrid_card_icon_", prize->reward, 5);
  }
};
REGISTER_LOGIC(YRGuanquanExRewardsListLogic);

/// The worth of the player's last round, and the prizes to win.
class YRGuanquanExRewardsLogic final : public ZAVUILogicExtend, public BanquetPrizes {
  Child<CZAVLabel> taps{*this, "label_rank_num"};
  Child<CZAVNode> won{*this, "node_reward"};

  void SetMetaData(const YRBridge::BanquetEntry_1284& standing) override {
    taps->SetString(std::to_string(standing.preShakeCount));
    const Selection<RewardRow> prizes = PrizesOf(standing);
    const auto own = std::ranges::find_if(
        prizes, [&](const RewardRow* prize) { return Covers(*prize, standing.preShakeCount); });
    // When no range holds the taps, no award cells are made.
    if (own != prizes.end()) ShowWon((*own)->reward);
    if (auto* list = FindLogic<YRGuanquanExRewardsListLogic>()) list->SetMetaData(prizes);
  }
  void ShowWon(const std::string& awards) {
    const std::size_t count = YRUtils::split(awards, ",").size();
    // Cells are 112 wide and shrink only when the row gets too long. In a room of 500, five awards
    // get 100 each, while three keep 112 and start at 82, which centres them.
    const float room = won->GetContentSize().width, each = std::min(112.0F, room / static_cast<float>(count));
    for (std::size_t i = 0; i < count; ++i) {
      const auto cell = YRUIUtils::CreateNodeByNode("award_icon", *won, *this);
      if (!cell) return;
      // ShowAwards is given this prefix below, so the cells must be named, counting from 1, before
      // it runs.
      cell->SetNodeName(fmt::format("datagrid_card_icon_{}", i + 1));
      cell->SetPosition((room - each * static_cast<float>(count)) / 2 + each * static_cast<float>(i), 0);
    }
    YRUIUtils::ShowAwards(*won, "datagrid_card_icon_", awards, count);
  }
};
REGISTER_LOGIC(YRGuanquanExRewardsLogic);
