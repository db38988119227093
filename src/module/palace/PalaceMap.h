#pragma once

#include "common/Params.h"
#include "protocol/requests/Palaces.h"

/// Who lives in a palace. All screens around the palace map carry it and hand it back.
using PalaceMeta = YRBridge::Message_1282;

namespace YRDefine::Param {
/// For the way back from a battle to the palace map.
inline constexpr ::ParamKey<PalaceMeta> palace_meta_data{"palace_meta_data"};
}  // namespace YRDefine::Param

/// What openers call on the palace map, "YRPalaceRootLogic", and on every screen that leads back to it.
struct PalaceMetaHolder {
  virtual ~PalaceMetaHolder() = default;
  virtual void SetMetaData(const PalaceMeta& meta) = 0;
};

/// The palace map itself.
struct PalaceMap : PalaceMetaHolder {
  /// Asks anew who lives in the highest palace.
  virtual void RefreshDataHandler() = 0;
};

/// The ranking of a palace, "YRPromotionRankRootLogic".
struct PalaceRanking {
  virtual ~PalaceRanking() = default;
  virtual void SetMetaData(const YRBridge::Message_1281& ranking) = 0;
};
