/*
 * Runs the whole update against a web server in the test: fetch the list of patches, compare it
 * with the version on the device, then load and unpack what is missing, oldest first. The manager
 * reports each step to its delegate, and Screen turns these calls into short lines that the tests
 * compare. StartGame plays a restart over the same folders, which shows what an update leaves
 * behind.
 */
#include "platform/update/CZAVUpdateManager.h"

#include <gtest/gtest.h>

#include <nlohmann/json.hpp>

#include "platform/device/ZAVPlatformUtil.h"
#include "platform/files/FileUtil.h"
#include "platform/proxy/Build.h"
#include "platform/proxy/CZAVGameProxy.h"
#include "platform/update/CZAVUpdateDelegate.h"
#include "practice/content/ZipFile.h"
#include "TemporaryFolders.h"
#include "WebServer.h"

namespace {

/// Writes down what the player would see.
struct Screen : CZAVUpdateDelegate {
  std::vector<std::string> shown;
  int percent = 0;

  void UpdateProgress(int newPercent) override { percent = newPercent; }
  void OnUpdateRouteResult(bool anythingNew) override {
    shown.push_back(anythingNew ? "new" : "nothing new");
  }
  void UpdateLocalResVersion(int version) override { shown.push_back("at " + std::to_string(version)); }
  void UpdateLocalMaxResVersion(int version) override { shown.push_back("of " + std::to_string(version)); }
  void OnShowWifi(std::int64_t size) override { shown.push_back("load " + std::to_string(size) + " KB?"); }
  void OnShowCheckPatchesError() override { shown.push_back("no list"); }
  void OnShowDownloadError() override { shown.push_back("no download"); }
  void OnShowUnzipError() override { shown.push_back("no unzip"); }
  void OnShowObstacle(Obstacle obstacle) override {
    shown.push_back(obstacle == Obstacle::NoRoom ? "no room" : "no rights");
  }
};

class UpdateManagerTest : public testing::Test {
 protected:
  // Optional, so that StartGame can end one game before the next begins.
  std::optional<Game> game{std::in_place};
  TemporaryFolders folders;
  WebServer server;
  Screen screen;
  // Declared last and so destroyed first, while the game and the screen it points to still exist.
  std::optional<CZAVUpdateManager> manager;

  UpdateManagerTest() {
    // Listed newest first, so the right order has to come from the versions and not from the list.
    server.answers["/patches.json"] = {R"([{"version": 5, "file": "5.zip", "size": 3000},
                                           {"version": 4, "file": "4.zip", "size": 2000}])"};
    server.answers["/4.zip"] = {ZipFile({{"core/a.txt", "four"}, {"core/b.txt", "four"}})};
    server.answers["/5.zip"] = {ZipFile({{"core/a.txt", "five"}})};
    StartGame("1.3.0");
  }

  void StartGame(std::string_view appVersion) {
    // The manager goes before the game it worked in.
    manager.reset();
    game.reset();
    game.emplace();
    // The new game has to be pointed to the folders before the manager is made.
    folders.Use();
    The<Build>().appVersion = appVersion;
    GameProxyManager::SetGameProxy(std::make_unique<CZAVGameProxy>());
    // Tells the proxy where the patches lie; here that is the test's own server.
    GameProxyManager::GetGameProxy()->ReceiveW001Message(
        nlohmann::json{{"resCacheUrl", server.address}}.dump());
    manager.emplace().SetUpdateDelegate(&screen);
  }

  std::vector<std::string> Update() {
    manager->StartUpdateAsync();
    server.Settle();
    // Empties the list as it returns it, so each result holds only the lines of its own run.
    return std::exchange(screen.shown, {});
  }
};

TEST_F(UpdateManagerTest, PatchesAreTakenOnceAndInOrder) {
  EXPECT_THAT(Update(), testing::ElementsAre("at 0", "of 5", "at 4", "at 5", "new"));
  // Both archives contain a.txt. "five" shows that version 5 was unpacked after 4, and b.txt that
  // 4 was not left out.
  EXPECT_EQ(FileUtil::GetFileData(FileUtil::RelativePathToFullPath("core/a.txt")), "five");
  EXPECT_EQ(FileUtil::GetFileData(FileUtil::RelativePathToFullPath("core/b.txt")), "four");

  StartGame("1.3.0");
  EXPECT_THAT(Update(), testing::ElementsAre("at 5", "of 5", "nothing new"));
  // Nothing was loaded in this run, yet the patched files of the earlier one must be in use again.
  EXPECT_TRUE(FileUtil::CheckFileExistWithRelativePath("core/a.txt"));
}

