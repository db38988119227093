#pragma once

#include "common/Params.h"
#include "module/palace/Views.h"
#include "protocol/requests/Palaces.h"
#include "util/screens/Jumps.h"

/// Who lives in a palace. All screens around the palace map carry it, for the way back.
using PalaceMeta = YRBridge::PalaceResidents_1282;

namespace YRDefine::Param {
/// For the palace map, and for each screen that leads back to it. Its palace is 0 when the way came from
/// somewhere else.
inline constexpr ::ParamKey<PalaceMeta> palace_meta_data{"palace_meta_data"};
/// For the ranking of a palace.
inline constexpr ::ParamKey<YRBridge::PalaceRanking_1281> palace_ranking{"palace_ranking"};
}  // namespace YRDefine::Param

/// The palace map with these residents.
inline void OpenPalaceMap(const PalaceMeta& residents) {
  YRUtils::Open(YRDefine::UIView::UIPromotionPalace, YRDefine::Param::palace_meta_data(residents));
}
