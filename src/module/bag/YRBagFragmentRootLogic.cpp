/*
 * Lists the fragments of each card type and lets the player exchange or buy them. One list class,
 * registered once per card type, joins the item table with the exchange offers to build its rows,
 * and reads the held counts from the item cache while drawing. A row's button opens a window for
 * the number; the answer goes out as an exchange request or through Mall::Buy. Both ways end in
 * TakeWhatCame, which plays the awards, closes that window and reloads the rows.
 */
#include <algorithm>
#include <array>

#include "common/NodeEffects.h"
#include "data/cache/YRItemBagCacheModel.h"
#include "data/config/Exchanges.h"
#include "data/config/Items.h"
#include "engine/graphics/Theme.h"
#include "module/bag/ExchangeNumber.h"
#include "module/bag/Views.h"
#include "module/mall/Purchase.h"
#include "protocol/requests/Exchange.h"
#include "util/payment/BuyChecks.h"
#include "util/Screen.h"
#include "util/things/Awards.h"
#include "util/ui/Meters.h"
#include "util/ui/Things.h"

/// Fragments of cards: a tab for each type of card, and the player's purse.
class YRBagFragmentRootLogic final : public ZAVMultiplexLogicExtend {
  BottomBarHere bar{*this};
  Child<CZAVNode> silver{*this, "datagrid_yl_own"}, yuanbao{*this, "datagrid_yb_own"};

  void RegisterCallback() override {
    OnClick("btn_return", [this] { ZAVLogicUtil::CloseLogic(this); });
    Follow(&YRBagFragmentRootLogic::UpdateTopInfo);
  }

  void UpdateTopInfo() {
    const YRRoleCacheModel& role = YRCacheManager::GetRoleInfoModel();
    YRUIUtils::UpdateCommonDataGridValue(*silver, role.GetYinliangNum());
    YRUIUtils::UpdateCommonDataGridValue(*yuanbao, role.GetYuanbaoNum());
  }
};
REGISTER_LOGIC(YRBagFragmentRootLogic);

/// A row of the workshop.
struct BagFragment {
  // Points into the item table, so the row does not own it.
  const ItemRow* item;
  FragmentInfo fragment_info;

  // Treasures have no set to complete, so this decides the count's format, the button's caption
  // and where a press leads.
  bool IsOfTreasure() const { return fragment_info.card_type == YRDefine::cardType::treasure; }
};

namespace {

/// The shop sells these beside their exchange.
constexpr std::array buyableFragments{6001, 6011, 6021, 6031};

constexpr Colour enough = Theme::success;

}  // namespace

/// Every fragment that there is for one type of card. A full set is exchanged; those of treasures are bought.
class YRBagFragmentListLogic : public RowList<BagFragment> {
 protected:
  explicit YRBagFragmentListLogic(int type) : type(type) {}

 private:
  const int type;

  void RegisterCallback() override {
    OnRowClick("btn_exchange", &YRBagFragmentListLogic::OnBtnExchangeClicked);
    OnRowClick("btn_buy", &YRBagFragmentListLogic::OnBtnBuyClicked);
    // The number window stays open after the request; this reply is what closes it, by name.
    OnReply(YRBridge::SendExchangeMessage_1235, [this](const YRBridge::ExchangeMessage_1235& exchanged) {
      TakeWhatCame(exchanged.rewards_get, "YRExchageNumLogic");
    });
  }

  std::vector<BagFragment> Rows() override {
    std::vector<BagFragment> rows;
    const auto& offers = ModelManager::GetJsonModel(YRDefine::JSON::exchange);
    for (const ItemRow* item :
         ModelManager::GetJsonModel(YRDefine::JSON::item_define).GetAllDefinedFragments())
      if (FragmentInfo info = offers.GetFragmentItemInfo(item->id); info.card_type == type)
        rows.push_back({item, std::move(info)});
    return rows;
  }

  static int Held(const BagFragment& fragment) {
    return YRCacheManager::GetItemBagDataModel().GetItemCount(fragment.item->id);
  }

