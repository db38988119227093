#pragma once

#include <cstdint>
#include <optional>
#include <string>

#include "common/Params.h"
#include "common/ServerTime.h"
#include "data/cache/YRPrinceInfoCacheModel.h"
#include "platform/bytes/Wire.h"

/// A friend's prince as the visitor sees him: the reply to message 1666, in wire order.
struct VisitedPrince {
  std::string prince_name;
  std::int16_t prince_lv = 0;
  std::uint8_t prince_sex = 0;  // 1 boy, 0 girl
  Counted<std::int32_t, PrinceDress> clothTbl;
};

/// Not born yet: until then it can be turned round, or stay away after all.
inline bool IsChildAwaited() {
  const PrinceBearInfo& unborn = YRCacheManager::GetPrinceInfoCacheModel().GetBearInfo();
  return unborn.bear_status == 1 &&
         YRUtils::InMilliseconds(unborn.birth_time) > YRUtils::GetExactServerTime();
}

namespace YRDefine::Param {
/// Nothing for her own nursery.
inline constexpr ::ParamKey<std::optional<VisitedPrince>> prince_visit_bedroom{"prince_visit_bedroom"};
/// Of the child that is on the way or wants a name: 1 boy, 0 girl.
inline constexpr ::ParamKey<int> prince_wedding_child_sex{"prince_wedding_child_sex"};
}  // namespace YRDefine::Param
