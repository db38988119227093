#pragma once

#include <string>
#include <string_view>

#include "data/config/Selection.h"

/// A monster that all players fight together, at fixed times of the day.
struct BossRow {
  int nbossid;
  int nmid;            // the monster whose pictures it has
  int njoinlv;         // the role level that it needs
  int nvc;             // silver for an inspiration
  int nmoney;          // yuanbao for the first inspiration of that kind
  int ncdcoefficient;  // yuanbao for the first revival
};

class YRBossMonsterModel : public Table<BossRow> {
 public:
  /// Nothing, and a line in the log, for an unknown one.
  const BossRow* GetBossMonsterTab(int bossId) const;
};

/// A time of the day at which a boss comes; it may have several.
struct BossTimeRow {
  int nbossid;
  std::string stime;  // "12:00-12:30"
  int sextend;        // a number in the text about substitutes
};

struct BossWindow {
  bool isOpen;
  std::string toCome;  // "12:00-12:30" while it has yet to begin today
};

class YRBossTimerModel : public Table<BossTimeRow> {
 public:
  /// The first one of the boss, or nothing.
  const BossTimeRow* GetBossTimerModel(int bossId) const;
  /// The first one that has not ended today, or nothing.
  const BossTimeRow* GetBossTimerInfo(int bossId) const;
  /// Of two times of day, "12:00" and "12:30".
  static BossWindow GetIsStartTimer(std::string_view start, std::string_view end);
};

namespace YRDefine::JSON {
inline constexpr TableName<YRBossMonsterModel> bossModel{"bossModel"};
inline constexpr TableName<YRBossTimerModel> bossTimer{"bossTimer"};
}  // namespace YRDefine::JSON
