/*
 * Shows a paged list of couples and, one level down, the rivals around one of them. Clicking a
 * couple fixes the husband whose name later requests carry, then either asks for the rivals or
 * puts the question of joining first. The replies to both lead inside. A fight from there ends in
 * TellResult, which reloads the rivals, reports the outcome and plays the battle. Who the player
 * is to a couple is read from the marriage cache each time, not kept here.
 */
#include "module/marriage/FightersOfOne.h"
#include "module/marriage/Fights.h"
#include "module/marriage/MarriageNotice.h"
#include "module/marriage/Views.h"
#include "util/Fight.h"

/// The couples of the palace, and for each those who would part it. A single player joins them and fights the
/// others; a husband fights back.
class YRMarriageLoversListLogic final : public FightersOfOne<LoversRow> {
 public:
  YRMarriageLoversListLogic()
      : FightersOfOne(6, "btn_undermine_with_others", YRBridge::Push::marriageRivals) {}

 private:
  // Set by OnCouple before anything is asked about that couple. AskFighters and the attack in
  // OnRival both send it, so it has to name the couple whose rivals are on the screen.
  std::string husbandOnShow;

  static YRMarriageCacheModel& Model() { return YRCacheManager::GetMarriageCacheModel(); }
  static const std::string& Me() { return YRCacheManager::GetRoleInfoModel().GetRoleName(); }
  /// The couple that the player tries to part.
  static const auto& Target() { return Model().GetMarriageInfo().undermine_info; }
  // The husband's name alone stands for the couple. It counts if the player's own marriage info
  // knows it, or if the player is undermining that very husband; Target() is compared only once
  // IsUndermining() holds.
  static bool TakesPart(const LoversRow& couple) {
    return Model().BeFoundInMarriageInfo(couple.husband_role_name) ||
           (Model().IsUndermining() && Target().husband == couple.husband_role_name);
  }

  void RegisterCallback() override {
    OnRowClick("btn_undermine", &YRMarriageLoversListLogic::OnCouple);
    OnRowClick("btn_undermine_with_others", &YRMarriageLoversListLogic::OnRival);
    OnRowClick("datagrid_card_small_husband", &YRMarriageLoversListLogic::OpenHusband);
    OnRowClick("datagrid_card_small_wife", &YRMarriageLoversListLogic::OpenWife);
    OnRowClick("datagrid_card_small", &YRMarriageLoversListLogic::OpenRival);
    OnReply(YRBridge::SendQueryUndermine_1255, &YRMarriageLoversListLogic::OnCouples);
    OnReply(YRBridge::SendJoinUndermine_1256, [this] { Enter(); });
    OnReply(
        YRBridge::SendQueryMarriageUndermineDetail_1263, [this] { EnterUnlessLeft(); },
        [this] { LeaveWhatIsGone(); });
    OnReply(YRBridge::SendMarriageUndermineGiveUp_1259, [this] { Leave(); });
    OnReply(YRBridge::SendMarriageUndermine_1257, &YRMarriageLoversListLogic::OnFought);
    OnReply(YRBridge::SendMarriageUndermineCounterattack_1258, &YRMarriageLoversListLogic::OnFoughtBack);
  }

  // Rows.

  void AskEntries(int page, std::string_view name) override {
    // An empty name means that nobody is searched for, and the request then goes out without that
    // argument.
    if (name.empty())
      Ask(YRBridge::SendQueryUndermine_1255, page, rowsPerPage);
    else
      Ask(YRBridge::SendQueryUndermine_1255, page, rowsPerPage, name);
  }
  void OnCouples(const YRBridge::QueryUndermine_1255& page) {
    ShowEntries(page.current_page_idx, page.total_page_count, page.people_pair_tbl);
    // A player who is not single is counted as one of the pairs. With one pair on a single page a
    // married player is told that there is no couple (1 <= 1), while a single one is not (1 <= 0
    // fails).
    const std::size_t own = Model().IsSingle() ? 0 : 1;
    // A search result, or one page of several, says nothing about the whole list, so neither may
    // lead to the notice.
    const bool areAll = !IsFound() && page.total_page_count <= 1;
    if (areAll && page.people_pair_tbl.size() <= own) YRUtils::ShowNotice("marriage_no_couple");
  }
  void AskFighters() override { Ask(YRBridge::SendQueryMarriageUndermineDetail_1263, husbandOnShow); }
  YRMarriageCacheModel::FighterPage FightersOn(int page, std::string_view name) override {
    return Model().GetUndermineLoversLimit(page, rowsPerPage, name);
  }

