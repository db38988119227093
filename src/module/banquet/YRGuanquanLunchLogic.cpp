#include "common/YRMusicManager.h"
#include "define/Sounds.h"
#include "engine/base/Script.h"
#include "engine/nodes/CZAVSWFNode.h"
#include "framework/TouchPace.h"
#include "module/banquet/BanquetScreen.h"
#include "module/banquet/Feast.h"
#include "module/banquet/Views.h"
#include "util/Screen.h"
#include "util/server/Connections.h"
#include "util/things/Awards.h"
#include "util/ui/rows/RankPlace.h"

namespace {

constexpr int roundSeconds = 15, usualTouchInterval = 400;

/// How the table answers her speed. How many bites since the last answer lead to the second and to the third
/// depends on how fast she was then.
struct EatingSpeed {
  int second, third;
  double seconds;
};
constexpr EatingSpeed speeds[]{{8, 10, 1.61}, {6, 8, 1.2}, {6, 7, 0.9}};

constexpr std::string_view startPictures[]{"_3", "_2", "_1", ""};

}  // namespace

/// The banquet: who taps most in fifteen seconds eats best. Each tap counts, whatever the network does
/// meanwhile, and the server hears of them at the end.
class YRGuanquanLunchLogic final : public ZAVUILogicExtend, public BanquetScreen {
  BottomBarHere bar{*this};
  HiddenTaskIcon taskIcon{*this};
  Child<CZAVBtn> start{*this, "btn_start"}, ranking{*this, "btn_rank"}, prizes{*this, "btn_tips"};
  Child<CZAVNode> table{*this, "sp_touch"}, modes{*this, "node_mode"}, effects{*this, "node_swf"};
  Child<CZAVLabel> time{*this, "lbl_time"}, count{*this, "lbl_count"}, rounds{*this, "lbl_left_count"},
      place{*this, "lbl_rank"};
  Child<CZAVSprite> hint{*this, "sp_mode_tips"};
  Child<CZAVNode> isOver{*this, "node_over"};
  Feast feast{*this};

  YRBridge::BanquetEntry_1284 standing{};
  Script round;
  enum Stage : std::uint8_t { ChoosingHow, Ready, InRound, ToReport } stage = ChoosingHow;
  bool mayBeCounted = false;  // the last round: the answer to its report got lost
  UntilKnown counting{*this, [this] { return stage != ToReport; }, [this] { Report(); }};
  bool isEating = false;  // from the first moment of a round to its last
  int taps = 0, tapsAtAnswer = 0;
  std::size_t speed = 0;
  std::shared_ptr<CZAVSWFNode> answer;

  void SetMetaData(const YRBridge::BanquetEntry_1284& newStanding) override {
    standing = newStanding;
    Reset();
  }

  /// The spinner of a reconnect locks all screens, but not the player's appetite.
  bool PassesTouch() const override { return isEating || ZAVUILogicExtend::PassesTouch(); }

  void RegisterCallback() override {
    OnClick("sp_mode_touch", &YRGuanquanLunchLogic::OnTouchModeChosen);
    OnClick("sp_mode_shake", [] { YRUtils::ShowNotice("function_not_enabled"); });
    OnClick("btn_start", [this] {
      stage = InRound;
      ShowControls();
      LetLeave(false);
      round = Round();
    });
    RegisterMessageFunc("sp_touch", MFT_ClickDown, &YRGuanquanLunchLogic::OnTapped);
    OnClick("btn_rank", [this] { Ask(YRBridge::SendBanquetRanking_1285, 1, 10); });
    OnClick("btn_tips", &YRGuanquanLunchLogic::OpenPrizes);
    OnReply(YRBridge::SendBanquetRanking_1285, &YRGuanquanLunchLogic::OpenRanking);
    OnReply(YRBridge::SendBanquetTaps_1286, &YRGuanquanLunchLogic::OnResult,
            &YRGuanquanLunchLogic::OnNotCounted);
    OnReply(YRBridge::SendBanquetEntry_1284, &YRGuanquanLunchLogic::OnStanding);
    Follow(&YRGuanquanLunchLogic::ShowControls);
  }

  // Before a round.

  void Reset() {
    mayBeCounted = false;
    LetLeave(true);
    stage = ChoosingHow;
    ShowControls();
    table->SetVisibleAndRespondTouchRecur(false);
    hint->SetVisible(false);
    rounds->SetString(std::to_string(standing.join));
    place->SetString(YRUIUtils::PlaceInWords(standing.rank));
    count->SetString(std::to_string(standing.preShakeCount));
    time->SetString(std::to_string(roundSeconds));
    taps = tapsAtAnswer = 0;
    speed = 0;
    ShowAnswer();
    feast.Lay();
  }
  void OnTouchModeChosen() {
    if (standing.join <= 0) return YRUtils::ShowNotice("guanquan_ex_no_times");
    hint->SetVisible(true);
    hint->SetSpriteFilePathRelative("MIRELOT_M_RES/image/misc_new/spt/spt_new_guanquan_lunch_tips_mode2.png");
    stage = Ready;
    ShowControls();
  }
  /// A round that has begun is eaten to its end, but no other begins when the banquet is over.
  void ShowControls() {
    const bool isOn = The<BanquetHeld>().hours.IsOn();
    modes->SetVisibleAndRespondTouchRecur(isOn && stage == ChoosingHow);
    start->SetVisibleAndRespondTouchRecur(isOn && stage == Ready);
    isOver->SetVisible(!isOn && stage < InRound);
    if (!isOn) hint->SetVisible(false);
  }
  void LetLeave(bool allowed) {
    ranking->Enable(allowed);
    prizes->Enable(allowed);
  }

