/*
 * Runs a board of prizes on which the player draws for yuanbao, or for nothing once the luck is
 * full. Both kinds of draw share one reply handler, which books the prize as owed and starts the
 * script that runs the light. When the light has stopped, the script claims the prize, and after
 * the award has been shown the page is made ready for the next draw. Beside this, a bulletin goes
 * round on its own, asking for the latest winners whenever it calls back.
 */
#include "module/lotteries/PrizeBoard.h"
#include "module/lotteries/Views.h"
#include "protocol/requests/Lotteries.h"
#include "util/payment/BuyChecks.h"
#include "util/payment/OwedPrizes.h"
#include "util/things/Awards.h"
#include "util/ui/Bulletin.h"

/// Sixteen drawers with a prize each. Every draw makes the player luckier, and one with a full lucky bar is
/// free.
class YRSlotActivityLogic final : public ZAVUILogicExtend {
  static constexpr int everybody = 0, forBulletin = 2;  // kinds of records; the tag of our own requests

  HiddenTaskIcon taskIcon{*this};
  const LotteryActivity activity{*this};
  PrizeBoard board{*this, activity};
  Bulletin winners{*this, "lbl_msg_1", [this] { AskForWinners(); }};
  Child<CZAVLabel> yuanbao{*this, "lbl_acc_yuanbao"}, cost{*this, "lbl_consume_yuanbao"};
  Child<CZAVBtn> draw{*this, "btn_search_jewel"}, freeDraw{*this, "btn_receive"};
  Child<CZAVNode> wayOut{*this, "btn_close"}, records{*this, "btn_watch"};

  // Empty until the first reply. ShowLuck reads it without a check.
  std::optional<std::int32_t> luck;
  Need draws{*this, luck, YRBridge::SendLuckQuery_1157, activity.id};
  bool isBusy = false;  // the light runs round
  Script show;

  void RegisterCallback() override {
    OnClick("btn_search_jewel", &YRSlotActivityLogic::OnSearchClickHandler);
    OnClick("btn_receive", [this] { Ask(YRBridge::SendLuckyDraw_1168, activity.id); });
    OnClick("btn_watch", [this] {
      YRUtils::OpenOver(*this, UIView::UISlotHistoryRecord, Param::curr_selected_ploy_id(activity.id));
    });
    // The winners don't depend on the luck, so a failed query still asks for them.
    OnReply(YRBridge::SendLuckQuery_1157, &YRSlotActivityLogic::OnLuck, [this] { AskForWinners(); });
    OnReply(YRBridge::SendDraw_1158, &YRSlotActivityLogic::OnDrawn);
    OnReply(YRBridge::SendLuckyDraw_1168, &YRSlotActivityLogic::OnDrawn);
    // If a claim fails while the light is running, the page is left alone: the script goes on to
    // claim at its end.
    OnReply(YRBridge::SendDrawPrize_1159, &YRSlotActivityLogic::OnPrize, [this] {
      if (!isBusy) MakeReady();
    });
    // Taken as a raw message because OnWinners has to read the tag before the content.
    OnMessage(YRBridge::SendWinnersQuery_1160, &YRSlotActivityLogic::OnWinners);
    Follow(&YRSlotActivityLogic::UpdateAccYuanbaoHandler);
    Follow(&YRSlotActivityLogic::ShowButtons);
  }

  // Both buttons stay hidden until the luck is known and ShowLuck can choose between them.
  void CustomInitializeAfterDataAndResLoaded() override {
    draw->SetVisibleAndRespondTouchRecur(false);
    freeDraw->SetVisibleAndRespondTouchRecur(false);
  }

  void UpdateAccYuanbaoHandler() {
    yuanbao->SetString(std::to_string(YRCacheManager::GetRoleInfoModel().GetYuanbaoNum()));
    cost->SetString(std::to_string(board.GetCost()));
  }

