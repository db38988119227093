/*
 * Lets the player pick an official of the next rank and fight for that rank. The outer logic shows
 * renown, attack range and remaining challenges, and hands a typed name to the list through
 * OfficialSearch. The list asks the server for holders of the rank, at random or by name, and
 * takes both replies in OnCandidates. A challenge runs from request 1210 through OnBattle to the
 * event that ends the battle animation, and a win then closes the outer screen. Its OnDestroy
 * opens the promotion hall, so the way back depends on a flag set before closing.
 */
#include "data/config/Levels.h"
#include "engine/nodes/CZAVTextField.h"
#include "module/palace/PalaceFight.h"
#include "protocol/requests/OfficialRanks.h"
#include "util/BuyChecks.h"
#include "util/Cards.h"
#include "util/Fight.h"
#include "util/Screen.h"
#include "util/ui/CardFaceParts.h"
#include "util/ui/MarkedRow.h"
#include "util/ui/Meters.h"
#include "util/ui/SmallCard.h"

namespace {

/// The rank that the player fights for.
int ChallengeRank() { return YRCacheManager::GetRoleInfoModel().GetOfficerRank() + 1; }

/// An official, or nobody: the last row, which looks for others.
using Candidate = std::optional<YRBridge::RankHolder>;

}  // namespace

/// The next rank is won from one of those who hold it.
class YRPalaceFightPvPLogic final : public ZAVUILogicExtend {
  BottomBarHere bar{*this};
  Child<CZAVNode> renown{*this, "datagrid_renown"}, attack{*this, "datagrid_atk_value"};
  Child<CZAVLabel> challenges{*this, "lbl_num"};
  Child<CZAVTextField> wantedName{*this, "txf_player_name"};
  // Set just before closing and read in OnDestroy. When the screen is closed some other way it
  // stays false, and the promotion hall is not opened.
  bool leadsToPromotion = false;

 public:
  void JumpToPromotionHandler() {
    leadsToPromotion = true;
    ZAVLogicUtil::CloseLogic(this);
  }
  void BuyChallengeNumHandler() { Ask(YRBridge::SendMessage_1218, 1); }

 private:
  void RegisterCallback() override {
    OnClick("btn_return", &YRPalaceFightPvPLogic::JumpToPromotionHandler);
    OnClick("btn_query", &YRPalaceFightPvPLogic::OnQueryClicked);
    OnEvent(YRDefine::Event::update_player_fight_control_event, &YRPalaceFightPvPLogic::UpdateChallengeNum);
    OnEvent(YRDefine::Event::limitNumChangeEvent, &YRPalaceFightPvPLogic::UpdateChallengeNum);
    OnEvent(YRDefine::Event::player_single_attr_1_event, &YRPalaceFightPvPLogic::ShowRenown);
    // The cache takes the new number before the label is drawn again, so the order of these two
    // calls matters.
    OnMessage(1218, [this](const YRBridge::Message_1218& reply) {
      YRCacheManager::GetRoleInfoModel().UpdateBuyPromotionChallengeNum(reply.bought);
      UpdateChallengeNum();
    });
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    ShowRenown();
    UpdateChallengeNum();
    const ValueRange range = YRUtils::GetAtkRange();
    YRUIUtils::UpdateCommonDataGridValue(*attack, fmt::format("{}-{}", range.low, range.high));
  }
  void ShowRenown() { YRUIUtils::SetMyselfRenown(*renown); }
  void UpdateChallengeNum() {
    challenges->SetString(TextWith("pvp_challenge_num", YRUtils::GetChallengePalaceOwnerNumHandler()));
  }

  void OnQueryClicked() {
    // The trimmed name goes back into the field, so the player sees exactly what is searched for.
    // A name of blanks alone becomes empty here and ends in the notice below.
    const std::string name{YRUtils::Trimmed(wantedName->GetString())};
    wantedName->SetString(name);
    if (name.empty()) return YRUtils::ShowNotice("query_player_name_is_empty");
    if (auto* list = FindLogic<OfficialSearch>(YRDefine::Logic::YRPalaceFightPvPVerLogic))
      list->QueryPlayerHandler(name);
  }

  void OnDestroy() override {
    ZAVAppUtil::DispatchEventNow();
    // The hall is opened here and not where the button is handled, so it comes up only once this
    // screen is going away.
    if (leadsToPromotion)
      ZAVLogicUtil::OpenLogic(YRDefine::UIView::UIPromotion, YRDefine::UIConfig::UIPromotion,
                              YRUtils::GetMainLogic(), {}, OLT_Common, true);
  }
};
REGISTER_LOGIC(YRPalaceFightPvPLogic);

/// Officials of the next rank, some that the server has picked or those of a name.
class YRPalaceFightPvPVerLogic final : public PagedList<Candidate>, public OfficialSearch {
  MarkedRow marked{*this, "btn_bg"};
  // It serves a single request: OnCandidates clears it, so the next refresh asks for any officials
  // again.
  std::string wantedName;  // "" for any
  // Kept from the reply to 1210 until the animation is over, because the event that ends it hands
  // no result to OnBattleEnded.
  bool isRankWon = false;

  void QueryPlayerHandler(std::string_view name) override {
    // The name is stored before the refresh because AskPage reads it to choose between the two
    // requests.
    wantedName = name;
    RefreshWithClearInnerData(0);
  }

