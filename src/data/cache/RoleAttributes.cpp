/*
 * Applies single attribute changes, each a code and a text, to the role's table and answers
 * questions about attack, defence and achievement rewards from it. `UpdateSingleAttrChange` writes
 * simple values itself and passes the others to helpers: `Store` splits joined numbers, and
 * `UpdateAchieve` compares old and new points. Both achievement functions count through
 * `AchievementTiers`, so the event and the number of open rewards follow the same rule.
 */
#include <algorithm>
#include <initializer_list>

#include "common/Fields.h"
#include "data/cache/YRRoleCacheModel.h"
#include "data/config/Rewards.h"
#include "define/Events.h"
#include "platform/Events.h"

/// Takes a text apart into numbers; what is missing becomes 0.
static void Store(std::string_view text, std::string_view separator,
                  std::initializer_list<std::int32_t*> numbers) {
  // Position alone ties text to field, so the pointers must stand in the order of the text:
  // "5|3|200" under code 4 sets 5 battles, 3 wins and 200 money.
  const Fields parts{text, separator};
  std::size_t index = 0;
  for (std::int32_t* number : numbers) *number = static_cast<std::int32_t>(parts.Number(index++));
}

void YRRoleCacheModel::UpdateSingleAttrChange(int code, std::string_view value) {
  Attributes& attr = table.attr;
  BattleInfo& battles = table.battle_info;
  // Read before the code is looked at; the cases that take text ignore it. It stays 64 bits wide
  // for code 19, while the other cases narrow it to their fields.
  const std::int64_t number = YRUtils::ToNumber(value);
  const auto whole = static_cast<std::int32_t>(number);
  switch (code) {
    case 1:
      attr.renown = whole;
      break;
    case 2:
      attr.officer_rank = static_cast<std::int8_t>(number);
      break;
    case 3:
      Store(value, "|",
            {&battles.atk_counts, &battles.atk_win_counts, &battles.atk_money, &battles.atk_suipian});
      break;
    case 4:
      Store(value, "|", {&battles.dfs_counts, &battles.dfs_win_counts, &battles.dfs_money});
      break;
    case 5:
      attr.honour = whole;
      break;
    case 6:
      // Not a plain assignment like its neighbours, because the old points are needed to tell
      // whether a tier was passed.
      UpdateAchieve(whole);
      break;
    case 7:
      attr.fate = whole;
      break;
    case 8:
      attr.scramble_state = whole;
      break;
    case 9:
      attr.wujupai = whole;
      break;
    case 10:
      attr.head_info = value;
      break;
    case 11:
      attr.meili = whole;
      break;
    case 12:
      attr.cloth = value;
      break;
    case 13:
      UpdateCookLv(value);
      break;
    case 14:
      UpdateRoleAtkAndDef(value);
      break;
    case 16:
      attr.gender = static_cast<std::int8_t>(number);
      break;
    case 17:
      attr.title_normal = value;
      break;
    case 18:
      attr.title_special = value;
      break;
    case 19:
      attr.cur_battle_prince_id = number;
      break;
    default:
      break;
  }
}

void YRRoleCacheModel::UpdateRoleAtkAndDef(std::string_view value) {
  // Without this an empty text would set all six numbers to 0, as `Store` fills in what is
  // missing.
  if (value.empty()) return;
  Attributes& attr = table.attr;
  Store(value, "_",
        {&attr.iniAtk, &attr.iniDef, &attr.allAtkLow, &attr.allAtkHigh, &attr.allDefLow, &attr.allDefHigh});
}

std::pair<std::string, std::string> YRRoleCacheModel::GetRoleAtkAndDef() const {
  const Attributes& attr = table.attr;
  return {std::to_string(attr.allAtkLow) + "-" + std::to_string(attr.allAtkHigh),
          std::to_string(attr.allDefLow) + "-" + std::to_string(attr.allDefHigh)};
}

// Achievements.

/// The reward tiers above one number of points, up to another.
static int AchievementTiers(int above, int upTo) {
  const auto& tiers =
      ModelManager::GetJsonModel(YRDefine::JSON::reward_template).GetAllAchievementItemsSorted();
  return static_cast<int>(std::ranges::count_if(tiers, [&](const RewardRow* tier) {
    const std::int64_t points = YRUtils::ToNumber(tier->stype);
    // The lower bound is left out and the upper one counts: a tier at 100 is found going from 90
    // to 100, but not again from 100 to 150. When points fall or stay the same, nothing matches.
    return points > above && points <= upTo;
  }));
}

void YRRoleCacheModel::UpdateAchieve(int points) {
  // The new points are stored before the event goes out, so the model already holds them when it
  // is sent.
  const int before = std::exchange(table.attr.achieve, points);
  if (AchievementTiers(before, points) > 0)
    ZAVAppUtil::CreateAndSendUserDefinedEvent(YRDefine::Event::update_achievement_notify_rewards_event);
}

int YRRoleCacheModel::GetCanGetAchievementRewardsNum() const {
  // The points already rewarded are the lower bound. With 100 rewarded, 250 reached and tiers at
  // 100, 200 and 300, the result is 1.
  return AchievementTiers(table.have_received_achieve_num, table.attr.achieve);
}
