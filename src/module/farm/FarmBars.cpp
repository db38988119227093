/*
 * Fills the bars from which the player sows, fertilises or changes the earth of the chosen plot.
 * One list class serves the three bars of seeds and the bar of fertilisers, told apart by the
 * FarmBarKind it is built with; a second class lists the earths. Neither keeps a plot: they ask
 * the farm screen for the chosen one whenever they need it, and do nothing when there is none. A
 * tap ends in a request to the server or in a question first, and a question checks again whether
 * it still holds. The panel at the end shows a newly chosen plot and reloads the earths, whose
 * rows depend on it.
 */
#include <fmt/format.h>

#include "common/ServerTime.h"
#include "data/cache/YRItemBagCacheModel.h"
#include "data/config/Farm.h"
#include "data/config/Items.h"
#include "module/farm/Bed.h"
#include "module/farm/FarmScreen.h"
#include "protocol/requests/Farm.h"
#include "util/Screen.h"
#include "util/ui/Prices.h"
#include "util/ui/Things.h"

/// What a bar offers: items of one `stype`. Without any, the player is sent to a page of the shop.
struct FarmBarKind {
  // Selects the rows and, compared with that of `fertilisers`, also decides what a tap sends.
  int stype;
  const char* nothingLeft;  // the question then
  int shopPage;
};

namespace {

// The last number goes to OnFarmShopClick, so it has to follow the shop's order of pages, from 0
// for greens to 3 for fertilisers.
constexpr FarmBarKind greens{12, "farm_seed_tips", 0}, flowers{9, "farm_seed2_tips", 1},
    fruit{11, "farm_seed3_tips", 2}, fertilisers{13, "farm_manure_tips", 3};

// Null both when no farm is open and when no plot is chosen, so callers need a single test.
FarmPlotPtr ChosenPlot() {
  const auto* farm = FindLogic<FarmScreen>();
  return farm ? farm->GetMansionFarmSelectModel() : nullptr;
}

}  // namespace

/// A bar with all seeds of one kind, or all fertilisers, for the chosen plot. A tap puts one into the earth.
class FarmBar : public RowList<const ItemRow*> {
 public:
  explicit FarmBar(FarmBarKind kind) : kind(kind) {}

 private:
  const FarmBarKind kind;
  // Whatever has another `stype` than the fertilisers is sown, so one more kind of seed needs no
  // change here.
  const bool sows = kind.stype != fertilisers.stype;

  void RegisterCallback() override { OnRowClick("sprite9_farm_bg_normal1", &FarmBar::OnTap); }

  // Lists what the item table defines for this kind, held or not. What the player lacks is shown
  // grey and leads to the shop when tapped.
  std::vector<const ItemRow*> Rows() override {
    return ModelManager::GetJsonModel(YRDefine::JSON::item_define).GetAllDefinedListBySType(kind.stype);
  }

  void FillCell(CZAVDataGrid& cell, const ItemRow* const& item) override {
    YRUIUtils::ShowThing(cell, YRUIUtils::ShownItem(*item),
                         {.picture = "sprite_icon_1", .frame = "sprite_kuang", .name = "label_seed_name"});
    const FarmSeedRow& seed =
        ModelManager::GetJsonModel(YRDefine::JSON::mansion_seed).GetItemInfoById(item->id);
    // Seeds have their time in the seed table, fertilisers in the item's `base`. Both count
    // seconds while the label wants milliseconds: 90 becomes 90000. In 64 bits the product also
    // holds beyond 2,147,483 seconds, where an int would overflow.
    const std::int64_t seconds = sows ? seed.c : YRUtils::ToNumber(item->base);
    SetText(cell, "label_time", YRUtils::GetTimeStr(seconds * 1000));
    const auto likedEarth = PartOf<CZAVSprite>(cell, "sprite_seed_quality");
    likedEarth->SetVisible(seed.b != 0);
    likedEarth->SetSpriteFilePathRelative(Farm::PictureOf(fmt::format("farm_seed_quality_{}", seed.b)));
    ShowHeld(cell, *item);
  }

  static int HeldOf(const ItemRow& item) {
    return YRCacheManager::GetItemBagDataModel().GetItemCount(item.id);
  }
  static void ShowHeld(CZAVNode& cell, const ItemRow& item) {
    const int held = HeldOf(item);
    SetText(cell, "label_seed_num", held);
    PartOf<CZAVSprite>(cell, "sprite_icon_1")->SetIsGrey(held == 0);
  }

  void OnTap(const ItemRow* const& item) {
    const FarmPlotPtr plot = ChosenPlot();
    if (!plot) return;
    // `stands` counts again instead of keeping the old number, so it turns false as soon as the
    // player has got one of them.
    if (HeldOf(*item) <= 0)
      return YRUtils::OpenWormTipsLogic(*this, {.text = XMLManager::GetString(kind.nothingLeft),
                                                .stands = [item] { return HeldOf(*item) <= 0; },
                                                .answer =
                                                    [this] {
                                                      // Looked up when the answer comes, since the farm
                                                      // may be closed by then; in that case nothing
                                                      // happens.
                                                      if (auto* farm = FindLogic<FarmScreen>())
                                                        farm->OnFarmShopClick(kind.shopPage);
                                                    }});
    if (sows)
      Ask(YRBridge::SendPlotSeed_1391, plot->farmId, item->id);
    else
      Ask(YRBridge::SendPlotFertiliser_1392, plot->farmId, item->id);
  }
};
REGISTER_LOGIC_AS(FarmBar, YRMansionFarmGreensHorListLogic, greens);
REGISTER_LOGIC_AS(FarmBar, YRMansionFarmFlowerHorListLogic, flowers);
REGISTER_LOGIC_AS(FarmBar, YRMansionFarmFruitHorListLogic, fruit);
REGISTER_LOGIC_AS(FarmBar, YRMansionFarmLookHorListLogic, fertilisers);

