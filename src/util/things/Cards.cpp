/*
 * Gives the screens what they share about cards: texts for skills and costumes, the role's values,
 * previews for rebirth, checks of the team and the windows for cards and items. Nearly all of it
 * is read from the caches and tables at the moment of the call. The one state kept between calls
 * is the snapshot of attack and defence, which a request takes as it goes out and the screens
 * compare with the new values. The windows hand their data over as parameters when they open.
 */
#include "util/things/Cards.h"

#include <fmt/format.h>

#include <algorithm>

#include "common/Fields.h"
#include "common/ScreenStack.h"
#include "common/Texts.h"
#include "common/WhileOpen.h"
#include "data/cache/YRBagCacheModel.h"
#include "data/cache/YRRoleCacheModel.h"
#include "data/cache/YRStrengthAndEnergyCacheModel.h"
#include "data/cache/YRTeamCacheModel.h"
#include "data/config/Cards.h"
#include "data/config/Levels.h"
#include "define/Values.h"
#include "define/Views.h"
#include "framework/LogicManager.h"
#include "module/windows/CardChooser.h"
#include "util/screens/Jumps.h"

using ModelManager::GetJsonModel;
using XMLManager::GetString;

namespace {

const YRRoleCacheModel::Attributes& RoleValues() { return YRCacheManager::GetRoleInfoModel().table.attr; }

std::string_view OrNone(std::string_view text) { return text.empty() ? GetString("empty") : text; }

/// A card that nobody owns, with its row of the tables.
CardPtr PreviewOf(int cardId, int cardType) {
  // Type and id go in first, because `RefreshCardConfig` needs them to find the row.
  auto card = std::make_shared<YRCardItemModel>();
  card->SetCardType(cardType);
  card->SetCardID(cardId);
  card->RefreshCardConfig();
  return card;
}

}  // namespace

