/*
 * Turns taps on the bottom bar into changes of screen. Bag, friends and shop each lead to a fixed
 * view, home and team go through BackToMainLogic, and the family button picks its view from the
 * cached camp and league ids.
 */
#include "common/ScreenStack.h"
#include "data/cache/YRLeagueCacheModel.h"
#include "define/Features.h"
#include "define/Views.h"
#include "framework/LogicManager.h"
#include "module/bag/Doors.h"
#include "module/family/Doors.h"
#include "module/mainscene/BottomBar.h"
#include "util/Guide.h"
#include "util/screens/Jumps.h"

/// The ways home, to the team, the bag, the friends, the family and the shop, along the lower edge of the
/// main scene and of most screens above it.
class YRCommonBottomLogic final : public ZAVUILogicExtend, public BottomBar {
  void RegisterCallback() override {
    OnClick("btn_home", [] { YRUtils::BackToMainLogic(); });
    OnClick("btn_team", &YRCommonBottomLogic::OnSptHaremClick);
    OpensOnClick("btn_bag", YRDefine::UIView::bag);
    OpensOnClick("btn_friend", YRDefine::UIView::friends);
    OnClick("btn_league", &YRCommonBottomLogic::OnBtnLeagueClicked);
    OpensOnClick("btn_mall", YRDefine::UIView::mall);
  }

  void OpensOnClick(std::string_view button, const YRDefine::View& view) {
    // The handler outlives this call, so it takes its own copy of the view.
    OnClick(button, [=] { YRUtils::OpenFromMainScene(view); });
  }

  void OnSptHaremClick() override {
    YRUtils::BackToMainLogic();
    ZAVAppUtil::DispatchEventNow();
    YRUtils::Open(YRDefine::UIView::lineup);
  }

  void OnBtnLeagueClicked() override {
    namespace View = YRDefine::UIView;
    if (!YRUtils::CheckFunctionEnabled(YRDefine::FunctionsOpenedByLevel::YR_League)) return;
    const YRLeagueCacheModel& family = YRCacheManager::GetLeagueCacheModel();
    // The camp is asked first, whatever the league id says. Camp 2 with league 0 leads to the
    // choice of a league, camp 2 with league 7 to the family's own screen.
    if (family.GetCampId() == 0)
      YRUtils::OpenFromMainScene(View::camp_select);
    else if (family.GetLeagueId() == 0)
      YRUtils::OpenFromMainScene(View::league_select);
    else
      YRUtils::OpenFromMainScene(View::league_root);
  }
};
REGISTER_LOGIC(YRCommonBottomLogic);
