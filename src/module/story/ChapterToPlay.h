#pragma once

#include "common/Params.h"
#include "data/cache/YRStageTaskCacheModel.h"

namespace YRDefine::Param {
/// The chapter that the story screen plays, and how far the player has come in it.
inline constexpr ::ParamKey<ChapterProgress> watch_acting_data{"watch_acting_data"};
}  // namespace YRDefine::Param