namespace YRUtils {

// Skills.

const CardSkillRow& GetCardSkillConfigModelById(int skillId) {
  return GetJsonModel(YRDefine::JSON::card_skill).GetSkillConfigById(skillId);
}
std::string_view GetSkillNameById(int skillId) { return GetCardSkillConfigModelById(skillId).name; }
std::string_view GetSkillNameOrNone(int skillId) { return OrNone(GetSkillNameById(skillId)); }
std::string_view GetSkillDescById(int skillId) { return OrNone(GetCardSkillConfigModelById(skillId).desc); }

std::string_view GetCardAtkDfsType(const CardRow& card) {
  // Type 0 shares the text of type 1.
  return GetString(fmt::format("card_atkdfs_type_{}", card.adType == 0 ? 1 : card.adType));
}

std::string ConvertRoleClothAttrWithString(std::string_view attribute) {
  // Needed before `substr(1)`, which throws on an empty text, and before `attribute[0]`.
  if (attribute.empty()) return "";
  const std::int64_t number = ToNumber(attribute.substr(1));
  // These numbers are tenths of a percent: "M125" is 12.5%.
  const auto share = [number](std::string_view name) {
    return fmt::format("{}+{}%", GetString(name), ShownValue(static_cast<double>(number) / 10).text);
  };
  switch (attribute[0]) {
    case 'A':
      return fmt::format("{}+{}", GetString("dict_2_A"), number);
    case 'B':
      return fmt::format("{}+{}", GetString("dict_2_B"), number);
    case 'I':
      return share("dict_2_P");
    case 'J':
      return share("dict_2_Q");
    case 'K':
      return share("dict_2_R");
    case 'L':
      return share("dict_2_S");
    // The same name as for 'A', but as a share: 'A' and 'B' add fixed points, 'M' and 'N'
    // percents.
    case 'M':
      return share("dict_2_A");
    case 'N':
      return share("dict_2_B");
    default:
      return "";
  }
}

// The role's values.

int GetBaseAtk() { return RoleValues().iniAtk; }
int GetBaseDfs() { return RoleValues().iniDef; }
ValueRange GetAtkRange() {
  return {static_cast<double>(RoleValues().allAtkLow), static_cast<double>(RoleValues().allAtkHigh)};
}
ValueRange GetDfsRange() {
  return {static_cast<double>(RoleValues().allDefLow), static_cast<double>(RoleValues().allDefHigh)};
}

// Must run before the server's answer changes the role's values; `RequestAnd` calls it right after
// sending. A second call replaces the earlier snapshot.
void AddAtkDfsValueParam() {
  const ValueRange attack = GetAtkRange(), defence = GetDfsRange();
  The<ValuesBeforeChange>().values = {attack.low, attack.high, defence.low, defence.high};
}
void RemoveAtkDfsValueParam() { The<ValuesBeforeChange>().values.reset(); }

Filling GetEnergyRange() {
  return {YRCacheManager::GetStrengthAndEnergyCacheModel().GetCurEnergy(),
          YRCacheManager::GetRoleInfoModel().GetMaxEnergyValue()};
}

Filling GetExpRange() {
  const YRRoleCacheModel& role = YRCacheManager::GetRoleInfoModel();
  const YRLevelExpJsonModel& levels = GetJsonModel(YRDefine::JSON::level_exp);
  // A level below 1 is treated as level 1, so that the lookup starts at the first level.
  const int level = std::max(role.GetRoleLv(), 1);
  const std::int64_t full = levels[level].exp;
  // Without a row for the next level the bar shows full, whatever experience the role has: 500 of
  // 500 if the row says 500.
  return {levels.Find(level + 1) ? role.GetRoleExp() : full, full};
}

// Rebirth.

CardPtr CreateTurnModelByCurModel(const YRCardItemModel& card) {
  const CardRow& row = card.GetCardConfig();
  // Roles and equipment keep their next form in different columns; 0 means that there is none.
  const int next = CardTypeIsRole(card.GetCardType()) ? row.turnid : row.tdid;
  const bool staysItself = next == 0;
  const CardPtr preview = PreviewOf(staysItself ? row.cid : next, card.GetCardType());
  // A card with a next form is previewed at level 1, as is one that stays itself but isn't
  // finished. Only a card at its highest level with full experience keeps its level.
  preview->SetCardLevelForCopy(staysItself && card.IsMaxLevelAndFullExp() ? card.GetCardLevel() : 1);
  return preview;
}

CardPtr CreateTurnNeedModelByCurModel(const YRCardItemModel& card) {
  const CardRow& row = card.GetCardConfig();
  // Without a material of its own, the card needs another of the same id.
  return PreviewOf(row.tid == 0 ? row.cid : row.tid, card.GetCardType());
}

// The current team.

bool EmptyPosForNewTeamer() {
  return YRCacheManager::GetTeamCacheModel().GetTeamCounts() <
         YRCacheManager::GetRoleInfoModel().GetTeamCapacity();
}

bool IsAnyTeamerNotEquiped() {
  // Both halves must hold for the same type: a spare jewel is no help to a member who lacks a
  // dress.
  const auto waits = [](int type) {
    return YRCacheManager::GetTeamCacheModel().IsAnyTeamerNotEquiped(type) &&
           YRCacheManager::GetBagDataModel().AnyEquipNotBeEquiped(type);
  };
  return waits(YRDefine::cardType::dress) || waits(YRDefine::cardType::jew);
}

// Windows.

void ShowCardInfo(bool showButtons, const CardPtr& card, ZAVLogicExtend* parent) {
  if (!card) return;
  using namespace YRDefine;
  // Any type other than a role opens the equipment window.
  OpenScreen(parent ? parent : GetMainLogic(),
             CardTypeIsRole(card->GetCardType()) ? UIView::rolecard : UIView::equipmentcard,
             {Param::Target_Card_Cache_Model(card), Param::card_has_buttons(showButtons)});
}

void ShowPropInfo(const ItemRow* item, ZAVLogicExtend* parent) {
  if (!item) return;
  // Only the pointer is passed on, so the row has to outlive the window.
  OpenScreen(parent ? parent : GetMainLogic(), YRDefine::UIView::look_prop,
             {YRDefine::Param::prop_info(item)});
}

void ShowCommonSelectCardWin(ZAVLogicExtend& asker, std::vector<CardOrItem> entries,
                             std::function<void(const CardOrItem&)> picked) {
  auto* chooser = OpenOver<CardChooser>(asker, YRDefine::UIView::UICommonSelectCardPopwin,
                                        YRDefine::Param::common_select_card_data(std::move(entries)));
  // If the chooser doesn't open, `picked` is never called.
  if (chooser) chooser->SetCloseCallback(WhileOpen(asker, std::move(picked)));
}

}  // namespace YRUtils
