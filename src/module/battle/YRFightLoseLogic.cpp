/*
 * Fills the result screen of a lost battle. Fill parses the award text into amounts and
 * ShowContent lands them one after another, so Fill has to run first.
 */
#include "data/cache/YRFightCacheModel.h"
#include "module/battle/BattleResult.h"
#include "module/treasures/Snatch.h"
#include "util/things/Awards.h"

/// The player has lost: the silver and the renown that it has cost her, and the experience that it gave.
class YRFightLoseLogic final : public BattleResult {
  const bool wasSnatch = YRUtils::Given(*this, Param::rob_treasure_result_iden) != 0;
  AwardAmounts amounts;

 public:
  YRFightLoseLogic() : BattleResult(false) {}

 private:
  void Fill() override {
    amounts = YRUtils::ParseAwards(YRCacheManager::GetFightCacheModel().GetFightAward());
  }

  Script ShowContent() override {
    Land("node_money", "lbl_money", {"-", amounts.money_base});
    co_await Delay(0.25);
    Land("node_exp", "lbl_exp", {"+", amounts.exp_base, amounts.exp_buf});
    co_await Delay(0.25);
    // Renown is optional. Without it the line is left out, but the closing wait stays, so the
    // script lasts a second either way.
    if (amounts.prestige_value) Land("node_prestige", "lbl_prestige", {"-", *amounts.prestige_value});
    co_await Delay(0.5);
  }

  void ShowButtons() override {
    // After a snatch two more lines appear before the usual buttons.
    if (wasSnatch)
      for (const std::string_view line : {"lbl_1", "lbl_2"}) Appear(line, 0.2);
    BattleResult::ShowButtons();
  }

  void OnLeaving() override { ReopenPalaceMap(); }
};
REGISTER_LOGIC(YRFightLoseLogic);
