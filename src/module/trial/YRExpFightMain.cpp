/*
 * Runs the trial screen from a small state: the standing, empty until a reply fills it, and the
 * status. Replies update that state, SetViewInfo draws from it, and the buttons test it before
 * they send a request. An ordinary fight and an advance share one reply handler, while finishing
 * at once has its own because it brings awards and no battle. Trial() reads the standing without a
 * test, so the methods that use it must be reached with the standing known.
 */
#include "data/config/Contests.h"
#include "module/trial/TrialRequests.h"
#include "module/trial/Views.h"
#include "util/Fight.h"
#include "util/Screen.h"
#include "util/things/Awards.h"
#include "util/things/PicturePaths.h"
#include "util/ui/Meters.h"

/// The trial for experience: a few fights a day with an opponent of the player's trial level, or one for the
/// next level.
class YRExpFightMain final : public ZAVUILogicExtend {
  enum class Status : std::uint8_t { Unknown, Closed, Open };

  BottomBarHere bar{*this};
  Child<CZAVSprite> opponent{*this, "spt_npc"};
  Child<CZAVNode> experience{*this, "progress_exp"}, yuanbao{*this, "datagrid_yb_own"};
  Child<CZAVLabel> level{*this, "node_container_lv"}, nextLevel{*this, "node_container_next_lv"},
      fights{*this, "node_container_num"};
  Child<CZAVBtn> challenge{*this, "btn_begin_challenge"}, advance{*this, "btn_upper"},
      finish{*this, "btn_one_over"};

  /// Where the player stands, once the server has told.
  struct Standing {
    int level = 0, foughtToday = 0;
  };
  std::optional<Standing> standing;
  Need trial{*this, standing, YRBridge::SendTrialQuery_1530};
  Status status = Status::Unknown;

  void RegisterCallback() override {
    OnClick("btn_begin_challenge", &YRExpFightMain::OnBtn_Begin_ChallengeClick);
    OnClick("btn_upper", &YRExpFightMain::OnBtn_UpperClick);
    OnClick("btn_one_over", &YRExpFightMain::OnBtn_One_OverClick);
    OnClick("btn_rank", [this] { YRUtils::LeaveFor(*this, UIView::UIPalaceExpRank); });
    OnClick("btn_return", [this] { YRUtils::LeaveFor(*this, UIView::UIExcitingActivity); });
    OnReply(YRBridge::SendTrialQuery_1530, &YRExpFightMain::OnState);
    OnReply(YRBridge::SendTrialFight_1531, &YRExpFightMain::OnBattle);
    OnReply(YRBridge::SendTrialAdvance_1532, &YRExpFightMain::OnBattle);
    OnReply(YRBridge::SendTrialFinish_1533, &YRExpFightMain::OnFinished);
    Follow(&YRExpFightMain::SetViewInfo);
  }

  void OnState(const YRBridge::TrialState_1530& state) {
    standing = {state.level, state.foughtToday};
    // Numbers other than 1 and 2 become Unknown. The buttons then stay enabled, as Closed alone
    // locks them, but the count of fights is left blank.
    status = state.status == 1 ? Status::Closed : state.status == 2 ? Status::Open : Status::Unknown;
    if (status == Status::Closed) YRUtils::ShowNotice("travel_activity_not_open");
  }

  // What it shows.

  const TrialRow& Trial() const {
    // The standing must be set. Callers test it first, or are reached from code that has.
    return ModelManager::GetJsonModel(YRDefine::JSON::ExpCopyLevel)[standing->level];
  }
  /// The role level that the next trial asks for; 0 after the last one.
  int GetNextNeedLv() const {
    // The row names its successor, and the needed level stands in the successor's row. If row 7
    // names 8 and row 8 asks for role level 45, the result is 45. A successor of 0 marks the last
    // trial and must not be looked up.
    const int next = Trial().nsuffcopylv;
    return next == 0 ? 0 : ModelManager::GetJsonModel(YRDefine::JSON::ExpCopyLevel)[next].nrolelv;
  }

