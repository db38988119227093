/*
 * Shows a list of cards and items to pick from and checks what reaches the asker. Open hands over
 * three rows and a callback that stores the choice in `picked`. The tests then tap a row's button,
 * the row, the card or the close button, or close the asker.
 */
#include <optional>

#include "common/ScreenStack.h"
#include "tests/module/windows/WindowEventsTest.h"
#include "util/things/Cards.h"

namespace {

struct SelectCardTest : WindowEventsTest {
  static constexpr std::string_view window = "YRCommonSelectCardPopwinLogic";
  CardPtr free = Card(2001, "0,0,0"), inTeam = Card(3002, "0,2,0");
  ItemPtr item = std::make_shared<YRItemDefineModel>(3, 1004, 12);
  std::optional<CardOrItem> picked;

  static CardPtr Card(int id, const char* places) {
    return std::make_shared<YRCardItemModel>(
        CardRecord{.card_uuid = id, .card_id = id, .card_type = 1, .card_level = 7, .card_pos = places});
  }
  void Open() {
    // Rows keep this order, and Tap's second argument counts them: 1 is the item, 2 the free card.
    YRUtils::ShowCommonSelectCardWin(*asker, {inTeam, item, free},
                                     [this](const CardOrItem& entry) { picked = entry; });
    Run(50ms);
  }
};

TEST_F(SelectCardTest, WhoAskedGetsWhatWasPicked) {
  Open();
  EXPECT_TRUE(Sees("Lotus Dew"));
  EXPECT_TRUE(Sees("12"));
  Tap("btn_use", 1);  // the card above it fights in a team and has none
  Run(50ms);
  EXPECT_FALSE(IsOpen(window));
  EXPECT_EQ(picked, CardOrItem(item));
  Open();
  Tap("btn_use", 2);
  Run(50ms);
  EXPECT_EQ(picked, CardOrItem(free));
}

TEST_F(SelectCardTest, ARowIsMarkedWithoutBeingPicked) {
  Open();
  // The second tap must leave the mark standing, not take it off.
  for (int i = 0; i < 2; ++i) {
    Tap("datagrid_common_selectcard", 2);
    EXPECT_TRUE(Find("spt_bg_selected").GetIsVisible());
  }
  Tap("btn_close");
  EXPECT_FALSE(IsOpen(window));
  EXPECT_FALSE(picked);
}

TEST_F(SelectCardTest, ATapOnACardShowsItsDetails) {
  Open();
  Tap("datagrid_card_small", 2);
  EXPECT_TRUE(IsOpen("YRRoleCardRootLogic"));
  EXPECT_TRUE(IsOpen(window));
}

TEST_F(SelectCardTest, ClosesWithTheScreenThatAsks) {
  Open();
  // Here the asker goes first and takes the window along.
  ZAVLogicUtil::CloseLogicNow(asker.get());
  EXPECT_FALSE(IsOpen(window));
  EXPECT_FALSE(picked);
}

}  // namespace
