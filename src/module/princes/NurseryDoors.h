#pragma once

#include "data/cache/YRMarriageCacheModel.h"
#include "data/cache/YRPrinceInfoCacheModel.h"
#include "module/mainscene/MainScene.h"
#include "util/Screen.h"

/// Children come to couples. One that is on the way or waits for its name is hers after a divorce, too.
inline bool IsWeddingMissing() {
  return YRCacheManager::GetMarriageCacheModel().IsSingle() &&
         YRCacheManager::GetPrinceInfoCacheModel().GetBearInfo_status() != 1;
}
/// A single player is shown the way to a wedding.
inline void OfferWedding(ZAVLogicExtend& screen) {
  YRUtils::OpenWormTipsLogic(
      screen,
      {.text = XMLManager::GetString("prince_room_is_single"), .stands = IsWeddingMissing, .answer = [] {
         YRUtils::SetNeedEnactiveLogic("YRMarriageRootLogic");
         if (auto* palace = FindLogic<MainScene>()) palace->OnSptMarriageClick();
       }});
}
