/*
 * Works out a card's values from its server record, its configuration row and the current team.
 * The constructor unpacks the places and picks the row; experience and base values need nothing
 * more. The attack and defence getters add what worn cards, combination skills and the awakened
 * skill give, and keep the result until a dirty flag is raised. Changing the place, level or
 * reborn skill raises the flags, and a new place is also passed on to the bag and the team model.
 */
#include "data/cache/YRCardItemModel.h"

#include <algorithm>
#include <cmath>

#include "common/Fields.h"
#include "common/Params.h"
#include "data/cache/GuideProgress.h"
#include "data/cache/YRBagCacheModel.h"
#include "data/cache/YRTeamCacheModel.h"
#include "data/config/Cards.h"
#include "define/Events.h"
#include "define/Values.h"
#include "engine/base/Log.h"
#include "platform/Events.h"

using YRCacheManager::GetTeamCacheModel;

// Starting with the empty row keeps card_config from being null, so the getters read it without a
// check.
YRCardItemModel::YRCardItemModel() : card_config(&Table<CardRow>::Empty()) {}

YRCardItemModel::YRCardItemModel(CardRecord record) : YRCardItemModel() {
  table = std::move(record);
  UpdateCardPos();
  RefreshCardConfig();
}

bool YRCardItemModel::IsRole() const { return table.card_type == YRDefine::cardType::role; }

// Configuration.

void YRCardItemModel::RefreshCardConfig() {
  // Id 0 leaves the row as it was, which for a new card is the empty one.
  if (table.card_id == 0) {
    WriteLog("==> Not Found card_id in YRCardItemModel:RefreshCardConfig.");
    return;
  }
  // Role cards and equipment have separate tables, so card_type must be right before this runs.
  // SetCardID does not call it.
  card_config = IsRole() ? &ModelManager::GetJsonModel(YRDefine::JSON::card_define)[table.card_id]
                         : &ModelManager::GetJsonModel(YRDefine::JSON::card_equipment_define)[table.card_id];
}

int YRCardItemModel::GetOriginID() const { return card_config->tid; }

// Places in the teams.

void YRCardItemModel::UpdateCardPos() {
  card_pos.clear();
  for (const std::string_view slot : Fields{table.card_pos, ","})
    card_pos.push_back(static_cast<int>(YRUtils::ToNumber(slot)));
}

std::optional<int> YRCardItemModel::GetCardPos() const {
  const auto team = static_cast<std::size_t>(GetTeamCacheModel().GetCurHaremId());
  // Teams count from 1. A negative id turns into a huge unsigned number, which the upper bound
  // catches.
  if (team < 1 || team > card_pos.size()) return {};
  return card_pos[team - 1];
}

void YRCardItemModel::SetCardPos(int slot) {
  const auto team = static_cast<std::size_t>(GetTeamCacheModel().GetCurHaremId());
  if (team < 1 || team > YRTeamCacheModel::teams) return;
  // Fills the teams before this one with 0: slot 4 in team 3 makes {0, 0, 4} out of an empty list.
  card_pos.resize(std::max(card_pos.size(), team));
  card_pos[team - 1] = slot;
  SetAtkDfsValueDirty(true);
  // The new place has to be stored by now, because the bag shows cards in a team first. The team
  // is told as well, since other cards' combination skills may depend on this one.
  YRCacheManager::GetBagDataModel().OnCardPosChanged(*this);
  GetTeamCacheModel().DirtyAtkDfsValues(true);
}

// Looks at every team, not just the current one: {0, 0, 4} is used even while team 1 is current.
bool YRCardItemModel::IsUsed() const {
  return std::any_of(card_pos.begin(), card_pos.end(), [](int slot) { return slot != 0; });
}

// Level and experience.

void YRCardItemModel::SetRebornSkillID(int id) {
  table.card_skill_id = static_cast<std::int16_t>(id);
  SetAtkDfsValueDirty(true);
}

void YRCardItemModel::SetCardLevel(int level) {
  SetCardLevelForCopy(level);
  SetAtkDfsValueDirty(true);
  if (IsRole()) return;
  // Equipment and its wearer share the slot number, and the wearer's kept values include this
  // card's effect. Slot 0 or no place means that there is no wearer to update.
  if (const int slot = GetCardPos().value_or(0))
    if (const CardPtr wearer =
            GetTeamCacheModel().GetCardModelByCardTypeAndPos(YRDefine::cardType::role, slot))
      wearer->SetAtkDfsValueDirty(true);
}

