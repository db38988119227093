#pragma once

#include <cstdint>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "common/Params.h"
#include "data/config/Effects.h"
#include "framework/ZAVModelBase.h"

struct CardRow;

/// What the server says about one card, in wire order.
struct CardRecord {
  std::int64_t card_uuid = 0;
  std::int32_t card_id = 0;
  std::uint8_t card_type = 0;  // 1 role, 2 jewel, 3 dress, 4 pet, 5 treasure
  std::int16_t card_level = 0;
  std::int32_t card_exp = 0;  // gathered within the level
  std::string card_pos;       // its place in each of the three teams, "2,0,1"; 0 is none
  std::int16_t card_skill_id = 0;
  std::int32_t card_origin_id = 0;
  std::int16_t awaken_skill_id = 0;
};

struct ValueRange {
  double low = 0, high = 0;
  bool operator==(const ValueRange&) const = default;
};

namespace YRDefine::Param {
/// The combination skill that a guided player has just brought about.
inline constexpr ::ParamKey<int> new_enabled_combskill{"new_enabled_combskill"};
}  // namespace YRDefine::Param

/// One card: owned, or a preview of what a card would become. An owned card's values depend on its team:
/// what it wears, and which other cards fight beside it. They are worked out when asked for and kept until
/// something changes them.
class YRCardItemModel : public ZAVModelBase {
 public:
  YRCardItemModel();
  explicit YRCardItemModel(CardRecord record);

  CardRecord table;
  /// The place in each team; a preview has none.
  std::vector<int> card_pos;

  std::int64_t GetCardUUID() const { return table.card_uuid; }
  int GetCardID() const { return table.card_id; }
  void SetCardID(int id) { table.card_id = id; }
  int GetCardType() const { return table.card_type; }
  void SetCardType(int type) { table.card_type = static_cast<std::uint8_t>(type); }
  int GetCardExp() const { return table.card_exp; }
  void SetCardExp(int exp) { table.card_exp = exp; }
  int GetCardAwakenSkillId() const { return table.awaken_skill_id; }
  void SetCardAwakenSkillId(int id) { table.awaken_skill_id = static_cast<std::int16_t>(id); }
  int GetRebornSkillId() const { return table.card_skill_id; }
  void SetRebornSkillID(int id);
  int GetCardLevel() const { return table.card_level; }
  /// Also changes the values of the role card that wears this one.
  void SetCardLevel(int level);
  void SetCardLevelForCopy(int level) { table.card_level = static_cast<std::int16_t>(level); }

  /// The card's row in the tables. A card that is newer than the tables has the empty row.
  const CardRow& GetCardConfig() const { return *card_config; }
  void PrepareCardConfig(const CardRow& row) { card_config = &row; }
  void RefreshCardConfig();
  int GetOriginID() const;

  // Its place in the teams.
  void UpdateCardPos();
  /// In the current team: 0 is none, nothing for a preview.
  std::optional<int> GetCardPos() const;
  /// Only the team model calls it.
  void SetCardPos(int slot);
  bool IsUsed() const;

  // Experience.
  std::int64_t GetUpgradeExp() const;
  std::int64_t GetUpgradeNeedExp() const;
  double GetCurExpPercent() const;
  bool IsMaxLevelAndFullExp() const;
  /// What it gives as strengthening material.
  ValueRange GetSacrificeExpRange() const;
  static std::int64_t GetSacrificeYLByConfig(const CardRow& row);

  bool CanReborn() const;
  bool CanJinjie() const;

  // Attack and defence of a role card.
  ValueRange GetBaseAttackRange() const;
  ValueRange GetBaseDefenseRange() const;
  ValueRange GetAttackRange();
  ValueRange GetDefenseRange();
  void SetAtkDfsValueDirty(bool dirty) { bAtkValueDirty = bDfsValueDirty = dirty; }

  std::vector<int> GetCardCombSkills() const;
  /// The first one that a guided player brings about is announced.
  bool CheckCombSkillEnabled(int combSkillId);

  // The effect of an equipment card.
  double GetEquipCardSkillEffect(char letter) const;
  EquipCardEffect GetEquipCardEffect() const;

 private:
  struct EffectLetters;

  const CardRow* card_config;
  bool bAtkValueDirty = true, bDfsValueDirty = true;
  ValueRange attack, defense;
  bool flag_hasshowcombskillenabled = false;

  bool IsRole() const;
  ValueRange AddBonuses(ValueRange base, const EffectLetters& letters);
  void AnnounceInGuide(int combSkillId);
};

using CardPtr = std::shared_ptr<YRCardItemModel>;
