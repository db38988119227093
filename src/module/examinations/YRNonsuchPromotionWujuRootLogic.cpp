/*
 * Runs the military examination while it lasts. TakePart enters the player, the reply starts the
 * countdown to the end, and pushed messages fill the hall with candidates and report challenges. A
 * fight begins when the challenge window calls StartFightHandler; the reply plays it and sets the
 * time of rest. A result or a new stage reaches GoToStage, which keeps it in next and leaves at
 * once, or after OnFightShown if a fight is still playing.
 */
#include "common/Countdown.h"
#include "module/examinations/Doors.h"
#include "module/examinations/ExamScreen.h"
#include "module/examinations/Views.h"
#include "protocol/requests/Examinations.h"
#include "util/Fight.h"
#include "util/things/PicturePaths.h"
#include "util/ui/StyledNodes.h"

namespace {

/// Where the candidates stand; further ones are not seen.
constexpr Point places[]{{20, 170}, {20, 310},  {20, 30},   {150, 170}, {150, 310},
                         {150, 30}, {280, 170}, {280, 310}, {280, 30}};

/// The last letters of a time: 5 for minutes and seconds, 2 for seconds.
std::string EndOfTime(std::int64_t left, std::size_t letters) {
  // For "00:04:30", 5 letters give "04:30" and 2 give "30". The time must have at least that many
  // letters.
  const std::string time = YRUtils::GetCDTimeStr(left);
  return time.substr(time.size() - letters);
}

std::string ReportOf(const YRBridge::MilitaryExamChallenge_3207& fight) {
  constexpr int longestStreak = 5;
  // A streak of 7 is reported as 5. A first win has a text of its own without the streak, and a
  // defeat names only the opponent.
  const int streak = std::min(fight.streak, longestStreak);
  if (fight.isWon != 1) return TextWith("s_tip_9017", fight.opponent);
  return streak > 1 ? TextWith("s_tip_9019", fight.opponent, streak, fight.points)
                    : TextWith("s_tip_9018", fight.opponent, fight.points);
}

}  // namespace

/// The hall of the military examination, in which the candidates challenge each other until the time is up.
class YRNonsuchPromotionWujuRootLogic final : public ExamScreen, public WujuHall {
  Child<CZAVLabel> timeLeft{*this, "lbl_exam_countdown"}, ownScore{*this, "lbl_my_score"},
      rest{*this, "lbl_cd"}, report{*this, "lbl_fight_cont"};
  Child<CZAVNode> candidates{*this, "node_container"};
  Countdown untilEnd{*this, [this](std::int64_t left) { timeLeft->SetString(EndOfTime(left, 5)); }};
  // The first callback shows the seconds left, the second hides the display once the rest is over.
  Countdown untilRested{*this, [this](std::int64_t left) { ShowRest(left); }, [this] { ShowRest({}); }};
  // True from the reply to a fight until its showing has finished; meanwhile nothing may leave the
  // page.
  bool isFighting = false;
  std::optional<YRBridge::ExamState_1600> next;  // once the time is up

  void RegisterCallback() override {
    OnClick("btn_look_fight", [this] { YRUtils::OpenOver(*this, UIView::UIWujuChallenge); });
    OnClick("btn_fight_round_result", [this] { YRUtils::OpenOver(*this, UIView::UIWujuFightRoundResult); });
    TakePart(YRBridge::SendMilitaryExamEntry_1606);
    OnReply(YRBridge::SendMilitaryExamEntry_1606, &YRNonsuchPromotionWujuRootLogic::OnEntered);
    OnReply(YRBridge::SendMilitaryExamFight_1607, &YRNonsuchPromotionWujuRootLogic::OnFight);
    OnMessage(YRBridge::Push::militaryExamResult, &YRNonsuchPromotionWujuRootLogic::OnExaminationOver);
    OnMessage(YRBridge::Push::militaryExamCandidates, &YRNonsuchPromotionWujuRootLogic::OnCandidates);
    OnMessage(YRBridge::Push::militaryExamChallenge, &YRNonsuchPromotionWujuRootLogic::OnChallenged);
    OnEvent(YRDefine::Event::BattleAniShowFinished, &YRNonsuchPromotionWujuRootLogic::OnFightShown);
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    const auto figure = FindNode<CZAVSprite>("spt_my");
    figure->SetSpriteFilePathRelative(YRCacheManager::GetRoleInfoModel().GetRoleClothImageUrl());
    figure->SetScale(0.4F);
  }

