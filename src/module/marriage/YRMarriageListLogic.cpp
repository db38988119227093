/*
 * Shows a list of contests and, inside one of them, the list of its suitors; the base class holds
 * both in one grid, and isInside tells which is on show. A press on a contest stores it in onShow
 * and then either asks for its fighters or, for an outsider, asks whether to join; both ways end
 * in Enter. Inside, a suitor can be fought, which loads the list again, opens the result and plays
 * the fight. The marriage model decides who may join, fight, leave or open a contest, and is asked
 * afresh at each step.
 */
#include "common/ServerTime.h"
#include "module/marriage/FightersOfOne.h"
#include "module/marriage/Fights.h"
#include "module/marriage/MarriageNotice.h"
#include "module/marriage/RowClock.h"
#include "module/marriage/Views.h"
#include "util/Fight.h"

/// Contests for somebody's hand, each open for three hours. A suitor joins one of them, and fights the others
/// there for favour.
class YRMarriageListLogic final : public FightersOfOne<ZhaoqinRow> {
 public:
  YRMarriageListLogic() : FightersOfOne(5, "btn_rob_with_others", YRBridge::Push::marriageContest) {}

 private:
  RowClock clock{*this, [this] { ShowTimes(); }};
  // A copy and not a reference, since the rows are replaced whenever the list is loaded again
  // while the player is inside.
  ZhaoqinRow onShow;  // the contest that she has chosen

  static YRMarriageCacheModel& Model() { return YRCacheManager::GetMarriageCacheModel(); }
  static const std::string& Wanted() { return Model().GetMarriageInfo().rob_info; }
  static const std::string& Me() { return YRCacheManager::GetRoleInfoModel().GetRoleName(); }
  // True for the player's own contest and for the one she has joined. Such a contest is opened for
  // viewing without the question.
  static bool TakesPart(const ZhaoqinRow& contest) {
    return contest.role_name == Me() || (Model().IsRobing() && contest.role_name == Wanted());
  }
  static std::int64_t EndOf(const ZhaoqinRow& contest) {
    constexpr int lasts = 3 * 3600;
    // Start plus 10800 seconds, so a start of 1000000 ends at 1010800. The start is widened first
    // so that the sum is made in 64 bits.
    return std::int64_t{contest.zhaoqin_start_time} + lasts;
  }

  /// Some may have come or gone since the list came.
  int SuitorsOf(const ZhaoqinRow& contest) const {
    const MarriageRob& told = Model().GetMarriageRobInfo();
    // The table of fighters counts only if it is newer than the list and is about this very
    // contest. The name alone would not do, since the same person may hold another one later; the
    // start time tells them apart. If the row says 4 and a newer table has 5 entries, 5 is shown.
    const bool isTold = areFightersNewer && told.zhaoqin_role_name == contest.role_name &&
                        told.zhaoqin_start_time == contest.zhaoqin_start_time;
    return isTold ? static_cast<int>(told.marriage_rob_tbl.size()) : contest.participant_num;
  }

  void RegisterCallback() override {
    OnRowClick("btn_rob", &YRMarriageListLogic::OnContest);
    OnRowClick("btn_rob_with_others", &YRMarriageListLogic::OnSuitor);
    OnRowClick("datagrid_card_small", &YRMarriageListLogic::OpenCard);
    OnReply(YRBridge::SendQueryZhaoqinList_1252, &YRMarriageListLogic::OnContests);
    OnReply(YRBridge::SendJoinMarriageRob_1253, [this] {
      // The stored row dates from before the player joined, so she is added by hand: 4 becomes 5.
      ++onShow.participant_num;
      Enter();
    });
    OnReply(
        YRBridge::SendQueryMarriageRobDetail_1262, [this] { EnterUnlessLeft(); },
        [this] { LeaveWhatIsGone(); });
    OnReply(YRBridge::SendQueryMarriageGiveup_1267, [this] { Leave(); });
    OnReply(YRBridge::SendMarriageRob_1254, &YRMarriageListLogic::OnFought);
    OnMessage(YRBridge::SendZhaoqinPublish_1251,
              [this](const YRBridge::ZhaoqinPublish_1251& /*published*/) { Reload(); });
  }

  // Rows.

