/*
 * Sells turns of a wheel and plays out the result that the server has already decided. A click
 * checks the hours, the turns left, the VIP level and the purse, then asks for a turn. The reply
 * books the prize as owed and starts a script that lights the segments, turns the pointer and
 * finally claims the prize. The prize's reply opens the result page and asks for the state again.
 * Between the turn and that state the number of used turns is unknown, so no further turn can be
 * bought.
 */
#include <algorithm>

#include "common/YRMusicManager.h"
#include "data/cache/YRVipCacheModel.h"
#include "define/Sounds.h"
#include "engine/nodes/CZAVPngAnimationNode.h"
#include "engine/nodes/Effects.h"
#include "module/lotteries/LotteryActivity.h"
#include "module/lotteries/Views.h"
#include "protocol/requests/Lotteries.h"
#include "util/payment/OwedPrizes.h"
#include "util/payment/Payment.h"
#include "util/ui/TurningWheel.h"

namespace {

constexpr Colour lampGold{255, 214, 120};

const Effects wheelEffects{
    // The lamps on the rim, while nobody turns the wheel.
    {"rotor_lamps",
     2.4,
     {{.picture = "spark",
       .copies = 16,
       .size = {14, 40},
       .way = {262, 262},
       .turn = 90,
       .colour = lampGold}}},
    {"rotor_won",
     1,
     {{.picture = "ring", .size = {60, 260}, .colour = lampGold},
      {.picture = "spark",
       .copies = 20,
       .size = {40, 8},
       .way = {20, 190},
       .turn = 120,
       .colour = lampGold,
       .scatters = true}}},
};

}  // namespace

/// The lucky wheel. Each turn has a price and a VIP level of its own; the server says where the pointer comes
/// to rest.
class YRRotorActivityLogic final : public ZAVUILogicExtend {
  static constexpr int segments = 8;

  HiddenTaskIcon taskIcon{*this};
  const LotteryActivity activity{*this};
  LotteryHead head{*this, activity};
  /// The costs "c" and VIP levels "t" of the turns, and what stands on the segments, "r".
  const XmlObject offer =
      activity.contents.ployItemList.empty() ? XmlObject{} : activity.contents.ployItemList.front();
  // Members are initialised in the order of their declaration, so these must stay below the offer
  // they read. Costs of "0_10_20" mean three turns: the first free, the next for 10, the last for
  // 20.
  const Fields costs{offer["c"], "_"}, vipLevels{offer["t"], "_"}, prizes{offer["r"], "#"};

  Child<CZAVLabel> turnsLeft{*this, "lbl_remain_num"}, nextCost{*this, "lbl_consume_num"},
      yuanbao{*this, "lbl_yb_num"};
  Child<CZAVBtn> wayOut{*this, "btn_close"};
  Child<CZAVSprite> lamps{*this, "spt_rotor_bg"};
  Child<CZAVNode> won{*this, "node_light"};
  Child<CZAVPngAnimationNode> wonShine{*this, "png_node_light"}, idleLamps{*this, "png_turn_ani"};
  TurningWheel wheel{*this, "spt_finger", [this] { ChangeLamps(); }};

  std::optional<std::size_t> turnsUsed;  // nothing while the price of the next turn is unknown
  // Noted at the click, so that the label can show the payment alone.
  std::int64_t purse = 0;                // before the turn was paid
  int ticks = 0;
  std::optional<YRBridge::WheelTurn_1121> unclaimed;  // paid for, with its prize still to come
  Script turn;
  // Counts as met while the wheel turns, though the used turns are unknown then: the prize's reply
  // asks for them.
  Need turns{*this, [this] { return turnsUsed || turn.IsRunning(); },
             [this] { Ask(YRBridge::SendWheelQuery_1120, activity.id); }};

  void RegisterCallback() override {
    OnClick("node_start", &YRRotorActivityLogic::OnStart);
    OnReply(YRBridge::SendWheelQuery_1120, &YRRotorActivityLogic::ShowTurns);
    OnReply(YRBridge::SendPaidTurn_1121, &YRRotorActivityLogic::OnTurned);
    // A failed claim also asks for the state. OnTurned has emptied the used turns, and without
    // them a click could only ask again.
    OnReply(YRBridge::SendTurnPrize_1125, &YRRotorActivityLogic::OnPrize,
            [this] { Ask(YRBridge::SendWheelQuery_1120, activity.id); });
    Follow(&YRRotorActivityLogic::ShowYuanbao);
    Follow(&YRRotorActivityLogic::ShowEnd);
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    // Nodes count from 1 and prizes from 0. Prizes beyond the eighth are left out, as are segments
    // without a node.
    for (std::size_t i = 0; i < std::min<std::size_t>(prizes.size(), segments); ++i)
      if (const auto segment = FindNode(fmt::format("datagrid_times_{}", i + 1)))
        SetText(*segment, "lbl_num", prizes[i]);
  }

  void ShowTurns(const YRBridge::WheelState_1120& state) {
    // A negative count is raised to 0 first, since the cast would turn it into a huge one.
    turnsUsed = static_cast<std::size_t>(std::max(state.turnsUsed, 0));
    // The inner minimum keeps the unsigned subtraction from wrapping: with 5 costs and 7 turns
    // used it gives 5 - 5 = 0.
    turnsLeft->SetString(std::to_string(costs.size() - std::min(*turnsUsed, costs.size())));
    nextCost->SetString(std::to_string(costs.Number(*turnsUsed)));
  }

