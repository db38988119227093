/*
 * Fills the arena's token shop and the table of daily rewards by rank. The shop list supplies its
 * base with the offers and the number of tokens; whether the player can pay decides label and
 * button in each cell. A click on a picture is traced back to its cell and so to the offer, whose
 * tip is then shown. The reward table has no clicks and only turns each row's places into text.
 */
#include "data/config/Exchanges.h"
#include "data/config/Rewards.h"
#include "util/Screen.h"
#include "util/screens/Tooltips.h"
#include "util/things/Awards.h"
#include "util/things/PicturePaths.h"
#include "util/ui/ExchangeList.h"

/// What the player can have for the tokens of the arena.
class YRArenaExchangeListLogic final : public ExchangeList {
 public:
  YRArenaExchangeListLogic() : ExchangeList("btn_right") {}

 private:
  void RegisterCallback() override { OnClick("sprite_head", &YRArenaExchangeListLogic::OnPictureClicked); }

  std::vector<OfferPtr> Rows() override {
    return ModelManager::GetJsonModel(YRDefine::JSON::exchange).GetWujuExchangeList();
  }
  // The purse of this shop is the wujupai, not yuanbao or silver.
  std::int64_t GetPurse() const override { return YRCacheManager::GetRoleInfoModel().GetWujupai(); }

  void FillCell(CZAVDataGrid& cell, const OfferPtr& offer) override {
    SetText(cell, "lal_award", offer->name);
    SetText(cell, "lal_randaward", offer->desc);
    PartOf<CZAVSprite>(cell, "sprite_head")
        ->SetSpriteFilePathRelative(YRUtils::GetIconUrlByConfig(offer->icon));
    // The quality is put into the file name: 3 gives "spt_frame3_03.png".
    PartOf<CZAVSprite>(cell, "sprite_border")
        ->SetSpriteNameUsingBatch(fmt::format("spt_frame3_0{}.png", offer->quality));

    ShowPrice(cell, *offer);
  }
  void ShowPrice(CZAVNode& cell, const ExchangeRow& offer) const {
    const auto normal = PartOf<CZAVLabel>(cell, "lal_consume"),
               red = PartOf<CZAVLabel>(cell, "lal_consumered");
    // Two labels share the one price: only the one that fits is visible and gets the text, and the
    // same test sets the button. A reused cell therefore has to set both.
    normal->SetVisible(CanPay(offer));
    red->SetVisible(!CanPay(offer));
    (CanPay(offer) ? normal : red)->SetString(std::to_string(PriceOf(offer)));
    PartOf<CZAVBtn>(cell, "btn_right")->Enable(CanPay(offer));
  }

  void OnExchanged(const YRBridge::ExchangeMessage_1235& exchange) override {
    YRUtils::ShowNotificationNormal(YRUtils::GetAwardStrByConfig(exchange.rewards_get));
  }

  void OnPictureClicked(CZAVNode& picture, const Touch& touch) {
    // The click is registered by the picture's name and brings the node, not the row, so the offer
    // has to be found through the cell around it.
    const CZAVDataGrid* cell = CZAVDataGrid::Around(picture);
    // A picture of that name outside of any cell has no offer, and the click does nothing.
    if (!cell) return;
    const OfferPtr offer = RowOf(*cell->GetModel());
    YRUtils::ShowUniversalTip({.icon_ = offer->icon, .name_ = offer->name, .desc_ = offer->desc}, touch,
                              this);
  }
};
REGISTER_LOGIC(YRArenaExchangeListLogic);

/// The daily reward for each place of the arena.
class YRAwarddescriptionverlistLogic final : public RowList<const RewardRow*> {
  std::vector<const RewardRow*> Rows() override {
    return ModelManager::GetJsonModel(YRDefine::JSON::reward_template).GetArenaRewards();
  }
  void FillCell(CZAVDataGrid& cell, const RewardRow* const& reward) override {
    // A stype of one character, such as "1", takes the first text; a longer one, such as "4_10",
    // takes the second.
    std::string places =
        TextWith(reward->stype.size() == 1 ? "str_arena_rank_1" : "str_arena_rank_2", reward->stype);
    // The data join a range with an underscore: "4_10" is shown as "4-10". The replacement runs
    // over the finished text, so an underscore in the template would change too.
    std::ranges::replace(places, '_', '-');
    SetText(cell, "lbl_rank", places);
    SetText(cell, "lbl_award", reward->desc);
  }
};
REGISTER_LOGIC(YRAwarddescriptionverlistLogic);

// Nothing to do here but hide the task icon; the rows come from the list's own logic.
struct YRAwarddescriptionLogic final : ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};
};
REGISTER_LOGIC(YRAwarddescriptionLogic);
