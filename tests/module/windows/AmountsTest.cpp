/*
 * Tests the number field shared by the windows for selling and for using an item. Buttons, typed
 * text and changes in the bag all lead to one count, which must stay between 1 and the number
 * held. Typed text is settled when the field is left; until then it is kept largely as written,
 * though the price already follows it.
 */
#include "data/cache/YRItemBagCacheModel.h"
#include "data/config/Items.h"
#include "engine/nodes/CZAVLabel.h"
#include "engine/nodes/CZAVTextField.h"
#include "framework/StateChanges.h"
#include "tests/module/windows/WindowsTest.h"
#include "util/screens/Dialogs.h"

namespace {

constexpr int flag = 1005;  // sold for 450 silver
constexpr int box = 3101;

struct AmountsTest : WindowsTest {
  std::string Amount() { return Find<CZAVTextField>("txf_num").GetString(); }
  // Leaving the field is what turns the text into a valid count, so Amount is read after this.
  void Leave() {
    Find<CZAVTextField>("txf_num").OnUnFocus();
    Run(20ms);
  }

  // The first number names the entry in the bag and stays the same, so a second call sets the
  // count anew: 4 and then 9 makes 9, not 13.
  static void Hold(int count) { YRCacheManager::GetItemBagDataModel().AddItem({3, box, count}); }
  void AskHowMany(int held, std::function<void(int)> use) {
    Hold(held);
    const ItemRow& item = ModelManager::GetJsonModel(YRDefine::JSON::item_define)[box];
    YRUtils::OpenCommonUseLogic(*asker, item, std::move(use));
  }
};

TEST_F(AmountsTest, StayBetweenOneAndWhatIsHeld) {
  YRUtils::OpenCommonSaleLogic(asker.get(), std::make_shared<YRItemDefineModel>(3, flag, 12));
  const auto expect = [this](int count) {
    EXPECT_EQ(Amount(), std::to_string(count));
    EXPECT_EQ(Shown<CZAVLabel>("lbl_price"), std::to_string(450 * count));
  };
  expect(1);
  // The steps build on one another: at 12, the number held, btn_add changes nothing, and
  // btn_reduce then gives 11.
  for (const auto& [button, count] :
       {std::pair("btn_reduce", 1), {"btn_add", 2}, {"btn_max", 12}, {"btn_add", 12}, {"btn_reduce", 11}}) {
    SCOPED_TRACE(button);
    Tap(button);
    expect(count);
  }
  // Text that is no plain number brings back the last count, here 11. Numbers out of range move to
  // the nearer end: 0 becomes 1 and 999 becomes 12, as does one too long for an integer.
  for (const auto& [typed, count] : {std::pair("5a", 11),
                                     {"", 11},
                                     {"-3", 11},
                                     {"7", 7},
                                     {"0", 1},
                                     {"999", 12},
                                     {"3", 3},
                                     {"99999999999999999999", 12}}) {
    SCOPED_TRACE(typed);
    Type("txf_num", typed);
    Leave();
    expect(count);
  }
}

TEST_F(AmountsTest, ThePriceFollowsEachKey) {
  YRUtils::OpenCommonSaleLogic(asker.get(), std::make_shared<YRItemDefineModel>(3, flag, 12));
  auto& field = Find<CZAVTextField>("txf_num");
  field.OnFocus();
  // Without a touch the keys are added to the "1" already there. "1" makes 11, "7" makes 117,
  // which is cut to 12, and "a" makes "12a", which is priced as 1.
  for (const auto& [key, count] : {std::pair("1", 11), {"7", 12}, {"a", 1}}) {
    field.Write(key);
    Run(20ms);
    EXPECT_EQ(Shown<CZAVLabel>("lbl_price"), std::to_string(450 * count)) << Amount();
  }
  EXPECT_EQ(Amount(), "12a") << "no more than she has";
}

TEST_F(AmountsTest, ASaleStaysOpenUntilTheListClosesIt) {
  YRUtils::OpenCommonSaleLogic(asker.get(), std::make_shared<YRItemDefineModel>(3, flag, 12));
  EXPECT_FALSE(YRUtils::GetParam(YRDefine::Param::item_for_sale));
  // With the sale refused, the window must stay with its number, and the loading animation must
  // end.
  server.Refuse(1177, 5);
  Type("txf_num", "4");
  Tap("btn_trade");  // the field is left by the same tap
  Run(200ms);
  EXPECT_EQ(Sent(1177), (Bytes{I16(flag), I32(4)}));
  EXPECT_TRUE(IsOpen("YRCommonSaleLogic"));
  EXPECT_FALSE(YRUtils::IsShowLoadingAnimation());
  EXPECT_EQ(Amount(), "4");
}

TEST_F(AmountsTest, TheNumberToUseComesWhenTheWindowHasClosed) {
  int used = 0;
  // Stores -1 if the window is still open, so the 4 at the end proves both the number and the
  // order.
  const auto use = [&](int count) { used = IsOpen("YRCommonUseLogic") ? -1 : count; };
  AskHowMany(5, use);
  EXPECT_EQ(Amount(), "5");
  Tap("btn_reduce");
  // Closing without btn_use must not hand over a number, although it was changed before.
  Tap("btn_close");
  EXPECT_EQ(used, 0);
  AskHowMany(5, use);
  Tap("btn_reduce");
  Tap("btn_use");
  EXPECT_EQ(used, 4);
}

TEST_F(AmountsTest, FollowWhatSheHolds) {
  // Changes the bag and then tells of it, as the open window learns of the change through
  // StateChanges.
  const auto held = [this](int count) {
    Hold(count);
    The<StateChanges>().Tell();
    Run(20ms);
  };
  AskHowMany(4, {});
  held(9);
  EXPECT_EQ(Amount(), "9") << "all of them are offered";
  // From here on the number is her own choice: 12 held leaves it at 8, but 3 held brings it down
  // to 3.
  Tap("btn_reduce");
  held(12);
  EXPECT_EQ(Amount(), "8") << "her own choice";
  held(3);
  EXPECT_EQ(Amount(), "3");
  auto& field = Find<CZAVTextField>("txf_num");
  // A touch, unlike OnFocus alone, makes the first key replace the old text. While she types, news
  // from the bag leaves "02" as it is.
  field.OnTouchDown({});
  field.Write("0");
  field.Write("2");
  held(20);
  EXPECT_EQ(Amount(), "02") << "she is typing, in place of what was there";
}

}  // namespace