  void AskEntries(int page, std::string_view name) override {
    constexpr int kind = 2;
    Ask(YRBridge::SendQueryZhaoqinList_1252, page, rowsPerPage, kind, name);
  }
  void OnContests(const YRBridge::QueryZhaoqinList_1252& page) {
    // Each page sets the clock's beginning anew. Otherwise a contest that ended before this page
    // came would count as ended at every tick, and ShowTimes would reload every second.
    clock.Start();
    ShowEntries(page.current_page_idx, page.total_page_count, page.people_tbl);
  }
  YRMarriageCacheModel::FighterPage FightersOn(int page, std::string_view name) override {
    onShow.participant_num = SuitorsOf(onShow);  // with a new connection the model forgets them
    return Model().GetMarriageRobLimit(page, rowsPerPage, name);
  }

  void Fill(CZAVDataGrid& cell, const ZhaoqinRow& contest) override {
    YRUIUtils::ShowPlayer(*PartOf(cell, "datagrid_card_small"), PlayerOf(contest));
    YRUIUtils::UpdateDataGrid_SetGender(cell, contest.gender);
    SetText(cell, "lbl_require",
            XMLManager::GetString(fmt::format("marriage_zhaoqin_type{}", contest.zhaoqin_type)));
    SetText(cell, "lbl_num", SuitorsOf(contest));
    SetText(cell, "lbl_remaining_time", RowClock::TimeUntil(EndOf(contest)));
    // The title follows the same test as OnContest, so the button says what a press will do.
    ShowTitle(cell, "btn_rob", TakesPart(contest) ? "marriage_btnname_view" : "marriage_join");
  }
  void Fill(CZAVDataGrid& cell, const MarriageFighter& suitor) override {
    ShowTitle(cell, "btn_rob_with_others", CanFight(suitor) ? "marriage_fight" : "marriage_btnname_view");
  }
  void ShowTimes() {
    // Inside a contest the rows are suitors, who have no time to show.
    if (isInside || !IsShown()) return;
    bool hasEnded = false;
    ForEachCell([&](CZAVDataGrid& cell, const Row& row) {
      const auto* contest = std::get_if<ZhaoqinRow>(&row);
      if (!contest) return;
      SetText(cell, "lbl_remaining_time", RowClock::TimeUntil(EndOf(*contest)));
      // Only noted here and acted on after the loop, so that the cells are not replaced while they
      // are being walked through, and several contests ending together cause one reload.
      hasEnded = hasEnded || clock.HasEnded(EndOf(*contest));
    });
    if (hasEnded) Reload();
  }

  // A contest.

  void OnContest(const Row& row) {
    // Has to be set first, because AskFighters works on onShow and not on the row.
    onShow = std::get<ZhaoqinRow>(row);
    SetOut();
    TakesPart(onShow) ? AskFighters() : AskToJoin(onShow);
  }
  void AskFighters() override {
    // With nobody there the request is spared. The stored table is then deleted before entering,
    // or the suitors of a contest viewed earlier would appear in this one.
    if (SuitorsOf(onShow) > 0) return Ask(YRBridge::SendQueryMarriageRobDetail_1262, onShow.role_name);
    Model().DeleteMarriageRobInfo();
    Enter();
  }
  void AskToJoin(const ZhaoqinRow& contest) {
    // The same test runs now and again as the condition of the question, since the player may
    // marry or join something else in the meantime. The contest is copied for that, as its row may
    // be gone by then.
    if (const std::string reason = WhyNotJoin(contest); !reason.empty())
      return YRUtils::ShowNotificationNormal(reason);
    YRUtils::OpenOver(
        *this, UIView::marriage_tip_rob,
        Param::marriage_question(
            {.name = contest.role_name,
             .stands = [contest] { return WhyNotJoin(contest).empty(); },
             .agreed = [this, name = contest.role_name] { Ask(YRBridge::SendJoinMarriageRob_1253, name); }}));
  }
  // Returns the first reason against joining, ready to show, or an empty text if there is none.
  // The player must be of the accepted gender, single, and in no intrigue, no other contest and
  // none of her own. The two names are used only when there is an intrigue.
  static std::string WhyNotJoin(const ZhaoqinRow& contest) {
    const auto& [husband, wife] = Model().GetMarriageInfo().undermine_info;
    if (!YRMarriageCacheModel::IsGenderFit(contest.zhaoqin_type))
      return TextWith("marriage_zhaoqin_rob_gender_unfit");
    if (!Model().IsSingle()) return TextWith("marriage_zhaoqin_rob_has_marriage");
    if (Model().IsUndermining()) return TextWith("marriage_zhaoqin_rob_has_join_undermine", husband, wife);
    if (Model().IsRobing()) return TextWith("marriage_zhaoqin_rob_has_join_rob", Wanted());
    if (Model().IsZhaoqining()) return TextWith("marriage_zhaoqin_is_zhaoqining");
    return "";
  }

