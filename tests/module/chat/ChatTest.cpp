#include "data/cache/YRVipCacheModel.h"
#include "engine/nodes/CZAVCheckBox.h"
#include "engine/nodes/CZAVLabel.h"
#include "engine/nodes/CZAVTextField.h"
#include "framework/lists/ZAVDataListLogicExtend.h"
#include "framework/TouchDispatcher.h"
#include "module/bag/Doors.h"
#include "module/chat/ChatScreen.h"
#include "module/chat/Doors.h"
#include "module/family/Views.h"
#include "protocol/requests/Chat.h"
#include "tests/PalaceTest.h"
#include "util/chat/RecentEmoticons.h"
#include "util/chat/YRChatManager.h"
#include "util/chat/YRChatWhisperManager.h"
#include "util/screens/Jumps.h"
#include "util/server/Connections.h"

namespace {

using namespace YRDefine::ChatListType;

struct ChatScreenTest : PalaceTest {
  /// In the palace, with the chat server at the other end.
  void EnterCourt() {
    Enter();
    Run(5s);
    // A failed ASSERT leaves only this helper; the test that called it still goes on.
    ASSERT_EQ(server.Count(500), 1);
  }
  void OpenChat() {
    EnterCourt();
    Tap("node_content");
    Run(300ms);
  }
  void Say(std::string_view line) {
    Type("text_input", line);
    Tap("btn_send");
    Run(200ms);
  }
  // Pushes all lines before any time passes, so the list has to take them in one go. Hear, by
  // contrast, gives every line its own 50 ms.
  void HearAtOnce(std::initializer_list<std::string_view> lines, std::string_view speaker = "Wen",
                  int channel = 501) {
    for (const std::string_view line : lines)
      server.PushChat(channel, I32(1000), U8(0), Text("s_2001"), U8(1), U8(3), Text(speaker), I32(7), U8(1),
                      I32(9), U8(0), Text(""), Text(""), I16(1002), Text(line));
    Run(50ms);
  }
  void Hear(std::string_view line, std::string_view speaker = "Wen", int channel = 501) {
    HearAtOnce({line}, speaker, channel);
  }
  // The ChatListType values double as the numbers in the tab buttons' names.
  void OpenTab(int tab) {
    Tap("btn_tab_" + std::to_string(tab));
    Run(200ms);
  }
  // Dereferences what it finds, so the list must already have been made: a tab's list is asked for
  // after its tab was opened.
  static ZAVDataListLogicExtend& List(std::string_view name = YRDefine::Logic::chat_all_list) {
    return *FindLogic<ZAVDataListLogicExtend>(name);
  }
  std::string Typed() { return Find<CZAVTextField>("text_input").GetString(); }
};

// Writing.

TEST_F(ChatScreenTest, ATalkGoesOnAfterEnter) {
  OpenChat();
  Type("text_input", "Tea?");
  TouchDispatcher().EditKey(EditKey::Enter, false, false);
  Run(500ms);
  EXPECT_TRUE(Sees("Tea?"));
  // No tap on the field comes before this: it must have kept the focus after Enter.
  TouchDispatcher().Text("Now");
  EXPECT_EQ(Typed(), "Now");
}

TEST_F(ChatScreenTest, ALineGoesToTheTabsChannelAndComesBack) {
  OpenChat();
  // That nothing was sent here is proved by the count of one further down.
  Say("");
  EXPECT_TRUE(Sees("Write something first"));
  Say("Tea, anybody?");
  EXPECT_EQ(Sent(501), Text("Tea, anybody?"));
  EXPECT_TRUE(Sees("Tea, anybody?"));
  EXPECT_EQ(Typed(), "");
  Tap("btn_send");
  EXPECT_EQ(server.Count(501), 1) << "the second tap has nothing to say";

  // Level 9 is one short of what speaking needs. The world is changed behind the client's back, so
  // both states are pushed to make it notice.
  server.world.Get<Practice::Player>().level = 9;
  server.world.Get<Practice::Player>().family = 0;
  server.PushState(3003);
  server.PushState(3040);
  Run(50ms);
  Say("I am small");
  EXPECT_TRUE(Sees("from level 10"));
  EXPECT_EQ(server.Count(501), 1);

  OpenTab(league);
  EXPECT_EQ(player.Find("btn_send"), nullptr) << "she has no family";
}

TEST_F(ChatScreenTest, WhatIsWrittenStaysWhileNobodyHearsIt) {
  OpenChat();
  server.chat.Close();
  Run(100ms);
  // The field is emptied only for a line that could go out; this one has to stay for another try.
  Say("Hello?");
  EXPECT_TRUE(Sees("Nobody can hear you"));
  EXPECT_EQ(Typed(), "Hello?");
  OpenTab(whisper);
  Type("tfd_player_name", "Old Hu");
  Tap("btn_query");
  // With nobody to answer, a loading animation would have no reply to end it.
  EXPECT_FALSE(YRUtils::IsShowLoadingAnimation());

  server.chat.Open();
  // The client tries again by itself within this time; the second login proves it.
  Run(32s);
  EXPECT_EQ(server.Count(500), 2);
  OpenTab(all);
  Say("There you are");
  EXPECT_TRUE(Sees("There you are"));
}

TEST_F(ChatScreenTest, ALineTooLongToBeSentStays) {
  OpenChat();
  const std::string line(40'000, 'a');
  Say(line);
  EXPECT_TRUE(Sees("too long to say at once"));
  // Compared in full: the field may neither lose the line nor cut it.
  EXPECT_EQ(Typed(), line);
}

// Reading.

TEST_F(ChatScreenTest, WhoReadsFurtherUpIsOnlyToldOfNewLines) {
  OpenChat();
  for (int i = 1; i <= 12; ++i) Hear("line " + std::to_string(i));
  Run(500ms);
  EXPECT_TRUE(Sees("line 12"));
  List().MovePageToTop();
  // She is not at the end, so the list stays where it is and a tip names the speaker and the line.
  Hear("a new one");
  EXPECT_TRUE(Sees("line 1") && !Sees("line 12"));
  EXPECT_TRUE(Find("node_chat_tip").GetIsVisible() && Sees("Wen: a new one"));
  Picture("chat-tip");
  Tap("node_chat_tip");
  Run(300ms);
  EXPECT_TRUE(Sees("a new one"));
  EXPECT_EQ(player.Find("node_chat_tip"), nullptr);
  // Up at the top again: her own line must bring her down, where another's would only raise the
  // tip.
  List().MovePageToTop();
  Say("mine");
  Run(500ms);
  EXPECT_TRUE(Sees("mine")) << "who speaks sees it";
}

TEST_F(ChatScreenTest, FollowsATalkInWhichTwoSpeakAtOnce) {
  OpenChat();
  for (int i = 1; i <= 12; ++i) Hear("line " + std::to_string(i));
  Run(500ms);
  // The second and third line come before the list has moved on to the first. That must not be
  // taken for a reader who has scrolled up.
  HearAtOnce({"Who took my fan?", "Not I.", "Nor I."});
  Run(700ms);
  EXPECT_TRUE(Sees("Nor I."));
  EXPECT_EQ(player.Find("node_chat_tip"), nullptr);
}

TEST_F(ChatScreenTest, FollowsLongLinesAndOnesOwn) {
  OpenChat();
  for (int i = 1; i <= 12; ++i) Hear("line " + std::to_string(i));
  std::string story;
  // Twelve times 34 letters make 408 a line, so these rows are far higher than the short ones and
  // the end moves a long way at once.
  for (int i = 0; i < 12; ++i) story += "the cook has lost his spoon again ";
  HearAtOnce({story + "1", story + "2", story + "3"});
  Run(2s);
  Hear("Poor cook");
  Run(2s);
  EXPECT_TRUE(Sees("Poor cook"));

  List().MovePageToTop();
  Run(50ms);
  Say("My own words");
  Run(2s);
  EXPECT_TRUE(Sees("My own words"));
}

TEST_F(ChatScreenTest, TheNewestLineStandsAboveTheRowToWriteIn) {
  EnterCourt();
  for (int i = 1; i <= 12; ++i) Hear("line " + std::to_string(i));
  Tap("node_whisper_count");  // where nobody is chosen yet, there is no such row
  Run(300ms);
  OpenTab(all);
  const ScrollView& lines = List().GetMoveView();
  // If everything fitted, both offsets would be 0 and the next check would prove nothing.
  EXPECT_GT(lines.GetMaxOffset(), 0);
  EXPECT_EQ(lines.GetOffset(), lines.GetMaxOffset());
}

TEST_F(ChatScreenTest, ALineThatCameBeforeItsTabWasOpenedStandsThereOnce) {
  OpenChat();
  // Arrives before the family list exists. Opening the tab must take it from what was kept and not
  // add it a second time.
  Hear("Soup for the family!", "Wen", 503);
  OpenTab(league);
  EXPECT_TRUE(Sees("Soup for the family!"));
  EXPECT_EQ(List(YRDefine::Logic::chat_league_list).GetRowsCount(), 1);
}

TEST_F(ChatScreenTest, AThousandLinesTakeNoMoreRoomThanTheLatest) {
  OpenChat();
  for (int i = 1; i <= 1000; ++i) Hear("line " + std::to_string(i));
  Run(500ms);
  EXPECT_TRUE(Sees("line 1000"));
  // Old rows are dropped, so the list stays bounded, yet at least a hundred of the latest remain
  // to scroll through.
  EXPECT_LE(List().GetRowsCount(), 200);
  EXPECT_GE(List().GetRowsCount(), 100);
}

TEST_F(ChatScreenTest, NobodyWritesMarkupOrPictures) {
  OpenChat();
  // Markup in the name and in the line must be shown as text; the bracket appears as its
  // full-width twin.
  Hear("<img src=\"x.png\"></img>", "<b>Wen");
  // Begins like the name of a face, such as official_1, but names none. It must stay text, and so
  // must the one with a path in it.
  Hear("official_x");
  Hear("official_../../secret");
  EXPECT_TRUE(Sees("official_x") && Sees("official_../../secret") && Sees("＜img"));
  Tap("btn_quit");
  Hear("still here");
  bool hasRolledBy = false;
  // Looks every second, as the line is only in sight while it rolls by and others may go first.
  for (int second = 0; second < 60 && !hasRolledBy; ++second) {
    Run(1s);
    hasRolledBy = Sees("still here");
  }
  EXPECT_TRUE(hasRolledBy);
}

TEST_F(ChatScreenTest, ARollingLineRestsBehindAWindow) {
  EnterCourt();
  Hear("still here");
  // Holding the node itself lets the test ask it for its parent and actions after it has left the
  // screen.
  const NodePtr line = FindLogic<ZAVUILogicExtend>(YRDefine::Logic::chat_roll)->FindNode("fb_content");
  // Gives how far the line moved to the left in that time; 0 means that it rests.
  const auto wayIn = [&](auto time) {
    const float start = line->GetPosition().x;
    Run(time);
    return start - line->GetPosition().x;
  };
  EXPECT_GT(wayIn(500ms), 0);
  // Another window covers the palace: the line must stop, then go on from there once the window is
  // gone.
  Open(YRDefine::UIView::league_create);
  EXPECT_EQ(wayIn(500ms), 0);
  YRUtils::BackToMainLogic();
  Run(100ms);
  EXPECT_GT(wayIn(500ms), 0);
  Run(60s);
  EXPECT_EQ(line->GetParent(), nullptr) << "it rolls by once";
  EXPECT_EQ(line->GetRunningActions(), 0);
}

// Emoticons.

TEST_F(ChatScreenTest, FacesAreForThoseWhoMayMakeThem) {
  server.world.Get<Practice::Player>().vipLevel = 0;
  server.world.Get<Practice::Player>().officerRank = 5;
  OpenChat();
  Tap("btn_expression");
  Run(100ms);
  Tap("datagrid_expression", 3);
  Run(300ms);
  EXPECT_TRUE(Sees("This face is for VIPs"));
  Tap("btn_cancel");
  Run(300ms);
  EXPECT_EQ(Typed(), "");
  Tap("node_3");
  Run(100ms);
  // These faces are sent with the tap itself, without the text field, and the last one is
  // remembered.
  Tap("datagrid_expression_new", 1);
  Run(200ms);
  EXPECT_EQ(Sent(501), Text("official_1"));
  EXPECT_EQ(YRFileUtils::getRecentlyExpression(), "official_1");
  Hear("x");
  // The code !3 is cut out, which leaves both spaces around it, while !15 goes out as written and
  // is not read as !1 and a 5.
  Type("text_input", "so !3 true !15");
  Tap("btn_send");
  Run(200ms);
  EXPECT_EQ(Sent(501), Text("so  true !15"));
}

TEST_F(ChatScreenTest, ARefusedBubbleIsNotTicked) {
  OpenChat();
  OpenTab(4);
  server.Refuse(1018, 101);
  Tap("btn_check");
  Run(200ms);
  EXPECT_EQ(Sent(1018), I16(1003));
  // The tick follows the server's reply, not the tap: after a refusal the first box keeps it, and
  // only the allowed request moves it to the second.
  EXPECT_TRUE(Find<CZAVCheckBox>("btn_check", 1).GetIsSelected());
  EXPECT_FALSE(Find<CZAVCheckBox>("btn_check", 2).GetIsSelected());
  server.TakeOrder("allow 1018");
  Tap("btn_check");
  Run(200ms);
  EXPECT_TRUE(Find<CZAVCheckBox>("btn_check", 2).GetIsSelected());
  EXPECT_EQ(Role().GetBubbleId(), 1003);
}

// Whispers.

TEST_F(ChatScreenTest, APrivateConversation) {
  OpenChat();
  OpenTab(whisper);
  EXPECT_TRUE(Sees("Nobody has whispered yet"));
  // Her own name, which must be turned down.
  Type("tfd_player_name", "Lan Yue");
  Tap("btn_query");
  EXPECT_TRUE(Sees("Talking to yourself"));
  Type("tfd_player_name", "Old Hu");
  Tap("btn_query");
  Run(200ms);
  Tap("btn_view");
  Run(100ms);
  Say("Good evening!");
  EXPECT_EQ(Sent(502), (Bytes{Text("Old Hu"), Text("Good evening!")}));
  Run(3s);
  // Her line and the answer that came within the three seconds. It counts as read because the
  // conversation is open.
  EXPECT_EQ(List("YRWhisperChatListLogic").GetRowsCount(), 2);
  EXPECT_EQ(YRChatWhisperManager::GetNotReadedWhisperChatNum(), 0);

  OpenTab(all);
  Say("and this too");
  // The one public line is this one: the chosen partner must not take over what is written under
  // another tab.
  EXPECT_EQ(server.Count(501), 1) << "not the partner alone";
  OpenTab(whisper);
  EXPECT_NE(player.Find("btn_send"), nullptr);
  Tap("btn_hide");
  Run(3s);
  EXPECT_EQ(player.Find("btn_send"), nullptr);
  EXPECT_EQ(YRChatWhisperManager::GetNotReadedWhisperChatNum(), 0);
  Tap("btn_delete");
  Run(300ms);
  EXPECT_TRUE(Sees("your conversation with Old Hu"));  // the rows move when somebody whispers
  Tap("btn_ok");
  Run(300ms);
  EXPECT_TRUE(Sees("Nobody has whispered yet"));
}

TEST_F(ChatScreenTest, PartnersKeepTheirRowsWhateverHappens) {
  OpenChat();
  // Sent past the screen, so the partner is known before the whisper tab is first opened.
  YRBridge::SendWhisper_502("Old Hu", "psst");
  Run(3s);
  OpenTab(whisper);
  // A weak pointer, so that the test does not keep the cell alive itself. It expires if the pushed
  // state makes the list build its rows anew.
  const auto cell = List("YRWhisperObjListLogic").GetDataGridByIndex(0)->weak_from_this();
  server.PushState(3003);
  Run(100ms);
  EXPECT_FALSE(cell.expired());
}

TEST_F(ChatScreenTest, ATalkGoesOnWithANewConnection) {
  OpenChat();
  Say("What a lovely evening");
  FindLogic<ChatVisit>(YRDefine::Logic::chat)->WhisperTo("Su Min");
  Say("Hello");
  Run(3s);
  server.chat.Cut();
  // Time for the client to notice the cut and log in again by itself.
  Run(35s);
  ASSERT_EQ(server.Count(500), 2);
  EXPECT_TRUE(Sees("Hello"));
  Say("Still there?");
  OpenTab(all);
  EXPECT_TRUE(Sees("What a lovely evening"));
  OpenTab(whisper);
  EXPECT_TRUE(Sees("Hello") && Sees("Still there?"));
  // Opens the chat afresh: the lines and partners must outlive the screen that showed them.
  YRUtils::OpenFromMainScene(YRDefine::UIView::chat);
  Run(300ms);
  EXPECT_TRUE(Sees("What a lovely evening"));
  OpenTab(whisper);
  EXPECT_TRUE(Sees("Su Min"));
}

TEST_F(ChatScreenTest, AllPartnersAreListedAfterATalk) {
  OpenChat();
  OpenTab(whisper);
  for (const char* partner : {"Old Hu", "Su Min"}) {
    Type("tfd_player_name", partner);
    Tap("btn_query");
    Run(400ms);
    Tap("btn_view");
    Run(400ms);
    Say("Good evening!");
    Run(3s);
    Tap("btn_hide");
    Run(400ms);
  }
  EXPECT_TRUE(Sees("Old Hu") && Sees("Su Min"));
  EXPECT_FALSE(Sees("Just now"));
}

TEST_F(ChatScreenTest, EachPartnerHasLinesOfTheirOwn) {
  OpenChat();
  OpenTab(whisper);
  const auto talkTo = [this](std::string_view partner) {
    Type("tfd_player_name", partner);
    Tap("btn_query");
    Run(400ms);
    Tap("btn_view");
    Run(400ms);
  };
  talkTo("Old Hu");
  Say("The willows are green");
  Tap("btn_hide");
  Run(3s);  // he answers
  talkTo("Plum Rain");
  EXPECT_FALSE(Sees("The willows are green"));
  Say("Are you at the pond?");
  Tap("btn_hide");
  Run(3s);
  talkTo("Old Hu");
  // The answer came while the conversation was hidden and has to be there when it is opened again.
  EXPECT_TRUE(Sees("The willows are green") && Sees("There you are!"));
  EXPECT_FALSE(Sees("Are you at the pond?"));
}

TEST_F(ChatScreenTest, TheProfileCardOpensAConversation) {
  EnterCourt();
  // Set before the chat opens, as it has to know from the start that a private talk is wanted.
  YRUtils::AddParam(YRDefine::Param::is_private_chat, true);
  Open(YRDefine::UIView::chat);
  FindLogic<ChatVisit>(YRDefine::Logic::chat)->WhisperTo("Su Min");
  Run(100ms);
  EXPECT_TRUE(Sees("Su Min") && Sees("Only the two of you"));
  Say("Hello");
  EXPECT_EQ(Sent(502), (Bytes{Text("Su Min"), Text("Hello")}));

  // The card is opened over a running talk with Su Min, so its button must change the partner, not
  // just show the tab.
  YRUtils::OpenInteractLogic("Mei", FindLogic<ZAVLogicExtend>(YRDefine::Logic::chat));
  Run(300ms);
  Tap("btn_whisper");
  Run(300ms);
  Say("Still there?");
  EXPECT_EQ(Sent(502), (Bytes{Text("Mei"), Text("Still there?")}));
}

// The roll.

TEST_F(ChatScreenTest, UnreadWhispersAreCountedBelowEveryPage) {
  EnterCourt();
  Open(YRDefine::UIView::bag);
  YRBridge::SendWhisper_502("Old Hu", "psst");
  Run(3s);
  EXPECT_EQ(Find<CZAVLabel>("lbl_message_num").GetShownText(), "2");
  // The count works as a door from any page: the bag closes and the chat opens at the whispers,
  // not at its first tab.
  Tap("node_whisper_count");
  Run(300ms);
  EXPECT_FALSE(IsOpen("YRBagRootLogic"));
  EXPECT_EQ(FindLogic<ChatScreen>(YRDefine::Logic::chat)->GetCurChatListType(), whisper);
}

TEST_F(ChatScreenTest, WhispersThatCameBesideAnotherTabAreListed) {
  OpenChat();
  OpenTab(whisper);
  EXPECT_TRUE(Sees("Nobody has whispered yet"));
  OpenTab(all);
  // The whisper list has already been shown empty, so it must be refreshed when its tab is opened
  // again.
  YRBridge::SendWhisper_502("Old Hu", "psst");
  Run(3s);
  EXPECT_TRUE(Sees("!")) << "on the tab";
  OpenTab(whisper);
  EXPECT_FALSE(Sees("Nobody has whispered yet"));
  EXPECT_TRUE(Sees("Old Hu"));
}

TEST_F(ChatScreenTest, OnlyAFamilyHearsTheFamily) {
  OpenChat();
  OpenTab(league);
  EXPECT_NE(player.Find("btn_send"), nullptr);
  constexpr int expelled = 4;
  // The news comes while the family tab is open; the button has to go without a change of tab.
  server.Push(3044, U8(expelled), U8(0), I32(0), Text(""));
  Run(300ms);
  EXPECT_EQ(player.Find("btn_send"), nullptr);
}

TEST_F(ChatScreenTest, AChatServerThatComesLateIsWaitedFor) {
  // Closed before she enters, so that the very first attempt to connect fails.
  server.chat.Close();
  Enter();
  // Looks ten times a second, so that even a brief false greeting would be caught.
  for (int i = 0; i < 50; ++i) {
    Run(100ms);
    ASSERT_FALSE(Sees("The court can hear you."));
  }
  EXPECT_EQ(server.Count(500), 0);
  server.chat.Open();
  Run(32s);
  EXPECT_EQ(server.Count(500), 1);
}

TEST_F(ChatScreenTest, ARefusedLoginIsOnlyToldOnTheStrip) {
  server.Refuse(500, 101);
  EnterCourt();
  EXPECT_TRUE(Sees("The court is not listening"));
  Run(60s);
  // A server that says no is not asked again, unlike one that cannot be reached. Refused requests
  // are counted too, which is why EnterCourt still finds its one login.
  EXPECT_EQ(server.Count(500), 1);
}

}  // namespace