  void OnEntered(const YRBridge::MilitaryExamEntry_1606& reply) {
    ownScore->SetString(std::to_string(reply.score));
    // The server counts in seconds, Countdown in milliseconds. From here on GetEnd is no longer 0,
    // which tells TakePart that the entry has succeeded.
    untilEnd.To(std::int64_t{reply.end} * 1000);
  }

  void OnCandidates(const YRBridge::MilitaryExamCandidates_3206& inHall) {
    // Each message brings the whole hall, so the old figures go first.
    candidates->RemoveAllChildren();
    // With 12 candidates only the first 9 get a figure, since there are no more places.
    for (std::size_t i = 0; i < std::min(std::size(places), inHall.candidates.size()); ++i) {
      const auto& candidate = inHall.candidates[i];
      const auto cell = YRUIUtils::CreateNodeByNode("datagrid_nonsuch_promotion_player", *candidates, *this);
      if (!cell) return;
      cell->SetPosition(places[i]);
      const auto figure = PartOf<CZAVSprite>(*cell, "sp_role");
      // Only the first piece of fashion_info, up to the "_", picks the clothes.
      figure->SetSpriteFilePathRelative(
          YRUtils::GetRoleClothImageUrlWithID(Fields{candidate.fashion_info, "_"}[0], candidate.role_gender));
      figure->SetScale(0.3F);
      SetText(*cell, "lbl_name", candidate.role_name);
    }
  }

  // Fights. After each one the player has to rest.

  void ShowRest(std::optional<std::int64_t> left) {
    // The parent is hidden along with the label, so that nothing around the number remains without
    // it.
    rest->GetParent()->SetVisible(left.has_value());
    if (left) rest->SetString(EndOfTime(*left, 2));
  }
  // Fights of one's own and challenges by others both end here, so either can start a new rest.
  void TakeStanding(int score, std::int32_t restsUntil) {
    ownScore->SetString(std::to_string(score));
    untilRested.To(std::int64_t{restsUntil} * 1000);
  }

  void StartFightHandler(std::string_view roleName) override {
    // Even the very moment at which the rest ends is refused: with an end at 100000, the first
    // fight is possible at 100001.
    if (YRUtils::GetExactServerTime() <= untilRested.GetMoment()) return YRUtils::ShowNotice("s_tip_9009");
    Ask(YRBridge::SendMilitaryExamFight_1607, roleName);
  }
  void OnFight(const YRBridge::MilitaryExamFight_1607& reply) {
    TakeStanding(reply.score, reply.restsUntil);
    // Set before the fight is played, so that a finish reported during that call is not
    // overwritten.
    isFighting = true;
    YRUtils::PlayFight(reply.battle, this,
                       {YRDefine::Param::nonsuch_promotion_wuju_result({reply.streak, reply.points})});
  }
  void OnFightShown() {
    isFighting = false;
    if (next) Leave();
  }
  void OnChallenged(const YRBridge::MilitaryExamChallenge_3207& fight) {
    TakeStanding(fight.score, fight.restsUntil);
    report->SetString(ReportOf(fight));
  }

  // The end. It waits for a fight that is still on show.

  static constexpr std::uint8_t over = 4;  // as a stage of the examination
  std::int64_t GetEnd() const override { return untilEnd.GetMoment(); }

  void OnExaminationOver(const YRBridge::MilitaryExamResult_3205& result) {
    std::string date = YRUtils::GetCurServerDate();
    std::erase(date, '-');
    // Points of 120, 30 and 150 make "date#120#30#150". YRNonsuchPromotionExamResultLogic reads
    // pieces 1 to 3 in this order.
    GoToStage({over, fmt::format("{}#{}#{}#{}", date, result.military, result.extra, result.total)});
  }
  void GoToStage(const YRBridge::ExamState_1600& now) override {
    // A later stage replaces an earlier one that is still waiting.
    next = now;
    if (!isFighting) Leave();
  }
  void Leave() {
    // The server is told of the exit only when the examination is over, and before the page
    // changes.
    if (next->stage == over) YRBridge::SendMilitaryExamExit_1615();
    // The class name is needed: a plain call would come back to the override above and go round
    // without end.
    ExamScreen::GoToStage(*next);
  }
};
REGISTER_LOGIC(YRNonsuchPromotionWujuRootLogic);
