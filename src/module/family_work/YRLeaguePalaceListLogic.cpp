/*
 * Lists the family's buildings and lets a member pay silver for a blessing. Names, prices and
 * effects come from the config tables at the family's present level, while uses and end times come
 * from the family cache by building id. FillCell writes a whole row; the timer and the server's
 * reply go through ShowBlessings, which rewrites only what a blessing changes.
 */
#include "common/Fields.h"
#include "common/NodeEffects.h"
#include "common/Numbers.h"
#include "common/ServerTime.h"
#include "data/cache/YRLeagueCacheModel.h"
#include "data/config/Buffs.h"
#include "data/config/Family.h"
#include "protocol/requests/FamilyUpkeep.h"
#include "util/Screen.h"
#include "util/things/PicturePaths.h"

/// The family's buildings. For some silver each of them blesses its members for a while.
class YRLeaguePalaceListLogic final : public RowList<const FamilyBuildingRow*> {
  using BuildingPtr = const FamilyBuildingRow*;

  void RegisterCallback() override {
    OnRowClick("btn_right", &YRLeaguePalaceListLogic::OnActivBtnClicked);
    OnReply(YRBridge::SendFamilyBlessing_1372,
            [this](const YRBridge::FamilyBlessing_1372&) { ShowBlessings(); });
  }
  // A blessing runs out by the clock alone, without a message, so the rows are looked at again
  // each second.
  void CustomInitializeAfterDataAndResLoaded() override { Every(1, &YRLeaguePalaceListLogic::ShowBlessings); }

  std::vector<BuildingPtr> Rows() override {
    std::vector<BuildingPtr> rows;
    // The loop variable has to stay a reference: the list keeps these addresses, and that of a
    // copy would dangle.
    for (const FamilyBuildingRow& building : ModelManager::GetJsonModel(YRDefine::JSON::league_building))
      rows.push_back(&building);
    return rows;
  }

  static const FamilyBuildingLevelRow& LevelOf(const FamilyBuildingRow& building) {
    // Stands in when the table has no row for this level, so callers need no null check. It is
    // static because a reference to it is returned.
    static const FamilyBuildingLevelRow none{};
    const FamilyBuildingLevelRow* level =
        ModelManager::GetJsonModel(YRDefine::JSON::league_building_level)
            .Find(building.bid, YRCacheManager::GetLeagueCacheModel().GetLeagueLevel());
    return level ? *level : none;
  }

  void FillCell(CZAVDataGrid& cell, const BuildingPtr& building) override {
    constexpr int eastPalace = 1;
    const FamilyBuildingLevelRow& level = LevelOf(*building);
    const Fields names{building->name, "#"};
    // The name holds two parts around a "#": with "Hall#Court", camp 1 reads "Hall" and every
    // other camp "Court".
    SetText(cell, "lbl_donation_name",
            names[YRCacheManager::GetLeagueCacheModel().GetCampId() == eastPalace ? 0 : 1]);
    SetText(cell, "lbl_level",
            TextWith("lbl_level_ji", YRCacheManager::GetLeagueCacheModel().GetLeagueLevel()));
    PartOf<CZAVSprite>(cell, "sprite_head")
        ->SetSpriteFilePathRelative(YRUtils::GetIconUrlByConfig(building->icon));

    const std::string& effect = ModelManager::GetJsonModel(YRDefine::JSON::buffModel)[level.nbuff].seffect;
    // The first character is dropped and the rest counts tenths: a rest of "25" shows as 2.5%. The
    // empty case is caught first because substr(1) throws on an empty string, and the cast to
    // double keeps the half.
    const std::int64_t tenths = effect.empty() ? 0 : YRUtils::ToNumber(std::string_view(effect).substr(1));
    SetText(cell, "lbl_result",
            fmt::format("{}{}%", building->desc, ShownValue(static_cast<double>(tenths) / 10).text));
    // Whole division rounds down, so a time of 90 shows as 1.
    SetText(cell, "lbl_time",
            fmt::format("{}{}", level.time / 60, XMLManager::GetString("league_time_result")));
    SetText(cell, "lbl_now_time", level.active);
    SetText(cell, "lal_contribute_award", level.vc);
    UpdateItemView(cell, *building);
  }

  void ShowBlessings() {
    ForEachCell([](CZAVDataGrid& cell, const BuildingPtr& building) { UpdateItemView(cell, *building); });
  }

  /// Whether it is at work, can be called, or has done enough for today.
  static void UpdateItemView(CZAVDataGrid& cell, const FamilyBuildingRow& building) {
    const LeagueBuff* const blessing =
        YRCacheManager::GetLeagueCacheModel().GetBuildEnActiveInfoByBuildID(building.bid);
    const int timesLeft =
        YRUtils::Remaining(LevelOf(building).active, blessing ? blessing->building_use_time : 0);
    // Without a blessing nothing is left, which counts as not active; the end time is brought to
    // milliseconds to match the server's clock.
    const std::int64_t left =
        blessing ? YRUtils::InMilliseconds(blessing->building_final_time) - YRUtils::GetCurrServerTime() : 0;
    // Being active goes first: the last blessing of the day still shows its countdown, and the
    // button vanishes only when that has ended. A building without a record is never used up.
    const bool isActive = left > 0, isUsedUp = !isActive && blessing && timesLeft == 0;

    SetText(cell, "lbl_total_time", timesLeft);
    PartOf(cell, "show_spend_money")->SetVisible(!isActive && !isUsedUp);
    PartOf(cell, "show_remain_time")->SetVisible(isActive);
    if (isActive) SetText(cell, "lbl_cd", YRUtils::GetCDTimeStr(left));
    const auto button = PartOf<CZAVBtn>(cell, "btn_right");
    button->SetVisible(!isUsedUp);
    button->Enable(!isActive);
    YRUtils::UpdateButtonText(*button, XMLManager::GetString(isActive ? "btn_title_result" : "family_bless"));
  }

  void OnActivBtnClicked(const BuildingPtr& building) {
    // The price comes from the same level row that FillCell shows, read again at the click because
    // the family may have grown.
    if (YRCacheManager::GetRoleInfoModel().GetYinliangNum() < LevelOf(*building).vc)
      return YRUtils::ShowNotice("league_donation_result");
    Ask(YRBridge::SendFamilyBlessing_1372, building->bid);
  }
};
REGISTER_LOGIC(YRLeaguePalaceListLogic);
