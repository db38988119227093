/*
 * Lets the player buy wishes with points and shows what each one brings. The server's state reply
 * fills the points, the luck and the news, and only then does the wish button appear. A click
 * compares the points with the price and asks for the wish. The grant starts a script that hides
 * the buttons, runs the light to the cell and shows the award. When that is done, the state is
 * asked for once more, so the page ends up with the server's own numbers.
 */
#include "common/NodeEffects.h"
#include "engine/nodes/CZAVCheckBox.h"
#include "engine/nodes/Effects.h"
#include "module/lotteries/PrizeBoard.h"
#include "protocol/requests/Lotteries.h"
#include "util/payment/BuyChecks.h"
#include "util/things/Awards.h"
#include "util/ui/Bulletin.h"

namespace {

constexpr YRDefine::View rulesOfWishes{"UIChristmasRule", "lotteries"},
    recordsOfWishes{"UIChristmasHistoryRecord", "lotteries"};

const Effects wishEffects{
    {"wish_snow",
     9,
     {{.picture = "MIRELOT_M_RES/image/activity/wish/flake.png",
       .copies = 22,
       .size = {22, 14},
       .way = {60, 420},
       .rise = -560,
       .turn = 200,
       .adds = false,
       .scatters = true}}},
};

}  // namespace

/// The wishing tree. A wish costs points that the server counts; ten may be made at once.
class YRChristmasActivityLogic final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};
  const LotteryActivity activity{*this};
  PrizeBoard board{*this, activity};
  static constexpr int manyWishes = 100;  // in the news
  // The bulletin's callback hands it an empty list, so new lines come only with the next state
  // reply.
  Bulletin news{*this, "lbl_msg_1", [this] { news.Show({}); }, manyWishes};
  Child<CZAVLabel> pointsText{*this, "lbl_acc_jifen"};
  Child<CZAVBtn> wish{*this, "btn_wish"};
  Child<CZAVCheckBox> tenAtOnce{*this, "btn_check"};
  Child<CZAVNode> wayOut{*this, "btn_close"}, rules{*this, "btn_rule"}, records{*this, "btn_record"};

  // Empty until the first reply. ShowPoints reads it without a check, so set it before calling
  // that.
  std::optional<std::int32_t> points;
  Need wishes{*this, points, YRBridge::SendWishesQuery_1701, activity.id};
  std::int32_t luck = 0;
  bool isBusy = false;  // the light runs round
  Script show;

  void RegisterCallback() override {
    OnClick("btn_wish", &YRChristmasActivityLogic::OnWishClickHandler);
    OnClick("btn_check", &YRChristmasActivityLogic::ShowPrice);
    OnClick("btn_rule", [this] { YRUtils::OpenOver(*this, rulesOfWishes); });
    OnClick("btn_record",
            [this] { YRUtils::OpenOver(*this, recordsOfWishes, Param::curr_selected_ploy_id(activity.id)); });
    OnReply(YRBridge::SendWishesQuery_1701, &YRChristmasActivityLogic::OnState, [this] { EndNews(); });
    OnReply(YRBridge::SendWish_1703, &YRChristmasActivityLogic::OnGranted);
    Follow(&YRChristmasActivityLogic::ShowButtons);
  }

  // The button stays away until OnState has filled in the points and the price.
  void CustomInitializeAfterDataAndResLoaded() override { wish->SetVisibleAndRespondTouchRecur(false); }

  void OnState(const YRBridge::WishesState_1701& state) {
    points = state.points;
    luck = state.luck;
    ShowPoints();
    ShowPrice();
    board.ShowLuck(luck);
    wish->SetVisibleAndRespondTouchRecur(true);
    std::vector<std::string> lines;
    // One line per wish: just the first text of the helper's result is used, so that result must
    // not be empty.
    for (const YRBridge::Wish& one : state.latest)
      lines.push_back(
          YRUtils::GetChristmasAwardDesHandle(one.name, one.award, std::to_string(one.server), 0, 1).front());
    news.Show(std::move(lines));
  }
  void ShowPoints() { pointsText->SetString(std::to_string(*points)); }

  // Wishes.

  int CountWishes() { return tenAtOnce->GetIsSelected() ? 10 : 1; }
  // With the box ticked and a cost of 20 this gives 10 * 20 = 200, otherwise 20.
  std::int64_t GetPrice() { return CountWishes() * board.GetCost(); }
  void ShowPrice() { YRUtils::UpdateButtonText(*wish, TextWith("wish_make", GetPrice())); }

  void OnWishClickHandler() {
    const std::int64_t needed = GetPrice();
    // An empty optional compares as less than any number, so unknown points count as too few.
    if (points >= needed) return Ask(YRBridge::SendWish_1703, activity.id, CountWishes());
    // The condition keeps the price from the click but reads the points anew, so it turns false
    // once enough have come in.
    YRUtils::OpenConfirmBuyLogic(*this, {.text = TextWith("christmas_jifen_no_enough", needed),
                                         .stands = [this, needed] { return points < needed; },
                                         .answer = [] { YRUtils::YuanbaoPoorHandler(); }});
  }

  // The new points show at once, while the new luck is only stored: the board gets it in
  // MakeReady, after the light has stopped.
  void OnGranted(const YRBridge::WishGranted_1703& granted) {
    points = granted.points;
    luck = granted.luck;
    ShowPoints();
    show = Show(granted.cell, granted.award);
  }
  // The award is taken by value because the script outlives the reply: a reference could dangle
  // after the first co_await.
  Script Show(int cell, std::string award) {
    // A cell that the board doesn't have skips the run, but its award is still shown.
    if (PrizeBoard::Has(cell)) {
      SetBusy(true);
      co_await board.RunTo(cell);
      SetBusy(false);
    }
    YRUtils::PlayAcquireAwardHandler(this, award, [this] { MakeReady(); });
  }
  // The flag is set first because ShowButtons reads it. That method is also followed, so a refresh
  // in the middle of a run keeps the buttons hidden.
  void SetBusy(bool busy) {
    isBusy = busy;
    ShowButtons();
  }
  void ShowButtons() {
    activity.ShowPlay(*wish, !isBusy);
    // The list needs one pointer type, hence the cast of the check box.
    for (CZAVNode* node : {&*wayOut, &*rules, &*records, static_cast<CZAVNode*>(&*tenAtOnce)})
      node->SetVisible(!isBusy);
  }
  // The luck from the grant is shown right away, without waiting for the reply to the query.
  void MakeReady() {
    Ask(YRBridge::SendWishesQuery_1701, activity.id);
    board.ShowLuck(luck);
    board.EndFlames();
    EndNews();
  }
  /// The news that has begun is still told to its end.
  void EndNews() {
    if (news.IsOver()) news.Show({});
  }
};
REGISTER_LOGIC(YRChristmasActivityLogic);
