#include <cstdint>
#include <limits>

#include "common/Fields.h"
#include "common/Notices.h"
#include "engine/base/Log.h"
#include "platform/proxy/PluginManager.h"
#include "protocol/requests/Payment.h"
#include "protocol/YRNetFactory.h"
#include "session/YRServerLogic.h"
#include "util/payment/Payment.h"
#include "util/server/Connections.h"

/// The server logic's part in a purchase at the app store: the store hands out a receipt, the game server
/// checks it and credits the player, and only then the store hears that the purchase is done.

void YRServerLogic::OnReceiveAppstoreReceipt(const ZAVAppstoreIAPReceiptInfo& receipt) {
  // The store hands it out again later.
  if (YRUtils::GetIsAppStorePay() || !YRUtils::CheckMainConnectionValid()) return;
  const std::string& country = The<CSingleT_CZAVChargeManager_>().GetLastPayCountryID();
  WriteLog("==> countryIden : " + country);
  if (!YRUtils::GetChargeModelByID(static_cast<int>(YRUtils::ToNumber(receipt.strProductIdentifier)))) return;
  constexpr std::size_t longestText = std::numeric_limits<std::int16_t>::max();  // of a message
  if (receipt.strEncodedReceipt.size() > longestText) return YRUtils::ShowNotice("cash_fail");
  YRUtils::SetIsAppStorePay(true);
  YRUtils::ShowLoadingAnimation();
  YRBridge::SendCashMessage_1301(1, receipt.strProductIdentifier, receipt.nQuantity,
                                 receipt.strTransactionIdentifer, receipt.strEncodedReceipt, country);
}

void YRServerLogic::OnReceiptChecked(ZAVByteArray& pack) {
  constexpr int alreadyCredited = 8004;
  YRUtils::HideLoadingAnimation();
  YRUtils::SetIsAppStorePay(false);
  CZAVIAPPlugin* store = PluginManager::GetAppstoreIAPPlugin();
  if (!store) {
    WriteLog("a receipt was checked, but this build has no store");
  } else if (YRNetFactory::CheckMsgCode(pack) || pack.GetErrCode() == alreadyCredited) {
    store->FinishTransaction(pack.GetUtf8View());
  } else {
    YRUtils::ShowNotice("cash_fail");
  }
}
