/*
 * Fills rows and cells of the interface with sample records and ends each test with one named
 * Picture call. There are no expectations here: the samples are chosen to strain the layout, with
 * very short, very long, huge, empty and absent values side by side. The fixture first gives the
 * shared role a name, rank and level, since some rows depend on who is looking. A test then hangs
 * a node by its style name and passes it to the function that fills it.
 */
#include "data/cache/YRRoleCacheModel.h"
#include "data/config/Levels.h"
#include "data/config/Rewards.h"
#include "define/Values.h"
#include "engine/nodes/CZAVBtn.h"
#include "engine/nodes/CZAVFormatLabel.h"
#include "engine/nodes/CZAVSprite.h"
#include "engine/nodes/PartOf.h"
#include "platform/texts/CZAVHtmlHelpler.h"
#include "tests/GalleryTest.h"
#include "util/chat/YRChatWhisperManager.h"
#include "util/ui/AwardCells.h"
#include "util/ui/rows/ArenaRows.h"
#include "util/ui/rows/ChatRows.h"
#include "util/ui/rows/FamilyRows.h"
#include "util/ui/rows/MailRows.h"
#include "util/ui/rows/PlayerRows.h"
#include "util/ui/rows/RaidChapters.h"
#include "util/ui/rows/StoryRows.h"
#include "util/ui/rows/VipRows.h"

using namespace YRUIUtils;

namespace {

constexpr const char* longText =
    "Nine hundred rooms, one teapot and a goose at the gate: whoever finds the fourth carp of the lotus pond "
    "before the drums beat twice may keep the lantern, the boat and my very best umbrella.";
constexpr const char* longName = "The Most Serene Lady of the Western Gardens";

// The role set up here decides what some rows show. Level 20, for instance, makes the level
// rewards for 5 and 8 reached and the one for 100 not, and chat lines from "Lady Wen" carry the
// role's own name.
struct GalleryOfRows : GalleryTest {
  GalleryOfRows() {
    auto& role = YRCacheManager::GetRoleInfoModel().table;
    role.accountInfo.roleName = "Lady Wen";
    role.attr.officer_rank = 7;
    role.attr.lv = 20;
    The<EmoticonRule>().on = true;
  }
  CZAVNode& HangRow(std::string_view style) { return Hang(style, 600); }

  // The line itself picks the style of its row, so the same line has to go to both calls; a row
  // hung for one line may lack the parts another needs.
  void Show(const YRChatModel& line) { ShowChatLine(HangRow(StyleOfChatLine(line)), line); }
  // Gives every named speaker the same rank and meili_sender, so that lines differ only in what a
  // test sets on purpose.
  static YRChatModel Line(std::string_view name, std::string_view content, std::int16_t bubble) {
    YRChatModel line;
    line.roleName = name;
    line.content = content;
    line.bubble_id = bubble;
    line.rank = 3;
    line.meili_sender = 700;
    return line;
  }
};

}  // namespace

TEST_F(GalleryOfRows, Chat) {
  // Built without Line, because a system message has no speaker, bubble or rank to show. Its
  // content carries font markup for a change of colour in the middle of the text.
  YRChatModel palace;
  palace.type = YRDefine::ChatType::system;
  palace.content = "The drums are beating! <font color=\"#a4261e\">The beast</font> is at the gate.";
  Show(palace);

  // The most crowded case: a long name, a title of two pictures, a VIP level and a camp must share
  // the head of the row, above a text that needs several lines.
  YRChatModel guide = Line(longName, longText, 1005);
  guide.title_normal_send = "1001_2001";
  guide.vipLevel = 12;
  guide.campId = 2;
  guide.roleType = 2;
  Show(guide);
  Show(Line("Bao", "Tea?", 1002));
  // Content of this form is a code and not text to print; RowsTest sees "official_1" come out as
  // "[Bow]" in the whisper list.
  Show(Line("Bao", "official_7", 1002));
  Picture("chat");
}

TEST_F(GalleryOfRows, OwnChat) {
  YRChatModel own = Line("Lady Wen", "Coming! !12 Keep a cup warm for me.", 1001);
  own.sex = 1;
  own.vipLevel = 3;
  Show(own);
  // The same record goes on to a second row, so the VIP level of 3 stays while the sex, text and
  // title change.
  own.sex = 0;
  own.content = longText;
  own.title_normal_send = "1001_2001";
  Show(own);
  Show(Line("Lady Wen", "official_7", 1001));
  Picture("own-chat");
}

