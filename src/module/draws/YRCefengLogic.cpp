/*
 * Shows the offers that can be had for two kinds of tokens and sends the exchange. One list class
 * serves both tabs: it is registered twice, each time with its own entry of the tokens table,
 * which supplies the item, the exchange type, the picture and the texts. A tap on an offer checks
 * the tokens held, asks for confirmation and sends the request. The reply is handled by the
 * surrounding screen, which plays the rewards.
 */
#include <array>

#include "common/Fields.h"
#include "data/cache/YRItemBagCacheModel.h"
#include "data/config/Exchanges.h"
#include "module/draws/Doors.h"
#include "protocol/requests/Exchange.h"
#include "util/Screen.h"
#include "util/things/Awards.h"
#include "util/things/PicturePaths.h"

/// The two kinds of tokens, a tab for each.
struct SelectionToken {
  // The item is what gets counted in the bag; the exchange type both selects the offers and goes
  // into the request.
  int item, exchangeType;
  std::string_view picture, tip, name;
};

namespace {

constexpr std::array tokens{SelectionToken{6200, 5, "icon_new_4star.png", "cefeng_tips1", "cefeng_tips6"},
                            SelectionToken{6201, 6, "icon_new_5star.png", "cefeng_tips2", "cefeng_tips7"}};

const Selection<ExchangeRow>& OffersFor(const SelectionToken& token) {
  return ModelManager::GetJsonModel(YRDefine::JSON::exchange).GetExchangeListByType(token.exchangeType);
}
// Fields count from 0, so a material of the form "x_y_30" costs 30. Only the amount is read; which
// item pays is taken from the token.
std::int64_t CostOf(const ExchangeRow& offer) { return Fields{offer.material, "_"}.Number(2); }
int HeldOf(const SelectionToken& token) {
  return YRCacheManager::GetItemBagDataModel().GetItemCount(token.item);
}

}  // namespace

/// What one kind of tokens is worth, six offers to a page.
class YRCefengScrollLogic : public RowPages<const ExchangeRow*> {
 protected:
  explicit YRCefengScrollLogic(const SelectionToken& token) : RowPages(6), token(token) {}

 private:
  // A reference, so it must be to something that outlives the list, as the entries of the constant
  // table do.
  const SelectionToken& token;

  void RegisterCallback() override { OnRowClick("sprite_card", &YRCefengScrollLogic::OnSpriteCardClick); }

  std::vector<const ExchangeRow*> Rows() override {
    // A copy of the pointers, so the filter below leaves the configured list alone.
    std::vector<const ExchangeRow*> offers = OffersFor(token);
    // An order of 0 or less keeps an offer out of the list.
    std::erase_if(offers, [](const ExchangeRow* offer) { return offer->order <= 0; });
    return offers;
  }

  void FillCell(CZAVDataGrid& cell, const ExchangeRow* const& offer) override {
    PartOf<CZAVSprite>(cell, "sprite_card")
        ->SetSpriteFilePathRelative(YRUtils::GetIconUrlByConfig(offer->icon));
    SetText(cell, "label_name", offer->name);
    PartOf<CZAVSprite>(cell, "spt_token")->SetSpriteNameUsingBatch(token.picture);
    SetText(cell, "lbl_cost", CostOf(*offer));
  }

  void OnSpriteCardClick(const ExchangeRow* const& offer) {
    // Holding exactly the cost is enough: 30 tokens buy an offer for 30, while 29 bring the
    // notice.
    if (HeldOf(token) < CostOf(*offer))
      return YRUtils::ShowNotice("cefeng_tips5", XMLManager::GetString(token.name));
    YRUtils::OpenWormTipsLogic(
        *this, {.text = TextWith("cefeng_duihuan_tips", offer->name), .answer = [this, offer] {
                  // One piece for each confirmation.
                  Ask(YRBridge::SendExchangeMessage_1235, offer->id, token.exchangeType, 1);
                }});
  }
};

REGISTER_LOGIC_AS(YRCefengScrollLogic, YRCefengFourScrollLogic, tokens[0]);
REGISTER_LOGIC_AS(YRCefengScrollLogic, YRCefengFiveScrollLogic, tokens[1]);

/// Where the tokens of the selection are traded for companions and finery.
class YRCefengLogic final : public ZAVMultiplexLogicExtend {
  BottomBarHere bar{*this};

  void RegisterCallback() override {
    OnClick("btn_return", [this] { YRUtils::LeaveFor(*this, YRDefine::UIView::xuanxiu); });
    Follow(&YRCefengLogic::Show);
    OnReply(YRBridge::SendExchangeMessage_1235, [this](const YRBridge::ExchangeMessage_1235& exchanged) {
      YRUtils::PlayAcquireCardHandler(exchanged.rewards_get, this);
    });
  }

  void OnPageChanged(int /*before*/, int /*tab*/) override { Show(); }

  void Show() {
    // The index of the tab is used as it is, so the tabs must stand in the order of the table and
    // there may be no third without an entry.
    const SelectionToken& token = tokens[static_cast<std::size_t>(GetCurPageIndex())];
    FindNode<CZAVSprite>("sprite_star")->SetSpriteNameUsingBatch(token.picture);
    FindNode<CZAVLabel>("label_num")->SetString(std::to_string(HeldOf(token)));
    FindNode<CZAVLabel>("label_cefeng_tips")->SetString(XMLManager::GetString(token.tip));
  }
};
REGISTER_LOGIC(YRCefengLogic);
