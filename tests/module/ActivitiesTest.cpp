/*
 * Checks how the activities reach the player: a first request for the menu starts the download of
 * the list and the archive, and an event then opens the window. The practice server supplies both
 * files, so a test can replace either with odd, damaged or missing content. The results are read
 * from the cache model, from the number of windows opened and from the requests the server has
 * received. Asking the model for something it lacks is what sets off a download, so the order of
 * the questions matters.
 */
#include <nlohmann/json.hpp>

#include "common/ServerTime.h"
#include "data/cache/YRActivityCacheModel.h"
#include "data/cache/YRLoginCacheModel.h"
#include "define/Events.h"
#include "define/Logics.h"
#include "module/activities/ActivityLoader.h"
#include "module/activities/Events.h"
#include "platform/files/FileUtil.h"
#include "practice/content/ZipFile.h"
#include "tests/FakeScreens.h"
#include "tests/GameTest.h"

namespace {

class ActivitiesTest : public GameTest {
 protected:
  YRActivityCacheModel& model = YRCacheManager::GetActivityModel();
  std::shared_ptr<FakeMainScene> scene = OpenFake<FakeMainScene>(YRDefine::Logic::main);
  int windowsOpened = 0;

  // The clock is set to the very second at which the entries made by Entry begin; they end a day
  // later. The address and the server id together give the folder /cdn/7/ under which the tests
  // put their files.
  ActivitiesTest() {
    YRUtils::UpdateCurrServerTime(YRUtils::GetTimeByDate("2030-01-01 12:00:00"));
    YRCacheManager::GetLoginInfoModel().UpdateData(
        {{"cdn_url", server.Domain() + "/cdn/"}, {"g_serverid", "7"}, {"version_ploy", "1"}});
    OpenOverlay();
    AddActivityLoader(*scene);
    // Counts the windows instead of opening them.
    scene->OnEvent(YRDefine::Event::openActivityWin, [this] { ++windowsOpened; });
  }

