/*
 * Lists every level of intimacy from the config table in its order, with name, points needed and
 * first bonus, in a window that only has to be closed.
 */
#include "data/config/Marriage.h"
#include "module/marriage/TwoHearts.h"
#include "util/Screen.h"

/// How close two can grow, and what each level brings.
class YRMarriageIntimateIntroductionRootLogic final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};
  void RegisterCallback() override {
    OnClick("btn_ok", [this] { ZAVLogicUtil::CloseLogic(this); });
  }
};
REGISTER_LOGIC(YRMarriageIntimateIntroductionRootLogic);

class YRMarriageIntimateIntroductionListLogic final : public RowList<const IntimacyRow*> {
  std::vector<const IntimacyRow*> Rows() override {
    const auto& levels = ModelManager::GetJsonModel(YRDefine::JSON::marriage_intimacy).GetAllItems();
    return {levels.begin(), levels.end()};
  }
  void FillCell(CZAVDataGrid& cell, const IntimacyRow* const& level) override {
    constexpr std::string_view inWholePercents = "ABO";
    // The first letter of the buff decides the unit: "A5" is 5%, while "M5" is 0.5%. An empty buff
    // finds no letter, and FirstBonus then returns an empty text.
    const bool isWhole = inWholePercents.find_first_of(level->buff.substr(0, 1)) != std::string_view::npos;
    SetText(cell, "lbl_lv", cell.GetIndex() + 1);
    SetText(cell, "lbl_name", level->name);
    SetText(cell, "lbl_intimate", level->intimacy);
    SetText(cell, "lbl_addition", TwoHearts::FirstBonus(level->buff, isWhole ? 1 : 0.1));
  }
};
REGISTER_LOGIC(YRMarriageIntimateIntroductionListLogic);
