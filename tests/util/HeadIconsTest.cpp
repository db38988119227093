/*
 * Checks the head pictures of players, from the name in the data to the picture on a sprite.
 * SetHeadIcon shows a picture of the game or a placeholder at once and, for an uploaded head, has
 * YRHeadIconManager fetch the file. The tests end a download themselves: they write the file and
 * call OnDownloadEnded, after which the manager reads it and paints the sprites still waiting.
 * Whether a file exists is also kept in the settings, so it lasts from run to run, and a second
 * manager stands for the next run.
 */
#include "util/people/HeadIcons.h"

#include <SDL_image.h>

#include <nlohmann/json.hpp>

#include "data/cache/YRLoginCacheModel.h"
#include "engine/base/Clock.h"
#include "engine/graphics/Pixels.h"
#include "engine/nodes/CZAVSprite.h"
#include "platform/files/FileUtil.h"
#include "platform/http/HttpClient.h"
#include "platform/settings/Settings.h"
#include "tests/FakeScreens.h"
#include "tests/GameTest.h"

namespace {

constexpr std::string_view girl = "MIRELOT_M_RES/image/create_role/icon_girl.jpg";

/// A list of players whose uploaded pictures come when the test says so.
class HeadIconsTest : public GameTest {
 protected:
  std::shared_ptr<ZAVUILogicExtend> screen = OpenFake("YRFriendsLogic");
  YRHeadIconManager& icons = The<YRHeadIconManager>();

  // The screen's view owns the sprite too, so to end one a test must take it from its parent and
  // also let go of its own pointer.
  std::shared_ptr<CZAVSprite> Row() {
    auto sprite = std::make_shared<CZAVSprite>();
    screen->GetView()->AddChild(sprite);
    return sprite;
  }
  void Show(const std::shared_ptr<CZAVSprite>& sprite, std::string_view head) {
    YRUtils::SetHeadIcon(sprite.get(), head, 0, 123456789);
  }
  static std::string Save(std::string_view icon, std::string_view content) {
    std::string path = YRUtils::GetLocalHeadIconUrl(icon);
    FileUtil::ReplaceFile(path, content);
    return path;
  }
  // The file has to be complete before the manager hears of it. The run afterwards gives it time
  // to read the picture and hand it out.
  void Arrive(std::string_view icon, int side = 60) {
    const std::string path = Save(icon, "");
    IMG_SavePNG(MakeSurface(side, side).get(), path.c_str());
    icons.OnDownloadEnded(path);
    Run(20ms);
  }
  /// Those under way.
  static int Downloads() { return The<HttpClient>().GetOpenRequests(); }
};

}  // namespace

TEST_F(HeadIconsTest, HeadsThatNeedNoDownload) {
  const auto sprite = Row();
  // No head, an unknown number and a prefix without a number all fall back to the placeholder.
  for (const char* head : {"", "0", "s_999999", "s_"}) {
    Show(sprite, head);
    EXPECT_EQ(sprite->GetPicturePath(), girl);
  }
  Show(sprite, "s_2001");
  EXPECT_EQ(sprite->GetPicturePath(), "MIRELOT_M_RES/image/card/role/head/2001_h.jpg");
  EXPECT_EQ(Downloads(), 0);
}

TEST_F(HeadIconsTest, AHeadNeverLeavesItsFolder) {
  // The name becomes part of a file path, so after "u_" just digits will do. "u_1/../../x" would
  // otherwise point outside the folder, and "u_12a" is refused by the same rule.
  for (const char* head : {"u/../../x", "u_1/../../x", "u_", "u_12a", "user"}) {
    const auto sprite = Row();
    Show(sprite, head);
    EXPECT_EQ(sprite->GetPicturePath(), girl) << head;
    // A refused name must not leave an entry in the settings either.
    EXPECT_EQ(The<Settings>().GetString(head), "") << head;
  }
  EXPECT_EQ(Downloads(), 0);
}

TEST_F(HeadIconsTest, OneDownloadServesAllWhoWait) {
  // Three sprites wait for the same head, and one request serves them.
  const auto first = Row(), second = Row(), gone = Row();
  for (const auto& sprite : {first, second, gone}) Show(sprite, "u_5");
  EXPECT_EQ(Downloads(), 1);
  EXPECT_EQ(first->GetPicturePath(), girl);

  gone->RemoveFromParent();  // the node itself ends with the test's last hold on it
  Arrive("u_5");
  const std::string path = YRUtils::GetLocalHeadIconUrl("u_5");
  EXPECT_EQ(first->GetPicturePath(), path);
  EXPECT_EQ(second->GetPicturePath(), path);

  // Later it is there at once, until somebody deletes it.
  const auto later = Row();
  Show(later, "u_5");
  EXPECT_EQ(later->GetPicturePath(), path);
  // The settings still say that the file exists, so the file itself has to be looked for. Missing,
  // it is downloaded again.
  std::filesystem::remove(path);
  Show(later, "u_5");
  EXPECT_EQ(later->GetPicturePath(), girl);
  EXPECT_EQ(Downloads(), 1);
}

