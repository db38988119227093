/*
 * Runs the live quiz's screen. The entry reply gives the time of the opening, pushes bring the
 * questions and the player's progress, and a tap sends an answer. These can arrive in different
 * orders, so entry, state and own are optional, and a step that needs two of them is tried
 * whenever one arrives. The places of the two answers are drawn by lot here, so rightPlace must
 * not change while a question is shown. The marks follow the server's verdict, which is found by
 * the question's id.
 */
#include <algorithm>
#include <array>

#include "common/Countdown.h"
#include "data/config/Questions.h"
#include "engine/base/Dice.h"
#include "engine/nodes/CZAVProgressBar.h"
#include "module/quiz/Views.h"
#include "protocol/requests/Quiz.h"
#include "util/Screen.h"
#include "util/things/Awards.h"
#include "util/things/PicturePaths.h"
#include "util/ui/QuizOption.h"

namespace {

constexpr int theQuiz = 1;  // there is no other kind
constexpr std::array seats{"safa", "bandeng", "dizhuan"};

std::string QuizPicture(std::string_view name) {
  return fmt::format("MIRELOT_M_RES/image/misc_new/spt/spt_answer_{}.png", name);
}

}  // namespace

/// The live quiz: the server asks everybody the same questions at once, each for a short time and with two
/// answers. The three leaders sit on the carpet.
class YRAnswerQuestionLogic final : public ZAVUILogicExtend {
  BottomBarHere bar{*this};
  Child<CZAVNode> curtain{*this, "node_mask"};
  Child<CZAVLabel> untilOpening{*this, "lbl_time_counting"}, untilNext{*this, "lbl_timecounting_02"},
      question{*this, "lbl_des"}, progress{*this, "lbl_process_rate"}, correctRate{*this, "lbl_correct_rate"},
      points{*this, "lbl_my_points"};
  Child<CZAVProgressBar> timeBar{*this, "progress"};

  Countdown opening{*this,
                    [this](std::int64_t left) { untilOpening->SetString(YRUtils::GetCDTimeStr(left)); },
                    [this] { ShowCurtain(false); }};
  Countdown nextQuestion{*this, [this](std::int64_t left) { ShowTimeLeft(left); },
                         [this] { ShowTimeLeft(-1); }};

  std::optional<YRBridge::QuizEntry_1580> entry;
  Need quiz{*this, entry, YRBridge::SendQuizEntry_1580, theQuiz};
  std::optional<YRBridge::QuizQuestion_3200> state;
  std::optional<YRBridge::QuizProgress_3201> own;
  // Id of the question whose words and answers are on the screen, 0 for none. It can differ from
  // the id in state, which changes with every push.
  int shownQuestion = 0;
  int sentQuestion = 0, answeredQuestion = 0;  // the next one may be asked before the reply comes
  int rightPlace = 0, chosenPlace = 0;         // 1 or 2

  void RegisterCallback() override {
    OnClick("btn_return", &YRAnswerQuestionLogic::OnReturnBtnClicked);
    OnClick("btn_close_mask", &YRAnswerQuestionLogic::OnReturnBtnClicked);
    OnClick("node_answer_01", [this] { Answer(1); });
    OnClick("node_answer_02", [this] { Answer(2); });
    OnClick("btn_rank_", [this] { YRUtils::LeaveFor(*this, UIView::UIAnswerRank); });
    OnClick("btn_reward_", [this] { YRUtils::LeaveFor(*this, UIView::UIAnswerReward); });
    OnReply(YRBridge::SendQuizEntry_1580, &YRAnswerQuestionLogic::OnEntered);
    OnReply(YRBridge::SendQuizAnswer_1582, &YRAnswerQuestionLogic::OnAnswered);
    OnMessage(YRBridge::Push::quizQuestion, &YRAnswerQuestionLogic::OnQuestion);
    OnMessage(YRBridge::Push::quizProgress, &YRAnswerQuestionLogic::OnProgress);
    OnMessage(YRBridge::Push::quizAward, [this](std::string_view awards) {
      YRUtils::PlayAcquireAwardHandler(this, awards, [this] { OnReturnBtnClicked(); });
    });
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    for (std::size_t i = 0; i < seats.size(); ++i)
      PartOf<CZAVSprite>(Seat(i), "spt_rank")->SetSpriteFilePathRelative(QuizPicture(seats[i]));
  }

  // In and out.

