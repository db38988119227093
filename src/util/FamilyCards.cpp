/*
 * Opens the family card under the given parent, then looks it up and fills it; if no card is
 * found, nothing more happens.
 */
#include "util/FamilyCards.h"

#include "data/cache/YRLeagueCacheModel.h"
#include "define/Views.h"
#include "framework/LogicManager.h"
#include "module/family/FamilyHall.h"

void YRUtils::OpenFamilyCard(const LeagueInfo& family, ZAVLogicExtend* parent) {
  ZAVLogicUtil::OpenLogic(YRDefine::UIView::league_infoview, parent);
  if (auto* card = FindLogic<FamilyCard>()) {
    card->UpdateView(family);
    card->UpdateApplyBtnState(YRCacheManager::GetLeagueCacheModel().GetLeagueId(), false);
  }
}
