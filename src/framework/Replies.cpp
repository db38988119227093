#include "framework/Replies.h"

#include <fmt/format.h>

#include <boost/core/demangle.hpp>

#include "engine/base/Log.h"

void TellOfUnreadBytes(const ZAVByteArray& pack, const std::type_info& record) {
  WriteLog(fmt::format("message {} has {} bytes more than {}", pack.GetID(), pack.GetAvailable(),
                       boost::core::demangle(record.name())));
}
