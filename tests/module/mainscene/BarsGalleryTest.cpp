/*
 * Takes pictures of the top and bottom bars in three states: without player data, with ordinary
 * values and with values as long as they can get. The role's fields are written directly, so
 * nothing is redrawn until the update event is sent; each later picture therefore goes through the
 * helper that sends it first.
 */
#include "common/CountBadge.h"
#include "common/ScreenStack.h"
#include "data/cache/YRLeagueCacheModel.h"
#include "data/cache/YRStrengthAndEnergyCacheModel.h"
#include "define/Events.h"
#include "framework/lists/ZAVListLogicExtend.h"
#include "tests/GalleryTest.h"
#include "tests/module/mainscene/SceneWithBars.h"

namespace {

TEST_F(GalleryTest, SharedBars) {
  YRRoleCacheModel& role = YRCacheManager::GetRoleInfoModel();
  ZAVUILogicExtend* const scene = OpenSceneWithBars();
  YRUtils::AttachTop(scene);
  YRUtils::AttachBottom(scene);
  // Has to come before any field is filled, since it shows the bars as they look until the role
  // arrives.
  Picture("bars-before-the-player-is-known");

  const auto show = [&](std::string_view picture) {
    ZAVAppUtil::CreateAndSendUserDefinedEvent(YRDefine::Event::updateRoleAttrInfoEvent);
    Picture(picture);
  };
  role.table.accountInfo.roleName = "Lady Wen";
  role.table.attr.lv = 36;
  role.table.attr.exp = 1200;
  role.table.attr.yl = 45'210;
  role.table.yuanbaoNum = 380;
  role.table.attr.vip_level = 2;
  role.table.attr.gender = 0;
  role.table.attr.officer_rank = 3;
  YRCacheManager::GetLeagueCacheModel().SetCampId(1);
  auto& menu = *FindLogic<ZAVListLogicExtend>("YRMainSceneMeneLogic");
  // One, two and three digits, to see how the badge copes with each width.
  const std::pair<const char*, int> counts[]{
      {"datagrid_activity_notify", 1}, {"datagrid_new_message", 99}, {"datagrid_achievement_notify", 999}};
  for (const auto& [badge, count] : counts)
    YRUIUtils::UpdateMsgNotifyNumHandler(menu.FindNode(badge).get(), count);
  show("bars");

  role.table.accountInfo.roleName = "The Most Serene Lady of the Western Gardens";
  role.table.attr.lv = 120;
  // The largest 32-bit value in both fields, so their sum no longer fits into 32 bits.
  role.table.attr.yl = role.table.attr.bind_yl = 2'147'483'647;
  role.table.yuanbaoNum = 2'147'483'647;
  role.table.attr.vip_level = 13;
  role.table.attr.officer_rank = 16;
  // Moved without animation, so that the picture shows the last buttons of the menu and not a
  // point on the way.
  menu.GetMoveView().MoveToEnd(false);
  show("bars-with-long-values");
}

}  // namespace
