/*
 * Holds the answers and consequences that features register, and finds them again for the server
 * by connection and message id.
 */
#include "practice/Answers.h"

#include <map>

#include "practice/States.h"

namespace Practice {
namespace {

/// Filled before the program starts, never changed afterwards.
struct AnswerBook {
  std::map<std::pair<Road, int>, Answer> answers;
  std::vector<int> answeredTwice;

  static AnswerBook& Get() {
    // Created on first use: objects in other files register during start-up, in no fixed order
    // between files, and a plain global might not exist yet.
    static AnswerBook book;
    return book;
  }
};

}  // namespace

static std::vector<void (*)(Reply&)>& Consequences() {  // filled before the program starts
  static std::vector<void (*)(Reply&)> all;
  return all;
}
Consequence::Consequence(void (*follow)(Reply& reply)) { Consequences().push_back(follow); }
void Consequence::FollowAll(Reply& reply) {
  for (const auto follow : Consequences()) follow(reply);
}

void Reply::PushState(int pushId) {
  if (const State* state = States::Find(pushId))
    Push(pushId, state->body(world));
  else
    Problem("no feature knows the state " + std::to_string(pushId));
}

Answers::Answers(Road road, std::initializer_list<Answer> list) {
  AnswerBook& book = AnswerBook::Get();
  for (const Answer& answer : list)
    if (!book.answers.emplace(std::pair(road, answer.id), answer).second)
      book.answeredTwice.push_back(answer.id);
}

const Answer* Answers::Find(Road road, int id) {
  const auto& answers = AnswerBook::Get().answers;
  const auto found = answers.find({road, id});
  return found == answers.end() ? nullptr : &found->second;
}

const std::vector<int>& Answers::AnsweredTwice() { return AnswerBook::Get().answeredTwice; }

}  // namespace Practice
