#pragma once

#include <string>

#include "data/config/Selection.h"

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

namespace YRDefine::JSON {
inline constexpr TableName<YRLeagueRoleJsonModel> league_role{"league_role"};
inline constexpr TableName<YRLeagueLevelJsonModel> league_level{"league_level"};
inline constexpr TableName<YRJudianTplJsonModel> judianTpl{"judianTpl"};
inline constexpr TableName<YRCollageQuestionJsonModel> collage_questions{"collage_questions"};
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
