/*
 * Fetches the store plug-ins by their fixed keys and starts the app store's one on the platforms
 * that use it.
 */
#include "platform/proxy/PluginManager.h"

#include "platform/proxy/CZAVGameProxy.h"

namespace PluginManager {

CZAVIAPPlugin* GetAppstoreIAPPlugin() { return GetPlugin<CZAVIAPPlugin>("PT_Appstore_IAP"); }
CZAVPluginTN* GetTNIAPPlugin() { return GetPlugin<CZAVPluginTN>("PT_TN"); }

void InitAppstoreIAPPluginIfPlatformIsAppStore() {
  const CZAVGameProxy* proxy = GameProxyManager::GetGameProxy();
  // The platform comes from the proxy, so SetPC must have run before.
  if (!proxy || (proxy->GetPC() != "appstore" && proxy->GetPC() != "tw_ios_wendrix")) return;
  if (CZAVIAPPlugin* store = GetAppstoreIAPPlugin()) store->Init();
}

}  // namespace PluginManager
