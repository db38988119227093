/*
 * Checks the top and bottom bars on a plain scene of their own, with fake screens in place of the
 * real ones. Buttons are tapped and the front view is compared, so only the way to a screen is
 * tested and not the screen. For the displays the tests write into the cached models and then
 * raise the update event, without which the bars would keep their old texts.
 */
#include "common/ScreenStack.h"
#include "data/cache/YRLeagueCacheModel.h"
#include "data/cache/YRRankCacheModel.h"
#include "data/cache/YRStrengthAndEnergyCacheModel.h"
#include "data/cache/YRVipCacheModel.h"
#include "data/config/Levels.h"
#include "define/Events.h"
#include "define/Features.h"
#include "define/Views.h"
#include "engine/nodes/CZAVLabel.h"
#include "engine/nodes/CZAVProgressBar.h"
#include "engine/nodes/CZAVSprite.h"
#include "engine/nodes/PartOf.h"
#include "framework/lists/ZAVListLogicExtend.h"
#include "module/achievement/Doors.h"
#include "module/arena/Doors.h"
#include "module/bag/Doors.h"
#include "module/family/Doors.h"
#include "module/flowers/Doors.h"
#include "module/mail/Doors.h"
#include "module/mainscene/BottomBar.h"
#include "module/ranking/Doors.h"
#include "module/settings/Doors.h"
#include "module/team/PlayerTeam.h"
#include "module/wardrobe/Doors.h"
#include "tests/FakeScreens.h"
#include "tests/GameTest.h"
#include "tests/module/mainscene/SceneWithBars.h"

namespace {

namespace View = YRDefine::UIView;

struct BarsTest : GameTest {
  // The order of these members matters: the scene creates the menu, so it has to be opened before
  // the menu can be found.
  ZAVUILogicExtend* scene = OpenSceneWithBars();
  ZAVListLogicExtend* menu = FindLogic<ZAVListLogicExtend>("YRMainSceneMeneLogic");
  YRRoleCacheModel& role = YRCacheManager::GetRoleInfoModel();

  BarsTest() {
    YRUtils::AttachTop(scene);
    YRUtils::AttachBottom(scene);
  }
  ~BarsTest() override { Library<Layouts>().OnFilesArrived(); }  // the next test has the real ones