  void Fill(CZAVDataGrid& cell, const LoversRow& couple) override {
    const auto [husband, wife] = CoupleOf(couple);
    YRUIUtils::ShowPlayer(*PartOf(cell, "datagrid_card_small_husband"), husband);
    YRUIUtils::ShowPlayer(*PartOf(cell, "datagrid_card_small_wife"), wife);
    SetText(cell, "lovers_score", couple.current_lotluck);
    SetText(cell, "undermine_num", couple.current_undermine_num);
    // OnCouple branches on the same TakesPart, which keeps the title in step with what the click
    // does. Change the two together.
    ShowTitle(cell, "btn_undermine", TakesPart(couple) ? "marriage_btnname_view" : "marriage_undermine");
  }

  void Fill(CZAVDataGrid& cell, const MarriageFighter& rival) override {
    // The side of the palace does not matter here.
    YRUIUtils::ShowRoleCampInSmallCardNode(*PartOf(cell, "datagrid_card_small"), 0);
    PartOf(cell, "btn_rob_with_others")->SetVisible(false);
    // The husband stands among the rivals of his own couple; the icon picks him out for those who
    // undermine it.
    PartOf(cell, "icon_husband")->SetVisible(Model().IsUndermining() && rival.role_name == Target().husband);
    // The player's own row keeps its button, but a click there opens the card instead of a fight;
    // OnRival makes the same comparison.
    const bool isMe = rival.role_name == Me();
    const auto button = PartOf<CZAVBtn>(cell, "btn_undermine_with_others");
    button->SetVisible(true);
    ShowTitle(cell, "btn_undermine_with_others", isMe ? "marriage_btnname_view" : "marriage_fight");
    // A wife leaves it to her husband, and who has given up has nobody to fight.
    button->Enable(isMe || Model().IsUndermining() || Model().GetMarriageInfo().husband_role_name == Me());
  }

  // A couple.

  void OnCouple(const Row& row) {
    const auto& couple = std::get<LoversRow>(row);
    SetOut();
    // This comes before the branches below, because AskFighters sends the name straight away.
    husbandOnShow = couple.husband_role_name;
    if (TakesPart(couple)) return AskFighters();
    // The same test is handed to the question as its condition, since the player's state may
    // change while the question is open.
    if (const std::string reason = WhyNotPart(); !reason.empty())
      return YRUtils::ShowNotificationNormal(reason);
    YRUtils::OpenOver(*this, UIView::marriage_tip_undermine,
                      Param::marriage_question({.name = couple.husband_role_name,
                                                .partner = couple.wife_role_name,
                                                .stands = [] { return WhyNotPart().empty(); },
                                                .agreed =
                                                    [this, husband = couple.husband_role_name] {
                                                      // The name is captured by value: couple refers into
                                                      // the row, and the answer comes after this method
                                                      // has returned.
                                                      Ask(YRBridge::SendJoinUndermine_1256, husband);
                                                    }}));
  }
  // Gives the first reason against joining, or an empty string if there is none. The order matters
  // to the text: a married player hears of the marriage, whatever else may hold. The names in the
  // later reasons are read only after the matching state has been confirmed.
  static std::string WhyNotPart() {
    if (!Model().IsSingle()) return TextWith("marriage_lovers_undermine_has_marriage");
    if (Model().IsUndermining())
      return TextWith("marriage_zhaoqin_rob_has_join_undermine", Target().wife, Target().husband);
    if (Model().IsRobing())
      return TextWith("marriage_zhaoqin_rob_has_join_rob", Model().GetMarriageInfo().rob_info);
    if (Model().IsZhaoqining()) return TextWith("marriage_zhaoqin_is_zhaoqining");
    return "";
  }

