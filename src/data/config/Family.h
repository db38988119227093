#pragma once

#include <string>

#include "data/config/Groups.h"

/// What a post in the family may do.
struct LeagueRoleRow {
  int nrole;
  std::string sname;
  std::string spower;  // numbers joined by ","
};

class YRLeagueRoleJsonModel : public Table<LeagueRoleRow> {
 public:
  const LeagueRoleRow* GetItemInfoByPost(int post) const { return Find(post); }
};

struct LeagueLevelRow {
  int lv;
  int member;                      // how many it may have
  std::int64_t nupgradeinfluence;  // power and funds for the next level
  std::int64_t nupgradeforage;
};

class YRLeagueLevelJsonModel : public Table<LeagueLevelRow> {
 public:
  const LeagueLevelRow* GetItemInfoByLevel(int level) const { return Find(level); }
};

/// A stronghold of the family war.
struct StrongholdRow {
  int nsid;
  std::string sname;
  int nrobacc;  // the price of robbing it
};
using YRJudianTplJsonModel = Table<StrongholdRow>;

/// A question of the family's study quiz.
struct QuizQuestionRow {
  int naid;
  std::string stestquestions;
  std::string sreward;  // of the right answer: influence, one number without use, contribution, joined by "_"
  int sresult;          // the right option, 1 or 2
  int nneedtime;        // seconds
};

class YRCollageQuestionJsonModel : public Table<QuizQuestionRow> {
 public:
  const QuizQuestionRow* GetItemById(int id) const { return Find(id); }
};

/// A building of the family, whose blessing its members can call.
struct FamilyBuildingRow {
  int bid;           // 1 to 4
  std::string name;  // in the east and in the west palace, joined by "#"
  std::string icon;  // icon code
  std::string desc;
  std::int64_t vc;
};
using YRLeagueBuildingJsonModel = Table<FamilyBuildingRow>;

struct FamilyBuildingLevelRow {
  int bid;
  int lv;             // of the family
  int nbuff;          // of `buffModel`, which its row shows
  std::string buff;   // "M3" is 3 %
  std::int64_t time;  // seconds
  int active;         // times a day
  std::int64_t vc;    // price in silver
};
using YRLeagueBuildingLevelJsonModel = PairTable<FamilyBuildingLevelRow>;

struct FamilySkillRow {
  int sid;
  int lv;
  std::string sname, sdesc;
  int nunionlv;          // the family's level that it takes
  std::int64_t consume;  // contribution
};
using YRLeaguePracticeLevelJsonModel = PairTable<FamilySkillRow>;

struct FamilyAssignmentRow {
  int a;
  std::string b;  // what is asked for: a letter, then fields that depend on it
  std::string c;  // task and goal, joined by "#"
  int d;          // contribution
  int e;          // group, 1 to 4
  std::string f;  // icon code
};
using YRLeagueAssignmentJsonModel = Table<FamilyAssignmentRow>;

/// A level of the wish tree.
struct WishTreeRow {
  int nlv;
  std::int64_t nexp;
  std::string slvup;  // before each "#" how often a day: sun, water, fertiliser, wishes
};
using YRWishTreeJsonModel = Table<WishTreeRow>;

/// An option of a question of the study quiz, marked up.
struct QuizAnswerRow {
  int naid;
  int noption;  // 1 or 2
  std::string scontent;
};
using YRCollageAnswerJsonModel = PairTable<QuizAnswerRow>;

/// A prize of the family's wheel.
struct WheelPrizeRow {
  int nrefresh;  // the prizes of the day: 2, 4 or 6
  int nid;       // 1 to 8
  std::string sreward;
};
using YRUnionLotteryJsonModel = PairTable<WheelPrizeRow>;

namespace YRDefine::JSON {
inline constexpr TableName<YRLeagueRoleJsonModel> league_role{"league_role"};
inline constexpr TableName<YRLeagueLevelJsonModel> league_level{"league_level"};
inline constexpr TableName<YRJudianTplJsonModel> judianTpl{"judianTpl"};
inline constexpr TableName<YRCollageQuestionJsonModel> collage_questions{"collage_questions"};
inline constexpr TableName<YRLeagueBuildingJsonModel> league_building{"league_building"};
inline constexpr TableName<YRLeagueBuildingLevelJsonModel> league_building_level{"league_building_level"};
inline constexpr TableName<YRLeaguePracticeLevelJsonModel> league_practicelevel{"league_practicelevel"};
inline constexpr TableName<YRLeagueAssignmentJsonModel> league_assignment{"league_assignment"};
inline constexpr TableName<YRWishTreeJsonModel> wishTree{"wishTree"};
inline constexpr TableName<YRCollageAnswerJsonModel> collage_questions_answers{"collage_questions_answers"};
inline constexpr TableName<YRUnionLotteryJsonModel> unionLottery{"unionLottery"};
}  // namespace YRDefine::JSON

/// Posts in the family: a smaller number stands above a larger one.
namespace YRFamilyUitls {

namespace FamilyPost {
inline constexpr int leader_1 = 1;
inline constexpr int leader_2 = 2;
inline constexpr int lineal = 3;      // of the direct line
inline constexpr int collateral = 4;  // of the side line
inline constexpr int normal = 9;
}  // namespace FamilyPost

/// What a post may need for a request. Without it, the screen says "str_low_power" and sends nothing.
namespace FamilyPower {
inline constexpr int appoint = 3;
inline constexpr int editAnnouncement = 6;
inline constexpr int upgrade = 7;
inline constexpr int clearCooldown = 13;
inline constexpr int rename = 17;
inline constexpr int commandWar = 18;
}  // namespace FamilyPower

bool CheckHasThePower(int post, int power);
/// Whether the holder of a post may give another one to a member who has the target post.
bool HasPowerToPromotionOrDemotionTo(int post, int targetPost);

}  // namespace YRFamilyUitls
