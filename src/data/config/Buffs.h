#pragma once

#include <string>

#include "platform/tables/Table.h"

/// Something that helps or hinders the player for a while.
struct BuffRow {
  int nbid;
  int npage;  // 1 gain, 2 penalty
  std::string sname;
  std::string sdesc;    // with "#" for the value
  std::string sicon;    // an item's picture
  std::string seffect;  // a letter and tenths of a percent: "M50" is 5 %
};
using YRBuffJsonModel = Table<BuffRow>;

namespace YRDefine::JSON {
inline constexpr TableName<YRBuffJsonModel> buffModel{"buffModel"};
}  // namespace YRDefine::JSON
