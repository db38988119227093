/*
 * Lists the officials to rob, with the hopeless ones at the end, and leads from a tapped row to
 * the encounter. The open query and the search by name both answer into OnOpponents, which orders
 * and shows them. A tap must pass the energy check and the daily limit; then the rival is asked
 * for by name, and the reply opens the encounter. In the guide the rival comes from GuideRival
 * instead, and so does the list until a battle animation has finished.
 */
#include "data/cache/GuideProgress.h"
#include "module/intrigues/Doors.h"
#include "module/intrigues/GuideRival.h"
#include "module/powers/OfficialList.h"
#include "protocol/requests/PalaceFight.h"
#include "util/payment/BuyChecks.h"
#include "util/people/Ranks.h"
#include "util/Screen.h"
#include "util/ui/rows/PlayerRows.h"

namespace {

using Opponent = YRBridge::PalaceOpponent;

constexpr int mostLosses = 5;  // nobody loses renown more often a day

const YRRoleCacheModel& Player() { return YRCacheManager::GetRoleInfoModel(); }

// Puts the guide's rival into the shape of a list row, so that ShowOpponents takes it like an
// answer of the server.
Opponent GuideOpponent() {
  const PalaceRival rival = GuideRival();
  Opponent opponent{};
  opponent.roleName = rival.roleName;
  opponent.lv = rival.lv;
  opponent.rank = rival.rank;
  opponent.minAttack = rival.minAttack;
  opponent.maxAttack = rival.maxAttack;
  opponent.tokenNum = rival.renownNum;
  opponent.head_info = rival.head_info;
  opponent.camp_id = rival.camp_id;
  return opponent;
}

}  // namespace

/// The officials whom the player can rob of renown. A new player finds the guide's own opponent there until
/// she has fought.
class YRPalaceFightPlayerListVerLogic final : public OfficialList<Opponent> {
  bool hasFought = false;

  void RegisterCallback() override {
    OnRowClick("spt_plunder", &YRPalaceFightPlayerListVerLogic::OnPlunderClicked);
    OnMessage(YRBridge::SendPalaceOpponentsQuery_1202, &YRPalaceFightPlayerListVerLogic::OnOpponents);
    OnMessage(YRBridge::SendPalaceOpponentSearch_1213, &YRPalaceFightPlayerListVerLogic::OnOpponents);
    OnReply(YRBridge::SendPalaceRivalQuery_1073, &YRPalaceFightPlayerListVerLogic::OpenEncounter);
    OnEvent(YRDefine::Event::BattleAniShowFinished, [this] {
      // Set before the reload, because AskForAny would otherwise still give the guide's opponent.
      hasFought = true;
      ReloadFromStart();
    });
  }

  void AskForAny() override {
    if (YRNewUserGuideManager::GetIsInUserGuideState() && !hasFought) return ShowOpponents({GuideOpponent()});
    if (IsShown()) Ask(YRBridge::SendPalaceOpponentsQuery_1202, Player().GetOfficerRank());
  }
  void AskFor(const std::string& name) override {
    Ask(YRBridge::SendPalaceOpponentSearch_1213, Player().GetOfficerRank(), name);
  }
  void OnOpponents(ZAVByteArray& pack) {
    const auto* reply = ReplyOf<YRBridge::PalaceOpponents>(pack);
    if (!reply) return OnNobody(pack.GetErrCode());
    YRBridge::PalaceOpponents opponents = *reply;
    // The call returns the second group, so hopeless.begin() is where the hopeful ones end. With B
    // hopeless, A B C becomes A C B, and the sort below touches just A and C.
    const auto hopeless = std::ranges::stable_partition(opponents, std::not_fn(&IsHopeless));
    std::ranges::stable_sort(opponents.begin(), hopeless.begin(), YRUtils::PlayerListSortFunc,
                             [](const Opponent& one) { return YRUtils::OpponentPlace{one.lv, one.rank}; });
    ShowOpponents(std::move(opponents));
  }
  static bool IsHopeless(const Opponent& opponent) { return opponent.isShowLow == 1; }

  void ShowHope(CZAVDataGrid& cell, const Opponent& opponent) const override {
    YRUIUtils::UpdateDataGrid_Chance(cell, opponent.lv, IsHopeless(opponent));
  }

  void OnPlunderClicked(const Row& opponent) {
    if (!opponent || !YRUtils::CheckEnergyHandler(GetRootLogic())) return;
    // A robbedNum of 4 still passes; 5 stops here with the tip.
    if (opponent->robbedNum >= mostLosses)
      return YRUtils::OpenCommonTipsLogic(GetRootLogic(), nullptr, XMLManager::GetString("robbed_num_full"),
                                          "");
    // The guide's rival is complete already, so nothing is asked of the server, whichever row was
    // tapped.
    if (YRNewUserGuideManager::GetIsInUserGuideState()) return OpenEncounter(GuideRival());
    Ask(YRBridge::SendPalaceRivalQuery_1073, opponent->roleName);
  }
  void OpenEncounter(const PalaceRival& rival) {
    YRUtils::OpenOver(*this, UIView::UIPalaceFightEncounter, Param::palace_fight_challenge_player(rival));
  }
};
REGISTER_LOGIC(YRPalaceFightPlayerListVerLogic);
