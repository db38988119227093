/*
 * Opens screens and remembers how each was opened, so that a later one can lead back. OpenVisit
 * lends the values to the parameter store, opens the view and records the visit under the screen's
 * address until it closes. A Departure closes the root screen and leaves its visit in the trail,
 * where the next OpenScreen takes it as its `from`; GoBackWith follows that pointer. Visits must
 * be read before a Departure, because closing erases them.
 */
#include "util/screens/Jumps.h"

#include <algorithm>
#include <unordered_map>

#include "common/Notices.h"
#include "common/ScreenStack.h"
#include "data/cache/YRRoleCacheModel.h"
#include "define/Features.h"
#include "define/Views.h"
#include "framework/LogicManager.h"
#include "framework/ZAVMultiplexLogicExtend.h"
#include "module/family/FamilyScreen.h"
#include "module/friends/PlayerCard.h"
#include "module/mall/BuyNumber.h"
#include "protocol/requests/Players.h"
#include "util/Guide.h"
#include "util/screens/Trail.h"

namespace {

/// How a screen was opened, and which one has made place for it.
struct Visit {
  std::string view, layout;
  std::vector<ParamValue> values;
  // Null where there is nothing to go back to. Visits are shared and never altered: a change is
  // made on a copy.
  std::shared_ptr<const Visit> from;
};
using VisitPtr = std::shared_ptr<const Visit>;

struct Trail {
  // Keyed by address, so an entry has to go when its screen closes: another screen may later stand
  // at the same address.
  std::unordered_map<const ZAVLogicExtend*, VisitPtr> visits;
  VisitPtr left;  // for the next one that opens, in its place
};

/// Screens that were opened in an older way are known by their names alone.
VisitPtr VisitTo(const ZAVLogicExtend& screen) {
  const auto& visits = The<Trail>().visits;
  if (const auto found = visits.find(&screen); found != visits.end()) return found->second;
  const auto* shown = dynamic_cast<const ZAVUILogicExtend*>(&screen);
  return shown && !shown->viewName.empty()
             ? std::make_shared<const Visit>(Visit{shown->viewName, shown->layoutName, {}, nullptr})
             : nullptr;
}

void Remember(ZAVLogicExtend& screen, VisitPtr visit) {
  // False means that the screen was known already: its visit is replaced, and the hook that erases
  // it at the close is not added twice.
  if (!The<Trail>().visits.insert_or_assign(&screen, std::move(visit)).second) return;
  screen.AtClose([&screen] { The<Trail>().visits.erase(&screen); });
}

ZAVUILogicExtend* OpenVisit(const VisitPtr& visit, ZAVLogicExtend* parent) {
  for (const ParamValue& value : visit->values) The<ParamStore>().values[value.key] = value.value;
  ZAVUILogicExtend* const screen = ZAVLogicUtil::OpenLogic({visit->view, visit->layout}, parent);
  for (const ParamValue& value : visit->values)
    The<ParamStore>().values.erase(value.key);  // also what it left
  if (screen && !screen->GetWaitForDestroy()) Remember(*screen, visit);
  return screen;
}

/// In place of the value that the visit has under the same key.
void SetValue(Visit& visit, ParamValue value) {
  // Keeps each key once: setting tab to 2 in {tab 1, card} gives {card, tab 2}.
  std::erase_if(visit.values, [&](const ParamValue& had) { return had.key == value.key; });
  visit.values.push_back(std::move(value));
}

}  // namespace

