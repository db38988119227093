/*
 * Opens a family's card over the parent window, which must not be null here.
 */
#include "util/things/FamilyCards.h"

#include "module/family/FamilyHall.h"
#include "util/screens/Jumps.h"

void YRUtils::OpenFamilyCard(const LeagueInfo& family, ZAVLogicExtend* parent, bool hasApplied) {
  OpenOver(*parent, YRDefine::UIView::league_infoview, YRDefine::Param::family_on_card({family, hasApplied}));
}
