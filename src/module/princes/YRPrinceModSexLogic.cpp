/*
 * Shows whether the unborn child is a boy or a girl and lets the player change it with an item.
 * The request is made in the name of the evening's screen, since this window closes before the
 * question is even put.
 */
#include "data/cache/YRItemBagCacheModel.h"
#include "module/princes/PrinceBedroom.h"
#include "protocol/requests/Princes.h"
#include "util/Screen.h"

/// A boy or a girl? An item turns the answer round.
class YRPrinceModSexLogic final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};
  // Only 1 means a boy. Any other value shows the girl.
  const bool isBoy = YRUtils::Given(*this, Param::prince_wedding_child_sex) == 1;

  void RegisterCallback() override { OnClick("btn_change_sex", &YRPrinceModSexLogic::OnChange); }

  void CustomInitializeAfterDataAndResLoaded() override {
    if (const auto boy = FindNode("spt_boy")) boy->SetVisible(isBoy);
    if (const auto girl = FindNode("spt_girl")) girl->SetVisible(!isBoy);
  }

  /// The evening's screen asks: this window is closed by then.
  void OnChange() {
    constexpr int secondThought = 4113;
    // Looked up before the window closes. From there on the code works with this pointer and
    // touches no member of its own.
    auto* const evening = FindLogic<ZAVUILogicExtend>("YRPrinceWeddingLogic");
    ZAVLogicUtil::CloseLogic(this);
    if (!evening) return;
    // Without the item the player is led to buy and use it, otherwise she is just asked to
    // confirm. Both ways carry IsChildAwaited as their condition.
    if (YRCacheManager::GetItemBagDataModel().GetItemCount(secondThought) <= 0)
      return YRUtils::OpenConfirmBuyAndUseLogic(*evening, secondThought, {}, IsChildAwaited);
    YRUtils::OpenWormTipsLogic(*evening,
                               {.text = XMLManager::GetString("modsex_change_sex"),
                                .stands = IsChildAwaited,
                                .answer = [evening] { evening->Ask(YRBridge::SendUnbornGender_1653); }});
  }
};
REGISTER_LOGIC(YRPrinceModSexLogic);
