/*
 * Keeps the marks over the buildings up to date: badges follow counts and pending rewards, and
 * bubbles follow the player's strength and the stove.
 */
#include "module/mainscene/HubBuildingMarks.h"

#include "common/NodeEffects.h"
#include "data/cache/YRRoleCacheModel.h"
#include "data/cache/YRStrengthAndEnergyCacheModel.h"
#include "engine/actions/Actions.h"
#include "util/screens/Badges.h"

HubBuildingMarks::HubBuildingMarks(ZAVUILogicExtend& scene)
    : promotion(scene, "spt_tip_promotion"),
      consorts(scene, "node_xuanxiu_num"),
      treasures(scene, "node_duobao_num"),
      stageBubble{{scene, "node_stage_paopao"}},
      kitchenBubble{{scene, "node_kitchen_paopao"}} {
  scene.Follow([this] {
    stageBubble.Speak(YRCacheManager::GetStrengthAndEnergyCacheModel().IsStrengthFull());
    kitchenBubble.Speak(YRCacheManager::GetRoleInfoModel().IsStoveCold());
  });
  scene.Follow([this] { ShowPromotion(); });
}

void HubBuildingMarks::ShowPromotion() {
  YRUtils::ShowTipIcon(
      &*promotion, YRUtils::CheckAllPromotionChanllengeUsed() || YRUtils::CheckPromotionSalaryCanReceive());
}
void HubBuildingMarks::SetXuanXiuNum(int count) { YRUtils::ShowTipIcon(&*consorts, count > 0); }
void HubBuildingMarks::SetDuobaoNum(int count) { YRUtils::ShowTipIcon(&*treasures, count > 0); }

void HubBuildingMarks::SpeechBubble::Speak(bool on) {
  // Repeated calls with the same value change nothing; otherwise each would start the cycle of 4
  // shown and 6 hidden from the beginning.
  if (std::exchange(speaks, on) == on) return;
  // A cycle left running would show the node again after it was hidden.
  node->StopAllActions();
  node->SetVisible(on);
  if (on) node->RunAction(RepeatForever(Sequence(Show(), Delay(4), Hide(), Delay(6))));
}
