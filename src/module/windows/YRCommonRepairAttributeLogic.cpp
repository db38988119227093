/*
 * Lets the player refill a meter or the truce from her bag or by buying on the spot. The window
 * owns the item list, balances, countdowns and buttons. Its scroll child draws an item on each
 * page, notes the drawn price in the window's `prices` and passes the current page to
 * `UpdateBtnStatusHandler`, which sets the item and currency that the buttons act on. Replies to
 * using and to buying both end in `OnUsed`, which closes the window; `OnDestroy` then reports the
 * closing.
 */
#include <fmt/format.h>

#include <map>
#include <optional>

#include "common/Countdown.h"
#include "common/Notices.h"
#include "common/Params.h"
#include "data/cache/YRItemBagCacheModel.h"
#include "data/cache/YRMallCacheModel.h"
#include "data/cache/YRRoleCacheModel.h"
#include "data/config/Items.h"
#include "data/config/Levels.h"
#include "define/Events.h"
#include "define/Logics.h"
#include "engine/nodes/CZAVBtn.h"
#include "engine/nodes/CZAVLabel.h"
#include "engine/nodes/CZAVSprite.h"
#include "engine/nodes/PartOf.h"
#include "framework/lists/ZAVScrollLogicExtend.h"
#include "framework/LogicManager.h"
#include "module/windows/Events.h"
#include "module/windows/RecoveryItems.h"
#include "platform/texts/XMLManager.h"
#include "protocol/requests/Items.h"
#include "protocol/requests/Mall.h"
#include "util/payment/BuyChecks.h"
#include "util/screens/TaskIcon.h"
#include "util/ui/Meters.h"
#include "util/ui/Prices.h"
#include "util/ui/Things.h"