TEST_F(GalleryOfRows, Story) {
  // Covers two lines without a speaker, one speaker on each side, the right one with a face as
  // well, and last a line with every field at its default.
  for (const StoryLine& line :
       {StoryLine{"Evening. Somebody has forgotten a lantern on the roof.", true}, StoryLine{longText, true},
        StoryLine{"Is that your goose?", false, SpeakerSide::Left, "1001"},
        StoryLine{longText, false, SpeakerSide::Right, "1002", "1"}, StoryLine{}})
    ShowStoryLine(HangRow(StyleOfStoryLine(line)), line);
  Picture("story");
}

TEST_F(GalleryOfRows, Mail) {
  // The third text is a message number with its values, split by #, in the form that RowsTest
  // turns into a sentence. The last record is wholly default, so the row must cope with having
  // nothing to show.
  for (const YRBridge::MailRecord& mail :
       {YRBridge::MailRecord{1, false, 0, "", "The kitchen sends its regards, and cakes.", 1, 0, 1, "A_1000"},
        YRBridge::MailRecord{2, true, 0, longName, longText, 3, 0, 2, ""},
        YRBridge::MailRecord{3, true, 0, "", "3007#0#Bao", 2, 5, 0, ""}, YRBridge::MailRecord{}})
    ShowMail(HangRow("datagrid_mail"), mail);
  Picture("mail");
}

TEST_F(GalleryOfRows, Players) {
  const auto last = std::make_shared<YRChatModel>(Line("Bao", longText, 1002));
  last->time = 1'700'000'000;
  // Both conversations hold the same shared last line, so the rows differ only in the partner's
  // data.
  const WhisperConversation bao{7, "Bao", 1, 5, "", 1, 5, {last}}, ling{0, longName, 0, 6, "", 0, 0, {last}};
  // The null pointer asks for a row without a conversation. It needs the cast because all elements
  // of the braced list must have one type for the loop to deduce it.
  for (const WhisperConversation* one : {&bao, &ling, static_cast<const WhisperConversation*>(nullptr)})
    SetWhisperDataGridByTable(HangRow("datagrid_whisper_item"), one);
  for (const char* name : {"Bao", longName}) {
    CZAVNode &opponent = HangRow("datagrid_wuju_challenge"),
             &candidate = HangRow("datagrid_nonsuch_promotion_bet");
    // Both styles take their head, family and gender from the same three functions; only the calls
    // after this loop are particular to one of them.
    for (CZAVNode* row : {&opponent, &candidate}) {
      UpdateDataGrid_HeadDataGrid(*row, {.name = name, .vipLevel = 5, .campId = 1, .level = 88});
      // This compares pointers, which works because the loop's list holds longName itself. Long
      // player and family names thus never meet in one row: Bao gets the long family name, and the
      // long-named lady gets an empty one.
      UpdateDataGrid_FamilyName(*row, name == longName ? "" : longName);
      UpdateDataGrid_SetGender(*row, name == longName);
    }
    UpdateDataGrid_AttackDataGrid(opponent, {1'234'567, 2'345'678});
    UpdateDataGrid_RenownDataGrid(candidate, 3, 1200);
    SetText(candidate, "lbl_place", 128);
  }
  Picture("players");
}

TEST_F(GalleryOfRows, Awards) {
  // Awards are separated by commas, so these rows hold three, five and none. The five differ in
  // kind and in the length of their numbers.
  for (const RewardRow& reward :
       {RewardRow{11, "5", "A_5000,D_1041_1,D_1004_2", 1, "", "", ""},
        RewardRow{11, "100", "C_1001_1_1,E_123456789,D_1041_1000,D_1319_1,D_1_1", 1, "", "", ""},
        RewardRow{11, "8", "", 1, "", "", ""}}) {
    CZAVNode& row = HangRow("datagrid_levelup_activity");
    UpdateLevelUpRewardNode(row, reward);
    // Filling the row and setting its button are separate steps, and the button needs the reward
    // as well, since its state depends on the reward's level.
    ResetBtnStatusOfLevelUpRewardNode(*PartOf<CZAVBtn>(row, "btn_receive"), reward);
  }
  SetAwardDataGridByAward(Hang("award_cell"), "D_1041_100");
  Set_ActityGridInfoHandler(Hang("award_slot"), "MIRELOT_M_RES/image/icon/yueka.jpg", "30 Yuanbao");
  Picture("awards");
}

