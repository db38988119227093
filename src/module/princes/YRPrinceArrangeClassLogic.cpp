/*
 * Shows the lessons queued for one prince, and around them a window with their count. The list
 * asks the server for the queue, again whenever a lesson is over, and joins the cached lessons
 * with the course table. The window reads the same cache and remembers whether anything changed,
 * to tell the courses when it closes.
 */
#include "data/cache/YRPrinceInfoCacheModel.h"
#include "data/config/Princes.h"
#include "module/princes/Events.h"
#include "module/princes/PrinceOf.h"
#include "protocol/requests/Princes.h"
#include "util/Screen.h"
#include "util/things/PicturePaths.h"
#include "util/ui/cards/QualityFrames.h"
#include "util/ui/WorkQueue.h"

namespace {

const std::vector<PrinceCourse>& LessonsOf(std::int64_t prince) {
  return YRCacheManager::GetPrinceInfoCacheModel().GetPrinceCourseDataById(prince);
}

}  // namespace

/// The lessons that a prince has before him. The first one is in progress.
class YRPrinceArrangeClassVerListLogic final : public WorkQueue {
  const std::int64_t prince = PrinceOf(*this);

  Need lessons{*this, ToldBy(YRBridge::SendLessonsQuery_1658), [this] { AskForQueue(); }};

  void AskForQueue() { Ask(YRBridge::SendLessonsQuery_1658, prince); }

  std::vector<QueuedWork> Rows() override {
    constexpr int highestQuality = 7;
    const auto& courses = ModelManager::GetJsonModel(YRDefine::JSON::TzarevichCourse);
    std::vector<QueuedWork> lessons;
    for (const PrinceCourse& lesson : LessonsOf(prince)) {
      const PrinceCourseRow* const course = courses.Find(lesson.princeClassID, lesson.princeClassLv);
      // A lesson whose class and level are not in the table gets no row, but the window's count
      // still includes it.
      if (!course) continue;
      // The division is done in double to keep part of a minute: 90 seconds are 1.5.
      const double minutes = static_cast<double>(course->ncd) / 60;
      // Only the first row gets an end time, as the others have not begun. The test looks at the
      // rows built so far, so a skipped lesson does not use up the first place.
      lessons.push_back(
          {.id = lesson.princeClassID,
           .thing = {.picture = YRUtils::GetPrinceCoursePicPath(course->sicon),
                     .frame = YRUIUtils::FrameOfQuality(highestQuality, false)},
           .end = lessons.empty() ? YRUtils::InMilliseconds(lesson.princeClassOverTime) : 0,
           .minutes = ShownValue(minutes).text + std::string(XMLManager::GetString("practice_minute"))});
    }
    return lessons;
  }

  void OnOver(const QueuedWork& /*lesson*/) override { AskForQueue(); }

  std::string AskToFinish(std::int64_t millisecondsLeft) override {
    constexpr std::int64_t hour = 3'600'000, forEachBegunHour = 50;
    // Rounds up to whole hours before multiplying: 90 minutes count as 2 hours and cost 100,
    // exactly one hour costs 50.
    return TextWith("prince_study_class_accelerate", (millisecondsLeft + hour - 1) / hour * forEachBegunHour);
  }
  // The request names the prince only, not the lesson.
  void Finish(const QueuedWork& /*lesson*/) override { Ask(YRBridge::SendLessonFinish_1654, prince); }
};
REGISTER_LOGIC(YRPrinceArrangeClassVerListLogic);

/// The window around them.
class YRPrinceArrangeClassLogic final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};
  const std::int64_t prince = PrinceOf(*this);
  // Collects the changes, so that closing the window sends one event however many there were.
  bool hasChanged = false;

  void RegisterCallback() override {
    Follow(&YRPrinceArrangeClassLogic::ShowCount);
    OnEvent(YRDefine::Event::PrinceClassInfoChanged, [this] { hasChanged = true; });
  }
  void ShowCount() {
    constexpr int most = 5;
    SetText(*GetView(), "lbl_count", fmt::format("{}/{}", LessonsOf(prince).size(), most));
  }
  /// The courses show how far he is now.
  void OnDestroy() override {
    if (hasChanged) ZAVAppUtil::CreateAndSendUserDefinedEvent(YRDefine::Event::refresh_lesson_event);
  }
};
REGISTER_LOGIC(YRPrinceArrangeClassLogic);
