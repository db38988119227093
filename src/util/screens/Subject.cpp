#include "util/screens/Subject.h"

#include "common/Notices.h"
#include "data/cache/YRBagCacheModel.h"
#include "framework/LogicManager.h"
#include "framework/Need.h"
#include "protocol/requests/Pushes.h"

namespace YRUtils {

void CloseWhenGone(ZAVLogicExtend& screen, std::function<bool()> isTold, std::function<bool()> isThere,
                   std::string_view notice) {
  if (!isThere()) return;
  screen.Follow([&screen, isTold = std::move(isTold), isThere = std::move(isThere), notice] {
    ZAVLogicExtend& root = *screen.GetRootLogic();
    if (root.IsLeaving() || !isTold() || isThere()) return;
    ShowNotice(notice);
    ZAVLogicUtil::CloseLogic(&root);
  });
}

CardPtr GivenCard(ZAVLogicExtend& screen, const ParamKey<CardPtr>& param) {
  const CardPtr card = Given(screen, param);
  if (card)
    CloseWhenGone(
        screen, ToldBy(YRBridge::Push::cards),
        [uuid = card->GetCardUUID()] {
          return YRCacheManager::GetBagDataModel().GetCardItemByCardUId(uuid) != nullptr;
        },
        "card_gone");
  return card;
}

}  // namespace YRUtils
