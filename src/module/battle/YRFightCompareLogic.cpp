/*
 * Compares the two sides of a battle from the report in the fight cache. One logic writes the
 * names, counts and totals at the top; the other is a list with two rows for each place. Its rows
 * hold only a place and a side, and FillCell looks the card up in the cache when it fills a cell.
 * Both therefore need the report to be still there, and YRFightLogic clears it as the next battle
 * begins.
 */
#include <fmt/format.h>

#include <algorithm>

#include "data/cache/YRFightCacheModel.h"
#include "data/config/Cards.h"
#include "util/Screen.h"
#include "util/things/PicturePaths.h"
#include "util/ui/cards/QualityFrames.h"

/// The two teams of the last battle, side by side; its list stands below.
class YRFightCompareLogic final : public ZAVUILogicExtend {
  void CustomInitializeAfterDataAndResLoaded() override {
    const YRFightCacheModel& fight = YRCacheManager::GetFightCacheModel();
    const auto write = [this](std::string_view label, std::string_view text) {
      FindNode<CZAVLabel>(label)->SetString(text);
    };
    write("lbl_atk_name", fight.GetAttackerName());
    write("lbl_dfs_name", fight.GetDefenderName());
    write("lbl_atk_team_count", std::to_string(fight.GetAtkTeamCounts()));
    write("lbl_dfs_team_count", std::to_string(fight.GetDfsTeamCounts()));
    write("lbl_atk_value", std::to_string(fight.GetTotalAtkValue()));
    write("lbl_dfs_value", std::to_string(fight.GetTotalDfsValue()));
  }
};
REGISTER_LOGIC(YRFightCompareLogic);

/// A place in one of the teams, from 1.
struct TeamPlace {
  // Rows, KeyOf and GetSingleCardInfoByPos all rely on this counting from 1.
  int place;
  bool isAttacker;
};

/// Place by place, the attacker's card and the defender's beside it.
class YRFightTeamCompareListLogic final : public RowList<TeamPlace> {
  std::vector<TeamPlace> Rows() override {
    const YRFightCacheModel& fight = YRCacheManager::GetFightCacheModel();
    std::vector<TeamPlace> places;
    // The larger team sets the number of rows. Teams of 3 and 2 give six rows, the last of which
    // finds no card for the defender.
    for (int place = 1; place <= std::max(fight.GetAtkTeamCounts(), fight.GetDfsTeamCounts()); ++place)
      places.insert(places.end(), {{place, true}, {place, false}});
    return places;
  }

  // Unique for each row: place 1 gives 2 for the defender and 3 for the attacker, place 2 gives 4
  // and 5.
  RowKey KeyOf(const TeamPlace& row) const override { return row.place * 2 + row.isAttacker; }
  void FillCell(CZAVDataGrid& cell, const TeamPlace& row) override {
    const FightCard* card =
        YRCacheManager::GetFightCacheModel().GetSingleCardInfoByPos(row.place, row.isAttacker);
    // Both parts are set each time, so that a cell filled before for another row doesn't keep its
    // old state.
    PartOf(cell, "node_card_info")->SetVisible(card != nullptr);
    PartOf(cell, "lbl_null")->SetVisible(card == nullptr);
    // An empty place has no values to write.
    if (!card) return;
    ShowFace(cell, *card);
    ShowValues(cell, *card, row.isAttacker);
  }

  /// A prince fights with his own face; any other card is one of the collection.
  static void ShowFace(CZAVNode& cell, const FightCard& card) {
    // Used for a prince who has no row in the card table. If there is a row its quality counts,
    // even for a prince; any other card without one gets 1.
    constexpr int qualityOfPrinces = 5;
    const CardRow* row = ModelManager::GetJsonModel(YRDefine::JSON::card_define).Find(card.id);
    const bool isPrince = card.uuid == 0;
    const auto head = PartOf<CZAVSprite>(cell, "spt_head_icon");
    // A prince is told by his uuid of 0, and his picture and name come from the report. Another
    // card whose id is unknown leaves the picture as it is and gets an empty name.
    if (isPrince)
      head->SetSpriteFilePathRelative(
          fmt::format("MIRELOT_M_RES/image/prince/show/{}.jpg", card.prince.gender));
    else if (row)
      YRUtils::SetRoleCardPic(*head, *row, YRDefine::cardPicType::head);
    YRUIUtils::SetSptFrameWithQuality(*PartOf<CZAVSprite>(cell, "spt_head_frame"),
                                      row        ? row->quality
                                      : isPrince ? qualityOfPrinces
                                                 : 1,
                                      true);
    SetText(cell, "lbl_card_name", isPrince ? card.prince.name : row ? row->cname : std::string());
  }

  static void ShowValues(CZAVNode& cell, const FightCard& card, bool isAttacker) {
    const auto write = [&cell](std::string_view label, std::string_view text) { SetText(cell, label, text); };
    // Turns thousandths into per cent with one decimal: 125 becomes 12.5. A rate of 0 is written
    // as a text of its own instead of a number.
    const auto rate = [](std::string_view key, int thousandths) {
      return thousandths == 0 ? std::string(XMLManager::GetString("fight_notenabled"))
                              : TextWith(key, thousandths * 0.1);
    };
    write("lbl_atk_or_dfs", XMLManager::GetString(isAttacker ? "fight_atk" : "fight_dfs"));
    write("lbl_atk_or_dfs_value", std::to_string(card.value));
    // One field serves both sides: it is labelled as fight_baoji for an attacker and as
    // fight_fangyu for a defender, with the icon chosen to match below.
    write("lbl_bao_or_hu", rate(isAttacker ? "fight_baoji" : "fight_fangyu", card.baoji_or_hu));
    write("lbl_xiao", rate("fight_xiaochu", card.dixiao));
    PartOf<CZAVSprite>(cell, "spt_atk")
        ->SetSpriteNameUsingBatch(isAttacker ? "icon_new_atk.png" : "icon_new_dfs.png");
    PartOf<CZAVSprite>(cell, "spt_bao_or_hu")
        ->SetSpriteNameUsingBatch(isAttacker ? "icon_bao.png" : "icon_hu.png");
    // The two flags are shown independently of each other, so both marks can stand at once.
    PartOf(cell, "lbl_yazhi")->SetVisible(card.kezhi_flag);
    PartOf(cell, "lbl_beikezhi")->SetVisible(card.beikezhi_flag);
  }
};
REGISTER_LOGIC(YRFightTeamCompareListLogic);
