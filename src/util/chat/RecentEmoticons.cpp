/*
 * Keeps a list of emoticon ids in the settings, under a key that ends in the role's id.
 */
#include "util/chat/RecentEmoticons.h"

#include "common/Fields.h"
#include "data/cache/YRRoleCacheModel.h"
#include "engine/base/Game.h"
#include "platform/settings/Settings.h"

namespace YRFileUtils {

std::string GetUserID() { return std::to_string(YRCacheManager::GetRoleInfoModel().GetRoleID()); }

std::string getRecentlyExpression() { return The<Settings>().GetString("RecentlyExpression_" + GetUserID()); }

void setRecentlyExpression(std::string_view id) {
  constexpr std::size_t most = 10;
  const std::string before = getRecentlyExpression();
  std::string ids(id);
  std::size_t count = 1;
  // The new id counts as the first, and its older entry is skipped without being counted. Of ten
  // stored ids, at most nine others stay.
  for (const std::string_view other : YRUtils::split(before, ","))
    if (other != id && count++ < most) ids.append(",").append(other);
  The<Settings>().SetString("RecentlyExpression_" + GetUserID(), ids);
  The<Settings>().Flush();
}

}  // namespace YRFileUtils
