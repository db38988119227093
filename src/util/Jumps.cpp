/*
 * Opens other screens, either over the main scene or over a parent that the caller gives. Jumps
 * that start from the main scene go back there before they open the next screen. What a screen
 * needs to know is stored as a parameter before it opens. Another player's card is the exception:
 * only a request goes out here, and the card waits for the server's answer.
 */
#include "util/Jumps.h"

#include <algorithm>
#include <array>

#include "common/Notices.h"
#include "common/ScreenStack.h"
#include "data/cache/YRRoleCacheModel.h"
#include "define/Features.h"
#include "define/Views.h"
#include "framework/LogicManager.h"
#include "framework/ZAVMultiplexLogicExtend.h"
#include "module/mall/BuyNumber.h"
#include "protocol/requests/Players.h"
#include "util/Guide.h"

namespace YRUtils {

// A parameter stored before this call does not reach the view, since the way back forgets it. The
// overload in the header stores its value after that step.
void OpenFromMainScene(std::string_view view, std::string_view configuration) {
  BackToMainLogic();
  ZAVAppUtil::DispatchEventNow();
  ZAVLogicUtil::OpenLogic(view, configuration, GetMainLogic());
}

// The new screen gets the main scene as its parent, not the screen that is about to close.
void OpenInstead(ZAVLogicExtend& screen, std::string_view view, std::string_view configuration) {
  ZAVLogicUtil::OpenLogic(view, configuration, GetMainLogic());
  ZAVLogicUtil::CloseLogic(&screen);
}

// Page 6 or -1 does nothing at all. A mall that is already open just turns to the page; the
// parameter is stored only when the mall has to be opened, so none stays behind for a later
// opening.
void JumpToMallLogicAtPageIndex(int page) {
  if (page < 0 || page > 5) return;
  if (auto* mall = FindLogic<ZAVMultiplexLogicExtend>("YRMallRootLogic"))
    return mall->ChangePageByPageIndex(page);
  AddParam(YRDefine::Param::mallLogic_openby_pageIndex, page);
  ZAVLogicUtil::OpenLogic(YRDefine::UIView::mall, YRDefine::UIConfig::mall, GetMainLogic());
}

void OpenInteractLogic(std::string_view roleName, ZAVLogicExtend* parent) {
  if (roleName == YRCacheManager::GetRoleInfoModel().GetRoleName()) {
    BackToMainLogic();
    ZAVAppUtil::DispatchEventNow();
    SetNeedEnactiveLogic("YRRoleInfoLogic");
    ZAVLogicUtil::OpenLogic(YRDefine::UIView::roleinfo, YRDefine::UIConfig::roleinfo, GetMainLogic());
    return;
  }
  ShowLoadingAnimation();
  YRBridge::SendQueryPlayerInfoMessage_1071(roleName);
  if (!parent) parent = GetMainLogic();
  // The parent may close before the answer comes, and a weak pointer does not keep it alive until
  // then.
  if (parent) AddParam(YRDefine::Param::interactUpstreamLogic, parent->weak_from_this());
}

void OpenPromotionHandler(ZAVLogicExtend* parent) {
  // The check itself tells the player when the level is too low, so the return needs no notice.
  if (!CheckFunctionEnabled(YRDefine::FunctionsOpenedByLevel::YR_Promotion)) return;
  if (!parent) {
    BackToMainLogic();
    parent = GetMainLogic();
  }
  ZAVLogicUtil::OpenLogic(YRDefine::UIView::UIPromotion, YRDefine::UIConfig::UIPromotion, parent);
}

bool CheckIsInLeagueRelatedPage() {
  constexpr std::array<std::string_view, 6> screens{"YRLeagueRootLogic",         "YRLeagueInfoViewLogic",
                                                    "YRLeagueMemberRootLogic",   "YRLeagueprinceRootLogic",
                                                    "YRLeagueExchangeRootLogic", "YRLeagueCapitalRootLogic"};
  return std::any_of(screens.begin(), screens.end(),
                     [](std::string_view name) { return LogicManager::FindLogic(name) != nullptr; });
}

}  // namespace YRUtils
