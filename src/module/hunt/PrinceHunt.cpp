/*
 * Keeps the one record of the hunt that its screens share, and answers questions about stages and
 * honour. A screen gets the record through RecordOfToday; SetRecord stores each reply with the
 * server's time, by which a later screen sees whether it is still of today.
 */
#include "module/hunt/PrinceHunt.h"

#include <algorithm>

#include "common/ServerTime.h"
#include "data/cache/YRItemBagCacheModel.h"
#include "data/cache/YRPrinceInfoCacheModel.h"
#include "module/hunt/Views.h"
#include "module/princes/PrinceOf.h"
#include "protocol/requests/Hunt.h"
#include "util/Screen.h"

namespace PrinceHunt {

void SetRecord(const PrinceHuntRecord& hunt) {
  The<PrinceHuntUnderWay>() = {hunt, YRUtils::GetCurrServerTime() / 1000};
}

RecordOfToday::RecordOfToday(ZAVUILogicExtend& screen, std::int64_t prince, std::function<void()> show)
    : need(screen, The<PrinceHuntUnderWay>().record, [&screen, prince] {
        auto& [record, told] = The<PrinceHuntUnderWay>();
        if (record && YRUtils::CheckTimeIsToday(told)) return;
        // Until the reply comes GetRecord then gives zeros, not the counts of another day.
        record.reset();
        screen.Ask(YRBridge::SendHuntQuery_1667, prince);
      }) {
  screen.OnReply(YRBridge::SendHuntQuery_1667, [show = std::move(show)](const PrinceHuntRecord& hunt) {
    // Stored first, so that the callback can already read the new record.
    SetRecord(hunt);
    show();
  });
  screen.OnEvent(YRDefine::Event::limitNumChangeEvent,
                 [&screen, prince] { screen.Ask(YRBridge::SendHuntQuery_1667, prince); });
}

int GetHonour() { return YRCacheManager::GetItemBagDataModel().GetItemCount(honour); }

void SetOut(std::int64_t prince) {
  ZAVLogicExtend* const care = LogicManager::FindLogic("YRPrinceClothMainLogic");
  if (!care) return;
  // RecordOfToday checks only the day and not the prince, so a record left here would pass for
  // his.
  The<PrinceHuntUnderWay>().record.reset();  // it may be another prince's
  YRUtils::LeaveFor(*care, UIView::UIPrinceHuntMain, Param::prince(prince));
}

int GetLastStage() {
  int last = 1;
  for (const HuntStageRow& stage : ModelManager::GetJsonModel(YRDefine::JSON::TzarevichCopyMap))
    last = std::max(last, stage.nlid);
  return last;
}

Selection<HuntStageRow> StagesAround(int stage) {
  constexpr int perMap = 10, maps = 10;
  // Ids count from 1: stages 1 to 10 share map 0 and 11 to 20 map 1. Without the subtraction stage
  // 10 would fall in with 11.
  const auto mapOf = [](int id) { return (id - 1) / perMap; };
  if (stage < 0 || stage > perMap * maps) return {};
  return Select(ModelManager::GetJsonModel(YRDefine::JSON::TzarevichCopyMap),
                [&](const HuntStageRow& one) { return mapOf(one.nlid) == mapOf(stage); });
}

void FollowHead(ZAVUILogicExtend& screen, std::int64_t id) {
  const auto show = [&screen, id] {
    CZAVNode& view = *screen.GetView();
    // For a prince who is not in the cache, name and level stay as they are, while kills and
    // honour are still shown.
    if (const auto* const prince = YRCacheManager::GetPrinceInfoCacheModel().GetPrinceInfoById(id)) {
      SetText(view, "lbl_name", prince->princeName);
      SetText(view, "lbl_lv", prince->princeLevel);
    }
    SetText(view, "lbl_kills", GetRecord().now_test_num);
    SetText(view, "lbl_honour", GetHonour());
  };
  screen.Follow(show);
}

}  // namespace PrinceHunt
