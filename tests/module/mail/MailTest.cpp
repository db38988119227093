/*
 * Checks the mailbox against a practice server whose letters the tests can edit. Letters are put
 * in place first, then the mailbox is opened, a letter is read and one of its buttons is tapped;
 * the tests compare the request, the read mark and the windows left open. What a letter offers
 * depends on its box, its kind and the numbers in its text. A refused request must leave the
 * letter, the ticks or the written text in a state from which the player can try again.
 */
#include <fmt/format.h>

#include <limits>

#include "common/ServerTime.h"
#include "data/cache/YRItemBagCacheModel.h"
#include "framework/lists/ZAVListLogicExtend.h"
#include "module/mail/Doors.h"
#include "module/treasures/Snatch.h"
#include "practice/mail/Mailbox.h"
#include "tests/PalaceTest.h"
#include "util/Fight.h"

namespace {

using Practice::Letter;

struct MailTest : PalaceTest {
  // These are the server's own letters, so a change shows in the client only after it has asked
  // for the list again.
  std::vector<Letter>& Letters() { return server.world.Get<Practice::Mailbox>().letters; }
  void OpenMailbox() { Open(YRDefine::UIView::mail); }
  /// The mail that is read, in a mailbox of its own.
  void Read(Letter letter) {
    // The fixed id is what the expected bodies of 1022, I64(1), rely on.
    letter.id = 1;
    Letters() = {std::move(letter)};
    OpenMailbox();
    // A read and an unread letter have different buttons in the list, and there is only this one
    // letter to tap.
    TapAndWait(Letters()[0].isRead ? "btn_already_deal" : "btn_not_deal");
  }
};

TEST_F(MailTest, AnAwardLandsInPurseAndBag) {
  OpenMailbox();
  // Visiting this tab first gives it a list of its own, loaded while the award was still there. At
  // the end it has to show the award as taken although the award was taken in another tab.
  TapAndWait("btn_tab_3");
  TapAndWait("btn_tab_0");
  const std::int64_t silver = Role().GetYinliangNum();
  TapAndWait("btn_not_deal");
  EXPECT_TRUE(Sees("Steamed Bun"));
  TapAndWait("btn3");
  EXPECT_FALSE(IsOpen("YRMailReadLogic"));
  EXPECT_EQ(Role().GetYinliangNum(), silver + 1000);
  EXPECT_EQ(Sent(1022), I64(1)) << "it is read, too";
  EXPECT_TRUE(Find("sprite_attach_already_download").GetIsVisible());
  TapAndWait("btn_tab_3");
  EXPECT_TRUE(Find("sprite_attach_already_download").GetIsVisible()) << "the other tabs know it";
  EXPECT_TRUE(Find("btn_already_deal").GetIsVisible());
}

TEST_F(MailTest, ANewLetterAppearsInTheOpenMailbox) {
  OpenMailbox();
  auto& list = *FindLogic<ZAVListLogicExtend>(YRDefine::Logic::mail_all_list);
  // The list has to be away from its top before the news comes, since only there does it hold the
  // new letter back.
  list.MovePageToBottom();
  Run(1s);
  Letters().insert(Letters().begin(), {.id = 99, .from = "Mei", .text = "Look up!"});
  // Inserting the letter tells the client nothing; this push does.
  server.Push(3005, U8(0));
  Run(300ms);
  EXPECT_FALSE(Sees("Look up!")) << "who reads further down stays there";
  list.MovePageToTop();
  Run(300ms);
  EXPECT_TRUE(Sees("Look up!"));
}

TEST_F(MailTest, AnEmptyMailboxCanBeTappedWhateverItsPage) {
  const struct {
    // Pages that do not fit an empty list: behind the end, negative, and the smallest int, from
    // which not even 1 can be subtracted without overflow.
    int page, pages;
  } cases[]{{0, 0}, {1, 0}, {7, 0}, {7, 3}, {-700'000, 0}, {std::numeric_limits<int>::min(), 1}};
  for (const auto& [page, pages] : cases) {
    server.Answer(1021, U8(1), U8(0), I16(5), I32(page), I32(pages), I32(0));
    OpenMailbox();
    // Counted after opening, so that only further requests are caught: a page that never fits must
    // not make the list ask on and on.
    const int asked = server.Count(1021);
    Run(2s);
    EXPECT_EQ(server.Count(1021), asked) << page;
    EXPECT_FALSE(YRUtils::IsShowLoadingAnimation());
    EXPECT_TRUE(Sees("No letters.")) << page;
    TapAndWait("btn_quit");
    EXPECT_FALSE(IsOpen("YRMailMultiplexLogic"));
  }
}

TEST_F(MailTest, TickedMailsAreDeletedTogether) {
  OpenMailbox();
  const int unread = Role().GetMailCountNotReaded();
  // Rows count from 1 here, so the first two letters are ticked.
  TapAndWait("btn_check", 1);
  TapAndWait("btn_check", 2);
  TapAndWait("btn_delete");
  EXPECT_TRUE(Sees("There is still a gift"));
  EXPECT_EQ(server.Count(1025), 0);
  TapAndWait("btn_ok");

  // The ticks have outlived the question: this tap takes the one from row 1 away, and the next
  // adds row 3 to row 2, which gives "2_3".
  TapAndWait("btn_check", 1);
  TapAndWait("btn_check", 3);
  server.Refuse(1025, 101);
  TapAndWait("btn_delete");
  EXPECT_EQ(Sent(1025), Text("2_3"));
  EXPECT_EQ(Role().GetMailCountNotReaded(), unread) << "they are still there";
  EXPECT_TRUE(Sees("Come to the pond"));
  server.TakeOrder("allow 1025");
  // The refusal has cleared the ticks, so both rows are ticked anew. If they had stayed, these
  // taps would remove them and nothing would be deleted.
  TapAndWait("btn_check", 2);
  TapAndWait("btn_check", 3);
  TapAndWait("btn_delete");
  EXPECT_EQ(Role().GetMailCountNotReaded(), unread - 2);
  EXPECT_FALSE(Sees("Come to the pond"));
}

TEST_F(MailTest, AllMailsAreTickedAtOnce) {
  // Read letters with gifts can be deleted after a question, while the unread one in the test
  // above could not.
  for (Letter& letter : Letters()) letter.isRead = true;
  OpenMailbox();
  TapAndWait("btn_select_all");
  // Everything is ticked, so this tap takes row 2 out, and 2 is missing from the ids below.
  TapAndWait("btn_check", 2);
  TapAndWait("btn_delete");
  EXPECT_EQ(server.Count(1025), 0) << "there are gifts in some";
  TapAndWait("btn_ok");
  EXPECT_THAT(Sent(1025).raw, testing::HasSubstr("1_3_4_5"));
}

TEST_F(MailTest, EachMailLeadsWhereItSays) {
  // Each row gives a letter, the titles of its visible buttons from left to right, the button to
  // tap and the request it must send. Where 1022 is expected, the button answers nothing and only
  // marks the letter as read. The text is split at #, and its first number tells what the letter
  // is about.
  const struct {
    Letter letter;
    const char *titles, *button;
    int request;
    Bytes body;
  } cases[]{
      {{.kind = 2, .text = "3008##Mei"}, "Refuse Accept", "btn1", 1137, Text("Mei")},
      {{.kind = 2, .text = "3008##Mei"}, "Refuse Accept", "btn2", 1131, Text("Mei")},
      {{.box = 3, .kind = 2, .from = "Gao", .text = "3008##Mei"}, "Close Answer", "btn1", 1022, I64(1)},
      {{.kind = 9, .from = "Mei", .text = "3009##Mei"}, "Refuse Accept", "btn1", 1354, {U8(2), Text("Mei")}},
      {{.kind = 9, .from = "Mei", .text = "3009##Mei"}, "Refuse Accept", "btn2", 1354, {U8(1), Text("Mei")}},
      {{.kind = 34, .text = "3010#1#Plum Court#Lady Wen#3"},
       "Refuse Accept",
       "btn2",
       1380,
       {I32(3), Text("Lady Wen")}},
      {{.box = 2, .kind = 4, .text = "3002#1#Gao#1105"},
       "Let it go Strike back",
       "btn2",
       1182,
       {Text("Gao"), I16(1105)}},
      {{.box = 2, .kind = 4, .text = "3002#0#Gao#1105"}, "Close", "btn3", 1022, I64(1)},
      {{.kind = 2, .text = "3008##Mei", .isRead = true}, "Close", "btn3", 1022, I64(1)},
      {{.box = 3, .from = "Mei", .text = "Hello!"}, "Close Answer", "btn1", 1022, I64(1)},
      {{.box = 3, .kind = 5, .from = "Mei", .text = "Hello!"}, "Close Answer", "btn1", 1022, I64(1)},
  };
  for (const auto& one : cases) {
    Read(one.letter);
    std::string titles;
    // Find gives nothing for a hidden button, so the joined titles also prove which buttons are
    // missing.
    for (const char* button : {"btn1", "btn2", "btn3"})
      if (const auto node = player.Find(button)) titles += (titles.empty() ? "" : " ") + node->GetShownText();
    EXPECT_EQ(titles, one.titles) << one.letter.text;
    TapAndWait(one.button);
    EXPECT_EQ(Sent(one.request), one.body) << one.letter.text;
    EXPECT_TRUE(Letters()[0].isRead);
    EXPECT_FALSE(IsOpen("YRMailReadLogic"));
    // Closes the mailbox, so that the next Read loads its letter from the server instead of
    // finding the old list.
    YRUtils::BackToMainLogic();
    Run(100ms);
  }
}

TEST_F(MailTest, AQuestionStaysUntilTheServerHasTakenTheAnswer) {
  const struct {
    Letter letter;
    const char* button;
    int request;
  } cases[]{{{.kind = 2, .text = "3008##Mei"}, "btn1", 1137},
            {{.kind = 2, .text = "3008##Mei"}, "btn2", 1131},
            {{.kind = 9, .from = "Mei", .text = "3009##Mei"}, "btn2", 1354},
            {{.kind = 34, .text = "3010#1#Plum Court#Lady Wen#3"}, "btn2", 1380}};
  for (const auto& one : cases) {
    Read(one.letter);
    // Refused only after the letter is open, so that the button itself meets the refusal.
    server.Refuse(one.request, 102);
    TapAndWait(one.button);
    EXPECT_TRUE(Sees("That cannot be done")) << one.request;
    // Marking the letter as read before the answer was taken would remove its buttons, and the
    // question could not be answered any more.
    EXPECT_FALSE(Letters()[0].isRead) << one.request;
    server.TakeOrder(fmt::format("allow {}", one.request));
    TapAndWait(one.button);
    EXPECT_TRUE(Letters()[0].isRead) << one.request;
    EXPECT_FALSE(IsOpen("YRMailReadLogic")) << one.request;
    YRUtils::BackToMainLogic();
    Run(3s);
  }
}

TEST_F(MailTest, APlayersLetterRefusesNothingInHerReadersName) {
  // These are the two kinds whose refusal sends 1137 and 1354 when the letter is a real question.
  for (const std::uint8_t posesAs : {2, 9}) {
    Read({.box = 3, .kind = posesAs, .from = "Gao", .text = "3008##Mei"});
    TapAndWait("btn1");
    EXPECT_FALSE(IsOpen("YRMailReadLogic"));
  }
  EXPECT_EQ(server.Count(1137) + server.Count(1354), 0);
}

TEST_F(MailTest, RevengeIsPlayedOverTheMailbox) {
  Enter();
  for (const std::string_view victim : {"Lady Zhao", "Lady Wen", "Lady Wen"}) {
    Read({.box = 2, .kind = 4, .text = fmt::format("3002#1#{}#6303", victim)});
    TapAndWait("btn2");
    EXPECT_TRUE(IsOpen("YRFightLogic"));
    // Long enough for the battle to play to its end and close by itself, leaving its result open.
    Run(60s);
    EXPECT_FALSE(IsOpen("YRFightLogic"));
    EXPECT_FALSE(Sees("Snatch again"));
    TapAndWait("btn_close_fight");
    EXPECT_TRUE(IsOpen("YRMailMultiplexLogic"));
    // A fight state left behind would outlive the battle and reach the next round of this loop.
    EXPECT_FALSE(YRUtils::GetFightState());
    YRUtils::BackToMainLogic();
    Run(100ms);
  }
  EXPECT_EQ(server.Count(1182), 3);
  EXPECT_EQ(server.Count(1173), 3) << "each battle is shown once";
  // Three battles bring this item only once.
  EXPECT_EQ(YRCacheManager::GetItemBagDataModel().GetItemCount(6303), 1);
}

TEST_F(MailTest, RevengeAsksBeforeItEndsATruce) {
  Read({.box = 2, .kind = 4, .text = "3002#1#Lady Wen#6303"});
  // Sent after the login done by Read. The server's clock is in milliseconds and the packet in
  // seconds, so the truce ends a minute from now.
  server.Push(3019, List8({{I16(4), I32(YRUtils::GetCurrServerTime() / 1000 + 60), U8(1), Text("")}}));
  Run(50ms);
  TapAndWait("btn2");
  EXPECT_TRUE(Sees("under a truce"));
  // Nothing is sent until the question is confirmed, because the attack would end the truce.
  EXPECT_EQ(server.Count(1182), 0);
  TapAndWait("btn_ok");
  EXPECT_EQ(server.Count(1182), 1);
}

TEST_F(MailTest, AnAnswerGoesToTheSender) {
  Read({.box = 3, .from = "Mei", .text = "Hello!"});
  TapAndWait("btn2");
  EXPECT_TRUE(Sees("Mei"));
  // An empty letter is stopped on the client, before any request.
  TapAndWait("btn_send");
  EXPECT_TRUE(Sees("still empty"));
  Type("txt_content", "Hello yourself!");
  // Set only now, so that the first real attempt fails and the window has to stay open with its
  // text.
  server.Refuse(1024, 101);
  TapAndWait("btn_send");
  EXPECT_TRUE(Sees("Hello yourself!")) << "what was written is kept";
  server.TakeOrder("allow 1024");
  TapAndWait("btn_send");
  EXPECT_EQ(Sent(1024), (Bytes{Text("Mei"), Text(""), Text("Hello yourself!")}));
  EXPECT_FALSE(IsOpen("YRInteractMailLogic"));
}

TEST_F(MailTest, TheNameOfAnOfficialIsPaidFor) {
  Read({.kind = 22, .text = "3011##5|0|*#Lady Shu|*"});
  // A reply to 1022 that does not belong to the open letter must not uncover the name.
  server.Push(1022);  // about a letter that was read before
  Run(100ms);
  EXPECT_FALSE(Sees("Lady Shu"));
  TapAndWait("btn2");
  TapAndWait("btn_ok");
  // The name costs 100 of the 2000.
  EXPECT_EQ(Role().GetYuanbaoNum(), 1900);
  // Once paid, the letter has nothing left to ask, so its two choices give way to a single Close.
  EXPECT_TRUE(Sees("Lady Shu") && Sees("Close") && !Sees("Not now"));
  TapAndWait("btn3");
  EXPECT_TRUE(IsOpen("YRMailMultiplexLogic") && Sees("Lady Shu")) << "the list knows her, too";
}

TEST_F(MailTest, ARivalOfAnotherRankIsLeftInPeace) {
  Read({.box = 2, .kind = 7, .text = "3006#1#Lady Shu#40"});
  // Read after the login, because her rank is not known before. Four ranks above it is already too
  // far.
  const int rank = Role().GetOfficerRank() + 4;
  server.Answer(1073, I32(10'007), Text("Lady Shu"), U8(0), I16(44), U8(rank), I32(0), I32(1), I32(2), I32(0),
                Text(""), U8(0), U8(1), Text(""));
  TapAndWait("btn2");
  EXPECT_EQ(Sent(1073), Text("Lady Shu"));
  EXPECT_TRUE(Sees("too far apart"));
  // The letter counts as dealt with even though no fight came of it.
  EXPECT_TRUE(Letters()[0].isRead);
}

}  // namespace
