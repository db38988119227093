/*
 * Keys for handing a chapter's or a gate's row to another view.
 */
#pragma once

#include "common/Params.h"

struct RaidChapterRow;
struct RaidGateRow;

namespace YRDefine::Param {
inline constexpr ::ParamKey<const RaidChapterRow*> raid_raid{"raid_raid"};
inline constexpr ::ParamKey<const RaidGateRow*> raid_watch{"raid_watch"};
}  // namespace YRDefine::Param
