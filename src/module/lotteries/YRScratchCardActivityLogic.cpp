/*
 * Deals scratch cards and lets a finger uncover them. A touch on a place without a card asks for
 * one, free if possible, otherwise bought after the player has agreed. The dealt card books its
 * prize as owed at once, but the claim waits until the ninth place is uncovered. After the result
 * page has closed, the next press clears the table for another card. Which of these a touch does
 * depends on the card, on whether its result was seen and on whether the finger is being followed.
 */
#include <array>

#include "common/Numbers.h"
#include "data/config/Contests.h"
#include "engine/nodes/CZAVSWFNode.h"
#include "engine/nodes/Effects.h"
#include "module/lotteries/Events.h"
#include "module/lotteries/LotteryActivity.h"
#include "module/lotteries/Views.h"
#include "protocol/requests/Lotteries.h"
#include "util/payment/BuyChecks.h"
#include "util/payment/OwedPrizes.h"
#include "util/things/PicturePaths.h"

namespace {

const Effects scratchEffects{
    {"scratch_crumbs",
     0.7,
     {{.picture = "MIRELOT_M_RES/image/activity/scratch/crumb.png",
       .copies = 7,
       .size = {26, 14},
       .way = {10, 70},
       .rise = -90,
       .turn = 220,
       .adds = false,
       .scatters = true}}},
};

}  // namespace

/// Scratch cards. The server decides what is on a card; the player uncovers its nine places with a finger.
class YRScratchCardActivityLogic final : public ZAVUILogicExtend {
  // The price is both checked against the purse and sent with the request.
  static constexpr int places = 9, cardPrice = 20;

  /// The card on the table.
  struct Card {
    std::uint8_t prize = 0;  // 0 for none
    std::array<bool, places> uncovered{};
    bool IsOver() const { return std::ranges::all_of(uncovered, std::identity{}); }
  };

  HiddenTaskIcon taskIcon{*this};
  const LotteryActivity activity{*this};
  LotteryHead head{*this, activity};
  Child<CZAVLabel> freeCards{*this, "lbl_remain_num"}, yuanbao{*this, "lbl_yb_num"};
  Child<CZAVBtn> wayOut{*this, "btn_close"};
  Child<CZAVNode> coin{*this, "spt_coin"};

  // FreeCards reads this without a check, so callers must make sure that it is filled.
  std::optional<YRBridge::CardsState_1122> cards;  // once the server has told
  Need counts{*this, cards, YRBridge::SendCardsQuery_1122, activity.id};
  std::optional<Card> card;
  bool hasAgreed = false;      // to pay, for as long as the page is open
  bool isResultSeen = false;   // of the card on the table
  // Switched off while a card is on its way, so that one long stroke doesn't ask for several.
  bool followsFinger = false;  // on its way over the places

  void RegisterCallback() override {
    for (const std::string_view touched : {"datagrid_scratchcard_", "win_container"}) {
      RegisterMessageFunc(touched, MFT_ClickDown, [this](const Touch& touch) {
        // A press on a finished card ends it and goes no further, so it can't also take the next
        // card.
        if (card && card->IsOver()) return EndCard();
        followsFinger = true;
        OnFinger(touch.position);
      });
      RegisterMessageFunc(touched, MFT_Move, [this](const Touch& touch) {
        if (followsFinger) OnFinger(touch.position);
      });
      RegisterMessageFunc(touched, MFT_ClickUp, [this] { coin->SetVisible(false); });
    }
    OnReply(YRBridge::SendCardsQuery_1122, [this](const YRBridge::CardsState_1122& state) {
      cards = state;
      ShowFreeCards();
    });
    OnReply(YRBridge::SendPaidCard_1123, &YRScratchCardActivityLogic::OnCard);
    // When a claim fails, the code decides what the next press does: clear the table if it counts
    // as a reason, otherwise claim again.
    OnReply(
        YRBridge::SendCardPrize_1124,
        [this](const YRBridge::CardPrize_1124& prize) { ShowResult(prize.award); },
        [this](int code) { isResultSeen = The<Refusals>().IsReason(code); });
    // The result page sends this event when it is destroyed, so a press before that can't clear
    // the card.
    OnEvent(YRDefine::Event::play_activity_yuanbao_award_complete_event, [this] { isResultSeen = true; });
    Follow(&YRScratchCardActivityLogic::ShowYuanbao);
  }

  void ShowYuanbao() {
    yuanbao->SetString(std::to_string(YRCacheManager::GetRoleInfoModel().GetYuanbaoNum()));
  }
  int FreeCards() const { return YRUtils::Remaining(cards->free, cards->used); }
  void ShowFreeCards() { freeCards->SetString(std::to_string(FreeCards())); }

  // The finger.

  void OnFinger(Point at) {
    // The press handler has tested this already, but moves come here directly.
    if (card && card->IsOver()) return;
    const int place = PlaceAt(at);
    // The coin follows the finger between the places too, so it is moved before the test for a
    // place.
    if (card) {
      coin->SetPosition(coin->GetParent()->ConvertToNodeSpace(at));
      coin->SetVisible(true);
    }
    if (place < 0) return;
    if (card) return Uncover(place);
    // Must come before the request: further moves of the same finger would otherwise ask again
    // before the card arrives.
    followsFinger = false;
    TakeCard();
  }

