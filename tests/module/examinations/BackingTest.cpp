/*
 * Checks the windows in which exam candidates are bet on or supported. A candidate list made by a
 * test is set as the server's answer before the window opens, since the rows come with that reply:
 * 1614 for bets, 1613 for support. Tests then read the favourite above the list, or tap and
 * compare the request sent.
 */
#include "engine/nodes/CZAVBtn.h"
#include "engine/nodes/CZAVLabel.h"
#include "engine/nodes/PartOf.h"
#include "module/examinations/Doors.h"
#include "tests/module/examinations/ExamTest.h"

namespace {

namespace View = YRDefine::UIView;

struct BackingTest : ExamTest {
  /// Candidates A, B ... with these counts, and with their places where they have some.
  static Bytes Candidates(const std::vector<int>& counts, const std::vector<int>& places = {}) {
    std::vector<Bytes> rows;
    for (std::size_t i = 0; i < counts.size(); ++i) {
      // Numbers and names come from the index, so each row can be told apart: the third is 102,
      // Lady C.
      Bytes row{I32(100 + static_cast<int>(i)),
                Text(std::string("Lady ") + char('A' + i)),
                U8(0),
                I16(40),
                Text(""),
                U8(1),
                U8(1),
                Text(""),
                I32(500),
                U8(5),
                I32(counts[i])};
      // Only support rows end with a place. When places are given, there must be one for every
      // count.
      if (!places.empty()) row.raw += I32(places[i]).raw;
      rows.push_back(row);
    }
    return List32(rows);
  }
  std::string Favourite(std::string_view cell) {
    // The search starts inside the cell, because other cards may have a label_name too.
    return PartOf(*PartOf(Find(cell), "datagrid_card_small"), "label_name")->GetShownText();
  }
};

TEST_F(BackingTest, TheFavouriteStandsAboveTheList) {
  const struct {
    std::vector<int> bets;
    // The highest count wins and the first of equals is taken: B before C at 7, and A when nobody
    // has a bet.
    const char* favourite;
  } cases[]{{{0, 7, 7, 3}, "Lady B"}, {{0, 0, 0}, "Lady A"}};
  Enter();
  for (const auto& [bets, favourite] : cases) {
    server.Answer(1614, I32(0), Candidates(bets));
    ZAVUILogicExtend& window = OpenExam(View::UINonsuchPromotionBet);
    EXPECT_EQ(Favourite("datagrid_bet"), favourite);
    // Closed so that the next round asks the server again.
    ZAVLogicUtil::CloseLogic(&window);
    Run(50ms);
  }
  // Here the place decides, not the count: A has 9 but stands third. B and C share first place and
  // count, and the later one is shown.
  server.Answer(1613, I32(0), Candidates({9, 8, 8}, {3, 1, 1}));
  OpenExam(View::UINonsuchPromotionSupport);
  EXPECT_EQ(Favourite("datagrid_support"), "Lady C");
  EXPECT_TRUE(Sees("14%") && Sees("20%"));
}

TEST_F(BackingTest, NobodyToBack) {
  Enter();
  server.Answer(1614, I32(0), List32({}));
  OpenExam(View::UINonsuchPromotionBet);
  EXPECT_EQ(player.Find("datagrid_bet"), nullptr);
  EXPECT_TRUE(Sees("Nobody has dared yet"));
}

TEST_F(BackingTest, OneBetIsPlaced) {
  OpenExam(View::UINonsuchPromotionBet);
  Run(200ms);
  Tap("btn_bet", 2);
  Run(200ms);
  Tap("btn_cancel");
  Run(200ms);
  // Nothing may be sent before the question is confirmed.
  EXPECT_EQ(server.Count(1612), 0);
  Tap("btn_bet", 2);
  Run(200ms);
  Tap("btn_ok");
  Run(400ms);
  EXPECT_EQ(Sent(1612), Text("Lord Shen"));
  EXPECT_TRUE(Sees("Your bet is placed"));
  EXPECT_NE(player.Find("spt_flag"), nullptr);
  // One bet is all she has, so the first button found is disabled as well.
  EXPECT_FALSE(Find<CZAVBtn>("btn_bet").IsEnabled());
  Picture("exam-13-bets");
}

TEST_F(BackingTest, ACandidatesHeadOpensHerCard) {
  OpenExam(View::UINonsuchPromotionSupport);
  Run(200ms);
  Picture("exam-14-support");
  Tap("datagrid_card_small", 1);
  Run(200ms);
  EXPECT_EQ(Sent(1071), Text("Lady Wen"));
}

}  // namespace