std::int64_t YRCardItemModel::GetUpgradeExp() const {
  // With iexp 100 and gexp 20, level 3 takes 100 + 20 * 2 = 140.
  return card_config->iexp + card_config->gexp * (GetCardLevel() - 1);
}

std::int64_t YRCardItemModel::GetUpgradeNeedExp() const {
  return IsMaxLevelAndFullExp() ? 0 : GetUpgradeExp() - table.card_exp;
}

double YRCardItemModel::GetCurExpPercent() const {
  const auto needed = static_cast<double>(GetUpgradeExp());
  // Guards the division, as the needed experience can be 0.
  return needed == 0 ? 0 : table.card_exp * 100.0 / needed;
}

// The level alone decides; card_exp plays no part.
bool YRCardItemModel::IsMaxLevelAndFullExp() const { return GetCardLevel() == card_config->maxlevel; }

ValueRange YRCardItemModel::GetSacrificeExpRange() const {
  // An unraised card gives 60 to 70 percent of sexp, both rounded down: 101 gives 60 to 70.
  if (GetCardLevel() <= 1 && table.card_exp <= 0) {
    const auto fresh = static_cast<double>(card_config->sexp);
    return {std::floor(fresh * 0.6), std::floor(fresh * 0.7)};
  }
  // Each level took iexp, and gexp more than the one before.
  const std::int64_t levels = std::max(GetCardLevel() - 1, 0);
  // With iexp 100 and gexp 20, a card of level 4 with 5 experience has taken 100 + 120 + 140 + 5 =
  // 365. Both ends are the same, as nothing is left to chance.
  const auto total = static_cast<double>(card_config->iexp * levels +
                                         card_config->gexp * (levels * (levels - 1) / 2) + table.card_exp);
  return {total, total};
}

std::int64_t YRCardItemModel::GetSacrificeYLByConfig(const CardRow& row) { return row.svc; }

bool YRCardItemModel::CanReborn() const {
  switch (table.card_type) {
    case YRDefine::cardType::role:
      return card_config->turnid != 0 && card_config->quality >= 3 && card_config->maxturn > 0 &&
             IsMaxLevelAndFullExp();
    case YRDefine::cardType::jew:
    case YRDefine::cardType::dress:
      return card_config->maxturn != 0 && IsMaxLevelAndFullExp();
    default:
      return false;
  }
}

bool YRCardItemModel::CanJinjie() const {
  return IsRole() && IsMaxLevelAndFullExp() &&
         ModelManager::GetJsonModel(YRDefine::JSON::TuJianCard).GetCardDataById(table.card_id);
}

// Attack and defence.

ValueRange YRCardItemModel::GetBaseAttackRange() const {
  // Level 1 has no growth yet: minatk 100 with minatkgrow 5 is 150 at level 11.
  const int growths = GetCardLevel() - 1;
  return {card_config->minatk + card_config->minatkgrow * growths,
          card_config->maxatk + card_config->maxatkgrow * growths};
}

ValueRange YRCardItemModel::GetBaseDefenseRange() const {
  const int growths = GetCardLevel() - 1;
  return {card_config->mindfs + card_config->mindfsgrow * growths,
          card_config->maxdfs + card_config->maxdfsgrow * growths};
}

/// The letters by which effects name what they raise: by a number, by a share of both ends, and by a share of
/// the low or the high end alone.
struct YRCardItemModel::EffectLetters {
  char flat, share, lowShare, highShare;
};

ValueRange YRCardItemModel::GetAttackRange() {
  // Tests and clears the flag in one step, so the sum is made once per change. Attack and defence
  // have separate flags because each may be asked for alone.
  if (std::exchange(bAtkValueDirty, false)) attack = AddBonuses(GetBaseAttackRange(), {'A', 'M', 'C', 'D'});
  return attack;
}

ValueRange YRCardItemModel::GetDefenseRange() {
  if (std::exchange(bDfsValueDirty, false)) defense = AddBonuses(GetBaseDefenseRange(), {'B', 'N', 'E', 'F'});
  return defense;
}

