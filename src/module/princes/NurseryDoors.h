#pragma once

#include "data/cache/YRMarriageCacheModel.h"
#include "module/mainscene/MainScene.h"
#include "util/Screen.h"

/// Children come to couples: a single player is shown the way to a wedding.
inline void OfferWedding(ZAVLogicExtend& screen) {
  YRUtils::OpenWormTipsLogic(screen,
                             {.text = XMLManager::GetString("prince_room_is_single"),
                              .stands = [] { return YRCacheManager::GetMarriageCacheModel().IsSingle(); },
                              .answer =
                                  [] {
                                    YRUtils::SetNeedEnactiveLogic("YRMarriageRootLogic");
                                    if (auto* palace = FindLogic<MainScene>()) palace->OnSptMarriageClick();
                                  }});
}
