/*
 * Passes a refusal on to the player's display, and logs messages that are longer than their
 * record.
 */
#include "framework/Replies.h"

#include <fmt/format.h>

#include <boost/core/demangle.hpp>

#include "engine/base/Log.h"

void Refusals::Tell(ZAVByteArray& pack) {
  // The exchange marks the pack on the first call, even when `show` is not set.
  if (std::exchange(pack.refusalShown, true)) return;
  if (const auto& show = The<Refusals>().show) show(pack);
}

void TellOfUnreadBytes(const ZAVByteArray& pack, const std::type_info& record) {
  WriteLog(fmt::format("message {} has {} bytes more than {}", pack.GetID(), pack.GetAvailable(),
                       boost::core::demangle(record.name())));
}
