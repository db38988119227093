/*
 * Photographs the award, card, winner and recovery windows with contents chosen to strain their
 * layout. No server takes part: the tests fill the caches, set the clock and feed in a reply
 * themselves, and "Wall" serves as the opener. Windows are closed between pictures where the next
 * one would otherwise lie on top of them.
 */
#include "common/ServerTime.h"
#include "data/cache/YRItemBagCacheModel.h"
#include "data/cache/YRMallCacheModel.h"
#include "data/cache/YRRoleCacheModel.h"
#include "data/cache/YRStrengthAndEnergyCacheModel.h"
#include "define/Values.h"
#include "define/Views.h"
#include "module/windows/AwardWindow.h"
#include "module/windows/Doors.h"
#include "module/windows/HistoryRecord.h"
#include "platform/bytes/ZAVByteArray.h"
#include "practice/Bytes.h"
#include "tests/GalleryTest.h"
#include "util/payment/BuyChecks.h"
#include "util/things/Awards.h"
#include "util/things/Cards.h"

namespace {

/// The player's own things, without a server.
void Hold(int itemId, int count) { YRCacheManager::GetItemBagDataModel().AddItem({itemId, itemId, count}); }

TEST_F(GalleryTest, AwardWindows) {
  ZAVLogicExtend* const wall = LogicManager::FindLogic("Wall");
  YRUtils::PlayAcquireAwardHandler(wall, "A_100");
  // An hour, a minute and a second ahead, in milliseconds, so all three parts of the countdown are
  // filled.
  FindLogic<AwardWindow>("YRCommonAcquireAwardLogic")
      ->SetCDTimeHandler(YRUtils::GetCurrServerTime() + 3'661'000);
  Picture("awards-to-come");
  Tap("btn_close");
  YRUtils::PlayAcquireAwardHandler(wall,
                                   "C_5001_1_1,A_1234567890,D_1043_2,D_99999_1,S_3002_7,Y_21001_4,D_1004_1");
  Picture("awards");
  Tap("btn_close");
}

TEST_F(GalleryTest, CardChooser) {
  // The number serves as both the card's own id and its kind, so the cards in one list need
  // different numbers.
  const auto card = [](int id, std::int16_t level, const char* places) {
    return std::make_shared<YRCardItemModel>(
        CardRecord{.card_uuid = id, .card_id = id, .card_type = 1, .card_level = level, .card_pos = places});
  };
  // Mixes items with cards: the lowest level and a high one, one card with places filled, one that
  // the tables do not know, and a very large count.
  YRUtils::ShowCommonSelectCardWin(
      *LogicManager::FindLogic("Wall"),
      {std::make_shared<YRItemDefineModel>(1, 1309, 12), card(2001, 1, ""), card(5001, 120, "1,0,0"),
       card(99999, 3, ""), std::make_shared<YRItemDefineModel>(1, 1004, 99999)},
      {});
  Run(50ms);
  // Chooses the second entry, so the picture also shows a selected one.
  Tap("datagrid_common_selectcard", 2);
  Picture("card-chooser");
}

TEST_F(GalleryTest, Winners) {
  using Practice::Text;
  // The parameter has to be there before the window opens, since its number 7 goes into the
  // request for the winners.
  YRUtils::AddParam(YRDefine::Param::common_history_record_pop_info, {.msgCode = 1411, .leagueId = 7});
  ZAVLogicUtil::OpenLogic(YRDefine::UIView::UICommonHistoryRecord, nullptr);
  // An ordinary entry, a name and award list too long for one line, an empty name, and a name with
  // markup beside an unknown award.
  const Practice::Bytes winners = Practice::List32(
      {{Text("Lady Wen"), Text("A_5000")},
       {Text("The Most Serene Lady of the Western Gardens"), Text("D_1043_2,C_5001_1_1,A_1234567890")},
       {Text(""), Text("E_20")},
       {Text("<b>Wen</b>"), Text("Z_1")}});
  // Stands in for the header in front of the body. Counted from 1, the first byte of the winners
  // then falls on firstBodyByte.
  const std::string header(ZAVByteArray::firstBodyByte - 1, '\0');
  // Hands the bytes over as the event of reply 1411, in big-endian order, as if they had come from
  // the network.
  ZAVAppUtil::PushSocketEvent(
      "1411", std::make_shared<ZAVByteArray>(ZAVByteArray::Endian::Big, header + winners.raw));
  Run(50ms);
  EXPECT_TRUE(Sees("Lady Wen received Silver*5000"));
  Picture("winners");
}

TEST_F(GalleryTest, Recovery) {
  // A fixed moment in seconds keeps the times in the pictures alike from run to run. The clock
  // takes milliseconds, while cd_time is a 32-bit number of seconds, here 25 hours ahead.
  const std::int64_t now = 1'893'499'200;
  YRUtils::UpdateCurrServerTime(now * 1000);
  YRCacheManager::GetRoleInfoModel().table.attr.lv = 30;
  YRCacheManager::GetRoleInfoModel().UpdateYuanbaoNum(123'456'789);
  YRCacheManager::GetStrengthAndEnergyCacheModel().table.stregth.cd_time =
      static_cast<std::int32_t>(now + 90'000);
  // Twelve of 1041 are held and 1042 has a rebate, so the two pictures show one item to use and
  // one to buy.
  Hold(1041, 12);
  YRCacheManager::GetMallCacheModel().SetRebateInfo({{"1042_1", 14}});
  YRUtils::ShowStengthPoorHandler(LogicManager::FindLogic("Wall"));
  Picture("recovery-held");
  Tap("btn_right");
  Run(1s);
  Picture("recovery-for-sale");
  Tap("btn_close");
  // The same window takes its kind from this parameter, which therefore has to be set before it
  // opens.
  YRUtils::AddParam(YRDefine::Param::recovery_prop_type, YRDefine::recoveryPropConfig::noBattle);
  ZAVLogicUtil::OpenLogic(YRDefine::UIView::UICommonRepairAttribute, nullptr);
  Picture("recovery-truce");
}

TEST_F(GalleryTest, AcquiredCard) {
  for (const auto& [name, award] :
       {std::pair{"acquired-card", "C_5001_1"}, std::pair{"acquired-jewel", "C_24001_2"},
        std::pair{"acquired-item", "D_1043_1"}}) {
    // Played without an opener, so there is nobody to lock.
    YRUtils::PlayAcquireCardHandler(award, nullptr);
    // The window ignores touches at first. This wait lets the picture settle and also makes the
    // tap below close it before the next award.
    Run(1300ms);
    Picture(name);
    Tap("RootView");
  }
}

}  // namespace
