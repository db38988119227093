/*
 * Shows one question at a time with its countdown, the score and a figure of the player. Entry
 * replies, pushed questions and judged answers all end in Show, which stores the whole state in
 * exam and redraws from it. Until the server has let the player in, exam is empty, so what can run
 * earlier has to test it. A click sends the question and the chosen place; the score changes only
 * with the reply. The pushed result opens the next page.
 */
#include <array>

#include "common/Countdown.h"
#include "data/config/Questions.h"
#include "engine/nodes/CZAVProgressBar.h"
#include "module/examinations/ExamScreen.h"
#include "module/examinations/Views.h"
#include "protocol/requests/Examinations.h"
#include "util/ui/QuizOption.h"

namespace {

constexpr std::array optionPlaces{1, 2, 3, 4};
// The value becomes the last digit of the picture's file name.
enum class Face : std::uint8_t { Content = 1, Dismayed = 2 };

std::string PictureOfCandidate(int gender, Face face) {
  const std::string_view kind = gender == 0 ? "girl" : "boy";
  // A gender other than 0 or 1 gets the boy's first picture whatever the face.
  const int expression = gender == 0 || gender == 1 ? static_cast<int>(face) : 1;
  return fmt::format("MIRELOT_M_RES/image/misc_new/spt/spt_collage_{}_0{}.jpg", kind, expression);
}

/// The place that the player has chosen for a question, or 0.
std::int64_t AnswerTo(int question, std::string_view answers) {
  // In "12_3,15_1" question 15 has the answer 1, and question 13 has 0. Ids are compared as whole
  // pieces, so 1 does not match 12.
  const std::string id = std::to_string(question);
  for (const std::string_view answer : Fields{answers, ","})
    if (const Fields fields{answer, "_"}; fields[0] == id) return fields.Number(1);
  return 0;
}

}  // namespace

/// The civil examination: questions that the server asks one after the other, each for a short time. The
/// server also judges the answers.
class YRWenJuLogic final : public ExamScreen {
  Child<CZAVLabel> question{*this, "lbl_des"}, answered{*this, "lbl_process_rate"},
      rightAnswers{*this, "lbl_correct_rate"}, points{*this, "lbl_my_points"},
      timeLeft{*this, "lbl_time_counting"};
  Child<CZAVProgressBar> timeBar{*this, "progress"};
  Child<CZAVSprite> figure{*this, "spt_role"};
  Countdown untilNext{*this, [this](std::int64_t left) { ShowTimeLeft(left); }};

  std::optional<YRBridge::CivilExamEntry_1603> exam;  // once the server has told
  // Set only when the question was found in the library, so it can lag behind the one in exam.
  int shownQuestion = 0;
  int judgedQuestion = 0;  // the last one that the player has answered
  bool isAnswered = false;

  void RegisterCallback() override {
    // Leave tells the server of the exit and then calls ReturnToPalace, to which the base class
    // ties this button.
    OnClick("btn_return", &YRWenJuLogic::Leave);
    OnClick("node_answer_", &YRWenJuLogic::OnAnswerClicked);
    TakePart(YRBridge::SendCivilExamEntry_1603);
    OnReply(YRBridge::SendCivilExamEntry_1603, &YRWenJuLogic::OnEntered);
    OnReply(YRBridge::SendCivilExamAnswer_1605, &YRWenJuLogic::OnJudged);
    // A pushed question comes without progress, so the known one is kept. Before the entry there
    // is none, and the message is dropped.
    OnMessage(YRBridge::Push::civilExamQuestion, [this](const YRBridge::CivilQuestion& next) {
      if (exam) Show({next, exam->progress});
    });
    OnMessage(YRBridge::Push::civilExamResult, &YRWenJuLogic::OnExaminationOver);
  }

  void CustomInitializeAfterDataAndResLoaded() override { ShowFigure(Face::Content); }

  // In and out.

  std::int64_t GetEnd() const override { return exam ? std::int64_t{exam->question.time_end} * 1000 : 0; }
  static void QuitWenJuExam() { YRBridge::SendCivilExamExit_1604(); }

  void OnEntered(const YRBridge::CivilExamEntry_1603& reply) {
    // Out of time, exam stays empty and the page closes without having shown a question.
    if (reply.question.b_in_time == 1) return Show(reply);
    YRUtils::ShowNotice("ploy_time_out");
    Leave();
  }
  void Leave() {
    QuitWenJuExam();
    ReturnToPalace();
  }
  void OnExaminationOver(const YRBridge::CivilExamResult_3204& result) {
    GoOn(UIView::UINonsuchPromotionWenjuResult, Param::nonsuch_promotion_wenju_score(result.score));
  }

  // The question.

  void Show(const YRBridge::CivilExamEntry_1603& state) {
    exam = state;
    const auto& next = exam->question;
    // Where no next question is announced, its time is 0 and the countdown runs to the end of the
    // examination instead.
    untilNext.To(std::int64_t{next.next_question_time ? next.next_question_time : next.time_end} * 1000);
    ShowScore();
    ShowQuestion();
  }

