/*
 * Plays the update screen from its opening until it hands over, against a practice content server.
 * Tests plant a fault in the server or the device, start, read the message, mend the fault and
 * confirm to try again. The constructor clears the bulletin date so that no announcement holds up
 * the start, and the end is known by YRUpdateLogic being gone. The last tests check the channel
 * SDK, announcement dates and version numbers.
 */
#include "core/BulletinDate.h"

#include "core/AppVersion.h"
#include "core/YRUpdateLogic.h"
#include "engine/nodes/CZAVProgressBar.h"
#include "platform/device/ZAVPlatformUtil.h"
#include "platform/files/Folders.h"
#include "platform/layout/Layouts.h"
#include "platform/proxy/Build.h"
#include "platform/proxy/CZAVGameProxy.h"
#include "platform/proxy/ZAVProxyUtil.h"
#include "platform/texts/XMLManager.h"
#include "practice/content/Content.h"
#include "practice/content/ZipFile.h"
#include "tests/GameTest.h"

namespace {

class StartupTest : public GameTest {
 protected:
  Practice::Content& content = server.world.Get<Practice::Content>();

  StartupTest() { content.bulletinDate.clear(); }

  void Start(std::chrono::milliseconds time = 300ms) {
    ZAVLogicUtil::OpenLogic(YRDefine::View("UIUpdate"), nullptr);
    Run(time);
  }
  void Confirm() {
    Tap("btn_ok");
    Run(300ms);
  }
  static bool IsOver() { return LogicManager::FindLogic("YRUpdateLogic") == nullptr; }

