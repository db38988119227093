/*
 * Runs the daily quiz as a loop of question, answer, verdict and next question. AskNext fetches a
 * question, Show draws it and starts the countdown, and a tap sends the answer. OnJudged shows the
 * verdict for two seconds and then GoOn asks for the next one; a countdown that runs out leads to
 * GoOn too. The series lives in the league model, so the screen adds just two flags of its own:
 * isPausing keeps the verdict from being drawn over, and isNew keeps a fresh question from passing
 * as answered.
 */
#include <algorithm>
#include <array>

#include "common/Countdown.h"
#include "common/Fields.h"
#include "common/Markup.h"
#include "common/NodeEffects.h"
#include "data/cache/YRLeagueCacheModel.h"
#include "engine/graphics/Theme.h"
#include "engine/nodes/CZAVProgressBar.h"
#include "module/family/FamilyScreen.h"
#include "protocol/requests/FamilyWork.h"
#include "util/ui/QuizOption.h"

namespace {

constexpr int questionsOfASeries = 20;

// The values are the numbers in the picture names: a girl who is dismayed gets
// spt_collage_girl_02.jpg.
enum class Mood : std::uint8_t { Content = 1, Dismayed = 2 };

std::string PictureOfStudent(Mood mood) {
  const int gender = YRCacheManager::GetRoleInfoModel().GetRoleGender();
  // A gender other than 0 or 1 gets the boy's first picture, whatever the mood.
  const int expression = gender == 0 || gender == 1 ? static_cast<int>(mood) : 1;
  return fmt::format("MIRELOT_M_RES/image/misc_new/spt/spt_collage_{}_0{}.jpg", gender == 0 ? "girl" : "boy",
                     expression);
}

}  // namespace

/// The family's study: twenty questions a day, each with two answers and a time of its own. The server asks
/// and judges; what the window shows follows from the series in the model.
class YRCollageLogic final : public ZAVUILogicExtend, public FamilyScreen {
  BottomBarHere bar{*this};
  Need series{*this, YRBridge::SendStudyQuery_1385};
  Child<CZAVNode> mask{*this, "node_mask"}, summary{*this, "node_summary"}, start{*this, "node_start"};
  Child<CZAVNode> awardLine{*this, "node_award_line"};
  Child<CZAVLabel> question{*this, "lbl_question"}, progress{*this, "lbl_progress"},
      timeLeft{*this, "lbl_time"};
  Child<CZAVProgressBar> timeBar{*this, "progress_time"};
  Child<CZAVSprite> student{*this, "spt_role"};
  Countdown untilClosed{*this, [this](std::int64_t left) { ShowTimeLeft(left); }, [this] { OnTimeOver(); }};
  bool isPausing = false;  // she looks at the verdict
  bool isNew = false;      // the last question has just been asked, whatever status it begins with

  void RegisterCallback() override {
    OnClick("btn_start", &YRCollageLogic::AskNext);
    OnClick("node_option_1", [this] { OnOption(1); });
    OnClick("node_option_2", [this] { OnOption(2); });
    OnReply(
        YRBridge::SendStudyQuestion_1383,
        [this](const YRBridge::StudySeries&) {
          // Must come before Show, which would otherwise dim and lock the options if the status
          // already reads as right or wrong.
          isNew = true;
          Show();
        },
        &YRCollageLogic::Show);
    OnReply(YRBridge::SendStudyQuery_1385, [this] {
      // Drawing now would wipe the verdict off the options. OnPauseOver goes on from the model
      // anyway.
      if (!isPausing) Show();
    });
    OnReply(YRBridge::SendStudyAnswer_1384, [this](const YRBridge::StudySeries&) { OnJudged(); });
    OnEvent(YRDefine::Event::collage_answers_update, [this] {
      if (summary->GetIsVisible()) Show();  // the next day's questions
    });
  }
  void CustomInitializeAfterDataAndResLoaded() override {
    ShowStudent(Mood::Content);
    ShowEarned();
    Show();
  }

