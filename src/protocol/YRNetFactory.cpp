/*
 * Turns the error codes of server messages into texts, reports refusals to the player and takes
 * over the login reply. The two checks differ in the read position: CheckMsgCode resets it, the
 * other leaves it alone.
 */
#include "protocol/YRNetFactory.h"

#include "common/Notices.h"
#include "data/cache/YRRoleCacheModel.h"
#include "framework/Replies.h"
#include "net/ZAVSockets.h"
#include "platform/bytes/Wire.h"
#include "platform/texts/XMLManager.h"

namespace YRNetFactory {

std::string GetErrorText(int code) {
  const std::string number = std::to_string(code);
  // Code 5848 is looked up as "s_5848"; without such an entry the player sees the general text
  // followed by the number.
  const std::string_view text = XMLManager::GetString("s_" + number, "ServiceCode");
  return text.empty() ? std::string(XMLManager::GetString("err_code_not_found")) + number : std::string(text);
}

bool NamesReason(int code) {
  constexpr int notNow = 102;
  return code != notNow && !XMLManager::GetString("s_" + std::to_string(code), "ServiceCode").empty();
}

void SocketMsgErrorHandler(const ZAVByteArray& pack) {
  YRUtils::ShowNotificationNormal(GetErrorText(pack.GetErrCode()));
}

bool CheckMsgCode(ZAVByteArray& pack) {
  pack.Reset();
  if (pack.GetErrCode() == 0) return true;
  Refusals::Tell(pack);
  return false;
}

std::pair<bool, int> CheckMsgCodeUnlessForced(ZAVByteArray& pack) {
  if (pack.GetErrCode() == 0) return {true, 0};
  if (pack.GetErrCode() == errorUnlessForced) return {false, errorUnlessForced};
  Refusals::Tell(pack);
  return {false, std::stoi(pack.GetID())};
}

void ParseAndUpdateRoleInfoData(ZAVByteArray& pack) {
  pack.Reset();
  auto account = pack.Get<AccountInfo>();
  // The reset comes before the key and the role data are set, so that it cannot drop what this
  // login has brought.
  YRCacheManager::ResetCacheWhenReConnectedServer();
  The<ZAVSockets>().SetKey(account.encryptKey);
  YRCacheManager::GetRoleInfoModel().UpdateData(std::move(account));
}

}  // namespace YRNetFactory