  void OnLuck(const YRBridge::Luck_1157& state) {
    luck = state.luck;
    ShowLuck();
    AskForWinners();
  }
  void ShowLuck() {
    board.ShowLuck(*luck);
    // The two conditions are opposites, so a full bar offers the free draw and any other the paid
    // one.
    freeDraw->SetVisibleAndRespondTouchRecur(board.IsFull(*luck));
    draw->SetVisibleAndRespondTouchRecur(!board.IsFull(*luck));
  }

  // Draws.

  void OnSearchClickHandler() {
    // Purse and cost are read at each call. The same test serves the click and, copied, the
    // condition of the question below.
    const auto canPay = [this] {
      return YRCacheManager::GetRoleInfoModel().GetYuanbaoNum() >= board.GetCost();
    };
    if (canPay()) return Ask(YRBridge::SendDraw_1158, activity.id);
    // The text is a function too, so it can name the cost as it is when the question is shown.
    YRUtils::OpenConfirmBuyLogic(*this,
                                 {.text = [this] { return TextWith("yuanbao_poor_2", board.GetCost()); },
                                  .stands = [canPay] { return !canPay(); },
                                  .answer = [] { YRUtils::YuanbaoPoorHandler(); }});
  }

  // The luck is stored but not yet shown: the bar and the choice of button change in MakeReady.
  // The prize is booked before the show, so that the claim at its end finds it.
  void OnDrawn(const YRBridge::Draw_1158& drawn) {
    luck = drawn.luck;
    The<OwedPrizes>().Add<YRBridge::DrawPrize_1159>(*this, YRBridge::SendDrawPrize_1159, activity.id,
                                                    drawn.cell);
    show = Show(drawn.cell);
  }
  Script Show(std::uint8_t cell) {
    SetBusy(true);
    // For a cell that the board doesn't have, the run is skipped and the claim follows at once.
    if (PrizeBoard::Has(cell)) co_await board.RunTo(cell);
    SetBusy(false);  // no answer may come
    // Claimed only now, so that the award can't appear before the light has reached its cell.
    The<OwedPrizes>().Claim(*this);
  }
  // The flag comes first, as ShowButtons reads it and is also called on its own as a follower.
  void SetBusy(bool busy) {
    isBusy = busy;
    ShowButtons();
  }
  void ShowButtons() {
    activity.ShowPlay(*draw, !isBusy);
    activity.ShowPlay(*freeDraw, !isBusy);
    wayOut->SetVisible(!isBusy);
    records->SetVisible(!isBusy);
  }

  void OnPrize(const YRBridge::DrawPrize_1159& prize) {
    // The page is made ready from the callback, after the award and not beside it.
    YRUtils::PlayAcquireAwardHandler(this, prize.award, [this] { MakeReady(); });
  }
  void MakeReady() {
    ShowLuck();
    board.EndFlames();
    // AskForWinners stops the bulletin, so news still being told is left to finish.
    if (winners.IsOver()) AskForWinners();
  }

  // What others have won.

  void AskForWinners() {
    // Stopped first, so that the old lines don't run on while the new ones are fetched.
    winners.Stop();
    YRBridge::SendWinnersQuery_1160.Tagged(forBulletin, activity.id, everybody, 0);
  }
  void OnWinners(ZAVByteArray& pack) {
    // Replies to the same query with another tag are not meant for the bulletin and are passed
    // over.
    if (pack.GetExt() != forBulletin) return;
    const auto* reply = ReplyOf<YRBridge::Winners_1160>(pack);
    // Without a usable reply the bulletin would stay silent, so the question is repeated after 30
    // seconds. The cast drops what After returns.
    if (!reply) return void(After(30s, &YRSlotActivityLogic::AskForWinners));
    std::vector<std::string> lines;
    for (const auto& winner : reply->winners)
      lines.push_back(YRUtils::GetAcquireAwardDesHandler(winner.name, winner.award));
    winners.Show(std::move(lines));
  }
};
REGISTER_LOGIC(YRSlotActivityLogic);
