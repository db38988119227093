#pragma once

#include "common/Params.h"

struct RaidChapterRow;
struct RaidGateRow;

namespace YRDefine::Param {
inline constexpr ::Param<const RaidChapterRow*> raid_raid{"raid_raid"};
inline constexpr ::Param<const RaidGateRow*> raid_watch{"raid_watch"};
}  // namespace YRDefine::Param
