/*
 * Lists cards that can be consumed for the target, or packs to buy when there are none, and keeps
 * track of the marked ones. The screen around it sets `target` and reads the marked uuids; in
 * return the list tells it which parts to show and what the marked cards add up to. Marks live
 * apart from the rows, and both the totals and the uuids handed out pass through the current rows
 * first, so that a card which has left the list no longer counts.
 */
#include <algorithm>
#include <array>
#include <unordered_set>
#include <variant>

#include "data/cache/YRBagCacheModel.h"
#include "data/config/Cards.h"
#include "data/config/Items.h"
#include "module/bag/BagRoom.h"
#include "module/bag/StrengthParts.h"
#include "module/mall/Purchase.h"
#include "util/payment/BuyChecks.h"
#include "util/Screen.h"
#include "util/things/Cards.h"
#include "util/ui/cards/BigCard.h"
#include "util/ui/Prices.h"
#include "util/ui/Things.h"

namespace {

/// A card that can be used up or, when there is none, a pack of them from the shop.
using Material = std::variant<CardPtr, const MallRow*>;

constexpr std::size_t mostCards = 20;  // at a time
constexpr std::array packsForRoles{3001, 3002, 3011}, packsForEquipment{3009, 3010, 3012};

bool IsSmall(const YRCardItemModel& card) {
  const int quality = card.GetCardConfig().quality;
  return quality == 1 || quality == 2;
}

}  // namespace

/// The cards that can be used up to strengthen another, the least precious first.
class YRStrengthListLogic final : public RowList<Material>, public StrengthMaterial {
  std::unordered_set<std::int64_t> marked;  // uuids, perhaps of cards that have gone since

  void RegisterCallback() override {
    OnClick("card_big_", &YRStrengthListLogic::OnDataGridClicked);
    OnRowClick("btn_buy", &YRStrengthListLogic::OnBtnBuyClicked);
  }

  // Null when the root is no StrengthScreen; callers then skip what they would tell it.
  StrengthScreen* Screen() { return dynamic_cast<StrengthScreen*>(GetRootLogic()); }
  bool IsForTreasure() const { return target->GetCardType() == YRDefine::cardType::treasure; }

  // Rows.

  std::vector<Material> Rows() override {
    std::vector<Material> rows;
    // Until the screen has handed over a target there is nothing to list.
    if (!target) return rows;
    for (const CardPtr& card :
         YRCacheManager::GetBagDataModel().GetCardDataCanBeUsedForStrengthen(target.get()))
      rows.emplace_back(card);
    constexpr int cardsInALine = 4;
    SetColumns(rows.empty() ? 1 : cardsInALine);
    // Cards and packs do not mix: packs come only when no card was found. Treasures get no packs,
    // so their list stays empty and ShowAround asks for the other intro text.
    if (rows.empty() && !IsForTreasure()) rows = LoadMallBuyItem();
    return rows;
  }

  void OnFirstPageShown() override {
    RowList::OnFirstPageShown();
    ShowAround();
  }
  void RenewRows() override {
    RowList::RenewRows();
    ShowAround();
  }
  /// What the screen says of the rows: there may be cards, packs or nothing, and a marked card may be gone.
  void ShowAround() {
    StrengthScreen* const screen = Screen();
    if (!screen || !target) return;
    const auto& rows = GetPageDataContainer().GetPageDataAtPageIndex(0);
    // The first row speaks for the rest, since the rows are all cards or all packs; the test for
    // emptiness must come before front().
    screen->ShowBottomNode(!rows.empty() && std::holds_alternative<CardPtr>(RowOf(*rows.front())));
    screen->ShowShopIntro(rows.empty(), !IsForTreasure());
    UpdateSacrificeInfo();
  }

  std::vector<Material> LoadMallBuyItem() const {
    std::vector<Material> packs;
    const auto& goods = ModelManager::GetJsonModel(YRDefine::JSON::mall_item_define);
    // An id that the shop's table lacks is skipped, so even this list may be empty.
    for (const int id : YRUtils::CardTypeIsRole(target->GetCardType()) ? packsForRoles : packsForEquipment)
      if (const MallRow* pack = goods.Find(id)) packs.emplace_back(pack);
    return packs;
  }

  std::string_view StyleOf(const Material& row) const override {
    return std::holds_alternative<CardPtr>(row) ? std::string_view(GetRowStyle()) : "datagrid_mall_item";
  }

  void FillCell(CZAVDataGrid& cell, const Material& row) override {
    if (const auto* card = std::get_if<CardPtr>(&row))
      FillCard(cell, **card);
    else
      FillPack(cell, *std::get<const MallRow*>(row));
  }

  void FillCard(CZAVDataGrid& cell, const YRCardItemModel& card) {
    YRUIUtils::SetInfoInBigCardNodeByCardItemModel(cell, card);
    YRUIUtils::SetIconSpriteInBigCardNodeByIconID(cell, card.GetCardConfig());
    YRUIUtils::SetSelectSpriteInBigCardNode(cell, marked.contains(card.GetCardUUID()));
    // The name begins with the "card_big_" that RegisterCallback listens for; the number counts
    // from 1, so index 0 becomes card_big_1.
    cell.SetNodeName(fmt::format("card_big_{}", cell.GetIndex() + 1));
  }

