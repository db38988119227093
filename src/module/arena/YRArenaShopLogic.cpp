#include "data/config/Exchanges.h"
#include "data/config/Rewards.h"
#include "protocol/requests/Exchange.h"
#include "util/Awards.h"
#include "util/PicturePaths.h"
#include "util/Screen.h"
#include "util/Tooltips.h"

using OfferPtr = const ExchangeRow*;

/// What the player can have for the tokens of the arena.
class YRArenaExchangeListLogic final : public RowList<OfferPtr> {
  void RegisterCallback() override {
    OnReply(YRBridge::SendExchangeMessage_1235, &YRArenaExchangeListLogic::OnReceiveServerMsg_1235);
    OnRowClick("btn_right", &YRArenaExchangeListLogic::OnExchangeClicked);
    OnClick("sprite_head", &YRArenaExchangeListLogic::OnPictureClicked);
    OnEvent(YRDefine::Event::update_wuju_info_event, [this] { Reload(); });
  }

  std::vector<OfferPtr> Rows() override {
    return ModelManager::GetJsonModel(YRDefine::JSON::exchange).GetWujuExchangeList();
  }

  void FillCell(CZAVDataGrid& cell, const OfferPtr& offer) override {
    PartOf<CZAVLabel>(cell, "lal_award")->SetString(offer->name);
    PartOf<CZAVLabel>(cell, "lal_randaward")->SetString(offer->desc);
    PartOf<CZAVSprite>(cell, "sprite_head")
        ->SetSpriteFilePathRelative(YRUtils::GetIconUrlByConfig(offer->icon));
    PartOf<CZAVSprite>(cell, "sprite_border")
        ->SetSpriteNameUsingBatch(fmt::format("spt_frame3_0{}.png", offer->quality));

    const Fields price{offer->material, "_"};
    if (price.size() < 2) return;
    const bool isEnough = price.Number(1) <= YRCacheManager::GetRoleInfoModel().GetWujupai();
    const auto normal = PartOf<CZAVLabel>(cell, "lal_consume"),
               red = PartOf<CZAVLabel>(cell, "lal_consumered");
    normal->SetVisible(isEnough);
    red->SetVisible(!isEnough);
    (isEnough ? normal : red)->SetString(price[1]);
    PartOf<CZAVBtn>(cell, "btn_right")->Enable(isEnough);
  }

  void OnExchangeClicked(const OfferPtr& offer) {
    Ask(YRBridge::SendExchangeMessage_1235, offer->id, offer->type, 1);
  }
  void OnReceiveServerMsg_1235(const YRBridge::ExchangeMessage_1235& exchange) {
    YRUtils::ShowNotificationNormal(fmt::format("{}{}", XMLManager::GetString("acquire_award_str"),
                                                YRUtils::GetAwardStrByConfig(exchange.rewards_get)));
    Reload();
  }

  void OnPictureClicked(CZAVNode& picture, const Touch& touch) {
    const CZAVDataGrid* cell = CZAVDataGrid::Around(picture);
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
    std::string places =
        TextWith(reward->stype.size() == 1 ? "str_arena_rank_1" : "str_arena_rank_2", reward->stype);
    std::ranges::replace(places, '_', '-');
    PartOf<CZAVLabel>(cell, "lbl_rank")->SetString(places);
    PartOf<CZAVLabel>(cell, "lbl_award")->SetString(reward->desc);
  }
};
REGISTER_LOGIC(YRAwarddescriptionverlistLogic);

struct YRAwarddescriptionLogic final : ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};
};
REGISTER_LOGIC(YRAwarddescriptionLogic);
