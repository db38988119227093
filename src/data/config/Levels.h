#pragma once

#include <map>
#include <optional>
#include <string>
#include <string_view>

#include "data/config/Selection.h"

/// What a role has and earns at one level.
struct LevelRow {
  int level;
  std::int64_t exp;                                  // to the next level
  int team;                                          // places in the team
  int strength, energy, journeyEnergy;               // the meters' caps
  int strenRcv, energyRcv, journeyEgyRcv;            // seconds for one point
  int train1Exp, train2Exp, train3Exp, train1Honor;  // timed practice
  int attack, defense;
  int robExp, robVc;         // of a treasure won
  int ratioVc, ratioBaseVc;  // silver of a fight won, and its guaranteed part
};

class YRLevelExpJsonModel : public Table<LevelRow> {
 public:
  const LevelRow& GetExpInfoByLevel(const auto& level) const { return (*this)[level]; }
  int GetTeamCountByLevel(int level) const { return (*this)[level].team; }
  /// The level that opens the next place in the team, 0 when there is none.
  int GetNextTeamPosUnlockLevelByCurLevel(int level) const;

  struct TrainData {
    int t1, t2, t3, hon;
  };
  std::optional<TrainData> getTrainDataWithLevel(int level) const;
};

/// A rank of the palace ladder.
struct OfficialRankRow {
  int rank;
  std::string name;
  std::string rankName;  // the titles of a woman and a man, joined by "#"
  std::string palaceName;
  int grade;              // the role level that it needs
  std::int64_t prestige;  // and the renown
  std::int64_t vc;        // its salary in silver
  std::string examiner;   // four ids, joined by "|"
  std::string reward, rewardPic, rewardAll;
  std::string c;                                               // the powers that it may use
  std::string smayids;                                         // the titles that it offers, joined by ","
  std::string type_3, type_4, type_5, type_6, type_7, type_8;  // how strong its powers are

  /// The strength of an official power at this rank, "" for powers that have none.
  std::string_view GetPowerEffect(int powerId) const;
};

class YROfficialRankJsonModel : public Table<OfficialRankRow> {
 public:
  const OfficialRankRow& GetOfficialInfoByRank(const auto& rank) const { return (*this)[rank]; }
  const std::string& GetOfficialNameByRank(const auto& rank) const { return (*this)[rank].name; }
  std::string_view GetRankNameByRankAndGender(int rank, int gender) const;
};

/// What a VIP level grants, beside what the level below it does not.
struct VipRow {
  int vip = 0;
  std::int64_t exp = 0;  // for the step to this level
  std::string bid, vid;
  std::string desc;  // up to ten lines, joined by "&"

  int count = 0;      // more purchases of limited goods
  int extrateam = 0;  // places in the team
  int fact = 0;
  int gp = 0;  // normal draws
  int np = 0, kp = 0;
  int pal = 0;   // energy cap
  int dear = 0;  // interactions with the partner
  int nobattle = 0, u = 0, jewt = 0;
  int fh = 0;     // challenges of examiners
  int arena = 0;  // fights in the arena
  int study = 0, fastf = 0;
  int ect = 0;  // raids can be swept
  int v = 0, w = 0;
};

/// A VIP level as the file has it.
struct VipCodeRow {
  int a;
  std::int64_t b;
  std::string c, d;
  std::string e;  // privileges: a letter and a number each, "A_2,G_10"
  std::string f;
};

class YRVipConfigModel : public Table<VipCodeRow> {
 public:
  /// Nothing for a level that the table lacks.
  const VipRow* GetVipConfigModelByLevel(int level) const;
  int GetMaxLevel() const { return maxlevel; }
  static VipRow ParseConfigStr(std::string_view code);

  void Index();

 private:
  std::map<int, VipRow> levels;
  int maxlevel = 1;
};

namespace YRDefine::JSON {
inline constexpr TableName<YRLevelExpJsonModel> level_exp{"level_exp"};
inline constexpr TableName<YROfficialRankJsonModel> official_rank{"official_rank"};
inline constexpr TableName<YRVipConfigModel> vip_config{"vip_config"};
}  // namespace YRDefine::JSON