  // A round.

  /// It begins when the last one has ended: a call that takes half a minute costs one second.
  static Script Second() { co_await Delay(1); }
  Script Round() {
    count->SetString("0");
    for (const std::string_view picture : startPictures) {
      ShowStart(picture);
      co_await Delay(1.2);
    }
    hint->SetVisible(false);
    table->SetVisibleAndRespondTouchRecur(true);
    ZAVAppUtil::SetMinTouchInterval(0);
    isEating = true;
    for (int left = roundSeconds - 1; left >= 0; --left) {
      co_await Second();
      ShowTime(left);
    }
    co_await Second();
    isEating = false;
    table->SetVisibleAndRespondTouchRecur(false);
    ZAVAppUtil::SetMinTouchInterval(usualTouchInterval);
    // A request sent while the connection is taken up again would be lost.
    co_await Until([] { return YRUtils::CheckMainConnectionValid() && !YRUtils::GetIsReconnectingServer(); });
    stage = ToReport;
    Report();
  }

  void ShowStart(std::string_view which) {
    const auto sign = AddSprite(
        *GetView(), fmt::format("MIRELOT_M_RES/image/misc_new/spt/spt_new_guanquan_start{}.png", which),
        {320, 480}, 200);
    sign->SetScale(4);
    const Action wobble =
        which.empty() ? Sequence(RotateBy(0.1, 10), RotateBy(0.1, -20), RotateBy(0.1, 20), RotateBy(0.1, -10))
                      : Delay(0.4);
    sign->RunAction(Sequence(BounceOut(ScaleTo(0.3, 1.5F)), Delay(0.3), wobble,
                             Together(ScaleTo(0.15, 3), FadeOut(0.15)), RemoveSelf()));
  }
  void ShowTime(int left) {
    time->SetString(std::to_string(left));
    constexpr int hurry = 5;
    if (left > hurry) return;
    time->SetScale(1.5F);
    time->RunAction(ScaleTo(0.4, 1));
  }

  void OnTapped(const Touch& touch) {
    if (!isEating) return;
    count->SetString(std::to_string(++taps));
    count->StopAllActions();
    count->SetScale(1.25F);
    count->RunAction(ScaleTo(0.12, 1));
    if (!answer || !answer->IsPlaying()) Answer();
    feast.Serve(taps, touch.position);
  }

  /// The table answers her speed; meanwhile taps are only counted.
  void Answer() {
    const int bites = taps - std::exchange(tapsAtAnswer, taps);
    const std::size_t before = speed;
    speed = bites <= speeds[before].second ? 0 : bites <= speeds[before].third ? 1 : 2;
    if (speed != before) ShowAnswer();
    answer->Play();
    effects->StopAllActions();
    effects->RunAction(Sequence(Delay(speeds[speed].seconds), [this] { answer->End(); }));
    YRMusicManager::PlayEffect(YRDefine::MusicEffectType::Mirelot_SE_lunch);
    feast.Cheer(static_cast<int>(speed) + 1);
  }
  void ShowAnswer() {
    effects->StopAllActions();
    effects->RemoveAllChildren();
    answer = AddCentred(*effects, std::make_shared<CZAVSWFNode>(), {0, 0});
    answer->InitWithSWFRelativePath(
        fmt::format("MIRELOT_M_RES/image/misc_new/effect_lunch_{}.swf", speed + 1), false);
  }

  // After it.

  void Report() {
    if (mayBeCounted)
      Ask(YRBridge::SendBanquetEntry_1284);
    else
      Ask(YRBridge::SendBanquetTaps_1286, taps);
  }
  /// Only a reason ends it: her bites are worth a prize.
  void OnNotCounted(int code) {
    if (The<Refusals>().IsReason(code)) return Reset();
    mayBeCounted = code == Refusals::noAnswer;
    if (mayBeCounted) Report();
  }
  /// A round that was counted is one less to play.
  void OnStanding(const YRBridge::BanquetEntry_1284& now) {
    if (!std::exchange(mayBeCounted, false)) return;
    if (now.join < standing.join) return SetMetaData(now);
    Report();
  }

  void OnResult(const YRBridge::BanquetResult_1286& result) {
    stage = InRound;
    LetLeave(true);
    standing.join = result.join;
    standing.shake = result.shake;
    standing.rank = result.rank;
    standing.preShakeCount = static_cast<std::int16_t>(taps);
    if (result.award.empty()) return Reset();
    YRUtils::PlayAcquireAwardHandler(this, result.award, [this] { Reset(); });
  }

  void OpenRanking(const YRBridge::BanquetRanking_1285& reply) {
    if (LogicManager::FindLogic("YRGuanquanLunchRankRootLogic")) return;  // it hears of further pages itself
    auto* opened = YRUtils::OpenOver(*this, YRDefine::UIView::UIGuanquanLunchRank);
    if (auto* guests = dynamic_cast<BanquetRanking*>(opened)) guests->SetMetaData(reply);
  }
  void OpenPrizes() {
    auto* opened = YRUtils::OpenOver(*this, YRDefine::UIView::UIGuanquanExRewards);
    if (auto* tiers = dynamic_cast<BanquetPrizes*>(opened)) tiers->SetMetaData(standing);
  }

  void OnDestroy() override {
    round.Stop();
    if (stage == ToReport && !mayBeCounted) YRBridge::SendBanquetTaps_1286(taps);
    ZAVAppUtil::SetMinTouchInterval(usualTouchInterval);
    ZAVAppUtil::DispatchEventNow();
  }
};
REGISTER_LOGIC(YRGuanquanLunchLogic);
