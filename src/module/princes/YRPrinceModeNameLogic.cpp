/*
 * Asks the player for the newborn's name and sends it to the server. Nothing changes on the tap
 * itself: only the reply clears the bearing status and leads on, either to the prince's screen or
 * back out of the evening.
 */
#include "data/cache/YRPrinceInfoCacheModel.h"
#include "engine/nodes/CZAVTextField.h"
#include "module/princes/Doors.h"
#include "module/princes/PrinceBedroom.h"
#include "protocol/requests/Princes.h"
#include "util/Screen.h"
#include "util/ui/cards/PrinceFigure.h"
#include "util/ui/cards/SmallCard.h"

/// The newborn gets a name, and is a child of the house from then on.
class YRPrinceModeNameLogic final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};
  Child<CZAVTextField> field{*this, "tfd_name"};
  // Kept as a number, not a yes or no, because the card below takes it as it is.
  const int sex = YRUtils::Given(*this, Param::prince_wedding_child_sex);

  void RegisterCallback() override {
    OnClick("btn_cancel", [this] { ZAVLogicUtil::CloseLogic(this); });
    OnClick("btn_ok", &YRPrinceModeNameLogic::OnOk);
    OnReply(YRBridge::SendPrinceName_1655, &YRPrinceModeNameLogic::OnNamed);
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    if (const auto boy = FindNode("spt_boy")) boy->SetVisible(sex == 1);
    if (const auto girl = FindNode("spt_girl")) girl->SetVisible(sex == 0);
    if (const auto head = FindNode("datagrid_card_small_m")) {
      YRUIUtils::ShowPrince(*head, {.sex = sex});
      YRUIUtils::ShowNameNodeInSmallCardNode(*head, false);
    }
  }

  void OnOk() {
    // Only an empty name is stopped here. One made of spaces is sent.
    if (field->GetString().empty()) return YRUtils::ShowNotice("modname_not_put");
    Ask(YRBridge::SendPrinceName_1655, field->GetString());
  }

  /// From the nursery she goes on to the child.
  void OnNamed() {
    YRUtils::ShowNotice("modname_set_name_succ");
    // Cleared before the next screen opens, because the nursery reads a status of 1 as a child on
    // the way and would offer the evening again.
    YRCacheManager::GetPrinceInfoCacheModel().UpdateBearInfo_status(0);
    // With the nursery open its place is taken by the prince's screen. Otherwise just the evening
    // is closed, and the player is back where she began it.
    if (LogicManager::FindLogic("YRPrinceMainLogic"))
      return YRUtils::OpenFromMainScene(UIView::UIPrinceActivity);
    ZAVLogicUtil::CloseIfOpen("YRPrinceWeddingLogic");
  }
};
REGISTER_LOGIC(YRPrinceModeNameLogic);