TEST_F(UpdateManagerTest, AnUpdateGoesOnAfterAProblemWithWhatIsMissing) {
  // Extract takes the answer out and keeps it, so it can be put back later.
  const auto list = server.answers.extract("/patches.json");
  EXPECT_THAT(Update(), testing::ElementsAre("no list"));
  // A version that is no number spoils the list, just as if none had come.
  server.answers["/patches.json"] = {R"([{"version": "newest"}])"};
  EXPECT_THAT(Update(), testing::ElementsAre("no list"));

  server.answers["/patches.json"] = list.mapped();
  const auto archive = server.answers.extract("/5.zip");
  // Version 4 is complete before 5 fails and stays on the device, so the following runs begin at
  // 4.
  EXPECT_THAT(Update(), testing::ElementsAre("at 0", "of 5", "at 4", "no download"));
  server.answers["/5.zip"] = {"no archive"};
  EXPECT_THAT(Update(), testing::ElementsAre("at 4", "of 5", "no unzip"));
  // Patched files stay out of use until the last patch is in.
  EXPECT_FALSE(FileUtil::GetLoadFromWriteablePath());
  server.answers["/5.zip"] = archive.mapped();
  EXPECT_THAT(Update(), testing::ElementsAre("at 4", "of 5", "at 5", "new"));
}

TEST_F(UpdateManagerTest, AFullOrLockedDeviceIsNoBadConnection) {
  // Far more bytes than a device has, but still within a 64-bit number.
  server.answers["/patches.json"] = {R"([{"version": 4, "file": "4.zip", "size": 4000000000000000000}])"};
  EXPECT_THAT(Update(), testing::ElementsAre("at 0", "of 4", "no room"));
  // The space after the path separates it from the body, which is empty here.
  EXPECT_THAT(server.requests, testing::ElementsAre("/patches.json ")) << "what does not fit is not fetched";

  // The folder would have to lie inside a regular file, so it cannot be made. The list still asks
  // for the huge size, so rights are checked before room.
  The<Folders>().writable = folders.Write("a file", "") + "/writable";
  EXPECT_THAT(Update(), testing::ElementsAre("at 0", "of 4", "no rights"));
}

TEST_F(UpdateManagerTest, APatchOfUnknownSizeIsNotTakenForOneThatFillsTheDevice) {
  // Read as an unsigned number, -1 would be enormous and end in "no room".
  server.answers["/patches.json"] = {R"([{"version": 4, "file": "4.zip", "size": -1}])"};
  EXPECT_THAT(Update(), testing::ElementsAre("at 0", "of 4", "at 4", "new"));
}

TEST_F(UpdateManagerTest, PatchesOfAnOlderAppGoAndPlayersPicturesStay) {
  // Exists as delivered and as patched, so the test can tell which of the two is read.
  folders.Write("resources/defines.json", "delivered");
  server.answers["/5.zip"] = {ZipFile({{"defines.json", "five"}})};
  Update();
  EXPECT_EQ(FileUtil::GetFileData(FileUtil::RelativePathToFullPath("defines.json")), "five");
  folders.Write("writable/u_7.jpg", "a face");
  // Another app version drops the patches and starts again at 0, but a player's picture in the
  // same folder is kept.
  StartGame("1.4.0");
  server.answers["/patches.json"] = {"[]"};
  EXPECT_THAT(Update(), testing::ElementsAre("at 0", "of 0", "nothing new"));
  EXPECT_FALSE(FileUtil::CheckFileExistWithRelativePath("core/a.txt"));
  EXPECT_EQ(FileUtil::GetFileData(FileUtil::RelativePathToFullPath("defines.json")), "delivered");
  EXPECT_EQ(folders.Read("writable/u_7.jpg"), "a face");

  folders.Write("writable/core/downloaded.txt", "of this app");
  // The app version is the same as in the run before, so this time nothing may be cleared away.
  Update();
  EXPECT_TRUE(FileUtil::CheckFileExistWithRelativePath("core/downloaded.txt"));
}

TEST_F(UpdateManagerTest, WhereADownloadCostsMoneyThePlayerIsAskedFirst) {
  The<Device>().isMetered = true;
  // Both sizes together, 3000 + 2000 bytes, make the 5 KB. The run stops at the question.
  EXPECT_THAT(Update(), testing::ElementsAre("at 0", "of 5", "load 5 KB?"));
  // With false the update goes on from where it stopped, without asking for the list of versions
  // to be shown again.
  manager->WifiNotifyShown(false);
  server.Settle();
  EXPECT_THAT(screen.shown, testing::ElementsAre("at 4", "at 5", "new"));
}

}  // namespace