  static const YRLeagueCacheModel& GetSeries() { return YRCacheManager::GetLeagueCacheModel(); }
  static const QuizQuestionRow* GetQuestion() {
    const CollageAnswer* last = GetSeries().GetLastQuestion();
    return last ? ModelManager::GetJsonModel(YRDefine::JSON::collage_questions).GetItemById(last->question_id)
                : nullptr;
  }
  // The model's deadline is in seconds, like nneedtime, while the server clock used here counts
  // milliseconds.
  static std::int64_t GetDeadline() { return YRUtils::InMilliseconds(GetSeries().GetCollageDeadline()); }
  static bool IsLastQuestion() { return GetSeries().GetLastQuestionIndex() >= questionsOfASeries; }
  bool IsAnswered() const {
    const CollageAnswer* last = GetSeries().GetLastQuestion();
    return !isNew && last &&
           (last->question_status == CollageAnswer::Right || last->question_status == CollageAnswer::Wrong);
  }
  /// The last question stays on the board until its time is over.
  bool HasOpenQuestion() const {
    // Question 7, once answered, is closed at once even with time left; question 20 stays open
    // until its deadline, and only then does the summary take its place.
    return GetDeadline() >= YRUtils::GetExactServerTime() && (!IsAnswered() || IsLastQuestion());
  }

  // What she sees.

  void Show() {
    const bool isOpen = HasOpenQuestion(), isDone = !isOpen && IsLastQuestion();
    mask->SetVisible(!isOpen);
    summary->SetVisible(isDone);
    start->SetVisible(!isDone);
    if (isDone) return ShowSummary();

    const int asked = GetSeries().GetLastQuestionIndex();
    // The index of the last question is also the number asked so far: at 7 this shows 13 left, and
    // the progress reads 7/20.
    SetText(*start, "lbl_remain", questionsOfASeries - asked);
    progress->SetString(fmt::format("{}/{}", asked, questionsOfASeries));
    const QuizQuestionRow* const current = GetQuestion();
    question->SetString(isOpen && current ? current->stestquestions : "");
    ShowOptions(false);
    for (const char* option : {"node_option_1", "node_option_2"}) {
      constexpr std::uint8_t faint = 110, full = 255;
      FindNode(option)->SetIsRespondTouch(!IsAnswered());
      FindNode(option)->SetOpacity(IsAnswered() ? faint : full);
    }
    // Started only for an open question. With a deadline already past, OnTimeOver would run and
    // ask for a question that she hasn't begun.
    if (isOpen) untilClosed.To(GetDeadline());
  }

  void ShowSummary() {
    const YRLeagueCacheModel& series = GetSeries();
    SetText(*summary, "lbl_right", series.GetCorrectAnswerNum());
    SetText(*summary, "lbl_wrong", series.GetWrongAnswerNum() + series.GetTimeOutAnswerNum());
    SetText(*summary, "lbl_contribution", series.GetCollageContribution());
  }

  void ShowOptions(bool withVerdict) {
    const QuizQuestionRow* const current = GetQuestion();
    if (!current) return;
    // The text uses the first and third parts of the reward, so "5_x_8" would give 5 and 8.
    const Fields reward{current->sreward, "_"};
    ShowAwardLine(TextWith("str_collage_desc", reward[0], reward[2]));

    const auto& answers = ModelManager::GetJsonModel(YRDefine::JSON::collage_questions_answers);
    const std::array rows{answers.Find(current->naid, 1), answers.Find(current->naid, 2)};
    // If either answer is unknown, the options keep what they showed; the award line has been
    // renewed by then.
    if (!rows[0] || !rows[1]) return;
    for (int option = 1; option <= 2; ++option)
      if (const auto node = FindNode(fmt::format("node_option_{}", option)))
        YRUIUtils::ShowOption(*node, rows[static_cast<std::size_t>(option - 1)]->scontent,
                              withVerdict ? VerdictOn(option, *current) : YRUIUtils::Verdict::None);
  }

  // Marks only the option she chose. If option 1 is right and the status is Wrong, she must have
  // taken 2, so 2 is marked and 1 stays plain. There must be a last question, which ShowOptions
  // has made sure of through GetQuestion.
  static YRUIUtils::Verdict VerdictOn(int option, const QuizQuestionRow& row) {
    const int status = GetSeries().GetLastQuestion()->question_status;
    const bool isRight = option == row.sresult;
    if (status == CollageAnswer::Right && isRight) return YRUIUtils::Verdict::Right;
    if (status == CollageAnswer::Wrong && !isRight) return YRUIUtils::Verdict::Wrong;
    return YRUIUtils::Verdict::None;
  }

  void ShowAwardLine(const std::string& text) {
    // The text is laid out in a width it is not expected to fill, so that it stays on one line,
    // and is then shrunk to the room there is.
    constexpr float oneLine = 2000, height = 26, size = 21;
    awardLine->RemoveAllChildren();
    const Size room = awardLine->GetContentSize();
    const auto words = std::make_shared<CZAVFormatLabel>(
        YRHtmlUtils::ReplaceKeyWordAndCreateConfigFromHtml(text, oneLine, height, size, Theme::ink));
    AddCentred(*awardLine, words, {room.width / 2, room.height / 2});
    YRUtils::ShrinkInto(*words, room.width);
  }