  void ShowScore() {
    const auto& [asked, progress] = *exam;
    answered->SetString(fmt::format("{}/{}", progress.answered_questions_count, asked.total_question_num));
    // Nothing answered yet would mean a division by zero. Otherwise 2 right out of 3 give
    // "66.67%".
    rightAnswers->SetString(progress.answered_questions_count == 0
                                ? "0%"
                                : fmt::format("{:.2f}%", 100.0 * progress.correct_answer_count /
                                                             progress.answered_questions_count));
    points->SetString(std::to_string(progress.total_score));
  }

  void ShowQuestion() {
    const auto& [asked, progress] = *exam;
    const QuestionRow* const row =
        ModelManager::GetJsonModel(YRDefine::JSON::questionLib).GetItemById(asked.cur_question_id);
    // The former question stays on screen, but OnAnswerClicked no longer accepts answers to it,
    // since shownQuestion keeps the old id.
    if (!row) return WriteLog(fmt::format("==> Not Found cur_question_id : {}", asked.cur_question_id));
    shownQuestion = asked.cur_question_id;
    question->SetString(row->sdesc);
    // Reading the answer from the progress brings back the verdict when the player enters again.
    const std::int64_t chosen = AnswerTo(shownQuestion, progress.str_ext);
    isAnswered = chosen != 0;
    for (const int place : optionPlaces)
      if (const auto slot = FindNode(fmt::format("node_answer_{}", place)))
        YRUIUtils::ShowOption(*slot, row->GetOption(OptionAt(place)),
                              place != chosen        ? YRUIUtils::Verdict::None
                              : OptionAt(place) == 1 ? YRUIUtils::Verdict::Right
                                                     : YRUIUtils::Verdict::Wrong);
    // An unanswered question leaves the face as the last verdict made it.
    if (isAnswered) ShowFigure(OptionAt(chosen) == 1 ? Face::Content : Face::Dismayed);
  }

  /// Which option stands there, from 1 on; the first one is right.
  std::int64_t OptionAt(std::int64_t place) const {
    // The order is a list such as "3#1#4#2": place 2 holds option 1, the right one. Place 0, for
    // no answer, gives 0 and so matches no option.
    const Fields order{exam->question.cur_answers, "#"};
    return place < 1 ? 0 : order.Number(static_cast<std::size_t>(place - 1));
  }

  void ShowFigure(Face face) {
    figure->SetSpriteFilePathRelative(
        PictureOfCandidate(YRCacheManager::GetRoleInfoModel().GetRoleGender(), face));
  }

  void OnAnswerClicked(CZAVNode& slot) {
    // The third piece of "node_answer_3" is the place, not the option behind it; the server gets
    // the place too.
    const auto place = Fields{slot.GetNodeName(), "_"}.Number(2);
    const bool isOnShow = exam && shownQuestion == exam->question.cur_question_id;
    const QuestionRow& row = ModelManager::GetJsonModel(YRDefine::JSON::questionLib)[shownQuestion];
    if (!isOnShow || isAnswered || row.GetOption(OptionAt(place)).empty()) return;
    // Remembered for OnJudged, which has to know which question the reply belongs to.
    judgedQuestion = shownQuestion;
    Ask(YRBridge::SendCivilExamAnswer_1605, shownQuestion, place);
  }
  void OnJudged(const YRBridge::CivilExamAnswer_1605& reply) {
    // The next question may have come meanwhile.
    const bool isLate = exam->question.cur_question_id != judgedQuestion;
    // A late reply brings only its progress; its question would push the newer one off the screen.
    Show({isLate ? exam->question : reply.question, reply.progress});
  }

  // The time for it.

  void ShowTimeLeft(std::int64_t left) {
    const auto& [asked, progress] = *exam;
    // Past the end there is nothing left to count, even if the next question was due later.
    if (GetEnd() < YRUtils::GetExactServerTime()) return untilNext.Stop();
    constexpr std::size_t hours = 3;  // letters before the minutes
    // "00:01:05" is shown as "01:05".
    timeLeft->SetString(YRUtils::GetCDTimeStr(left).substr(hours));
    // Milliseconds divided by ten times the seconds give percent: of 20 seconds, 15000 left are
    // 15000 / 200 = 75. A span of 0 gives 0.
    const auto percentOf = [span = 10.0F * asked.time_span](std::int64_t milliseconds) {
      return span > 0 ? static_cast<float>(milliseconds) / span : 0;
    };
    timeBar->ChangeTo(percentOf(left));
    // The bar then heads for its value one second on, 70 in that example, and never below 0.
    timeBar->MoveTo(percentOf(std::max<std::int64_t>(left - 1000, 0)), 1);
  }
};
REGISTER_LOGIC(YRWenJuLogic);
