#pragma once

#include <string>

#include "platform/tables/Table.h"

/// What the scratch card may hide.
struct ScratchPrizeRow {
  int id;
  std::string conf;  // award code; only yuanbao shows an amount
  std::string icon;  // a role card's
};
using YRPloyGgkJsonModel = Table<ScratchPrizeRow>;

/// When the live quiz takes place, and for whom.
struct QuizTimesRow {
  std::string sdate;  // "YYYY-MM-DD~YYYY-MM-DD"
  std::string stime;  // "19:00-19:30"
  int nlv;            // from this level on
};
using YRQuestionConfigJsonModel = Table<QuizTimesRow>;

/// A trial for experience.
struct TrialRow {
  int ncopylevel;
  int nrolelv;              // from this level on
  std::int64_t nautomoney;  // yuanbao to win at once
  int nsuffcopylv;          // the next one, 0 after the last
  int nchallengenum;        // fights a day
  int nmid;                 // monster
  std::string sbackgroundicon;
};
using YRExpCopyLevelJsonModel = Table<TrialRow>;

namespace YRDefine::JSON {
inline constexpr TableName<YRPloyGgkJsonModel> ploy_ggk{"ploy_ggk"};
inline constexpr TableName<YRQuestionConfigJsonModel> questionConfig{"questionConfig"};
inline constexpr TableName<YRExpCopyLevelJsonModel> ExpCopyLevel{"ExpCopyLevel"};
}  // namespace YRDefine::JSON
