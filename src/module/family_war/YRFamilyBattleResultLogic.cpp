/*
 * Turns the result of the last war into one list of mixed rows. Receive flattens the reply, with
 * the holders first and the battles after them. For each row StyleOf then picks the cell layout
 * and FillCell the matching Fill.
 */
#include <algorithm>
#include <variant>

#include "common/Markup.h"
#include "data/config/Messages.h"
#include "engine/graphics/Theme.h"
#include "engine/nodes/CZAVFormatLabel.h"
#include "module/family/FamilyScreen.h"
#include "protocol/requests/FamilyWar.h"
#include "util/chat/SystemMessages.h"
#include "util/Screen.h"

/// How the last war went.
class YRFamilyBattleResultLogic final : public ZAVUILogicExtend, public FamilyScreen {
  HiddenTaskIcon taskIcon{*this};
};
REGISTER_LOGIC(YRFamilyBattleResultLogic);

/// Who holds what, then the report of each stronghold.
using WarReportRow = std::variant<FamilyWarResults::Winner, FamilyWarResults::Battle>;
// The reply in the shape the list needs: a single sequence of rows.
struct WarReport {
  std::vector<WarReportRow> rows;
};
// The order of the two loops is the order on screen: 3 winners and 2 battles become rows 0 to 2
// and 3 to 4. The strings can be moved because results is local.
void Receive(ZAVByteArray& pack, WarReport& report) {
  FamilyWarResults results;
  Receive(pack, results);
  for (FamilyWarResults::Winner& winner : results.judianInfo) report.rows.emplace_back(std::move(winner));
  for (FamilyWarResults::Battle& battle : results.battleInfo) report.rows.emplace_back(std::move(battle));
}

class YRFamilyBattleResultListLogic final : public PagedList<WarReportRow> {
  void RegisterCallback() override {
    PagesFrom<WarReport>(YRBridge::SendFamilyWarResultQuery_1421, &WarReport::rows);
  }
  // The query takes no page, so the page number goes unused and one reply brings the whole report.
  void AskPage(int) override { Ask(YRBridge::SendFamilyWarResultQuery_1421); }

  // The style must agree with the Fill that the row gets, since each Fill looks up parts by name:
  // fb_line for a winner, lbl_name and fb_lines for a battle. A further kind of row would fall
  // into the battle style here.
  std::string_view StyleOf(const WarReportRow& row) const override {
    return std::holds_alternative<FamilyWarResults::Winner>(row) ? "datagrid_family_judian_info"
                                                                 : "datagrid_family_battle_info";
  }
  RowKey KeyOf(const WarReportRow& /*row*/) const override { return {}; }
  void FillCell(CZAVDataGrid& cell, const WarReportRow& row) override {
    // The overload follows from the type held in the row, so a new alternative won't compile
    // without its own Fill.
    std::visit([&](const auto& shown) { Fill(cell, shown); }, row);
  }

  static const std::string& NameOf(int stronghold) {
    return YRCacheManager::GetFamilyBattleCacheModel().GetStrongholdName(stronghold);
  }

  static void Fill(CZAVDataGrid& cell, const FamilyWarResults::Winner& winner) {
    const std::string_view holder =
        winner.LeagueName.empty() ? XMLManager::GetString("family_war_no_holder") : winner.LeagueName;
    PartOf<CZAVFormatLabel>(cell, "fb_line")
        ->SetText({{{.text = std::string(holder), .colour = Theme::red, .bold = true},
                    {.text = std::string(XMLManager::GetString("family_war_holds"))},
                    {.text = NameOf(winner.judianID), .bold = true}}});
  }

  // Builds all lines of a battle into one rich text. At most 12 are shown: of 14 lines the last 2
  // are dropped.
  static void Fill(CZAVDataGrid& cell, const FamilyWarResults::Battle& battle) {
    constexpr std::size_t mostLines = 12;
    constexpr float lineWidth = 460, lineHeight = 28, size = 20;
    SetText(cell, "lbl_name", NameOf(battle.judianID));
    RichText report{.lineWidth = lineWidth};
    for (std::size_t i = 0; i < std::min(battle.battleDetail.size(), mostLines); ++i) {
      const FamilyWarResults::Line& line = battle.battleDetail[i];
      // The message with this id is the pattern, and infoStr brings its values: "A#B" is split
      // into "A" and "B".
      const std::string words = YRUtils::FillSystemMessage(
          ModelManager::GetJsonModel(YRDefine::JSON::system_message).GetContentByID(line.tishiID),
          YRUtils::split(line.infoStr, "#"));
      // The break goes before each line but the first, so 3 lines have 2 breaks and no empty line
      // at the end.
      if (i > 0) report.runs.push_back({.text = "\n", .size = size});
      std::ranges::move(
          YRHtmlUtils::ReplaceKeyWordAndCreateConfigFromHtml(words, lineWidth, lineHeight, size, Theme::ink)
              .runs,
          std::back_inserter(report.runs));
    }
    PartOf<CZAVFormatLabel>(cell, "fb_lines")->SetText(report);
  }
};
REGISTER_LOGIC(YRFamilyBattleResultListLogic);
