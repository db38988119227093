/*
 * Logs out of the store plugin if it is there and logged in, then restarts the game in either
 * case.
 */
#include "util/StorePlugin.h"

#include "platform/proxy/PluginManager.h"
#include "util/Connections.h"

void YRUtils::OnStorePluginLogout() {
  if (CZAVPluginTN* store = PluginManager::GetTNIAPPlugin(); store && store->IsLogin())
    store->LogoutAndGotoLogin();
  RestartGame();
}
