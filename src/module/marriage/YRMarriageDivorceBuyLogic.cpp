/*
 * Shows two fixed items, the letter of parting and the notice that seeks a partner, each with its
 * price, the number held and buttons to buy and to use. A press on use remembers the item, asks
 * first unless it is the letter, and then either UseSpecialItem takes over or request 1031 goes
 * out. The end is told from two sides, by the reply to 1031 and by message 1261.
 */
#include "data/cache/YRItemBagCacheModel.h"
#include "data/cache/YRMarriageCacheModel.h"
#include "data/config/Items.h"
#include "protocol/requests/Items.h"
#include "protocol/requests/Marriage.h"
#include "util/payment/BuyChecks.h"
#include "util/Screen.h"
#include "util/things/ItemUse.h"
#include "util/ui/Prices.h"
#include "util/ui/Things.h"

/// Buys and uses the item that ends a marriage, or the one that begins the next.
struct YRMarriageDivorceBuyLogic final : ZAVUILogicExtend {};
REGISTER_LOGIC(YRMarriageDivorceBuyLogic);

class YRMarriageDivorceItemsLogic final : public RowList<int> {
  static constexpr int seekingNotice = 1007;
  // After the divorce the model knows the partner no more.
  const std::string partner = YRCacheManager::GetMarriageCacheModel().GetMyCouple();
  // The item of the last press on btn_use, 0 before the first. TellThatItIsDone takes its text
  // from here because message 1261 is handled without looking at its content.
  int used = 0;

  static const ItemRow& ItemOf(int id) { return ModelManager::GetJsonModel(YRDefine::JSON::item_define)[id]; }

  void RegisterCallback() override {
    OnRowClick("btn_buy", &YRMarriageDivorceItemsLogic::OnBuy);
    OnRowClick("btn_use", &YRMarriageDivorceItemsLogic::OnUse);
    OnReply(YRBridge::SendPropUse_1031, &YRMarriageDivorceItemsLogic::OnUsed);
    OnMessage(YRBridge::SendMarriageSeeking_1261,
              [this](const YRBridge::MarriageSeeking_1261& /*published*/) { TellThatItIsDone(); });
  }

  std::vector<int> Rows() override { return {YRUtils::letterOfParting, seekingNotice}; }
  void FillCell(CZAVDataGrid& cell, const int& item) override {
    YRUIUtils::ShowThing(cell, YRUIUtils::ShownItem(ItemOf(item)),
                         {.picture = "sprite_head", .frame = "spt_cover", .name = "lbl_title"});
    SetText(cell, "lbl_desc", ItemOf(item).desc);
    YRUIUtils::ShowPrice(
        cell, YRUIUtils::PriceOf(ModelManager::GetJsonModel(YRDefine::JSON::mall_item_define)[item]));
    ShowState(cell, item);
  }
  /// One parts from a partner, and seeks one without.
  static bool CanUse(int item) {
    // Held and fitting: with one of each in the bag, a single player can use only the notice (true
    // == true), and a married one only the letter (false == false).
    const bool isSingle = YRCacheManager::GetMarriageCacheModel().IsSingle();
    return HeldOf(item) > 0 && isSingle == (item == seekingNotice);
  }
  static int HeldOf(int item) { return YRCacheManager::GetItemBagDataModel().GetItemCount(item); }
  void ShowState(CZAVNode& cell, int item) {
    const int held = HeldOf(item);
    PartOf<CZAVBtn>(cell, "btn_use")->Enable(CanUse(item));
    PartOf(cell, "node_prop_num")->SetVisible(held > 0);
    SetText(cell, "lbl_prop_num", held);
  }

  void OnBuy(const int& item) { YRUtils::OpenBuyLogic(item, GetRootLogic()); }
  void OnUse(const int& item) {
    used = item;
    if (item == YRUtils::letterOfParting) return Use(item);  // which asks by itself
    // CanUse goes along as a function and not as a result, so the question can be tested against
    // the bag and the marriage as they are later.
    YRUtils::OpenWormTipsLogic(*this, {.text = TextWith("marriage_ask_to_use", ItemOf(item).name),
                                       .stands = [item] { return CanUse(item); },
                                       .answer = [this, item] { Use(item); }});
  }
  void Use(int item) {
    // The place in the bag is looked up when the request is sent, since it may have moved while a
    // window was open.
    const auto use = [this, item] {
      Ask(YRBridge::SendPropUse_1031, YRCacheManager::GetItemBagDataModel().GetItemIndexById(item), 1);
    };
    // UseSpecialItem gets the same function to carry on with. Only when it returns false is the
    // item used at once here; doing so in both cases could send the request twice.
    if (!YRUtils::UseSpecialItem(*this, item, use)) use();
  }

  void OnUsed(const YRBridge::PropUseMessage_1031& use) {
    TellThatItIsDone();
    if (use.prop_id == YRUtils::letterOfParting) YRUtils::TellOfParting(partner, *this);
  }
  void TellThatItIsDone() const {
    YRUtils::ShowNotificationNormal(std::string(XMLManager::GetString("mall_use_succeed")) +
                                    ItemOf(used).desc);
  }
};
REGISTER_LOGIC(YRMarriageDivorceItemsLogic);
