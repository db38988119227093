#include "common/ServerTime.h"
#include "module/arena/Doors.h"
#include "protocol/requests/Arena.h"
#include "util/Screen.h"
#include "util/server/Requests.h"
#include "util/ui/rows/ArenaRows.h"

using YRBridge::ArenaRow;

namespace {

ArenaOpponent AsOpponent(const ArenaRow& row) {
  const YRBridge::ArenaFighter& fighter = row.fighter;
  return {.player = {.name = fighter.roleName,
                     .headInfo = fighter.roleHead,
                     .gender = fighter.roleSex,
                     .roleId = fighter.roleId,
                     .vipLevel = fighter.vipLevel,
                     .campId = row.camp_id,
                     .level = fighter.roleLv},
          .rankIdx = fighter.rankIdx,
          .lastIdx = fighter.lastIdx,
          .league_name = fighter.league_name,
          .attack = {static_cast<double>(fighter.minAttack), static_cast<double>(fighter.maxAttack)}};
}

bool IsPlayer(const ArenaRow& row) {
  return row.fighter.roleName == YRCacheManager::GetRoleInfoModel().GetRoleName();
}

void OpenCard(const ArenaRow& row) { YRUtils::OpenInteractLogic(row.fighter.roleName); }

}  // namespace

/// The players whom she can challenge. After a victory they are others.
class ArenaOpponents : public PagedList<ArenaRow> {
 protected:
  enum Kind : std::uint8_t { Candidates, Enemies };  // as the request names them

  explicit ArenaOpponents(Kind kind) : kind(kind) {
    OnRowClick("btn_right", &ArenaOpponents::OnRowButtonClicked);
    OnReply(YRBridge::SendArenaFight_1243, &ArenaOpponents::OnFought, &ArenaOpponents::OnNotFought);
    OnEvent(YRDefine::Event::BattleAniShowFinished, [this] {
      if (std::exchange(hasWon, false)) ShowOthers();
    });
    OnEvent(YRDefine::Event::update_wuju_info_event, &ArenaOpponents::FollowStanding);
  }

  /// After a deed of hers; a new login leaves her place in the list.
  void ShowOthers() {
    ownRank = OwnRank();
    areOthers = true;
    IsShown() ? ReloadFromStart() : Renew();
  }
  bool areOthers = true;  // those who come next

 private:
  const Kind kind;
  bool hasWon = false;      // the battle that is being shown
  int ownRank = OwnRank();  // for which the rows were drawn

  RowKey KeyOf(const ArenaRow& row) const override { return row.fighter.roleName; }
  void FillCell(CZAVDataGrid& cell, const ArenaRow& row) override {
    const ArenaOpponent opponent = AsOpponent(row);
    YRUIUtils::UpdateChallengelistInfoNode(cell, &opponent);
    if (IsPlayer(row)) PartOf(cell, "btn_right")->SetVisibleAndRespondTouchRecur(false);
  }

  static int OwnRank() { return YRCacheManager::GetRoleInfoModel().GetWujuInfo().rank; }
  /// After a change of rank, a player who stood above may stand below. After a battle the list is new in any
  /// case.
  void FollowStanding() {
    if (kind == Enemies) return Renew();
    if (ownRank != OwnRank() && !YRUtils::GetFightState()) ShowOthers();
  }

  void OnRowButtonClicked(const ArenaRow& row) {
    const int place = row.fighter.rankIdx;
    if (DeedOf(place) == ArenaDeed::Look) return OpenCard(row);
    if (DeedOf(place) == ArenaDeed::None) return;
    const std::int64_t restsUntil = std::int64_t{YRCacheManager::GetRoleInfoModel().GetArenaFightCD()} * 1000;
    if (restsUntil > YRUtils::GetCurrServerTime()) return YRUtils::ShowNotice("clear_cd");
    Ask(YRBridge::SendArenaFight_1243, kind, row.fighter.roleName, place);
  }

