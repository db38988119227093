#pragma once

#include <string>

#include "platform/tables/Table.h"

/// A job for a servant.
struct ServantJobRow {
  int nid;
  std::string sname;
  int ninteractcd;  // seconds that it takes
};

/// A level of those who trade with servants.
struct TradeLevelRow {
  int ntradelv;
  std::string sname;
  std::string sconditiondesc;  // how it is reached
};

namespace YRDefine::JSON {
inline constexpr TableName<Table<ServantJobRow>> FriendEnslaveInteract{"FriendEnslaveInteract"};
inline constexpr TableName<Table<TradeLevelRow>> friendTradeLv{"friendTradeLv"};
}  // namespace YRDefine::JSON
