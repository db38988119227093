#include "common/ScreenStack.h"
#include "common/ServerTime.h"
#include "data/cache/YRActivityCacheModel.h"
#include "data/cache/YRMarriageCacheModel.h"
#include "data/cache/YRRoleCacheModel.h"
#include "data/cache/YRStrengthAndEnergyCacheModel.h"
#include "data/cache/YRTaskCacheModel.h"
#include "define/Logics.h"
#include "module/mainscene/MainScene.h"
#include "tests/GalleryTest.h"

namespace {

TEST_F(GalleryTest, MainScene) {
  auto& role = YRCacheManager::GetRoleInfoModel().table;
  role.accountInfo.roleName = "Lan Yue";
  role.attr.gender = 0;
  role.attr.lv = 12;
  role.attr.officer_rank = 5;
  ZAVLogicUtil::OpenLogic(YRDefine::View("mainscene"), nullptr);
  Run(3s);
  YRUtils::BackToMainLogic();  // closes the news
  Picture("main-scene-early");

  role.attr.lv = 40;
  role.attr.head_info = "s_3002";
  role.marriage_proposal_count = 1;
  role.firstChargeIden = 1;
  role.activity_partake_info.zhuanpan = 12;
  ZAVByteArray tasks(ZAVByteArray::Endian::Big,
                     Practice::List32({{Practice::I32(1005), Practice::Text(""), Practice::U8(2)}}).raw);
  YRCacheManager::GetTaskCacheModel().UpdateCache(tasks);
  ZAVAppUtil::CreateAndSendUserDefinedEvent("updateRoleAttrInfoEvent");
  ZAVAppUtil::CreateAndSendUserDefinedEvent("update_proposal_num_event");
  auto* scene = FindLogic<::MainScene>(YRDefine::Logic::main);
  ASSERT_NE(scene, nullptr);
  scene->EndHearbeatScheduler();  // nobody is at the other end
  scene->RefreshMainTaskStatus();
  scene->SetXuanXiuNum(1);
  scene->SetDuobaoNum(2);
  auto& meters = YRCacheManager::GetStrengthAndEnergyCacheModel();
  meters.table.stregth = {};
  meters.UpdateCurStrength();  // it is full
  constexpr int banquet = 14;
  constexpr std::int32_t now = 1'900'000'000;
  YRUtils::UpdateCurrServerTime(std::int64_t{now} * 1000);
  scene->OnGuanquanStateChanged(banquet, now + 3600);
  YRCacheManager::GetActivityModel().SetActivityReceiveInfoTable({1, now, now + 3600});
  ZAVAppUtil::CreateAndSendUserDefinedEvent("ReceiveFare_Activity_Event_Change");
  YRUtils::BackToMainLogic();
  Run(5s);  // until the tip at the top is gone
  Picture("main-scene-late");

  YRCacheManager::GetMarriageCacheModel().UpdateMarriageInfo(
      {.husband_role_name = "Bo", .wife_role_name = "Lan Yue"});
  YRCacheManager::GetRoleInfoModel().UpdateCookingQueue({});
  Run(2s);
  Picture("main-scene-of-a-wife");
}

}  // namespace