  // Reads the label inside the given meter, since each meter has its own part called "lbl".
  std::string MeterText(std::string_view meter) { return PartOf<CZAVLabel>(Find(meter), "lbl")->GetString(); }
};

TEST_F(BarsTest, EachButtonLeadsToItsScreen) {
  // Opens the arena by level; a player below it would not get there with btn_arena.
  role.UpdateLvNum(YRDefine::FunctionsOpenedByLevel::YR_Arena_Rank);
  const struct {
    std::string_view button;
    YRDefine::View view;
    // Buttons with false lay their screen over the others instead of replacing them.
    bool closesOthers = true;
  } cases[]{{"btn_team", View::lineup},          {"btn_bag", View::bag},
            {"btn_friend", View::friends},       {"btn_mall", View::mall},
            {"btn_message", View::mail},         {"btn_rank", View::rank},
            {"btn_arena", View::UIArena},        {"btn_achievement", View::achievement},
            {"btn_config", View::config},        {"btn_fashion", View::UIRoleClothMain, false},
            {"btn_flower", View::flower, false}, {"node_role_head", View::roleinfo, false}};
  for (const auto& one : cases) {
    SCOPED_TRACE(one.button);
    YRUtils::BackToMainLogic();
    Run(20ms);
    FakeView(one.view);
    const auto other = OpenFake("Other");
    other->GetView()->SetIsRespondTouch(false);  // lies beside the bars
    // The menu scrolls, and a button outside its visible part could not be tapped. Buttons that
    // are not in the menu are not found here and need no scrolling.
    if (const NodePtr button = menu->FindNode(one.button)) menu->GetMoveView().Reveal(*button, false);
    Tap(one.button);
    Run(20ms);
    EXPECT_EQ(FrontView(), one.view);
    // Checks that the other screen is marked for closing exactly when the button is meant to
    // replace it.
    EXPECT_EQ(other->GetWaitForDestroy(), one.closesOthers);
  }
  // The bar goes home before the screen that has it closes.
  YRUtils::AttachBottom(The<LiveLogics>().Front());
  Tap("btn_home");
  Run(20ms);
  EXPECT_EQ(FrontView(), "Bars");
}

TEST_F(BarsTest, TheFamilyButtonLeadsWhereThePlayerStands) {
  FakeViews({View::camp_select, View::league_select, View::league_root});
  // Each row fails one check later than the row before: level, then camp, then family. The first
  // row has a camp and a family, so only the level can hold it back.
  const int opening = YRDefine::FunctionsOpenedByLevel::YR_League;
  const struct {
    int level, camp, family;
    std::string_view view;
  } cases[]{{opening - 1, 1, 7, "Bars"},
            {opening, 0, 7, View::camp_select},
            {opening, 2, 0, View::league_select},
            {opening, 2, 7, View::league_root}};
  for (const auto& one : cases) {
    role.UpdateLvNum(one.level);
    YRCacheManager::GetLeagueCacheModel().SetCampId(one.camp);
    YRCacheManager::GetLeagueCacheModel().SetLeagueId(one.family);
    // The handler is called directly, so the result depends on the three values and not on where
    // the button lies.
    FindLogic<BottomBar>(YRDefine::Logic::common_bottom)->OnBtnLeagueClicked();
    EXPECT_EQ(FrontView(), one.view);
  }
}

TEST_F(BarsTest, TheTopBarShowsThePlayer) {
  auto& rank = Find<CZAVSprite>("spt_rank");
  const std::string before = MeterText("progress_exp");
  role.table.attr.exp = 5;
  // Level 0 stands for a role that has not arrived, so the 5 points of experience must not show.
  role.UpdateLvNum(0);
  Raise(YRDefine::Event::updateRoleAttrInfoEvent);
  EXPECT_EQ(MeterText("progress_exp"), before) << "nothing is known yet";

  const auto& levels = ModelManager::GetJsonModel(YRDefine::JSON::level_exp);
  role.table.accountInfo.roleName = "Lady Wen";
  role.UpdateLvNum(3);
  Raise(YRDefine::Event::updateRoleAttrInfoEvent);
  EXPECT_TRUE(Sees("Lady Wen"));
  EXPECT_EQ(MeterText("progress_exp"), fmt::format("5/{}", levels[3].exp));
  EXPECT_EQ(rank.GetPicturePath(), "") << "no rank is known";

  // Levels run without gaps, so the last one that has a successor in no row is the top.
  int top = 3;
  while (levels.Find(top + 1)) ++top;
  role.UpdateLvNum(top);
  role.table.attr.officer_rank = 4;
  // Taken before the gender is set, to prove that the portrait changes with the event and not only
  // when the scene opens.
  const std::string anybody = Find<CZAVSprite>("sprite_head").GetPicturePath();
  role.table.attr.gender = 0;
  Raise(YRDefine::Event::updateRoleAttrInfoEvent);
  EXPECT_NE(Find<CZAVSprite>("sprite_head").GetPicturePath(), anybody) << "the role came after the scene";
  // There is no next level to fill the bar for, so it shows as full; the role still has only 5
  // points.
  EXPECT_EQ(MeterText("progress_exp"), fmt::format("{0}/{0}", levels[top].exp));
  EXPECT_EQ(rank.GetPicturePath(), "title_rank_4_0.png");

  // The VIP level is kept in two models, and both are set so that they agree.
  YRCacheManager::GetVipCacheModel().table.level = 6;
  role.table.attr.vip_level = 6;
  Raise(YRDefine::Event::updateRoleAttrInfoEvent);
  EXPECT_EQ(MeterText("node_fight"), fmt::format("0/{}", role.GetMaxEnergyValue()));
  EXPECT_EQ(Find<CZAVSprite>("spt_vip").GetPicturePath(), "MIRELOT_M_RES/image/vip/VIP_6_mainpage.png");
}

TEST_F(BarsTest, TheVipBadgeOpensTheShopOnce) {
  FakeView(View::mall);
  // The shop opens with a delay. The second tap falls into it and must not open another shop.
  Tap("spt_vip");
  Run(50ms);
  Tap("spt_vip");
  EXPECT_EQ(FrontView(), "Bars");
  Run(500ms);
  EXPECT_EQ(FrontView(), View::mall);
  // The scene and one shop; a second shop would make three.
  EXPECT_EQ(The<LiveLogics>().All().size(), 2u);
}

TEST_F(BarsTest, TheMenuCountsWhatWaits) {
  // The badge adds up what waits in the activities: 2 + 1 = 3.
  role.UpdateActivityPartakeInfo({.zhuanpan = 2, .signIn = 1});
  Raise(YRDefine::Event::updateRoleAttrInfoEvent);
  EXPECT_EQ(PartOf<CZAVLabel>(Find("datagrid_activity_notify"), "lbl_message_num")->GetString(), "3");
  role.UpdateActivityPartakeInfo({});
  Raise(YRDefine::Event::updateRoleAttrInfoEvent);
  // With a sum of 0 the badge is hidden altogether instead of showing a zero.
  EXPECT_FALSE(player.Find("datagrid_activity_notify"));
}

}  // namespace