  /// The steps of the update screen that the content server was told, in order.
  std::vector<std::string> Steps() const {
    std::vector<std::string> steps;
    for (const auto& request : server.webReceived)
      if (request.path == "/startupStep.do" && std::stoi(request.fields.at("step")) <= 10)
        steps.push_back(request.fields.at("step"));
    return steps;
  }
};

TEST_F(StartupTest, TakesThePatchesAndHandsOver) {
  content.bulletinDate = "2029-12-31_2030-01-02";
  Start();
  EXPECT_TRUE(Sees("News from the palace"));
  // An open announcement holds the start back, however long it is read; the download is looked at
  // only after it is closed.
  Run(5s);
  EXPECT_TRUE(Sees("News from the palace"));
  Tap("btn_close_");
  // This wait has to end in the middle of the download, hence the wide limits of 20 and 80
  // percent.
  Run(1500ms);
  const float percent = Find<CZAVProgressBar>("progress_update").GetPercent();
  EXPECT_GT(percent, 20);
  EXPECT_LT(percent, 80);
  EXPECT_TRUE(Sees("Version 1.3.0.1"));
  EXPECT_TRUE(Sees("Newest 1.3.0.2"));
  Run(3s);
  EXPECT_TRUE(IsOver());
  EXPECT_THAT(Steps(), testing::ElementsAre("1", "2", "3", "4", "5", "6", "7", "8", "9", "10"));
  // The text comes from the newest patch, which shows that the texts were read again after the
  // patches were put in place.
  EXPECT_EQ(XMLManager::GetString("loading_tip"), content.patches.back().news);
  EXPECT_EQ(The<ResourceVersions>().current, 2);
}

TEST_F(StartupTest, GoesOnWhenTheNetworkIsBack) {
  The<Device>().hasNetwork = false;
  Start();
  // Confirming without a network brings the same message back, and the server still knows of step
  // 1 alone.
  Confirm();
  EXPECT_TRUE(Sees("no network connection"));
  EXPECT_THAT(Steps(), testing::ElementsAre("1"));
  The<Device>().hasNetwork = true;
  Confirm();
  Run(5s);
  EXPECT_TRUE(IsOver());
}

// A page that is no configuration and an answer of 500 are told alike, while a device without a
// network gets its own message.
TEST_F(StartupTest, AsksThePlayerWhenNoContentServerAnswersWell) {
  server.Http("/clientConfig.do", "<html>no configuration</html>");
  Start();
  EXPECT_TRUE(Sees("cannot be reached"));
  server.HttpRefuse("/clientConfig.do", 500);
  Confirm();
  EXPECT_TRUE(Sees("cannot be reached"));
  The<Device>().hasNetwork = false;
  Confirm();
  EXPECT_TRUE(Sees("no network connection"));
  The<Device>().hasNetwork = true;
  server.TakeOrder("allow /clientConfig.do");
  Confirm();
  Run(5s);
  EXPECT_TRUE(IsOver());
}

TEST_F(StartupTest, AnAppThatIsTooOldGoesNoFurther) {
  content.releasedApp = "1.3.1";
  The<Device>().type = "android";
  Start();
  EXPECT_TRUE(Sees("1.3.1"));
  EXPECT_EQ(GameProxyManager::GetGameProxy()->GetChannelId(), "pc")
      << "without a file, the operator is the channel";
  // On a phone each confirmation opens the download address and the box stays, so two taps leave
  // two entries. On a pc the same button asks the game to exit instead.
  Confirm();
  Confirm();
  EXPECT_THAT(The<Device>().openedAddresses,
              testing::ElementsAre(server.Domain() + "/client", server.Domain() + "/client"));
  EXPECT_FALSE(The<Device>().exitRequested);
  The<Device>().type = "pc";
  Confirm();
  EXPECT_TRUE(The<Device>().exitRequested);
  Run(5s);
  EXPECT_FALSE(IsOver());
}

TEST_F(StartupTest, AnOldAppMayGoOnWhereTheOperatorAllowsIt) {
  content.releasedApp = "1.3.1";
  content.updateType = "0";
  Start(5s);
  EXPECT_TRUE(IsOver());
}

TEST_F(StartupTest, EachProblemWithPatchesIsToldAndTriedAgain) {
  // On a metered connection the size is told before the download, which is why the first
  // confirmation after the list is mended shows 1.43MB and not yet the damage.
  The<Device>().isMetered = true;
  server.Http("/patches/1.3.0/patches.json", "no list");
  Start();
  EXPECT_TRUE(Sees("could not find out what is new"));
  server.TakeOrder("allow /patches/1.3.0/patches.json");
  server.Http("/patches/1.3.0/patch_1.zip", "damaged");
  Confirm();
  EXPECT_TRUE(Sees("1.43MB"));
  Confirm();
  EXPECT_TRUE(Sees("damaged on its way"));
  server.HttpRefuse("/patches/1.3.0/patch_1.zip", 404);
  Confirm();
  EXPECT_TRUE(Sees("download was interrupted"));
  The<Device>().hasNetwork = false;
  Confirm();
  EXPECT_TRUE(Sees("connection is gone"));
  server.TakeOrder("allow /patches/1.3.0/patch_1.zip");
  // The device still reports no network here; the retry succeeds because the file is served again.
  Confirm();
  Run(5s);
  EXPECT_TRUE(IsOver());
}

TEST_F(StartupTest, TellsWhenTheDeviceIsFull) {
  server.Http("/patches/1.3.0/patches.json",
              R"([{"version": 1, "file": "patch_1.zip", "size": 4000000000000000000}])");
  Start();
  EXPECT_TRUE(Sees("device is full"));
  server.TakeOrder("allow /patches/1.3.0/patches.json");  // she has made room
  Confirm();
  Run(5s);
  EXPECT_TRUE(IsOver());
}

TEST_F(StartupTest, FilesThatDoNotServeAreFetchedAnewAtTheNextStart) {
  // The archive itself is sound, but the layout file in it holds no view, so the damage shows only
  // when the files are used.
  server.Http("/patches/1.3.0/patch_1.zip", ZipFile({{"layouts/UILoading.xml", "<layouts/>"}}));
  Start(5s);
  EXPECT_TRUE(Sees("files of the game are damaged"));
  Confirm();
  EXPECT_TRUE(The<Device>().exitRequested);
  server.TakeOrder("allow /patches/1.3.0/patch_1.zip");
  // Opening the update screen anew stands for the next start. The patch must not count as
  // installed by then, or it would not be fetched again.
  SceneManager::ReplaceSceneWithNewUI({"UIUpdate", "UIUpdate"});
  Run(5s);
  EXPECT_TRUE(IsOver());
}

TEST_F(StartupTest, WarnsWhenSettingsCannotBeSaved) {
  // /dev/null is no directory, so nothing can be created below it, whatever rights the tests run
  // with.
  The<Folders>().settings = "/dev/null/settings";
  // Without patches there is no download and no progress bar, and one confirmation is enough to
  // finish.
  content.patches.clear();
  Start();
  EXPECT_TRUE(Sees("settings cannot be saved"));
  EXPECT_FALSE(player.Find("progress_update"));
  Confirm();
  EXPECT_TRUE(IsOver());
}

TEST_F(StartupTest, AWebAnnouncementOpensInTheBrowser) {
  Library<Layouts>().Read("WebNews", R"(
    <layouts><view name="WebNews" logic="ZAVUILogicExtend">
      <web name="page" logic="YRWebAnnouncementLogic" size="300x80"/>
    </view></layouts>)");
  Start();
  ZAVLogicUtil::OpenLogic(YRDefine::View("WebNews"), nullptr);
  Tap("page");
  EXPECT_THAT(The<Device>().openedAddresses, testing::ElementsAre(server.Domain() + "/news"));
}

// The channel SDK.

TEST_F(StartupTest, WaitsForTheChannelSdkWhereTheBuildHasOne) {
  The<Build>().operatorId = "qdn_android_kx52";
  // Five seconds would do for a start without an SDK; here it stops at step 5 until the SDK
  // reports that it is ready.
  Start(5s);
  EXPECT_EQ(Steps().back(), "5");
  const ProxyStart& sdk = The<ChannelSdk>().start;
  EXPECT_EQ("http://" + sdk.domain, server.Domain());
  EXPECT_TRUE(The<ChannelSdk>().pluginParams.contains("PT_kexi_app_id"));
  EXPECT_EQ(sdk.getStringSync("any", server.Domain() + "/x?a=1"), "") << "the game has not begun";

  // The end of a logout must not be taken for readiness, and a second report of readiness must not
  // repeat step 7.
  sdk.onProxyToGameEvent("event_logout_finish", {});
  sdk.onProxyToGameEvent("event_init_finish", {});
  sdk.onProxyToGameEvent("event_init_finish", {});
  Run(5s);
  EXPECT_TRUE(IsOver());
  EXPECT_EQ(std::ranges::count(Steps(), "7"), 1);
  EXPECT_EQ(sdk.getStringSync("any", "no parameters"), "");
}

// Dates and versions.

TEST(BulletinDateTest, IncludesBothEndsInLocalTime) {
  // The year counts from 1900 and the month from 0, so this is 1 January 2030; -1 leaves it to
  // mktime whether summer time applies.
  std::tm noon{.tm_mday = 1, .tm_mon = 0, .tm_year = 130, .tm_isdst = -1};
  noon.tm_hour = 12;
  const std::int64_t now = std::mktime(&noon);
  EXPECT_TRUE(IsAnnouncedNow("2030-01-01 12:00:00_2030-01-01 12:00:00", now));
  EXPECT_TRUE(IsAnnouncedNow("2030-1-1_2030-1-1", now)) << "a day without a time means noon";
  EXPECT_FALSE(IsAnnouncedNow("2029-01-01 12:00:00_2030-01-01 11:59:59", now));
  EXPECT_FALSE(IsAnnouncedNow("2030-01-01 12:00:01_2031-01-01 12:00:00", now));
  // Nothing at all, a single date, a date without a day and plain words all mean that nothing is
  // announced.
  for (const char* none : {"", "2030-01-01 12:00:00", "2030-01_2031-01-01", "soon_later"})
    EXPECT_FALSE(IsAnnouncedNow(none, now)) << none;
}

TEST(AppVersionTest, ComparesPartByPartAsNumbers) {
  // As text "1.2.10" would come before "1.2.3". A part that is no number ranks below 1, and an
  // empty version below 0.1.
  for (const auto& [older, newer] :
       {std::pair{"1.2.3", "1.2.10"}, {"1.2.a", "1.2.1"}, {"1.9", "1.10"}, {"", "0.1"}}) {
    EXPECT_TRUE(IsOlderVersion(older, newer)) << older;
    EXPECT_FALSE(IsOlderVersion(newer, older)) << older;
  }
  // A part left out counts as 0, so neither of the two is older.
  EXPECT_FALSE(IsOlderVersion("1.2", "1.2.0"));
  EXPECT_FALSE(IsOlderVersion("1.2.0", "1.2"));
}

}  // namespace
