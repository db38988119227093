/*
 * Tells from the cached player data whether a reward, a challenge or a salary waits, and draws the
 * shine that points to it. The checks only read the role, VIP and reward data and leave the
 * drawing to their callers. AddShinningPngNode takes the result as show and finds its own
 * animation again by a fixed tag, so calling it repeatedly leaves a single one on the node.
 */
#include "util/screens/Badges.h"

#include <algorithm>
#include <array>

#include "common/Fields.h"
#include "data/cache/YRRoleCacheModel.h"
#include "data/cache/YRVipCacheModel.h"
#include "data/config/Rewards.h"
#include "engine/nodes/CZAVPngAnimationNode.h"
#include "util/payment/BuyChecks.h"

namespace YRUtils {

// Activities.

bool CheckSigninRewardNotReceived() {
  constexpr int signIn = 6;
  const std::string days = YRCacheManager::GetRoleInfoModel().GetLimitInfoByType(signIn).ext;
  if (days.empty() || days == "1") return true;
  // The last day, and a field for each of its rewards that was taken. Higher ones are for VIPs.
  constexpr std::array vipLevels{0, 1, 4, 7};
  const Fields lastDay{std::string_view(days).substr(days.rfind(',') + 1), "_"};
  if (lastDay[1] == "-1") return true;
  if (lastDay.size() > vipLevels.size()) return false;
  // "4_1,5_1" leaves "5_1", two fields, so next is 1 and VIP level 1 is needed. "5" alone needs
  // level 0, and four fields need 7. The max keeps a count of 0 from wrapping round when 1 is
  // taken away.
  const std::size_t next = std::max<std::size_t>(lastDay.size(), 1) - 1;
  return YRCacheManager::GetVipCacheModel().GetVIPLevel() >= vipLevels[next];
}

bool CheckLevelUpRewardNotReceived() {
  constexpr int levelUp = 11;
  const YRRoleCacheModel& role = YRCacheManager::GetRoleInfoModel();
  const auto& rewards =
      ModelManager::GetJsonModel(YRDefine::JSON::reward_template).GetAllItemsByBigType(levelUp);
  return std::any_of(rewards.begin(), rewards.end(), [&role](const RewardRow* reward) {
    const auto level = static_cast<int>(ToNumber(reward->stype));
    return level <= role.GetRoleLv() && !role.CheckLevelUpRewardReceived(level);
  });
}

bool CheckHasRewards2Get() {
  const auto& rewards = YRCacheManager::GetRoleInfoModel().table.loginrewards_table;
  if (!rewards) return false;
  // Names and states alternate, and the bound leaves out a last name without its state.
  for (std::size_t day = 0; day + 1 < rewards->info.size(); day += 2) {
    const std::string &name = rewards->info[day], &state = rewards->info[day + 1];
    if (name.size() == 1 && name[0] >= '1' && name[0] <= '7' && state != "1") return true;
  }
  return false;
}

// Promotion.

bool CheckAllPromotionChanllengeUsed() {
  return YRCacheManager::GetRoleInfoModel().GetOfficerRank() >= 1 && GetChallengePalaceOwnerNumHandler() > 0;
}
bool CheckPromotionSalaryCanReceive() {
  const YRRoleCacheModel& role = YRCacheManager::GetRoleInfoModel();
  return role.GetOfficerRank() >= 1 && !role.IsReceivedSalary();
}

void AddShinningPngNode(std::string_view animation, CZAVNode* node, bool show) {
  constexpr int tag = 999, zOrder = 100;
  if (!node) return;
  if (!show) return node->RemoveChildByTag(tag);
  // An animation that is there stays, even if another one is named now.
  if (node->GetChildByTag(tag)) return;
  const auto shine = CZAVPngAnimationNode::CreateFromPngAnimationConfigName(animation);
  if (!shine) return;
  const Size size = node->GetContentSize();
  shine->SetAnchorPoint({0.5F, 0.5F});
  // This is the centre of the square at the top: a node of 100 by 140 gives 50, 90.
  shine->SetPosition(size.width / 2, size.height - std::min(size.width, size.height) / 2);  // a name is below
  node->AddChild(shine, zOrder, tag);
  shine->SetRepeats(true);
  shine->Play();
}

}  // namespace YRUtils
