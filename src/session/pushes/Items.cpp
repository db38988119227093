#include "data/config/Items.h"
#include "data/cache/YRItemBagCacheModel.h"
#include "session/Pushes.h"

/// What lies in the player's bag. Without the table of items nothing is taken over.
namespace YRServerBridge {
namespace {

using YRCacheManager::GetItemBagDataModel;

struct ItemInBag {
  std::int16_t index, id, count;
};
struct ItemCount {
  std::int16_t index, count;
};

bool IsItemTableThere() { return ModelManager::GetJsonModel(YRDefine::JSON::item_define).Size() > 0; }

void ReceivedSocketMsg_3008(const Counted<std::int16_t, ItemInBag>& items) {
  if (!IsItemTableThere()) return;
  for (const auto& [index, id, count] : items)
    GetItemBagDataModel().AddItem(std::make_shared<YRItemDefineModel>(index, id, count));
  GetItemBagDataModel().UpdatePropItemInfoBroadcast();
}

void ReceivedSocketMsg_3010(const ToEnd<ItemInBag>& items) {
  if (!IsItemTableThere()) return;
  for (const auto& [index, id, count] : items)
    GetItemBagDataModel().UpdatePropItemInfoByAdd(index, id, count);
  GetItemBagDataModel().UpdatePropItemInfoBroadcast();
}

void ReceivedSocketMsg_3011(const ToEnd<ItemCount>& items) {
  if (!IsItemTableThere()) return;
  for (const auto& [index, count] : items) GetItemBagDataModel().UpdatePropItemInfoBySub(index, count);
  GetItemBagDataModel().UpdatePropItemInfoBroadcast();
}

const Pushes itemPushes{
    {3008, ReceivedSocketMsg_3008},
    {3010, ReceivedSocketMsg_3010},
    {3011, ReceivedSocketMsg_3011},
};

}  // namespace
}  // namespace YRServerBridge