/// Opens when the player runs short of a meter: says when it is full again and offers what refills it, an
/// item on each page. For the truce, also when a treasure is ready.
class YRCommonRepairAttributeLogic final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};
  Child<CZAVLabel> lblTip{*this, "lbl_tip"};
  Child<CZAVNode> nextTime{*this, "node_next"}, allTime{*this, "node_all"};
  Child<CZAVLabel> lblNextTip{*this, "lbl_next_tip"}, lblNextCd{*this, "lbl_next_cd"};
  Child<CZAVLabel> lblAllTip{*this, "lbl_all_tip"}, lblAllCd{*this, "lbl_all_cd"};
  Child<CZAVNode> yuanbao{*this, "datagrid_yb"}, silver{*this, "datagrid_yl"};
  Child<CZAVBtn> btnLeft{*this, "btn_left"}, btnRight{*this, "btn_right"};
  Child<CZAVNode> noItems{*this, "lbl_no_items"};
  Child<CZAVBtn> btnUse{*this, "btn_use"}, btnBuyAndUse{*this, "btn_buy_and_use"};

  // Has to stay above `items`, whose initialiser reads `kind.kind`.
  const RecoveryKind& kind = FindRecoveryKind(YRUtils::Given(*this, YRDefine::Param::recovery_prop_type));
  const std::int64_t composedAt = YRUtils::Given(*this, YRDefine::Param::compose_cd_time);
  const Selection<ItemRow> items =
      ModelManager::GetJsonModel(YRDefine::JSON::item_define).GetPropListByEffectType(kind.kind);
  int currentItem = 0, currentPriceType = 0;
  Countdown untilFull{*this, [this](std::int64_t left) { ShowTimesToFull(left); }};
  // Shares `lblNextCd` with the next point of a meter. They do not collide: only the truce starts
  // this countdown, and for the truce `ShowTimesToFull` returns before it writes to that label.
  Countdown untilComposed{*this,
                          [this](std::int64_t left) { lblNextCd->SetString(YRUtils::GetCDTimeStr(left)); }};
  // Set by the reply to either purchase; `OnDestroy` asks for new limits only then.
  bool hasBought = false;

  // Unlike those of the catalogue these name no prince.
  static constexpr PaidRequest<1166, std::int16_t, std::int32_t> buyForYuanbao{};
  static constexpr PaidRequest<1167, std::int16_t, std::int32_t> buyForSilver{};

  void RegisterCallback() override {
    OnClick("btn_left", [this] { ScrollBy(-1); });
    OnClick("btn_right", [this] { ScrollBy(1); });
    OnClick("btn_use", &YRCommonRepairAttributeLogic::OnUse);
    OnClick("btn_buy_and_use", &YRCommonRepairAttributeLogic::OnBuyAndUse);
    Follow(&YRCommonRepairAttributeLogic::ShowBalances);
    Follow(&YRCommonRepairAttributeLogic::StartCountdowns);
    OnReply(YRBridge::SendPropUse_1031, &YRCommonRepairAttributeLogic::OnUsed);
    OnReply(buyForYuanbao, &YRCommonRepairAttributeLogic::OnBoughtAndUsed);
    OnReply(buyForSilver, &YRCommonRepairAttributeLogic::OnBoughtAndUsed);
  }

  void CustomInitializeAfterDataAndResLoaded() override { ShowTexts(); }

  void ShowTexts() {
    const auto text = [this](std::string_view key) {
      return XMLManager::GetString(fmt::format("{}_{}", key, kind.textNumber));
    };
    lblTip->SetString(text("recovery_des"));
    lblNextTip->SetString(text("recovery_next_tip"));
    lblAllTip->SetString(text("recovery_all_tip"));
  }

  void ShowBalances() {
    const YRRoleCacheModel& role = YRCacheManager::GetRoleInfoModel();
    YRUIUtils::UpdateCommonDataGridValue(*yuanbao, role.GetYuanbaoNum());
    YRUIUtils::UpdateCommonDataGridValue(*silver, role.GetYinliangNum());
  }

  void StartCountdowns() {
    untilFull.To(YRUtils::InMilliseconds(kind.fullAt()));
    if (!kind.secondsPerPoint) untilComposed.To(YRUtils::InMilliseconds(composedAt));
    // A moment that has passed hides its line, and so does the 0 of a full meter.
    const auto isAhead = [](const Countdown& time) {
      return time.GetMoment() > YRUtils::GetExactServerTime();
    };
    allTime->SetVisible(isAhead(untilFull));
    // For a meter the next point is tied to the full time, as there is none to wait for once it is
    // full. The truce uses this line for the treasure instead.
    nextTime->SetVisible(isAhead(kind.secondsPerPoint ? untilFull : untilComposed));
  }

  void ShowTimesToFull(std::int64_t left) {
    lblAllCd->SetString(YRUtils::GetCDTimeStr(left));
    if (!kind.secondsPerPoint) return;
    // Looked up on each call, so a level gained while the window is open changes the period.
    // Without a row for the level there is no period to reckon with, and the window closes.
    const LevelRow* level = ModelManager::GetJsonModel(YRDefine::JSON::level_exp)
                                .Find(YRCacheManager::GetRoleInfoModel().GetRoleLv());
    if (!level) return ZAVLogicUtil::CloseLogic(this);
    lblNextCd->SetString(YRUtils::GetCDTimeStr(kind.NextPointIn(left, *level)));
  }

  // Pages.

  ZAVScrollLogicExtend& Scroll() {
    return dynamic_cast<ZAVScrollLogicExtend&>(
        *FindSubLogicObject(YRDefine::Logic::YRCommonRepairAttributeScrollLogic));
  }
  // Checks no bounds itself; `UpdateBtnStatusHandler` disables the arrow at either end.
  void ScrollBy(int pages) { Scroll().ScrollToPage(Scroll().GetCurPageIndex() + pages); }
  /// Between two items a tap could mean either, and one of them costs money.
  bool IsBetweenPages() { return Scroll().GetScrollView().IsMoving(); }

  // Using.

  void OnUse() {
    if (IsBetweenPages()) return;
    // The request names the item by its place in the bag, not by its id, so the place is looked up
    // at the moment of the tap.
    Ask(YRBridge::SendPropUse_1031, YRCacheManager::GetItemBagDataModel().GetItemIndexById(currentItem), 1);
  }

  void OnBuyAndUse() {
    if (IsBetweenPages()) return;
    // A copy, because drawing again may overwrite the entry. If the price has changed since she
    // read it, this tap buys nothing and she can decide anew.
    const Price read = prices[currentItem];
    Scroll().DrawAgain();
    if (!YRUIUtils::IsStill(read, prices[currentItem])) return;
    // Each currency has its own request. A price type of 0, for an item that is not sold, sends
    // neither.
    if (currentPriceType == YRUtils::Currency::yuanbao) Ask(buyForYuanbao, currentItem, 1);
    if (currentPriceType == YRUtils::Currency::silver) Ask(buyForSilver, currentItem, 1);
  }

  void OnBoughtAndUsed() {
    hasBought = true;
    OnUsed();
  }

  void OnUsed() {
    if (!kind.usedToast.empty()) YRUtils::ShowNotice(kind.usedToast);
    ZAVLogicUtil::CloseLogic(this);
  }

  void OnDestroy() override {
    ZAVAppUtil::DispatchEventNow();
    ZAVAppUtil::CreateAndSendUserDefinedEvent(YRDefine::Event::common_repair_attribute_close_callback);
    if (!hasBought) return;
    // The purchase may have used up part of a limit, so the answer known so far is outdated before
    // the limits are asked for again.
    Outdate(YRBridge::SendMallLimitsQuery_1164);
    YRBridge::SendMallLimitsQuery_1164();
  }

 public:
  const Selection<ItemRow>& GetPropList() const { return items; }
  // Written by the scroll child whenever it fills a cell with an item that is sold, and compared
  // by `OnBuyAndUse` before money is spent.
  std::map<int, Price> prices;  // as they stand there, by item

  /// What the player can do with the item of the page; nothing when no item helps.
  void UpdateBtnStatusHandler(int page, int pagesCount) {
    // Of three pages, page 0 enables only the right arrow and page 2 only the left. With no pages
    // at all, page 0 gives 0 > 0 and 0 < -1, so both are off.
    btnLeft->Enable(page > 0);
    btnRight->Enable(page < pagesCount - 1);
    std::optional<RecoveryOffer> offer;
    // A page outside the list leaves the offer empty; item and currency then fall back to 0 and
    // both action buttons disappear.
    if (page >= 0 && page < static_cast<int>(items.size()))
      offer.emplace(*items[static_cast<std::size_t>(page)]);
    noItems->SetVisible(!offer);
    currentItem = offer ? offer->item.id : 0;
    currentPriceType = offer ? offer->PriceType() : 0;
    yuanbao->SetVisibleAndRespondTouchRecur(currentPriceType == YRUtils::Currency::yuanbao);
    silver->SetVisibleAndRespondTouchRecur(currentPriceType == YRUtils::Currency::silver);
    // One in the bag goes before buying: with an item on the page exactly one of the two buttons
    // is visible. A sold-out item keeps the buying button in view but disabled.
    const bool holdsOne = offer && offer->ownNum > 0;
    btnUse->SetVisibleAndRespondTouchRecur(holdsOne);
    btnBuyAndUse->SetVisibleAndRespondTouchRecur(offer && !holdsOne);
    btnBuyAndUse->Enable(offer && !offer->IsSoldOut());
  }
};
REGISTER_LOGIC(YRCommonRepairAttributeLogic);