/// What the earth of the chosen plot can become: better on its next level, or another kind.
class YRMansionFarmLandHorListLogic final : public RowList<const FarmLandRow*> {
  void RegisterCallback() override {
    OnRowClick("sprite9_farm_bg_normal2", &YRMansionFarmLandHorListLogic::OnTap);
  }

  // Other kinds are offered on level 1, the plot's own kind on its next level and in front. For a
  // plot of kind 2 on level 3 that is kind 2 on level 4, then the others. A plot of level 0 gets
  // no rows.
  std::vector<const FarmLandRow*> Rows() override {
    const FarmPlotPtr plot = ChosenPlot();
    if (!plot || plot->farmLevel == 0) return {};
    const auto& lands = ModelManager::GetJsonModel(YRDefine::JSON::mansion_fieldv);
    std::vector<const FarmLandRow*> rows = lands.GetModelNotTypeByLevel(1, plot->farmType);
    const FarmLandRow& better = lands.GetModelTypeByLevel(plot->farmLevel + 1, plot->farmType);
    // A row whose `b` is 0 is no offer; then only the other kinds remain.
    if (better.b != 0) rows.insert(rows.begin(), &better);
    return rows;
  }

  // Rows() offers the plot's own kind solely as its next level, so an equal kind is enough to tell
  // an upgrade from a change.
  static bool IsBetter(const FarmLandRow& land) {
    const FarmPlotPtr plot = ChosenPlot();
    return plot && plot->farmType == land.a;
  }

  void FillCell(CZAVDataGrid& cell, const FarmLandRow* const& land) override {
    // The price is a text in two parts: "E_50" would be 50 yuanbao, and any other first part means
    // coins.
    const Fields price{land->c, "_"};
    const std::string key = IsBetter(*land) ? "farm1_1" : fmt::format("farm_{}", land->a);
    SetText(cell, "label_name", TextWith(key, land->b));
    PartOf<CZAVSprite>(cell, "sprite_icon_1")
        ->SetSpriteFilePathRelative(fmt::format("MIRELOT_M_RES/image/icon/tudi{}.jpg", land->a));
    PartOf<CZAVSprite>(cell, "sprite_seed_quality")
        ->SetSpriteFilePathRelative(Farm::PictureOf(fmt::format("farm_seed_quality_{}", land->a)));
    YRUIUtils::ShowPrice(cell, {.amount = price.Number(1), .inYuanbao = price[0] == "E"},
                         {.coin = "spt_coin", .amount = "label_money"});
  }

  void OnTap(const FarmLandRow* const& land) {
    const FarmPlotPtr plot = ChosenPlot();
    if (!plot) return;
    const Fields price{land->c, "_"};
    // Settled at the tap and handed to the answer together with the plot's number, so that the
    // request fits the question even if another plot is chosen in between.
    const bool inYuanbao = price[0] == "E", isBetter = IsBetter(*land);
    // The plot may have got that earth meanwhile, and the next would cost more.
    const auto isOffered = [this, land, number = plot->farmId] {
      const FarmPlotPtr now = ChosenPlot();
      // Rows() is built anew and searched for the same table row, so a changed kind or level of
      // the plot withdraws the offer.
      return now && now->farmId == number && std::ranges::count(Rows(), land) > 0;
    };
    // Upgrade or change, yuanbao or coins: an upgrade for "E_50" asks with farm_land_tips3 and
    // puts 50 into it, a change for coins asks with farm_land_tips2.
    YRUtils::OpenWormTipsLogic(*this,
                               {.text = TextWith(isBetter ? inYuanbao ? "farm_land_tips3" : "farm_land_tips1"
                                                 : inYuanbao ? "farm_land_tips4"
                                                             : "farm_land_tips2",
                                                 price[1]),
                                .stands = isOffered,
                                .answer = [this, number = plot->farmId, isBetter, kind = land->a] {
                                  // An upgrade keeps the kind, so the plot's number says enough; a
                                  // change has to name the new kind as well.
                                  isBetter ? Ask(YRBridge::SendPlotUpgrade_1398, number)
                                           : Ask(YRBridge::SendPlotLand_1397, number, kind);
                                }});
  }
};
REGISTER_LOGIC(YRMansionFarmLandHorListLogic);

/// The panel of an empty plot: seeds in three bars, and its land.
class YRMansionFarmHandleLogic final : public ZAVMultiplexLogicExtend, public FarmPlantPanel {
  void ShowPlot(const FarmPlot& plot) override {
    FindNode<CZAVSprite>("sprite_land")
        ->SetSpriteFilePathRelative(Farm::PictureOf(fmt::format("land_{}", plot.farmType)));
    ChangePageByPageIndex(0);
    // The land list takes its plot from the farm screen and not from `plot`, so the farm must have
    // made its choice before it calls ShowPlot.
    if (auto* land = FindLogic<ZAVDataListLogicExtend>("YRMansionFarmLandHorListLogic")) land->Reload();
  }
};
REGISTER_LOGIC(YRMansionFarmHandleLogic);
