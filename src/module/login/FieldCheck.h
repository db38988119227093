#pragma once

#include <string_view>

#include "common/Notices.h"
#include "platform/texts/XMLManager.h"

/// Whether what the player has written will do. If not, she is told why: `AccountRules` names the fault.
inline bool IsAccepted(std::string_view fault) {
  if (!fault.empty()) YRUtils::ShowNotificationNormal(XMLManager::GetString(fault));
  return fault.empty();
}