  CZAVNode& Place(int place) { return *FindNode(fmt::format("datagrid_scratchcard_{}", place + 1)); }

  /// The place under the finger from 0, or -1.
  int PlaceAt(Point at) {
    // The field that counts is 94 by 92 around the centre, edges included, whatever the node's own
    // size. With a centre at (200, 200), (247, 154) hits and (248, 200) misses. Where two fields
    // overlap, the lower number wins.
    constexpr float halfWidth = 47, halfHeight = 46;
    for (int i = 0; i < places; ++i) {
      const Size size = Place(i).GetContentSize();
      const Point away = at - Place(i).ConvertToWorldSpace({size.width / 2, size.height / 2});
      if (std::abs(away.x) <= halfWidth && std::abs(away.y) <= halfHeight) return i;
    }
    return -1;
  }

  void Uncover(int place) {
    // The exchange returns the old value, so a place already uncovered plays no crumbs and can't
    // claim the prize a second time.
    if (std::exchange(card->uncovered[static_cast<std::size_t>(place)], true)) return;
    PartOf(Place(place), "spt_cover")->SetVisible(false);
    if (const auto crumbs = std::dynamic_pointer_cast<CZAVSWFNode>(Place(place).FindNode("png_crumbs")))
      crumbs->Play();
    if (!card->IsOver()) return;
    coin->SetVisible(false);
    wayOut->SetVisible(true);
    ClaimPrize();
  }

  void ClaimPrize() {
    // OnCard books nothing for a card without a prize, so there is nothing to claim and the result
    // opens directly.
    if (card->prize == 0) return ShowResult("");
    The<OwedPrizes>().Claim(*this);
  }
  /// The claim may have been refused: then the next touch asks for it once more.
  void EndCard() { isResultSeen ? ClearTable() : ClaimPrize(); }

  void ClearTable() {
    card.reset();
    isResultSeen = followsFinger = false;
    for (int i = 0; i < places; ++i) PartOf(Place(i), "spt_cover")->SetVisible(true);
    // The pause keeps a finger that is still moving from taking the next card at once. A new press
    // needn't wait, as it switches the following on itself.
    After(0.5, [this] { followsFinger = true; });
  }

  // Cards.

  void TakeCard() {
    if (!activity.CanPlay()) return;
    // Without knowing how many are free, she would pay for a free one.
    if (!cards) return Ask(YRBridge::SendCardsQuery_1122, activity.id);
    // A free card is asked for with a price of 0.
    if (FreeCards() > 0) return Ask(YRBridge::SendFreeCard_1123, activity.id, 0);
    if (hasAgreed) return BuyCard();
    // The condition counts the free cards anew, so the offer to pay lapses when there is one after
    // all.
    YRUtils::OpenConfirmBuyLogic(*this, {.text = XMLManager::GetString("confirm_buy_ggk"),
                                         .okTitle = XMLManager::GetString("btn_buy"),
                                         .stands = [this] { return FreeCards() == 0; },
                                         .overNotice = "scratch_free_again",
                                         .answer =
                                             [this] {
                                               // The agreement stays even if the purchase below
                                               // doesn't go through.
                                               hasAgreed = true;
                                               BuyCard();
                                             }});
  }
  void BuyCard() {
    // The activity is checked again because its hours may have ended while the question was open.
    if (activity.CanPlay() && YRUtils::CheckBuyHandler(cardPrice, YRUtils::Currency::yuanbao))
      Ask(YRBridge::SendPaidCard_1123, activity.id, cardPrice);
  }

  void OnCard(const YRBridge::ScratchCard_1123& dealt) {
    // The count must be known here; TakeCard asks for a card only when it is.
    cards->used = dealt.used;
    card = Card{.prize = dealt.prize};
    if (dealt.prize != 0)
      The<OwedPrizes>().Add<YRBridge::CardPrize_1124>(*this, YRBridge::SendCardPrize_1124, activity.id,
                                                      dealt.prize);
    // Lets the stroke that asked for the card go on to scratch it.
    followsFinger = true;
    ShowFreeCards();
    // The way out comes back when the ninth place is uncovered.
    wayOut->SetVisible(false);
    // One row id per place: with "3_1_2" at the start, the first place shows row 3, the second row
    // 1.
    const Fields ids{dealt.places, "_"};
    for (int i = 0; i < places; ++i) {
      const ScratchPrizeRow& row = ModelManager::GetJsonModel(
          YRDefine::JSON::ploy_ggk)[static_cast<int>(ids.Number(static_cast<std::size_t>(i)))];
      const Fields award{row.conf, "_"};
      // A conf of "E_50" shows "50"; other kinds leave the label empty.
      SetText(Place(i), "lbl_yb", award[0] == "E" ? award[1] : "");
      PartOf<CZAVSprite>(Place(i), "spt_head")
          ->SetSpriteFilePathRelative(YRUtils::GetCardPicUrlByTypeAndId(row.icon, YRDefine::cardPicType::head,
                                                                        YRDefine::cardType::role));
    }
  }

  void ShowResult(const std::string& award) {
    YRUtils::OpenOver(*this, UIView::UIScratchCardResult, Param::scratchcard_result_info(award));
  }
};
REGISTER_LOGIC(YRScratchCardActivityLogic);
