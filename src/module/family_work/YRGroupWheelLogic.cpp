/*
 * Runs the wheel from the tap on start to the prize in hand, with a bulletin of other winners
 * beside it. The server picks the prize; its reply starts the coroutine Turn, which swings the
 * pointer to the given segment, marks it and opens the award window. From there until OnAwardSeen,
 * isTurning holds the start button disabled, hides the ways out and keeps the prizes from
 * changing. The bulletin has its own loop: AskForWinners sends a tagged query and OnWinners
 * accepts just the reply to that.
 */
#include <algorithm>

#include "common/NodeEffects.h"
#include "common/Numbers.h"
#include "common/ServerTime.h"
#include "data/cache/YRLeagueCacheModel.h"
#include "data/config/Family.h"
#include "module/family/FamilyScreen.h"
#include "module/family_work/Events.h"
#include "module/family_work/Views.h"
#include "module/windows/Doors.h"
#include "module/windows/HistoryRecord.h"
#include "protocol/requests/FamilyWheel.h"
#include "util/Screen.h"
#include "util/things/Awards.h"
#include "util/ui/Bulletin.h"
#include "util/ui/Things.h"
#include "util/ui/TurningWheel.h"

namespace {

constexpr int price = 50, turnsADay = 3;
constexpr std::int16_t bulletinTag = 2;  // the window of winners asks for the same

/// The prizes change through the week: those of the weekend stay until Monday.
int PrizesOfToday() {
  const std::string weekday = YRUtils::GetCurrentWeek();
  // Days 2 and 3 share set 2, days 4 and 5 share set 4, and the rest, 6, 7 and 1, fall to set 6.
  return weekday == "2" || weekday == "3" ? 2 : weekday == "4" || weekday == "5" ? 4 : 6;
}

}  // namespace

/// The family's lucky wheel: three turns a day, for contribution.
class YRGroupWheelLogic final : public ZAVUILogicExtend, public FamilyScreen {
  Child<CZAVLabel> turnsLeft{*this, "lbl_turns"}, contribution{*this, "lbl_contribution"};
  Child<CZAVNode> back{*this, "btn_return"}, history{*this, "btn_history"}, mark{*this, "spt_mark"};
  Child<CZAVBtn> start{*this, "btn_start"};
  TurningWheel wheel{*this, "spt_pointer"};
  Bulletin winners{*this, "lbl_winners", [this] { AskForWinners(); }};
  Script turning;
  int prizes = 0;
  bool isTurning = false, isAskingForWinners = false;
  UntilKnown latest{*this, [this] { return !isAskingForWinners; }, [this] { AskForWinners(); }};

  void RegisterCallback() override {
    OnClick("btn_start", &YRGroupWheelLogic::OnStart);
    OnClick("btn_history", [this] {
      YRUtils::OpenOver(*this, UIView::UICommonHistoryRecord,
                        Param::common_history_record_pop_info(
                            {.msgCode = YRBridge::SendFamilyWinnersQuery_1411.id,
                             .leagueId = YRCacheManager::GetLeagueCacheModel().GetLeagueId()}));
    });
    OnReply(YRBridge::SendFamilyWheelTurn_1410, [this](const YRBridge::FamilyWheelTurn_1410& prize) {
      turning = Turn(prize.segment, prize.award);
    });
    OnMessage(YRBridge::SendFamilyWinnersQuery_1411.id, &YRGroupWheelLogic::OnWinners);
    Follow(&YRGroupWheelLogic::ShowControls);
    Follow([this] {
      // A new day must not change the prizes under a moving pointer; OnAwardSeen makes up for it
      // afterwards.
      if (!isTurning) ShowPrizes(PrizesOfToday());
    });
  }
  void CustomInitializeAfterDataAndResLoaded() override {
    YRUIUtils::RunForeverScaleAction(*mark);
    AskForWinners();
  }

  void ShowPrizes(int ofDay) {
    // Followed changes call this often, and redrawing is needed only for another set. As prizes
    // starts at 0, the first call always draws.
    if (prizes == ofDay) return;
    prizes = ofDay;
    mark->SetVisible(false);
    for (const WheelPrizeRow* prize : ModelManager::GetJsonModel(YRDefine::JSON::unionLottery).Of(prizes))
      if (const auto place = FindNode(fmt::format("datagrid_wheel_item_{}", prize->nid))) {
        const ShownThing shown = YRUIUtils::ShownAward(prize->sreward);
        YRUIUtils::ShowThing(*place, shown);
        SetText(*place, "lbl_name", fmt::format("{}\n{}", shown.name, shown.count));
      }
  }

