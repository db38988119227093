/*
 * Feeds hand-built chat packets to YRChatManager and YRChatWhisperManager, then checks the lists
 * they keep and what open screens are told. Fake screens stand in for the chat screen, the rolling
 * lines and an open conversation, and record their calls as text or counts. The fixture's helpers
 * write the packets field by field, so a test names just the values that matter to it. A push
 * takes two paths: into the capped lists, which the tests read back, and to whichever screens are
 * open at that moment.
 */
#include <fmt/format.h>

#include <nlohmann/json.hpp>

#include "data/cache/YRLoginCacheModel.h"
#include "data/cache/YRRoleCacheModel.h"
#include "define/Logics.h"
#include "framework/lists/ZAVDataListLogicExtend.h"
#include "module/chat/ChatRoll.h"
#include "module/chat/ChatScreen.h"
#include "tests/data/StateTest.h"
#include "tests/FakeScreens.h"
#include "util/chat/YRChatWhisperManager.h"

namespace {

using Practice::I16, Practice::I32, Practice::U8, Practice::Text;

// The overrides append to one string, so a single comparison checks content and order across all
// kinds of line.
struct FakeChatScreen final : ZAVUILogicExtend, ChatScreen {
  std::string calls;
  // Tests change this to act as a player who switches tabs; the whisper code asks for it to decide
  // what counts as read.
  int tab = YRDefine::ChatListType::all;
  void OnNewWorldChat(const ChatPtr& line) override { calls += "world " + line->content + ";"; }
  void OnLeagueChat(const ChatPtr& line) override { calls += "family " + line->content + ";"; }
  void OnNewSystemChat(const ChatPtr& line) override { calls += "system " + line->content + ";"; }
  void OnNewGoisChat(const ChatPtr& line) override { calls += "broadcast " + line->content + ";"; }
  void ShowNewMsgIcon(int marked) override { calls += fmt::format("mark {};", marked); }
  int GetCurChatListType() const override { return tab; }
};

// Nothing here ends a roll: once isMove or isMoveTop is set it stays set, as if the first line
// were still moving. That is how a test sees whether a second line waits.
struct FakeChatRoll final : ZAVUILogicExtend, ChatRoll {
  int rolled = 0, rolledTop = 0, unread = 0;
  void CleanScrollHandler() override {}
  void InitChatServer() override {}
  void StartRoll() override { isMove = ++rolled; }
  void StartRollTop() override { isMoveTop = ++rolledTop; }
  void UpdateNotReadWhisperNum() override { unread = YRChatWhisperManager::GetNotReadedWhisperChatNum(); }
};

struct FakeConversation final : ZAVUILogicExtend, WhisperChatList {
  std::string lines;
  void AddMessage(const ChatPtr& line) override { lines += line->content; }
};

struct ChatTest : StateTest {
  // This name decides which side of a whisper is the player, so it has to be set before a packet
  // arrives.
  ChatTest() { YRCacheManager::GetRoleInfoModel().table.accountInfo.roleName = "Me"; }