  /// What the right answers have brought.
  void ShowEarned() {
    SetText(*GetView(), "lbl_influence", GetSeries().GetCollageQuanShiValue());
    SetText(*GetView(), "lbl_earned", GetSeries().GetCollageContribution());
  }
  void ShowStudent(Mood mood) { student->SetSpriteFilePathRelative(PictureOfStudent(mood)); }

  // Question and answer.

  void AskNext() { Ask(YRBridge::SendStudyQuestion_1383); }
  /// The series that she has begun goes on by itself. That of the next day waits until she begins it.
  void GoOn() {
    if (IsLastQuestion()) return Show();
    const QuizQuestionRow* const last = GetQuestion();
    // The time of asking tells which day the series belongs to. A question of 30 seconds that ends
    // at 00:00:10 was asked at 23:59:40 the day before, so the series is only queried, not
    // continued. Without a question the time is 0, which is never today.
    const std::int64_t askedAt = last ? GetSeries().GetCollageDeadline() - std::int64_t{last->nneedtime} : 0;
    if (YRUtils::CheckTimeIsToday(askedAt)) return AskNext();
    Ask(YRBridge::SendStudyQuery_1385);
  }

  void OnOption(int option) {
    // During the pause the answer has been judged already, so a second tap must not send another.
    if (isPausing) return;
    if (!HasOpenQuestion()) return Show();
    Ask(YRBridge::SendStudyAnswer_1384, option);
  }

  void OnJudged() {
    constexpr double pause = 2;
    isNew = false;
    // Both the countdown and a waiting retry of OnTimeOver have to stop. Either could otherwise
    // call GoOn during the pause and take the verdict away early.
    untilClosed.Stop();
    StopTimer(&YRCollageLogic::OnTimeOver);
    ShowOptions(true);
    ShowEarned();
    const int status = GetSeries().GetLastQuestion() ? GetSeries().GetLastQuestion()->question_status : -1;
    if (status == CollageAnswer::Right) ShowStudent(Mood::Content);
    if (status == CollageAnswer::Wrong) ShowStudent(Mood::Dismayed);
    isPausing = true;
    After(pause, &YRCollageLogic::OnPauseOver);
    ZAVAppUtil::CreateAndSendUserDefinedEvent(YRDefine::Event::LeagueNeiWuFuEventChanged);
  }
  void OnPauseOver() {
    isPausing = false;
    GoOn();
  }

  void ShowTimeLeft(std::int64_t left) {
    constexpr std::size_t hours = 3;  // letters before the minutes
    // Drops the hours, so that "00:00:25" becomes "00:25".
    timeLeft->SetString(YRUtils::GetCDTimeStr(left).substr(hours));
    const QuizQuestionRow* const current = GetQuestion();
    const auto percentOf = [needed = current ? current->nneedtime : 0](std::int64_t milliseconds) {
      // Milliseconds divided by 10 and by the seconds needed give percent: 15000 left of 30
      // seconds is 50. A question without a time gives 0 instead of a division by zero.
      return needed > 0 ? std::clamp(static_cast<float>(milliseconds) / 10 / static_cast<float>(needed), 0.0F,
                                     100.0F)
                        : 0;
    };
    timeBar->ChangeTo(percentOf(left));
    // The bar glides for one second towards the value of the next second, so it moves evenly
    // between the ticks.
    timeBar->MoveTo(percentOf(left - 1000), 1);
  }

  void OnTimeOver() {
    if (HasOpenQuestion()) return;  // a new one, which she has asked for while this waited
    // The reply to an answer may still be on its way: the next question would skip it. And nobody is asked
    // what she can't see.
    if (The<ReplyWait>().MayBeAnswered(YRBridge::SendStudyAnswer_1384.id) || !series.IsMet()) {
      // Tries again each second. If the reply arrives meanwhile, OnJudged cancels this timer and
      // goes on by way of the verdict.
      After(1, &YRCollageLogic::OnTimeOver);
      return;
    }
    // The clock of the last question runs on after its answer, so its end doesn't mean that she
    // missed it.
    if (!IsLastQuestion()) ShowStudent(Mood::Dismayed);
    GoOn();
  }
};
REGISTER_LOGIC(YRCollageLogic);
