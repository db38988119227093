/*
 * Shows the family's war value and, for three strongholds, lists of goods that can be bought with
 * it. The root screen asks for the holders and keeps the value up to date, while one list class,
 * registered three times, takes its offers by stronghold number. IsHeld links the two halves: it
 * compares the holders in the family battle model with the player's family, and both the colour of
 * the stronghold's name and the right to buy depend on it.
 */
#include "data/cache/YRLeagueCacheModel.h"
#include "engine/graphics/DarkTheme.h"
#include "engine/graphics/Theme.h"
#include "module/family/FamilyScreen.h"
#include "module/family_war/Doors.h"
#include "module/family_war/FamilyWar.h"
#include "protocol/requests/FamilyWar.h"
#include "util/Screen.h"
#include "util/things/PicturePaths.h"
#include "util/ui/cards/QualityFrames.h"
#include "util/ui/ExchangeList.h"

/// The shop for the family's war value. Each stronghold has its own goods, for the family that holds it.
class YRLeagueWarExchangeRootLogic final : public ZAVMultiplexLogicExtend, public FamilyScreen {
  BottomBarHere bar{*this};
  Need holders{*this, YRBridge::SendStrongholdsQuery_1427};

  void RegisterCallback() override {
    OnClick("btn_return", [this] {
      YRUtils::LeaveFor(*this, UIView::UIJunjichu, Param::family_war_curr_page_index(Strongholds));
    });
    Follow(&YRLeagueWarExchangeRootLogic::ShowWarValue);
  }
  void ShowWarValue() {
    SetText(*GetView(), "lbl_contribution", YRCacheManager::GetLeagueCacheModel().GetLeagueWarValue());
  }
};
REGISTER_LOGIC(YRLeagueWarExchangeRootLogic);

class YRLeagueWarExchangeListLogic : public ExchangeList {
 protected:
  explicit YRLeagueWarExchangeListLogic(int stype) : ExchangeList("btn_right"), stype(stype) {}

 private:
  const int stype;  // its stronghold
  // Read once when the list is built, so a change of family shows only in a newly built list.
  const int family = YRCacheManager::GetLeagueCacheModel().GetLeagueId();

  void RegisterCallback() override {
    OnRowClick("btn_right", &YRLeagueWarExchangeListLogic::OnExchangeClicked);
  }

  std::vector<OfferPtr> Rows() override {
    return ModelManager::GetJsonModel(YRDefine::JSON::exchange).GetFamilyWarExchangeTblByType(stype);
  }
  std::int64_t GetPurse() const override { return YRCacheManager::GetLeagueCacheModel().GetLeagueWarValue(); }
  std::string_view GetRefusal() const override { return "not_enough_battle_value"; }

  bool IsHeld() const {
    const auto& holders = YRCacheManager::GetFamilyBattleCacheModel().GetjudianZhanlingList();
    const auto holder = holders.find(stype);
    // A stronghold without an entry counts as not held, so its name is red and a tap on its goods
    // brings the notice.
    return holder != holders.end() && holder->second.LeagueID == family;
  }
  std::string_view GetStronghold() const {
    return XMLManager::GetString(fmt::format("league_war_campsite_{}", stype));
  }

  void FillCell(CZAVDataGrid& cell, const OfferPtr& offer) override {
    PartOf<CZAVSprite>(cell, "sprite_head")
        ->SetSpriteFilePathRelative(YRUtils::GetIconUrlByConfig(offer->icon));
    YRUIUtils::SetSptFrameWithQuality(*PartOf<CZAVSprite>(cell, "spt_cover"), offer->quality, false);
    SetText(cell, "lbl_goods_name", offer->name);
    SetText(cell, "lbl_battle_value", TextWith("league_war_battle_value", PriceOf(*offer)));
    ShowStronghold(cell);
  }
  void ShowStronghold(CZAVDataGrid& cell) const {
    const auto label = PartOf<CZAVLabel>(cell, "lbl_campsite");
    label->SetString(GetStronghold());
    label->SetColor(IsHeld() ? Theme::brightGreen : Theme::brightRed);
  }

  void OnExchangeClicked(const OfferPtr& offer) {
    // The holder is looked up again at the tap, because the colour in the cell may be older than
    // the model. Exchange is reached only past this check.
    if (!IsHeld()) return YRUtils::ShowNotice("not_capture", GetStronghold());
    Exchange(offer);
  }
};
// The last argument becomes stype. With 1, the list reads the offers of type 1, looks for holder 1
// and takes its name from league_war_campsite_1.
REGISTER_LOGIC_AS(YRLeagueWarExchangeListLogic, YRSaltBridgeExchangeListLogic, 1);
REGISTER_LOGIC_AS(YRLeagueWarExchangeListLogic, YRFoxPassExchangeListLogic, 2);
REGISTER_LOGIC_AS(YRLeagueWarExchangeListLogic, YRLanternFortExchangeListLogic, 3);