  // The order and widths must match what the chat managers read. The last number comes back as the
  // line's bubble_id, 1001.
  static Practice::Bytes Sender(const char* name, int vipLevel) {
    return {I32(1000), U8(0),  Text("s_1"), U8(vipLevel), U8(3),       Text(name), I32(7),
            U8(1),     I32(9), U8(2),       Text("1_2"),  Text("3_4"), I16(1001)};
  }
  static void World(const std::string& text) {
    ZAVByteArray push = Body({Sender("Wen", 1), Text(text)});
    YRChatManager::CreateAndPushNewWorldChatModel(push);
  }
  static void System(int id, const char* values) {
    ZAVByteArray push = Body({I16(id), Text(values)});
    YRChatManager::CreateAndPushNewSystemChatModel(push);
  }
  // The receiver's block follows the sender's and differs from it on purpose: head s_2 and VIP
  // level 5 against s_1 and the given level. A test can thus tell from which block a conversation
  // took its data.
  static void Whisper(const char* from, const char* to, const char* text, int vipLevel = 1) {
    ZAVByteArray push = Body({Sender(from, vipLevel), U8(1), Text("s_2"), U8(5), U8(4), I32(8), U8(2),
                              I32(10), U8(0), Text(""), Text(""), I16(1002), Text(to), Text(text)});
    YRChatWhisperManager::CreateAndPushNewWhisperChatModel(push);
  }
  // An empty list gives an empty string, so a message that was not added fails the comparison
  // instead of reading the back of an empty list.
  static std::string LastSystemLine() {
    const auto& lines = YRChatManager::GetSystemChatList();
    return lines.empty() ? "" : lines.back()->content;
  }
};

// The system line and twenty world lines make 21 entries for a rolling list of 20, so the system
// line drops out and "1" comes first. The system list has its own count and still holds it.
TEST_F(ChatTest, EachListKeepsItsTwentyLatestLines) {
  System(1009, "60");
  for (int number = 1; number <= 20; ++number) World(std::to_string(number));
  const auto& rolling = YRChatManager::GetBottomChatList();
  ASSERT_EQ(rolling.size(), 20U);
  EXPECT_EQ(rolling.front()->content, "1");
  EXPECT_EQ(rolling.front()->bubble_id, 1001);
  EXPECT_EQ(YRChatManager::GetSystemChatList().size(), 1U);

  // A copy of the pointer, which keeps the line alive after the list drops it; rolling is a
  // reference and follows the list as it changes.
  const ChatPtr first = rolling.front();
  EXPECT_EQ(YRChatManager::FindNextModel(rolling, first)->content, "2");
  EXPECT_EQ(YRChatManager::FindNextModel(rolling, rolling.back()), nullptr);
  World("21");
  EXPECT_EQ(YRChatManager::FindNextModel(rolling, first)->content, "2");  // it has left the list
  // With 21 added the list runs from "2" to "21". A line that is no longer in it and a null one
  // are both answered with the oldest line, so a roll that fell behind can go on.
  EXPECT_EQ(YRChatManager::FindNextModel(rolling, nullptr)->content, "2");
  // Empties the lists, so there is no oldest line left to fall back on.
  YRChatManager::ctor();
  EXPECT_EQ(YRChatManager::FindNextModel(rolling, first), nullptr);
}

TEST_F(ChatTest, OpenScreensShowALineAtOnce) {
  const auto screen = OpenFake<FakeChatScreen>(YRDefine::Logic::chat);
  const auto roll = OpenFake<FakeChatRoll>(YRDefine::Logic::chat_roll);
  World("hello");
  World("again");
  // The leading # is gone by the time the screen gets the text. Both broadcasts reach the chat
  // screen, yet the broadcast list holds just one line afterwards.
  ZAVByteArray horn = Body({U8(0), Text("#Hear!")}), quiet = Body({U8(0), Text("Psst")});
  YRChatManager::CreateAndPushNewGoisChatModel(horn);
  YRChatManager::CreateAndPushNewGoisChatModel(quiet);
  ZAVByteArray family = Body({Sender("Wen", 1), Text("soup?")});
  YRChatManager::CreateAndPushLeagueChatModel(family);
  EXPECT_EQ(screen->calls, "world hello;world again;broadcast Hear!;broadcast Psst;family soup?;mark 1;");
  EXPECT_EQ(roll->rolled, 1);  // the second line waits for the first
  EXPECT_EQ(roll->rolledTop, 1);
  EXPECT_EQ(YRChatManager::GetGoisChatList().size(), 1U);
  // The open chat screen was told to mark the family tab itself ("mark 1"), so no flag is left
  // behind for a screen opened later.
  EXPECT_FALSE(YRChatManager::GetShowNewLeagueMsgIcon());
}

TEST_F(ChatTest, SystemMessagesFillTheirTemplates) {
  // Values are parted by #. The name's angle brackets come out as full-width signs, so a player
  // cannot put markup into a system line.
  System(1002, "We<b>n#2001|1");
  EXPECT_THAT(LastSystemLine(), testing::StartsWith("We＜b＞n welcomes "));
  YRCacheManager::GetLoginInfoModel().UpdateData({{"g_serverid", "12"}});
  // The first value is a server number. It equals the player's own 12 here, so the name is shown
  // whole; with 13 below, three letters stay and the rest becomes two asterisks.
  System(6001, "12#Wenwen#A_0_1");
  EXPECT_THAT(LastSystemLine(), testing::StartsWith("Wenwen opened"));
  System(6001, "13#Wenwen#A_0_1");
  EXPECT_THAT(LastSystemLine(), testing::StartsWith("Wen** opened"));

  // Shorter than its template, and without one.
  const auto lines = YRChatManager::GetSystemChatList().size();
  // Missing values do not stop a message: the four ids add four lines.
  for (const int id : {1066, 1067, 1068, 6001}) System(id, "");
  EXPECT_EQ(YRChatManager::GetSystemChatList().size(), lines + 4);
  // Called to take away the events so far, so that the check below sees those of message 1065.
  Events();
  System(1065, "");
  EXPECT_THAT(Events(), testing::Contains("bossBattleStartEvent"));
  System(9999, "a#b");
  // The four lines above and the one of 1065 make five; 9999 has no template and adds nothing.
  EXPECT_EQ(YRChatManager::GetSystemChatList().size(), lines + 5);
}

// Conversations are filed under the other person, whether the player wrote or was written to. Here
// the player writes first, so Lin's VIP level and head come from the receiver's block, and no
// notice appears for the player's own words.
TEST_F(ChatTest, WhispersLieWithTheOtherSide) {
  ZAVLogicUtil::OpenLogic(YRDefine::View("UINotification"), nullptr);
  Whisper("Me", "Lin", "hello");
  // The pointer is used after many more whispers, so the manager must not move or replace a
  // conversation while it grows.
  const WhisperConversation* lin = YRChatWhisperManager::GetWhisperDataByRoleName("Lin");
  ASSERT_TRUE(lin);
  EXPECT_EQ(lin->vip_level, 5);
  EXPECT_EQ(lin->headinfo, "s_2");
  EXPECT_TRUE(YRChatWhisperManager::GetShowNewWhisperMsgIcon());
  Run(300ms);
  EXPECT_FALSE(Sees("Lin whispers to you."));

  Whisper("Lin", "Me", "oh!", 6);
  Run(300ms);
  EXPECT_TRUE(Sees("Lin whispers to you."));
  EXPECT_EQ(lin->vip_level, 5);  // as first told
  EXPECT_EQ(YRChatWhisperManager::GetWhisperCount(), 1);
  // Two whispers and 23 more make 25, of which 20 are kept. The unread count stops at 20 as well,
  // though Lin wrote 24 times.
  for (int number = 3; number <= 25; ++number) Whisper("Lin", "Me", "?");
  EXPECT_EQ(lin->chatlist.size(), 20U);
  EXPECT_EQ(YRChatWhisperManager::GetNotReadedWhisperChatNum(), 20);
}

TEST_F(ChatTest, WhatIsInViewIsRead) {
  const auto screen = OpenFake<FakeChatScreen>(YRDefine::Logic::chat);
  const auto roll = OpenFake<FakeChatRoll>(YRDefine::Logic::chat_roll);
  const auto conversation = OpenFake<FakeConversation>("YRWhisperChatListLogic");
  // A whisper counts as read when its sender is the open partner and the chat screen is on the
  // whisper tab. Lin's "a" meets both, Wen's "b" fails the first, so one is unread.
  YRChatWhisperManager::SetOpenPartner("Lin");
  screen->tab = YRDefine::ChatListType::whisper;
  Whisper("Lin", "Me", "a");
  Whisper("Wen", "Me", "b");
  EXPECT_EQ(conversation->lines, "a");
  EXPECT_EQ(roll->unread, 1);
  // The tab is marked for both whispers, also for the one that was read at once.
  EXPECT_EQ(screen->calls, "mark 2;mark 2;");
  screen->tab = YRDefine::ChatListType::all;
  Whisper("Lin", "Me", "c");
  // The open conversation still takes the line, but with another tab in front it stays unread:
  // Wen's and this one make two.
  EXPECT_EQ(conversation->lines, "ac");
  EXPECT_EQ(roll->unread, 2) << "she reads something else now";
}

}  // namespace