  /// Not while the wheel turns: the prize would be known too soon.
  void ShowYuanbao() {
    if (!unclaimed) yuanbao->SetString(std::to_string(YRCacheManager::GetRoleInfoModel().GetYuanbaoNum()));
  }

  void ShowEnd() {
    if (!activity.hours.IsOver()) return;
    PartOf<CZAVSprite>(*GetView(), "node_start")->SetIsGrey(true);
    turnsLeft->SetString("0");
    nextCost->SetString("-");
  }

  static bool HasVipLevel(std::int64_t level) {
    return YRCacheManager::GetVipCacheModel().GetVIPLevel() >= level;
  }

  // The order matters: the used turns must be known and lie within the costs before they serve as
  // an index for the price and the VIP level.
  void OnStart() {
    if (turn.IsRunning() || !activity.CanPlay()) return;
    // This click only fetches the state; the player has to click again for the turn.
    if (!turnsUsed) return Ask(YRBridge::SendWheelQuery_1120, activity.id);
    if (*turnsUsed >= costs.size()) return YRUtils::ShowNotice("gamble_over_tip");
    const std::int64_t cost = costs.Number(*turnsUsed), vipLevel = vipLevels.Number(*turnsUsed);
    // The level is copied into the condition, which may be asked after this method has returned.
    if (!HasVipLevel(vipLevel))
      return YRUtils::OpenWormTipsLogic(*this, {.text = TextWith("vip_level_low", vipLevel),
                                                .stands = [vipLevel] { return !HasVipLevel(vipLevel); },
                                                .answer = [] { YRUtils::OpenVIPWinHandler(); }});
    purse = YRCacheManager::GetRoleInfoModel().GetYuanbaoNum();
    if (purse < cost) return YRUtils::ShowNotice("yuanbao_poor", cost);
    if (cost > 0)
      Ask(YRBridge::SendPaidTurn_1121, activity.id);
    else
      Ask(YRBridge::SendFreeTurn_1121, activity.id);
  }

  // The prize is booked before the show begins and claimed at the show's end. Setting the
  // unclaimed turn first makes ShowYuanbao leave the label alone.
  void OnTurned(const YRBridge::WheelTurn_1121& drawn) {
    unclaimed = drawn;
    turnsUsed.reset();
    The<OwedPrizes>().Add<YRBridge::TurnPrize_1125>(*this, YRBridge::SendTurnPrize_1125, activity.id,
                                                    drawn.cost, drawn.award);
    // A purse of 500 and a cost of 20 show 480, whatever the cached purse says by now.
    yuanbao->SetString(std::to_string(purse - drawn.cost));
    turn = Turn();
  }

  // The show.

  Script Turn() {
    wayOut->SetVisible(false);
    for (int i = 1; i <= segments; ++i) {
      // The first light waits one frame and the other seven two each, 15 in all. With the pauses
      // of 6 and 10 below, the pointer sets off after about 31 frames.
      co_await Delay(Frames(i == 1 ? 1 : 2));
      Light(i).SetVisible(true);
      Light(i).RunAction(FadeIn(0.1));
    }
    co_await Delay(Frames(6));
    for (int i = 1; i <= segments; ++i) Light(i).RunAction(FadeOut(Frames(10)));
    co_await Delay(Frames(10));

    // Starting from 0 makes each turn begin with the first lamp picture.
    ticks = 0;
    lamps->SetVisible(true);
    idleLamps->Pause();
    co_await wheel.TurnTo(SegmentOf(unclaimed->segment));

    lamps->SetVisible(false);
    idleLamps->Play();
    // Segment 1 is at 0 degrees and each further one adds 45: segment 3 gives 2 * 360 / 8 = 90.
    won->SetRotation(static_cast<float>(SegmentOf(unclaimed->segment) - 1) * 360 / segments);
    won->SetVisible(true);
    wonShine->Play();
    YRMusicManager::PlayEffect(YRDefine::MusicEffectType::Mirelot_SE_019_Roulette2);
    co_await Delay(1);
    won->SetVisible(false);
    wayOut->SetVisible(true);
    // Cleared after its last use above and before the claim, so that the label follows the real
    // purse again when the prize arrives.
    unclaimed.reset();
    The<OwedPrizes>().Claim(*this);
  }

  // The result is dereferenced unchecked, so the view must hold spt_light_1 to spt_light_8.
  CZAVNode& Light(int segment) { return *FindNode(fmt::format("spt_light_{}", segment)); }

  /// The last one with that prize, from 1; 0 for none.
  int SegmentOf(std::string_view prize) const {
    // The index is unsigned, so the loop counts from the size down to 1 and reads one below. With
    // "5#10#5" the prize "5" gives 3.
    for (std::size_t i = prizes.size(); i > 0; --i)
      if (prizes[i - 1] == prize) return static_cast<int>(i);
    return 0;
  }

  void ChangeLamps() {
    constexpr int pictures = 3;
    // The remainder makes the pictures go 1, 2, 3 and back to 1.
    lamps->SetSpriteFilePathRelative(
        fmt::format("MIRELOT_M_RES/image/activity/rotor/spt_rotor_{}.png", ticks++ % pictures + 1));
  }

  void OnPrize(const YRBridge::TurnPrize_1125& prize) {
    Ask(YRBridge::SendWheelQuery_1120, activity.id);
    // The result page reads the amount from the second field, so an award of 50 is passed as
    // "E_50".
    YRUtils::OpenOver(*this, UIView::UIScratchCardResult,
                      Param::scratchcard_result_info(fmt::format("E_{}", prize.award)));
  }
};
REGISTER_LOGIC(YRRotorActivityLogic);
