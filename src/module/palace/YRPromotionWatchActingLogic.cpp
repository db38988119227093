/*
 * Plays an examiner's lines one by one and then lets the player fight. The window logic picks the
 * lines on loading and appends them by timer to the list logic, which starts out empty. The
 * difficulty in the given challenge chooses the request: 0 asks for the promotion fight, anything
 * else for a fight with an examiner of that difficulty. Only the promotion fight leaves a result
 * in isPromoted, which Leave hands to the ladder page.
 */
#include "data/config/Cards.h"
#include "data/config/Exchanges.h"
#include "module/palace/Examiners.h"
#include "module/palace/PromotionHub.h"
#include "util/Screen.h"
#include "util/ui/Meters.h"
#include "util/ui/rows/StoryRows.h"

namespace {

/// The fight for the next rank.
constexpr YRBridge::FightRequest<1207> SendPromotionFight_1207;
struct PromotionFight {
  std::uint8_t won;
  std::int64_t battleId;
};

}  // namespace

/// What the examiner says, line by line.
class YRPromotionWatchActingListLogic final : public RowList<const ExaminerLineRow*> {
  using LinePtr = const ExaminerLineRow*;

  static StoryLine LineOf(const ExaminerLineRow& line) {
    // The two constants are equal by chance of the data: one is compared with the line's type, the
    // other with its position.
    constexpr int told = 2, atTheRight = 2;
    // Find gives null when no card has this id, and the line then carries an empty speaker icon.
    const CardRow* speaker = ModelManager::GetJsonModel(YRDefine::JSON::card_define).Find(line.iconId);
    return {.text = line.content,
            .isTold = line.type == told,
            .side = line.pos == atTheRight ? SpeakerSide::Right : SpeakerSide::Left,
            .speakerIcon = speaker ? std::string_view(speaker->icon) : "",
            .face = line.face};
  }

  std::vector<LinePtr> Rows() override { return {}; }
  // Style and content both come from LineOf, so a cell's layout fits the line that is put into it.
  std::string_view StyleOf(const LinePtr& line) const override {
    return YRUIUtils::StyleOfStoryLine(LineOf(*line));
  }
  void FillCell(CZAVDataGrid& cell, const LinePtr& line) override {
    YRUIUtils::ShowStoryLine(cell, LineOf(*line));
  }
};
REGISTER_LOGIC(YRPromotionWatchActingListLogic);

/// Before an examiner: the questions, what beating her brings, and the fight once she has said all.
class YRPromotionWatchActingLogic final : public ZAVUILogicExtend {
  BottomBarHere bar{*this};
  Child<CZAVSprite> palaceName{*this, "spt_palace_name"};
  Child<CZAVNode> difficulty{*this, "spt_difficulty"}, exp{*this, "datagrid_exp_progress"},
      silver{*this, "datagrid_yl_own"};
  Child<CZAVBtn> fight{*this, "btn_fight"};

  Selection<ExaminerLineRow> lines;
  // Index of the line to be said next; once it equals lines.size(), all have been said.
  std::size_t nextLine = 0;
  const PalaceChallenge challenge = YRUtils::Given(*this, Param::challenge_palace_npc_info);
  // Empty until a promotion fight is decided, so cancelling or fighting an examiner of some
  // difficulty reports neither victory nor defeat.
  std::optional<bool> isPromoted;  // how the fight for the next rank has ended

