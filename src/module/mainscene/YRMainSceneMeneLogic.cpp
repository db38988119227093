/*
 * Opens screens from the menu's buttons and fills its badges. RegisterCallback binds a button
 * either to a fixed view or to a static handler with a step of its own before the opening, and
 * hands ShowCounts to Follow for activities and achievements. The mail badge goes another way: its
 * count is set at the start through UpdateNewMailCount, and other screens reach its node through
 * GetMailCountNode.
 */
#include "common/CountBadge.h"
#include "common/ScreenStack.h"
#include "data/cache/YRActivityCacheModel.h"
#include "data/cache/YRRankCacheModel.h"
#include "data/cache/YRRoleCacheModel.h"
#include "define/Events.h"
#include "define/Features.h"
#include "define/Views.h"
#include "framework/lists/ZAVListLogicExtend.h"
#include "framework/LogicManager.h"
#include "module/achievement/Doors.h"
#include "module/arena/Doors.h"
#include "module/flowers/Doors.h"
#include "module/mail/Doors.h"
#include "module/mainscene/MainMenu.h"
#include "module/ranking/Doors.h"
#include "module/settings/Doors.h"
#include "module/wardrobe/Doors.h"
#include "util/Guide.h"
#include "util/screens/Jumps.h"

/// The main scene's menu: a row of buttons that scrolls sideways.
class YRMainSceneMeneLogic final : public ZAVListLogicExtend, public MainMenu {
  Child<CZAVNode> activityCount{*this, "datagrid_activity_notify"},
      achievementCount{*this, "datagrid_achievement_notify"}, mailCount{*this, "datagrid_new_message"};

  void RegisterCallback() override {
    namespace View = YRDefine::UIView;
    OnClick("btn_activity", [] { OnActivityHandler(); });
    OnClick("btn_message", [] { YRUtils::OpenFromMainScene(View::mail); });
    OnClick("btn_fashion", [] { YRUtils::Open(View::UIRoleClothMain); });
    OnClick("btn_flower", [] { YRUtils::Open(View::flower); });
    OnClick("btn_rank", [] { OnRankClick(); });
    OnClick("btn_arena", [] { OnArenaClick(); });
    OnClick("btn_achievement", [] { YRUtils::OpenFromMainScene(View::achievement); });
    OnClick("btn_config", [] { YRUtils::OpenFromMainScene(View::config); });
    Follow(&YRMainSceneMeneLogic::ShowCounts);
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    YRUIUtils::UpdateNewMailCount(YRCacheManager::GetRoleInfoModel().GetMailCountNotReaded());
  }

  // Points at the menu's own child, so a caller may use it only as long as the menu stands.
  CZAVNode* GetMailCountNode() override { return &*mailCount; }

  // The mail badge is not drawn here, so a change in unread mail does not reach it through this
  // method.
  void ShowCounts() {
    const YRRoleCacheModel& role = YRCacheManager::GetRoleInfoModel();
    YRUIUtils::UpdateMsgNotifyNumHandler(&*activityCount, role.GetCanPartakeActivityNum());
    YRUIUtils::UpdateMsgNotifyNumHandler(&*achievementCount, role.GetCanGetAchievementRewardsNum());
  }

  // Does not open the window itself: that is left to whoever handles openActivityWin.
  static void OnActivityHandler() {
    // Without a menu it is being fetched now, and the window opens once it is there.
    if (YRCacheManager::GetActivityModel().GetMenuData())
      ZAVAppUtil::CreateAndSendUserDefinedEvent(YRDefine::Event::openActivityWin);
  }
  static void OnRankClick() {
    // Must come before the opening, or the screen could show the boards of the last visit.
    YRCacheManager::GetRankCachemodel().ClearAllData();  // the boards are to be fetched anew
    YRUtils::OpenFromMainScene(YRDefine::UIView::rank);
  }
  static void OnArenaClick() {
    // Checked before anything opens, so a role without the feature stays where it is.
    if (YRUtils::CheckFunctionEnabled(YRDefine::FunctionsOpenedByLevel::YR_Arena_Rank))
      YRUtils::OpenFromMainScene(YRDefine::UIView::UIArena);
  }
};
REGISTER_LOGIC(YRMainSceneMeneLogic);