  void RegisterCallback() override {
    OnRowClick("datagrid_palace_fight_player", &YRPalaceFightPvPVerLogic::OnRowClicked);
    OnRowClick("spt_plunder", &YRPalaceFightPvPVerLogic::OnChallengeClicked);
    OnMessage(1212, &YRPalaceFightPvPVerLogic::OnCandidates);
    OnMessage(1214, &YRPalaceFightPvPVerLogic::OnCandidates);
    OnMessage(1210, &YRPalaceFightPvPVerLogic::OnBattle);
    OnEvent(YRDefine::Event::BattleAniShowFinished, &YRPalaceFightPvPVerLogic::OnBattleEnded);
  }

  void AskPage(int /*page*/) override {
    // Without a name the request waits a tenth of a second; a search by name goes out at once.
    // Both ask for the rank above the player's own.
    if (wantedName.empty()) return void(After(0.1s, &YRPalaceFightPvPVerLogic::AskForAny));
    Ask(YRBridge::SendMessage_1214, ChallengeRank(), wantedName);
  }
  void AskForAny() { Ask(YRBridge::SendMessage_1212, ChallengeRank()); }

  void OnCandidates(ZAVByteArray& pack) {
    // If ReplyOf yields nothing the rows stay empty, yet the last row is still added below, so the
    // player can always ask again.
    std::vector<Candidate> rows;
    if (const auto* reply = ReplyOf<YRBridge::RankHolders>(pack))
      rows.assign(reply->holders.begin(), reply->holders.end());
    // An empty optional is the row that offers a refresh: five holders make six rows, and none
    // makes one.
    rows.emplace_back();
    wantedName.clear();
    marked.Forget();
    // The whole reply is held as one page, page 0, whatever number of officials it brings.
    SetKnownPages(1);
    ShowPage(0, std::move(rows));
    MoveToItemAtIndex(0);
  }

  void FillCell(CZAVDataGrid& cell, const Candidate& official) override {
    // The official's parts and the refresh part are switched against each other on each fill, so a
    // cell that showed one kind of row can show the other.
    PartOf(cell, "node_container")->SetVisibleAndRespondTouchRecur(official.has_value());
    PartOf(cell, "btn_bg")->SetVisible(official.has_value());
    PartOf(cell, "node_refresh")->SetVisible(!official);
    if (!official) return;
    const auto& ranks = ModelManager::GetJsonModel(YRDefine::JSON::official_rank);
    PartOf<CZAVLabel>(cell, "lbl_title")
        ->SetString(fmt::format("{}{}{}", ranks.GetOfficialNameByRank(official->rank),
                                XMLManager::GetString("space"),
                                ranks.GetRankNameByRankAndGender(official->rank, official->gender)));
    PartOf(cell, "lbl_status")->SetVisible(false);
    YRUIUtils::ShowPlayer(*PartOf(cell, "node_role_info"), {.name = official->roleName,
                                                            .headInfo = official->head_info,
                                                            .gender = official->gender,
                                                            .roleId = official->role_id,
                                                            .vipLevel = official->vip_level,
                                                            .campId = official->camp_id,
                                                            .level = official->lv});
    YRUIUtils::SetDataLabelInAttrNode(
        *PartOf(cell, "datagrid_attack"),
        ValueRange{static_cast<double>(official->minAttack), static_cast<double>(official->maxAttack)});
    YRUIUtils::SetRenown(*PartOf(cell, "datagrid_renown"), official->rank, official->tokenNum);
    marked.Show(cell, official->roleName);
  }

  void OnRowClicked(const Candidate& official) {
    if (!official) return RefreshWithClearInnerData(0);
    // Rows are compared by address, not by value: the cell sought is the one whose row is the very
    // object that was clicked. Indexes without a cell at the moment are skipped.
    for (int i = 0; i < GetRowsCount(); ++i)
      if (CZAVDataGrid* cell = GetDataGridByIndex(i); cell && &RowOf(*cell->GetModel()) == &official)
        marked.Mark(official->roleName, *cell);
  }

  void OnChallengeClicked(const Candidate& official) {
    // The refresh row has no official to fight, so it is ruled out before the pointer-like access
    // to roleName below. Energy is checked next and the challenges left last, and the request goes
    // out only if all three pass.
    if (!official || !YRUtils::CheckEnergyHandler(GetRootLogic())) return;
    if (YRUtils::GetChallengePalaceOwnerNumHandler() < 1)
      return YRUtils::ShowNotice("pvp_challenge_num_not_enough");
    Ask(YRBridge::SendMessage_1210, ChallengeRank(), official->roleName);
  }
  void OnBattle(const YRBridge::Message_1210& reply) {
    isRankWon = reply.isDecided == 1;
    YRUtils::PlayFight(reply.battle, GetRootLogic());
  }
  void OnBattleEnded() {
    // After a lost fight the player stays on the list and may choose again.
    if (!isRankWon) return;
    if (auto* screen = dynamic_cast<YRPalaceFightPvPLogic*>(GetRootLogic())) screen->JumpToPromotionHandler();
  }
};
REGISTER_LOGIC(YRPalaceFightPvPVerLogic);