  void OnFought(const YRBridge::ArenaFight_1243& battle) {
    hasWon = battle.battle_result == 1;
    YRUtils::PlayFight(battle.battle_id, GetRootLogic());
  }
  void OnNotFought() {
    if (kind == Candidates) ShowOthers();  // the ranks may have changed
  }
};

/// Those around the player's own rank, the best first.
class YRArenaChallengeListLogic final : public ArenaOpponents {
 public:
  YRArenaChallengeListLogic() : ArenaOpponents(Candidates) {}

 private:
  void RegisterCallback() override {
    PagesFrom<YRBridge::ArenaOpponents_1239>(YRBridge::SendArenaOpponentsQuery_1239,
                                             &YRBridge::ArenaOpponents_1239::candidates);
    OnEvent(YRDefine::Event::fight_role_result, [this] { ShowOthers(); });
  }
  void AskPage(int /*page*/) override { Ask(YRBridge::SendArenaOpponentsQuery_1239); }

  void TakePage(int page, bool hasData, bool wasAsked) override {
    ArenaOpponents::TakePage(page, hasData, wasAsked);
    if (!std::exchange(areOthers, false)) return;
    constexpr int inView = 2;
    const auto& rows = GetPageDataContainer().GetPageDataAtPageIndex(0);
    const auto own = std::ranges::find_if(rows, [](const ModelPtr& row) { return IsPlayer(RowOf(*row)); });
    if (own != rows.end() && own - rows.begin() >= inView)
      MoveToItemAtIndex(static_cast<int>(own - rows.begin()));
  }
};
REGISTER_LOGIC(YRArenaChallengeListLogic);

/// Those who have beaten the player.
class YRArenaEnemyListLogic final : public ArenaOpponents {
 public:
  YRArenaEnemyListLogic() : ArenaOpponents(Enemies) {}

 private:
  void RegisterCallback() override {
    PagesFrom<YRBridge::ArenaEnemies_1244>(YRBridge::SendArenaEnemiesQuery_1244,
                                           &YRBridge::ArenaEnemies_1244::enemies);
  }
  void AskPage(int /*page*/) override { Ask(YRBridge::SendArenaEnemiesQuery_1244, 1, 10); }
};
REGISTER_LOGIC(YRArenaEnemyListLogic);

/// The best fighters of the arena.
class YRArenaRankListVerLogic final : public PagedList<ArenaRow> {
  void RegisterCallback() override {
    PagesFrom<YRBridge::ArenaRanking_1238>(YRBridge::SendArenaRanking_1238,
                                           &YRBridge::ArenaRanking_1238::best);
    OnRowClick("btn_right", &YRArenaRankListVerLogic::OnRowButtonClicked);
  }
  void AskPage(int /*page*/) override { Ask(YRBridge::SendArenaRanking_1238); }

  RowKey KeyOf(const ArenaRow& row) const override { return row.fighter.roleName; }
  void FillCell(CZAVDataGrid& cell, const ArenaRow& row) override {
    const ArenaOpponent opponent = AsOpponent(row);
    YRUIUtils::UpdateRanklistverInfoNode(cell, &opponent);
    PartOf(cell, "btn_right")->SetVisibleAndRespondTouchRecur(!IsPlayer(row));
  }
  void OnRowButtonClicked(const ArenaRow& row) { OpenCard(row); }
};
REGISTER_LOGIC(YRArenaRankListVerLogic);

/// The ranking has a screen of its own, from which the player comes back to the arena.
class YRArenaRankListLogic final : public ZAVUILogicExtend {
  BottomBarHere bar{*this};

  void RegisterCallback() override {
    OnClick("btn_return", [this] {
      ZAVLogicUtil::CloseLogic(this);
      YRUtils::Open(YRDefine::UIView::UIArena);
    });
  }
};
REGISTER_LOGIC(YRArenaRankListLogic);
