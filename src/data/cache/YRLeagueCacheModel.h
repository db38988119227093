#pragma once

#include <cstddef>
#include <cstdint>
#include <map>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "data/cache/LeagueRecords.h"
#include "data/cache/RoleRecords.h"
#include "data/cache/YRCacheManager.h"
#include "data/config/Family.h"
#include "framework/ZAVModelBase.h"

// What the server sends as it is has its fields in wire order.

/// The study quiz so far.
struct CollageSeries {
  std::int32_t deadline = 0;  // of the current question, in server seconds
  std::string answers;        // "<question>_<status>" joined by ","
};

struct CollageAnswer {
  enum Status : std::uint8_t { Wrong, Right, TimedOut };
  int question_id = 0;
  int question_status = 0;
};

/// The player's family, and her place, skills and tasks in it. Replies and pushes fill it.
class YRLeagueCacheModel : public ZAVModelBase {
 public:
  // The family.
  void UpdateData(LeagueInfo record) { table = std::move(record); }
  int GetLeagueId() const { return table.league_id; }
  void SetLeagueId(int id) { table.league_id = id; }
  int GetCampId() const { return table.league_camp; }
  void SetCampId(int camp) { table.league_camp = static_cast<std::uint8_t>(camp); }
  const std::string& GetLeagueName() const { return table.league_name; }
  void SetLeagueName(std::string_view name) { table.league_name = name; }
  int GetLeagueLevel() const { return table.league_level; }
  void SetLeagueLevel(int level) { table.league_level = static_cast<std::uint8_t>(level); }
  bool GetIsMaxLevel() const;
  const std::string& GetLeagueAnnouncement() const { return table.league_announcement; }
  void SetLeagueAnnouncement(std::string_view text) { table.league_announcement = text; }
  int GetLeagueArriveTime() const { return table.league_upgrade_time; }
  void SetLeagueUpgradeCDTime(int seconds) { table.league_upgrade_time = seconds; }
  int GetLeaguePower() const { return table.league_power; }
  void SetLeaguePower(int power) { table.league_power = power; }
  int GetLeagueMoney() const { return table.league_money; }
  void SetLeagueMoney(int funds) { table.league_money = funds; }
  const std::string& GetLeagueLeaderName() const { return table.league_leader; }
  const std::string& GetSecondLeagueLeaderName() const { return table.league_leader_2; }
  const std::string& GetLeaguePassword() const { return password; }
  void SetLEaguePassword(std::string_view text) { password = text; }
  /// 1 while the members vote, 2 while the result shows, 3 while it waits to be confirmed.
  int GetVoteStatus() const { return vote_status; }
  void SetVoteStatus(int status) { vote_status = status; }
  int GetLeagueDelegateCount() const { return delegateCount; }
  void SetLeagueDelegateCount(int count) { delegateCount = count; }
  int GetLeagueWarValue() const { return nWarValue; }
  void SetLeagueWarValue(int value) { nWarValue = value; }
  /// Applications of players who want to join.
  int GetLeagueApplyNumber() const { return applyNumber; }
  void UpdateApplyNumber(int applications);

  // The player in it.
  int GetLeaguePost() const { return league_post; }
  void SetLeaguePost(int post) { league_post = post; }
  /// 2 when the player represents the family.
  int GetDelegateState() const { return delegateState; }
  void SetDelegateState(int state) { delegateState = state; }
  int GetContributionTotal() const { return contribution_totoal; }
  void SetContributionTotal(int contribution) { contribution_totoal = contribution; }
  /// What is left to spend.
  int GetContributionRemain() const { return contribution_remain; }
  void SetContributionRemain(int contribution) { contribution_remain = contribution; }
  /// The family's name, level and the like stay.
  void ClearWhenExitLeague();

  // Blessings, by building.
  void UpdateBufsData(const std::vector<LeagueBuff>& buffs);
  void UpdateSingleBuildInfo(const LeagueBuff& buff) { build_bufs[buff.building_id] = buff; }
  const std::map<int, LeagueBuff>& GetBuildBufs() const { return build_bufs; }
  const LeagueBuff* GetBuildEnActiveInfoByBuildID(int building) const;

  // Assignments, by task.
  void UpdateAssignmentData(const std::vector<LeagueAssignment>& assignments);
  void UpdateSingleAssignmentData(int task, int state);
  const LeagueAssignment* GetBuildEnActiveInfoByAssignmentID(int task) const;
  /// False until the server has told what has been done: a task that was paid could be paid again.
  bool KnowsAssignments() const { return assignment_compelete.has_value(); }

  // Skills, by id.
  void UpdatePracticeData(const std::vector<LeaguePractice>& skills);
  /// Changes a skill that the player has.
  void UpdateSinglePracticeInfo(const LeaguePractice& skill);
  /// The skill screen adds those that the player has not learnt yet.
  std::map<int, LeaguePractice>& GetPracticeSkillList() { return role_practice_skill; }
  int GetLeaguePracticeLevel(int skill) const;

  // The wish tree's counters of the day, by type: 53 sunshine, 54 water, 55 fertiliser, 56 wishes.
  void SetWishTreeLimit(int type, const LimitInfo& record) { wishTreeLimit[type] = record; }
  const std::map<int, LimitInfo>& GetWishTreeLimit() const { return wishTreeLimit; }

  // The study quiz, in the server's order; the last question is the current one.
  /// Raises `collage_answers_update`.
  void UpdateCollageDatas(const CollageSeries& series);
  int GetCollageDeadline() const { return collage_deadline; }
  int GetLastQuestionIndex() const { return static_cast<int>(collage.size()); }
  const CollageAnswer* GetLastQuestion() const { return collage.empty() ? nullptr : &collage.back(); }
  int GetCorrectAnswerNum() const { return CountAnswers(CollageAnswer::Right); }
  int GetWrongAnswerNum() const { return CountAnswers(CollageAnswer::Wrong); }
  int GetTimeOutAnswerNum() const { return CountAnswers(CollageAnswer::TimedOut); }
  /// What the right answers have earned.
  std::int64_t GetCollageContribution() const { return SumOfRewards(2); }
  std::int64_t GetCollageQuanShiValue() const { return SumOfRewards(0); }
  bool CheckCollageDone() const;

 private:
  LeagueInfo table;
  std::string password;
  int league_post = YRFamilyUitls::FamilyPost::normal;
  int vote_status = 0;
  int delegateState = 0, delegateCount = 0;
  int nWarValue = 0;
  int applyNumber = 0;
  int contribution_totoal = 0, contribution_remain = 0;
  std::map<int, LeagueBuff> build_bufs;
  std::optional<std::map<int, LeagueAssignment>> assignment_compelete;
  std::map<int, LeaguePractice> role_practice_skill;
  std::map<int, LimitInfo> wishTreeLimit{{53, {53, 0, ""}}, {54, {54, 0, ""}}, {55, {55, 0, ""}}};
  std::vector<CollageAnswer> collage;
  int collage_deadline = 0;

  int CountAnswers(CollageAnswer::Status status) const;
  std::int64_t SumOfRewards(std::size_t field) const;
};

namespace YRCacheManager {
YRLeagueCacheModel& GetLeagueCacheModel();
}  // namespace YRCacheManager