namespace YRUtils {

ZAVUILogicExtend* OpenScreen(ZAVLogicExtend* parent, const YRDefine::View& view,
                             std::vector<ParamValue> values) {
  return OpenVisit(
      std::make_shared<const Visit>(Visit{std::string(view), std::string(view.layout), std::move(values),
                                          std::exchange(The<Trail>().left, nullptr)}),
      parent);
}

// When the root is leaving already, `mayOpen` stays false, so a second departure from the same
// screen opens nothing.
Departure::Departure(ZAVLogicExtend& screen) {
  ZAVLogicExtend& root = *screen.GetRootLogic();
  if (root.IsLeaving()) return;
  const VisitPtr visit = VisitTo(root);
  const int waysHome = GetWaysHome();
  ZAVLogicUtil::CloseLogicNow(&root);
  mayOpen = waysHome == GetWaysHome();  // what happens at its end may lead the player home
  if (mayOpen) The<Trail>().left = visit;
}
// A visit that no screen took is dropped, or an unrelated one opened later would lead back to it.
Departure::~Departure() { The<Trail>().left = nullptr; }

void GoBackWith(ZAVLogicExtend& screen, std::vector<ParamValue> values) {
  const VisitPtr here = VisitTo(*screen.GetRootLogic());
  const Departure left{screen};
  if (!left || !here || !here->from) return;
  // The copy keeps its own `from`: after A, B, C, going back from C opens B, which still leads to
  // A. Since OpenVisit does not take `left`, B does not lead to C.
  Visit back = *here->from;
  for (ParamValue& value : values) SetValue(back, std::move(value));
  OpenVisit(std::make_shared<const Visit>(std::move(back)), GetMainLogic());
}

void ComeBackWith(ZAVLogicExtend& screen, ParamValue value) {
  ZAVLogicExtend& root = *screen.GetRootLogic();
  const VisitPtr visit = VisitTo(root);
  if (!visit) return;
  Visit changed = *visit;
  SetValue(changed, std::move(value));
  Remember(root, std::make_shared<const Visit>(std::move(changed)));
}

ZAVUILogicExtend* ReplaceWith(ZAVLogicExtend& screen, const YRDefine::View& view,
                              std::vector<ParamValue> values) {
  const VisitPtr here = VisitTo(*screen.GetRootLogic());
  const Departure left{screen};
  if (!left) return nullptr;
  // Overwrites what the departure has just left: if A led here, the new screen leads to A and not
  // to the one it replaces.
  The<Trail>().left = here ? here->from : nullptr;
  return OpenScreen(GetMainLogic(), view, std::move(values));
}

void OpenFromMainScene(const YRDefine::View& view) {
  BackToMainLogic();
  ZAVAppUtil::DispatchEventNow();
  ZAVLogicUtil::OpenLogic(view, GetMainLogic());
}

void JumpToMallLogicAtPageIndex(int page) {
  if (page < 0 || page > 5) return;
  // A mall that is open already only turns its page.
  if (auto* mall = FindLogic<ZAVMultiplexLogicExtend>("YRMallRootLogic"))
    return mall->ChangePageByPageIndex(page);
  Open(YRDefine::UIView::mall, YRDefine::Param::mallLogic_openby_pageIndex(page));
}

void OpenInteractLogic(std::string_view roleName, ZAVLogicExtend* parent) {
  if (roleName == YRCacheManager::GetRoleInfoModel().GetRoleName()) {
    BackToMainLogic();
    ZAVAppUtil::DispatchEventNow();
    SetNeedEnactiveLogic("YRRoleInfoLogic");
    ZAVLogicUtil::OpenLogic(YRDefine::UIView::roleinfo, GetMainLogic());
    return;
  }
  auto* const screen = dynamic_cast<ZAVUILogicExtend*>(parent ? parent : GetMainLogic());
  if (!screen) return;
  // The handler is in place before the question goes out, and the card opens over the screen that
  // asked.
  screen->OnReply(YRBridge::SendQueryPlayerInfoMessage_1071, [screen](const PlayerCard& card) {
    OpenOver(*screen, YRDefine::UIView::interact, YRDefine::Param::interact_role_detail(card));
  });
  screen->Ask(YRBridge::SendQueryPlayerInfoMessage_1071, roleName);
}

void OpenPromotionHandler(ZAVLogicExtend* parent) {
  // Checked first, so that a disabled function closes no screens.
  if (!CheckFunctionEnabled(YRDefine::FunctionsOpenedByLevel::YR_Promotion)) return;
  if (!parent) {
    BackToMainLogic();
    parent = GetMainLogic();
  }
  ZAVLogicUtil::OpenLogic(YRDefine::UIView::UIPromotion, parent);
}

bool CheckIsInLeagueRelatedPage() { return FindLogic<FamilyScreen>() != nullptr; }

}  // namespace YRUtils
