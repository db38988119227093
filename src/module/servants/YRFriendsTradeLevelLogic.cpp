/*
 * Lists the trade levels straight from the friendTradeLv table, without asking the server. Rows
 * collects pointers to the table's own rows, and FillCell writes the number, name and condition of
 * each into its cell.
 */
#include "data/config/Servants.h"
#include "util/Screen.h"

/// The levels that the owners of servants reach, and how.
class YRFriendsTradeLevelListLogic final : public RowList<const TradeLevelRow*> {
  std::vector<const TradeLevelRow*> Rows() override {
    std::vector<const TradeLevelRow*> levels;
    // Has to go by reference: the address of a copy would dangle after its turn.
    for (const TradeLevelRow& level : ModelManager::GetJsonModel(YRDefine::JSON::friendTradeLv))
      levels.push_back(&level);
    return levels;
  }

  void FillCell(CZAVDataGrid& cell, const TradeLevelRow* const& level) override {
    SetText(cell, "label_prop_num", level->ntradelv);
    SetText(cell, "label_name", level->sname);
    SetText(cell, "label_num", level->sconditiondesc);
  }
};
REGISTER_LOGIC(YRFriendsTradeLevelListLogic);

/// The window around them.
class YRFriendsTradeLevelLogic final : public ZAVUILogicExtend {};
REGISTER_LOGIC(YRFriendsTradeLevelLogic);
