/*
 * Offers up to three lengths of time for one costume and sends the purchase to the server. The
 * caller opens the window and then hands it the costume through `SetCurClothInfo`; until then
 * `costumeId` is 0 and `ShowOffers` does nothing. A tap on a check box stores its number of days
 * in `duration`, `OnBuy` asks for confirmation, `Buy` sends the request, and `OnBought` puts the
 * costume on and closes the window.
 */
#include "data/config/Characters.h"
#include "engine/nodes/CZAVCheckBox.h"
#include "module/wardrobe/ClothScreens.h"
#include "module/wardrobe/RoleCloth.h"
#include "protocol/requests/Costumes.h"
#include "util/people/Costumes.h"
#include "util/Screen.h"
#include "util/things/Cards.h"
#include "util/things/PicturePaths.h"
#include "util/ui/cards/QualityFrames.h"

/// For how long? The offers for one costume, to buy it or to have it longer.
class YRClothSelectLogic final : public ZAVUILogicExtend, public ClothPurchase {
  HiddenTaskIcon taskIcon{*this};
  int costumeId = 0;
  int duration = 0;  // 0 while nothing is chosen

 public:
  void SetCurClothInfo(const ClothRow& costume) override {
    costumeId = costume.a;
    for (std::size_t i = 0; i < 3; ++i) {
      const auto icon = PartOf<CZAVSprite>(*OfferCell(i), "sprite_head");
      icon->SetSpriteFilePathRelative(YRUtils::GetPropPicUrl(std::to_string(costumeId)));
      YRUIUtils::AddFrameOfItem(*icon, costumeId, false);
    }
    ShowOffers();
  }

 private:
  void RegisterCallback() override {
    OnClick("btn_cancel", [this] { ZAVLogicUtil::CloseLogic(this); });
    OnClick("btn_buy", &YRClothSelectLogic::OnBuy);
    RegisterMessageFunc("btn_check", MFT_ClickDown, &YRClothSelectLogic::OnChoose);
    OnReply(YRBridge::SendCostumePurchase_1502, &YRClothSelectLogic::OnBought);
    Follow(&YRClothSelectLogic::ShowOffers);
  }

  void ShowOffers() {
    if (costumeId == 0) return;
    const Costume costume(costumeId);
    const auto offers = OffersOf(costume);
    for (std::size_t i = 0; i < 3; ++i) {
      const auto cell = OfferCell(i);
      cell->SetVisibleAndRespondTouchRecur(i < offers.size());
      if (i >= offers.size()) continue;
      SetText(*cell, "lbl_desc", TextWith("str_cloth_name", costume.row.b, offers[i].days));
      SetText(*cell, "lbl_price", offers[i].price);
      PartOf(*cell, "btn_check")->SetTag(offers[i].days);
    }
    FindNode("lbl_not_sold")->SetVisible(offers.empty());
    SetText(*GetView(), "lbl_not_sold",
            XMLManager::GetString(costume.IsForEver() ? "cloth_yours_for_ever" : "cloth_not_sold"));
  }
  // A costume that is hers for ever has no offers here, which hides the three cells and leaves
  // `GetChosen` empty.
  static std::vector<Costume::Offer> OffersOf(const Costume& costume) {
    return costume.IsForEver() ? std::vector<Costume::Offer>{} : costume.GetOffers();
  }
  /// Nothing while none is chosen, or it is no longer sold.
  std::optional<Costume::Offer> GetChosen() const {
    // The offers are read afresh instead of being kept, so a choice that has dropped out of them
    // counts as none.
    for (const Costume::Offer& offer : OffersOf(Costume(costumeId)))
      if (offer.days == duration) return offer;
    return {};
  }

  NodePtr OfferCell(std::size_t index) const { return FindNode(fmt::format("datagrid_sel_{}", index + 1)); }

  void OnChoose(CZAVCheckBox& touched) {
    // A second tap on the same box takes the choice back: 30 and then 30 again leaves 0.
    if (touched.GetTag() == duration) {
      duration = 0;
      return;
    }
    for (std::size_t i = 0; i < 3; ++i) PartOf<CZAVCheckBox>(*OfferCell(i), "btn_check")->Select(false);
    touched.Select(true);
    duration = touched.GetTag();
  }

  void OnBuy() {
    if (!GetChosen()) return YRUtils::ShowNotice("str_cloth_select_nochose");
    // The prompt calls back into this window: the price is looked up whenever the text is made,
    // and `value_or` covers an offer that has gone by then.
    YRUtils::OpenConfirmBuyLogic(
        *this,
        {.text =
             [this] { return TextWith("mall_rolecloth_buy", GetChosen().value_or(Costume::Offer{}).price); },
         .stands = [this] { return GetChosen().has_value(); },
         .answer = [this] { Buy(); }});
  }
  void Buy() {
    constexpr int buys = 1, renews = 2;
    YRUtils::AddAtkDfsValueParam();
    // `isOwned` decides, not whether it can be worn, so an owned costume that has run out is
    // renewed.
    Ask(YRBridge::SendCostumePurchase_1502, costumeId, duration, Costume(costumeId).isOwned ? renews : buys);
  }

  void OnBought() {
    // This comes first because the try-on compares the id with the worn one to decide what it
    // shows.
    Costume::PutOn(costumeId);
    if (auto* tryOn = FindLogic<ClothTryOn>()) tryOn->SetCurClothInfo(costumeId);
    ZAVLogicUtil::CloseLogic(this);
    YRUtils::ShowNotificationNormal(XMLManager::GetString("mall_buy_success"), 1);
  }

  /// The try-on below shows what the costume has changed, once that is known, and then forgets it.
  void OnDestroy() override {
    // While the try-on page is open the values stay, and that page removes them when it closes.
    if (!FindLogic<RoleCloth>()) YRUtils::RemoveAtkDfsValueParam();
  }
};
REGISTER_LOGIC(YRClothSelectLogic);