TEST_F(GalleryOfRows, Family) {
  // The second member has figures of 2'000'000'000, just below 2'147'483'647, the largest signed
  // 32-bit number, to show the widest text such a value can need.
  const YRBridge::FamilyMember wen{1, "Lady Wen", 36, 0, 1, 123456, 100, 0, 0, 0, "", 4},
      ling{2, longName, 100, 1, 9, 2'000'000'000, 2'000'000'000, 0, 0, 0, "", 15};
  SetLeagueMemberNode(HangRow("datagrid_leaguememberlist_item"), wen);
  SetLeagueMemberNode(HangRow("datagrid_leaguememberlist_item"), ling);
  SetLeagueNewMemberNode(HangRow("datagrid_leaguenewmemberlist_item"), ling);
  // The events go from one with no message, through one whose message names an award, to one with
  // the long name in both the record and the message.
  for (const YRBridge::FamilyEvent& happened :
       {YRBridge::FamilyEvent{1, 1'700'000'000, "Bao", "", "", 1, 0, "", 0, 0, 0, "", 0},
        YRBridge::FamilyEvent{1, 1'700'000'000, longName, "", "2003#Bao#A_5000", 1, 0, "", 0, 0, 0, "", 0},
        YRBridge::FamilyEvent{5, 0, "", longName, "2102#" + std::string(longName) + "#1#Bao", 1, 0, "", 0, 0,
                              1, "", 9}})
    SetLeagueEventInfoNode(HangRow("datagrid_leagueeventlist_item"), happened);
  Picture("family");
}

TEST_F(GalleryOfRows, Arena) {
  YRCacheManager::GetRoleInfoModel().table.wuju_info.rank = 12;
  // Against the own rank of 12 these are a better rank, a worse one and the player's own. The
  // first rose by 5 - 2 = 3 places, the second fell by 12345 - 9 = 12336, and the third did not
  // move.
  const ArenaOpponent opponents[] = {
      {{.name = "Bao", .campId = 1, .level = 40}, 2, 5, "Lotus", {120, 180}},
      {{.name = longName, .vipLevel = 15, .level = 120}, 12345, 9, longName, {1'234'567, 2'345'678}},
      {{.name = "Lady Wen", .level = 20}, 12, 12, "", {0, 90}}};
  for (const ArenaOpponent& opponent : opponents)
    UpdateChallengelistInfoNode(HangRow("data_grid_arena_challenge"), &opponent);
  // The row also accepts a null opponent, so a place in the list may be left without one.
  UpdateChallengelistInfoNode(HangRow("data_grid_arena_challenge"), nullptr);
  const YRBridge::DuelOpponent bao{
      .role_name = "Bao", .role_level = 20, .role_money = 99'999, .role_atk_low = 10, .role_atk_high = 20};
  UpdatePKPlayerInfoNode(HangRow("datagrid_plunder_player"), &bao, false);
  Picture("arena");
}

TEST_F(GalleryOfRows, Shop) {
  SetFirstChargeNodeInfo(HangRow("datagrid_first_charge"));
  // Both levels must have a row in vip_config, as the result of the lookup is dereferenced at
  // once.
  for (const int level : {1, 13})
    ShowVipLevel(HangRow("datagrid_vip_config"),
                 *ModelManager::GetJsonModel(YRDefine::JSON::vip_config).GetVipConfigModelByLevel(level));
  Picture("shop");
}

TEST_F(GalleryOfRows, Raids) {
  using namespace YRDefine;
  for (const int state : {raidState::lock, raidState::current, raidState::success}) {
    CZAVNode& cell = Hang("datagrid_raid_chapter");
    // The two setters below are given only a state and a name, so the test supplies the chapter's
    // picture itself.
    PartOf<CZAVSprite>(cell, "sprite_chapter")
        ->SetSpriteFilePathRelative("MIRELOT_M_RES/image/raid/chapter/1.jpg");
    SetStateInRaidChapterNode(cell, state);
    SetNameInRaidChapterNode(cell, state == raidState::lock ? longName : "The Stolen Teapot");
  }
  Picture("raids");
}
