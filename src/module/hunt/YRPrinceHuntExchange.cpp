/*
 * Fills the hunt's shop: a list of offers, each with its price and what is left of its limit,
 * inside a window that shows the honour held. The server's counts of used exchanges go into a map,
 * from which the cells work out what is left. A completed exchange raises its count here, without
 * another query.
 */
#include <map>

#include "data/config/Items.h"
#include "module/hunt/PrinceHunt.h"
#include "util/Screen.h"
#include "util/ui/ExchangeList.h"
#include "util/ui/Things.h"

/// What can be bought with hunt honour; some of it only a few times.
class YRPrinceHuntExchangeVerList final : public ExchangeList {
  static constexpr int huntShop = 7;
  // Empty until the server has answered; an empty map means that nothing has been taken yet.
  std::optional<std::map<int, int>> used;  // times that each offer was taken
  // Stands after `used`, because members are initialised in the order of their declaration.
  Need counts{*this, used, YRBridge::SendExchangesQuery_1233, huntShop};

  // Before the reply, and for an offer that the reply leaves out, this is 0.
  int TimesUsed(int offer) const { return used && used->contains(offer) ? used->at(offer) : 0; }

 public:
  YRPrinceHuntExchangeVerList() : ExchangeList("btn_exchange") {}

 private:
  void RegisterCallback() override {
    OnReply(YRBridge::SendExchangesQuery_1233,
            [this](const Counted<std::uint8_t, YRBridge::UsedExchange>& all) {
              used.emplace();
              for (const YRBridge::UsedExchange& one : all) (*used)[one.exchange_ID] = one.use_exchange_num;
            });
  }

  std::vector<OfferPtr> Rows() override {
    return ModelManager::GetJsonModel(YRDefine::JSON::exchange).GetExchangeListByType(huntShop);
  }
  void FillCell(CZAVDataGrid& cell, const OfferPtr& offer) override {
    // Field 1 is the item's id, field 2 the amount.
    const Fields output{offer->output, "_"};
    const ItemRow& item = ModelManager::GetJsonModel(YRDefine::JSON::item_define)[output.Number(1)];
    YRUIUtils::ShowThing(cell, YRUIUtils::ShownItem(item));
    SetText(cell, "lbl_name", fmt::format("{}*{}", item.name, output[2]));
    SetText(cell, "lbl_cost", PriceOf(*offer));

    // A letter and the number, or no limit.
    const bool isLimited = offer->limit.size() > 1;
    // A limit of "d5" with 3 taken leaves 2. An offer without a limit gets 1 merely to keep its
    // button enabled below.
    const std::int64_t left =
        isLimited ? YRUtils::ToNumber(std::string_view(offer->limit).substr(1)) - TimesUsed(offer->id) : 1;
    SetText(cell, "lbl_limit",
            XMLManager::GetString(isLimited ? "hunt_exchange_left" : "prince_hunt_exchange_no_limit"));
    // If more were taken than the limit allows, the label shows 0, not a negative number.
    SetText(cell, "lbl_limit_num", isLimited ? std::to_string(std::max<std::int64_t>(left, 0)) : "");
    PartOf<CZAVBtn>(cell, "btn_exchange")->Enable(left > 0);
  }

  // What pays for it.

  std::int64_t GetPurse() const override { return PrinceHunt::GetHonour(); }
  std::int64_t PriceOf(const ExchangeRow& offer) const override {
    return Fields{offer.material, "_"}.Number(2);
  }
  std::string_view GetRefusal() const override { return "honour_no_enough"; }
  std::string AskFirst(const ExchangeRow& offer) const override {
    return TextWith("prince_hunt_exchange_prop", PriceOf(offer), offer.name);
  }
  void OnExchanged(const YRBridge::ExchangeMessage_1235& exchanged) override {
    // An offer that is not in the map yet starts at 0, so its first exchange makes 1. It is
    // counted before the base class goes on, so that whatever reads the counts from there finds
    // the new one.
    if (used) ++(*used)[exchanged.exchange_id];
    ExchangeList::OnExchanged(exchanged);
  }
};
REGISTER_LOGIC(YRPrinceHuntExchangeVerList);

/// The shop around them.
class YRPrinceHuntExchange final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};

  void RegisterCallback() override { Follow(&YRPrinceHuntExchange::RefreshHonour_Label); }
  void RefreshHonour_Label() { SetText(*GetView(), "lbl_honour", PrinceHunt::GetHonour()); }
};
REGISTER_LOGIC(YRPrinceHuntExchange);