  void SetViewInfo() {
    YRUIUtils::SetCurExpProgressWithGrid(*experience);
    YRUIUtils::UpdateCommonDataGridValue(*yuanbao, YRCacheManager::GetRoleInfoModel().GetYuanbaoNum());
    // Comes before the return below, so that the buttons are locked as well while the standing is
    // unknown.
    for (CZAVBtn* button : {&*challenge, &*advance, &*finish})
      button->Enable(standing && status != Status::Closed);
    if (!standing) return;
    // A trial without a monster leaves the picture as it is.
    if (Trial().nmid != 0)
      opponent->SetSpriteFilePathRelative(YRUtils::GetMonsterFashionPicUrl(Trial().nmid));
    level->SetString(fmt::format("{}{}", XMLManager::GetString("s_tip_9102"), standing->level));
    const int neededLevel = GetNextNeedLv();
    nextLevel->SetString(neededLevel > 0
                             ? fmt::format("{}{}", XMLManager::GetString("s_tip_9103"), neededLevel)
                             : std::string(XMLManager::GetString("exp_fight_info_max_rank")));
    // An open trial with 2 of 5 fights used shows "2/5".
    fights->SetString(status == Status::Closed ? "0/0"
                      : status == Status::Open
                          ? fmt::format("{}/{}", standing->foughtToday, Trial().nchallengenum)
                          : "");
  }

  // Fights.

  bool HasFightLeft() const { return standing && standing->foughtToday < Trial().nchallengenum; }
  /// Tells the player when there are none left.
  bool CheckFightLeft() const {
    if (HasFightLeft()) return true;
    YRUtils::ShowNotice("exp_fight_info_over");
    return false;
  }

  void OnBtn_Begin_ChallengeClick() {
    if (standing && CheckFightLeft()) Ask(YRBridge::SendTrialFight_1531);
  }

  void OnBtn_UpperClick() {
    if (!standing) return;
    // The tests go from the lasting obstacle to the passing one: no further trial, no fight left
    // today, then too low a role level. The player hears of the first that applies.
    const int neededLevel = GetNextNeedLv();
    if (neededLevel == 0) return YRUtils::ShowNotice("exp_fight_info_max_rank");
    if (!CheckFightLeft()) return;
    // With 45 needed, 44 is turned away and 45 goes on.
    if (YRCacheManager::GetRoleInfoModel().GetRoleLv() < neededLevel)
      return YRUtils::OpenCommonTipsLogic(this, nullptr, TextWith("exp_fight_info_no_enough_lv", neededLevel),
                                          "");
    // The window gets the test itself and not its result, because a fight may be used up before
    // the player answers.
    YRUtils::OpenWormTipsLogic(*this, {.text = XMLManager::GetString("exp_fight_info_string"),
                                       .stands = [this] { return HasFightLeft(); },
                                       .answer = [this] { Ask(YRBridge::SendTrialAdvance_1532); }});
  }

  void OnBtn_One_OverClick() {
    // The order matters: CanPay reads the trial's row and needs the standing. Whoever lacks both
    // yuanbao and fights is told about the yuanbao.
    if (!standing || !CanPay() || !CheckFightLeft()) return;
    YRUtils::OpenConfirmBuyLogic(
        *this, {.text = [this] { return TextWith("exp_fight_info_over_for_one", Trial().nautomoney); },
                .stands = [this] { return HasFightLeft(); },
                .canPay = [this] { return CanPay(); },
                .answer = [this] { Ask(YRBridge::SendTrialFinish_1533); }});
  }
  bool CanPay() const {
    // A player who has exactly the price can pay. Otherwise this also shows the notice, so it is
    // more than a plain test.
    if (Trial().nautomoney <= YRCacheManager::GetRoleInfoModel().GetYuanbaoNum()) return true;
    YRUtils::ShowNotice("mall_buy_yb_too_little");
    return false;
  }

  void OnBattle(const YRBridge::TrialBattle_1531& fought) {
    // Serves both kinds of fight. The level comes from the reply, so an advance needs no counting
    // here.
    standing = {fought.level, fought.foughtToday};
    // Set before the battle is started, so that the flag already stands whenever the battle ends.
    if (fought.hasLevelledUp == 1) YRUtils::SetNeedShowLevelUpAfterFight(true);
    YRUtils::PlayFight(fought.battle, this);
  }

  void OnFinished(const YRBridge::TrialFinish_1533& won) {
    // The reply has no trial level, so the level held so far stays.
    standing->foughtToday = won.foughtToday;
    if (won.hasLevelledUp == 1) YRUtils::SetNeedShowLevelUpAfterFight(true);
    // The waiting level is handed over as a callback to the display of the awards, instead of
    // being shown at once over them.
    YRUtils::PlayAcquireAwardHandler(this, won.awards, [] { YRUtils::ShowWaitingLevel(); });
  }
};
REGISTER_LOGIC(YRExpFightMain);
