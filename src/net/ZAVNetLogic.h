#pragma once

#include "framework/ZAVLogicExtend.h"

/// Writes a log line for whatever happens to a connection. It lives for the whole run and is never seen.
class ZAVNetLogic final : public ZAVLogicExtend {
 public:
  void RegisterCallback() override;
};
