#include "module/family/FamilyScreen.h"
#include "module/family_war/FamilyWar.h"
#include "protocol/requests/FamilyWar.h"
#include "util/Screen.h"
#include "util/ui/OneOf.h"

/// How the player goes into the battle: a way of attack, and one of recovery.
class YRFamilySetLogic final : public ZAVUILogicExtend, public FamilyScreen {
  HiddenTaskIcon taskIcon{*this};
  const int stronghold = YRUtils::Given(*this, Param::judianID);  // 0 for the army at large
  OneOf attack{*this, {"chk_attack_1", "chk_attack_2", "chk_attack_3"}};
  OneOf recovery{*this, {"chk_recovery_1", "chk_recovery_2", "chk_recovery_3"}};

  void RegisterCallback() override {
    StayOpenInWarHours(*this);
    // A tap on the picture counts as well.
    OnClick("node_attack_", [this](CZAVNode& node) { attack.Choose(node.GetTag() - 1); });
    OnClick("node_recovery_", [this](CZAVNode& node) { recovery.Choose(node.GetTag() - 1); });
    OnClick("btn_ok", [this] {
      Ask(YRBridge::SendFamilyWarChoice_1425, stronghold, attack.Get() + 1, recovery.Get() + 1);
    });
    OnReply(YRBridge::SendFamilyWarChoice_1425, &YRFamilySetLogic::OnSignedUp);
  }
  void CustomInitializeAfterDataAndResLoaded() override {
    attack.Choose(0);
    recovery.Choose(0);
  }

  void OnSignedUp() {
    YRUtils::ShowNotice("family_report_success");
    auto& war = YRCacheManager::GetFamilyBattleCacheModel();
    war.isReport = war.userIsReport = 1;
    ZAVLogicUtil::CloseLogic(this);
  }
};
REGISTER_LOGIC(YRFamilySetLogic);
