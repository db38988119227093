#pragma once

#include <vector>

#include "protocol/requests/Friends.h"

/// What the list of strangers asks its screen, "YRStrangersRootLogic".
struct StrangersFound {
  virtual ~StrangersFound() = default;
  /// What the last reply has brought: some whom the server suggests, or the one who was looked for.
  virtual const std::vector<YRBridge::Stranger>& GetFound() const = 0;
};