  static void FillPack(CZAVDataGrid& cell, const MallRow& pack) {
    const ItemRow& item = ModelManager::GetJsonModel(YRDefine::JSON::item_define)[pack.id];
    YRUIUtils::ShowThing(cell, YRUIUtils::ShownItem(item),
                         {.picture = "sprite_head", .frame = "spt_cover", .name = "lbl_title"});
    SetText(cell, "lbl_desc", item.desc);
    const Price price = YRUIUtils::PriceOf(pack);
    YRUIUtils::ShowPrice(cell, price);
    PartOf(cell, "spt_mall_rebate")->SetVisible(price.offer.has_value());
  }

  // Marks.

  /// The cards of the list in its order.
  template <class Function>
  void ForEachCard(Function function) const {
    for (const ModelPtr& model : GetPageDataContainer().GetPageDataAtPageIndex(0))
      if (const auto* card = std::get_if<CardPtr>(&RowOf(*model))) function(**card, model->index);
  }

  void Mark(const YRCardItemModel& card, int index, bool mark) {
    if (mark)
      marked.insert(card.GetCardUUID());
    else
      marked.erase(card.GetCardUUID());
    // There may be no cell for the index; the mark is in the set all the same, and FillCard draws
    // it when a cell is filled.
    if (CZAVDataGrid* const cell = GetDataGridByIndex(index))
      YRUIUtils::SetSelectSpriteInBigCardNode(*cell, mark);
  }

  void OnDataGridClicked(CZAVNode& tile) {
    const CZAVDataGrid* const cell = CZAVDataGrid::Around(tile);
    const auto* card = cell ? std::get_if<CardPtr>(&RowOf(*cell->GetModel())) : nullptr;
    if (!card) return;
    const bool isMarked = marked.contains((*card)->GetCardUUID());
    // Counts the marked cards still listed, not the size of the set: with 20 marks of which one
    // card has gone, 19 count and another may be added. Taking a mark off is not limited.
    if (!isMarked && GetSacrificeIDsTable().size() >= mostCards)
      return YRUtils::ShowNotice("strength_too_many");
    Mark(**card, cell->GetIndex(), !isMarked);
    UpdateSacrificeInfo();
  }

  void SetLevel1And2CardsSelected(bool select) override {
    std::size_t count = 0;
    ForEachCard([&](const YRCardItemModel& card, int index) {
      // The count grows only for small cards being marked: of 25 such cards the first 20 in the
      // list's order are marked, while clearing takes the marks off all 25.
      if (IsSmall(card) && (!select || count++ < mostCards)) Mark(card, index, select);
    });
    UpdateSacrificeInfo();
  }

  std::vector<std::int64_t> GetSacrificeIDsTable() const override {
    std::vector<std::int64_t> uuids;
    ForEachCard([&](const YRCardItemModel& card, int) {
      if (marked.contains(card.GetCardUUID())) uuids.push_back(card.GetCardUUID());
    });
    return uuids;
  }

  void UpdateSacrificeInfo() {
    std::int64_t exp = 0, silver = 0;
    ForEachCard([&](const YRCardItemModel& card, int) {
      if (!marked.contains(card.GetCardUUID())) return;
      // The lower end of the range counts, with any fraction dropped for each card before adding.
      exp += static_cast<std::int64_t>(card.GetSacrificeExpRange().low);
      silver += YRCardItemModel::GetSacrificeYLByConfig(card.GetCardConfig());
    });
    if (StrengthScreen* const screen = Screen()) screen->UpdateSacrificeInfo(exp, silver);
  }

  // Packs from the shop.

  void OnBtnBuyClicked(const Material& row) {
    // std::get throws on a card, so btn_buy may only be clicked in a pack's row.
    const MallRow& pack = *std::get<const MallRow*>(row);
    if (!BagRoom::IsThereFor()) return BagRoom::AskForMore(*this);

    const std::string_view question = pack.type == YRUtils::Currency::yuanbao ? "conform_buy_package_whith_yb"
                                      : pack.type == YRUtils::Currency::silver
                                          ? "conform_buy_package_whith_yl"
                                          : "conform_buy_propItem";
    // `pack` refers to a row of the shop's table, not to the list's own row, so renewing the list
    // between question and answer does not touch it. The price is worked out when the text is
    // asked for.
    YRUtils::OpenConfirmBuyLogic(
        *this, {.text = [question, &pack] { return TextWith(question, YRUIUtils::PriceOf(pack).ToPay()); },
                .answer = [this, &pack] { Mall::Buy(*this, pack, 1, [](const std::string&) {}); }});
  }
};
REGISTER_LOGIC(YRStrengthListLogic);