TEST_F(HeadIconsTest, ALatePictureDoesNotPaintTheWrongPlayer) {
  const auto sprite = Row();
  Show(sprite, "u_5");
  // The sprite now belongs to another player, so u_5 no longer has a claim on it.
  Show(sprite, "s_2001");
  Arrive("u_5");
  EXPECT_EQ(sprite->GetPicturePath(), "MIRELOT_M_RES/image/card/role/head/2001_h.jpg");

  Show(sprite, "u_6");
  Show(sprite, "u_7");
  // The answers come in the opposite order. What counts is the last head asked for, not the last
  // to arrive.
  Arrive("u_7");
  Arrive("u_6");
  EXPECT_EQ(sprite->GetPicturePath(), YRUtils::GetLocalHeadIconUrl("u_7"));

  Show(sprite, "u_8");
  // This changes the picture without telling the head icon code, which has to notice on arrival
  // that the sprite shows something else.
  sprite->SetSpriteFilePathRelative("MIRELOT_M_RES/image/card/monster/1003.png");  // no player any more
  Arrive("u_8");
  EXPECT_EQ(sprite->GetPicturePath(), "MIRELOT_M_RES/image/card/monster/1003.png");
}

// There is nothing to expect here but that no ended sprite is touched. The first sprite is
// destroyed, the second loses its screen, and both are still on the waiting list for u_5.
TEST_F(HeadIconsTest, SpritesAndScreensMayEndBeforeTheirPictureComes) {
  auto row = Row();
  Show(row, "u_5");
  row->RemoveFromParent();
  row.reset();
  Show(Row(), "u_5");
  ZAVLogicUtil::CloseLogicNow(screen.get());
  Arrive("u_5");
}

TEST_F(HeadIconsTest, AFailedDownloadWaitsForTheNextRun) {
  const auto sprite = Row();
  Show(sprite, "u_5");
  icons.OnDownloadEnded("fail");
  Show(sprite, "u_5");
  // The failure is remembered for this run, so showing the player again starts no second request.
  EXPECT_EQ(Downloads(), 1);
  YRHeadIconManager nextRun;
  // The failure was not written to the settings, so a new run is free to try again.
  EXPECT_EQ(nextRun.CheckHeadIconExist("u_5"), "");
}

TEST_F(HeadIconsTest, AFileThatIsNoPictureIsAFailedDownload) {
  const auto sprite = Row();
  Show(sprite, "u_5");
  // The download itself went well, but the content is a web page. The manager finds out when it
  // reads the file; it then deletes it and treats the head as failed, without another try in this
  // run.
  const std::string path = Save("u_5", "<html>Welcome to the Grand Hotel</html>");
  icons.OnDownloadEnded(path);
  Run(20ms);
  EXPECT_EQ(sprite->GetPicturePath(), girl);
  EXPECT_FALSE(FileUtil::CheckFileExistWithFullPath(path));
  Show(sprite, "u_5");
  EXPECT_EQ(Downloads(), 0);

  // One that an earlier run took for a picture is downloaded again.
  Save("u_6", "<html>Welcome to the Grand Hotel</html>");
  // The settings vouch for a file that is no picture. This run has not asked for it yet, so it
  // gets one download.
  icons.SetHeadIconExist("u_6", "exist");
  Show(sprite, "u_6");
  Run(10ms);
  EXPECT_EQ(sprite->GetPicturePath(), girl);
  EXPECT_EQ(Downloads(), 1);
  Arrive("u_6");
  EXPECT_EQ(sprite->GetPicturePath(), YRUtils::GetLocalHeadIconUrl("u_6"));
}

TEST_F(HeadIconsTest, APictureFarLargerThanAHeadIsNone) {
  const auto sprite = Row();
  Show(sprite, "u_5");
  // A side of 1024 is the largest accepted; one more and the picture is refused.
  Arrive("u_5", 1025);
  EXPECT_EQ(sprite->GetPicturePath(), girl);
  Show(sprite, "u_6");
  Arrive("u_6", 1024);
  EXPECT_EQ(sprite->GetPicturePath(), YRUtils::GetLocalHeadIconUrl("u_6"));
}

TEST_F(HeadIconsTest, HeadsThatNobodySeesForAMonthGo) {
  const auto sprite = Row();
  const auto isThere = [](std::string_view icon) {
    return FileUtil::CheckFileExistWithFullPath(YRUtils::GetLocalHeadIconUrl(icon));
  };
  const auto passDays = [](int days) {
    The<Clock>().SetDate(The<Clock>().Date() + Clock::Milliseconds{days} * 24 * 60 * 60 * 1000);
  };
  for (const char* head : {"u_5", "u_6"}) {
    Show(sprite, head);
    Arrive(head);
  }
  passDays(20);
  {
    YRHeadIconManager nextRun;
    // Reading a head renews its date. On day 40 u_5 has gone unseen for 40 days and u_6 for 20, so
    // just u_5 is past the month.
    nextRun.Read("u_6");  // as when it is to be shown
    Run(20ms);
  }
  passDays(20);
  // The old heads are cleared away as a manager starts, and their settings go with the files.
  YRHeadIconManager lastRun;
  EXPECT_FALSE(isThere("u_5"));
  EXPECT_EQ(The<Settings>().GetString("u_5"), "");
  EXPECT_TRUE(isThere("u_6"));
  EXPECT_EQ(lastRun.CheckHeadIconExist("u_6"), "exist");
}

TEST_F(HeadIconsTest, TheServerSpreadsPlayersOverFolders) {
  YRCacheManager::GetLoginInfoModel().UpdateData({{"conn_web", "http://web"}, {"g_serverid", "7"}});
  // The folders come from the player's number: 123456789 / 500 is 246913, which is 493 * 500 +
  // 413. The 7 in front is the server.
  EXPECT_EQ(YRUtils::GetServerHeadIconUrl("u_5", 123456789),
            "http://web/GameConfig/dynData/user/7/0/493/413/123456789/u_5.jpg");
}