  // Suitors.

  static bool CanFight(const MarriageFighter& suitor) {
    // Only a suitor can fight, and not herself. The holder of the contest is no suitor, so she
    // gets the view button on every row.
    return Model().IsRobing() && suitor.role_name != Me();
  }
  void OnSuitor(const Row& row) {
    const MarriageFighter& suitor = std::get<PlacedFighter>(row);
    // The contest is named by whom the player has joined for, not by the row on show.
    if (CanFight(suitor)) return Ask(YRBridge::SendMarriageRob_1254, Wanted(), suitor.role_name);
    YRUtils::OpenInteractLogic(suitor.role_name, GetRootLogic());
  }
  void OpenCard(const Row& row) {
    // Both kinds of row have a card of this name, so the kind held by the row decides whose card
    // opens.
    const auto* contest = std::get_if<ZhaoqinRow>(&row);
    YRUtils::OpenInteractLogic(contest ? contest->role_name : std::get<PlacedFighter>(row).role_name,
                               GetRootLogic());
  }
  void OnFought(const YRBridge::MarriageRob_1254& fight) {
    // Favour and places may have changed with the fight, so the list is asked for again before the
    // result is shown.
    Reload();
    YRUtils::OpenOver(*this, UIView::marriage_tip_rob_result,
                      Param::marriage_operate_param({.type = "rob",
                                                     .attack_role_name = fight.target_role_name,
                                                     .wanted_role_name = fight.published_role_name,
                                                     .intimate_add = fight.delta_lotluck,
                                                     .rank = fight.rank,
                                                     .battle_result = fight.battle_result == 1}));
    YRUtils::PlayFight(fight.battlefield_report_id, GetRootLogic());
  }

  // Around the list.

  MarriageControls GetControls() const override {
    // Outside, only the right button shows, to seek a partner. Inside, the right one leads back,
    // and the left one, to give up, shows only to a suitor; the holder of the contest sees none.
    if (!isInside) return ControlsWith("marriage_tabbtn_zhaoqin", "", "marriage_btnname_zhaoqin");
    return ControlsWith("marriage_tabbtn_arena", Model().IsRobing() ? "marriage_btnname_giveup" : "",
                        "marriage_btnname_return");
  }
  void OnLeft() override {
    if (!Model().IsRobing()) return Leave();
    YRUtils::OpenOver(
        *this, UIView::marriage_tip_zhaoqin_quit,
        Param::marriage_question(
            {.name = Wanted(),
             .stands = [name = Wanted()] { return Model().IsRobing() && Wanted() == name; },
             .agreed = [this, name = Wanted()] { Ask(YRBridge::SendQueryMarriageGiveup_1267, name); }}));
  }
  void OnRight() override {
    // The button has two meanings, in step with GetControls: back when inside, otherwise a contest
    // of the player's own.
    if (isInside) return Leave();
    if (const std::string reason = WhyNotSeek(); !reason.empty())
      return YRUtils::ShowNotificationNormal(reason);
    YRUtils::OpenOver(*this, UIView::marriage_Zhaoqinbang_use);
  }
  // Works like WhyNotJoin, for opening a contest: an empty text means that nothing stands against
  // it. Level 19 is refused and level 20 passes. A contest already open is named first, before the
  // level or the marriage is looked at.
  static std::string WhyNotSeek() {
    constexpr int firstLevel = 20;
    const auto& [husband, wife] = Model().GetMarriageInfo().undermine_info;
    if (Model().IsZhaoqining()) return TextWith("marriage_zhaoqin_is_zhaoqining");
    if (YRCacheManager::GetRoleInfoModel().GetRoleLv() < firstLevel)
      return TextWith("marriage_zhaoqin_lv_limit");
    if (!Model().IsSingle()) return TextWith("marriage_zhaoqin_not_single");
    if (Model().IsRobing()) return TextWith("marriage_zhaoqin_is_robing");
    if (Model().IsUndermining()) return TextWith("marriage_zhaoqin_rob_has_join_undermine", wife, husband);
    return "";
  }
};
REGISTER_LOGIC(YRMarriageListLogic);
