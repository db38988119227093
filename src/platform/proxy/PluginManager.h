#pragma once

#include <map>
#include <memory>
#include <string>
#include <string_view>

#include "engine/base/Game.h"
#include "platform/proxy/ZAVProxyUtil.h"

/// A store's part in a purchase.
class CZAVPlugin {
 public:
  virtual ~CZAVPlugin() = default;
  virtual void Init() {}
};

/// The app store: it takes the payment and hands out a receipt, which the game server checks.
class CZAVIAPPlugin : public CZAVPlugin {
 public:
  virtual void PayForProduct(const ZAVProxyParams& product) = 0;
  virtual void FinishTransaction(std::string_view transactionId) = 0;
};

/// A partner's store with accounts of its own.
class CZAVPluginTN : public CZAVPlugin {
 public:
  virtual bool IsLogin() const = 0;
  virtual void LogoutAndGotoLogin() = 0;
};

/// Payload of the event "event_appstore_iap".
struct ZAVAppstoreIAPReceiptInfo {
  std::string strTransactionIdentifer, strProductIdentifier, strEncodedReceipt;
  int nQuantity = 0;
};

/// The purchase plug-ins of this build by key. Builds without a store have none.
struct CSingleT_CZAVPluginManager_ {
  std::map<std::string, std::unique_ptr<CZAVPlugin>, std::less<>> plugins;
};

/// What the store's plug-in and the game tell each other about countries.
struct CSingleT_CZAVChargeManager_ {
  std::string lastPayCountry, forbiddenCountries;
  const std::string& GetLastPayCountryID() const { return lastPayCountry; }
  void setForbiddenPayCountryList(std::string_view list) { forbiddenCountries = list; }
};

namespace PluginManager {

/// The plug-in of a key when the build has it and it is of that kind, else nothing.
template <class Plugin>
Plugin* GetPlugin(std::string_view key) {
  const auto& plugins = The<CSingleT_CZAVPluginManager_>().plugins;
  const auto found = plugins.find(key);
  return found == plugins.end() ? nullptr : dynamic_cast<Plugin*>(found->second.get());
}

CZAVIAPPlugin* GetAppstoreIAPPlugin();
CZAVPluginTN* GetTNIAPPlugin();
void InitAppstoreIAPPluginIfPlatformIsAppStore();

}  // namespace PluginManager
