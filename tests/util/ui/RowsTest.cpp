/*
 * Checks rows whose look depends on the player: what is met, ready, received, locked or hidden. A
 * test writes the player's state into the shared cache models, hangs a row, calls the function
 * that fills it and reads the parts back. Many tests run a table of cases through one row, so they
 * also show that a later fill undoes an earlier one. The last tests cover rows without parts,
 * cells outside of lists, and messages placed in a plain node.
 */
#include "data/cache/YRRoleCacheModel.h"
#include "data/cache/YRVipCacheModel.h"
#include "data/config/Levels.h"
#include "data/config/Rewards.h"
#include "define/Values.h"
#include "engine/nodes/CZAVBtn.h"
#include "engine/nodes/CZAVFormatLabel.h"
#include "tests/FakeScreens.h"
#include "tests/util/ui/CellTest.h"
#include "util/chat/YRChatWhisperManager.h"
#include "util/ui/AwardCells.h"
#include "util/ui/rows/ArenaRows.h"
#include "util/ui/rows/FamilyRows.h"
#include "util/ui/rows/MailRows.h"
#include "util/ui/rows/PlayerRows.h"
#include "util/ui/rows/RaidChapters.h"
#include "util/ui/rows/RankTitles.h"
#include "util/ui/rows/StoryRows.h"
#include "util/ui/rows/VipRows.h"
#include "util/ui/StyledNodes.h"
#include "util/ui/TextLabels.h"

using namespace YRUIUtils;

/// Rows whose parts depend on what the player is and has.
struct RowsTest : CellTest {
  // A reference to the shared model and not a copy: what a test writes here is what the row
  // functions read.
  YRRoleCacheModel& role = YRCacheManager::GetRoleInfoModel();
};

TEST_F(RowsTest, WhatAFamilyTaskStillNeeds) {
  role.table.attr.yl = 4200;
  const LeagueAssignment open{1, "G_4", 0}, done{1, "", 0};
  // A need is a kind, its details and an amount, split by underscores. Silver is measured by what
  // the role owns, so i_5000 stays unmet at 4200 even with finished progress, and i_4000 is met
  // without any. For G the progress holds what is still missing: "G_4" out of 10 shows 6/10, an
  // empty string shows 10/10, and no progress at all shows 0/10. Finished progress does not meet
  // the need for pets (k) either.
  const struct {
    const char* need;
    const LeagueAssignment* progress;
    const char* shown;
    bool isMet;
  } tasks[]{{"i_5000", &done, "Silver  4200/5000", false},
            {"i_4000", nullptr, "Silver  4200/4000", true},
            {"G_3_10", nullptr, "Examiners of grade 3+  0/10", false},
            {"G_3_10", &open, "Examiners of grade 3+  6/10", false},
            {"G_3_10", &done, "Examiners of grade 3+  10/10", true},
            {"k_4_1203_2", &done, "Pets to spare  0/2", false},
            {"K_9_2", nullptr, " to spare  0/2", false},
            {"w_2", &done, "Wish tree watered  2/2", true}};
  for (const auto& task : tasks) {
    // A new label for each task, so no text of the previous one can pass for this one's.
    CZAVFormatLabel line;
    EXPECT_EQ(SetFormatLabelConfigByLeagueTask(line, task.need, task.progress), task.isMet) << task.need;
    EXPECT_EQ(line.GetShownText(), task.shown);
  }
}