  /// A menu of activities without contents of their own.
  void Offer(std::string_view entries) {
    server.Http("/cdn/7/ployMenu.xml", fmt::format("<m>{}</m>", entries));
  }
  static std::string Entry(std::string_view id, std::string_view more = "", std::string_view type = "3") {
    return fmt::format(R"(<p t="{}" m="1" b="{}" s="2030-01-01 12:00:00" r="2030-01-02 12:00:00" {}/>)", type,
                       id, more);
  }
  // The first question must find no menu, which starts the loading; the second that follows lets
  // it finish. Calling this again therefore also proves that a failure has left no menu behind.
  void Load() {
    EXPECT_FALSE(model.GetMenuData());
    Run(1s);
  }
  std::vector<int> Listed() {
    std::vector<int> ids;
    for (const ActivityMenuEntry& entry : model.GetListed()) ids.push_back(entry.ployId);
    return ids;
  }
  int Fetched(std::string_view file) const {
    return static_cast<int>(std::ranges::count_if(
        server.webReceived, [file](const Practice::WebRequest& each) { return each.path.ends_with(file); }));
  }
};

TEST_F(ActivitiesTest, TheFirstTapFetchesThemAll) {
  Load();
  EXPECT_EQ(windowsOpened, 1);
  for (const int id : Listed()) EXPECT_NE(model.GetPlayItemDataById(id)->ployTitle, "") << id;
  const ActivityContents& swaps = *model.GetPlayItemDataById(103);
  EXPECT_TRUE(swaps.ployDes.starts_with("Things you have for things you want.\n"));
  ASSERT_EQ(swaps.ployItemList.size(), 4u);
  EXPECT_EQ(swaps.ployItemList[1]["b"], "E_20");
  // All contents come from one archive, however many activities are listed.
  EXPECT_EQ(Fetched(".zip"), 1);
}

TEST_F(ActivitiesTest, TheMenuListsWhatIsOn) {
  // Two entries survive, the larger u first: 9 before 5. The others drop out for an o of -1, an id
  // that is no plain number, a type with a path in it, a start nine seconds ahead, an end that is
  // exactly now, or missing times.
  Offer(Entry("1", R"(u="5")") + Entry("2", R"(o="-1")") + Entry("3", R"(u="9")") + Entry("../4") +
        Entry("-5") + Entry("") + Entry("6", "", "3/../..") +
        R"(<p t="3" m="1" b="7" s="2030-01-01 12:00:09" r="2030-01-02 12:00:00"/>)"
        R"(<p t="3" m="1" b="8" s="2029-01-01 12:00:00" r="2030-01-01 12:00:00"/>)"
        R"(<p t="3" m="1" b="9"/>)");
  Load();
  EXPECT_THAT(Listed(), testing::ElementsAre(3, 1));
  EXPECT_EQ(windowsOpened, 1);
}

TEST_F(ActivitiesTest, AnyIconAndAnyOrderNumberWillDo) {
  // The u values differ widely in length: 20300101120000 does not fit into 32 bits and must still
  // come first, ahead of 2030010109, 8 and 7. An unknown icon name is no reason to leave an entry
  // out.
  Offer(Entry("1", R"(u="2030010109")") + Entry("2", R"(u="20300101120000")") + Entry("3", R"(u="7")") +
        R"(<p t="3" m="spring" b="4" u="8" s="2030-01-01 12:00:00" r="2030-01-02 12:00:00"/>)");
  Load();
  EXPECT_THAT(Listed(), testing::ElementsAre(2, 1, 4, 3));
}

TEST_F(ActivitiesTest, AnArchiveBringsActivitiesAndNothingElse) {
  // Of these entries just ploy/102.xml may be unpacked. The rest have a name that is no number,
  // climb out of their folder or belong to another one.
  server.Http("/cdn/7/ploy.zip", ZipFile({{"ploy/", ""},
                                          {"ploy/102.xml", "<a n=\"New\"/>"},
                                          {"ploy/a.xml", "<a/>"},
                                          {"ploy/1/../../core.xml", "<a/>"},
                                          {"../outside.xml", "<a/>"},
                                          {"image/icon.png", "<a/>"}}));
  Load();
  const auto exists = [](const char* path) { return FileUtil::CheckFileExistWithRelativePath(path, true); };
  EXPECT_EQ(model.GetPlayItemDataById(102)->ployTitle, "New");
  for (const char* path :
       {"MIRELOT_M_RES/ploy/a.xml", "MIRELOT_M_RES/core.xml", "outside.xml", "MIRELOT_M_RES/image/icon.png"})
    EXPECT_FALSE(exists(path)) << path;
}

TEST_F(ActivitiesTest, AMissingFileIsFetchedAgainOnce) {
  Offer(Entry("5"));
  Load();
  // The question itself starts the second download, and the window opens again when it is done.
  EXPECT_FALSE(model.GetPlayItemDataById(5));  // as the new window does with its first entry
  Run(1s);
  EXPECT_EQ(windowsOpened, 2);
  // The file is still missing. This time nothing more is fetched, or window and download would
  // call each other forever; the player gets a message instead.
  EXPECT_FALSE(model.GetPlayItemDataById(5));
  Run(1s);
  EXPECT_EQ(Fetched(".zip"), 2);
  EXPECT_EQ(windowsOpened, 2);
  EXPECT_TRUE(Sees("This activity could not be loaded"));
}

TEST_F(ActivitiesTest, FailuresLeaveAWayToTryAgain) {
  server.HttpRefuse("/cdn/7/ployMenu.xml", 404);
  Load();
  EXPECT_TRUE(Sees("The activities could not be loaded"));
  Offer("");
  server.Http("/cdn/7/ployMenu.xml", "no list");
  Load();
  EXPECT_TRUE(Sees("The list of activities arrived damaged"));
  Offer(Entry("102"));
  server.Http("/cdn/7/ploy.zip", "no archive");
  Load();
  // The menu arrived but the archive was damaged, so the entry is listed while no window opens.
  EXPECT_EQ(windowsOpened, 0);
  EXPECT_THAT(Listed(), testing::ElementsAre(102));
  for (int taps = 1; taps <= 3; ++taps) {
    EXPECT_FALSE(model.GetPlayItemDataById(102));
    Run(1s);
    // One download came from Load and one more from each tap: 2, 3, 4. A damaged archive may be
    // tried again at every tap, unlike a sound one that lacks the file.
    EXPECT_EQ(Fetched(".zip"), 1 + taps);
  }
}

TEST_F(ActivitiesTest, OtherActivitiesAnnouncedMeanwhileAreTheOnesShown) {
  // Does what a new version announced by the server would do: the number changes and the menu
  // already loaded is thrown away.
  const auto announce = [this](const char* version) {
    YRCacheManager::GetLoginInfoModel().UpdatePloyVersion(version);
    model.ClearMenuData();
  };
  // The first announcement comes when the menu has arrived, the second when the archive is
  // complete. Each handler acts once, otherwise the loading would start over without end.
  scene->RegisterMessageFunc(YRDefine::Event::loadPloyMenu, MFT_HttpEventReceived,
                             [&, first = true]() mutable {
                               if (std::exchange(first, false)) announce("2");
                             });
  scene->RegisterMessageFunc(YRDefine::Event::load_ploy_zip_complete_event, MFT_HttpEventReceived,
                             [&, first = true]() mutable {
                               if (std::exchange(first, false)) announce("3");
                             });
  Load();
  Run(1s);
  EXPECT_EQ(windowsOpened, 1);
  // One menu for each of the versions 1, 2 and 3, but a single window, opened for the last.
  EXPECT_EQ(Fetched("/ployMenu.xml"), 3);
  EXPECT_EQ(server.webReceived.back().fields.at("v"), "3");
  EXPECT_FALSE(Listed().empty());
}

}  // namespace
