/*
 * Checks that the named defines have values in the tables and that store ids depend on the app's
 * version. The first test reads the headers as text and looks up each pair of keys it finds, so a
 * new define is covered without being named here.
 */
#include <gtest/gtest.h>

#include "common/Fields.h"
#include "define/DataDefine.h"
#include "define/Platforms.h"
#include "engine/base/Game.h"
#include "engine/base/Log.h"
#include "platform/files/FileUtil.h"
#include "platform/files/Folders.h"
#include "platform/proxy/Build.h"
#include "platform/proxy/CZAVGameProxy.h"

namespace {

struct DefinesTest : testing::Test {
  Game game;

  // The proxy is made anew after the version is set, so each version is tested with a proxy of its
  // own.
  void StartBuild(std::string_view version) {
    The<Build>().appVersion = version;
    GameProxyManager::SetGameProxy(std::make_unique<CZAVGameProxy>());
  }
};

/// A misspelt key would read as 0 or "" for ever.
TEST_F(DefinesTest, EveryDefineOfTheReleaseHasItsValue) {
  std::vector<std::string> missing;
  The<Log>().sink = [&](std::string_view line) { missing.emplace_back(line); };
  int count = 0;
  for (const char* header : {"Features.h", "Sounds.h"}) {
    const std::string source =
        FileUtil::GetFileData((The<Folders>().resources.parent_path() / "src/define" / header).native());
    // Skips all that stands before the namespace, where quotes in includes would be taken for
    // keys.
    const std::string_view defines = std::string_view(source).substr(source.find("namespace"));
    for (const std::string_view line : YRUtils::split(defines, ";")) {
      const Fields parts{line, "\""};  // ... NumberDefine YR_Raid{"FunctionsOpenedByLevel", "YR_Raid"}
      // Two quoted keys cut a statement into five parts, with the keys at 1 and 3. Any other
      // statement is no define of this kind.
      if (parts.size() != 5) continue;
      ++count;
      if (parts[0].find("NumberDefine") != std::string_view::npos)
        EXPECT_GT(int{NumberDefine(parts[1], parts[3])}, 0) << parts[3];
      else
        EXPECT_NE(std::string_view(TextDefine(parts[1], parts[3])), "") << parts[3];
    }
  }
  // Guards the parsing itself: defines that it fails to recognise would otherwise go untested. The
  // sum has to follow when a define is added or removed.
  EXPECT_EQ(count, 16 + 9 + 26 + 4);
  // The message is built only on failure, so front() is not called on an empty list.
  EXPECT_TRUE(missing.empty()) << missing.front();
}

TEST_F(DefinesTest, StoresHaveShorterIdsBeforeTheirOwnLogin) {
  using namespace YRDefine::PlatformType;
  // The longer id starts with 1.3.0, and a version that is no number, "beta", gets it too.
  for (const auto& [version, id] :
       {std::pair("1.2.9", "lantern"), std::pair("1.3.0", "qdn_android_lantern"),
        std::pair("1.4.1", "qdn_android_lantern"), std::pair("beta", "qdn_android_lantern")}) {
    StartBuild(version);
    EXPECT_EQ(GetId("lantern"), id) << version;
    for (const std::string_view same : {appstore, pc, kelvaro}) EXPECT_EQ(GetId(same), same);
    // The list has to know a store under both forms of its id.
    EXPECT_TRUE(IsIn("StoresWithoutSdkLogin", id));
  }
  EXPECT_FALSE(IsIn("StoresWithoutSdkLogin", pc));
}

}  // namespace