  RowKey KeyOf(const BagFragment& fragment) const override { return fragment.item->id; }
  void FillCell(CZAVDataGrid& cell, const BagFragment& fragment) override {
    const ItemRow& item = *fragment.item;
    YRUIUtils::ShowThing(cell, YRUIUtils::ShownItem(item),
                         {.picture = "sprite_head", .frame = "sprite_frame", .name = "lbl_title"});
    SetText(cell, "lbl_desc", fragment.fragment_info.exchange_desc);
    PartOf(cell, "btn_buy")->SetVisible(std::ranges::count(buyableFragments, item.id) > 0);

    if (fragment.IsOfTreasure())
      YRUtils::UpdateButtonText(*PartOf<CZAVBtn>(cell, "btn_exchange"),
                                XMLManager::GetString("btn_title_buy"));
    ShowHeld(cell, fragment);
  }
  static void ShowHeld(CZAVDataGrid& cell, const BagFragment& fragment) {
    // With 12 held of 30 needed the label reads "12/30" in ink; at 30 it turns to the colour for
    // enough. A treasure with 12 held reads just "12", and has that colour even at 0.
    const int held = Held(fragment), needed = fragment.fragment_info.full_point;
    const auto number = PartOf<CZAVLabel>(cell, "lbl_num");
    number->SetString(fragment.IsOfTreasure() ? std::to_string(held) : fmt::format("{}/{}", held, needed));
    number->SetColor(fragment.IsOfTreasure() || held >= needed ? enough : Theme::ink);
  }

  void OnBtnExchangeClicked(const BagFragment& fragment) {
    // On a treasure's row this button carries the caption for buying, so it must do the same as
    // btn_buy.
    if (fragment.IsOfTreasure()) return OnBtnBuyClicked(fragment);
    auto* window = YRUtils::OpenOver<ExchangeNumber>(*this, YRDefine::UIView::UIExchangeNum);
    if (!window) return;
    const FragmentInfo& offer = fragment.fragment_info;
    // The offer's id and type are captured by value, because the window answers after this click
    // is over and the rows may have been rebuilt by then.
    window->SetMetaData(*fragment.item, offer.full_point,
                        [this, id = offer.exchange_id, shop = offer.exchange_type](int count) {
                          Ask(YRBridge::SendExchangeMessage_1235, id, shop, count);
                        });
  }

  void OnBtnBuyClicked(const BagFragment& fragment) {
    // Only the item's id is kept for the answer; the shop's row is looked up by it once the player
    // has chosen a count.
    YRUtils::OpenBuyLogic(fragment.item->id, GetRootLogic(), [this, id = fragment.item->id](int count) {
      const MallRow& good = ModelManager::GetJsonModel(YRDefine::JSON::mall_item_define).GetItemInfoById(id);
      Mall::Buy(*this, good, count,
                [this](const std::string& awards) { TakeWhatCame(awards, "YRMallBuyNumLogic"); });
    });
  }

  // Each caller passes the name of its own number window, since exchange and purchase use
  // different ones. The reload comes last and draws the held counts anew.
  void TakeWhatCame(std::string_view awards, std::string_view window) {
    if (!IsShown()) return;  // another tab has asked
    YRUtils::PlayAcquireAwardHandler(GetRootLogic(), awards);
    ZAVLogicUtil::CloseIfOpen(window);
    ReloadFromStart();
  }
};

// The last argument becomes the constructor's type, and is all that sets these five lists apart.
REGISTER_LOGIC_AS(YRBagFragmentListLogic, YRBagFragmentRoleListLogic, YRDefine::cardType::role);
REGISTER_LOGIC_AS(YRBagFragmentListLogic, YRBagFragmentJewListLogic, YRDefine::cardType::jew);
REGISTER_LOGIC_AS(YRBagFragmentListLogic, YRBagFragmentDressListLogic, YRDefine::cardType::dress);
REGISTER_LOGIC_AS(YRBagFragmentListLogic, YRBagFragmentPetListLogic, YRDefine::cardType::pet);
REGISTER_LOGIC_AS(YRBagFragmentListLogic, YRBagFragmentJewelListLogic, YRDefine::cardType::treasure);
