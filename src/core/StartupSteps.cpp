/*
 * Sends the number of a start-up step as text through the game proxy, or logs that there is none.
 */
#include "core/StartupSteps.h"

#include <string>

#include "engine/base/Log.h"
#include "platform/proxy/CZAVGameProxy.h"

void ReportStartupStep(int step) {
  if (CZAVGameProxy* proxy = GameProxyManager::GetGameProxy())
    proxy->SendRecordDownloadInfoMessage(std::to_string(step));
  else
    WriteLog("no game proxy to report a start-up step");
}
