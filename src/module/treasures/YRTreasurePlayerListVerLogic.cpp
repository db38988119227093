/*
 * Fills the list of those who hold one fragment. A request with or without a name goes to the
 * server, OnHolders puts the reply in order, and ShowOpponent fills a cell for a holder. A click
 * on a row passes the energy check and the truce before the preview of the fight opens. While the
 * guide runs, one fixed holder takes the place of the server's answer.
 */
#include "data/cache/GuideProgress.h"
#include "module/guide/LadyThistle.h"
#include "module/treasures/Snatch.h"
#include "module/treasures/Views.h"
#include "protocol/requests/FragmentHolders.h"
#include "util/payment/BuyChecks.h"
#include "util/people/Ranks.h"
#include "util/Screen.h"
#include "util/things/Awards.h"
#include "util/ui/cards/CardFaceParts.h"
#include "util/ui/OpponentList.h"
#include "util/ui/rows/PlayerOf.h"
#include "util/ui/rows/PlayerRows.h"

namespace {

using Holder = YRBridge::FragmentHolder;

/// The player whom the guide lets a newcomer rob: of her own level, and not very watchful.
Holder HolderOfGuide() {
  // The level follows the player's own, so the guide's opponent fits whoever sees her. The cast is
  // needed because braces refuse to narrow an int to 16 bits. The figures for vc, victories and
  // defeats feed the silver shown in the row.
  return {.roleName = LadyThistle::name,
          .roleLv = static_cast<std::int16_t>(YRCacheManager::GetRoleInfoModel().GetRoleLv()),
          .gender = 0,
          .vc = 2400,
          .minAttack = LadyThistle::minAttack,
          .maxAttack = LadyThistle::maxAttack,
          .head_info = LadyThistle::head,
          .vip_level = 0,
          .role_id = 0,
          .camp_id = LadyThistle::camp,
          .winNum = 1,
          .failNum = 3,
          .isShowLow = 0};
}

}  // namespace

/// Those who have the fragment that the player wants, and what a victory over them would bring.
class YRTreasurePlayerListVerLogic final : public OpponentList<Holder> {
  // Goes with both requests and on to the preview as propId; 0 means that no fragment was given.
  const int fragment = YRUtils::Given(*this, YRDefine::Param::fragment_prop_id);

 public:
  YRTreasurePlayerListVerLogic() : OpponentList("datagrid_player_item") {}

 private:
  void RegisterCallback() override {
    OnRowClick("spt_plunder", &YRTreasurePlayerListVerLogic::OnRobHandler);
    OnMessage(YRBridge::SendFragmentHoldersQuery_1181, &YRTreasurePlayerListVerLogic::OnHolders);
  }

  void AskForAny() override {
    if (fragment == 0) return ZAVLogicUtil::CloseLogic(GetRootLogic());  // nobody has said what to look for
    if (YRNewUserGuideManager::GetIsInUserGuideState())
      return ShowOpponents({HolderOfGuide()}, LastRow::None);
    Ask(YRBridge::SendFragmentHoldersQuery_1181, fragment);
  }
  void AskFor(const std::string& name) override {
    // Both cases are left to AskForAny, which closes the screen or shows the guide's holder; the
    // name is dropped.
    if (fragment == 0 || YRNewUserGuideManager::GetIsInUserGuideState()) return AskForAny();
    Ask(YRBridge::SendFragmentHolderSearch_1181, fragment, name);
  }
  void OnHolders(ZAVByteArray& pack) {
    const auto* reply = ReplyOf<YRBridge::FragmentHolders>(pack);
    // Without a readable reply the error code decides what the empty list says.
    if (!reply) return OnNobody(pack.GetErrCode());
    std::vector<Holder> holders = reply->holders;
    // The partition moves the hopeless to the end and returns their part of the vector, so its
    // begin is also the end of the others. Flags 0, 1, 0 become 0, 0, 1, and hopeless starts at
    // index 2.
    const auto hopeless = std::ranges::stable_partition(holders, std::not_fn(&IsHopeless));
    // Sorts just the part before the hopeless, who keep the server's order at the end. Sorting the
    // whole vector would mix them in again.
    std::ranges::stable_sort(holders.begin(), hopeless.begin(), YRUtils::PlayerListSortFunc,
                             [](const Holder& one) { return YRUtils::OpponentPlace{one.roleLv}; });
    ShowOpponents(std::move(holders));
  }
  static bool IsHopeless(const Holder& holder) { return holder.isShowLow == 1; }

  void ShowOpponent(CZAVDataGrid& cell, const Holder& holder) override {
    YRUIUtils::UpdateDataGrid_Chance(cell, holder.roleLv, IsHopeless(holder));
    YRUIUtils::ShowPlayer(*PartOf(cell, "node_role_info"), PlayerOf(holder));
    YRUIUtils::SetDataLabelInAttrNode(
        *PartOf(cell, "datagrid_total_atk"),
        ValueRange{static_cast<double>(holder.minAttack), static_cast<double>(holder.maxAttack)});
    SetText(cell, "lbl_yl",
            YRUtils::GetRobTreasureWinAcquire_YL(holder.vc, holder.roleLv, holder.winNum, holder.failNum));
  }

  void OnRobHandler(const Row& row) {
    // The energy check comes before the truce is touched, so a player without energy is not asked
    // about it.
    if (!row || !YRUtils::CheckEnergyHandler(GetRootLogic())) return;
    // The holder is copied into the callback, which may run after the row has been filled anew.
    SnatchDespiteTruce(*this, [this, holder = *row] { HandleFight(holder); });
  }
  void HandleFight(const Holder& holder) {
    YRUtils::OpenOver(*this, YRDefine::UIView::UIVSResultPreview,
                      YRDefine::Param::vs_preview_info({.roleName = holder.roleName,
                                                        .roleLv = holder.roleLv,
                                                        .vc = holder.vc,
                                                        .win_count = holder.winNum,
                                                        .lose_count = holder.failNum,
                                                        .propId = fragment}));
  }
};
REGISTER_LOGIC(YRTreasurePlayerListVerLogic);
