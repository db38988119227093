#pragma once

#include <cstdint>

#include "common/Params.h"
#include "data/cache/YRPrinceInfoCacheModel.h"
#include "framework/Need.h"
#include "protocol/requests/Pushes.h"
#include "util/screens/Subject.h"

namespace YRDefine::Param {
/// Whom a screen is about.
inline constexpr ::ParamKey<std::int64_t> prince{"prince"};
}  // namespace YRDefine::Param

/// The prince that a screen was opened for, for its member: `const std::int64_t prince = PrinceOf(*this);`.
/// He stays the one, whoever is born or looked at below the screen, which closes when he leaves the house.
/// Without one it is about the default prince.
inline std::int64_t PrinceOf(ZAVLogicExtend& screen) {
  const auto& princes = YRCacheManager::GetPrinceInfoCacheModel();
  const std::int64_t given = YRUtils::Given(screen, YRDefine::Param::prince);
  const std::int64_t prince = given > 0 ? given : princes.GetDefaultPrinceId();
  const auto isThere = [prince] {
    return YRCacheManager::GetPrinceInfoCacheModel().GetPrinceInfoById(prince) != nullptr;
  };
  if (isThere()) YRUtils::StayOpenWhile(screen, isThere, "prince_gone", ToldBy(YRBridge::Push::princes));
  return prince;
}
