/*
 * Applies the server's changes to the player's bag and shows the flower effect when a certain item
 * is used. The three bag handlers work alike: they check the table of items, change the entries
 * one by one, then broadcast once for the whole message.
 */
#include "data/config/Items.h"
#include "data/cache/YRItemBagCacheModel.h"
#include "data/cache/YRMarriageCacheModel.h"
#include "data/cache/YRRoleCacheModel.h"
#include "data/config/Messages.h"
#include "protocol/requests/Items.h"
#include "session/Pushes.h"
#include "util/people/FlowerEffects.h"

/// What lies in the player's bag. Without the table of items nothing is taken over.
namespace YRServerBridge {
namespace {

using YRCacheManager::GetItemBagDataModel;

struct ItemInBag {
  std::int16_t index, id, count;
};
// A removal names only the place in the bag and the amount, without the item's id.
struct ItemCount {
  std::int16_t index, count;
};

// An empty table counts as missing, and the bag handlers then drop the whole message.
bool IsItemTableThere() { return ModelManager::GetJsonModel(YRDefine::JSON::item_define).Size() > 0; }

void OnItems(const Counted<std::int16_t, ItemInBag>& items) {
  if (!IsItemTableThere()) return;
  for (const auto& [index, id, count] : items) GetItemBagDataModel().AddItem({index, id, count});
  // After the loop, so that listeners see the finished bag and are called once.
  GetItemBagDataModel().UpdatePropItemInfoBroadcast();
}

void OnItemsAdded(const ToEnd<ItemInBag>& items) {
  if (!IsItemTableThere()) return;
  for (const auto& [index, id, count] : items)
    GetItemBagDataModel().UpdatePropItemInfoByAdd(index, id, count);
  GetItemBagDataModel().UpdatePropItemInfoBroadcast();
}

void OnItemsRemoved(const ToEnd<ItemCount>& items) {
  if (!IsItemTableThere()) return;
  for (const auto& [index, count] : items) GetItemBagDataModel().UpdatePropItemInfoBySub(index, count);
  GetItemBagDataModel().UpdatePropItemInfoBroadcast();
}

/// The flowers that the player throws for herself or for the couple are seen whatever screen is open.
void OnItemUsed(const YRBridge::PropUseMessage_1031& used) {
  // Any other item ends here, and so does this one while the table of system messages is empty, as
  // the board's texts are chosen by number.
  constexpr int flowersForAll = 1098;
  if (used.prop_id != flowersForAll || ModelManager::GetJsonModel(YRDefine::JSON::system_message).Size() == 0)
    return;
  constexpr int fromSingle = 9009, fromMarried = 9008;
  // A local copy, because the board is given a pointer to it with a length of one; it has to live
  // until that call returns.
  const std::string name = YRCacheManager::GetRoleInfoModel().GetRoleName();
  YRUtils::PlayFlowerEffectWithId(flowersForAll);
  YRUtils::ShowFlowerBoardWithInfo(
      {&name, 1}, YRCacheManager::GetMarriageCacheModel().IsSingle() ? fromSingle : fromMarried);
}

const Pushes itemPushes{
    {1031, OnItemUsed},
    {3008, OnItems},
    {3010, OnItemsAdded},
    {3011, OnItemsRemoved},
};

}  // namespace
}  // namespace YRServerBridge
