/*
 * Checks what the game keeps on and asks of the device: settings that survive a restart, web
 * addresses handed to the system, and notice of destroyed nodes. Restarts are played by ending one
 * Game and making another over the same temporary folders.
 */
#include <gtest/gtest.h>

#include "engine/nodes/CZAVNode.h"
#include "engine/nodes/WatchedNodes.h"
#include "platform/device/ZAVPlatformUtil.h"
#include "platform/settings/Settings.h"
#include "TemporaryFolders.h"

namespace {

TEST(SettingsTest, ValuesOutliveTheGameAndADamagedFileIsAnEmptyOne) {
  std::optional<Game> game(std::in_place);
  const TemporaryFolders folders;
  const auto startAgain = [&] {
    game.reset();
    game.emplace();
    // A new game knows nothing of the temporary folders, so they have to be set again before any
    // setting is read.
    folders.Use();
  };
  // The first three bytes are 宫 and \xFF is not valid UTF-8. Saving must cope with it, and at
  // least the sound beginning must come back.
  The<Settings>().SetString("YR_LOGIN_SNAME", "\xE5\xAE\xAB\xFF half a character");
  The<Settings>().SetBool("YR_NewUserGuide_ON", true);
  EXPECT_TRUE(The<Settings>().Flush());
  const std::string device = ZAVPlatformUtil::GetDeviceMac();
  // Six pairs of digits and five separators.
  EXPECT_EQ(device.size(), 17);

  startAgain();
  EXPECT_THAT(The<Settings>().GetString("YR_LOGIN_SNAME"), testing::StartsWith("宫"));
  EXPECT_TRUE(The<Settings>().GetBool("YR_NewUserGuide_ON"));
  EXPECT_EQ(ZAVPlatformUtil::GetDeviceMac(), device);

  // JSON that breaks off inside a string. Afterwards the text reads as empty and the bool as the
  // default passed in.
  folders.Write("settings/settings.json", "{\"YR_LOGIN_SNAME\": \"cut");
  startAgain();
  EXPECT_EQ(The<Settings>().GetString("YR_LOGIN_SNAME"), "");
  EXPECT_TRUE(The<Settings>().GetBool("YR_MUSIC_ON", true));
}

TEST(SettingsTest, AFullOrLockedDeviceIsNoticed) {
  const Game game;
  const TemporaryFolders folders;
  // With a file of that name in the way, the settings folder cannot be made.
  folders.Write("settings", "a file where the folder should be");
  The<Settings>().SetBool("valid_userdefault_status_key", true);
  EXPECT_FALSE(The<Settings>().Flush());
}

TEST(DeviceTest, OnlyWebAddressesLeaveTheGame) {
  const Game game;
  for (const char* address :
       {"https://store.example/app?id=1&x=2", "file:///etc/passwd", "-help", "http://a.example", ""})
    ZAVPlatformUtil::JumpToDownloadSetupPackUrl(address);
  EXPECT_THAT(The<Device>().openedAddresses,
              testing::ElementsAre("https://store.example/app?id=1&x=2", "http://a.example"));
}

TEST(WatchedNodesTest, TellOfTheirEnd) {
  const Game game;
  std::vector<CZAVNode*> ended;
  The<WatchedNodes>().onDestroyed = [&](CZAVNode* node) { ended.push_back(node); };
  auto watched = std::make_shared<CZAVNode>(), other = std::make_shared<CZAVNode>();
  // Taken beforehand because the pointer is gone after reset; it is only compared, not followed.
  CZAVNode* const address = watched.get();
  watched->SetWatched();
  // Not watched, so its end must not be reported.
  other.reset();
  watched.reset();
  EXPECT_THAT(ended, testing::ElementsAre(address));
}

}  // namespace
