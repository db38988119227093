#pragma once

#include <cstdint>
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "data/cache/YRCacheManager.h"
#include "data/config/Family.h"
#include "framework/ZAVModelBase.h"
#include "platform/bytes/Wire.h"

// What the server sends as it is has its fields in wire order.

/// This week's war, as the player and the family have to do with it.
struct FamilyWarState {
  std::uint8_t userIsReport = 0;                        // 1 once the player has signed up
  std::uint8_t isReport = 0;                            // 1 once the family has
  std::uint8_t zhanlingID = 0;                          // the stronghold that the family holds, 0 for none
  std::int32_t getAwardNum = 0;                         // how often its award was taken
  std::uint8_t battleWeek = 0;                          // the day of the battle, 0 is Sunday
  std::int32_t reportStartTime = 0, reportEndTime = 0;  // when to sign up, in server seconds
};

struct FamilyFighterRecord {
  std::int16_t lev = 0;
  std::string headIcon, name;
  std::int32_t id = 0;  // of the role
  std::uint8_t sex = 0;
  std::uint8_t vip = 0;
  std::int32_t forceMax = 0, forceMin = 0;
  std::int32_t recoveryMax = 0, recoveryMin = 0;
  std::uint8_t zhiwei = 0;  // the post
};
struct FamilyFighter : FamilyFighterRecord {
  int sortIndex = 0;      // the place in the line-up as it is saved, from 1
  int sortIndexCopy = 0;  // and where the player has moved the fighter to
};
/// The rows of the line-up's screen are the model's own fighters.
using FamilyFighterPtr = std::shared_ptr<FamilyFighter>;

struct StrongholdHolder {
  std::uint8_t judianID = 0;
  std::int32_t LeagueID = 0;
  std::string LeagueName;
};

/// How the last war went.
struct FamilyWarResults {
  struct Winner {
    std::uint8_t judianID = 0;
    std::string LeagueName;
  };
  struct Line {
    std::int16_t tishiID = 0;  // a system message
    std::string infoStr;       // its values joined by "#", names of players and families among them
  };
  struct Battle {
    std::uint8_t judianID = 0;
    Counted<std::int32_t, Line> battleDetail;
  };
  Counted<std::int32_t, Winner> judianInfo;
  Counted<std::int32_t, Battle> battleInfo;  // not sent when nobody has won anything
};
void Receive(ZAVByteArray& pack, FamilyWarResults& results);

/// The weekly war of the families for the strongholds. Its screens ask for each part and hand over the
/// replies; they also change the state's fields after what the player has done.
class YRFamilyBattleCacheModel : public ZAVModelBase, public FamilyWarState {
 public:
  // What the server has answered.
  void InitData(const FamilyWarState& state);
  void AddReportList(const std::vector<FamilyFighterRecord>& fighters);
  void judianZhanlingInfo(const std::map<int, StrongholdHolder>& holders) { judianZhanlingList = holders; }

  // By the server's clock. Both are asked anew at every tap.
  bool IsWarDay() const;
  /// When members can sign up, choose, plunder and change the order of battle.
  bool IsInWindow() const;
  /// Whether the player's post lets her command her family in the war.
  static bool CommandsWar();

  /// By id; one that is not there has no name.
  const std::string& GetStrongholdName(int id) const {
    return ModelManager::GetJsonModel(YRDefine::JSON::judianTpl)[id].sname;
  }

  /// The family's line-up.
  std::vector<FamilyFighterPtr>& GetReportList() { return ReportList; }
  /// By stronghold.
  const std::map<int, StrongholdHolder>& GetjudianZhanlingList() const { return judianZhanlingList; }

  /// The families that have signed up for the stronghold on show.
  std::vector<std::string> currentJudianReportList;

 private:
  std::vector<FamilyFighterPtr> ReportList;
  std::map<int, StrongholdHolder> judianZhanlingList;
};

namespace YRCacheManager {
YRFamilyBattleCacheModel& GetFamilyBattleCacheModel();
}  // namespace YRCacheManager