TEST_F(RowsTest, RewardsForLevels) {
  role.table.attr.lv = 20;
  role.table.received_levelup_reward = {"5", "30"};
  CZAVNode& row = Hang("datagrid_levelup_activity", 600);
  CZAVBtn& button = *PartOf<CZAVBtn>(row, "btn_receive");
  // Two awards, so the second slot is shown and the third hidden.
  RewardRow reward{11, "20", "A_5,D_1004_2", 1, "", "", ""};
  UpdateLevelUpRewardNode(row, reward);
  EXPECT_TRUE(Shows(row, "datagrid_award_2"));
  EXPECT_FALSE(Shows(row, "datagrid_award_3"));
  // Only the first element spells out its type and the others take it over. With the role at level
  // 20, the rewards for 20 and 19 can be claimed and the one for 21 cannot. Level 30 has to stay
  // last for the title check after the loop.
  for (const auto& [level, isReady] : {std::pair{"20", true}, {"21", false}, {"19", true}, {"30", false}}) {
    reward.stype = level;
    ResetBtnStatusOfLevelUpRewardNode(button, reward);
    EXPECT_EQ(button.IsEnabled(), isReady) << level;
  }
  // Level 30 is above the role's 20 but is listed as received, and that wins: the button says so
  // instead of merely being closed.
  EXPECT_EQ(button.GetTitle(), "Received");
}

TEST_F(RowsTest, RanksInTheArena) {
  role.table.wuju_info.rank = 12;
  // A smaller rank is better. From 5 to 2 is a rise of 3, shown in label_red; from 9 to 15 is a
  // fall of 6, shown in label_green. Rank 12 is the player's own and gets no button, which the
  // table marks with an empty string.
  const struct {
    int rank, last;
    const char *arrow, *rise, *fall, *button;
  } opponents[]{{2, 5, "exam_dir_up.png", "3", "", "Challenge"},
                {15, 9, "exam_dir_down.png", "", "6", "Look"},
                {12, 12, "", "", "", ""},
                {40, 0, "", "", "", "Look"},  // who had no rank yet has not fallen
                {0, 0, "", "", "", "Challenge"}};
  // Counts a hidden part as empty, whatever text it may still hold.
  const auto shown = [](CZAVNode& row, std::string_view part) {
    return Shows(row, part) ? TextOf(row, part) : "";
  };
  for (const auto& one : opponents) {
    CZAVNode& row = Hang("data_grid_arena_challenge", 600);
    const ArenaOpponent opponent{{.name = "Bao"}, one.rank, one.last, "", {}};
    UpdateChallengelistInfoNode(row, &opponent);
    // Ranks 1 to 3 show a medal in place of digits. All others, rank 0 included, show the digits,
    // so exactly one of the two parts is visible.
    const bool hasMedal = one.rank >= 1 && one.rank <= 3;
    EXPECT_EQ(Shows(row, "spt_rank"), hasMedal) << one.rank;
    EXPECT_NE(Shows(row, "atlas_label_rank_nums"), hasMedal) << one.rank;
    // One part serves both directions and only its picture changes, so exam_dir_up also carries
    // the arrow that points down. exam_dir_eq appears when there is no arrow.
    EXPECT_EQ(Shows(row, "exam_dir_up") ? PictureOf(row, "exam_dir_up") : "", one.arrow);
    EXPECT_EQ(Shows(row, "exam_dir_eq"), *one.arrow == 0);
    EXPECT_EQ(shown(row, "label_red"), one.rise);
    EXPECT_EQ(shown(row, "label_green"), one.fall);
    EXPECT_EQ(Shows(row, "btn_right"), *one.button != 0);
  }
}

