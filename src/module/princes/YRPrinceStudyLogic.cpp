/*
 * Shows the courses that a prince can take, lets him begin one and leads to his queue. The root
 * logic owns the standings that the server reports, and the three room lists read them through it.
 * The lists build no rows until a first report has come. A course is listed by its row for level
 * 1, and what the cell shows is then looked up for the level he has reached. Beginning a course
 * goes back through the root, whose reply handler asks for fresh standings and opens the queue.
 */
#include "data/cache/YRPrinceInfoCacheModel.h"
#include "data/config/Princes.h"
#include "module/princes/Events.h"
#include "module/princes/PrinceOf.h"
#include "module/princes/Views.h"
#include "protocol/requests/Princes.h"
#include "util/Screen.h"
#include "util/things/PicturePaths.h"
#include "util/ui/cards/QualityFrames.h"
#include "util/ui/Things.h"

/// How far the prince is in a course.
struct CourseStanding {
  // These defaults also stand for a course that the report does not mention: level 1, no lessons
  // done, free to begin.
  std::uint8_t princeClassID = 0, princeClassLv = 1;
  std::int16_t princeClassProgress = 0;  // lessons on that level
  std::uint8_t princeClassStatus = 0;    // 0 he can begin, else it is in his queue
};
struct StudyReport {
  std::int64_t prince = 0;
  Counted<std::int32_t, CourseStanding> courses;
};

namespace {

/// What a lesson gives and takes, by letters from I and from A.
constexpr std::array skillNames{"prince_class_wushu",   "prince_class_HorseManShip", "prince_class_Archery",
                                "prince_class_Martial", "prince_class_Warcraft",     "prince_class_Chess",
                                "prince_class_QinYi",   "prince_class_Pencraft",     "prince_class_Paint"};
constexpr std::array costNames{"prince_princeEat", "prince_princeWash", "prince_princeHealth"};

/// "I3" is "Martial arts +3", and nothing for an unknown letter.
std::string ValueInWords(std::string_view code) {
  // The letter's distance from the first one picks the name and the rest is the amount. "K12"
  // gives 'K' - 'I' = 2, so prince_class_Archery with "+12"; "B5" gives 1, so prince_princeWash
  // with "-5".
  const auto named = [&](const auto& names, char first, char sign) -> std::string {
    // A letter before the first gives a negative distance, which becomes a huge number when
    // unsigned. The single comparison below therefore catches letters off either end.
    const auto place = static_cast<std::size_t>(code.front() - first);
    return place < names.size()
               ? fmt::format("{} {}{}", XMLManager::GetString(names[place]), sign, code.substr(1))
               : "";
  };
  // Taking the front of an empty view is undefined, so this check has to come first.
  if (code.empty()) return "";
  return code.front() >= 'I' ? named(skillNames, 'I', '+') : named(costNames, 'A', '-');
}

// The separator is empty for the first value and ", " from the second on, so "I3,K2" becomes the
// caption in brackets, then the two values with one comma between them and none at the end.
std::string ValuesInWords(std::string_view caption, std::string_view codes) {
  std::string text = fmt::format("[{}] ", XMLManager::GetString(caption));
  std::string_view between;
  for (const std::string_view code : Fields{codes, ","})
    text += std::string(std::exchange(between, ", ")) + ValueInWords(code);
  return text;
}

}  // namespace

/// The school of the princes: three rooms with the courses that the one in care can take.
class YRPrinceStudyLogic final : public ZAVMultiplexLogicExtend {
  HiddenTaskIcon taskIcon{*this};
  const std::int64_t prince = PrinceOf(*this);
  // Empty and holding an empty map are different things: the first means that no report has come
  // and the rooms stay bare, the second that he has begun nothing and the courses appear on level
  // 1.
  std::optional<std::map<int, CourseStanding>> standings;  // by course, once the server has told
  // Declared after prince and standings because it is built from both, and members are built in
  // the order of their declaration.
  Need courses{*this, standings, YRBridge::SendLessonLevelsQuery_1665, prince};

 public:
  const auto& GetStandings() const { return standings; }
  const std::string& GetPrinceName() const {
    return YRCacheManager::GetPrinceInfoCacheModel().GetPrinceNameById(prince);
  }
  // Changes nothing here by itself. The standings follow with the reply.
  void Begin(int course) { Ask(YRBridge::SendLesson_1657, prince, course); }
  void OpenQueue() { YRUtils::OpenOver(*this, UIView::UIArrangeClass, Param::prince(prince)); }

 private:
  void RegisterCallback() override {
    OnReply(YRBridge::SendLessonLevelsQuery_1665, &YRPrinceStudyLogic::OnStandings);
    OnReply(YRBridge::SendLesson_1657, [this] {
      AskForStandings();
      OpenQueue();
      YRUtils::ShowNotice("prince_study_class_success", GetPrinceName());
    });
    OnEvent(YRDefine::Event::refresh_lesson_event, &YRPrinceStudyLogic::AskForStandings);
    OnEvent(YRDefine::Event::PrinceClassInfoChanged, [this] {
      if (!LogicManager::FindLogic("YRPrinceArrangeClassLogic"))
        AskForStandings();  // else when that one closes
    });
    Follow(&YRPrinceStudyLogic::ShowName);
  }

  void AskForStandings() { Ask(YRBridge::SendLessonLevelsQuery_1665, prince); }
  void ShowName() { SetText(*GetView(), "lbl_name", GetPrinceName()); }

