/*
 * Registers a logging handler for five connection events through one helper.
 */
#include "net/ZAVNetLogic.h"

#include <fmt/format.h>

#include "engine/base/Log.h"
#include "net/ZAVSocketTCP.h"

void ZAVNetLogic::RegisterCallback() {
  const auto logAs = [this](std::string_view event, std::string_view handler) {
    // Capturing only the view is enough, because each handler name passed below is a literal and
    // lives as long as the program.
    OnEvent(event, [handler](std::string_view name) {
      WriteLog(fmt::format("socekt[{}]net.logic:{}", name, handler));
    });
  };
  logAs(ZAVSocketTCP::EVENT_CLOSE, "OnSocketClose");
  logAs(ZAVSocketTCP::EVENT_CLOSED, "OnSocketClosed");
  logAs(ZAVSocketTCP::EVENT_CONNECTED, "OnSocketConnected");
  logAs(ZAVSocketTCP::EVENT_DATA, "OnSocketData");
  logAs(ZAVSocketTCP::EVENT_CONNECT_FAILURE, "OnFailToConnect");
}
