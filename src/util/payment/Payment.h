#pragma once

#include <cstdint>
#include <string>
#include <string_view>

class ZAVLogicExtend;
struct RechargeRow;

/// Buying yuanbao with real money: through the channel SDK, the app store or an order at the account's web
/// server, whichever the build has. One purchase at a time.
namespace YRUtils {

void PayFor(int productId, int units);
/// The web server has made the order and completes the payment itself.
void CallPaymentByThirdSdk(std::string_view orderId);
void ClearOrderInfo();

/// Set while a receipt of the app store is on its way to the game server; others wait for their turn. Clear
/// it whenever the answer can no longer come: the store hands the receipt out again.
void SetIsAppStorePay(bool isUnderWay);
bool GetIsAppStorePay();

// Products of the running platform; nothing for an unknown one.
const RechargeRow* GetChargeModelByID(int id);

/// All VIP experience up to that level.
std::int64_t GetRequiredTotalExpByVipLevel(int level);

/// The recharge screen; over the main scene unless a parent is given.
void OpenChargeWinHandler(ZAVLogicExtend* parent = nullptr);
void OpenVIPWinHandler();

/// What the channel SDK posts on a social network in the player's name.
struct Share {
  std::string key, secret;  // the game's account there: never log it
  std::string name, content, imagePath, url;
};
void ShowShare(const Share& share);

}  // namespace YRUtils