/// The items, one on each page.
class YRCommonRepairAttributeScrollLogic final : public ZAVDataScrollLogicExtend {
  int current = 0;  // the page that she turns to, though it may still be on its way

  YRCommonRepairAttributeLogic& Window() {
    // The cast is unchecked, so this list may only be placed under that window as its root.
    return static_cast<YRCommonRepairAttributeLogic&>(*GetRootLogic());
  }

  void RegisterCallback() override { Follow(&YRCommonRepairAttributeScrollLogic::ShowOffers); }

  void SetPagesCount() override {
    SetMaxPagesCount(static_cast<int>(Window().GetPropList().size()));
    OnNotifyPagesCountSetted();
  }

  void OnCurrentPageChanged(int page, int pagesCount) override {
    current = page;
    Window().UpdateBtnStatusHandler(page, pagesCount);
  }

  void LoadOnePageData(int page) override {
    const ItemRow* item = Window().GetPropList()[static_cast<std::size_t>(page)];
    // Stores a `const ItemRow*`. `CreateDataGrid` must name exactly this type in its `any_cast`,
    // which gives null for any other.
    GetPageDataContainer().AddModelAtPageIndex(page, std::make_shared<CZAVModel>(CZAVModel{item}));
    OnNotifyOnePageDataLoaded(page, true);
  }

  std::shared_ptr<CZAVDataGrid> CreateDataGrid(const ModelPtr& model) override {
    auto cell = ZAVDataScrollLogicExtend::CreateDataGrid(model);
    if (cell) Fill(*cell, RecoveryOffer(**std::any_cast<const ItemRow*>(&model->table)));
    return cell;
  }

  void ShowOffers() {
    const Selection<ItemRow>& items = Window().GetPropList();
    // Only cells that exist are filled again; a page without one gets its content in
    // `CreateDataGrid`.
    for (int page = 0; page < GetPagesCount(); ++page)
      if (CZAVDataGrid* cell = GetDataGridByIndex(page, 0))
        Fill(*cell, RecoveryOffer(*items[static_cast<std::size_t>(page)]));
    // The buttons depend on the same stock and limits as the cells, so they are renewed together,
    // for the page remembered in `current`.
    Window().UpdateBtnStatusHandler(current, GetPagesCount());
  }

  void Fill(CZAVDataGrid& cell, const RecoveryOffer& offer) {
    YRUIUtils::ShowThing(cell, YRUIUtils::ShownItem(offer.item, offer.ownNum),
                         {.picture = "spt_prop_icon", .count = "lbl_prop_num"});
    SetText(cell, "lbl_effect", offer.item.desc);
    PartOf(cell, "node_limit")->SetVisible(offer.left.has_value());
    // Without a limit the 0 goes into a label whose node has just been hidden.
    SetText(cell, "lbl_limit_num", offer.left.value_or(0));
    if (!offer.good) return;
    const Price price = YRUIUtils::PriceOf(*offer.good);
    // Kept next to the drawing of the same value, so that `prices` holds what the player sees.
    Window().prices[offer.item.id] = price;
    ShowPrice(cell, price);
  }

  static void ShowPrice(CZAVDataGrid& cell, const Price& price) {
    // Exactly one of the two badges shows: the rebate with an offer, the other without.
    PartOf(cell, "spt_mall_rebate")->SetVisible(price.offer.has_value());
    PartOf(cell, "spt_mall_hot")->SetVisible(!price.offer);
    PartOf<CZAVSprite>(cell, "spt_price_type")
        ->SetSpriteNameUsingBatch(price.inYuanbao ? "yuanbao.png" : "money.png");
    SetText(cell, "lbl_price", price.ToPay());
  }
};
REGISTER_LOGIC(YRCommonRepairAttributeScrollLogic);