  void ShowControls() {
    const int left = YRUtils::Remaining(turnsADay, YRCacheManager::GetRoleInfoModel().GetLeagueWheelNum());
    turnsLeft->SetString(std::to_string(left));
    contribution->SetString(std::to_string(YRCacheManager::GetLeagueCacheModel().GetContributionRemain()));
    // The button needs a turn left and a wheel at rest. Too little contribution doesn't disable
    // it, because OnStart answers that with a window of its own.
    start->Enable(left > 0 && !isTurning);
    back->SetVisible(!isTurning);
    history->SetVisible(!isTurning);
  }

  // A turn.

  void OnStart() {
    if (YRCacheManager::GetLeagueCacheModel().GetContributionRemain() < price) {
      YRUtils::OpenOver(*this, UIView::league_exchange_notsucc);
      return;
    }
    mark->SetVisible(false);
    Ask(YRBridge::SendFamilyWheelTurn_1410);
  }

  // The award is taken by value because the coroutine outlives the reply that brought it: it is
  // still needed after the waits.
  Script Turn(int segment, std::string award) {
    constexpr int segments = 8;
    constexpr double look = 0.5;  // seconds between the prize and its window
    isTurning = true;
    ShowControls();
    // A segment outside 1 to 8 has no place on the wheel, so the turn is skipped, but the award is
    // still shown and OnAwardSeen still frees the controls.
    if (segment >= 1 && segment <= segments) {
      ShowPrizesWith(segment, award);
      co_await wheel.TurnTo(segment);
      ShowMark(segment);
      co_await Delay(look);
    }
    YRUtils::PlayAcquireAwardHandler(this, award, [this] { OnAwardSeen(); });
    ZAVAppUtil::CreateAndSendUserDefinedEvent(YRDefine::Event::LeagueJiaoYueFangEventChanged);
  }

  /// Where the server lives it may be another day.
  void ShowPrizesWith(int segment, std::string_view award) {
    const auto& table = ModelManager::GetJsonModel(YRDefine::JSON::unionLottery);
    const auto has = [&](int ofDay) {
      const WheelPrizeRow* prize = table.Find(ofDay, segment);
      return prize && prize->sreward == award;
    };
    // The set on show is kept if it has this award at this segment; otherwise the first of 2, 4
    // and 6 that does is drawn. If none fits, the wheel turns with the prizes it has. This has to
    // happen before the turn, as ShowPrizes hides the mark.
    if (has(prizes)) return;
    for (const int ofDay : {2, 4, 6})
      if (has(ofDay)) return ShowPrizes(ofDay);
  }

  void ShowMark(int segment) {
    const auto place = FindNode(fmt::format("datagrid_wheel_item_{}", segment));
    if (!place) return;
    mark->SetPosition(place->GetPosition());
    mark->SetVisible(true);
  }

  void OnAwardSeen() {
    isTurning = false;
    // Returns to the local day's prizes, in case the turn has shown another set or the day has
    // changed meanwhile.
    ShowPrizes(PrizesOfToday());
    ShowControls();
    // Asking stops the bulletin, so one that is still running is left to finish.
    if (winners.IsOver()) AskForWinners();
  }

  // What others have won.

  void AskForWinners() {
    winners.Stop();
    // Raised before sending, since OnWinners drops any reply that comes while it is down.
    isAskingForWinners = true;
    YRBridge::SendFamilyWinnersQuery_1411.Tagged(bulletinTag,
                                                 YRCacheManager::GetLeagueCacheModel().GetLeagueId(), 0, 0);
  }
  void OnWinners(ZAVByteArray& pack) {
    // Other windows may send the same query with another tag, and their replies arrive here too.
    // The flag also drops a second reply to the same question.
    if (pack.GetExt() != bulletinTag || !isAskingForWinners) return;
    const auto* reply = ReplyOf<YRBridge::FamilyWinners_1411>(pack);
    // An unusable reply leaves the flag up, so the winners still count as unknown and can be asked
    // for again.
    if (!reply) return;
    isAskingForWinners = false;
    std::vector<std::string> lines;
    for (const YRBridge::WheelWinner& winner : reply->winners)
      lines.push_back(YRUtils::GetAcquireAwardDesHandler(winner.role_name, winner.award));
    winners.Show(std::move(lines));
  }
};
REGISTER_LOGIC(YRGroupWheelLogic);
