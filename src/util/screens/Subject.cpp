#include "util/screens/Subject.h"

#include "common/Notices.h"
#include "data/cache/YRBagCacheModel.h"
#include "framework/LogicManager.h"

namespace YRUtils {

void StayOpenWhile(ZAVLogicExtend& screen, std::function<bool()> isThere, std::string_view notice) {
  screen.Follow([&screen, isThere = std::move(isThere), notice] {
    ZAVLogicExtend& root = *screen.GetRootLogic();
    if (root.IsLeaving() || isThere()) return;
    ShowNotice(notice);
    ZAVLogicUtil::CloseLogic(&root);
  });
}

CardPtr GivenCard(ZAVLogicExtend& screen, const ParamKey<CardPtr>& param) {
  const CardPtr card = Given(screen, param);
  const auto isHers = [uuid = card ? card->GetCardUUID() : 0] {
    return YRCacheManager::GetBagDataModel().GetCardItemByCardUId(uuid) != nullptr;
  };
  if (card && isHers()) StayOpenWhile(screen, isHers, "card_gone");
  return card;
}

}  // namespace YRUtils
