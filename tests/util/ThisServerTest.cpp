/*
 * Checks how names from other servers are shortened, where activity files lie and which emoticons
 * a role used last. The tests write the login and role data into the caches first, and the helpers
 * then answer for that server and role.
 */
#include "util/server/ThisServer.h"

#include <gtest/gtest.h>

#include <nlohmann/json.hpp>

#include "data/cache/YRLoginCacheModel.h"
#include "data/cache/YRRoleCacheModel.h"
#include "engine/base/Log.h"
#include "tests/platform/TemporaryFolders.h"
#include "util/chat/RecentEmoticons.h"

namespace {

void LogIn(std::string_view contentServer) {
  The<Log>().sink = [](std::string_view) {};
  YRCacheManager::GetLoginInfoModel().UpdateData(
      {{"cdn_url", contentServer}, {"g_serverid", "12"}, {"version_ploy", "5"}});
}

TEST(ThisServer, HidesTheNamesOfItsNeighbours) {
  const Game game;
  LogIn("");
  // A name is cut to the whole characters that fit in three bytes, but keeps at least its first.
  // In "A文姬" the second character would end at byte 4, so "A" remains, while "🌸" stays although it
  // takes four. "012" counts as server 12.
  const struct {
    const char *name, *server, *shown;
  } cases[]{{"Lady Wen", "12", "Lady Wen"},
            {"Lady Wen", "012", "Lady Wen"},
            {"Lady Wen", "7", "Lad**"},
            {"文姬", "7", "文**"},
            {"A文姬", "7", "A**"},
            {"é文", "7", "é**"},
            {"🌸文", "7", "🌸**"},
            {"Wu", "7", "Wu**"},
            {"", "7", "**"}};
  for (const auto& one : cases) EXPECT_EQ(YRUtils::HideRoleNameByIndex(one.name, one.server), one.shown);
}

TEST(ThisServer, KnowsWhereItsActivitiesLie) {
  const Game game;
  for (const char* contentServer : {"http://cdn", "http://cdn/"}) {
    LogIn(contentServer);
    EXPECT_EQ(YRUtils::GetPloyMenuUrl(), "http://cdn/12/ployMenu.xml?v=5");
    EXPECT_EQ(YRUtils::GetPloyZipUrl(), "http://cdn/12/ploy.zip?v=5");
    // An activity carries its own version, 9, in place of the 5 from the login.
    EXPECT_EQ(YRUtils::GetPloyUrl("31", "9"), "http://cdn/12/ploy/31.xml?v=9");
  }
}

TEST(RecentEmoticons, AreTenOfEachRoleTheLatestFirst) {
  using namespace YRFileUtils;
  const Game game;
  const TemporaryFolders folders;
  for (const char* id : {"5", "3", "1", "3"}) setRecentlyExpression(id);
  EXPECT_EQ(getRecentlyExpression(), "3,1,5");
  // Nine new ones on top of 3, 1 and 5 make twelve, so 1 and 5 drop out.
  for (int id = 11; id <= 19; ++id) setRecentlyExpression(std::to_string(id));
  EXPECT_EQ(getRecentlyExpression(), "19,18,17,16,15,14,13,12,11,3");
  YRCacheManager::GetRoleInfoModel().table.attr.role_id = 77;
  EXPECT_EQ(getRecentlyExpression(), "");
}

}  // namespace
