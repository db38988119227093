/*
 * Tests the window that lists past winners. Opening it or changing the tab sends request 1411,
 * with the kind of list in the peer field, and a reply is shown if it carries the same kind.
 */
#include "module/windows/HistoryRecord.h"

#include "module/windows/Doors.h"
#include "tests/module/windows/WindowEventsTest.h"

namespace {

struct HistoryRecordTest : WindowEventsTest {
  void Open() {
    // The 7 returns as the first number in the request's body.
    YRUtils::AddParam(YRDefine::Param::common_history_record_pop_info, {.msgCode = 1411, .leagueId = 7});
    ZAVLogicUtil::OpenLogic(YRDefine::UIView::UICommonHistoryRecord, asker.get());
    Run(200ms);
  }
  void Reply(std::int16_t kind, std::string_view name) {
    server.game.Send({1411, kind, List32({{Text(name), Text("A_100,D_1004_2")}}).raw});
    Run(200ms);
  }
};

TEST_F(HistoryRecordTest, EachTabAsksForItsOwnWinners) {
  Open();
  EXPECT_EQ(server.Last(1411)->peer, 0);
  EXPECT_EQ(server.Last(1411)->body, (Practice::Bytes{I32(7), U8(0), U8(0)}));
  EXPECT_TRUE(Sees("Plum Rain received Lotus Dew*2, White Flag*1"));
  Tap("btn_tab_1");
  Run(200ms);
  EXPECT_EQ(server.Last(1411)->peer, 1);
  EXPECT_EQ(server.Last(1411)->body, (Practice::Bytes{I32(7), U8(1), U8(0)}));
  EXPECT_TRUE(Sees("Master Pepper received Lady Orchid Rain*1"));
  EXPECT_EQ(server.Count(1411), 2);
}

TEST_F(HistoryRecordTest, TakesOnlyTheReplyOfItsKind) {
  // Keeps the practice server silent, so the replies sent by hand are the ones that arrive. Kinds
  // 2 and 1 must be dropped while tab 0 is open.
  server.Ignore(1411);
  Open();
  Reply(2, "The wheel's own");
  Reply(1, "The other tab's");
  EXPECT_FALSE(Sees("received"));
  Reply(0, "Lady Wen");
  EXPECT_TRUE(Sees("Lady Wen received Silver*100, Lotus Dew*2"));
}

}  // namespace
