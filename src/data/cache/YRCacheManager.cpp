#include "data/cache/YRCacheManager.h"

#include "engine/base/Afterlife.h"
#include "engine/base/Log.h"

namespace YRCacheManager {

void Registry::Drop() {
  // A handler further up may still be in the middle of one.
  for (auto& [type, slot] : slots)
    if (!slot.survives && slot.model) The<Afterlife>().Keep(std::move(slot.model));
}

void InitData() { The<Registry>().Drop(); }

void ResetCacheWhenReConnectedServer() {
  WriteLog("==> YRCacheManager:ResetCacheWhenReConnectedServer");
  InitData();
}

}  // namespace YRCacheManager