// Shares are thousandths of the base, not of the sum so far, so bonuses do not compound. With a
// low base of 200, a flat 30 and a share of 50 add 30 + 10 = 40.
ValueRange YRCardItemModel::AddBonuses(ValueRange base, const EffectLetters& letters) {
  // The sums are rounded down at the end, so another order of additions could differ by one.
  double low = 0, high = 0;

  if (const int slot = GetCardPos().value_or(0)) {
    for (int type = YRDefine::cardType::jew; type <= YRDefine::cardType::treasure; ++type) {
      const CardPtr worn = GetTeamCacheModel().GetCardModelByCardTypeAndPos(type, slot);
      if (!worn) continue;
      const double flat = worn->GetEquipCardSkillEffect(letters.flat);
      const double share = worn->GetEquipCardSkillEffect(letters.share);
      low += flat;
      high += flat;
      low += base.low * share * 0.001;
      high += base.high * share * 0.001;
      low += base.low * worn->GetEquipCardSkillEffect(letters.lowShare) * 0.001;
      high += base.high * worn->GetEquipCardSkillEffect(letters.highShare) * 0.001;
    }
  }

  // These skills count by their share alone. The check may also announce a skill to a guided
  // player, which is why the getters are not const.
  for (const int combSkill : GetCardCombSkills()) {
    if (!CheckCombSkillEnabled(combSkill)) continue;
    const double share = YRUtils::GetCombSkillEffect(combSkill, letters.share);
    low += base.low * share * 0.001;
    high += base.high * share * 0.001;
  }

  const std::string& awakened =
      ModelManager::GetJsonModel(YRDefine::JSON::card_skill).GetSkillConfigById(table.awaken_skill_id).effect;
  for (const std::string_view effect : YRUtils::split(awakened, ",")) {
    if (!effect.starts_with(letters.flat)) continue;
    const double flat = YRUtils::GetSkillEffect(effect, letters.flat);
    low += flat;
    high += flat;
    break;  // only the first one counts
  }

  // Only the bonuses are rounded, each end once: a base of 200.5 with 40.7 gives 240.5.
  return {base.low + std::floor(low), base.high + std::floor(high)};
}

// Combination skills.

std::vector<int> YRCardItemModel::GetCardCombSkills() const {
  std::vector<int> ids;
  for (const std::string_view id : YRUtils::split(card_config->comb, ","))
    ids.push_back(static_cast<int>(YRUtils::ToNumber(id)));
  return ids;
}

bool YRCardItemModel::CheckCombSkillEnabled(int combSkillId) {
  const std::optional<int> slot = GetCardPos();
  // Slot 0 means that the card is not in the current team. A preview has no slot at all, which is
  // not equal to 0, so it goes on to the checks.
  if (!IsRole() || slot == 0) return false;
  const CombSkillRow& skill =
      ModelManager::GetJsonModel(YRDefine::JSON::comb_skill).GetCombSkillById(combSkillId);
  if (skill.id == 0) return false;

  const YRTeamCacheModel& team = GetTeamCacheModel();
  // One absent card fails the skill. Type 1 wants role cards in the team, type 2 wants equipment
  // in this card's own slot.
  for (const std::string_view text : YRUtils::split(skill.conf, ",")) {
    const int originId = static_cast<int>(YRUtils::ToNumber(text));
    if (skill.type == 1 && !team.CheckRoleCardExistByOriginId(originId)) return false;
    if (skill.type == 2 && !team.CheckEquipCardExist(originId, slot.value_or(0))) return false;
  }
  if (skill.type == 1 && slot == 1) AnnounceInGuide(combSkillId);
  return true;
}

void YRCardItemModel::AnnounceInGuide(int combSkillId) {
  constexpr int lastGuideStep = 32;
  if (!YRNewUserGuideManager::GetIsInUserGuideState() || YRNewUserGuideManager::GetCurStep() > lastGuideStep)
    return;
  // Comes after the guide check, so that a skill met outside the guide does not use up this card's
  // one announcement.
  if (std::exchange(flag_hasshowcombskillenabled, true)) return;
  // The event carries no id, so the parameter is set before it is sent.
  YRUtils::AddParam(YRDefine::Param::new_enabled_combskill, combSkillId);
  ZAVAppUtil::CreateAndSendUserDefinedEvent(YRDefine::Event::NewCombSkillEnabled);
}

// The effect of an equipment card.

double YRCardItemModel::GetEquipCardSkillEffect(char letter) const {
  if (IsRole()) return 0;
  // A base of 30 that grows by 4 gives 50 at level 6.
  return YRUtils::GetSkillEffect(card_config->base, letter) +
         YRUtils::GetSkillEffect(card_config->grow, letter) * (GetCardLevel() - 1);
}

EquipCardEffect YRCardItemModel::GetEquipCardEffect() const {
  return YRUtils::GetEquipCardEffectDescByCardConfig(*card_config, GetCardLevel());
}
