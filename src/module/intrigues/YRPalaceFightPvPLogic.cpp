/*
 * Lets the player fight a holder of the rank just above her own. The window shows renown, attack
 * and the challenges left, can buy another challenge, and hands a trimmed name to the list. The
 * list asks for holders of ChallengeRank, checks energy and challenges on a tap, and plays the
 * fight that the server returns. The result waits in isRankWon until the animation has finished; a
 * win then leads through the window to the promotion screen.
 */
#include "engine/nodes/CZAVTextField.h"
#include "module/palace/PromotionHub.h"
#include "module/powers/OfficialList.h"
#include "protocol/requests/OfficialRanks.h"
#include "util/Fight.h"
#include "util/payment/BuyChecks.h"
#include "util/Screen.h"
#include "util/screens/Badges.h"
#include "util/things/Cards.h"

namespace {

/// The rank that the player fights for.
int ChallengeRank() { return YRCacheManager::GetRoleInfoModel().GetOfficerRank() + 1; }

}  // namespace

/// The next rank is won from one of those who hold it.
class YRPalaceFightPvPLogic final : public ZAVUILogicExtend {
  BottomBarHere bar{*this};
  Child<CZAVNode> renown{*this, "datagrid_renown"}, attack{*this, "datagrid_atk_value"};
  Child<CZAVLabel> challenges{*this, "lbl_num"};
  Child<CZAVTextField> wantedName{*this, "txf_player_name"};

 public:
  // Public because the list calls it after a won fight; the return button takes the same way.
  void JumpToPromotionHandler() {
    if (const YRUtils::Departure left{*this}) OpenPromotion();
  }
  // Changes no count by itself: the cached number is updated when the reply arrives, from its
  // field "bought".
  void BuyChallengeNumHandler() { Ask(YRBridge::SendRankHolderFightPurchase_1218, 1); }

 private:
  void RegisterCallback() override {
    OnClick("btn_return", &YRPalaceFightPvPLogic::JumpToPromotionHandler);
    OnClick("btn_query", &YRPalaceFightPvPLogic::OnQueryClicked);
    Follow(&YRPalaceFightPvPLogic::ShowRenown);
    Follow(&YRPalaceFightPvPLogic::UpdateChallengeNum);
    Follow(&YRPalaceFightPvPLogic::ShowAttack);
    OnReply(YRBridge::SendRankHolderFightPurchase_1218,
            [](const YRBridge::RankHolderFightPurchase_1218& reply) {
              YRCacheManager::GetRoleInfoModel().UpdateBuyPromotionChallengeNum(reply.bought);
            });
  }

  void ShowAttack() {
    const ValueRange range = YRUtils::GetAtkRange();
    YRUIUtils::UpdateCommonDataGridValue(*attack, fmt::format("{}-{}", range.low, range.high));
  }
  void ShowRenown() { YRUIUtils::SetMyselfRenown(*renown); }
  void UpdateChallengeNum() {
    // A count below zero is shown as 0.
    challenges->SetString(
        TextWith("pvp_challenge_num", std::max(YRUtils::GetChallengePalaceOwnerNumHandler(), 0)));
  }

  void OnQueryClicked() {
    const std::string name{YRUtils::Trimmed(wantedName->GetString())};
    wantedName->SetString(name);
    if (name.empty()) return YRUtils::ShowNotice("query_player_name_is_empty");
    if (auto* list = FindLogic<OpponentSearch>(YRDefine::Logic::YRPalaceFightPvPVerLogic))
      list->QueryPlayerHandler(name);
  }
};
REGISTER_LOGIC(YRPalaceFightPvPLogic);

/// Officials of the next rank.
class YRPalaceFightPvPVerLogic final : public OfficialList<YRBridge::RankHolder> {
  // Each battle reply overwrites it, so a lost fight clears an earlier win.
  bool isRankWon = false;

  void RegisterCallback() override {
    OnRowClick("spt_plunder", &YRPalaceFightPvPVerLogic::OnChallengeClicked);
    OnMessage(YRBridge::SendRankHoldersQuery_1212, &YRPalaceFightPvPVerLogic::OnCandidates);
    OnMessage(YRBridge::SendRankHolderSearch_1214, &YRPalaceFightPvPVerLogic::OnCandidates);
    OnReply(YRBridge::SendRankHolderFight_1210, &YRPalaceFightPvPVerLogic::OnBattle);
    OnEvent(YRDefine::Event::BattleAniShowFinished, &YRPalaceFightPvPVerLogic::OnBattleEnded);
    OnEvent(YRDefine::Event::officialRankChanged, &YRPalaceFightPvPVerLogic::AskForAny);
  }

  // ChallengeRank is read after the delay, not at the call, so a rank that changes in between is
  // the one that counts.
  void AskForAny() override { After(0.1s, &YRPalaceFightPvPVerLogic::AskForSome); }
  void AskForSome() { Ask(YRBridge::SendRankHoldersQuery_1212, ChallengeRank()); }
  void AskFor(const std::string& name) override {
    Ask(YRBridge::SendRankHolderSearch_1214, ChallengeRank(), name);
  }
  void OnCandidates(ZAVByteArray& pack) {
    const auto* reply = ReplyOf<YRBridge::RankHolders>(pack);
    reply ? ShowOpponents(reply->holders) : OnNobody(pack.GetErrCode());
  }

  void OnChallengeClicked(const Row& official) {
    if (!official || !YRUtils::CheckEnergyHandler(GetRootLogic())) return;
    if (YRUtils::GetChallengePalaceOwnerNumHandler() < 1)
      return YRUtils::ShowNotice("pvp_challenge_num_not_enough");
    // The rank goes along with the name: a player of rank 3 challenges this official as a holder
    // of rank 4.
    Ask(YRBridge::SendRankHolderFight_1210, ChallengeRank(), official->roleName);
  }
  void OnBattle(const YRBridge::RankHolderFight_1210& reply) {
    // Stored before the fight is played, because OnBattleEnded reads it when the animation is
    // over.
    isRankWon = reply.isDecided == 1;
    YRUtils::PlayFight(reply.battle, GetRootLogic());
  }
  void OnBattleEnded() {
    if (!isRankWon) return;
    // Under another root than the PvP window the cast gives null, and the screen stays.
    if (auto* screen = dynamic_cast<YRPalaceFightPvPLogic*>(GetRootLogic())) screen->JumpToPromotionHandler();
  }
};
REGISTER_LOGIC(YRPalaceFightPvPVerLogic);
