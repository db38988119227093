/*
 * Shows one item with its name, picture and frame, lets the player choose an amount, and keeps the
 * total price in step with it. The amount field calls back into the price label, and the trade
 * button sends the item's id with the chosen amount.
 */
#include "common/Params.h"
#include "data/cache/YRItemDefineModel.h"
#include "data/config/Items.h"
#include "engine/nodes/CZAVLabel.h"
#include "engine/nodes/CZAVSprite.h"
#include "module/windows/AmountField.h"
#include "protocol/requests/Items.h"
#include "util/screens/Dialogs.h"
#include "util/screens/TaskIcon.h"
#include "util/things/PicturePaths.h"
#include "util/ui/cards/QualityFrames.h"

/// Sells some of one item for silver. The list that opened it closes it when the sale has gone through.
class YRCommonSaleLogic final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};
  Child<CZAVLabel> lblName{*this, "lbl_name"}, lblPrice{*this, "lbl_price"};
  Child<CZAVSprite> spriteIcon{*this, "sprite_icon"}, sptBorder{*this, "spt_border"},
      sptType{*this, "spt_type"};
  AmountField amount{*this, [this] { ShowPrice(); }};
  const ItemPtr item = OrNone(YRUtils::Given(*this, YRDefine::Param::item_for_sale));

  // Without an item from the opener an empty model takes its place, so the methods below use the
  // item without a null check.
  static ItemPtr OrNone(const ItemPtr& item) { return item ? item : std::make_shared<YRItemDefineModel>(); }

  void RegisterCallback() override {
    OnClick("btn_trade", &YRCommonSaleLogic::OnTradeClicked);
    Follow(&YRCommonSaleLogic::ShowHeld);
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    const ItemRow& row = item->GetItemConfig();
    lblName->SetString(row.name);
    spriteIcon->SetSpriteFilePathRelative(YRUtils::GetPropPicUrl(row.icon));
    YRUIUtils::SetSptFrameWithQuality(*sptBorder, row.quality, false);
    sptType->SetSpriteNameUsingBatch("money.png");
    amount.SetHeld(item->GetItemCount());
    amount.Set(1);
  }

  void ShowHeld() { amount.SetHeld(item->GetItemCount()); }

  // The unit price times the chosen amount: a bprice of 50 and an amount of 3 show 150.
  void ShowPrice() { lblPrice->SetString(std::to_string(item->GetItemConfig().bprice * amount.Get())); }

  void OnTradeClicked() {
    // An amount of zero sends nothing and leaves the window as it is.
    if (amount.Get() > 0) Ask(YRBridge::SendSale_1177, item->GetItemID(), amount.Get());
  }
};
REGISTER_LOGIC(YRCommonSaleLogic);