TEST_F(RowsTest, GiftsOfTheShop) {
  YRCacheManager::GetVipCacheModel().table.level = 3;
  YRCacheManager::GetVipCacheModel().table.giftReceivedLevelTable = {2};
  CZAVNode& row = Hang("datagrid_first_charge", 600);
  CZAVBtn& claim = *PartOf<CZAVBtn>(row, "btn_get_reward");
  // Boils the two buttons down to one word. Exactly one of them may be visible: a hidden claim
  // button means received, and a visible one is ready or closed depending on whether it is
  // enabled.
  const auto state = [&] {
    EXPECT_NE(claim.GetIsVisible(), Shows(row, "btn_gift_received"));
    return !claim.GetIsVisible() ? "received" : claim.IsEnabled() ? "ready" : "closed";
  };
  // Zero is closed, a positive mark is ready, and a negative one is received.
  for (const auto& [mark, expected] :
       {std::pair{0, "closed"}, {3, "ready"}, {-1, "received"}, {-2, "received"}}) {
    role.table.firstChargeIden = mark;
    SetFirstChargeNodeInfo(row);
    // The states are C strings, so they are compared by content; EXPECT_EQ would compare their
    // addresses.
    EXPECT_STREQ(state(), expected) << mark;
  }
  EXPECT_EQ(TextOf(row, "lbl_1"), "A companion of five stars");
  // The player has VIP level 3 and has taken the gift of level 2. Level 4 is out of reach, and
  // level 0 is closed although 0 is below 3.
  for (const auto& [level, expected] :
       {std::pair{0, "closed"}, {2, "received"}, {3, "ready"}, {4, "closed"}}) {
    SetVipLevelGiftStatus(row, level);
    EXPECT_STREQ(state(), expected) << level;
  }
}

TEST_F(RowsTest, DescriptionsOfVipLevels) {
  // An & becomes a line break, while real line breaks are kept. Of the twelve parts in the last
  // case only the first ten are shown.
  for (const auto& [level, description, shown] :
       {std::tuple{1, "a&b&c", "a\nb\nc"},
        {5, "a\nb", "a\nb"},
        {5, "", ""},
        {2, "1&2&3&4&5&6&7&8&9&10&11&12", "1\n2\n3\n4\n5\n6\n7\n8\n9\n10"}}) {
    VipRow vip;
    vip.vip = level;
    vip.desc = description;
    CZAVNode& row = Hang("datagrid_vip_config", 600);
    ShowVipLevel(row, vip);
    EXPECT_EQ(TextOf(row, "fb_content"), shown);
  }
}

TEST_F(RowsTest, WhoWhispers) {
  const auto line = std::make_shared<YRChatModel>();
  line->content = "official_1";
  // The last line carries no time of its own, which reads as "Just now", and its content is a code
  // that must appear as "[Bow]".
  WhisperConversation bao{7, "Bao", 1, 5, "", 1, 5, {line}};
  CZAVNode& row = Hang("datagrid_whisper_item", 600);
  SetWhisperDataGridByTable(row, &bao);
  EXPECT_EQ(TextOf(row, "lbl_content"), "[Bow]");
  EXPECT_EQ(TextOf(row, "lbl_time"), "Just now");
  EXPECT_TRUE(Shows(row, "datagrid_new_chat"));
  EXPECT_FALSE(Shows(row, "lbl_none"));
}

TEST_F(RowsTest, TitlesOfTwoPictures) {
  // A title is two numbers joined by an underscore, with one picture for each.
  EXPECT_EQ(CreateGuanpinTitleNode("1001_2001")->GetChildren().size(), 2u);
  const auto widthOf = [](std::string_view title) {
    return CreateGuanpinTitleNode(title)->GetContentSize().width;
  };
  EXPECT_LT(widthOf("1001_2004"), widthOf("1007_2103")) << "no gap between short words";
  // One number, three numbers or something that is not a number gives a node without children,
  // never a null pointer, so the result can be used without a check.
  for (const char* text : {"", "1001", "1_2_3", "../a_1"})
    EXPECT_TRUE(CreateGuanpinTitleNode(text)->GetChildren().empty()) << text;
}

