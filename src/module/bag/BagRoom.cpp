/*
 * Works out how many cards the bag holds, 200 plus the capacity bought, and sells more places in
 * lots of 50 while there are fewer than most.
 */
#include "module/bag/BagRoom.h"

#include "data/cache/YRBagCacheModel.h"
#include "protocol/requests/Items.h"
#include "util/Screen.h"

namespace BagRoom {

int Places() {
  constexpr int atFirst = 200;
  return atFirst + YRCacheManager::GetRoleInfoModel().GetBagCapacity();
}

bool IsThereFor(int cards) {
  // With 250 places, 249 cards leave room for one more but not for two.
  return std::int64_t{YRCacheManager::GetBagDataModel().GetCardsCount()} + cards <= Places();
}

void AskForMore(ZAVUILogicExtend& screen) {
  static constexpr int places = 50, price = 50;
  screen.OnReply(YRBridge::SendBagPlacePurchase_1011, [] { YRUtils::ShowNotice("bag_buy_success"); });
  YRUtils::OpenConfirmBuyLogic(
      screen, {.text = TextWith("content_title_xuanxiu", price, places),
               .stands = [] { return Places() < most; },
               .answer = [&screen] { screen.Ask(YRBridge::SendBagPlacePurchase_1011, places); }});
}

}  // namespace BagRoom
