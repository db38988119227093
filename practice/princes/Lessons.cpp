/*
 * Runs a queue of lessons for each child. SendToClass takes the care that a lesson costs and
 * appends it with its end time; LetTimePass, called by a timer and by the other three answers,
 * hands each lesson that is over to Learn, which gives the gains. A lesson begins where the one
 * before it ends, so the ends rise along the queue and a look at the front is enough.
 */
#include <algorithm>

#include "common/Fields.h"
#include "data/config/Princes.h"
#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "practice/Goods.h"
#include "practice/princes/Children.h"
#include "practice/States.h"

/// The children learn one lesson after the other.
namespace Practice {
namespace {

const States lessonState{StatesFor::Request,
                         {{3209, [](const Children& children) {
                             std::vector<Bytes> queues;
                             for (const RoyalChild& child : children.all) {
                               std::vector<Bytes> rows;
                               for (const auto& [course, level, end] : child.lessons)
                                 rows.push_back({U8(course), U8(level), I16(0), I32(end)});
                               queues.push_back({I64(child.id), List32(rows)});
                             }
                             return List32(queues);
                           }}}};

std::int64_t NowInSchool() { return The<Clock>().DateSeconds(); }
const PrinceCourseRow* CourseAt(int course, int level) {
  return ModelManager::GetJsonModel(YRDefine::JSON::TzarevichCourse).Find(course, level);
}

/// "A6,B6" or "I3,J4", each value taken or given as the sign says.
void ChangeValues(RoyalChild& child, std::string_view codes, int sign) {
  for (const std::string_view code : Fields{codes, ","}) {
    const auto amount = sign * static_cast<std::int32_t>(YRUtils::ToNumber(code.substr(1)));
    switch (code.front()) {
      case 'A':
        child.fullness += amount;
        break;
      case 'B':
        child.cleanliness += amount;
        break;
      case 'C':
        child.health += amount;
        break;
      default:
        child.skills[static_cast<std::size_t>(code.front() - 'I')] += amount;
    }
  }
}

void Learn(Reply& reply, RoyalChild& child) {
  constexpr int experience = 30;
  // A copy, since the erase removes the original.
  const RoyalChild::Lesson lesson = child.lessons.front();
  child.lessons.erase(child.lessons.begin());
  // SendToClass queues only lessons that have a row, so the pointer isn't null.
  const PrinceCourseRow& course = *CourseAt(lesson.course, lesson.level);
  ChangeValues(child, course.sgain, 1);
  child.exp += experience;
  auto& reached = child.courses[lesson.course];
  // The next level starts again from 0 lessons. On the last one there is no next row, so the level
  // stays and the count goes on.
  if (++reached.lessons >= course.nnum && CourseAt(lesson.course, reached.level + 1))
    reached = {.level = static_cast<std::uint8_t>(reached.level + 1)};
  ShowChild(reply, child);
}

/// Lessons whose time is over.
void LetTimePass(Reply& reply) {
  bool isLater = false;
  for (RoyalChild& child : reply.World<Children>().all)
    while (!child.lessons.empty() && child.lessons.front().end <= NowInSchool()) {
      Learn(reply, child);
      isLater = true;
    }
  if (isLater) reply.PushState(3209);
}

void TellLessons(Reply& reply, std::int64_t /*prince, 0 for all*/) {
  LetTimePass(reply);
  reply.PushState(3209);
}

void SendToClass(Reply& reply, std::int64_t prince, std::uint8_t course) {
  constexpr int mostLessons = 5;
  RoyalChild* const child = ChildOf(reply, prince);
  if (!child) return;
  const std::uint8_t level = child->courses[course].level;
  const PrinceCourseRow* const row = CourseAt(course, level);
  // The cost is tried on a copy, so that a refusal leaves the child's care as it was. A measure
  // may end at exactly 0; with 5 left, a need of 6 is refused.
  RoyalChild tired = *child;
  if (row) ChangeValues(tired, row->sneed, -1);
  const bool isQueued =
      std::ranges::find(child->lessons, course, &RoyalChild::Lesson::course) != child->lessons.end();
  if (isQueued) return reply.Refuse(alreadyDone);
  if (std::ssize(child->lessons) >= mostLessons) return reply.Refuse(enoughLessons);
  if (!row) return reply.Refuse(notFarEnough);
  if (std::min({tired.fullness, tired.cleanliness, tired.health}) < 0) return reply.Refuse(childNeedsCare);
  *child = std::move(tired);
  // If it is 1000 and the last lesson ends at 1600, one of 600 seconds ends at 2200 and the timer
  // is set for 1200.
  const std::int64_t begin = child->lessons.empty() ? NowInSchool() : child->lessons.back().end;
  child->lessons.push_back({course, level, begin + row->ncd});
  ShowChild(reply, *child);
  reply.PushState(3209);
  reply.Later(static_cast<double>(begin + row->ncd - NowInSchool()), LetTimePass);
}

/// 50 yuanbao for each hour that has begun. Those that wait come the sooner.
void EndLesson(Reply& reply, std::int64_t prince) {
  constexpr std::int64_t hour = 3600, price = 50;
  RoyalChild* const child = ChildOf(reply, prince);
  if (!child) return;
  if (child->lessons.empty()) return reply.Refuse(alreadyDone);
  const std::int64_t left = std::max<std::int64_t>(child->lessons.front().end - NowInSchool(), 0);
  // Rounded up to whole hours: 3600 seconds left cost 50, 3601 cost 100.
  if (!Pay(reply, Coin::Yuanbao, (left + hour - 1) / hour * price)) return;
  // All ends move by the same amount, so the queue stays without gaps and the first lesson is over
  // now. Timers set for the old ends may find nothing due, as LetTimePass goes by the clock.
  for (RoyalChild::Lesson& lesson : child->lessons) lesson.end -= left;
  LetTimePass(reply);
}

void TellCourses(Reply& reply, std::int64_t prince) {
  LetTimePass(reply);
  RoyalChild* const child = ChildOf(reply, prince);
  if (!child) return;
  std::vector<Bytes> rows;
  for (const auto& [course, reached] : child->courses) {
    const auto lesson = std::ranges::find(child->lessons, course, &RoyalChild::Lesson::course);
    // 0 isn't queued, 1 is in progress, 2 is waiting.
    const int status = lesson == child->lessons.end() ? 0 : lesson == child->lessons.begin() ? 1 : 2;
    rows.push_back({U8(course), U8(reached.level), I16(reached.lessons), U8(status)});
  }
  reply.Add(I64(prince), List32(rows));
}

const Answers schoolAnswers{{1654, EndLesson}, {1657, SendToClass}, {1658, TellLessons}, {1665, TellCourses}};

}  // namespace
}  // namespace Practice
