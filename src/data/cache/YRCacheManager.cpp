/*
 * Takes the client's state back to its beginning at a login: first the registered models, then the
 * activity model by its own method, then the told messages.
 */
#include "data/cache/YRCacheManager.h"

#include "data/cache/YRActivityCacheModel.h"
#include "engine/base/Log.h"
#include "framework/Need.h"

namespace YRCacheManager {

void Registry::BeginAnew() {
  for (auto& [type, slot] : slots)
    if (!slot.survives && slot.model) slot.beginAnew(slot.model.get());
}

void InitData() {
  The<Registry>().BeginAnew();
  GetActivityModel().BeginAnew();
  The<ToldMessages>().clear();
}

void ResetCacheWhenReConnectedServer() {
  WriteLog("==> YRCacheManager:ResetCacheWhenReConnectedServer");
  InitData();
}

}  // namespace YRCacheManager
