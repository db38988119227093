/*
 * Shows the player's renown and energy above the tabs, and passes a searched name on to the list
 * of opponents. The typed name is trimmed and checked on the page, while the list that does the
 * asking is a separate logic, found through FindLogic. Screen and page share no fields: they read
 * the player's values through YRUtils.
 */
#include "common/YRMusicManager.h"
#include "define/Sounds.h"
#include "engine/nodes/CZAVTextField.h"
#include "module/palace/PromotionHub.h"
#include "util/Screen.h"
#include "util/things/Cards.h"
#include "util/ui/cards/CardFaceParts.h"
#include "util/ui/Meters.h"
#include "util/ui/OpponentList.h"

/// The palace fight, where officials take renown from each other. It stays open below its battles.
class YRPalaceFightMultiplexLogic final : public ZAVMultiplexLogicExtend {
  BottomBarHere bar{*this};
  Child<CZAVNode> renown{*this, "datagrid_renown"}, energy{*this, "datagrid_energy"};

  void RegisterCallback() override {
    OnClick("btn_return", [this] {
      // The Departure lives until the if statement ends, so OpenPromotion runs while it still
      // exists, and not at all when it converts to false.
      if (const YRUtils::Departure left{*this}) OpenPromotion();
    });
    Follow(&YRPalaceFightMultiplexLogic::ShowRenown);
    Follow(&YRPalaceFightMultiplexLogic::ShowEnergy);
  }
  void CustomInitializeAfterDataAndResLoaded() override {
    YRMusicManager::PlayMusic(YRDefine::MusicType::promotion_bgm);
  }

  void ShowRenown() { YRUIUtils::SetMyselfRenown(*renown); }
  void ShowEnergy() {
    const YRUtils::Filling range = YRUtils::GetEnergyRange();
    YRUIUtils::UpdateProgressValue(*energy, range.current, range.full);
  }
};
REGISTER_LOGIC(YRPalaceFightMultiplexLogic);

/// Its tabs.
class YRPalaceFightMenuLogic final : public ZAVListLogicExtend {};
REGISTER_LOGIC(YRPalaceFightMenuLogic);

/// The page of the opponents: the player's own attack, and the search for an official by name.
class YRPalaceFightPlayerListLogic final : public ZAVUILogicExtend {
  Child<CZAVNode> attack{*this, "datagrid_attack"};
  Child<CZAVTextField> wantedName{*this, "txf_player_name"};

  void RegisterCallback() override {
    OnClick("btn_query", &YRPalaceFightPlayerListLogic::OnQueryClicked);
    Follow(&YRPalaceFightPlayerListLogic::ShowAttack);
  }
  void ShowAttack() {
    const ValueRange range = YRUtils::GetAtkRange();
    YRUIUtils::UpdateCommonDataGridValue(*attack, fmt::format("{}-{}", range.low, range.high));
  }

  void OnQueryClicked() {
    const std::string name{YRUtils::Trimmed(wantedName->GetString())};
    // The trimmed name goes back first, so a name of blanks leaves the field empty beside the
    // notice.
    wantedName->SetString(name);
    if (name.empty()) return YRUtils::ShowNotice("query_player_name_is_empty");
    // Looked up at each click, since the list may be absent; then the search does nothing.
    if (auto* list = FindLogic<OpponentSearch>(YRDefine::Logic::YRPalaceFightPlayerListVerLogic))
      list->QueryPlayerHandler(name);
  }
};
REGISTER_LOGIC(YRPalaceFightPlayerListLogic);
