/*
 * Turns an errand into an opened bag: the filter is stored first, built from the card type, the
 * button and the uids of that type in the team, then the bag opens with the way back and the
 * leaving card as parameters.
 */
#include "module/team/PickInBag.h"

#include "common/ScreenStack.h"
#include "data/cache/YRTeamCacheModel.h"
#include "define/Views.h"
#include "framework/LogicManager.h"
#include "module/bag/BagFilter.h"

void PickInBag(BagErrand errand) {
  namespace Param = YRDefine::Param;
  YRUtils::AddParam(Param::bag_open_filter,
                    {errand.cardType, errand.button,
                     YRCacheManager::GetTeamCacheModel().GetCurTeamCardUidListByType(errand.cardType)});
  YRUtils::Open(YRDefine::UIView::bag, Param::bagLogicOpenedFrom(std::move(errand.back)), Param::lineup_cardmodel_tobe_change({errand.cardType, std::move(errand.leaves)}));
}
