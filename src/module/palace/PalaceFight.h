#pragma once

#include <string_view>

/// A list of officials that can look for one by name: `YRDefine::Logic::YRPalaceFightPlayerListVerLogic` and
/// `YRDefine::Logic::YRPalaceFightPvPVerLogic`.
struct OfficialSearch {
  virtual ~OfficialSearch() = default;
  virtual void QueryPlayerHandler(std::string_view name) = 0;
};
