#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "data/cache/FightReport.h"
#include "data/cache/YRCacheManager.h"
#include "framework/ZAVModelBase.h"

/// The last battle that the server has decided. The battle screen plays it back, and the result screens tell
/// how it ended.
class YRFightCacheModel : public ZAVModelBase {
 public:
  /// A battle that is being played goes on to its end, whatever becomes of the connection.
  static constexpr bool survivesLogin = true;

  /// A new report takes the place of the last one. One that ends too early counts as none, and the player is
  /// told so.
  void UpdateReport(ZAVByteArray& pack);
  /// What is there is an old battle's now. It can still be read.
  void Clear() { fight_data_isupdated = false; }
  /// Whether a report has come since.
  bool IsUpdated() const { return fight_data_isupdated; }

  const FightReport& GetReport() const { return table; }
  /// 'M' for a battle with the world boss, 'N' for one of the palace examination.
  char GetFightType() const { return static_cast<char>(table.fight_type); }
  bool GetIsBossFight() const { return table.fight_type == 'M'; }
  /// Whether the player won. She is the defender unless the attacker bears her name.
  bool GetIsWon() const;

  // The sides.
  const std::string& GetAttackerName() const { return table.attacker.name; }
  const std::string& GetDefenderName() const { return table.defender.name; }
  int GetAtkTeamCounts() const { return table.attacker.team.count; }
  int GetDfsTeamCounts() const { return table.defender.team.count; }
  int GetTotalAtkValue() const { return table.attacker.total_value; }
  int GetTotalDfsValue() const { return table.defender.total_value; }
  /// The card at a place counted from 1, or nothing.
  const FightCard* GetSingleCardInfoByPos(int pos, bool isAttacker) const;

  // Awards, as award codes.
  const std::string& GetFightAward() const { return table.fight_awards; }
  /// The first one of that letter, "" when there is none.
  std::string_view GetAwardsByType(char letter) const;
  /// Cards and items.
  std::vector<std::string_view> GetAwardsTypeCAndTypeD() const;

 private:
  FightReport table;
  bool fight_data_isupdated = false;
};

namespace YRCacheManager {
YRFightCacheModel& GetFightCacheModel();
}  // namespace YRCacheManager
