/*
 * Ties a screen to something that may end: a followed check closes its root with a notice, and
 * GivenCard sets up such a check for a card that is in the bag.
 */
#include "util/screens/Subject.h"

#include "common/Notices.h"
#include "data/cache/YRBagCacheModel.h"
#include "framework/LogicManager.h"
#include "framework/Need.h"
#include "protocol/requests/Pushes.h"

namespace YRUtils {

void StayOpenWhile(ZAVLogicExtend& screen, std::function<bool()> isThere, std::string_view notice,
                   std::function<bool()> isTold) {
  screen.Follow([&screen, isThere = std::move(isThere), notice, isTold = std::move(isTold)] {
    ZAVLogicExtend& root = *screen.GetRootLogic();
    if (root.IsLeaving() || !isTold() || isThere()) return;
    ShowNotice(notice);
    ZAVLogicUtil::CloseLogic(&root);
  });
}

CardPtr GivenCard(ZAVLogicExtend& screen, const ParamKey<CardPtr>& param) {
  const CardPtr card = Given(screen, param);
  // Holds the id and not the card, so that each check looks into the bag as it is then.
  const auto isHers = [uuid = card ? card->GetCardUUID() : 0] {
    return YRCacheManager::GetBagDataModel().GetCardItemByCardUId(uuid) != nullptr;
  };
  if (card && isHers()) StayOpenWhile(screen, isHers, "card_gone", ToldBy(YRBridge::Push::cards));
  return card;
}

}  // namespace YRUtils