  void OnStandings(const StudyReport& report) {
    // Starts from a fresh map, so a course that is missing from the new report does not keep its
    // old standing.
    standings.emplace();
    // Should a course come twice, the later entry counts.
    for (const CourseStanding& one : report.courses) standings->insert_or_assign(one.princeClassID, one);
  }
};
REGISTER_LOGIC(YRPrinceStudyLogic);

/// The courses of one room.
class YRPrinceStudyVerListLogic : public RowList<const PrinceCourseRow*> {
  // Which room this is: 1, 2 or 3, from the registrations at the end.
  const int kind;

 public:
  explicit YRPrinceStudyVerListLogic(int kind) : kind(kind) {}

 private:
  // Throws std::bad_cast if the list is placed under another root logic.
  YRPrinceStudyLogic& Study() { return dynamic_cast<YRPrinceStudyLogic&>(*GetRootLogic()); }
  static const YRTzarevichCourseJsonModel& Courses() {
    return ModelManager::GetJsonModel(YRDefine::JSON::TzarevichCourse);
  }

  void RegisterCallback() override { OnRowClick("btn_learn", &YRPrinceStudyVerListLogic::OnLearn); }

  std::vector<const PrinceCourseRow*> Rows() override {
    std::vector<const PrinceCourseRow*> courses;
    // StandingIn dereferences the standings unchecked, so no row may exist before they are there.
    if (!Study().GetStandings()) return courses;
    // The table has a row for each level of a course. Taking those of level 1 lists a course once,
    // whatever level he is on.
    for (const PrinceCourseRow& course : Courses())
      if (course.ntype == kind && course.nlv == 1) courses.push_back(&course);
    std::ranges::sort(courses, {}, &PrinceCourseRow::ncid);
    return courses;
  }

  // Needs the standings to be present. A course that is not among them gets the defaults of
  // CourseStanding.
  CourseStanding StandingIn(const PrinceCourseRow& course) {
    const auto& all = *Study().GetStandings();
    const auto found = all.find(course.ncid);
    return found == all.end() ? CourseStanding{} : found->second;
  }
  /// The course on the prince's level.
  const PrinceCourseRow& Reached(const PrinceCourseRow& course) {
    // If the table has no row for his level, the row passed in serves instead, so the cell can
    // still be filled.
    const PrinceCourseRow* const row = Courses().Find(course.ncid, StandingIn(course).princeClassLv);
    return row ? *row : course;
  }
  // Whole minutes, rounded down: 150 gives 2.
  static std::int64_t MinutesOf(const PrinceCourseRow& course) { return course.ncd / 60; }

  void FillCell(CZAVDataGrid& cell, const PrinceCourseRow* const& first) override {
    constexpr int highestQuality = 7;
    // Name, picture, time, gains and costs are those of the level he has reached, not of the level
    // 1 row that stands for the course in the list.
    const PrinceCourseRow& course = Reached(*first);
    const CourseStanding standing = StandingIn(*first);
    YRUIUtils::ShowThing(cell, {.picture = YRUtils::GetPrinceCoursePicPath(course.sicon),
                                .frame = YRUIUtils::FrameOfQuality(highestQuality, false),
                                .name = course.sname});
    SetText(cell, "lbl_level", course.nlv);
    // Lessons done on this level out of those it takes: 3 done of 5 reads "3/5".
    SetText(cell, "lbl_progress", fmt::format("{}/{}", standing.princeClassProgress, course.nnum));
    SetText(cell, "lbl_time",
            fmt::format("{}{}", MinutesOf(course), XMLManager::GetString("practice_minute")));
    SetText(cell, "lbl_gain", ValuesInWords("prince_result", course.sgain));
    SetText(cell, "lbl_cost", ValuesInWords("prince_spend", course.sneed));

    // A queued course offers a look at the queue instead of learning. OnLearn tests the same
    // status, so title and action agree.
    const bool isQueued = standing.princeClassStatus != 0;
    const auto button = PartOf<CZAVBtn>(cell, "btn_learn");
    button->SetLook(isQueued ? CZAVBtn::Look::Tab : CZAVBtn::Look::Button);
    button->SetNormalTitle(XMLManager::GetString(isQueued ? "bag_btnname_view" : "bag_btnname_learn"));
  }

  void OnLearn(const PrinceCourseRow* const& course) {
    // The standing is read at the tap, not taken from the look of the button.
    if (StandingIn(*course).princeClassStatus != 0) return Study().OpenQueue();
    // The question holds functions, not finished values: minutes and standing are worked out from
    // the current report whenever they are called. They capture the pointer to the table row by
    // value, so they do not hang on the list's own row, but they do use this list.
    YRUtils::OpenConfirmBuyLogic(
        Study(),
        {.text = [this,
                  course] { return TextWith("prince_study_class_tip", "%s", MinutesOf(Reached(*course))); },
         .names = {Study().GetPrinceName()},
         .stands = [this, course] { return StandingIn(*course).princeClassStatus == 0; },
         .answer = [this, course] { Study().Begin(course->ncid); }});
  }
};
// One class serves three rooms. The number becomes its kind and is matched against ntype in Rows,
// so a fourth room would need just another line here and table rows of that type.
REGISTER_LOGIC_AS(YRPrinceStudyVerListLogic, YRPrinceBodyLessonsListLogic, 1);
REGISTER_LOGIC_AS(YRPrinceStudyVerListLogic, YRPrinceWarLessonsListLogic, 2);
REGISTER_LOGIC_AS(YRPrinceStudyVerListLogic, YRPrinceArtsLessonsListLogic, 3);
