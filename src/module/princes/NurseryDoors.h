#pragma once

#include "module/mainscene/MainScene.h"
#include "util/Screen.h"

/// Children come to couples: a single player is shown the way to a wedding.
inline void OfferWedding(ZAVLogicExtend& screen) {
  YRUtils::OpenWormTipsLogic(screen, {.text = XMLManager::GetString("prince_room_is_single"), .answer = [] {
                                        YRUtils::SetNeedEnactiveLogic("YRMarriageRootLogic");
                                        if (auto* palace = FindLogic<MainScene>())
                                          palace->OnSptMarriageClick();
                                      }});
}