  void RegisterCallback() override {
    OnClick("btn_fight", &YRPromotionWatchActingLogic::OnFightClicked);
    OnClick("btn_cancle", &YRPromotionWatchActingLogic::Leave);
    OnEvent(YRDefine::Event::BattleAniShowFinished, &YRPromotionWatchActingLogic::Leave);
    Follow(&YRPromotionWatchActingLogic::ShowPurse);
    OnReply(SendPromotionFight_1207, &YRPromotionWatchActingLogic::OnPromotionFight,
            &YRPromotionWatchActingLogic::OnNoFight);
    // Unlike the promotion fight, this one passes the challenge along with the battle and leaves
    // isPromoted empty.
    OnReply(YRBridge::SendExaminerFight_1209, [this](const YRBridge::ExaminerFight_1209& reply) {
      YRUtils::PlayFight(reply.battleId, this, {Param::challenge_palace_npc_info_again(challenge)});
    });
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    // Stays disabled until PlaySingleDialogHandler finds no line left.
    fight->Enable(false);
    // Rank 0 means that there is no challenge: the labels stay as they are and lines stays empty.
    // The dialogue then ends at its first step and enables the button, which is why OnFightClicked
    // tests the rank again.
    if (challenge.rank == 0) return;
    const ExaminerRow& examiner = ExaminerOf(challenge);
    palaceName->SetSpriteFilePathRelative(
        fmt::format("MIRELOT_M_RES/image/palace_name/{}.png", challenge.rank));
    difficulty->SetVisible(challenge.difficulty > 0);
    Write("lbl_difficulty", challenge.difficulty > 0 ? std::to_string(challenge.difficulty) : "");
    Write("lbl_monster_name", examiner.name);
    Write("lbl_prestige_num", std::to_string(examiner.prestige));
    Write("lbl_yl", std::to_string(examiner.vc));
    Write("lbl_exp", std::to_string(examiner.exp));
    PartOf(*GetView(), "lbl_award")->SetVisible(examiner.drop != 0);
    Write("lbl_award", ModelManager::GetJsonModel(YRDefine::JSON::drop).GetDropDescById(examiner.drop));
    lines =
        ModelManager::GetJsonModel(YRDefine::JSON::officialDialog).GetDialogListByExaminerId(examiner.eid);
  }
  void Write(std::string_view label, std::string_view text) { SetText(*GetView(), label, text); }
  void ShowPurse() {
    YRUIUtils::SetCurExpProgressWithGrid(*exp);
    YRUIUtils::UpdateCommonDataGridValue(*silver, YRCacheManager::GetRoleInfoModel().GetYinliangNum());
  }

  // The dialogue.

  void OnFirstPageShown() override { PlaySingleDialogHandler(); }

  // Says one line per call and calls itself again through the timer. With three lines, the fourth
  // call brings the bar and enables the fight. The end is tested first, so an empty dialogue gets
  // there at once without reading a line.
  void PlaySingleDialogHandler() {
    if (nextLine == lines.size()) {
      bar.Take();
      fight->Enable(true);
      return YRUtils::PostNewGuideJustWatchDoneEvent();
    }
    // The index moves on even when the list is not found, so the chain still reaches its end and
    // the fight can start.
    const ExaminerLineRow* line = lines[nextLine++];
    if (auto* list =
            FindLogic<RowList<const ExaminerLineRow*>>(YRDefine::Logic::YRPromotionWatchActingListLogic))
      list->Append({line});
    constexpr Seconds usual = 0.5s, moment = 0.1s;
    // The time is in milliseconds: 1500 waits 1.5 s, while 0 or less falls back to 0.5 s. Dividing
    // by 1000.0 keeps the fraction. When the plot duration is switched off, each line waits 0.1 s
    // whatever its own time.
    const Seconds own = line->time > 0 ? Seconds(line->time / 1000.0) : usual;
    After(YRUtils::GetIsOpenPlayPlotDuration() ? own : moment,
          &YRPromotionWatchActingLogic::PlaySingleDialogHandler);
  }

  // The fight.

  void OnFightClicked() {
    if (challenge.rank == 0) return;
    if (challenge.difficulty == 0) return Ask(SendPromotionFight_1207);
    Ask(YRBridge::SendExaminerFight_1209, challenge.rank, challenge.difficulty);
  }
  void OnPromotionFight(const PromotionFight& reply) {
    // Set before the battle is played, because the event at its end calls Leave, which passes this
    // value on.
    isPromoted = reply.won == 1;
    YRUtils::PlayFight(reply.battleId, this);
    YRUtils::PostNewGuideJustWatchDoneEvent();
  }

  /// When only the answer got lost, she has the rank already.
  void OnNoFight() {
    // The cached rank decides: on the way to rank 5, a cached 4 keeps the window open, while 5
    // counts as promoted. There is no battle id to play then, so the window is left directly.
    if (YRCacheManager::GetRoleInfoModel().GetOfficerRank() < challenge.rank) return;
    isPromoted = true;
    Leave();
  }

  void Leave() {
    // The ladder opens only if the departure holds, and within its scope.
    if (const YRUtils::Departure left{*this})
      OpenPromotion(PromotionPage::ladder, Param::promotion_result_iden(isPromoted));
  }
};
REGISTER_LOGIC(YRPromotionWatchActingLogic);
