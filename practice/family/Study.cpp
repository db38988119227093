/*
 * Runs a daily quiz whose state is one Study per day. AskNext appends a question and sets its
 * deadline, AnswerQuestion judges the last one and pays for a right answer, and both end by
 * sending the whole series. They reach the state through StudyOfToday, which starts it afresh when
 * the date has changed.
 */
#include "practice/family/Study.h"

#include <fmt/format.h>

#include <algorithm>

#include "common/Fields.h"
#include "common/ServerTime.h"
#include "data/config/Family.h"
#include "practice/Answers.h"
#include "practice/family/House.h"
#include "practice/family/News.h"
#include "practice/Now.h"

namespace Practice {

int Study::RightAnswers() const { return static_cast<int>(std::ranges::count(asked, 1, &Asked::verdict)); }

namespace {

constexpr int questionsADay = 20;

Study& StudyOfToday(Reply& reply) {
  auto& study = reply.World<Study>();
  const std::string today = YRUtils::FormatDate(NowInSeconds(), "%Y-%m-%d");
  // Drops the questions and sets the deadline to 0, so an answer to yesterday's question is
  // refused as no longer there.
  if (study.day != today) study = {.day = today};
  return study;
}

void TellSeries(Reply& reply) {
  const Study& study = StudyOfToday(reply);
  std::string answers;
  // Gives "1_1,2_0,3_2" for a right answer, a wrong one and one still open or missed.
  for (const auto& [question, verdict] : study.asked)
    answers += fmt::format("{}{}_{}", answers.empty() ? "" : ",", question, verdict);
  reply.Add(I32(study.deadline), Text(answers));
}

/// A question that still waits for its answer stays.
void AskNext(Reply& reply) {
  Study& study = StudyOfToday(reply);
  // A question that ran out of time keeps verdict 2 and still counts towards the twenty.
  const bool isOpen =
      !study.asked.empty() && study.asked.back().verdict == 2 && study.deadline > NowInSeconds();
  if (!isOpen) {
    if (std::ssize(study.asked) >= questionsADay) return reply.Refuse(enoughForToday);
    const auto& questions = ModelManager::GetJsonModel(YRDefine::JSON::collage_questions);
    const int next = static_cast<int>(std::ssize(study.asked)) + 1;
    study.asked.push_back({next});
    study.deadline = NowInSeconds() + questions[next].nneedtime;
  }
  TellSeries(reply);
}

void AnswerQuestion(Reply& reply, std::uint8_t option) {
  if (option != 1 && option != 2) reply.Problem("an answer that the study doesn't offer");
  Study& study = StudyOfToday(reply);
  // A new day's deadline of 0 also ends here, before the list is looked at.
  if (study.deadline <= NowInSeconds()) return reply.Refuse(noLongerThere);
  if (study.asked.empty() || study.asked.back().verdict != 2) return reply.Refuse(alreadyDone);
  auto& [question, verdict] = study.asked.back();
  const QuizQuestionRow& row = ModelManager::GetJsonModel(YRDefine::JSON::collage_questions)[question];
  verdict = row.sresult == option ? 1 : 0;
  if (verdict == 1) {
    // The first part of the reward is power for the family, the third is the player's
    // contribution.
    const Fields reward{row.sreward, "_"};
    reply.World<House>().power += static_cast<std::int32_t>(reward.Number(0));
    ShowFamily(reply);
    GiveContribution(reply, static_cast<std::int32_t>(reward.Number(2)));
  }
  // Reached once a day at most, since a second answer to the last question is refused above.
  if (std::ssize(study.asked) == questionsADay)
    TellNews(reply, NewsOf::Study, 2006, std::to_string(study.RightAnswers()));
  TellSeries(reply);
}

const Answers studyAnswers{{1383, AskNext}, {1384, AnswerQuestion}, {1385, TellSeries}};

}  // namespace
}  // namespace Practice
