/*
 * Sends a logged-in store plug-in to its login, then restarts the game either way.
 */
#include "util/payment/StorePlugin.h"

#include "platform/proxy/PluginManager.h"
#include "util/server/Connections.h"

void YRUtils::OnStorePluginLogout() {
  if (CZAVPluginTN* store = PluginManager::GetTNIAPPlugin(); store && store->IsLogin())
    store->LogoutAndGotoLogin();
  RestartGame();
}
