#pragma once

#include <cstdint>
#include <functional>
#include <optional>
#include <string>
#include <string_view>
#include <variant>
#include <vector>

#include "common/Params.h"
#include "data/cache/YRCardItemModel.h"
#include "data/cache/YRItemDefineModel.h"

class ZAVLogicExtend;
struct CardSkillRow;

/// What the screens share about cards, their skills and the role's fighting values.

/// The role's values before a change, so that the formation and the wardrobe can show the difference.
struct AtkDfsValue {
  double atk_low = 0, atk_high = 0, dfs_low = 0, dfs_high = 0;
};
/// Nothing where no change was asked for.
struct ValuesBeforeChange {
  std::optional<AtkDfsValue> values;
};

/// What the player may pick from: cards, or items that can stand in for one.
using CardOrItem = std::variant<CardPtr, ItemPtr>;

namespace YRDefine::Param {
inline constexpr ::ParamKey<CardPtr> Target_Card_Cache_Model{"Target_Card_Cache_Model"};
/// Whether that card's windows offer what can be done to it.
inline constexpr ::ParamKey<bool> card_has_buttons{"card_has_buttons"};
inline constexpr ::ParamKey<const ItemRow*> prop_info{"prop_info"};
inline constexpr ::ParamKey<std::vector<CardOrItem>> common_select_card_data{"common_select_card_data"};
}  // namespace YRDefine::Param

namespace YRUtils {

constexpr bool CardTypeIsRole(int type) { return type == 1; }
constexpr bool CardTypeIsEquip(int type) { return type >= 2 && type <= 5; }

// Skills. What skills and equipment do is in `data/config/Effects.h`.
const CardSkillRow& GetCardSkillConfigModelById(int skillId);
std::string_view GetSkillNameById(int skillId);
/// With a word for none.
std::string_view GetSkillNameOrNone(int skillId);
std::string_view GetSkillDescById(int skillId);
std::string_view GetCardAtkDfsType(const CardRow& card);
/// One attribute of a costume, "" for one that nobody shows.
std::string ConvertRoleClothAttrWithString(std::string_view attribute);

// The role's values, as the server has worked them out.
int GetBaseAtk();
int GetBaseDfs();
ValueRange GetAtkRange();
ValueRange GetDfsRange();
/// Stores them as `ValuesBeforeChange`, for the request that may change them.
void AddAtkDfsValueParam();
void RemoveAtkDfsValueParam();

/// How full a bar is.
struct Filling {
  std::int64_t current = 0, full = 0;
  bool operator==(const Filling&) const = default;
};
Filling GetEnergyRange();
/// Full at the highest level.
Filling GetExpRange();

// Rebirth.
/// A preview of what the card becomes.
CardPtr CreateTurnModelByCurModel(const YRCardItemModel& card);
/// The card that it needs as material.
CardPtr CreateTurnNeedModelByCurModel(const YRCardItemModel& card);

// The current team.
bool EmptyPosForNewTeamer();
/// Whether a dress or a jewel waits in the bag for a team member without one.
bool IsAnyTeamerNotEquiped();

// Windows. They open over the main scene unless a parent is given.
void ShowCardInfo(bool showButtons, const CardPtr& card, ZAVLogicExtend* parent = nullptr);
void ShowPropInfo(const ItemRow* item, ZAVLogicExtend* parent = nullptr);
/// Lets the player pick one; the screen that asks hears which, unless it is gone by then.
void ShowCommonSelectCardWin(ZAVLogicExtend& asker, std::vector<CardOrItem> entries,
                             std::function<void(const CardOrItem&)> picked);

}  // namespace YRUtils