  void OnEntered(const YRBridge::QuizEntry_1580& reply) {
    entry = reply;
    // A time of 0 means that there is no quiz to wait for.
    if (reply.next_answer_time == 0) {
      ShowNoQuiz();
      return YRUtils::ShowNotice("ploy_time_out");
    }
    if (shownQuestion == 0) question->SetString("");  // it may have said that there is no quiz
    ShowCurtain(true);
    opening.To(YRUtils::InMilliseconds(reply.next_answer_time));
    // A question may have come before this reply. Its countdown could not start without entry, so
    // it starts here.
    CountToNext();
  }
  /// Also when it has ended while the phone slept.
  void ShowNoQuiz() {
    opening.Stop();
    ShowCurtain(false);
    nextQuestion.Stop();
    // ShowTimeLeft reads the span from state, so it has to run before the reset, and only if there
    // is a state. The countdown is stopped earlier for the same reason, as its callbacks read
    // state too.
    if (state) ShowTimeLeft(-1);
    state.reset();
    shownQuestion = 0;
    for (const int place : {1, 2}) AnswerAt(place).SetVisible(false);
    question->SetString(XMLManager::GetString("quiz_none"));
  }
  void ShowCurtain(bool show) { curtain->SetVisibleAndRespondTouchRecur(show); }

  void OnReturnBtnClicked() {
    YRBridge::SendQuizExit_1581(theQuiz);
    YRUtils::LeaveFor(*this, UIView::UIExcitingActivity);
  }

  // The question.

  void OnQuestion(const YRBridge::QuizQuestion_3200& asked) {
    state = asked;
    CountToNext();
    // Outside its time a question only replaces state and the countdown. The old words stay on the
    // screen, and Answer ignores taps while the two ids differ.
    if (asked.bInTime == 1) {
      // There may be fewer leaders than seats. A null leader makes ShowLeader draw the seat as
      // empty.
      for (std::size_t i = 0; i < seats.size(); ++i)
        ShowLeader(Seat(i), i < asked.leaders.size() ? &asked.leaders[i] : nullptr);
      ShowQuestion();
    }
    MarkAnswers();
  }

  void ShowQuestion() {
    const QuestionRow* const row =
        ModelManager::GetJsonModel(YRDefine::JSON::questionLib).GetItemById(state->cur_question_id);
    // Leaves shownQuestion at its old id, so no answer can be sent for a question that the table
    // does not know.
    if (!row) return;
    question->SetString(row->sdesc);
    const int all = state->question_num;
    // With 10 questions and 3 remaining this reads 7/10. The limit keeps a negative remainder from
    // showing more than the total.
    progress->SetString(fmt::format("{}/{}", std::min(all - state->question_remain, all), all));
    // The same question can be pushed again, to bring new leaders for instance. A second draw
    // could then swap the answers on the screen and part chosenPlace from the answer that was
    // tapped.
    if (std::exchange(shownQuestion, state->cur_question_id) == state->cur_question_id) return;
    static constexpr int places = 2;
    rightPlace = 1 + The<Dice>().Below(places);
    for (int place = 1; place <= places; ++place) {
      AnswerAt(place).SetVisible(true);
      // The row holds the right answer in so1 and the wrong one in so2. With rightPlace 2, the
      // first place shows so2 and the second so1.
      YRUIUtils::ShowOption(AnswerAt(place), place == rightPlace ? row->so1 : row->so2);
    }
  }

  CZAVNode& Seat(std::size_t index) { return *FindNode(fmt::format("datagrid_role_0{}", index + 1)); }
  static void ShowLeader(CZAVNode& seat, const YRBridge::QuizQuestion_3200::Leader* leader) {
    PartOf(seat, "node_name")->SetVisible(leader != nullptr);
    SetText(seat, "lbl_points", leader ? std::to_string(leader->points) : "");
    SetText(seat, "lbl_name", leader ? leader->role_name : "");
    PartOf<CZAVSprite>(seat, "spt_role")
        ->SetSpriteFilePathRelative(
            leader ? YRUtils::GetRoleClothImageUrlWithID(leader->dress_info, leader->gender)
                   : QuizPicture("empty"));
  }

  // The time for it.