TEST_F(RowsTest, OnlyAnOpenChapterCanBePlayedAnew) {
  using namespace YRDefine;
  CZAVNode& cell = Hang("datagrid_raid_chapter");
  const struct {
    int state;
    bool isLocked, isFinished, canRepeat;
  } chapters[]{{raidState::lock, true, false, false},
               {raidState::current, false, false, true},
               {raidState::success, false, true, true},
               {99, false, true, true}};  // nothing changes
  for (const auto& one : chapters) {
    SetStateInRaidChapterNode(cell, one.state);
    EXPECT_EQ(Shows(cell, "sprite_lock"), one.isLocked) << one.state;
    EXPECT_EQ(Shows(cell, "sprite_finish"), one.isFinished);
    EXPECT_EQ(Shows(cell, "btn_single_refresh"), one.canRepeat);
    // Hiding the button is not enough; it must also stop taking touches.
    EXPECT_EQ(PartOf(cell, "btn_single_refresh")->GetIsRespondTouch(), one.canRepeat);
  }
}

TEST_F(RowsTest, MayLackAnyOfTheirParts) {
  // Built bare instead of from a style, so it has none of the parts the functions look for. They
  // must neither fail nor create what is missing.
  CZAVDataGrid row(std::make_shared<CZAVModel>());
  ShowMail(row, {});
  ShowStoryLine(row, {.text = "Is that your goose?", .speakerIcon = "1001", .face = "3"});
  UpdateLevelUpRewardNode(row, {11, "5", "A_5000", 1, "", "", ""});
  EXPECT_TRUE(row.GetChildren().empty());
  log.clear();  // it tells of each part
}

TEST_F(RowsTest, CellsOutsideOfLists) {
  const auto screen = OpenFake("Garden");
  int taps = 0;
  // The handler is registered on the screen, not on the cell. The tap reaches it only because the
  // new node is tied to the screen passed to CreateNodeByNode.
  screen->RegisterMessageFunc("btn_add_friend", MFT_Click, [&taps] { ++taps; });
  // An assertion and not an expectation, since without the cell there is no button to tap.
  ASSERT_TRUE(CreateNodeByNode("datagrid_leaguememberlist_item", *screen->GetView(), *screen));
  Tap("btn_add_friend");
  EXPECT_EQ(taps, 1);
  EXPECT_FALSE(CreateNodeByNode("no such style", *screen->GetView(), *screen));
  log.clear();  // it tells of the style
}

TEST_F(RowsTest, SystemMessagesInPlaceOfWhatANodeHolds) {
  CZAVNode node;
  node.SetContentSize({300, 40});
  // Each call must replace the node's child, which the count of 1 proves. The returned reference
  // belongs to that child, so use it only before the next call.
  const auto fill = [&](std::string_view message, TextAlign align) -> CZAVNode& {
    CreateOneLineSystemMsgInNode(node, message, align);
    EXPECT_EQ(node.GetChildren().size(), 1u);
    return *node.GetChildren().back();
  };
  CZAVNode& centred = fill("2001#Bao", TextAlign::Centre);
  EXPECT_EQ(centred.GetShownText(), "Bao joined the family.");
  // Half of the node's width of 300. Positions refer to the middle of the label, which is why the
  // left-aligned one below stands at half its own width.
  EXPECT_EQ(centred.GetPositionX(), 150);
  CZAVNode& left = fill("2001#Bao", TextAlign::Left);
  EXPECT_FLOAT_EQ(left.GetPositionX(), left.GetContentSize().width / 2);
  CZAVNode& tooLong = fill("2001#The Most Serene Lady of the Western Gardens", TextAlign::Left);
  // A message that is too wide is scaled down to the node's width: one of 400 would get a scale of
  // 0.75.
  EXPECT_FLOAT_EQ(tooLong.GetContentSize().width * tooLong.GetScale(), 300);
  EXPECT_EQ(fill("1#Bao", TextAlign::Left).GetShownText(), "");  // an unknown message

  const std::string values[]{"Bao"};
  const auto label = CreateFormatLabelByWordId(node, 2001, values, 100, 200);
  // The 200 passed in is the top edge of the label. With a height of 40, its middle would lie at
  // 180.
  EXPECT_FLOAT_EQ(label->GetPositionY() + label->GetContentSize().height / 2, 200);
}