  // Rivals.

  void OnRival(const Row& row) {
    // std::get throws if the row holds a couple, so this handler belongs to the button of rival
    // rows alone.
    const std::string& rival = std::get<PlacedFighter>(row).role_name;
    if (rival == Me()) return OpenCard(rival);
    // One who undermines names both the couple and the rival. The counterattack below names just
    // the rival: outside the undermining, the button on another's row is enabled for the husband
    // only, so the couple is his own.
    if (Model().IsUndermining()) return Ask(YRBridge::SendMarriageUndermine_1257, husbandOnShow, rival);
    Ask(YRBridge::SendMarriageUndermineCounterattack_1258, rival);
  }
  void OpenCard(std::string_view name) { YRUtils::OpenInteractLogic(name, GetRootLogic()); }
  void OpenHusband(const Row& row) { OpenCard(std::get<LoversRow>(row).husband_role_name); }
  void OpenWife(const Row& row) { OpenCard(std::get<LoversRow>(row).wife_role_name); }
  void OpenRival(const Row& row) { OpenCard(std::get<PlacedFighter>(row).role_name); }

  void OnFought(const YRBridge::MarriageUndermine_1257& fight) {
    TellResult({.stype = "attack",
                .attack_role_name = fight.attack_role_name,
                .target_role_name = fight.target_role_name,
                .intimate_add = fight.delta_lotluck,
                .rank = fight.rank,
                .battle_result = fight.battle_result == 1},
               fight.battlefield_report_id);
  }
  // A counterattack leaves attack_role_name and rank at their defaults. As in OnFought, a
  // battle_result of 1 becomes true and any other value false.
  void OnFoughtBack(const YRBridge::MarriageUndermineCounterattack_1258& fight) {
    TellResult({.stype = "counterattack",
                .target_role_name = fight.target_role_name,
                .intimate_add = fight.delta_lotluck,
                .battle_result = fight.battle_result == 1},
               fight.battlefield_report_id);
  }
  // Both kinds of fight end here. The callers fill in what differs between them, and the type and
  // the wife's name are added for both.
  void TellResult(MarriageNotice notice, std::int64_t battle) {
    Reload();
    notice.type = "undermine";
    notice.wanted_role_name = Model().GetUndermineLoversInfo().wife_role_name;
    YRUtils::OpenOver(*this, UIView::marriage_tip_rob_result,
                      Param::marriage_operate_param(std::move(notice)));
    YRUtils::PlayFight(battle, GetRootLogic());
  }

  // Around the list.

  MarriageControls GetControls() const override {
    // Among the couples there are no side buttons. Inside, giving up is offered to one who
    // undermines, while a husband or wife looking at their own rivals gets the way back alone.
    if (!isInside) return ControlsWith("marriage_tabbtn_lovers", "", "");
    return ControlsWith("marriage_tabbtn_undermine", Model().IsUndermining() ? "marriage_btnname_giveup" : "",
                        "marriage_btnname_return");
  }
  void OnLeft() override {
    // GetControls gives the left button no title in this case, and Target() would name no current
    // couple.
    if (!Model().IsUndermining()) return;
    YRUtils::OpenOver(*this, UIView::marriage_tip_undermine_quit,
                      Param::marriage_question({.name = Target().husband,
                                                .partner = Target().wife,
                                                .stands = [] { return Model().IsUndermining(); },
                                                .agreed =
                                                    [this, husband = Target().husband] {
                                                      // The husband is the one named when the question was
                                                      // opened, even if the cached target has changed
                                                      // since. The view is left when the reply comes, not
                                                      // on the click.
                                                      Ask(YRBridge::SendMarriageUndermineGiveUp_1259,
                                                          husband);
                                                    }}));
  }
  // Going back sends no give-up request, so the player remains a rival of the couple.
  void OnRight() override { Leave(); }
};
REGISTER_LOGIC(YRMarriageLoversListLogic);