  void CountToNext() {
    // Needs both the entry reply and a question, so both handlers call it and whichever comes
    // second starts the count.
    if (entry && state) nextQuestion.To(YRUtils::InMilliseconds(state->next_new_question));
  }
  /// In milliseconds; below 0 for none.
  void ShowTimeLeft(std::int64_t left) {
    constexpr std::size_t minutesAndSeconds = 5;  // letters
    const std::string time = YRUtils::GetCDTimeStr(left);
    // Keeps the end of the text, so "00:01:23" becomes "01:23". The text must have at least five
    // letters, or the start would fall below 0.
    untilNext->SetString(left < 0 ? "" : time.substr(time.size() - minutesAndSeconds));
    // The span is in seconds, so one percent of it is span_time * 1000 / 100 milliseconds. With a
    // span of 20, one percent is 200, and 15000 left fills 75. A span of 0 gives an empty bar
    // instead of a division by zero.
    const auto percentOf = [span = 10.0F * state->span_time](std::int64_t milliseconds) {
      return span > 0 ? std::clamp(static_cast<float>(milliseconds) / span, 0.0F, 100.0F) : 0;
    };
    timeBar->ChangeTo(percentOf(left));
    // Glides on to where the bar belongs a second later, so it doesn't jump from one call to the
    // next. With a span of 20 it moves from 75 to 70.
    if (left > 0) timeBar->MoveTo(percentOf(std::max<std::int64_t>(left - 1000, 0)), 1);
  }

  // The answer.

  CZAVNode& AnswerAt(int place) { return *FindNode(fmt::format("node_answer_0{}", place)); }

  void Answer(int place) {
    // The server may be at a question that this screen never showed.
    if (!state || state->cur_question_id != shownQuestion) return;
    chosenPlace = place;
    sentQuestion = shownQuestion;
    // The server hears only 1 for right or 0 for wrong, since the place itself has a meaning on
    // this screen alone.
    Ask(YRBridge::SendQuizAnswer_1582, state->answer_type, shownQuestion, place == rightPlace ? 1 : 0);
  }
  void OnAnswered(const YRBridge::QuizAnswer_1582& reply) {
    constexpr int tooLate = -1;
    if (reply.score == tooLate) YRUtils::ShowNotice("str_answer_late");
    // Also after a late answer, so the question stays closed whatever the reply says.
    answeredQuestion = sentQuestion;
    MarkAnswers();
  }

  void OnProgress(const YRBridge::QuizProgress_3201& told) {
    own = told;
    correctRate->SetString(
        told.num_answered == 0 ? "0%" : fmt::format("{:.2f}%", 100.0 * told.num_right / told.num_answered));
    points->SetString(std::to_string(told.points));
    MarkAnswers();
  }

  /// The server's verdict on the question that is asked now.
  std::optional<YRUIUtils::Verdict> VerdictNow() const {
    using YRUIUtils::Verdict;
    // The caller must have checked state and own. From "12_1,15_0" question 12 gets Right, 15 gets
    // Wrong and 16 gets nothing.
    const std::string id = std::to_string(state->cur_question_id);
    for (const std::string_view answer : Fields{own->str_questions_done, ","})
      if (const Fields fields{answer, "_"}; fields[0] == id)
        return fields[1] == "1" ? Verdict::Right : Verdict::Wrong;
    return std::nullopt;
  }

  void MarkAnswers() {
    using YRUIUtils::Verdict;
    if (!state || !own) return;
    const auto verdict = VerdictNow();
    // The reply to an answer and the progress with its verdict come separately. answeredQuestion
    // keeps the buttons shut in between.
    const bool isOpen = !verdict && answeredQuestion != state->cur_question_id;
    for (const int place : {1, 2}) {
      AnswerAt(place).SetIsRespondTouch(isOpen);
      if (!verdict) YRUIUtils::ShowVerdict(AnswerAt(place), Verdict::None);
    }
    // rightPlace is 0 until a first question has been shown, and then there are no answers to
    // mark.
    if (!verdict || rightPlace == 0) return;
    const auto mark = [this](int place) {
      YRUIUtils::ShowVerdict(AnswerAt(place), place == rightPlace ? Verdict::Right : Verdict::Wrong);
    };
    // chosenPlace is 0 if she answered before this screen was opened. The verdict then has to tell
    // which place to mark.
    if (chosenPlace != 0) mark(chosenPlace);
    // 3 - rightPlace is the other place: 2 for 1, and 1 for 2. After a wrong answer only the wrong
    // place is marked, and the right one is not given away.
    mark(*verdict == Verdict::Right ? rightPlace : 3 - rightPlace);
  }
};
REGISTER_LOGIC(YRAnswerQuestionLogic);
